/*
 * Checks the loaded game tables as a whole: that the indexes of a table lead to the same row
 * objects, that rows of different tables refer to each other, and that places other data relies on
 * have not moved. The constructor runs the host until the batches are loaded and throws if that
 * failed. The tests then read the static dictionaries and lists; the last one clears them and
 * loads again.
 */
namespace Orvantis.Game.Tests;

public class TableTests : IDisposable
{
    readonly Host host = new(new HostOptions { Seed = 1 });

    public TableTests()
    {
        var loading = TableBatches.LoadAll();
        host.RunUntil(() => loading.IsCompleted, 10);
        loading.GetAwaiter().GetResult();
    }

    public void Dispose() => host.Dispose();

    [Fact]
    public void Rows_are_found_by_every_index_and_know_each_other()
    {
        // The number 10400 is chapter 1, stage 4, found at place 3 because the stages of a chapter
        // count from 0.
        var stage = ChapterCsvData.chapterNumDict[10400];
        Assert.Same(stage, ChapterCsvData.dict[stage.uniqueId]);
        Assert.Same(stage, ChapterCsvData.dictList[1][3]);
        // The links must be mutual: the next stage's prevData leads back to this very object.
        Assert.Same(stage, stage.nextData!.prevData);
        Assert.Equal("첫걸음 초원 1-4", stage.name);
        Assert.Equal(["Poltergeist", "Outlaw"], new[] { stage.monsterData1!.uniqueId, stage.monsterData2!.uniqueId });
        Assert.Equal(["Nano1", "Nano2"], stage.monsterData1.rewardNanos!.Select(nano => nano.uniqueId));
        // These constants repeat places in the equipment table, so a row inserted above one of
        // them makes constant and table disagree.
        Assert.Equal(GameConst.JournalIdx, EquipmentCsvData.dict["Journal"].idx);
        Assert.Equal(GameConst.SatelliteKeyIdx, EquipmentCsvData.dict["SatelliteKey"].idx);
        Assert.Equal(GameConst.NanoAIdx, EquipmentCsvData.dict["NanoA"].idx);
        // Chapters from 1 to 99 must have no gap: 1, 2, 4 would fail against 1, 2, 3.
        int[] fields = [.. ChapterCsvData.dictList.Keys.Where(chapter => chapter is > 0 and < 100).Order()];
        Assert.Equal(Enumerable.Range(1, fields.Length), fields);

        var phone = EquipmentCsvData.typeDictDict[EquipmentCsvData.Type.equipmentSub1][31];
        // Within a type, the dictionary's key and the list's place are the same number.
        Assert.Same(phone, EquipmentCsvData.typeListDict[EquipmentCsvData.Type.equipmentSub1][31]);
        // The colour tags enclose the placeholder together with its percent sign, and {0} stays
        // open for a value.
        Assert.Equal("공격력 +<color=#00ff00>{0}%</color>", phone.descGreenColored);
        Assert.DoesNotContain(SkillCsvData.list, skill => skill.subRank == "LLL" || skill.type == SkillCsvData.Type.satellite);
        // Skills and their rates must match in number, so a new skill needs a rate row as well.
        Assert.Equal(SkillCsvData.list.Count, EquipmentRateCsvData.typeListDict[EquipmentRateCsvData.Type.skill].Count);
        Assert.All(CharacterUpgradeCsvData.typeListDict[CharacterUpgradeCsvData.Type.monster], row =>
            Assert.Equal(row.uniqueId, CharacterCsvData.dict[row.uniqueId].mobMaterialData!.uniqueId));
        Assert.Equal(EquipmentCsvData.typeListDict[EquipmentCsvData.Type.equipmentSub1].Count,
            SetBonusCsvData.typeDictList[SetBonusCsvData.EquipmentSet].Count);
        Assert.Equal("SatelliteRay", SatelliteCsvData.list[0].skillCsvData.uniqueId);
        // Compares order as well as content, so both tables must list the boxes alike.
        Assert.Equal(EquipmentCsvData.typeListDict[EquipmentCsvData.Type.treasureBox].Select(box => box.idx), TreasureBoxCsvData.list.Select(box => box.idx));
    }

    /// <summary>
    /// Pins rows to their places. What a player owns is kept by place, so a row inserted or removed
    /// above one of these would turn it into something else; append new rows instead.
    /// </summary>
    [Fact]
    public void What_players_own_by_its_place_stays_there_and_new_rows_go_to_the_end()
    {
        Assert.Equal("오늘의 보급 상자", EquipmentCsvData.typeListDict[EquipmentCsvData.Type.treasureBox][57].name);
        Assert.Equal("Balloon_Leaf", CostumeCsvData.GetUniqueIdByIdx(61));
        Assert.Equal("SatelliteNova", SatelliteCsvData.list[11].skillCsvData.uniqueId);
        Assert.Equal("UltimateReal", SetBonusCsvData.typeDictList[SetBonusCsvData.SkillSet][8].setId4);
    }

    [Fact]
    public void Goods_are_found_by_every_index()
    {
        var pass = ShopCsvData.dict["mission_pass"];
        Assert.Contains(pass, ShopCsvData.categoryListDict[pass.category]);
        // Inside a random package the products are numbered 0, 1, 2 and so on, in list order.
        Assert.All(ShopCsvData.randomPackageDict.Values, group =>
            Assert.Equal(Enumerable.Range(0, group.Count), group.Select(product => product.randomPackageIdx)));
        Assert.Equal("Head_Nova", CostumeCsvData.GetUniqueIdByIdx(0));
        // A costume's idx is its place in the whole list, not within its type.
        Assert.All(CostumeCsvData.typeListDict.Values.SelectMany(costumes => costumes), costume => Assert.Same(costume, CostumeCsvData.list[costume.idx]));

        var first = QuestCsvData.typeListDict[QuestCsvData.Type.main][0];
        Assert.Equal((QuestCsvData.Mission.killMonster, 0), (first.mission, first.typeIdx));
        Assert.Contains(first, QuestCsvData.missionListDict[first.mission]);
        // The key is made of type, mission and number; the description names stage 1-1, which
        // 10100 stands for.
        Assert.Equal("첫걸음 초원 1-1 클리어", QuestCsvData.dict["main_clearChapter_10100"].desc);
        Assert.Equal(1, MissionPassCsvData.dictList[ServerEvent.Type.battlePass][0].num);
        Assert.Equal(0, GuildBonusCsvData.typeDictList[2][0].idx);
        Assert.Contains(ChangeEventCsvData.list, entry => entry.needEvent == ServerEvent.Type.changeEvent2);
    }

    [Fact]
    public void Another_language_takes_all_texts_anew()
    {
        var item = EquipmentCsvData.dict["Slime"].GetTooltipString();
        // Clear must come before loading, and the empty dictionary shows that the rows below are
        // new ones.
        TableBatches.Clear();
        Assert.Empty(ChapterCsvData.dict);
        var loading = TableBatches.LoadAll();
        host.RunUntil(() => loading.IsCompleted, 10);
        Assert.Equal(item, EquipmentCsvData.dict["Slime"].GetTooltipString());
        // Describing the same rows again must give the same text; one built on top of its former
        // result would differ.
        EquipmentCsvData.ReloadDesc();
        Assert.Equal(item, EquipmentCsvData.dict["Slime"].GetTooltipString());
    }
}
