/*
 * Decides whether a purchase may happen and records it. Decide asks in turn whether the product
 * exists, is offered, is not sold out and can be paid, and only then adds it to the player's
 * Purchases. Apart from powerCoin and quantum, whose price goes back as a negative change, the
 * balance is only compared here and not reduced. Products paid by advertisement go through
 * Advertisements: Use before the purchase, Stamp after it.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>The shop's one decision. The client grants the rewards and pays, both in one save; only two currencies it leaves to us.</summary>
public static class BuyProduct
{
    const string StarterEvent = "starter", SecondStarterEvent = "starter2";

    [Action("/buyProduct", Who.Player, Changes = true)]
    static Reply Buy(Call call) => Unheard.UntilSaved(call, Decide);

    static Reply Decide(Call call)
    {
        var product = call.Server.Tables.Shop.ById.GetValueOrDefault(call.Body.Text("productId"));
        var count = call.Body.ContainsKey("count") ? call.Body.Int("count") : 1;
        if (product is null || count is < 1 or > 10000 || product.PriceType == PriceType.cash)
            return Reply.Refuse(Refusal.Buy);

        var purchases = new Purchases(call);
        if (!IsOffered(call, product, purchases))
            return Reply.Refuse(Refusal.Buy);
        if (IsSoldOut(product, purchases, count))
            return Reply.Refuse(Refusal.Sold);
        // Use takes the check away, so it comes after the offer and the limits; earlier, a refusal
        // by those would cost the player his watched advertisement.
        if (product.PriceType == PriceType.ad && !Advertisements.Use(call, product))
            return Reply.Refuse(Refusal.Buy);

        // Read before this purchase is added, since the price depends on what was bought in the
        // period. The whole count goes at that one price: at 100, three cost 300.
        var price = (double)product.PriceAfter(purchases.InPeriod(product.Id)) * count;
        if (product.PriceType != PriceType.ad && Balance(call.Record, product.PriceType) < price)
            return Reply.Refuse(product.PriceType == PriceType.dia ? Refusal.Gems : Refusal.Buy);

        purchases.Add(product, count);
        if (product.Id == Advertisements.RandomShop)
            purchases.ClearRandomShop();
        var reply = Reply.Ok();
        if (product.PriceType is PriceType.powerCoin or PriceType.quantum && price > 0)
            reply.Add(product.PriceType.ToString(), -price);
        return product.PriceType == PriceType.ad ? Advertisements.Stamp(call, product, reply) : reply;
    }

    static bool IsOffered(Call call, Product product, Purchases purchases)
    {
        var record = call.Record;
        var today = call.Today;
        // Each condition is off when its field is null, zero or negative as tested here. For a
        // limited sale, a deadline stored under the product's id goes before the one counted from
        // the account's creation. AchievePower matters only for products that can be bought once.
        return (product.From is null || call.Now >= product.From)
            && (product.Until is null || call.Now < product.Until)
            && (product.SaleDays <= 0
                || call.Now < (record.Moment("myDateTimes", product.Id) ?? (record.Moment("createdDate") ?? 0) + product.SaleDays * Moments.Day))
            && record.Int("clearedChapterNum") >= product.NeedChapter
            && (product.LimitCount != 1 || record.Number("power1") >= product.AchievePower)
            && (product.Weekday < 0 || (int)Moments.Weekday(today) == product.Weekday)
            && (product.Before is null || purchases.Total(product.Before.Id) > 0)
            && (product.PlaceInGroup < 0 || Rotation.Of(call.Server, product.Group, call.Now) == product.PlaceInGroup)
            && (product.Id is not (StarterEvent or SecondStarterEvent) || Calendar.SeasonOf(today) % 2 == (product.Id == StarterEvent ? 1 : 0))
            && IsDrawnOffer(record, product.Id);
    }

    /// <summary>"random2_7" is entry 7 of slot 2: it must be what that slot shows.</summary>
    static bool IsDrawnOffer(Record record, string id)
    {
        // Ids of another shape are no drawn offers and pass: "random_shop" splits into "random"
        // and "shop", and its first part has six characters instead of seven.
        if (!id.StartsWith("random") || id.Split('_') is not [{ Length: 7 } slot, var entry] || !char.IsDigit(slot[6]))
            return true;
        // For "random2_7", the character at index 6 is 2, so drawn[2] must read 7. A missing list
        // or one too short refuses the offer.
        return record.Json("randomShopIdxs") is JsonArray drawn && slot[6] - '0' < drawn.Count && drawn[slot[6] - '0'].AsNumber()?.ToString() == entry;
    }

    static bool IsSoldOut(Product product, Purchases purchases, int count)
    {
        // The largest of the three limits is the one that holds, measured against purchases in the
        // product's period.
        var limit = Math.Max(product.DayLimit, Math.Max(product.WeeklyLimit, product.MonthlyLimit));
        // The count asked for is included: with a limit of 5 and 4 bought, one more passes and two
        // don't. A weekday product without any limit can be bought once in its period.
        return purchases.StillLasts(product.Id)
            || product.LimitCount > 0 && purchases.Total(product.Id) + count > product.LimitCount
            || limit > 0 && purchases.InPeriod(product.Id) + count > limit
            || !product.IsLimited && product.Weekday >= 0 && purchases.HasPeriod(product.Id);
    }

    /// <summary>
    /// Apart from gems, the currency's enum name is also its field in the record, so renaming one
    /// breaks the lookup.
    /// </summary>
    static double Balance(Record record, PriceType type) => type switch
    {
        PriceType.dia => record.Gems(),
        PriceType.powerCoin or PriceType.quantum => record.Number(type.ToString()),
        _ => record.Int(type.ToString()),
    };
}
