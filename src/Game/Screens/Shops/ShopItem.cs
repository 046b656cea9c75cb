/*
 * Handles a product card's click and the checks before a purchase, for currencies and for
 * advertisements. OnClickBuy sends the product to AskAndBuy, which checks limit and balance and
 * may ask for confirmation, or to WatchAd, which asks the server, shows the advertisement and
 * passes the result to TakeAdResult. Both ways end in PurchaseProduct. The wait panel and the
 * static rewardHttpWait are shared by the callers and keep one advertisement from being paid out
 * twice.
 */
using Category = Orvantis.Game.ShopCsvData.Category;
using PriceType = Orvantis.Game.ShopCsvData.PriceType;

namespace Orvantis.Game;

/// <summary>A product on its card, with the button that buys it.</summary>
public sealed partial class ShopItem : Component
{
    /// <summary>A watched advertisement is being paid out; one at a time.</summary>
    public static bool rewardHttpWait;

    public Image imageIcon, imageHotNewBonus, imagePriceIcon;
    public SceneObject body, imageSelected, darkCover, itemParent;
    public Label textName, textInfo, textDesc, textPrice, textSaleRemainTime, textRemainDay, textHotNewBonus;
    public NoticeChild iconNotice;
    public Button buttonBuy;
    public Item[] items = [];
    public ShopCsvData? csvData;
    public readonly EngineEvent<ShopItem> eventOnClick = new();
    public readonly EngineEvent eventEndSale = new();

    int prevSaleTime = -99;

    static UserInfo Record => User.instance.userInfo;

    [AtLoad]
    static void StaticInit() => rewardHttpWait = false;

    public override void OnCreate() => buttonBuy.Clicked.Add(OnClickBuy);

    public override void OnFrame() => RefreshSaleTime();

    public void OnClickBuy()
    {
        // A card without a product ignores the click.
        if (csvData is not { } product)
            return;

        // Raised before the checks, so listeners hear of a click that is then refused.
        eventOnClick.Raise(this);
        if (product.achievePower > User.instance.Power)
            Toast("전투력이 부족합니다.");
        else if (product.priceType == PriceType.ad)
            WatchAd(product);
        else if (product.priceType is PriceType.dia or PriceType.powerCoin or PriceType.quantum or PriceType.mileage or PriceType.guildCoin)
            AskAndBuy(product);
    }

    static void AskAndBuy(ShopCsvData product)
    {
        // Checked here to spare a request; the server still decides on the purchase itself.
        if (product.dayLimit >= 1 && User.instance.GetPeriodProduct(product.productId) >= product.dayLimit)
        {
            Toast("오늘은 더 이상 구입할 수 없습니다.");
            return;
        }

        // The price follows the number bought in the period and stays at the last step: with 100,
        // 200 and 300, the first costs 100 and the sixth 300. A product without prices costs 0.
        var price = PriceOf(product);
        var (balance, refusal) = Balance(product.priceType);
        // A balance equal to the price is enough.
        if (price > balance)
        {
            Toast(refusal);
            return;
        }

        var icon = TextReward.IconOf((QELReward.Type)TextReward.GetRewardIconIdx((int)product.priceType));
        // Free products are bought at once, without confirmation.
        if (price < 1)
            PurchaseProduct(product.productId, 1);
        else if (product.priceType is PriceType.mileage or PriceType.guildCoin && product.limitCount == 0)
            PopupShopConfirm.instance?.SetItemAndPrice(product, product.name, price, icon, false);
        else
            PopupConfirm.instance?.SetTitleItemAndDescAndPrice("상품 구입".LC(), LocalizeString.Format("{0}\n구입 하시겠습니까?".LC(), product.name),
                product.rewards.FirstOrDefault(), price.ToStringLC("N0"), icon, confirmFunc: () =>
                {
                    PopupWaitPanel.instance?.SetOn();
                    PurchaseProduct(product.productId, 1);
                });
    }

    /// <summary>What the next purchase costs: prices rise within a period.</summary>
    public static int PriceOf(ShopCsvData product) =>
        product.intPrices.Count == 0 ? 0 : product.intPrices[Math.Clamp(User.instance.GetPeriodProduct(product.productId), 0, product.intPrices.Count - 1)];

    /// <summary>
    /// Gives the balance together with the text that refuses a purchase, so a new currency needs a
    /// line here and in OnClickBuy. Types not listed count as a balance of 0.
    /// </summary>
    public static (double Amount, string Refusal) Balance(PriceType type) => type switch
    {
        PriceType.dia => (Record.allDia, "보석이 부족합니다."),
        PriceType.powerCoin => (Record.powerCoin, "해탈석이 부족합니다."),
        PriceType.quantum => (Record.quantum, "양자 에너지가 부족합니다."),
        PriceType.mileage => (Record.mileage, "마일리지가 부족합니다."),
        PriceType.guildCoin => (Record.guildCoin, "길드 코인이 부족합니다."),
        _ => (0, ""),
    };

    static void WatchAd(ShopCsvData product)
    {
        // Checks the user's own state first and so saves a request; callers of the public
        // overloads go to the server directly.
        if (User.instance.IsAdReady)
            WatchAd(product.productId, () => PurchaseProduct(product.productId, 0));
        else
            Toast("광고를 보려면 시간이 더 지나야 합니다.");
    }

    /// <summary>The server allows an advertisement; watched to its end, it pays.</summary>
    public static void WatchAd(string productId, Action purchase) => WatchAd("/checkRewardAd", new JSONObject { ["productId"] = productId }, purchase);

    /// <summary>An advertisement for a free turn of an event's game.</summary>
    public static void WatchAd(string dateTimeId, float addTime, Action purchase) =>
        WatchAd("/checkDateTime", new JSONObject { ["dateTimeId"] = dateTimeId, ["addTime"] = addTime }, purchase);

    static void WatchAd(string path, JSONObject question, Action purchase)
    {
        var wait = PopupWaitPanel.instance;
        wait?.SetOn();
        HttpNetworkManager.instance.ReqInfo(path, question)?.Then(reply =>
        {
            if (reply.GetFieldBool("success"))
            {
                // The wait panel stays on while the advertisement runs, because TakeAdResult
                // accepts a result only while that panel is active.
                AdRewardManager.instance.ShowRewardAd(watched => TakeAdResult(watched, purchase));
                return;
            }
            wait?.SetOff();
            Toast("광고를 보려면 시간이 더 지나야 합니다.");
            // The refusal's reply is also used to set the user's server time.
            User.instance.SetServerTime(reply);
        }).Catch(error =>
        {
            wait?.SetOff();
            Fail("광고 체크 실패.", error);
        });
    }

    internal static void TakeAdResult(bool watched, Action purchase)
    {
        // Drops a result that nobody waits for, and a second one that comes while the first is
        // being paid.
        if (PopupWaitPanel.instance is not { SceneObject.Active: true } wait || rewardHttpWait)
            return;

        // Set before the purchase starts and cleared by PurchaseProduct when the answer comes. The
        // purchase action must therefore end there, or later results stay blocked.
        rewardHttpWait = watched;
        if (watched)
            purchase();
        else
            wait.SetOff();
    }

    /// <summary>
    /// Needs a card that already has its product.
    /// </summary>
    public void RewardAdResultCallback(bool result) => TakeAdResult(result, () => PurchaseProduct(csvData!.productId, 0));

    /// <summary>
    /// These names go into the records of payments and rewards; a category not listed, such as
    /// package_skill, is recorded as an empty text.
    /// </summary>
    public static string GetCategoryKoStr(Category category) => category switch
    {
        Category.hotNew => "핫앤뉴",
        Category.package => "패키지",
        Category.dia => "보석",
        Category.costume => "꾸미기",
        Category.normal => "일반",
        Category.etc => "기타",
        Category.mileage => "마일리지",
        Category.guild => "길드",
        _ => "",
    };

    static void Toast(string text) => AlertUI.instance?.ShowAlert(text.LC(), 3);

    static void Fail(string what, Exception error)
    {
        // The trace gets the whole error, the player just its message.
        zv.traceError($"{what}(연결이 원활하지 않습니다.): {error}");
        AlertUI.instance?.ShowAlert($"{what.LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error.Message}", 3);
    }
}
