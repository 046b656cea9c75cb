namespace Orvantis.Server;

/// <summary>A day that turns at its own hour: the usual day as it is so many seconds later.</summary>
public readonly record struct TurningDay(long Shift)
{
    public long Of(long moment) => Moments.DayOf(moment + Shift);
    public int Number(long moment) => Moments.Number(Of(moment));
}

/// <summary>When what turns, all on the Korean clock.</summary>
public static class Calendar
{
    /// <summary>At 23:00, 22:00 and 00:25.</summary>
    public static readonly TurningDay Boss = new(Moments.Hour), Chapter = new(2 * Moments.Hour), Guild = new(-25 * Moments.Minute);

    const int DaysOfSeason = 28;
    const int FirstSeason = 20;

    /// <summary>Monday 2026-01-05.</summary>
    public const long FirstSeasonDay = 20458;

    public static int SeasonOf(long day) => FirstSeason + (int)((day - FirstSeasonDay) / DaysOfSeason);
    public static long StartOfSeason(int season) => FirstSeasonDay + (season - FirstSeason) * (long)DaysOfSeason;

    /// <summary>The guild week and the defense week end on Thursday at 00:25; day 0 was a Thursday.</summary>
    public static int GuildWeek(long moment) => (int)(Guild.Of(moment) / 7);

    /// <summary>Advertisements of a shop tab come back at 0, 6, 12 and 18 o'clock.</summary>
    public static long AdvertisementQuarter(long moment) => (moment + (long)Moments.Offset.TotalSeconds) / (6 * Moments.Hour);
}
