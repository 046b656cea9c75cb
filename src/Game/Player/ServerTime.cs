using System.Globalization;

namespace Orvantis.Game;

/// <summary>All rules of the calendar run in Korean time.</summary>
public static class ServerTime
{
    public static readonly TimeSpan Offset = TimeSpan.FromHours(9);

    /// <summary>The same moment on the Korean clock.</summary>
    public static DateTimeOffset InServerTime(this DateTimeOffset moment) => moment.ToOffset(Offset);

    /// <summary>A day of the tables, from its midnight in Korea; null without one.</summary>
    public static DateTimeOffset? ReadDay(string date) =>
        DateTime.TryParse(date, CultureInfo.InvariantCulture, out var day) ? new DateTimeOffset(day, Offset) : null;

    /// <summary>Day as yyyyMMdd.</summary>
    public static int DayNumber(this DateTimeOffset moment) => moment.Year * 10000 + moment.Month * 100 + moment.Day;
}
