namespace Orvantis.Game;

/// <summary>A stat that a guild gives its members.</summary>
public sealed class GuildBonusCsvData
{
    public static List<GuildBonusCsvData> list = [];

    /// <summary>Group 1 are the bonuses of guild levels: a guild of level n has the first n.</summary>
    public static Dictionary<int, List<GuildBonusCsvData>> typeDictList = [];

    /// <summary>Place in its group.</summary>
    public int idx;
    public int level;
    public int type;
    public string desc = "", descGreenColored = "", descRedColored = "";
    public AttributeType stat1;
    public double stat1Value;
    public ValueType stat1ValueType;

    [AtLoad]
    public static void StaticInit() => (list, typeDictList) = ([], []);

    public static async Task<bool> Load()
    {
        typeDictList.Clear();
        (var success, list) = await CsvReader.ReadListAsync<GuildBonusCsvData>("Tables/Orvantis - GuildBonus");
        foreach (var bonus in list)
        {
            bonus.desc = bonus.desc.LC();
            var group = typeDictList.GetOrAddDefault(bonus.type, static () => []);
            bonus.idx = group.Count;
            group.Add(bonus);
        }
        return success;
    }
}
