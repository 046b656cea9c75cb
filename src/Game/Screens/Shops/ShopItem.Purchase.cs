/*
 * Sends a purchase to the server and applies its result to the player. PurchaseProduct posts the
 * product id; on success Receive takes the price, gives the rewards, counts the purchase and then
 * runs the caller's callback. Pay and Give run for products that list rewards; for others the
 * callback does that work, as in the random shop. A refusal shows the server's reason, and an
 * error ends in Fail.
 */
using PriceType = Orvantis.Game.ShopCsvData.PriceType;

namespace Orvantis.Game;

// The server decides a purchase; then all of it happens here.
public sealed partial class ShopItem
{
    /// <summary>The one way in which any screen buys a product. A count of 0 is one that an advertisement pays.</summary>
    /// <param name="finalCallback">After every answer.</param>
    public static void PurchaseProduct(string productId, int count, Action? successCallback = null, Action? finalCallback = null)
    {
        var body = new JSONObject { ["productId"] = productId };
        // A purchase by advertisement sends no count at all.
        if (count > 0)
            body["count"] = count;
        HttpNetworkManager.instance.ReqInfo("/buyProduct", body)?.Then(reply =>
        {
            // The wait ends before the reply is looked at, so finalCallback runs ahead of Receive
            // and successCallback, and after a refusal too.
            Finish();
            if (reply.GetFieldBool("success"))
                Receive(ShopCsvData.dict[productId], count, reply, successCallback);
            else
                AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"), 3);
        }).Catch(error =>
        {
            Finish();
            Fail("구입 실패.", error);
        });

        void Finish()
        {
            // Opens the way for the next advertisement; TakeAdResult ignores results while this is
            // set.
            rewardHttpWait = false;
            PopupWaitPanel.instance?.SetOff();
            finalCallback?.Invoke();
        }
    }

    static void Receive(ShopCsvData product, int count, JSONObject reply, Action? bought)
    {
        SetAdTimes(reply);
        // Read before the purchase is counted below, since PriceOf depends on that count. With
        // prices 100 and 200 and nothing bought yet, a count of 3 costs 3 x 100. An
        // advertisement's count of 0 makes it 0.
        var price = PriceOf(product) * count;
        if (product.rewards.Count > 0)
        {
            Pay(product, price, count);
            Give(product, count);
        }
        // An advertisement has a count of 0 but still uses up one purchase.
        User.instance.PurchaseProduct(product.productId, -1, Math.Max(count, 1));
        // Last, so that a callback that redraws the shop sees the new count.
        bought?.Invoke();
    }

    internal static void SetAdTimes(JSONObject reply)
    {
        // A reply without the field leaves the stored time as it is.
        if (reply.GetFieldDate("lastRewardAdTime") is { } reward)
            User.instance.SetLastRewardAdTime(reward);
        if (reply.GetFieldDate("lastGoldAdTime") is { } gold)
            User.instance.SetLastGoldAdTime(gold);
    }

    static void Give(ShopCsvData product, int count)
    {
        var isAd = product.priceType == PriceType.ad;
        // New objects, because the amount is multiplied below; on the table's own rewards it would
        // grow with each purchase.
        var rewards = product.rewards.Select(reward => new QELReward(reward)).ToList();
        foreach (var reward in rewards)
        {
            // An amount of 50 bought 3 times gives 150; an advertisement's count of 0 still gives
            // 50.
            reward.amount *= Math.Max(count, 1);
            User.instance.GetReward(reward, "상점", GetCategoryKoStr(product.category), isAd ? "광고" : "자원구입", product.name, count: count);
        }
        PopupReward.instance?.SetRewards(rewards, "", isAd ? "광고 보상".LC() : LocalizeString.Format("상품 구입 {0}회".LC(), count));
    }

    /// <summary>Liberation stones and quantum energy are taken by the server.</summary>
    static void Pay(ShopCsvData product, int price, int count)
    {
        var (type, name) = (GetCategoryKoStr(product.category), product.name);
        switch (product.priceType)
        {
            // Free products skip this case, so no payment of 0 is recorded.
            case PriceType.dia when price > 0:
                Record.SubtractDia(price, "상점", type, "자원구입", name, count: count);
                break;
            case PriceType.mileage:
                User.instance.Spend(nameof(UserInfo.mileage), price);
                // Noted after the spending, with the amount as a negative change.
                User.Note("상점", type, "자원구입", name, "마일리지", Record.mileage, -price, count: count);
                break;
            case PriceType.guildCoin:
                User.instance.Spend(nameof(UserInfo.guildCoin), price);
                User.Note("상점", type, "자원구입", name, "길드코인", Record.guildCoin, -price, count: count);
                // Both missions advance by 1 per purchase, whatever the count.
                User.instance.AddQuestCount(QuestCsvData.Mission.useGuildCoin, 1, null);
                User.instance.AddQuestCount(QuestCsvData.Mission.buyGuildShop, 1, null);
                break;
        }
    }
}
