/*
 * Reads the summon table into groups of rows that share a summonId, then numbers the rows of each
 * group from 0 in list order. Until Load has finished, idx is 0 in all rows and can't tell them
 * apart.
 */
namespace Orvantis.Game;

/// <summary>A result of an older summon, in groups by summon.</summary>
public sealed class SummonCsvData
{
    public enum Type { character, equipment }

    public static Dictionary<string, List<SummonCsvData>> dict = [];

    public string summonId = "";
    public DateTimeOffset startDate, endDate;
    public string image = "", title = "";
    public Type type;
    public string uniqueId = "";
    public int pickUp;

    /// <summary>Place in its group.</summary>
    public int idx;

    [AtLoad]
    public static void StaticInit() => dict = [];

    public static async Task<bool> Load()
    {
        (var success, dict) = await CsvReader.ReadListObjectAsync<SummonCsvData>("summonId", "Tables/캐릭터정보 - Summon");
        // Runs before success is looked at, so whatever was read gets its numbers.
        foreach (var group in dict.Values)
            for (var i = 0; i < group.Count; i++)
                group[i].idx = i;
        return success;
    }
}
