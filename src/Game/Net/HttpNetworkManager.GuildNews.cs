/*
 * Plays back guild events that the server kept, as pairs of event name and value. Each known key
 * shows an alert, changes the user's guild data, asks the server for the guild anew, or does
 * several of these; unknown keys are passed over.
 */
using System.Globalization;

namespace Orvantis.Game;

public sealed partial class HttpNetworkManager
{
    static readonly Color Green = new(0, 1, 0);

    /// <summary>What happened in the guild while the player was away.</summary>
    public void OnReservedGuildInfos(Dictionary<string, string> reservedGuildInfos)
    {
        var user = User.instance;
        foreach (var (key, value) in reservedGuildInfos)
            switch (key)
            {
                case "kickOut":
                    AlertUI.instance?.ShowAlert(string.Format("[{0}] 길드로부터 추방되었습니다.".LC(), value), 3);
                    user.SetGuildInfo(null);
                    break;
                case "reject":
                    AlertUI.instance?.ShowAlert(string.Format("[{0}] 길드로부터 가입이 거절되었습니다.".LC(), value), 3);
                    user.SetGuildInfo(null);
                    break;
                case "approve":
                    ShowGoodNews(string.Format("가입 승인이 되어 [{0}] 길드에 가입하였습니다.".LC(), value));
                    ReqInfo("/getGuildInfo");
                    break;
                case "changeRank":
                    // The alert is for the player's own rank, or for news that names nobody. A
                    // change for another member still fetches the guild below.
                    if (!reservedGuildInfos.TryGetValue("changeRankUserIdx", out var whose) || Whole(whose) == user.userInfo.userIdx)
                        ShowGoodNews(string.Format("길드원 등급이 다음으로 변경되었습니다\n[{0}]".LC(), GameConst.GuildRankStrs[Whole(value)]));
                    ReqInfo("/getGuildInfo");
                    break;
                case "changeLevel":
                    user.ChangeGuildLevel(Whole(value));
                    break;
                case "changeGuildBuff":
                    // Two whole numbers with a comma between: "3,2" calls ChangeGuildBuff(3, 2).
                    var parts = value.Split(',');
                    user.ChangeGuildBuff(Whole(parts[0]), Whole(parts[1]));
                    break;
            }
    }

    /// <summary>
    /// Text that is no whole number throws, which also ends the loop before the news that follows.
    /// </summary>
    static int Whole(string text) => int.Parse(text, CultureInfo.InvariantCulture);
    static void ShowGoodNews(string text) => AlertUI.instance?.ShowAlert(text, 5, Green, AudioClips.Instance?.hotTimeBuffStartSound);
}
