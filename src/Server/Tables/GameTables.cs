using Orvantis.Game;

namespace Orvantis.Server;

/// <summary>What the server reads of the game's own tables, each when it is first needed.</summary>
public sealed class GameTables(string content)
{
    const int GuildBattle = 105;

    static readonly string[] CostumeTypes = ["head", "cloth", "acc", "hat", "weapon", "wing", "tail", "balloon"];

    /// <summary>One thing of each type is worn at a time.</summary>
    public static int CostumePlaces => CostumeTypes.Length;

    readonly Lazy<Dictionary<string, CsvRow>> texts = new(() => Read(content, "Localize").DistinctBy(row => row.Text("Key"))
        .ToDictionary(row => row.Text("Key")));
    readonly Lazy<ShopTable> shop = new(() => new(FileOf(content, "Shop")));
    readonly Lazy<List<CsvRow>> costumes = new(() => Read(content, "Costume"));
    readonly Lazy<int> satellites = new(() => Read(content, "Satellite").Count);
    readonly Lazy<List<string>> skills = new(() => [.. Read(content, "Skill").Where(row => row.Int("cantEquip") == 0 && row.Text("type") != "satellite")
        .Select(row => row.Text("uniqueId"))]);
    readonly Lazy<List<int>> guildBuffs = new(() => [.. Read(content, "GuildBonus").Where(row => row.Int("type") == 2).Select(row => row.Int("level"))]);

    readonly Lazy<List<string>> guildBattles = new(() => [.. Read(content, "Chapter").Where(row => row.Int("chapter") == GuildBattle)
        .Select(row => row.Text("uniqueId"))]);

    /// <summary>Maps that a guild has for itself.</summary>
    public IReadOnlyList<string> GuildBattles => guildBattles.Value;

    public ShopTable Shop => shop.Value;
    public int Satellites => satellites.Value;

    /// <summary>In the order in which they are drawn.</summary>
    public IReadOnlyList<string> Skills => skills.Value;

    /// <summary>Guild level that opens each buff that is voted for.</summary>
    public IReadOnlyList<int> GuildBuffLevels => guildBuffs.Value;

    public IReadOnlyList<IReadOnlyList<string>> CostumesByType =>
        [.. CostumeTypes.Select(type => costumes.Value.Where(row => row.Text("type") == type).Select(row => row.Text("uniqueId")).ToList())];

    /// <summary>What a new player wears: of each type what nobody sells.</summary>
    public IReadOnlyList<string?> FirstCostumes =>
        [.. CostumeTypes.Select(type => costumes.Value.Find(row => row.Text("type") == type && row.Text("saleType") == "none")?.Text("uniqueId"))];

    /// <summary>A Korean text in another language, or itself.</summary>
    public string Localise(string text, string language) =>
        language != "KO" && texts.Value.TryGetValue(text, out var row) && row.Text(language) is { Length: > 0 } translated
            ? translated.Replace("\\n", "\n") : text;

    /// <summary>Whether that can be given: gear, skills and costumes name the one that is meant.</summary>
    internal bool Has(QELReward.Type kind, string? id) => kind switch
    {
        QELReward.Type.equipment => Knows("Equipment", id),
        QELReward.Type.skill => Knows("Skill", id),
        QELReward.Type.costume => Knows("Costume", id),
        _ => true,
    };

    bool Knows(string name, string? id) => Read(content, name).Exists(row => row.Text("uniqueId") == id);

    static string FileOf(string content, string name) => Path.Combine(content, "Tables", $"Orvantis - {name}.csv");
    static List<CsvRow> Read(string content, string name) => Csv.Read(FileOf(content, name));
}
