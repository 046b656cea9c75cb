namespace Orvantis.Tables.Simulation;

/// <summary>Of what a player finds: all, or only gold, at once or when he gets no further. Who uses only gold summons and wears nothing.</summary>
public enum Uses { All, Gold, GoldWhenStuck }

/// <summary>An ordinary player with average luck, who lives by the tables.</summary>
public sealed partial class Player(Uses uses = Uses.All)
{
    /// <summary>
    /// Opens after that many stages, level of its first monsters, tickets a day, how many of them are fought and not swept,
    /// kills of an ordinary run, and for how many it pays coins.
    /// </summary>
    static readonly Dictionary<string, (int Opens, int Level, int Tickets, double Fights, int Kills, int Paid)> modes = new()
    {
        ["Arcade"] = (StagesUntil(OpensAfter.Arcade), ChapterRecipe.LevelOf("Arcade"), 5, 4.5, 55, 55),
        ["Vr"] = (StagesUntil(OpensAfter.Vr), ChapterRecipe.LevelOf("Vr"), 5, 4.5, 50, 50),
        ["Dungeon"] = (StagesUntil(OpensAfter.Dungeon), ChapterRecipe.LevelOf("Dungeon"), 4, 2.5, 100, 100),
        ["Defense"] = (StagesUntil(OpensAfter.Defense), ChapterRecipe.LevelOf("Defense"), 3, 1, 200, 50),
        ["Boss"] = (StagesUntil(OpensAfter.Boss), ChapterRecipe.LevelOf("Boss"), 3, 1, 0, 0),
    };

    static int StagesUntil(int last) => Stages.All.Count(stage => stage.ChapterNum <= last);

    /// <summary>With the first of them comes a gift.</summary>
    const int FirstTickets = 2;

    /// <summary>a stage of the first two lands brings that much more by the quests that lead there, and cubes worth so many gems.</summary>
    const int QuestGems = 120, Cubes = 60, LandsOfLessons = 2;

    const int SummonsOpen = 4, AmplifiersOpen = 30, PatternsOpen = 175;

    /// <summary>Minutes that a stage may take before the player goes back for gold.</summary>
    const double Patience = 6;

    /// <summary>Daily quests, calendar, free shop, boxes, quests that begin again.</summary>
    public const double GemsADay = 600 + 130 + 20 + 500 + 700;

    static readonly string[] goldLines = [.. Numbers.Lines.Values.Where(line => line.Type == "normal").Select(line => line.Id)];

    readonly Dictionary<string, int> level = Numbers.Lines.Keys.ToDictionary(id => id, _ => 0);
    readonly Dictionary<string, int> summonLevel = new() { ["gear"] = 1, ["drones"] = 1, ["amplifiers"] = 1, ["skills"] = 1 };
    readonly Dictionary<string, double> summonExp = new() { ["gear"] = 0, ["drones"] = 0, ["amplifiers"] = 0, ["skills"] = 0 };
    readonly Dictionary<string, double> coins = new() { ["Arcade"] = 0, ["Vr"] = 0, ["Dungeon"] = 0, ["Defense"] = 0, ["Boss"] = 0, ["pattern"] = 0 };
    readonly Dictionary<string, int> lines = new() { ["Defense"] = 1, ["pattern"] = 1 };

    /// <summary>Level of each mode that was won; every victory leads one higher.</summary>
    readonly Dictionary<string, double> steps = modes.Keys.ToDictionary(mode => mode, _ => 1.0);
    readonly Dictionary<string, double> tickets = modes.ToDictionary(mode => mode.Key, mode => mode.Value.Tickets + (double)FirstTickets);
    readonly Ladder gear = new(), drones = new(), amplifiers = new();

    /// <summary>Copies and level of one skill of each rank.</summary>
    readonly double[] cards = new double[6];
    readonly int[] skill = [1, 0, 0, 0, 0, 0];

    /// <summary>Of one monster of each theme, and of its nano machines.</summary>
    readonly double[] materials = new double[9], nanoParts = new double[9];
    readonly int[] research = new int[9], nano = new int[9], satellites = new int[12];

    double clock, kills, gold, gems, keys, journals, kits, jumpLuck, arrivedAt;
    double? liberationEnds;
    bool isStuck;
    int cleared, summons, computers, special, kitSlots, jumpFails, trophy;

    public int Day { get; private set; } = 1;

    /// <summary>Minutes in front of the screen.</summary>
    public double Played { get; private set; }
    public double AllGems { get; private set; }
    public int AttackLevel => level["attack"];
    public int Liberation => level["liberation"];
    public int Jumps => level["quantumJump"];
    public int BestGear => gear.Best;
    public int Specials => special;

    /// <summary>Of one skill of each rank.</summary>
    public IReadOnlyList<int> SkillLevels => skill;

    public int LevelOf(string line) => level[line];

    /// <summary>Day, stage and minutes of play that it took.</summary>
    public List<(int Day, Stage Stage, double Minutes)> Log { get; } = [];

    public Stage StageAhead(int ahead) => Stages.All[Math.Clamp(cleared + ahead, 1, Stages.All.Count) - 1];

    public void EarnGems(double count)
    {
        gems += count;
        AllGems += count;
    }
}
