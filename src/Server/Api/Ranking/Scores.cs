namespace Orvantis.Server;

/// <summary>Best results by board and period; greater is better, so times stand negative.</summary>
public static class Scores
{
    public const string Boss = "boss", Guild = "guild";

    public static string Defense(int level) => "defense_" + level;

    public static void Set(Connection data, string board, long period, int owner, double value, double power) => data.Run($"""
        insert into score values ({board}, {period}, {owner}, {value}, {power})
        on conflict do update set value = max(value, excluded.value), power = excluded.power
        """);

    /// <summary>JSON has no word for an infinite sum.</summary>
    public const double Most = 1e300;

    public static void Add(Connection data, string board, long period, int owner, double value) => data.Run($"""
        insert into score (board, period, owner_idx, value) values ({board}, {period}, {owner}, {value})
        on conflict do update set value = min(value + excluded.value, {Most})
        """);
}
