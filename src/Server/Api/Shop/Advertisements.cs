/*
 * Decides when an advertisement may be watched and what its purchase leaves behind. A check passes
 * through IsDue and notes its moment under "advertisement"; BuyProduct then calls Use, which takes
 * that note, and after the purchase Stamp, which writes the time that the next IsDue reads. Stamp
 * and IsDue must therefore agree on where each product's time is kept and what it means.
 */
namespace Orvantis.Server;

/// <summary>Products that a watched advertisement pays: first a check, then the purchase within ten minutes.</summary>
public static class Advertisements
{
    public const string RandomShop = "random_shop", Dice = "dice_ad", Roulette = "roulette_ad";
    const int LongestAdvertisement = 10 * Moments.Minute;
    public const int DiceWait = 8 * Moments.Hour;

    [Action("/checkRewardAd", Who.Player, Changes = true)]
    static Reply CheckRewardAd(Call call) => Check(call, call.Body.Text("productId"));

    [Action("/checkDateTime", Who.Player, Changes = true)]
    static Reply CheckDateTime(Call call) => Check(call, call.Body.Text("dateTimeId"));

    /// <summary>
    /// Only products priced in advertisements pass. The server's time goes into the refusal as well
    /// as the consent.
    /// </summary>
    static Reply Check(Call call, string id)
    {
        if (call.Server.Tables.Shop.ById.GetValueOrDefault(id) is not { PriceType: PriceType.ad } product || !IsDue(call, product))
            return Reply.Refuse(Refusal.Advertisement).With("serverTime", Moments.Text(call.Now));
        call.Record.Set("advertisement", call.Now, product.Id);
        return Reply.Ok().With("serverTime", Moments.Text(call.Now));
    }

    static bool IsDue(Call call, Product product)
    {
        var (record, bought) = (call.Record, new Purchases(call).InPeriod(product.Id));
        if (product.DayLimit > 0 && bought >= product.DayLimit)
            return false;
        // For the dice the record holds the next due time, so the wait is taken off to get the
        // start: watched at 10:00, it holds 18:00, and 18:00 less eight hours is 10:00 again. The
        // others hold the time of watching.
        return product.Id switch
        {
            Dice => call.Server.Clock.IsOver((record.Moment("myDateTimes", Dice) ?? 0) - DiceWait, DiceWait),
            Roulette => IsNewQuarter(record.Moment("myDateTimes", Roulette)),
            RandomShop => true,
            _ => IsNewQuarter(record.Moment(StampOf(product))),
        };

        // What counts is a new quarter, not a fixed wait: watching just before a boundary makes
        // the next one due just after it. Never watched is due at once.
        bool IsNewQuarter(long? last) => last is null || Calendar.AdvertisementQuarter(last.Value) < Calendar.AdvertisementQuarter(call.Now);
    }

    /// <summary>Takes the check that must stand before the purchase.</summary>
    public static bool Use(Call call, Product product)
    {
        var checkedAt = call.Record.Moment("advertisement", product.Id);
        // Removed even when it is too old, so one check pays for one purchase at most. A missing
        // check compares as false and is refused.
        call.Record.Remove("advertisement", product.Id);
        return checkedAt >= call.Now - LongestAdvertisement;
    }

    /// <summary>Notes when it was watched, where the client looks for it; for the dice, when the next one is due.</summary>
    public static Reply Stamp(Call call, Product product, Reply reply)
    {
        if (product.Id is Dice or Roulette)
        {
            var moment = product.Id == Dice ? call.Now + DiceWait : call.Now;
            call.Record.Set("myDateTimes", moment, product.Id);
            return reply.Deadline(product.Id, moment);
        }
        if (product.Id == RandomShop)
            return reply;
        // The stamp is shared by products with the same PaysGold, so watching for one makes the
        // others of that kind wait too.
        call.Record.Set(StampOf(product), call.Now);
        return reply.With(StampOf(product), Moments.Text(call.Now));
    }

    static string StampOf(Product product) => product.PaysGold ? "lastGoldAdTime" : "lastRewardAdTime";
}
