/*
 * Chooses the words for a result by the mode's name and logs the outcome. TextsOf returns heading,
 * caption and figure together for SetResult to put on its labels, while Report only sends an
 * analytics event.
 */
namespace Orvantis.Game;

// What it says about each mode.
public sealed partial class PopupBattleResult
{
    static (string Result, string Title, string Figure) TextsOf(string mode, int result, int time, int kill, double damage)
    {
        var (lost, won, title) = mode switch
        {
            "Boss" or "Guild" => ("<color=#ff0000>보스 피해 전무</color>", "보스 피해 달성!", "입힌 피해량"),
            "Defense" or "GuildDefense" => ("<color=#ff0000>방어 실패</color>", "방어 성공!", "방어한 웨이브"),
            "Satellite" => ("<color=#ff0000>군단 기계 처치 실패</color>", "군단 기계 처치 성공!", "처치한 군단 기계"),
            _ => ("<color=#ff0000>몬스터 처치 실패</color>", "몬스터 처치 완료!", "처치한 몬스터"),
        };
        // A time of 0 marks a sweep, and kill then holds the number of sweeps: time 0 with kill 10
        // gives the heading "소탕 완료 10회" and, outside Boss and Guild, "-" as the figure.
        var isSweep = time < 1 && mode != "Satellite";
        // The order matters: damage and satellites are settled before the arm that turns a missing
        // kill or time into "-".
        var figure = mode switch
        {
            "Boss" or "Guild" => damage > 0 ? NumberHelper.GetNumString(damage) : "-",
            "Satellite" => LocalizeString.Format("{0}마리".LC(), result == 0 ? 0 : 1),
            _ when kill < 1 || time < 1 => "-",
            "Defense" or "GuildDefense" => LocalizeString.Format("{0}웨이브".LC(), kill),
            _ => LocalizeString.Format("{0}마리".LC(), kill),
        };
        return (result == 0 ? lost.LC() : isSweep ? LocalizeString.Format("소탕 완료 {0}회".LC(), kill) : won.LC(), title.LC(), figure);
    }

    static void Report(string mode, bool isWon)
    {
        var name = mode switch { "Boss" => "WorldBoss", "Guild" => "GuildBattle", _ => mode };
        // A satellite fight or an empty mode is not logged.
        if (mode is not ("" or "Satellite"))
            Analytics.Log($"{name}Result", name + (isWon ? "Success" : "Fail"), LevelManager.Instance?.currentBattleNum ?? 0);
    }
}
