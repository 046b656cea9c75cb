/*
 * Pays out quests and shows the result in a popup. A single claim runs through GetQuestReward; a
 * batch needs GetQuestRewardStart, then GetQuestRewardIng for each quest, then GetQuestRewardEnd.
 * Steps of passes and calendars use GetMissionAndAttendanceReward, closed by its own End when
 * batched. Both kinds of batch collect in the shared rewards and rewardCount, so they must not be
 * mixed. Pay hands out each reward, and FollowUp then lets the claim count for other quests.
 */
namespace Orvantis.Game;

// Reached quests become rewards: one at a time, or many in a batch.
public sealed partial class User
{
    /// <summary>What this claim or batch has given so far.</summary>
    public List<QELReward> rewards = [];
    /// <summary>
    /// Counts claimed levels, not entries of the list: three levels of one quest make one reward
    /// but add 3 here.
    /// </summary>
    public int rewardCount;

    /// <summary>Quests of the batch, by kind and place in the line.</summary>
    public Dictionary<QuestCsvData.Type, List<int>> rewardDictForEvent = [];

    /// <summary>Claims the next level of a quest; the screens offer it only when it is reached.</summary>
    public void GetQuestReward(string uniqueId)
    {
        var quest = QuestCsvData.dict[uniqueId];
        // A stored quest needs progress, a derived one does not, and for both HasRoomFor must
        // accept the reward; otherwise nothing changes.
        if (GetQuestInfo(uniqueId) is not { } progress && !IsDerived(quest) || !HasRoomFor(quest.reward))
            return;

        rewards.Clear();
        // A derived quest has no stored progress to raise, so it is paid with a fixed level and
        // count of 1.
        if (IsDerived(quest))
            Pay(quest, quest.reward, "완료", level: 1, count: 1, result: "1");
        else
            ClaimLevel(quest, ProgressOf(uniqueId));

        if (quest.type == QuestCsvData.Type.main)
        {
            // Moving the index on is what marks a derived quest as claimed. After quest 4 the
            // index is 5, and GetQuestInfo then reports level 1 for quest 4.
            userInfo.mainQuestIdx = quest.typeIdx + 1;
            GameSaveDataManager.instance?.SetInt("mainQuestIdx", userInfo.mainQuestIdx); // told below, once its reward stands in the popup
        }

        // The first reward alone picks the popup; an empty list goes to the ordinary one.
        if (rewards is [{ rewardTime: > 0 }, ..])
            PopupConnectingReward.instance?.SetRewards(rewards, "");
        else
            PopupReward.instance?.SetRewards(rewards, "", null, quest.type == QuestCsvData.Type.title ? quest.title : null);
        Raise(ref EventChangeMyQuest, quest.type, quest.typeIdx);
    }

    void ClaimLevel(QuestCsvData quest, QuestInfo progress)
    {
        progress.level++;
        // A quest without a reward still gains its level, is saved and counts for others.
        if (quest.reward is { type: not QELReward.Type.none })
        {
            // The second level of a daily quest is logged as earned by advertisement, the first as
            // completed.
            var byAdvertisement = quest.type == QuestCsvData.Type.daily && progress.level == 2;
            Pay(quest, quest.reward, byAdvertisement ? "광고" : "완료", progress.level, progress.count, "1");
        }
        // Saved directly and not through QuestChanged, because GetQuestReward raises the event
        // itself once the popup is filled.
        Save("quest_" + quest.uniqueIdStr, progress);
        FollowUp(quest, progress.level, 1);
        if (quest.type == QuestCsvData.Type.title)
            RecalcHero();
    }

    /// <summary>
    /// Has to open each batch: GetQuestRewardEnd leaves the lists filled, and the next popup would
    /// show them again.
    /// </summary>
    public void GetQuestRewardStart()
    {
        rewards.Clear();
        rewardDictForEvent.Clear();
        rewardCount = 0;
    }

    /// <summary>Claims all reached levels of one quest, and tells how many; the caller saves its progress.</summary>
    public int GetQuestRewardIng(QuestItem questItem)
    {
        var quest = questItem.csvData!;
        if (GetQuestInfo(quest.uniqueIdStr) is not { } progress || !HasRoomFor(quest.reward))
            return 0;

        var claimed = 0;
        // Climbs while the count meets the next level's target. With a maximum of 3, level 1 and a
        // count that meets the targets of levels 2 and 3, it claims 2 and stops, since the next
        // level is then no longer higher.
        while (NextLevel(quest, progress) is var next && progress.level < next && progress.count >= questItem.GetTargetCount(next))
        {
            progress.level++;
            claimed++;
        }
        if (claimed == 0)
            return 0;

        // All claimed levels are paid as one reward, so 3 levels of 100 give 300. The copy keeps
        // the multiplication out of the quest table.
        var reward = new QELReward(quest.reward);
        reward.amount *= claimed;
        reward.doubleAmount *= claimed;
        Pay(quest, reward, "완료", progress.level, progress.count, claimed.ToString());
        rewardCount += claimed;
        FollowUp(quest, progress.level, claimed);

        if (!rewardDictForEvent.TryGetValue(quest.type, out var places))
            rewardDictForEvent[quest.type] = places = [];
        // A quest is listed once, so the end of the batch raises one event for it.
        if (!places.Contains(quest.typeIdx))
            places.Add(quest.typeIdx);
        return claimed;
    }

    /// <summary>
    /// A maximum below 1 means no limit. At the maximum the current level comes back, which ends
    /// the climb in GetQuestRewardIng.
    /// </summary>
    static int NextLevel(QuestCsvData quest, QuestInfo progress) => quest.maxLevel < 1 ? progress.level + 1 : Math.Min(quest.maxLevel, progress.level + 1);

    public void GetQuestRewardEnd()
    {
        // Titles call for a new calculation of the hero; here it is done once for the batch
        // instead of after each title.
        if (rewardDictForEvent.ContainsKey(QuestCsvData.Type.title))
            RecalcHero();
        ShowBatch();
        foreach (var (type, places) in rewardDictForEvent)
        {
            foreach (var typeIdx in places)
                Raise(ref EventChangeMyQuest, type, typeIdx);
        }
        SaveNow();
    }

    /// <summary>One step of a pass or one day of a calendar, alone or in a batch.</summary>
    public void GetMissionAndAttendanceReward(string uniqueId, QELReward reward, bool isIng)
    {
        if (GetQuestInfo(uniqueId) is not { } progress || !HasRoomFor(reward))
            return;

        progress.level++;
        var quest = QuestCsvData.dict[uniqueId];
        // A batch goes on adding to the list, while a single claim must show only its own reward.
        if (!isIng)
            rewards.Clear();

        // For attendance and membership the log gets the day of attendance in place of the count.
        Pay(quest, reward, "완료", progress.level, uniqueId is "attendance" or "membership" ? userInfo.attendanceDay : progress.count, null);
        QuestChanged(uniqueId, progress);
        if (isIng)
            rewardCount++;
        else
            PopupReward.instance?.SetRewards(rewards, "");

        // Daily quests claimed this way count as completed at any level and bring no guild bonus,
        // unlike those that pass through FollowUp.
        if (quest.type == QuestCsvData.Type.daily)
            CountDaily(1);
        else
            FollowUp(quest, progress.level, 1);
    }

    /// <summary>
    /// Empties list and counter itself, so this kind of batch needs no call to start it. Without
    /// rewards there is neither popup nor save.
    /// </summary>
    public void GetMissionAndAttendanceRewardEnd()
    {
        if (rewards.Count == 0)
            return;
        ShowBatch();
        rewards.Clear();
        rewardCount = 0;
        SaveNow();
    }

    void ShowBatch() => PopupReward.instance?.SetRewards(rewards, "", string.Format("보상 획득 {0}회".LC(), rewardCount));

    /// <summary>Gives a copy: a random reward must stay random in its table.</summary>
    void Pay(QuestCsvData quest, QELReward reward, string cause, int level, int count, string? result)
    {
        var given = new QELReward(reward);
        GetReward(given, GetLogTypeKoStr(quest.type)!, GetQuestTypeKoStr(quest.type, quest.subType, quest.needEvent), cause, DetailOf(quest),
            level, count, result: result);
        rewards.Add(given);
    }

    /// <summary>
    /// Fills the description with the mission's numbers; where one is below 1, the target of level
    /// 1 takes its place. With missionNum 0 and a first target of 10, "{0}" becomes 10.
    /// </summary>
    static string DetailOf(QuestCsvData quest)
    {
        var once = quest.GetCount(1);
        return string.Format(quest.desc ?? "", quest.missionNum >= 1 ? quest.missionNum : once, quest.missionSubNum >= 1 ? quest.missionSubNum : once, once);
    }
}
