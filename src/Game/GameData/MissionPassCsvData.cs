/*
 * Reads the steps of the passes, builds both rewards of each step and groups the same step objects
 * by event type; TableBatches starts Load in its second batch, and its Clear calls StaticInit
 * before tables load anew.
 */
namespace Orvantis.Game;

/// <summary>A step of a pass: what everybody gets, and what its buyer gets besides.</summary>
public sealed class MissionPassCsvData
{
    public static List<MissionPassCsvData> list = [];
    public static Dictionary<ServerEvent.Type, List<MissionPassCsvData>> dictList = [];

    public ServerEvent.Type type;
    public int num;
    public QELReward.Type freeRewardType, cashRewardType;
    public int freeAmount, cashAmount;
    public string freeRewardId = "", cashRewardId = "";
    public QELReward freeReward, cashReward;

    [AtLoad]
    public static void StaticInit() => (list, dictList) = ([], []);

    public static async Task<bool> Load()
    {
        // The loop below adds to these groups, so without this a second Load would put the new
        // steps behind the old ones.
        dictList.Clear();
        (var success, list) = await CsvReader.ReadListAsync<MissionPassCsvData>("Tables/Orvantis - MissionPass");
        foreach (var step in list)
        {
            step.freeReward = new(step.freeRewardType, step.freeAmount, step.freeRewardId);
            step.cashReward = new(step.cashRewardType, step.cashAmount, step.cashRewardId);
            dictList.GetOrAddDefault(step.type, static () => []).Add(step);
        }
        return success;
    }
}
