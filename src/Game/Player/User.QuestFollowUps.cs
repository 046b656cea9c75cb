/*
 * Carries a paid claim over to other quests through AddQuestCount, and pays guild coins for daily
 * ones. ClaimLevel and the batch call FollowUp after raising the level and before the popup opens,
 * so coins added to rewards here are shown with the rest. The last two methods only choose the
 * Korean names under which Pay logs a reward.
 */
namespace Orvantis.Game;

// A claim counts for other quests, and a daily one pays the guild's bonus.
public sealed partial class User
{
    /// <summary>
    /// The level is the one reached after the claim, and claimed is how many levels it took.
    /// </summary>
    void FollowUp(QuestCsvData quest, int level, int claimed)
    {
        switch (quest.type)
        {
            case QuestCsvData.Type.daily:
                // A daily quest counts as completed on reaching level 1. The claim of level 2
                // brings only the guild bonus.
                if (level == 1)
                    CountDaily(claimed);
                PayGuildBonus(claimed);
                break;
            case QuestCsvData.Type.missionEvent:
                // With null for the thing, only quests that name none are counted.
                AddQuestCount(QuestCsvData.Mission.completeMissionEvent, claimed, null);
                if (!quest.dayReset)
                    AddQuestCount(QuestCsvData.Mission.completeMissionExceptDaily, claimed, null);
                break;
            case QuestCsvData.Type.sevenDay when quest.needEvent == ServerEvent.Type.hundred:
                // This overload takes the mission's number before the amount: quests for that day,
                // or for no particular one, gain 1.
                AddQuestCount(QuestCsvData.Mission.completeDay, quest.needRewardDay, 1);
                break;
            case QuestCsvData.Type.title:
                // The title's level is already raised, so a recount started by this call includes
                // it.
                AddQuestCount(QuestCsvData.Mission.getTitle, 1, null);
                break;
        }
    }

    void CountDaily(int claimed)
    {
        AddQuestCount(QuestCsvData.Mission.completeDaily, claimed, null);
        AddQuestCount(QuestCsvData.Mission.completeDailyAll, claimed, null);
    }

    void PayGuildBonus(int claimed)
    {
        var coins = GameConst.GuildDailyQuestReward * claimed;
        // Without a guild, or with nothing to pay, no empty entry reaches the popup.
        if (coins < 1 || userInfo.guildIdx < 1)
            return;
        Gain(nameof(UserInfo.guildCoin), coins);
        rewards.Add(new QELReward(QELReward.Type.guildCoin, coins));
    }

    /// <summary>Kind of quest as the server's log names it.</summary>
    public static string? GetQuestTypeKoStr(QuestCsvData.Type type, QuestCsvData.SubType subType, ServerEvent.Type needEvent) => type switch
    {
        QuestCsvData.Type.main => "메인",
        QuestCsvData.Type.daily => "일일",
        QuestCsvData.Type.normal => "일반",
        QuestCsvData.Type.missionPass => "패스 보상",
        QuestCsvData.Type.attendance => "출석",
        QuestCsvData.Type.battlePass => "패스 미션",
        QuestCsvData.Type.missionEvent => "미션 달성",
        QuestCsvData.Type.title => "칭호",
        QuestCsvData.Type.sevenDay => needEvent == ServerEvent.Type.none ? $"7일 미션({subType})" : $"특별({subType})",
        _ => null,
    };

    /// <summary>
    /// Kinds not listed here fall under events. Pay relies on getting a name, so quests of the two
    /// kinds that yield null have none to log.
    /// </summary>
    public static string? GetLogTypeKoStr(QuestCsvData.Type type) => type switch
    {
        QuestCsvData.Type.main or QuestCsvData.Type.daily or QuestCsvData.Type.normal or QuestCsvData.Type.attendance => "퀘스트",
        QuestCsvData.Type.special or QuestCsvData.Type.none => null,
        _ => "이벤트",
    };
}
