namespace Orvantis.Game;

public sealed class SetBonusCsvData
{
    public static Dictionary<string, List<SetBonusCsvData>> typeDictList = [];
    public string type, subRank;
    public int idx;
    public QELReward reward;
}
