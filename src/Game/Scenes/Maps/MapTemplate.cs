namespace Orvantis.Game;

/// <summary>Where things stand on a map that the rules look for. The scenery grows around them; the middle is 0, 0.</summary>
public sealed record MapTemplate
{
    static readonly Vector2 fieldSize = new(34, 15);

    /// <summary>Ways round the field, so that the hero passes every crowd.</summary>
    static readonly Vector2[] round =
    [
        new(-11.5f, 3.4f), new(-4, 3.8f), new(4, 3.4f), new(11.5f, 3.8f),
        new(11.5f, -3.6f), new(4, -3.2f), new(-4, -3.8f), new(-11.5f, -3.2f),
    ];

    public Vector2 Size { get; init; } = fieldSize;

    /// <summary>How much more than usual is seen at once, and the part that the camera keeps to where that is not the whole map.</summary>
    public float View { get; init; } = 1;
    public Vector2? Watched { get; init; }

    /// <summary>Monsters come from here; the weight is each point's share.</summary>
    public (Vector2 Place, int Weight)[] Spawns { get; init; } = [];

    /// <summary>In the order of the chapter's neighbours; the first is also where the hero arrives.</summary>
    public Vector2[] Portals { get; init; } = [new(-15.6f, 0), new(15.6f, 0), new(0, 6.6f), new(0, -6.6f)];

    /// <summary>The hero's round.</summary>
    public Vector2[] Path { get; init; } = round;
    public Vector2? Boss { get; init; }

    /// <summary>The middle of the ring in which he is fought.</summary>
    public Vector2? Ring { get; init; }

    /// <summary>Nothing stands here either.</summary>
    public Vector2[] Clear { get; init; } = [];

    /// <summary>Arrival in the village, and of partners where goals are defended.</summary>
    public Vector2? InitialSpawn { get; init; }
    public Vector2[] PartnerSpawns { get; init; } = [];
    public Vector2? Ball { get; init; }
    public Vector2? Well { get; init; }

    /// <summary>The round one in the middle of a village.</summary>
    public Vector2? Square { get; init; }

    /// <summary>Picture, width of the foot and place of what always stands there.</summary>
    public (string Picture, float Foot, Vector2 Place)[] Furniture { get; init; } = [];

    /// <summary>Where the first of the ranking stand.</summary>
    public Vector2[] Stands { get; init; } = [];
    public Vector2[] Goals { get; init; } = [];

    /// <summary>Ways of the attackers: one for all, or one for each point.</summary>
    public Vector2[][] EnemyPaths { get; init; } = [];

    static readonly MapTemplate field = new() { Spawns = [.. round.Select(static place => (place, 1))] };
    static readonly IEnumerable<Vector2> insideOfRing =
        from x in new[] { -4.2f, -2.1f, 0, 2.1f, 4.2f }
        from y in new[] { -1.6f, 0, 1.6f }
        select new Vector2(x, y);

    static readonly MapTemplate fieldOfBoss = field with { View = 1.2f, Ring = Vector2.Zero, Clear = [.. insideOfRing] };

    /// <summary>Who arrives sees the whole square: the well between its lamps, and houses behind it.</summary>
    static readonly MapTemplate village = new()
    {
        Size = new(26, 7.8f),
        View = 1.15f,
        Watched = new(26, 5),
        Portals = [new(-11.6f, 0), new(11.6f, 0), new(8.6f, 2.9f), new(-8.6f, -2.9f)],
        Path = [],
        InitialSpawn = new(0, -1.8f), // below the reach of the well
        Ball = new(3.4f, -2.6f),
        Well = new(0, 1.2f),
        Square = new(0, -0.3f),
        Stands = [new(5.1f, 1), new(3.2f, 0.3f), new(7, 0.3f)],
        Furniture =
        [
            ("prop-lamp", 0.25f, new(-3.1f, 1.9f)), ("prop-lamp", 0.25f, new(3.1f, 2.1f)),
            ("prop-vending", 0.7f, new(7.3f, 2.4f)), ("prop-bench", 0.9f, new(-5.4f, 1.3f)),
            ("prop-rock", 0.8f, new(-5.2f, -2)), ("prop-bush", 0.5f, new(-8, -0.6f)),
            ("prop-bush", 0.5f, new(7.4f, -2.3f)), ("prop-stall", 1.2f, new(-7.6f, 2.6f)),
        ],
    };

    static readonly MapTemplate arena = new()
    {
        Size = new(24, 13),
        Spawns = [(new(-7, 3), 2), (new(0, 3.6f), 1), (new(7, 3), 2), (new(7, -3), 1), (new(0, -3.6f), 1), (new(-7, -3), 1)],
        Portals = [new(0, 0)],
        Path = [new(-7, 3), new(0, 3.6f), new(7, 3), new(7, -3), new(0, -3.6f), new(-7, -3)],
    };

    static readonly MapTemplate mall = arena with
    {
        Furniture =
        [
            ("prop-stall", 1.2f, new(-4.4f, 1.8f)), ("prop-vending", 0.7f, new(4.2f, 1.9f)), ("prop-arcade", 0.65f, new(5.5f, 1.6f)),
            ("prop-arcade", 0.65f, new(-4.9f, -1.6f)), ("prop-stall:7DFFEE 1B86C9", 1.2f, new(4.8f, -1.7f)),
            ("prop-pillar", 0.6f, new(-9.4f, 0.2f)), ("prop-pillar", 0.6f, new(9.4f, 0.2f)),
        ],
    };

    static readonly MapTemplate rooms = arena with
    {
        Furniture =
        [
            ("prop-billboard", 0.6f, new(-4.4f, 1.8f)), ("prop-billboard", 0.6f, new(4.6f, 1.9f)),
            ("prop-cubetree", 0.5f, new(-5.2f, -1.6f)), ("prop-cubetree", 0.5f, new(-4, -1.9f)), ("prop-arcade", 0.65f, new(4.9f, -1.7f)),
        ],
    };

    static readonly MapTemplate tower = arena with
    {
        Furniture =
        [
            ("prop-pillar", 0.6f, new(-4.6f, 1.8f)), ("prop-pillar", 0.6f, new(4.6f, 1.8f)),
            ("prop-pillar", 0.6f, new(-4.6f, -1.8f)), ("prop-pillar", 0.6f, new(4.6f, -1.8f)),
            ("prop-door", 0.7f, new(-9.4f, 0.4f)), ("prop-door", 0.7f, new(9.4f, 0.4f)),
        ],
    };

    /// <summary>The hero arrives where the boss sees him.</summary>
    static readonly MapTemplate bossArena = arena with
    {
        View = 1.25f,
        Spawns = [(new(-7, 3), 1), (new(-7, -3), 1)],
        Portals = [new(-1, 0)],
        Path = [new(4, 0), new(-4, 0)],
        Boss = new(5, 0),
        Ring = new(1.5f, 0),
    };

    /// <summary>From where the attackers come to what they want, all of it is seen at once.</summary>
    static readonly MapTemplate lane = new() { Size = new(28, 10), View = 1.25f, Watched = new(13, 5) };

    static readonly MapTemplate defense = lane with
    {
        Spawns = [(new(-10.5f, 1.4f), 1)],
        Portals = [new(5, -0.6f)], // on their way, so that nobody slips past a hero who stands still
        Path = [new(5, 1.5f), new(5, -2)],
        PartnerSpawns = [new(4, 1.5f)],
        Goals = [new(8.6f, 0.4f)],
        EnemyPaths = [[new(-7.5f, 1.6f), new(-2.8f, -1.2f), new(1.4f, 1), new(5, -0.6f), new(8.6f, 0.4f)]],
    };

    static readonly float[] lanes = [2.7f, 0.8f, -1.1f, -3];

    static readonly MapTemplate guildDefense = lane with
    {
        Spawns = [.. lanes.Select(static y => (new Vector2(-10.5f, y), 1))],
        Portals = [new(5, 0.3f)],
        Path = [new(5, 2), new(5, -2)],
        PartnerSpawns = [.. lanes.Select(static y => new Vector2(4, y))],
        Goals = [.. lanes.Select(static y => new Vector2(8.6f, y))],

        // They come four a second: only a way that winds past the hero's post lets one alone hold them.
        EnemyPaths = [.. lanes.Select(static y => new Vector2[] { new(-7, y), new(-3, 3), new(0, -3), new(3, 3), new(5, 0.3f), new(8.6f, y) })],
    };

    public static MapTemplate Of(ChapterCsvData chapter) => chapter switch
    {
        { chapter: 0 } => village,
        { chapter: < Modes.First } => chapter.IsChapterBossField() ? fieldOfBoss : field,
        { chapter: Modes.Defense } => defense,
        { chapter: Modes.GuildDefense } => guildDefense,
        { chapter: Modes.Boss or Modes.Guild or Modes.Satellite } => bossArena,
        { chapter: Modes.Arcade } => mall,
        { chapter: Modes.Vr } => rooms,
        { chapter: Modes.Dungeon } => tower,
        _ => arena,
    };
}
