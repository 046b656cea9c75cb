/*
 * Sets quest counts from what the record holds instead of adding to them. RecountQuests does so
 * for a fixed list of missions when a record is taken over, and AddQuestCount calls CalcQuestCount
 * when a title marked for it is touched. ProgressFromRecord supplies the number, and
 * CalcQuestCount caps, stores and announces it only where it changed.
 */
namespace Orvantis.Game;

// Quests whose progress follows from the rest of the record.
public sealed partial class User
{
    /// <summary>
    /// A mission added here needs its own case in ProgressFromRecord. Without one it yields 0, and
    /// stored counts below their limit would be wiped at the next start.
    /// </summary>
    static readonly QuestCsvData.Mission[] RecountedAtStart =
    [
        QuestCsvData.Mission.attack, QuestCsvData.Mission.clearChapter, QuestCsvData.Mission.setMonster, QuestCsvData.Mission.liberation,
        QuestCsvData.Mission.setSkill, QuestCsvData.Mission.attackSatellite, QuestCsvData.Mission.mainStat, QuestCsvData.Mission.quantumJump,
        QuestCsvData.Mission.createComputer, QuestCsvData.Mission.createNano, QuestCsvData.Mission.getCostume, QuestCsvData.Mission.attendanceDay,
        QuestCsvData.Mission.allEquipments, QuestCsvData.Mission.setEquipment, QuestCsvData.Mission.getTitle, QuestCsvData.Mission.equipEquipmentMore,
        QuestCsvData.Mission.abilityRank, QuestCsvData.Mission.special, QuestCsvData.Mission.completeDaily,
    ];

    /// <summary>
    /// The lowest of these decides: with five stats at 20 and one at 7, the mission stands at 7.
    /// </summary>
    static readonly string[] MainStats = ["attack", "life", "armor", "ep", "regenLife", "regenEp"];

    void RecountQuests()
    {
        foreach (var mission in RecountedAtStart)
            CalcQuestCount(mission, true);
    }

    /// <param name="checkLogin">Only quests that are marked for it.</param>
    public void CalcQuestCount(QuestCsvData.Mission mission, bool checkLogin)
    {
        foreach (var quest in QuestsOf(mission))
        {
            // Derived quests are skipped in either mode, since GetQuestInfo works them out on
            // request.
            if (checkLogin && !quest.checkLogin || IsDerived(quest))
                continue;

            var progress = ProgressOf(quest.uniqueIdStr);
            var count = ProgressFromRecord(quest);
            var limit = quest.GetCount(quest.maxLevel);
            // Once the last target is reached the count is frozen. With a limit of 10, a stored 4
            // and a record of 12 give 10, and a later record of 3 leaves it there. Below the limit
            // the count may also fall with the record. A limit of 0 or less means none.
            if (count == progress.count || limit > 0 && progress.count >= limit)
                continue;
            progress.count = limit > 0 ? Math.Min(limit, count) : count;
            QuestChanged(quest.uniqueIdStr, progress);
        }
    }

    /// <summary>
    /// Yes-or-no missions give 1 or 0, the others an amount. Monster and skill sets and satellites
    /// number from 1, so missionNum 1 reads row 0, whereas equipment sets use the number as it
    /// stands. A satellite that does not exist counts as 0.
    /// </summary>
    int ProgressFromRecord(QuestCsvData quest) => quest.mission switch
    {
        QuestCsvData.Mission.clearChapter => userInfo.clearedChapterNum >= quest.missionNum ? 1 : 0,
        QuestCsvData.Mission.completeDaily => GetComplteDailyQuestCount(),
        QuestCsvData.Mission.completeDailyAll => GetComplteDailyQuestCount() + 1,
        QuestCsvData.Mission.createNano => userInfo.nanoMachines.Count,
        QuestCsvData.Mission.createComputer => userInfo.computers.Count,
        QuestCsvData.Mission.attack => userInfo.GetUpgrade("attack"),
        QuestCsvData.Mission.liberation => userInfo.GetUpgrade("liberation"),
        QuestCsvData.Mission.quantumJump => userInfo.GetUpgrade("quantumJump"),
        QuestCsvData.Mission.special => GetTotalSpecialLevel(),
        QuestCsvData.Mission.mainStat => MainStats.Min(userInfo.GetUpgrade),
        QuestCsvData.Mission.setMonster => SetBonusLevel("setMonster", quest.missionNum - 1),
        QuestCsvData.Mission.setSkill => SetBonusLevel("setSkill", quest.missionNum - 1),
        QuestCsvData.Mission.setEquipment => SetBonusLevel("setEquipment", quest.missionNum),
        QuestCsvData.Mission.attackSatellite => userInfo.satellites.ElementAtOrDefault(quest.missionNum - 1),
        QuestCsvData.Mission.getCostume => userInfo.myCostumes.Count,
        QuestCsvData.Mission.allEquipments => OwnsInAllSlots(quest.missionNum.ToString()) ? 1 : 0,
        QuestCsvData.Mission.attendanceDay => userInfo.attendanceDay,
        QuestCsvData.Mission.getTitle => (QuestCsvData.typeListDict.GetValueOrDefault(QuestCsvData.Type.title) ?? [])
            .Count(title => GetQuestLevel(title.uniqueIdStr) > 0),
        QuestCsvData.Mission.equipEquipmentMore => SlotKinds.Any(kind => EquippedIdx(kind) + 1 >= quest.missionNum) ? 1 : 0,
        QuestCsvData.Mission.abilityRank => userInfo.myAbilities.Count(page => page.Count >= quest.missionNum),
        _ => 0,
    };

    /// <summary>
    /// An unknown set or a row outside its list gives 0.
    /// </summary>
    int SetBonusLevel(string set, int row) =>
        SetBonusCsvData.typeDictList.GetValueOrDefault(set)?.ElementAtOrDefault(row) is { } bonus ? GetSetBonusInfo(bonus.type, bonus) : 0;
}
