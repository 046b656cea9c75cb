namespace Orvantis.Game;

/// <summary>Hours of the day in which the server gives rewards or buffs.</summary>
public sealed partial class HotTimeInfo
{
    // For the first and the second window of a day.
    public HotTimeReward[]? rewards;
    public HotTimeReward[]? rewards2;
    public Type type;
    public DateTimeOffset fromDate;
    public DateTimeOffset toDate;
    public string? fromTime, toTime, fromTime2, toTime2;

    // Buffs of the first window on Monday, Wednesday and Friday, on Tuesday, Thursday and Saturday, and on Sunday.
    public HashSet<string>? buff135, buff246, buff0;

    // By day of the week from Sunday on; they take the place of the three above.
    public HashSet<string>[]? buffs;
    public HashSet<string>[]? buffs2;
}

public sealed class HotTimeReward : QELReward
{
    public float scale;
}
