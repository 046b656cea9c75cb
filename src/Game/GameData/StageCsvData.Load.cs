/*
 * Reads the stage, dungeon and raid tables and works out which monsters and bosses each row runs
 * with. Load takes the tables one after another and gives up at the first that fails. Only when
 * all three are in does it build the shared spirit lists, send the rows through Fill and sort the
 * stages by level. Fill gives a row either the shared lists or lets FillMonsters fill its own from
 * the row's columns.
 */
namespace Orvantis.Game;

public sealed partial class StageCsvData
{
    const string SpiritLand = "Glassland";
    const float SpiritGrade = 1.2f, BossGrade = 8;

    static readonly string[] spirits = ["FireSpirit", "WaterSpirit", "LifeSpirit", "DarkSpirit", "LightSpirit"];

    [AtLoad]
    public static void StaticInit()
    {
        (dict, dungeonList, raidList, mainStageList) = ([], [], [], []);
        (spiritMonsters, spiritBossMonsters) = (null, null);
    }

    public static async Task<bool> Load()
    {
        (var success, dict) = await CsvReader.ReadListObjectAsync<StageCsvData>("uniqueId", "Tables/캐릭터정보 - StageC");
        if (!success)
            return false;
        (success, dungeonList) = await CsvReader.ReadListAsync<StageCsvData>("Tables/Kestrune - Dungeon");
        if (!success)
            return false;
        (success, raidList) = await CsvReader.ReadListAsync<StageCsvData>("Tables/Kestrune - Raid");
        if (!success)
            return false;

        // Must come before the Fill calls, which hand these lists out as not null. The stages
        // concerned hold the same list objects, so a change through one shows in the others.
        spiritMonsters = [.. spirits.Select(static id => new GradeData(id, SpiritGrade))];
        spiritBossMonsters = [.. spirits.Select(static id => new GradeData(id + "King", BossGrade))];
        foreach (var group in dict.Values)
            Fill(group, Type.stage);
        Fill(dungeonList, Type.dungeon);
        // Raids get the type dungeon too, and their monster columns are passed over.
        Fill(raidList, Type.dungeon, onlyBosses: true);
        mainStageList = [.. dict.Values.SelectMany(static group => group).OrderBy(static stage => stage.level)];
        return true;
    }

    static void Fill(List<StageCsvData> stages, Type type, bool onlyBosses = false)
    {
        for (var i = 0; i < stages.Count; i++)
        {
            var stage = stages[i];
            (stage.type, stage.idx) = (type, i);
            if (type == Type.stage && stage.backgroundId == SpiritLand)
                (stage.runMonsters, stage.runBossMonsters) = (spiritMonsters!, spiritBossMonsters!);
            else
                stage.FillMonsters(onlyBosses);
        }
    }

    void FillMonsters(bool onlyBosses)
    {
        (string Id, float Grade)[] monsters = onlyBosses ? [] : [(monsterId1, monsterGrade1), (monsterId2, monsterGrade2), (monsterId3, monsterGrade3)];
        string[] bosses = [bossId1, bossId2, bossId3];
        // A monster needs both an id and a grade above 0, a boss only an id.
        runMonsters.AddRange(from monster in monsters where monster.Id != "" && monster.Grade > 0 select new GradeData(monster.Id, monster.Grade));
        runBossMonsters.AddRange(from id in bosses where id != "" select new GradeData(id, BossGrade));
    }
}
