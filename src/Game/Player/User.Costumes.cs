/*
 * Keeps how many copies of each costume the player owns and which costume each slot wears. A
 * gained copy and the server's list both change the owned counts, then save them, tell listeners
 * and recalculate the hero. What is worn lives in a separate array with one entry per costume
 * type, null or empty where the slot is free.
 */
namespace Orvantis.Game;

public sealed partial class User
{
    /// <summary>
    /// Raised after the count has changed in the record, so a listener that asks GetMyCostume gets
    /// the new one.
    /// </summary>
    public event Action<CostumeCsvData>? eventChangeCostume;

    public void AddMyCostume(CostumeCsvData csvData)
    {
        var id = csvData.uniqueId;
        // A costume not owned yet counts as 0, so the first copy stores 1.
        userInfo.myCostumes[id] = GetMyCostume(id) + 1;
        Save("myCostumes", userInfo.myCostumes);
        Raise(ref eventChangeCostume, csvData);
        RecalcHero();
        AddQuestCount(QuestCsvData.Mission.getCostume, 1, id);
    }

    /// <summary>The server's list takes the place of ours.</summary>
    public void SetCostumesFromCS(Dictionary<string, int> dict)
    {
        var owned = userInfo.myCostumes;
        // Collected into an array before the loop edits the owned counts. With a:1, b:2 owned and
        // a:1, c:1 sent, it holds c and b: c is added, b removed, and a raises no event.
        var changed = dict.Where(costume => !owned.TryGetValue(costume.Key, out var count) || count != costume.Value).Select(costume => costume.Key)
            .Concat(owned.Keys.Except(dict.Keys)).ToArray();
        foreach (var id in changed)
        {
            if (dict.TryGetValue(id, out var count))
                owned[id] = count;
            else
                owned.Remove(id);
            // An id without a table row is still taken over, but has no row to tell listeners
            // about.
            if (CostumeCsvData.dict.TryGetValue(id, out var row))
                Raise(ref eventChangeCostume, row);
        }
        RecalcHero();
        Save("myCostumes", owned);
    }

    public int GetMyCostume(CostumeCsvData csvData) => GetMyCostume(csvData.uniqueId);
    public int GetMyCostume(string uniqueId) => userInfo.myCostumes.GetValueOrDefault(uniqueId);

    /// <summary>Worn in that slot; null asks whether it is free.</summary>
    public bool IsEquippedCostume(CostumeCsvData? csvData, int type)
    {
        var worn = userInfo.myEquippedCostumes[type];
        return csvData is null ? string.IsNullOrEmpty(worn) : worn == csvData.uniqueId;
    }

    public void EquipCostumes(string?[] equippedCostumes)
    {
        var worn = userInfo.myEquippedCostumes;
        // Fills the array already held instead of swapping it. The argument needs at least as many
        // entries as that array, or the copy throws; further ones are ignored.
        Array.Copy(equippedCostumes, worn, worn.Length);
        Save("myEquippedCostumes", worn);
        Raise(ref eventChangeEquippedCostume);
    }

    public static string? GetCostumeTypeKoStr(int type) => GetCostumeTypeKoStr((CostumeCsvData.Type)type);
    public static string? GetCostumeTypeKoStr(CostumeCsvData.Type type) => type switch
    {
        CostumeCsvData.Type.head => "머리".LC(),
        CostumeCsvData.Type.cloth => "의상".LC(),
        CostumeCsvData.Type.acc => "장신구".LC(),
        CostumeCsvData.Type.hat => "모자".LC(),
        CostumeCsvData.Type.weapon => "무기".LC(),
        CostumeCsvData.Type.wing => "날개".LC(),
        CostumeCsvData.Type.tail => "꼬리".LC(),
        CostumeCsvData.Type.balloon => "풍선".LC(),
        _ => null,
    };
}
