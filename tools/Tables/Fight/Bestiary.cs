namespace Orvantis.Tables;

/// <summary>A monster with the numbers of its first level.</summary>
/// <param name="Theme">1 to 9; the theme lives in chapters t and t + 9.</param>
/// <param name="Place">Its kind within the theme, from 0; the last is the boss.</param>
public sealed record Monster(string Id, string Name, int Theme, int Place)
{
    static readonly (string Rank, int Point, double Attack, double Life, double Armor)[] kinds =
    [
        ("common", 1, 6, 70, 1),
        ("common", 2, 7, 80, 0.5),
        ("common", 2, 6.5, 100, 1.5),
        ("uncommon", 2, 6, 100, 3),
        ("uncommon", 3, 6, 140, 2),
        ("rare", 12, 9, 2400, 2.5),
    ];

    public string Rank => kinds[Place].Rank;
    public int Point => kinds[Place].Point;
    public double Attack => kinds[Place].Attack;
    public double Life => kinds[Place].Life;
    public double Armor => kinds[Place].Armor;

    /// <summary>Nano parts that it may leave behind.</summary>
    public (string First, string Second) Nanos => ($"Nano{2 * Theme - 1}", $"Nano{2 * Theme}");

    /// <summary>Combat power as the chapters read it: the life of a rare first monster counts a twentieth.</summary>
    public double PowerAt(int level, bool isFirst)
    {
        var hundreds = level / 100;
        var life = isFirst && Rank == "rare" ? Life / 20 : Life;
        var offence = Attack * 3 * (1 + (Bestiary.CriticalRate + hundreds * 1.1) * 0.01);
        return Math.Pow(1.25, level - 1) * (offence + (Armor * 1.66666 + life * 0.1) * (1 + hundreds * 0.01) * 1.5);
    }
}

/// <summary>Nine themes of six monsters: runner, shooter, fighter, shell, brute, boss.</summary>
public static class Bestiary
{
    public const int Kinds = 6, Themes = 9, CriticalRate = 10;

    /// <summary>Place of the kind with the thickest armor.</summary>
    public const int Shell = 3;

    static readonly (string Id, string Name)[] names =
    [
        ("Slime", "슬라임"), ("Poltergeist", "폴터가이스트"), ("Outlaw", "무법자"), ("Cube", "큐브"), ("CubeGolem", "큐브 골렘"), ("SlimeKing", "슬라임 킹"),
        ("RubberSlime", "고무 슬라임"), ("LampGhost", "가로등 유령"), ("StreetOutlaw", "뒷골목 무법자"), ("CubeMachine", "큐브 머신"), ("ConcreteGolem", "콘크리트 골렘"), ("OutlawBoss", "무법자 두목"),
        ("LavaSlime", "용암 슬라임"), ("FireSpirit", "불의 정령"), ("HellOutlaw", "지옥의 무법자"), ("CoalCube", "석탄 큐브"), ("MagmaGolem", "마그마 골렘"), ("Dragon", "불뿜는 용"),
        ("MossSlime", "이끼 슬라임"), ("LifeSpirit", "생명의 정령"), ("PoacherOutlaw", "밀렵꾼"), ("Mimic", "미믹"), ("RootGolem", "뿌리 골렘"), ("MimicKing", "미믹 킹"),
        ("JellySlime", "젤리 슬라임"), ("WaterSpirit", "물의 정령"), ("SurfOutlaw", "서핑하는 무법자"), ("SandCube", "모래 큐브"), ("CoralGolem", "산호 골렘"), ("SeaDragon", "길 잃은 해룡"),
        ("IceSlime", "얼음 슬라임"), ("SnowGhost", "눈보라 유령"), ("SkiOutlaw", "스키 타는 무법자"), ("IceCube", "각얼음 큐브"), ("IceGolem", "얼음 골렘"), ("FrostDragon", "서리 용"),
        ("NightSlime", "한밤의 슬라임"), ("DarkSpirit", "어둠의 정령"), ("KnightOutlaw", "자칭 기사"), ("VaultMimic", "금고 미믹"), ("PillarGolem", "기둥 골렘"), ("GolemKing", "골렘 킹"),
        ("PixelSlime", "픽셀 슬라임"), ("GlitchGhost", "버그 유령"), ("HackerOutlaw", "해커 무법자"), ("DataCube", "데이터 큐브"), ("ServerGolem", "서버 골렘"), ("CubeKing", "큐브 킹"),
        ("RiftSlime", "균열 슬라임"), ("LightSpirit", "빛의 정령"), ("RiftOutlaw", "균열의 무법자"), ("RiftMimic", "균열 미믹"), ("CrystalGolem", "수정 골렘"), ("RiftDragon", "균열의 용"),
    ];

    public static IReadOnlyList<Monster> All { get; } =
        [.. names.Select((monster, i) => new Monster(monster.Id, monster.Name, i / Kinds + 1, i % Kinds))];

    public static Monster Boss(int theme) => All[theme * Kinds - 1];

    /// <summary>Lords of the modes: each the boss of a theme in a higher rank. A legend's life never ends.</summary>
    public static readonly (string Id, string Name, int Theme, string Rank)[] Lords =
    [
        ("WorldBoss", "세계를 삼킨 용", 3, "legend"),
        ("GuildBoss", "길드 회비를 노리는 용", 9, "legend"),
        ("SatelliteBoss", "고장 난 관제 골렘", 7, "epic"),
    ];
}
