/*
 * Books coins for one of two mission passes, turns every full step into quest progress and writes
 * a note of the result.
 */
namespace Orvantis.Game;

public sealed partial class User
{
    /// <summary>A hundred coins open a step of the pass; what comes after its last step is lost.</summary>
    void GiveMissionCoins(QELReward reward, string eventName, string? type, string? cause, string? detail, int level, int count, double rate,
        double time, string? result)
    {
        var isSecond = reward.type == QELReward.Type.missionCoin2;
        var steps = MissionPassCsvData.dictList.GetValueOrDefault(isSecond ? ServerEvent.Type.battlePass2 : ServerEvent.Type.battlePass)?.Count ?? 0;
        var track = GameConst.MissionPassFrees[isSecond ? 1 : 0];
        var field = reward.type.ToString();

        var coins = (long)userInfo.GetIntValue(field) + reward.amount;
        var opened = false;
        // At 100 coins a step, 250 open two and leave 50. On reaching the last step the rest is
        // set to 0, which also ends the loop; without a pass table steps is 0, so that happens at
        // the first one.
        while (coins >= GameConst.MissionLevelUpExp)
        {
            coins -= GameConst.MissionLevelUpExp;
            AddQuestCount(QuestCsvData.Mission.completeBattlePass, 1, null);
            opened = true;
            if (GetQuestCount(track) >= steps)
                coins = 0;
        }
        SetUserInfoInt(field, (int)coins);

        var news = $"패스미션 증가레벨: {result}" + (opened ? $", 배틀패스 레벨{GetQuestCount(track)}" : "");
        Note(eventName, type, cause, detail, isSecond ? "미션 코인2" : "미션 코인", coins, reward.amount, level, count, rate, time, news);
    }
}
