namespace Orvantis.Server;

/// <summary>The server's only source of time; a test turns it by hand.</summary>
public sealed class Clock(TimeProvider source)
{
    public long Now => source.GetUtcNow().ToUnixTimeSeconds();

    /// <summary>Whether that time has passed since; also when the clock was set back, as nobody should wait until it has caught up.</summary>
    public bool IsOver(long from, long seconds) => Now >= from + seconds || Now < from;

    public DateTimeOffset KoreanNow => source.GetUtcNow().ToOffset(Moments.Offset);

    public ITimer EachSecond(Action call) => source.CreateTimer(_ => call(), null, TimeSpan.FromSeconds(1), TimeSpan.FromSeconds(1));

    /// <summary>Days turn at different hours for different rules: the day as it is that much later.</summary>
    public long Day(long shift = 0) => Moments.DayOf(Now + shift);
}
