namespace Orvantis.Game;

/// <summary>Where things stand on a map that the rules look for. The scenery grows around them; the middle is 0, 0.</summary>
public sealed record MapTemplate
{
    static readonly Vector2 fieldSize = new(34, 15);

    /// <summary>Ways round the field, so that the hero passes every crowd.</summary>
    static readonly Vector2[] round = [new(-11.5f, 3.4f), new(-4, 3.8f), new(4, 3.4f), new(11.5f, 3.8f), new(11.5f, -3.6f), new(4, -3.2f), new(-4, -3.8f), new(-11.5f, -3.2f)];

    public Vector2 Size { get; init; } = fieldSize;

    /// <summary>Monsters come from here; the weight is each point's share.</summary>
    public (Vector2 Place, int Weight)[] Spawns { get; init; } = [];

    /// <summary>In the order of the chapter's neighbours; the first is also where the hero arrives.</summary>
    public Vector2[] Portals { get; init; } = [new(-15.6f, 0), new(15.6f, 0), new(0, 6.6f), new(0, -6.6f)];

    /// <summary>The hero's round.</summary>
    public Vector2[] Path { get; init; } = round;
    public Vector2? Boss { get; init; }

    /// <summary>Arrival in the village, and of partners where goals are defended.</summary>
    public Vector2? InitialSpawn { get; init; }
    public Vector2[] PartnerSpawns { get; init; } = [];
    public Vector2? Ball { get; init; }
    public Vector2? Well { get; init; }

    /// <summary>The round one in the middle of a village.</summary>
    public Vector2? Square { get; init; }

    /// <summary>Where the first of the ranking stand.</summary>
    public Vector2[] Stands { get; init; } = [];
    public Vector2[] Goals { get; init; } = [];

    /// <summary>Ways of the attackers: one for all, or one for each point.</summary>
    public Vector2[][] EnemyPaths { get; init; } = [];

    static readonly MapTemplate field = new() { Spawns = [.. round.Select(static place => (place, 1))] };

    /// <summary>Low enough that the houses are seen from everywhere.</summary>
    static readonly MapTemplate village = new()
    {
        Size = new(26, 9),
        Portals = [new(-11.6f, 0), new(11.6f, 0), new(7.5f, 3.2f), new(-7.5f, -3.2f)],
        Path = [],
        InitialSpawn = new(0, -0.6f),
        Ball = new(4, -2.4f),
        Well = new(-4.5f, -0.1f), // beyond the places of arrival
        Square = new(0, 0.2f),
        Stands = [new(4.5f, 0.9f), new(2.6f, 0.5f), new(6.4f, 0.5f)],
    };

    static readonly MapTemplate arena = new()
    {
        Size = new(24, 13),
        Spawns = [(new(-7, 3), 2), (new(0, 3.6f), 1), (new(7, 3), 2), (new(7, -3), 1), (new(0, -3.6f), 1), (new(-7, -3), 1)],
        Portals = [new(0, 0)],
        Path = [new(-7, 3), new(0, 3.6f), new(7, 3), new(7, -3), new(0, -3.6f), new(-7, -3)],
    };

    /// <summary>The hero arrives where the boss sees him.</summary>
    static readonly MapTemplate bossArena = arena with { Spawns = [(new(-7, 3), 1), (new(-7, -3), 1)], Portals = [new(-1, 0)], Path = [new(4, 0), new(-4, 0)], Boss = new(5, 0) };

    static readonly MapTemplate defense = new()
    {
        Spawns = [(new(-14.5f, 4), 1)],
        Portals = [new(9, -2)], // on their way, so that nobody slips past a hero who stands still
        Path = [new(8, 3), new(8, -3)],
        PartnerSpawns = [new(8, 2)],
        Goals = [new(14.5f, 0)],
        EnemyPaths = [[new(-8, 4), new(-3, -4), new(4, 4), new(9, -2), new(14.5f, 0)]],
    };

    static readonly float[] lanes = [5, 1.7f, -1.7f, -5];

    static readonly MapTemplate guildDefense = new()
    {
        Spawns = [.. lanes.Select(static y => (new Vector2(-14.5f, y), 1))],
        Portals = [new(9, 0)],
        Path = [new(8, 3), new(8, -3)],
        PartnerSpawns = [.. lanes.Select(static y => new Vector2(7, y))],
        Goals = [.. lanes.Select(static y => new Vector2(14.5f, y))],
        EnemyPaths = [.. lanes.Select(static y => new Vector2[] { new(-5, y * 0.8f), new(5, y * 0.8f), new(14.5f, y) })],
    };

    public static MapTemplate Of(ChapterCsvData chapter) => chapter switch
    {
        { chapter: 0 } => village,
        { chapter: < Modes.First } => field,
        { chapter: Modes.Defense } => defense,
        { chapter: Modes.GuildDefense } => guildDefense,
        { chapter: Modes.Boss or Modes.Guild or Modes.Satellite } => bossArena,
        _ => arena,
    };
}
