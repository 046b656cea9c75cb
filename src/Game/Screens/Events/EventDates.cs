using System.Globalization;

namespace Orvantis.Game;

/// <summary>The days of an event as players read them.</summary>
static class EventDates
{
    /// <summary>The end is the first moment after the last day.</summary>
    public static string Text(DateTimeOffset from, DateTimeOffset until) => $"{Day(from)} ~ {Day(until.AddSeconds(-1))}";

    /// <summary>Of the season that runs; null when that event does not.</summary>
    public static string? Of(ServerEvent.Type type) =>
        User.instance.IsServerEvent(type) && User.instance.userInfo.serverEvent?.fromUntilDate is [var from, var until, ..] ? Text(from, until) : null;

    static string Day(DateTimeOffset date) => date.InServerTime().ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);
}
