/*
 * Replaces the static game tables with a few small rows, so that tests can count on known numbers.
 * Fill builds quests, equipment, skills, shop, characters and stages in turn, and Add enters one
 * quest into the three quest tables together. Rows refer to each other by id, such as the gift
 * quest to phone0 and the stages to Slime, so an id has to be changed in both places.
 */
namespace Orvantis.Game.Tests;

/// <summary>A few rows of each table that the player's rules look into.</summary>
static class TestTables
{
    /// <summary>
    /// The tables are static and outlive a test; new collections on each call keep one test's
    /// changes from the next.
    /// </summary>
    public static void Fill()
    {
        QuestCsvData.dict = [];
        QuestCsvData.typeListDict = [];
        QuestCsvData.missionListDict = [];
        Add("kill", QuestCsvData.Type.daily, QuestCsvData.Mission.killMonster, count: 10, maxLevel: 3, new(QELReward.Type.gold, 100), dayReset: true);
        // Add returns the same object that it put into the tables, so fields set afterwards are
        // seen there too.
        Add("summonFox", QuestCsvData.Type.normal, QuestCsvData.Mission.summon, count: 1, maxLevel: 0, new(QELReward.Type.dia, 10)).missionId = "fox";
        // The number is the chapterNum of the third stage below, 10000 + 3 * 100.
        Add("stage", QuestCsvData.Type.main, QuestCsvData.Mission.clearChapter, count: 1, maxLevel: 1, new(QELReward.Type.ticket, 2)).missionNum = 10300;
        Add("attendance", QuestCsvData.Type.attendance, QuestCsvData.Mission.attendance, count: 1, maxLevel: 0, new());
        Add("battle_pass", QuestCsvData.Type.special, QuestCsvData.Mission.none, count: 1, maxLevel: 0, new());
        Add("missionPassFree", QuestCsvData.Type.missionPass, QuestCsvData.Mission.completeBattlePass, count: 1, maxLevel: 0, new());
        Add("gift", QuestCsvData.Type.normal, QuestCsvData.Mission.equipSkill, count: 1, maxLevel: 5, new(QELReward.Type.equipment, 3, "phone0"));
        MissionPassCsvData.dictList = new() { [ServerEvent.Type.battlePass] = [new(), new(), new()] };

        EquipmentCsvData.dict = [];
        EquipmentCsvData.typeListDict = [];
        EquipmentCsvData.typeDictDict = [];
        foreach (var type in Enum.GetValues<EquipmentCsvData.Type>())
        {
            // Materials need rows up to and including NanoAIdx, hence the + 1; three rows do for
            // the other types.
            var count = type == EquipmentCsvData.Type.material ? GameConst.NanoAIdx + 1 : 3;
            // The type with value 0 gets ids starting with "phone", the others their type's name.
            // Tests and the gift quest ask for "phone0" and "phone1" by that id.
            var items = Enumerable.Range(0, count).Select(idx => new EquipmentCsvData
            {
                uniqueId = type == 0 ? $"phone{idx}" : $"{type}{idx}",
                name = $"{type}{idx}",
                type = type,
                idx = idx,
            }).ToList();
            EquipmentCsvData.typeListDict[type] = items;
            EquipmentCsvData.typeDictDict[type] = items.ToDictionary(item => item.idx);
            items.ForEach(item => EquipmentCsvData.dict[item.uniqueId] = item);
        }

        SkillCsvData.dict = new[] { "FireBall", "Ice" }.ToDictionary(id => id, id => new SkillCsvData { uniqueIdStr = id, name = id });
        // One row for each of three ways to pay: by advertisement, with cash and with dia.
        ShopCsvData.dict = new[]
        {
            new ShopCsvData { productId = "week", period = 7, weeklyIntIdx = -1, priceType = ShopCsvData.PriceType.ad, intPrices = [0] },
            new ShopCsvData
            {
                productId = "gems", weeklyIntIdx = -1, category = ShopCsvData.Category.dia,
                priceType = ShopCsvData.PriceType.cash, intPrices = [20000],
            },
            new ShopCsvData { productId = "membership", weeklyIntIdx = -1, priceType = ShopCsvData.PriceType.dia, intPrices = [100] },
        }.ToDictionary(row => row.productId);

        CharacterCsvData.dict = new() { ["Slime"] = new() { uniqueId = "Slime", name = "Slime", template = "Slime", rewardNanos = [] } };
        // Numbers grow evenly with the stage, which makes limits easy to work out: stage 3 is
        // 10300, recommends 3000 and needs 1500.
        var stages = Enumerable.Range(1, 5).Select(static num => new ChapterCsvData
        {
            chapter = 1,
            num = num,
            chapterNum = 10000 + num * 100,
            mobLevel = num,
            recommendPower = num * 1000,
            needPower = num * 500,
            mobId1 = "Slime",
        });
        // The query would make new rows each time it is run. Spreading it into a list runs it
        // once, so the dictionary and the links below share the same objects.
        ChapterCsvData.dictList = new() { [1] = [.. stages] };
        ChapterCsvData.chapterNumDict = ChapterCsvData.dictList[1].ToDictionary(row => row.chapterNum);
        // Pairs each stage with the one after it, four pairs for five stages; the first gets no
        // prevData and the last no nextData here.
        foreach (var (before, after) in ChapterCsvData.dictList[1].Zip(ChapterCsvData.dictList[1].Skip(1)))
            (before.nextData, after.prevData) = (after, before);
    }

    static QuestCsvData Add(string id, QuestCsvData.Type type, QuestCsvData.Mission mission, int count, int maxLevel, QELReward reward, bool dayReset = false)
    {
        // Finds the list of this type, or enters an empty one and goes on with that.
        var line = QuestCsvData.typeListDict.TryGetValue(type, out var known) ? known : QuestCsvData.typeListDict[type] = [];
        // The typeIdx is the length of the list before the quest joins it, so it counts from 0:
        // summonFox gets 0 and gift gets 1 among the normal ones.
        var quest = new QuestCsvData
        {
            uniqueId = id,
            uniqueIdStr = id,
            type = type,
            mission = mission,
            count = count,
            maxLevel = maxLevel,
            reward = reward,
            dayReset = dayReset,
            typeIdx = line.Count,
            desc = "{0}",
        };
        line.Add(quest);
        // TryAdd has already entered the quest if the mission is new; only when it fails is there
        // a list to append to.
        if (!QuestCsvData.missionListDict.TryAdd(mission, [quest]))
            QuestCsvData.missionListDict[mission].Add(quest);
        return QuestCsvData.dict[id] = quest;
    }
}
