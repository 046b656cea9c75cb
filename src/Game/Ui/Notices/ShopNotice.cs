using PriceType = Orvantis.Game.ShopCsvData.PriceType;

namespace Orvantis.Game;

/// <summary>
/// What the shop has to offer today alone: a day's own product, an advertisement that pays, an event's offer.
/// They light the tabs that sell them.
/// </summary>
public sealed class ShopNotice : Component
{
    public NoticeChild noticeEventProduct, noticeWeekly, noticeAd;

    ShopPanel? ads;
    bool wasAdReady;

    static User Player => User.instance;

    public override void OnCreate()
    {
        if (Player == null)
            return;

        Player.eventStartGame += RefreshNotice;
        Player.EventPurchaseProduct += OnPurchaseProduct;
        Player.eventAttendance += OnAttendance;
        Player.eventOneSecondTime += OnOneSecondTime;
        if (Player.started)
            RefreshNotice();
    }

    public void OnPurchaseProduct(string? productId, int count) => RefreshNotice();
    public void OnAttendance() => RefreshNotice();

    /// <summary>Advertisements come back at a time of day, also while nobody looks.</summary>
    void OnOneSecondTime()
    {
        if (Player.IsAdReady == wasAdReady)
            return;

        RefreshNotice();
        ads?.RefreshShopItems();
    }

    public void RefreshNotice()
    {
        wasAdReady = Player.IsAdReady;
        var (ad, weekly, offer) = (false, false, false);
        var today = (int)Player.modServerTime.DayOfWeek;
        foreach (var product in ShopCsvData.dict.Values.Where(IsOnSale))
        {
            if (product.priceType == PriceType.ad)
                ad |= wasAdReady && !IsUsedUp(product);
            else
                weekly |= product.weeklyIntIdx == today && !Player.IsPurchasedWeeklyProduct(today);

            // The last one of the table decides.
            if (product.eventNotice)
                offer = Player.GetPurchasedProductCount(product.productId) < product.limitCount;
        }
        noticeAd.SetNotice(ad);
        noticeWeekly.SetNotice(weekly);
        noticeEventProduct.SetNotice(offer);
    }

    static bool IsUsedUp(ShopCsvData product) => product.dayLimit >= 1 && Player.GetPeriodProduct(product.productId) >= product.dayLimit;

    /// <summary>A first day that can't be read holds nothing back, such a last day does.</summary>
    static bool IsOnSale(ShopCsvData product) => product.sale != 0
        && (ServerTime.ReadDay(product.fromDate) is not { } from || Player.modServerTime >= from)
        && (product.untilDate.Length == 0 || ServerTime.ReadDay(product.untilDate) is { } until && Player.modServerTime < until.AddDays(1));

    /// <summary>Its signs have no picture of their own: they stand among the badges of the shelves.</summary>
    public static ShopNotice Over(ShopPanel offers, ShopPanel ads) =>
        new() { ads = ads, noticeEventProduct = Sign(offers), noticeWeekly = Sign(offers), noticeAd = Sign(ads) };

    static NoticeChild Sign(ShopPanel shelf)
    {
        var sign = new NoticeChild { iconNotice = new("Sign") { Active = false } };
        shelf.noticeObject.noticeChildren.Add(sign);
        return sign;
    }
}
