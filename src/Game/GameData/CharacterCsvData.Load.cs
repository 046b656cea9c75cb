/*
 * Loads heroes, then monsters, into one dictionary. Load replaces that dictionary, so it must
 * finish before LoadMonsters merges into it, and the equipment must be there already to resolve
 * drops. LoadMonsters keeps its running task, which MonstersAreThere hands to whoever needs
 * monsters.
 */
namespace Orvantis.Game;

public sealed partial class CharacterCsvData
{
    /// <summary>
    /// Null until LoadMonsters is called, so a wait begun earlier ends at once.
    /// </summary>
    static Task<bool>? monsters;

    /// <summary>Ends when monsters can be looked up; at once when nobody loads them.</summary>
    internal static Task MonstersAreThere => monsters ?? Task.CompletedTask;

    [AtLoad]
    public static void StaticInit() => dict = [];

    /// <summary>The heroes.</summary>
    public static async Task<bool> Load()
    {
        (var success, dict) = await CsvReader.ReadObjectAsync<CharacterCsvData>("uniqueId", "Tables/Orvantis - Character");
        if (success)
            foreach (var hero in dict.Values)
                hero.name = hero.name.LC();
        return success;
    }

    /// <summary>Adds the monsters to the heroes; what they drop has to be there.</summary>
    public static Task<bool> LoadMonsters() => monsters = ReadMonsters();

    static async Task<bool> ReadMonsters()
    {
        var (success, rows) = await CsvReader.ReadObjectAsync<CharacterCsvData>("uniqueId", "Tables/Orvantis - Monster");
        dict = dict.Merge(rows);
        if (!success)
            return false;

        foreach (var character in dict.Values)
        {
            character.name = character.name.LC();
            character.mobMaterialData = EquipmentCsvData.dict.GetValueOrDefault(character.uniqueId);
            // Empty ids are skipped; a filled one must exist in the equipment, or the lookup
            // throws.
            character.rewardNanos = [.. from id in new[] { character.rewardNano1, character.rewardNano2, character.rewardNano3 }
                                        where !string.IsNullOrEmpty(id)
                                        select EquipmentCsvData.dict[id]];
        }
        return true;
    }
}
