/*
 * Writes small stage tables into a temporary content folder and checks what StageCsvData.Load
 * builds from them. Write puts rows under the common header, Load drives the host until the task
 * ends and returns its result, and Text turns a list of monsters into short "id:grade" words to
 * compare. Tables must be written before Load is called.
 */
namespace Orvantis.Game.Tests;

public sealed class StageTableTests : IDisposable
{
    /// <summary>
    /// Rows must keep to this order: three pairs of monster and grade after the background, then
    /// three bosses. Empty cells still need their commas.
    /// </summary>
    const string Header = "uniqueId,title,level,backgroundId,monsterId1,monsterGrade1,monsterId2,monsterGrade2,monsterId3,monsterGrade3,bossId1,bossId2,bossId3\n";

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("stages");
    readonly Host host;

    /// <summary>
    /// Creates Tables for Write to use and passes its parent, which is the temporary folder itself.
    /// </summary>
    public StageTableTests() => host = new(new() { ContentFolder = folder.CreateSubdirectory("Tables").Parent!.FullName });

    public void Dispose()
    {
        host.Dispose();
        folder.Delete(recursive: true);
    }

    void Write(string table, params string[] rows) =>
        File.WriteAllText(Path.Combine(folder.FullName, "Tables", table + ".csv"), Header + string.Join('\n', rows));

    bool Load()
    {
        var load = StageCsvData.Load();
        host.RunUntil(() => load.IsCompleted);
        return load.Result;
    }

    static string Text(List<GradeData> monsters) => string.Join(' ', monsters.Select(static monster => $"{monster.uniqueId}:{monster.grade}"));

    [Fact]
    public void Stages_dungeons_and_raids_know_their_monsters()
    {
        Write("캐릭터정보 - StageC",
            "tower,탑,1,Tower,Slime,1,,,,,Dragon,,",
            "meadow,초원,21,Town,Slime,1.5,Cube,0,Mimic,2,SlimeKing,,Dragon",
            "meadow,초원,1,Glassland,Slime,1,,,,,Dragon,,");
        Write("Kestrune - Dungeon", "mine,광산,5,Glassland,Slime,1,,,,,Dragon,,");
        Write("Kestrune - Raid", "lair,둥지,9,Town,Slime,1,,,,,Dragon,,");

        // Loading twice shows that a second load replaces the rows; appended ones would break the
        // list of three below.
        Assert.True(Load() && Load());

        // idx counts rows of the same uniqueId in the order of the file, while the list goes by
        // level: the meadow of level 1 (idx 1) comes before that of level 21 (idx 0).
        Assert.Equal([("tower", 0), ("meadow", 1), ("meadow", 0)], StageCsvData.mainStageList.Select(static stage => (stage.uniqueId, stage.idx)));
        var (meadow, spirits) = (StageCsvData.dict["meadow"][0], StageCsvData.dict["meadow"][1]);
        // Cube has grade 0 and drops out, the empty second boss is skipped, and bosses get grade
        // 8.
        Assert.Equal(("Slime:1.5 Mimic:2", "SlimeKing:8 Dragon:8", "초원 Lv.21"), (Text(meadow.runMonsters), Text(meadow.runBossMonsters), meadow.GetTitle()));
        // The main table's Glassland row names Slime and Dragon but yields spirits. The mine, also
        // on Glassland, keeps its own monsters.
        Assert.Equal("FireSpirit:1.2 WaterSpirit:1.2 LifeSpirit:1.2 DarkSpirit:1.2 LightSpirit:1.2", Text(spirits.runMonsters));
        Assert.Equal("FireSpiritKing:8 WaterSpiritKing:8 LifeSpiritKing:8 DarkSpiritKing:8 LightSpiritKing:8", Text(spirits.runBossMonsters));
        Assert.Equal("탑", StageCsvData.dict["tower"][0].GetTitle());

        var (mine, lair) = (StageCsvData.dungeonList[0], StageCsvData.raidList[0]);
        Assert.Equal((StageCsvData.Type.dungeon, "Slime:1", "Dragon:8"), (mine.type, Text(mine.runMonsters), Text(mine.runBossMonsters)));
        // A raid has the dungeon type too, but its Slime is left out and the boss remains.
        Assert.Equal((StageCsvData.Type.dungeon, "", "Dragon:8"), (lair.type, Text(lair.runMonsters), Text(lair.runBossMonsters)));

        var stage = new StageSystem();
        // 300 finds the tower although its row says level 1; 41 finds nothing and gives null.
        Assert.Equal(["tower", "meadow", null], new[] { 280 + 20, 21, 41 }.Select(number => stage.GetStageCsvData(number)?.uniqueId));
    }

    [Fact]
    public void A_missing_table_is_told()
    {
        Write("캐릭터정보 - StageC", "tower,탑,1,Tower,Slime,1,,,,,Dragon,,");
        // Two of the three tables are absent. The row that was read stays in dict, but the main
        // list is left empty.
        Assert.False(Load());
        Assert.Equal((1, 0), (StageCsvData.dict.Count, StageCsvData.mainStageList.Count));
    }
}
