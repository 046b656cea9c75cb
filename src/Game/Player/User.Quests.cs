namespace Orvantis.Game;

// Progress of quests, missions, passes, titles and plain counters: one store for all, saved entry by entry.
public sealed partial class User
{
    /// <summary>Kind of quest, and its place in the line of that kind.</summary>
    public event Action<QuestCsvData.Type, int>? EventChangeMyQuest;

    /// <summary>Counts for every open quest of a mission, up to its last target.</summary>
    /// <param name="missionId">What was summoned, bought or equipped; quests that name a thing count only that.</param>
    public void AddQuestCount(QuestCsvData.Mission mission, int addCount, string? missionId)
    {
        var recount = false;
        foreach (var quest in QuestsOf(mission))
        {
            if (quest is { checkLogin: true, type: QuestCsvData.Type.title })
                recount = true;
            else if (IsOpen(quest) && IsReached(quest) && (string.IsNullOrEmpty(quest.missionId) || quest.missionId == missionId))
                Count(quest, addCount, quest.GetCount(quest.maxLevel));
        }
        if (recount)
            CalcQuestCount(mission, true);
    }

    /// <summary>Counts without a limit for quests of that number, or of none.</summary>
    public void AddQuestCount(QuestCsvData.Mission mission, int missionNum, int addCount)
    {
        foreach (var quest in QuestsOf(mission))
        {
            if ((quest.missionNum <= 0 || quest.missionNum == missionNum) && IsOpen(quest))
                Count(quest, addCount, limit: 0);
        }
    }

    /// <summary>Counts for one quest, or any counter by its name.</summary>
    public void AddQuestCount(string uniqueId, int addCount)
    {
        if (QuestCsvData.dict.TryGetValue(uniqueId, out var quest) && !IsOpen(quest))
            return;

        var progress = ProgressOf(uniqueId);
        progress.count += addCount;
        QuestChanged(uniqueId, progress);
    }

    void Count(QuestCsvData quest, int addCount, int limit)
    {
        if (IsDerived(quest))
        {
            Raise(ref EventChangeMyQuest, quest.type, quest.typeIdx);
            return;
        }

        var progress = ProgressOf(quest.uniqueIdStr);
        if (limit > 0 && progress.count >= limit)
            return;
        progress.count = limit > 0 ? Math.Min(limit, progress.count + addCount) : progress.count + addCount;
        QuestChanged(quest.uniqueIdStr, progress);
    }

    static List<QuestCsvData> QuestsOf(QuestCsvData.Mission mission) => QuestCsvData.missionListDict.GetValueOrDefault(mission) ?? [];

    /// <summary>Its event runs, its day has come, and its pass is not complete.</summary>
    bool IsOpen(QuestCsvData quest) =>
        (quest.needEvent == ServerEvent.Type.none || IsServerEvent(quest.needEvent))
        && (quest.needSevenDayNum < 1 || userInfo.sevenDayNum >= quest.needSevenDayNum)
        && !(quest.type == QuestCsvData.Type.battlePass && IsCompleteBattlePass(quest.needEvent));

    /// <summary>Kills count only for main quests up to the current one, and some quests wait for another.</summary>
    bool IsReached(QuestCsvData quest) =>
        !(quest is { type: QuestCsvData.Type.main, mission: QuestCsvData.Mission.killMonster } && quest.typeIdx > GetMainQuestCurrentIdx())
        && (string.IsNullOrEmpty(quest.needQuest) || GetQuestLevel(quest.needQuest) >= 1);

    public bool IsCompleteBattlePass(ServerEvent.Type type)
    {
        if (userInfo.serverEventDict.GetValueOrDefault(type) is null)
            return false;
        var track = GameConst.MissionPassFrees[type == ServerEvent.Type.battlePass ? 0 : 1];
        return GetQuestInfo(track) is { } progress && progress.count >= (MissionPassCsvData.dictList.GetValueOrDefault(type)?.Count ?? 0);
    }

    /// <summary>The stored progress, begun when there is none.</summary>
    QuestInfo ProgressOf(string id)
    {
        if (!userInfo.myQuests.TryGetValue(id, out var progress))
            userInfo.myQuests[id] = progress = new QuestInfo();
        return progress;
    }

    void QuestChanged(string id, QuestInfo progress)
    {
        Save("quest_" + id, progress);
        if (QuestCsvData.dict.TryGetValue(id, out var quest))
            Raise(ref EventChangeMyQuest, quest.type, quest.typeIdx);
    }
}
