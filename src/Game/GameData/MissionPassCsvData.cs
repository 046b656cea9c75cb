namespace Orvantis.Game;

public sealed class MissionPassCsvData
{
    public static Dictionary<ServerEvent.Type, List<MissionPassCsvData>> dictList = [];
    public int num;
    public QELReward freeReward, cashReward;
}
