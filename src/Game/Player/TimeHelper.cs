/*
 * Formats a count of seconds as clock times, remaining times and elapsed times. Each method picks
 * its units by size with integer division, so what is smaller than the last unit shown is cut off.
 * The "Simple" methods build Korean texts here and leave other languages to StringUtil; the rest
 * use translated formats.
 */
namespace Orvantis.Game;

/// <summary>Seconds as texts.</summary>
public static class TimeHelper
{
    const int Minute = 60, Hour = 3600, Day = 86400;

    /// <summary>05:07, or 01:05:07 from an hour on.</summary>
    public static string GetTimeString(int second) => second < Hour
        ? $"{second / Minute:00}:{second % Minute:00}"
        : $"{second / Hour:00}:{second % Hour / Minute:00}:{second % Minute:00}";

    /// <summary>
    /// Hours are the largest unit, so 90000 seconds fill the format with 25, 00 and 00.
    /// </summary>
    public static string GetTimeLocalString(int second) => second switch
    {
        < Minute => Fill("{0}초".LC(), second),
        < Hour => Fill("{0}분{1}초".LC(), second / Minute, second % Minute),
        _ => Fill("{0}시{1}분{2}초".LC(), second / Hour, second % Hour / Minute, second % Minute),
    };

    /// <summary>The two largest units.</summary>
    public static string GetTimeLocalStringSimple(int second, bool alwaysShowDaysInEnglish = false)
    {
        if (!IsKorean)
            return StringUtil.GetRemainingTimeText(TimeSpan.FromSeconds(second), alwaysShowDaysInEnglish);
        // 90000 seconds are one day and 3600 left over, shown as "1일01시".
        return second >= Day ? $"{second / Day}일{second % Day / Hour:00}시" : InKorean(second);
    }

    /// <summary>The two largest units, but nothing above hours.</summary>
    public static string GetTimeLocalStringHourSimple(int second, bool alwaysShowDaysInEnglish = false) =>
        IsKorean ? InKorean(second) : StringUtil.GetRemainingHourTimeText(TimeSpan.FromSeconds(second), alwaysShowDaysInEnglish);

    /// <summary>How long ago.</summary>
    public static string GetPastTimeLocalString(int second) => second switch
    {
        >= Day => string.Format("{0}일전".LC(), second / Day),
        >= Hour => string.Format("{0}시간전".LC(), second / Hour),
        < Minute => "1분 이내".LC(),
        _ => string.Format("{0}분전".LC(), second / Minute),
    };

    /// <summary>
    /// Only one unit is shown, without rounding up: 7199 seconds are still 1 hour.
    /// </summary>
    public static string GetShortTimeLocalString(int second) => second switch
    {
        >= Day => string.Format("{0}일".LC(), second / Day),
        >= Hour => string.Format("{0}시간".LC(), second / Hour),
        < Minute => "1분 이내".LC(),
        _ => string.Format("{0}분".LC(), second / Minute),
    };

    /// <summary>
    /// Korean also applies while there is no LocalizeManager.
    /// </summary>
    static bool IsKorean => LocalizeManager.instance?.IsKorean() ?? true;

    /// <summary>
    /// The last arm is left with 60 to 3599 seconds. 3725 gives "01시02분", dropping the 5 seconds.
    /// </summary>
    static string InKorean(int second) => second switch
    {
        >= Hour => $"{second / Hour:00}시{second % Hour / Minute:00}분",
        < Minute => $"{second:00}초",
        _ => $"{second / Minute:00}분{second % Minute:00}초",
    };

    /// <summary>
    /// The numbers are padded to two digits before they go in, because the translated formats hold
    /// bare placeholders.
    /// </summary>
    static string Fill(string format, params int[] units) => string.Format(format, [.. units.Select(unit => unit.ToString("00"))]);
}
