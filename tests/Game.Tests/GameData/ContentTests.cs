/*
 * Checks the game's tables as text, before any game code loads them. One test compares the files
 * with the output of their recipes. The other goes through cells, keys, rewards, links and
 * chances, where each step adds to the shared list of faults, and a single assertion at the end
 * reports them together. Most steps pass over a table whose file does not exist.
 */
using System.Globalization;
using Orvantis.Tables;

namespace Orvantis.Game.Tests;

/// <summary>Reads the tables as files: every fault is told with its file, row and column.</summary>
public class ContentTests
{
    /// <summary>
    /// The record whose fields a table's columns must match. Two tables may share one, as Character
    /// and Monster do. A table that is not entered here is not looked at by the cell and link
    /// checks.
    /// </summary>
    static readonly Dictionary<string, Type> records = new()
    {
        ["ChangeEvent"] = typeof(ChangeEventCsvData),
        ["Chapter"] = typeof(ChapterCsvData),
        ["Character"] = typeof(CharacterCsvData),
        ["Costume"] = typeof(CostumeCsvData),
        ["Equipment"] = typeof(EquipmentCsvData),
        ["EquipmentRate"] = typeof(EquipmentRateCsvData),
        ["GuildBonus"] = typeof(GuildBonusCsvData),
        ["MainQuest"] = typeof(QuestCsvData),
        ["MissionPass"] = typeof(MissionPassCsvData),
        ["Monster"] = typeof(CharacterCsvData),
        ["Quest"] = typeof(QuestCsvData),
        ["Satellite"] = typeof(SatelliteCsvData),
        ["SetBonus"] = typeof(SetBonusCsvData),
        ["Shop"] = typeof(ShopCsvData),
        ["Skill"] = typeof(SkillCsvData),
        ["TreasureBox"] = typeof(TreasureBoxCsvData),
        ["Upgrade"] = typeof(CharacterUpgradeCsvData),
    };

    /// <summary>
    /// Read once into lists, since several checks walk through the same rows; the line number is
    /// kept for the messages.
    /// </summary>
    readonly Dictionary<string, List<(int Line, Dictionary<string, string> Cells)>> tables =
        records.Keys.Where(name => File.Exists(Sheet.PathOf(name))).ToDictionary(name => name, name => Sheet.Read(Sheet.PathOf(name)).ToList());

    /// <summary>
    /// The test framework makes a new instance for each test, so the list starts empty.
    /// </summary>
    readonly List<string> faults = [];

    /// <summary>
    /// Compares the whole text, so a table changed by hand without its recipe fails here, and the
    /// message gives the command that writes it anew.
    /// </summary>
    [Fact]
    public void Tables_are_what_their_recipes_give() =>
        Assert.All(Recipe.All, recipe => Assert.True(
            File.ReadAllText(Sheet.PathOf(recipe.Name)) == recipe.Make().ToCsv(), $"{recipe.Name}: run dotnet run --project tools/Tables"));

    [Fact]
    public void Cells_can_be_read_and_links_lead_somewhere()
    {
        // The column is looked up by name among the record's public fields; a misspelt heading is
        // therefore told once for each row.
        foreach (var (name, rows) in tables)
            foreach (var (line, cells) in rows)
                foreach (var (column, cell) in cells)
                    if (records[name].GetField(column) is not { } field)
                        Fault(name, line, column, "is no column of the record");
                    else if (!CanRead(field.FieldType, cell))
                        Fault(name, line, column, $"\"{cell}\" is no {field.FieldType.Name}");

        CheckKeys();
        CheckRewards();
        CheckLinks();
        CheckChances();
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    void Fault(string table, int line, string column, string fault) => faults.Add($"Orvantis - {table}.csv, row {line}, {column}: {fault}");

    /// <summary>
    /// An empty cell suits each type. Enums are matched by name, so a number such as "1" is
    /// refused; a bool must be "0" or "1", not "true". What remains is read as a number with a
    /// decimal point, whatever the machine's language.
    /// </summary>
    static bool CanRead(Type type, string cell) =>
        cell.Length == 0
        || type == typeof(string)
        || (type.IsEnum ? Enum.IsDefined(type, cell)
            : type == typeof(bool) ? cell is "0" or "1"
            : type == typeof(int) ? int.TryParse(cell, out _)
            : double.TryParse(cell, CultureInfo.InvariantCulture, out _));

    /// <summary>
    /// The values of one column over several tables, as a set of possible targets; tables without a
    /// file add nothing.
    /// </summary>
    HashSet<string> All(string column, params string[] names) =>
        [.. from name in names where tables.ContainsKey(name) from row in tables[name] select row.Cells[column]];

    void CheckKeys()
    {
        // Each entry is one space of keys: the tables named together share a set, so an id used in
        // both Character and Monster counts as a duplicate.
        foreach (var keys in new[]
        {
            ("uniqueId", new[] { "Character", "Monster" }), ("uniqueId", ["Quest", "MainQuest"]), ("uniqueId", ["Chapter"]),
            ("chapterNum", ["Chapter"]), ("uniqueId", ["Equipment"]), ("uniqueId", ["Skill"]), ("uniqueId", ["Upgrade"]),
            ("uniqueId", ["SetBonus"]), ("uniqueId", ["Costume"]), ("productId", ["Shop"]),
        })
        {
            var seen = new HashSet<string>();
            foreach (var name in keys.Item2.Where(tables.ContainsKey))
                foreach (var (line, cells) in tables[name])
                    if (cells[keys.Item1] is var key && (key.Length == 0 || !seen.Add(key)))
                        Fault(name, line, keys.Item1, key.Length == 0 ? "is empty" : $"\"{key}\" stands there twice");
        }

        // Items are found by their place: no gaps, and in order.
        var places = new Dictionary<string, int>();
        // Counts the rows of each type from 0. With idx 0, 1, 3 the third row is told as "3 stands
        // at place 2"; the count goes on by rows, so a following 4 is at fault too.
        foreach (var (line, cells) in tables["Equipment"])
            if (int.Parse(cells["idx"]) != (places[cells["type"]] = places.GetValueOrDefault(cells["type"], -1) + 1))
                Fault("Equipment", line, "idx", $"{cells["idx"]} stands at place {places[cells["type"]]} of its kind");
    }

    /// <summary>What a reward's type says about its id.</summary>
    void CheckRewards()
    {
        (string Table, string Type, string Id)[] columns =
        [
            .. Numbered("Chapter", "rewardType", "rewardId", 3), .. Numbered("Shop", "type", "id", 8), .. Numbered("TreasureBox", "type", "id", 11),
            ("Quest", "rewardType", "rewardId"), ("MainQuest", "rewardType", "rewardId"), ("ChangeEvent", "rewardType", "rewardId"),
            ("MissionPass", "freeRewardType", "freeRewardId"), ("MissionPass", "cashRewardType", "cashRewardId"),
        ];
        // Only these three reward types have an id to look up; rows with another type are passed
        // over.
        var targets = new Dictionary<string, HashSet<string>>
        {
            ["equipment"] = All("uniqueId", "Equipment"),
            ["costume"] = All("uniqueId", "Costume"),
            ["skill"] = All("uniqueId", "Skill"),
        };
        // An unknown id is a fault. An empty one is a fault only for equipment and costume outside
        // TreasureBox; a skill reward may leave it empty anywhere.
        foreach (var (table, type, id) in columns.Where(column => tables.ContainsKey(column.Table)))
            foreach (var (line, cells) in tables[table])
                if (targets.TryGetValue(cells.GetValueOrDefault(type, ""), out var ids) && cells[id] is var target && !ids.Contains(target))
                    if (target.Length > 0 || (table != "TreasureBox" && cells[type] != "skill"))
                        Fault(table, line, id, $"there is no {cells[type]} \"{target}\"");

        // Writes out numbered column pairs: for Chapter with a count of 3, rewardType1 with
        // rewardId1 up to rewardType3 with rewardId3.
        static IEnumerable<(string, string, string)> Numbered(string table, string type, string id, int count) =>
            Enumerable.Range(1, count).Select(i => (table, type + i, id + i));
    }

    /// <summary>
    /// Says for each linking column which ids it may hold. Where "none" or "0" is added to the
    /// targets, that value is allowed although no row bears it.
    /// </summary>
    void CheckLinks()
    {
        var (items, skills, quests) = (All("uniqueId", "Equipment"), All("uniqueId", "Skill"), All("uniqueId", "Quest", "MainQuest"));
        var (stages, numbers) = (All("uniqueId", "Chapter"), All("chapterNum", "Chapter"));
        Link("Monster", ["rewardNano1", "rewardNano2", "rewardNano3"], items);
        Link("Monster", ["template"], [.. MonsterLook.Names]);
        Link("Chapter", ["mobId1", "mobId2"], All("uniqueId", "Monster"));
        Link("Chapter", ["rewardSkillId"], skills);
        Link("Chapter", ["teleportId1", "teleportId2", "teleportId3", "teleportId4"], [.. stages, "none"]);
        Link("Equipment", ["materialId1", "materialId2", "materialId3", "materialId4"], items);
        Link("Satellite", ["skillId"], skills);
        Link("Satellite", ["needChapter"], numbers);
        Link("Upgrade", ["needChapter"], [.. numbers, "0"]);
        Link("SetBonus", ["setId1", "setId2", "setId3", "setId4", "setId5", "setId6"], [.. items, .. skills]);
        Link("Shop", ["needChapterNum"], [.. numbers, "0"]);
        Link("ChangeEvent", ["linkedShopId"], All("productId", "Shop"));
        // A costume sold for mileage needs a shop product with the same id.
        foreach (var (line, cells) in tables["Costume"])
            if (cells["saleType"] == "mileage" && !All("productId", "Shop").Contains(cells["uniqueId"]))
                Fault("Costume", line, "saleType", "no product of this id takes mileage");
        foreach (var table in new[] { "Quest", "MainQuest" })
        {
            Link(table, ["needChapterNum"], [.. numbers, "0"]);
            Link(table, ["needQuest"], quests);
        }
    }

    void CheckChances()
    {
        // Within one type, each column with "Rate" in its name must add up to exactly 100. The sum
        // is decimal because 33.3 + 33.3 + 33.4 gives 100 there, while binary fractions might miss
        // it. The fault is told at the first row of the type.
        foreach (var family in tables["EquipmentRate"].GroupBy(static row => row.Cells["type"]))
            foreach (var column in family.First().Cells.Keys.Where(static column => column.Contains("Rate")))
                if (family.Sum(row => decimal.Parse(row.Cells[column], CultureInfo.InvariantCulture)) is var sum and not 100)
                    Fault("EquipmentRate", family.First().Line, column, $"chances of {family.Key} add up to {sum}");

        // Amounts and rates are lists split by commas and belong together by position: "10,20,30"
        // needs three rates. Two empty cells agree, as each splits into one piece.
        foreach (var (line, cells) in tables["TreasureBox"])
            for (var slot = 1; slot <= 3; slot++)
                if (cells[$"amounts{slot}"].Split(',').Length != cells[$"rates{slot}"].Split(',').Length)
                    Fault("TreasureBox", line, $"rates{slot}", "not one for each amount");
    }

    /// <summary>
    /// An empty or absent cell means no link and passes, as does a table without a file; anything
    /// else must be among the targets.
    /// </summary>
    void Link(string table, string[] columns, HashSet<string> targets)
    {
        foreach (var (line, cells) in tables.GetValueOrDefault(table, []))
            foreach (var column in columns)
                if (cells.GetValueOrDefault(column, "") is { Length: > 0 } target && !targets.Contains(target))
                    Fault(table, line, column, $"\"{target}\" leads nowhere");
    }
}
