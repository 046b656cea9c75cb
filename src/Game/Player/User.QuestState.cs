/*
 * Reads and changes the level and count of quests. Reading goes through GetQuestInfo, which
 * returns the stored entry or, for a derived quest, a fresh one worked out from the main quest
 * index and the cleared numbers; changing that fresh one alters nothing in the record. Setters
 * change the stored entry and end in QuestChanged, which saves it and tells listeners. Those
 * ending in FromCS first check that the quest table knows the id.
 */
namespace Orvantis.Game;

public sealed partial class User
{
    /// <summary>Main quests for clearing a stage or mode keep no progress of their own: the record's numbers tell it.</summary>
    static bool IsDerived(QuestCsvData quest) => quest is
    {
        // Only main quests qualify: a title for clearing a chapter still keeps stored progress.
        type: QuestCsvData.Type.main,
        mission: QuestCsvData.Mission.clearChapter or QuestCsvData.Mission.clearArcade or QuestCsvData.Mission.clearVr
            or QuestCsvData.Mission.clearDungeon or QuestCsvData.Mission.clearDefense,
    };

    /// <summary>
    /// The last case takes whatever is left, so a mission added to IsDerived needs its own case
    /// here, or it is measured by defenseNum.
    /// </summary>
    int ClearedNum(QuestCsvData.Mission mission) => mission switch
    {
        QuestCsvData.Mission.clearChapter => userInfo.clearedChapterNum,
        QuestCsvData.Mission.clearArcade => userInfo.arcadeNum,
        QuestCsvData.Mission.clearVr => userInfo.vrNum,
        QuestCsvData.Mission.clearDungeon => userInfo.dungeonNum,
        _ => userInfo.defenseNum,
    };

    public int GetMainQuestCurrentIdx() => userInfo.mainQuestIdx;

    /// <summary>Null without progress.</summary>
    public QuestInfo? GetQuestInfo(string uniqueId)
    {
        // Ids missing from the quest table are looked up in the store too, which is how plain
        // counters such as "adRemove" work.
        if (!QuestCsvData.dict.TryGetValue(uniqueId, out var quest) || !IsDerived(quest))
            return userInfo.myQuests.GetValueOrDefault(uniqueId);

        var current = GetMainQuestCurrentIdx();
        // With the index at 5, quest 4 is claimed (level 1). Quest 5 with missionNum 20 is reached
        // but unclaimed (level 0, count 1) once 20 is cleared, and null at 19. Quest 6 is null
        // whatever has been cleared.
        return quest.typeIdx < current ? new QuestInfo(1, 1)
            : quest.typeIdx == current && ClearedNum(quest.mission) >= quest.missionNum ? new QuestInfo(0, 1)
            : null;
    }

    /// <summary>Rewards taken; a derived quest counts as soon as it is reached.</summary>
    public int GetQuestLevel(string uniqueId) =>
        GetQuestInfo(uniqueId) is not { } progress ? 0 :
        QuestCsvData.dict.TryGetValue(uniqueId, out var quest) && IsDerived(quest) ? 1 : progress.level;

    public int GetQuestCount(string uniqueId) => GetQuestInfo(uniqueId)?.count ?? 0;

    /// <summary>
    /// Counts daily quests claimed at least once; entries whose id the table lacks are passed over.
    /// </summary>
    public int GetComplteDailyQuestCount() =>
        userInfo.myQuests.Count(quest => quest.Value.level > 0 && QuestCsvData.dict.GetValueOrDefault(quest.Key)?.type == QuestCsvData.Type.daily);

    /// <summary>
    /// Begins an entry when there is none, unlike SetQuestCount, so a pass can be marked on its
    /// first purchase.
    /// </summary>
    public void SetQuestLevel(string uniqueId, int level)
    {
        var progress = ProgressOf(uniqueId);
        progress.level = level;
        QuestChanged(uniqueId, progress);
    }

    public void SetQuestCount(string uniqueId, int count)
    {
        // Without progress nothing is begun, and an equal count causes neither save nor event.
        if (GetQuestInfo(uniqueId) is not { } progress || progress.count == count)
            return;
        progress.count = count;
        QuestChanged(uniqueId, progress);
    }

    /// <summary>
    /// The entry stays in the store at zero, so GetQuestInfo still finds it.
    /// </summary>
    public void ResetQuestInfo(string uniqueId)
    {
        if (GetQuestInfo(uniqueId) is not { } progress || progress is { level: 0, count: 0 })
            return;
        progress.level = 0;
        progress.count = 0;
        QuestChanged(uniqueId, progress);
    }

    /// <summary>
    /// Changes the count alone and hands the present level back unchanged.
    /// </summary>
    public void SetQuestCountFromCS(string uniqueId, int count)
    {
        if (IsKnown(uniqueId) && GetQuestInfo(uniqueId) is { } progress)
            Overwrite(uniqueId, progress, progress.level, count);
    }

    public void SetQuestInfoFromCS(string uniqueId, int level, int count)
    {
        if (IsKnown(uniqueId) && GetQuestInfo(uniqueId) is { } progress)
            Overwrite(uniqueId, progress, level, count);
    }

    /// <summary>
    /// The counterpart of SetQuestInfoFromCS: it acts only where no progress exists, and leaves
    /// existing progress alone.
    /// </summary>
    public void InsertQuestInfoFromCS(string uniqueId, int level, int count)
    {
        if (IsKnown(uniqueId) && GetQuestInfo(uniqueId) is null)
            Overwrite(uniqueId, ProgressOf(uniqueId), level, count);
    }

    /// <summary>
    /// Both numbers are set before the single save, so no half-changed entry is written or
    /// announced.
    /// </summary>
    void Overwrite(string id, QuestInfo progress, int level, int count)
    {
        progress.level = level;
        progress.count = count;
        QuestChanged(id, progress);
    }

    /// <summary>A newer server may name quests that this table lacks.</summary>
    static bool IsKnown(string id)
    {
        if (QuestCsvData.dict.ContainsKey(id))
            return true;
        Log.Warn($"The server names an unknown quest: {id}");
        return false;
    }
}
