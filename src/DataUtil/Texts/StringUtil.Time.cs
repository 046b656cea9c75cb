/*
 * Turns time spans and counts of seconds into short clock texts. Spans are first cut to whole
 * seconds; GetRemainingTimeText handles a day or more itself and hands the rest to
 * GetRemainingHourTimeText. Two pads the numbers to at least two digits.
 */
namespace Orvantis.DataUtil;

public static partial class StringUtil
{
    const int Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    /// <summary>The two largest units: "D-1, 01h", "01h 01m", "01m 05s" or "05s".</summary>
    public static string GetRemainingTimeText(TimeSpan remainingTimeSpan, bool alwaysShowDays = false)
    {
        var seconds = (int)remainingTimeSpan.TotalSeconds;
        // 90000 seconds leave 3600 after one day, so the text is "D-1, 01h".
        return seconds >= Day
            ? $"D-{seconds / Day}, {Two(seconds % Day / Hour)}h"
            : GetRemainingHourTimeText(remainingTimeSpan, alwaysShowDays);
    }

    /// <summary>Hours go on beyond a day: "25h 01m".</summary>
    public static string GetRemainingHourTimeText(TimeSpan remainingTimeSpan, bool alwaysShowDays = false)
    {
        var seconds = (int)remainingTimeSpan.TotalSeconds;
        var days = alwaysShowDays ? "D-0, " : "";
        // The larger unit must be tested first, since 3600 also passes the minute test.
        return seconds switch
        {
            >= Hour => $"{days}{Two(seconds / Hour)}h {Two(seconds % Hour / Minute)}m",
            >= Minute => $"{days}{Two(seconds / Minute)}m {Two(seconds % Minute)}s",
            _ => $"{days}{Two(seconds)}s",
        };
    }

    /// <summary>
    /// Hours don't wrap at a day: 90061 gives 25:01:01.
    /// </summary>
    public static string SecondsToTimeString(int seconds) =>
        $"{Two(seconds / Hour)}:{Two(seconds % Hour / Minute)}:{Two(seconds % Minute)}";

    public static string SecondsToTimeMinString(int seconds) => $"{Two(seconds / Minute)}:{Two(seconds % Minute)}";

    static string Two(int value) => value.ToString("00");
}
