namespace Orvantis.Server;

/// <summary>The hero's timed growth step: we keep when it began; its length follows from the saved levels.</summary>
public static class Liberation
{
    public const string Key = "liberation";
    const int BaseSeconds = 90, MostSeconds = 6 * Moments.Hour;

    [Action("/startLiberation", Who.Player, Changes = true)]
    static Reply StartLiberation(Call call)
    {
        if (call.Record.Moment("myDateTimes", Key) is not null)
            return Reply.Refuse(Refusal.Later);
        call.Record.Set("myDateTimes", call.Now, Key);
        Pay(call, "powerCoin");
        return Reply.Ok().Deadline(Key, call.Now);
    }

    /// <summary>Unit 0: its time is over. Otherwise the player has paid for that many half hours that were left.</summary>
    [Action("/completeLiberation", Who.Player, Changes = true)]
    static Reply CompleteLiberation(Call call)
    {
        if (call.Record.Moment("myDateTimes", Key) is not { } started)
            return Reply.Refuse(Refusal.Later).With("serverTime", Moments.Text(call.Now));

        var left = Math.Max(0, started + Length(call.Record) - call.Now);
        var unit = call.Body.Int("unit");
        var units = Math.Round(left / 3600.0 * 2 + 0.5, MidpointRounding.AwayFromZero);
        if (unit == 0 ? left > 0 : Math.Abs(unit - units) > 1)
            return Reply.Refuse(Refusal.Later).With("serverTime", Moments.Text(call.Now)).Deadline(Key, started);

        // The player raises his level as well, and saves the same number; if he never hears this answer, it is there all the same.
        call.Record.Remove("myDateTimes", Key);
        call.Record.Set("myUpgrades", call.Record.Level(Key) + 1, Key);
        Pay(call, "cpu");
        return Reply.Ok();
    }

    /// <summary>The player tells what he has left after the price, so that it is never kept without what it has bought.</summary>
    static void Pay(Call call, string currency)
    {
        if (call.Body[currency] is { } left)
            Save.Store(call, currency, left);
    }

    /// <summary>The level was the reward.</summary>
    [Action("/rewardedLiberation", Who.Player)]
    static Reply RewardedLiberation(Call call) => Reply.Ok();

    static int Length(Record record) => record.Level("liberationType") switch
    {
        1 => 12 * Moments.Hour,
        2 => 24 * Moments.Hour,
        _ => (int)Math.Min(MostSeconds, BaseSeconds * Math.Pow(2, record.Level("liberation"))),
    };
}
