/*
 * Books purchases in two tables of the record: purchasedProducts counts copies, while
 * periodProducts holds a number whose meaning depends on the shop row. PurchaseProduct writes the
 * count first, then lets cash, pass and period follow, and raises its event last, so listeners
 * meet the finished state. The questions further down read the same tables, except that the pass
 * and the removal of ads are also kept as quest progress.
 */
namespace Orvantis.Game;

// What was bought; the server keeps the same books.
public sealed partial class User
{
    /// <summary>Counted once, when a player's purchases pass it.</summary>
    const int LoyalCash = 30000;
    /// <summary>
    /// Integer division cuts the days into blocks of this length. A membership bought at attendance
    /// level 5 lies in block 0 and covers days 1 to 30, as (30 - 1) / 30 is 0; day 31 lies in block
    /// 1 and is not covered.
    /// </summary>
    const int MembershipDays = 30;

    /// <summary>This season's pass was also sold under a name of its own.</summary>
    const int SeasonOfOwnPass = 19;
    const string OwnPass = "mission_pass19";
    const string DoubleSpeed = "etc_speed2x";

    /// <summary>
    /// The product must have a row in ShopCsvData.dict, as the price type, pass and period are all
    /// decided from it.
    /// </summary>
    public void PurchaseProduct(string productId, int lottoResultIdx, int purchaseCount)
    {
        var total = GetPurchasedProductCount(productId) + purchaseCount;
        userInfo.purchasedProducts[productId] = total;

        var row = ShopCsvData.dict[productId];
        if (row.priceType == ShopCsvData.PriceType.cash)
            CountCash(row);
        // The level of the pass quest is the season it was bought in. IsPurchasedCurrentSeasonPass
        // compares the two, so a pass of season 20 stops counting in season 21 without being
        // removed.
        if (productId == GameConst.BattlePassShopItemId)
            SetQuestLevel(GameConst.BattlePassQuestId, userInfo.passSeason.season);
        StartPeriod(row, purchaseCount);

        // The new count is already in the record here, so HasDoubleSpeed takes it into account
        // during the refresh.
        if (productId == DoubleSpeed)
            GameManager.Instance?.RefreshGameTimeScale();
        Raise(ref EventPurchaseProduct, productId, total);
    }

    /// <summary>Before sign-in nothing is his.</summary>
    public bool HasDoubleSpeed() => userInfo.purchasedProducts is { } products && products.GetValueOrDefault(DoubleSpeed) > 0;

    void CountCash(ShopCsvData row)
    {
        var before = userInfo.totalPurchasedCash;
        userInfo.totalPurchasedCash += row.intPrices[0];
        if (before < LoyalCash && userInfo.totalPurchasedCash > LoyalCash)
            Analytics.Log("inapp_30", row.productId);

        // The product's own id serves as a counter, and the test for zero keeps later purchases
        // from raising it again.
        if (row.category == ShopCsvData.Category.dia && GetQuestCount(row.productId) == 0)
            AddQuestCount(row.productId, 1);
    }

    /// <summary>
    /// The first case that fits decides, so a row with a period is never counted against a limit. A
    /// period of 30 is stored as 29, and buying again sets it anew instead of adding to it. Limited
    /// products add up what was bought, and a membership notes the attendance level at purchase, or
    /// 1 without attendance progress.
    /// </summary>
    void StartPeriod(ShopCsvData row, int purchaseCount)
    {
        var periods = userInfo.periodProducts;
        if (row.period >= 1)
            periods[row.productId] = row.period - 1;
        else if (row.weeklyIntIdx >= 0)
        {
            periods[row.productId] = row.weeklyIntIdx;
            purchasedWeeklyProducts[row.weeklyIntIdx] = true;
        }
        else if (row.monthlyLimit > 0 || row.weeklyLimit > 0 || row.dayLimit > 0 || row.intPrices.Count > 1)
            periods[row.productId] = periods.GetValueOrDefault(row.productId) + purchaseCount;
        else if (row.productId == GameConst.ShopMembershipId)
            periods[row.productId] = GetQuestInfo("attendance")?.level ?? 1;
    }

    /// <summary>
    /// The entry stays with a count of 0, which reads the same as never bought. A product without
    /// an entry raises no event.
    /// </summary>
    public void RemoveProduct(string productId)
    {
        if (!userInfo.purchasedProducts.ContainsKey(productId))
            return;
        userInfo.purchasedProducts[productId] = 0;
        Raise(ref EventPurchaseProduct, productId, 0);
    }

    public void ResetProducts()
    {
        userInfo.purchasedProducts.Clear();
        userInfo.periodProducts.Clear();
        // A null id tells listeners that the change is not about a single product.
        Raise(ref EventPurchaseProduct, null, 0);
    }

    /// <summary>The random shop offers its slots again.</summary>
    public void ResetRandomShopItems()
    {
        // The ids are copied into an array first, so nothing is removed from the collection while
        // it is being walked.
        foreach (var id in userInfo.periodProducts.Keys.Where(IsRandomSlot).ToArray())
            userInfo.periodProducts.Remove(id);

        static bool IsRandomSlot(string id) => id != GameConst.ShopMembershipId && ShopCsvData.dict.ContainsKey(id)
            && Enumerable.Range(0, 6).Any(slot => id.Contains($"random{slot}"));
    }

    public int GetPurchasedProductCount(string productId) => userInfo.purchasedProducts.GetValueOrDefault(productId);

    /// <summary>-1 when it does not run.</summary>
    public int GetPeriodProduct(string productId) => userInfo.periodProducts.GetValueOrDefault(productId, -1);

    /// <summary>One membership covers 30 attendance days.</summary>
    public bool IsPurchasedMembership(int membershipDay) =>
        GetPeriodProduct(GameConst.ShopMembershipId) is >= 0 and var bought && bought / MembershipDays >= (membershipDay - 1) / MembershipDays;

    /// <summary>A membership or pass that lasts: paying again would add nothing.</summary>
    public bool StillLasts(string productId) => productId switch
    {
        GameConst.ShopMembershipId => IsPurchasedMembership((GetQuestInfo("attendance")?.level ?? 1) + 1),
        GameConst.BattlePassShopItemId => IsPurchasedCurrentSeasonPass(),
        _ => false,
    };

    /// <summary>The marks end with the program, the record tells it after another start.</summary>
    public bool IsPurchasedWeeklyProduct(int dayOfWeek) =>
        purchasedWeeklyProducts.GetValueOrDefault(dayOfWeek)
        || userInfo.periodProducts.Keys.Any(id => ShopCsvData.dict.GetValueOrDefault(id)?.weeklyIntIdx == dayOfWeek);

    /// <summary>
    /// Either the separately sold pass counts, in its own season alone, or the season stored as
    /// quest level has to be at least the current one.
    /// </summary>
    public bool IsPurchasedCurrentSeasonPass() =>
        userInfo.passSeason.season == SeasonOfOwnPass && GetPurchasedProductCount(OwnPass) > 0
        || GetQuestLevel(GameConst.BattlePassQuestId) >= userInfo.passSeason.season;

    public bool HasAdRemoveItem() => GetQuestCount("adRemove") > 0;
}
