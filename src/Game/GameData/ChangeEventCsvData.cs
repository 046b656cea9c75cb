namespace Orvantis.Game;

/// <summary>What the shop of an event gives for the event's own coins.</summary>
public sealed class ChangeEventCsvData
{
    public static List<ChangeEventCsvData> list = [];

    public int num;
    public QELReward.Type rewardType;
    public int amount;
    public string rewardId = "";
    public int price;

    /// <summary>A day and in total; below 1: no limit.</summary>
    public int dayLimit, limit;
    public ServerEvent.Type needEvent;

    /// <summary>A product of the shop whose purchases count for this entry.</summary>
    public string linkedShopId = "";
    public QELReward reward;

    [AtLoad]
    public static void StaticInit() => list = [];

    public static async Task<bool> Load()
    {
        (var success, list) = await CsvReader.ReadListAsync<ChangeEventCsvData>("Tables/Orvantis - ChangeEvent");
        foreach (var entry in list)
            entry.reward = new(entry.rewardType, entry.amount, entry.rewardId);
        return success;
    }
}
