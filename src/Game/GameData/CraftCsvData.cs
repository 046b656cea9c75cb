/*
 * Reads the crafting table into dict by uniqueId, then gathers the numbered material columns of
 * each row into materials and adds rows with certain words in their id to the lists of potions and
 * stones. CsvReader fills the public fields by column name, so a field and its column must be
 * renamed together. Load only appends to expPotions and enhanceStones, so StaticInit has to empty
 * them before another read.
 */
namespace Orvantis.Game;

/// <summary>Something that can be crafted; nothing loads its table so far.</summary>
public sealed class CraftCsvData
{
    public enum Type { craft, fragment, equipmentGacha, equipmentOnlyDrop }

    public static Dictionary<string, CraftCsvData> dict = [];
    public static List<CraftCsvData> expPotions = [], enhanceStones = [];

    public string uniqueId = "";
    public Rank rank;
    public string name = "", desc = "", icon = "";
    public Type type;
    public int sellPrice, makePrice, openLevel;
    public string materialId1 = "", materialId2 = "", materialId3 = "", materialId4 = "";
    public int materialCount1, materialCount2, materialCount3, materialCount4;
    public int value;

    public List<MaterialData> materials = [];

    [AtLoad]
    public static void StaticInit() => (dict, expPotions, enhanceStones) = ([], [], []);

    public static async Task<bool> Load()
    {
        (var success, dict) = await CsvReader.ReadObjectAsync<CraftCsvData>("uniqueId", "Tables/캐릭터정보 - Craft");
        // By now dict is replaced, even when the read failed.
        if (!success)
            return false;

        foreach (var craft in dict.Values)
        {
            // An id and its count must both be filled: ("wood", 3) is kept, ("wood", 0) and ("",
            // 3) are passed over, so materials may hold fewer than four.
            foreach (var (id, count) in new[]
            {
                (craft.materialId1, craft.materialCount1), (craft.materialId2, craft.materialCount2),
                (craft.materialId3, craft.materialCount3), (craft.materialId4, craft.materialCount4),
            })
                if (!string.IsNullOrEmpty(id) && count > 0)
                    craft.materials.Add(new(id, count, csvData: null));

            if (craft.uniqueId.Contains("expPotion"))
                expPotions.Add(craft);
            if (craft.uniqueId.Contains("enhanceStone"))
                enhanceStones.Add(craft);
        }
        return true;
    }
}
