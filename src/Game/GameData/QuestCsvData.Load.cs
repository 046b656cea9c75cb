/*
 * Reads the two quest tables, merges them and builds the indexes by mission and by type. Load sets
 * the untranslated texts aside, and Describe makes the shown ones from them. NameWhatItAsksFor
 * then fills the place in the description; Load leaves that step out, because TableBatches loads
 * chapters only after the quests. ReloadDesc repeats both steps in this order without reading the
 * tables again.
 */
namespace Orvantis.Game;

public sealed partial class QuestCsvData
{
    [AtLoad]
    public static void StaticInit() => (missionListDict, typeListDict, dict) = ([], [], []);

    public static async Task<bool> Load()
    {
        missionListDict.Clear();
        typeListDict.Clear();
        (var success, dict) = await CsvReader.ReadObjectAsync<QuestCsvData>("uniqueId", "Tables/Orvantis - Quest");
        if (!success)
            return false;

        (success, var mainQuests) = await CsvReader.ReadObjectAsync<QuestCsvData>("uniqueId", "Tables/Orvantis - MainQuest");
        dict = dict.Merge(mainQuests);
        if (!success)
            return false;

        foreach (var quest in dict.Values)
        {
            quest.uniqueIdStr = quest.uniqueId;
            quest.reward = new(quest.rewardType, quest.amount, quest.rewardId, 0, quest.rewardTime);
            (quest.titleOri, quest.descOri) = (quest.title, quest.desc);
            quest.Describe();
            missionListDict.GetOrAddDefault(quest.mission, static () => []).Add(quest);
            var ofType = typeListDict.GetOrAddDefault(quest.type, static () => []);
            // Taken before the quest is added, so the first of a type gets 0 and the third gets 2.
            quest.typeIdx = ofType.Count;
            ofType.Add(quest);
        }
        return true;
    }

    void Describe()
    {
        title = titleOri.LC();
        // The description goes in as an argument, so a {0} of its own survives for
        // NameWhatItAsksFor: "A {0}" becomes "A {0} (일일)".
        desc = type == Type.missionEvent && dayReset ? string.Format("{0} (일일)".LC(), descOri.LC()) : descOri.LC();
    }

    /// <summary>Puts the stage, costume or grade into the text; these tables have to be there.</summary>
    internal void NameWhatItAsksFor()
    {
        // Whatever fits no case gives null and keeps its text; the two chapter missions name a
        // stage only for the three types listed.
        var name = mission switch
        {
            Mission.clearChapter or Mission.moveChapter when type is Type.main or Type.sevenDay or Type.title => ChapterCsvData.chapterNumDict[missionNum].name,
            Mission.getCostume when !string.IsNullOrEmpty(missionId) => CostumeCsvData.dict[missionId].name,
            Mission.allEquipments or Mission.setEquipment or Mission.equipEquipmentMore => GameConst.SubRankStrs[missionNum],
            Mission.abilityRank => RankHelper.GetLocalString(missionNum),
            _ => null,
        };
        if (name is not null)
            desc = string.Format(desc, name);
    }

    /// <summary>Takes all texts anew from the language in use.</summary>
    public static void ReloadDesc()
    {
        foreach (var quest in dict.Values)
        {
            quest.Describe();
            // Has to follow Describe, which brings back the {0} that an earlier call filled.
            quest.NameWhatItAsksFor();
        }
    }
}
