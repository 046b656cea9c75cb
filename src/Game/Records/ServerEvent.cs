using System.Text.Json.Serialization;

namespace Orvantis.Game;

/// <summary>An event that the server runs for a while.</summary>
public sealed class ServerEvent
{
    public enum Type
    {
        none, battlePass, battlePass2, missionEvent, missionEvent2, changeEvent, changeEvent2,
        roulette, hotTime, attendance, attendance2, dice, sevenDay, hundred,
    }

    public int idx;
    public Type type;
    public int num;
    public DateTimeOffset fromDate;
    public DateTimeOffset toDate;
    public string? fromTime;
    public string? toTime;
    public List<QELReward>? rewards;

    [JsonConverter(typeof(UnfilledFormatter))]
    public object? quests;
    public string? title;
}

/// <summary>A season of the pass or of the events; none runs at 0.</summary>
public sealed class ServerEventInfo
{
    public int season;

    /// <summary>Start and end.</summary>
    public List<DateTimeOffset>? fromUntilDate;
}
