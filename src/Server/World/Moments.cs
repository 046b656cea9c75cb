using System.Globalization;

namespace Orvantis.Server;

/// <summary>Moments are whole seconds since 1970; players live on the Korean clock.</summary>
public static class Moments
{
    public static readonly TimeSpan Offset = TimeSpan.FromHours(9);

    public const int Minute = 60;
    public const int Hour = 60 * Minute;
    public const int Day = 24 * Hour;

    /// <summary>In the year 9892. Operators write moments by hand, and for one that no calendar has nobody could sign in.</summary>
    const long Latest = 250_000_000_000;

    public static DateTimeOffset Korean(long moment) => DateTimeOffset.FromUnixTimeSeconds(Math.Clamp(moment, 0, Latest)).ToOffset(Offset);

    /// <summary>As the client reads dates: without a zone.</summary>
    public static string Text(long moment) => Korean(moment).ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture);

    /// <summary>For the two records that ask for the zone.</summary>
    public static string TextWithZone(long moment) => Text(moment) + "+09:00";

    /// <summary>Null for anything else than a date; one without a zone is Korean.</summary>
    public static long? Parse(string? text) =>
        DateTimeOffset.TryParse(text, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var date)
            ? date.ToUnixTimeSeconds() - (HasZone(text) ? 0 : (long)Offset.TotalSeconds)
            : null;

    static bool HasZone(string text) => text.EndsWith('Z') || text.LastIndexOfAny(['+', '-']) > text.IndexOf(':');

    /// <summary>Whole days since 1970 on the Korean calendar.</summary>
    public static long DayOf(long moment) => (long)Math.Floor((moment + Offset.TotalSeconds) / Day);

    /// <summary>Midnight at which that day begins.</summary>
    public static long StartOfDay(long day) => day * Day - (long)Offset.TotalSeconds;

    /// <summary>A day as yyyyMMdd, the form of all settlements.</summary>
    public static int Number(long day)
    {
        var date = DateTime.UnixEpoch.AddDays(day);
        return date.Year * 10000 + date.Month * 100 + date.Day;
    }

    /// <summary>0 for a number that is no date.</summary>
    public static long DayOfNumber(int number) =>
        DateTime.TryParseExact(number.ToString(CultureInfo.InvariantCulture), "yyyyMMdd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            ? (long)(date - DateTime.UnixEpoch).TotalDays : 0;

    /// <summary>Weeks since Monday 1970-01-05; they begin on Mondays.</summary>
    public static long WeekOf(long day) => (long)Math.Floor((day - 4) / 7.0);

    public static DayOfWeek Weekday(long day) => DateTime.UnixEpoch.AddDays(day).DayOfWeek;
}
