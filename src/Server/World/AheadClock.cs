namespace Orvantis.Server;

/// <summary>
/// A clock that ran ahead and was set right has left moments that are yet to come. Whoever waits for them to pass would wait until it has caught up,
/// so they are brought back. A day of grace leaves small corrections alone.
/// </summary>
public static class AheadClock
{
    /// <summary>The chat, at the start of the server: the lines of a channel keep their order and their distance.</summary>
    public static void SetRight(Connection data, long now)
    {
        if (IsBehind(now))
            return;

        foreach (var (channel, newest) in data.All($"select channel, max(time) from chat_line group by channel", row => (row.GetString(0), row.GetInt64(1))))
            if (newest - ChatLines.TicksOf(Moments.Korean(now)) is var ahead && ahead > TimeSpan.TicksPerDay)
                data.Run($"update chat_line set time = time - {ahead}, line = json_set(line, '$.time', time - {ahead}) where channel = {channel}");
    }

    /// <summary>A machine without a battery begins in a year long gone: then it's not the moments that are wrong.</summary>
    static bool IsBehind(long now) => now < Moments.StartOfDay(Calendar.FirstSeasonDay);

    /// <summary>What belongs to a player, when he signs in.</summary>
    public static void SetRight(Connection data, int user, long now)
    {
        if (IsBehind(now))
            return;

        var record = new Record(data, user);
        foreach (var (field, entry, moment) in data.All(
            $"select field, entry, value from record where user_idx = {user} and typeof(value) = 'integer' and value > {now}",
            row => (row.GetString(0), row.GetString(1), row.GetInt64(2))))
            if (field == "advertisement" || StoredFields.ByName.TryGetValue(field, out var stored) && stored.Kind is FieldKind.Date or FieldKind.DateMap)
                record.Set(field, Right(field, entry, moment, now), entry);

        foreach (var (field, turn) in Settlements.Days)
            if (record.Int(field) > turn.Number(now))
                record.Set(field, turn.Number(now));
        data.Run($"""
            update record set value = min(value, iif(entry in ('boss', 'chapter'), {Moments.DayOf(now)}, {Calendar.GuildWeek(now)}))
            where user_idx = {user} and field = {Settlements.LastPaid}
            """);
    }

    static long Right(string field, string entry, long moment, long now) => (field, entry) switch
    {
        ("createdDate", _) => moment,
        ("myDateTimes", Liberation.Key) or ("savedCombatDateTime", _) => now,
        ("myDateTimes", Advertisements.Dice) => moment > now + Advertisements.DiceWait ? now : moment,
        ("myDateTimes", _) when Buffs.Types.Contains(entry) => Math.Min(moment, now + Buffs.Most),

        // Votes of a guild and sales may last for weeks.
        ("myDateTimes", not Advertisements.Roulette) => moment,
        _ => moment > now + Moments.Day ? now - Moments.Day : moment,
    };
}
