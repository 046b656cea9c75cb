namespace Orvantis.Game;

public static partial class GameConst
{
    public const int BaseGuildBuffActiveCount = 60000, GuildDailyQuestReward = 20, GuildNeedExpPerLevel = 1000, GuildBaseHumanNum = 30;
    public const int GuildNameLength = 16, GuildDescLength = 60, GuildNoticeLength = 60, GuildSetUpPrice = 5000, GuildRenamePrice = 5000;

    /// <summary>Master, vice master, member.</summary>
    public static string[] GuildRankStrs = [];

    /// <summary>At once, by approval, closed.</summary>
    public static string[] GuildJoinTypeStrs = [];

    static GameConst() => ConstInit();

    /// <summary>Puts the texts into the language in use; the localiser calls it.</summary>
    public static void ConstInit()
    {
        GuildRankStrs = ["길드 마스터".LC(), "부길드 마스터".LC(), "일반 길드원".LC()];
        GuildJoinTypeStrs = ["즉시 가입".LC(), "승인 가입".LC(), "비공개".LC()];
    }
}
