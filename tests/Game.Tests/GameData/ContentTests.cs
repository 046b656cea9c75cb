using System.Reflection;
using Orvantis.Tables;

namespace Orvantis.Game.Tests;

/// <summary>Every cell of every table: names that exist, numbers that can be read, links that lead somewhere.</summary>
public class ContentTests
{
    static readonly (string Table, Type Record, string Key)[] tables =
    [
        ("Character", typeof(CharacterCsvData), "uniqueId"), ("Monster", typeof(CharacterCsvData), "uniqueId"), ("Upgrade", typeof(CharacterUpgradeCsvData), "uniqueId"),
        ("Skill", typeof(SkillCsvData), "uniqueId"), ("Costume", typeof(CostumeCsvData), "uniqueId"), ("Equipment", typeof(EquipmentCsvData), "uniqueId"),
        ("EquipmentRate", typeof(EquipmentRateCsvData), ""), ("Shop", typeof(ShopCsvData), "productId"), ("Quest", typeof(QuestCsvData), "uniqueId"),
        ("MainQuest", typeof(QuestCsvData), "uniqueId"), ("MissionPass", typeof(MissionPassCsvData), ""), ("Chapter", typeof(ChapterCsvData), "uniqueId"),
        ("SetBonus", typeof(SetBonusCsvData), "uniqueId"), ("GuildBonus", typeof(GuildBonusCsvData), ""), ("Satellite", typeof(SatelliteCsvData), ""),
        ("TreasureBox", typeof(TreasureBoxCsvData), ""), ("ChangeEvent", typeof(ChangeEventCsvData), ""),
    ];

    /// <summary>Columns that name a row of another table.</summary>
    static readonly (string Table, string Column, string Target)[] links =
    [
        ("Quest", "needQuest", "Quest"), ("Quest", "missionId", "Costume"), ("ChangeEvent", "linkedShopId", "Shop"), ("Satellite", "skillId", "Skill"),
        ("Chapter", "rewardSkillId", "Skill"), ("Chapter", "mobId1", "Monster"), ("Chapter", "mobId2", "Monster"),
        .. Enumerable.Range(1, 3).Select(i => ("Monster", $"rewardNano{i}", "Equipment")), .. Enumerable.Range(1, 4).Select(i => ("Equipment", $"materialId{i}", "Equipment")),
    ];

    static readonly string[] stageColumns = ["needChapterNum", "needChapter"];

    readonly Dictionary<string, List<(int Line, Dictionary<string, string> Cells)>> rows = tables.ToDictionary(table => table.Table, table => Sheet.Read(Sheet.PathOf(table.Table)).ToList());
    readonly List<string> faults = [];

    [Fact]
    public void All_tables_are_sound()
    {
        foreach (var (table, record, key) in tables)
        {
            var seen = new HashSet<string>();
            foreach (var (line, cells) in rows[table])
            {
                if (key.Length > 0 && !seen.Add(cells[key]))
                    Fault(table, line, key, cells[key], "stands there twice");
                foreach (var (column, cell) in cells)
                    CheckCell(table, line, column, cell, record);
                CheckRewards(table, line, cells);
            }
        }
        foreach (var (table, column, target) in links)
            foreach (var (line, cells) in rows[table])
                if (cells.GetValueOrDefault(column) is { Length: > 0 } id && !IdsOf(target).Contains(id))
                    Fault(table, line, column, id, $"is no row of {target}");
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    void CheckCell(string table, int line, string column, string cell, Type record)
    {
        var type = record.GetField(column, BindingFlags.Public | BindingFlags.Instance)?.FieldType;
        if (type is null)
            Fault(table, line, column, cell, "has a column that the game doesn't know");
        else if (cell.Length > 0 && type.IsEnum && !Enum.IsDefined(type, cell) && !Enum.IsDefined(type, char.ToUpperInvariant(cell[0]) + cell[1..]))
            Fault(table, line, column, cell, $"is no {type.Name}");
        else if (cell.Length > 0 && (type == typeof(int) ? !int.TryParse(cell, out _) : (type == typeof(double) || type == typeof(float)) && !double.TryParse(cell, out _)))
            Fault(table, line, column, cell, "is no number");
        else if (stageColumns.Contains(column) && cell is not ("" or "0") && !rows["Chapter"].Any(stage => stage.Cells["chapterNum"] == cell))
            Fault(table, line, column, cell, "is no stage");
    }

    /// <summary>A reward's id stands beside its type: type3 and id3, rewardType and rewardId, cashRewardType and cashRewardId.</summary>
    void CheckRewards(string table, int line, Dictionary<string, string> cells)
    {
        foreach (var (column, type) in cells.Where(cell => cell.Key.Contains("type", StringComparison.OrdinalIgnoreCase)))
        {
            var target = type switch { "skill" => "Skill", "costume" => "Costume", "equipment" => "Equipment", _ => null };
            if (target is not null && cells.TryGetValue(column.Replace("Type", "Id").Replace("type", "id"), out var id) && !IdsOf(target).Contains(id)
                && !(id.Length == 0 && table == "TreasureBox"))
                Fault(table, line, column, id, $"is no row of {target}");
        }
    }

    readonly Dictionary<string, HashSet<string>> ids = [];

    HashSet<string> IdsOf(string table)
    {
        if (!ids.TryGetValue(table, out var known))
            ids[table] = known = [.. rows[table].Concat(table == "Quest" ? rows["MainQuest"] : []).Select(row => row.Cells[tables.First(entry => entry.Table == table).Key])];
        return known;
    }

    void Fault(string table, int line, string column, string cell, string fault) => faults.Add($"Orvantis - {table}.csv:{line}, {column}: \"{cell}\" {fault}.");
}
