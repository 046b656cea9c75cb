namespace Orvantis.Tables;

/// <summary>The village, all stages of the field, and the battle modes.</summary>
public sealed class ChapterRecipe : Recipe
{
    const string Village = "Village", NoPortal = "none";

    /// <summary>Portals of a stage: back, on, and home. The village leads into four lands.</summary>
    const int Back = 1, On = 2, Home = 3;
    static readonly int[] landsOfVillage = [1, 2, 6, 10];

    /// <summary>Names, and the music that a map's name calls: 1 cheerful, 2 neon, 6 hot.</summary>
    static readonly (string Name, int Music)[] lands =
    [
        ("첫걸음 초원 {0}-{1}", 1), ("불시착 상점가 {0}-{1}", 2), ("뜨끈뜨끈 지옥 {0}-{1}", 6), ("야광 숲 {0}-{1}", 1), ("바다 없는 해변 {0}-{1}", 6),
        ("문 열린 냉동고 {0}-{1}", 1), ("계단 없는 탑 {0}-{1}", 2), ("로딩 중인 도시 {0}-{1}", 2), ("균열 한복판 {0}-{1}", 6),
        ("노을 진 초원 {0}-{1}", 1), ("심야 상점가 {0}-{1}", 2), ("야근하는 지옥 {0}-{1}", 6), ("달빛 숲 {0}-{1}", 1), ("별 내리는 해변 {0}-{1}", 6),
        ("오로라 냉동고 {0}-{1}", 1), ("불 꺼진 탑 {0}-{1}", 2), ("재부팅한 도시 {0}-{1}", 2), ("균열 너머 {0}-{1}", 6),
    ];

    /// <summary>The main line leads into the first four as soon as they open: whoever only spends his gold has to win there.</summary>
    static readonly (string Id, int Code, string Name, string Monster, int Level)[] modes =
    [
        ("Arcade", 100, "지하 상가", "Slime", 10),
        ("Vr", 101, "가상 공간", "Cube", 14),
        ("Dungeon", 102, "던전", "Slime", 24),
        ("Defense", 103, "방어전", "Slime", 44),
        ("Boss", 104, "월드 보스", "WorldBoss", 40),
        ("Guild", 105, "길드 전투", "GuildBoss", 40),
        ("Satellite", 106, "공격위성", "SatelliteBoss", 40),
        ("GuildDefense", 107, "길드 방어전", "Slime", 54),
    ];

    public override string Name => "Chapter";

    /// <summary>Of the first monsters of a battle mode.</summary>
    public static int LevelOf(string mode) => modes.First(row => row.Id == mode).Level;

    /// <summary>The first step of a mode, as if its monsters stood in the field.</summary>
    public static Stage FirstStepOf(string mode)
    {
        var (_, _, _, monster, level) = modes.First(row => row.Id == mode);
        return Stages.All.First(stage => stage.First.Id == monster) with { Level = level };
    }

    public static string MapOf(int chapter) => $"Chapter{lands[chapter - 1].Music}_{chapter}";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        sheet.Add(
            new { uniqueId = Village, chapter = 0, num = 1, chapterNum = 100, name = "정류장 마을", template = Village },
            new { mobLevel = 1, needClearCount = 0, needPower = 0, recommendPower = 1 },
            Portals([.. landsOfVillage.Select(chapter => (Stage.IdOf(chapter, 1), Home))]));
        foreach (var stage in Stages.All)
            sheet.Add(Numbers(stage), Rewards(stage), Drops(stage), PortalsOf(stage));
        foreach (var (id, code, name, monster, level) in modes)
            sheet.Add(
                new { uniqueId = id, chapter = code, num = 1, chapterNum = code * 10000 + 100, name, template = id, mobId1 = monster },
                new { mobLevel = level, needClearCount = 0, needPower = 0, recommendPower = 1 },
                Portals());
        return sheet;
    }

    static object Numbers(Stage stage) => new
    {
        uniqueId = stage.Id,
        chapter = stage.Chapter,
        num = stage.Num,
        chapterNum = stage.ChapterNum,
        name = lands[stage.Chapter - 1].Name,
        template = MapOf(stage.Chapter),
        mobId1 = stage.First.Id,
        mobId2 = stage.Second?.Id,
        mobLevel = stage.Level,
        needClearCount = stage.Kills,
        needPower = stage.NeedPower,
        recommendPower = stage.RecommendPower,
    };

    static object Rewards(Stage stage) => new
    {
        rewardSkillId = stage.Skill.Id,
        rewardSkillCount = stage.SkillCount,
        rewardType1 = "dia",
        rewardId1 = "",
        rewardAmount1 = stage.Gems,
        rewardType2 = stage.Keys is { } keys ? keys.Mode.ToLowerInvariant() + "Ticket" : "none",
        rewardId2 = "",
        rewardAmount2 = stage.Keys?.Count ?? 0,
        rewardType3 = "none",
        rewardId3 = "",
        rewardAmount3 = 0,
    };

    /// <summary>Gear of the level's grade, and seldom of one two grades up. Much more falls while the player looks on.</summary>
    static object Drops(Stage stage) => new
    {
        equipmentIdx1 = stage.Level / 25,
        equipmentRate1 = 0.025,
        equipmentIdx2 = stage.Level / 25 + 2,
        equipmentRate2 = 0.005,
        mobMaterialRateMin = Math.Round(stage.Materials / 2, 4),
        mobMaterialRateMax = Math.Round(stage.Materials * 1.5, 4),
        dropModRate = 10,
    };

    static Dictionary<string, object?> PortalsOf(Stage stage)
    {
        var place = stage == Stages.All[0] ? 0 : Stages.All.Index().First(entry => entry.Item == stage).Index;
        return Portals(
            place == 0 ? (NoPortal, 0) : (Stages.All[place - 1].Id, On),
            place == Stages.All.Count - 1 ? (NoPortal, 0) : (Stages.All[place + 1].Id, Back),
            (Village, Math.Max(1, Array.FindLastIndex(landsOfVillage, land => land <= stage.Chapter) + 1)));
    }

    static Dictionary<string, object?> Portals(params (string Id, int Num)[] portals)
    {
        var cells = new Dictionary<string, object?>();
        for (var i = 0; i < 4; i++)
        {
            cells[$"teleportId{i + 1}"] = i < portals.Length ? portals[i].Id : NoPortal;
            cells[$"teleportNum{i + 1}"] = i < portals.Length ? portals[i].Num : 0;
        }
        return cells;
    }
}
