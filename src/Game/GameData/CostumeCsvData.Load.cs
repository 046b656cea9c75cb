/*
 * Loads the costumes and words their names and bonuses. Load numbers the rows in table order, and
 * GetUniqueIdByIdx relies on that number being the place in list. nameOri keeps the name as the
 * table has it, so ReloadDesc can run LC on it afresh.
 */
namespace Orvantis.Game;

public sealed partial class CostumeCsvData
{
    [AtLoad]
    public static void StaticInit() => (list, dict, typeListDict) = ([], [], []);

    public static async Task<bool> Load()
    {
        list.Clear();
        typeListDict.Clear();
        (var success, dict) = await CsvReader.ReadObjectAsync<CostumeCsvData>("uniqueId", "Tables/Orvantis - Costume");
        if (!success)
            return false;

        foreach (var costume in dict.Values)
        {
            costume.nameOri = costume.name;
            costume.name = costume.nameOri.LC();
            // Taken before the Add below: the first costume gets 0, and list[idx] is the costume
            // itself.
            costume.idx = list.Count;
            costume.reward = new(QELReward.Type.costume, 1, costume.uniqueId);
            typeListDict.GetOrAddDefault(costume.type, static () => []).Add(costume);
            list.Add(costume);
        }
        return true;
    }

    /// <summary>Null for the empty place -1.</summary>
    public static string? GetUniqueIdByIdx(int idx) => idx == -1 ? null : list[idx].uniqueId;

    public static void ReloadDesc()
    {
        foreach (var costume in dict.Values)
            costume.name = costume.nameOri.LC();
    }

    /// <summary>A format for both values.</summary>
    public string GetDesc()
    {
        var gold = "골드 획득량 +{0}%".LC();
        var second = stat2 switch
        {
            AttributeType.life => "생명력 x{0}",
            AttributeType.attack => "공격력 x{0}",
            AttributeType.armor => "방어력 x{0}",
            AttributeType.regenLife => "생명력 회복 x{0}",
            AttributeType.ep => "EP x{0}",
            AttributeType.regenEp => "EP 회복 x{0}",
            _ => null,
        };
        // Each part is written with {0}; the second becomes {1}, so one format call fills both, as
        // in "+{0}%, x{1}".
        return second is null ? gold : $"{gold}, {second.LC().Replace('0', '1')}";
    }
}
