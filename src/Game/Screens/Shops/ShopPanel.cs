/*
 * Keeps a pool of cards in step with what the tab's categories may sell to the player at this
 * moment. Purchases, attendance, a cleared chapter, a sale's end and the enabling of the panel all
 * lead to RefreshShopItems, which filters products with IsOffered, grows the pool, arranges the
 * grid with Spread and fills the cards with Show. IsOffered decides whether a product appears;
 * Show decides whether its card reads as sold out. Cards are matched to products by position, so a
 * card may carry another product after a refresh.
 */
using Category = Orvantis.Game.ShopCsvData.Category;

namespace Orvantis.Game;

/// <summary>One tab of the shop: what its categories sell today.</summary>
public sealed partial class ShopPanel : Component
{
    const int DaysOfWeek = 7, Columns = 4, FewCards = 3;

    public Category[] categories = [];
    public SceneObject shopItemParent;
    public ShopItem? currentShopItem;
    public NoticeObject noticeObject;

    /// <summary>Shown while nothing is on sale.</summary>
    public SceneObject objectSoldOut;

    /// <summary>
    /// Grown on demand; surplus cards are switched off and kept for a later refresh.
    /// </summary>
    readonly List<ShopItem> cards = [];

    static User Player => User.instance;

    public override void OnCreate()
    {
        Player.eventStartGame += RefreshShopItems;
        Player.EventPurchaseProduct += OnPurchase;
        Player.eventAttendance += RefreshShopItems;
        Player.eventClearedChapter += RefreshShopItems;
        Player.eventChangePackageSkill += RefreshShopItems;
        // If the game is already running, the first fill happens here instead of waiting for an
        // event.
        if (Player.started)
            RefreshShopItems();
    }

    /// <summary>Balances may have changed meanwhile.</summary>
    public override void OnEnable()
    {
        // The pattern also fails on a null Player, so enabling the panel before there is a user
        // does nothing.
        if (Player is { started: true })
            RefreshShopItems();
    }

    /// <summary>
    /// One purchase can unlock a successor through prevSetData, so the whole tab is worked out
    /// again and the arguments are not needed.
    /// </summary>
    void OnPurchase(string? productId, int count) => RefreshShopItems();

    public void RefreshShopItems()
    {
        // A category missing from the table counts as empty. The order of categories, then of the
        // table, decides which card gets which product.
        var offers = categories.SelectMany(category => ShopCsvData.categoryListDict.GetValueOrDefault(category) ?? []).Where(IsOffered).ToList();
        while (cards.Count < offers.Count)
            AddCard();
        // Runs after the pool has grown, so that new cards get the right scale too.
        Spread(offers.Count);
        for (var i = 0; i < cards.Count; i++)
        {
            // With 5 cards and 3 offers, cards 3 and 4 are hidden. Their notices are cleared as
            // well, because they stay in noticeChildren.
            var isShown = i < offers.Count;
            if (isShown)
                Show(cards[i], offers[i]);
            else
                cards[i].iconNotice.SetNotice(false);
            cards[i].SceneObject.Active = isShown;
        }
    }

    /// <summary>Up to three cards stand larger in the middle.</summary>
    void Spread(int count)
    {
        // Scales both the cell height and the card body, so that enlarged cards still fit their
        // cells.
        const float larger = 1.31f;
        var isFew = count <= FewCards;
        var grid = shopItemParent.Need<Grid>();
        (grid.Columns, grid.Align) = isFew ? (FewCards, Align.Top) : (Columns, Align.TopLeft);
        (grid.CellSize, grid.Padding) = isFew ? (new(0, ShopItem.Height * larger), new(BarRoom, 0, 72, 72)) : (new Vector2(0, ShopItem.Height), Edges.Of(0, 4));
        foreach (var card in cards)
            card.body.LocalScale = isFew ? new(larger, larger, 1) : Vector3.One;
    }

    /// <summary>
    /// Handlers are attached once, when a card is made; doing so on each refresh would stack them
    /// up on reused cards.
    /// </summary>
    void AddCard()
    {
        var made = ShopItem.Build();
        shopItemParent.Children.Add(made);
        var card = made.Need<ShopItem>();
        card.eventOnClick.Add(OnClickShopItem);
        card.eventEndSale.Add(RefreshShopItems);
        cards.Add(card);
        noticeObject.noticeChildren.Add(card.iconNotice);
        noticeObject.Init();
    }

    public void OnClickShopItem(ShopItem shopItem)
    {
        // The old mark goes first, so a second click on the same card leaves it marked.
        if (currentShopItem != null)
            currentShopItem.imageSelected.Active = false;
        currentShopItem = shopItem;
        shopItem.imageSelected.Active = true;
    }

    /// <summary>
    /// Every condition must hold. Both dates are inclusive: if ReadDay gives midnight on the 10th
    /// for untilDate, the product goes when the 11th begins. A weeklyIntIdx of 0 means Sunday, as
    /// in DayOfWeek, and a negative one any day. A product bought up to its limitCount disappears,
    /// unless it has no untilDate and is not priced in cash; then it stays and Show marks it sold
    /// out.
    /// </summary>
    static bool IsOffered(ShopCsvData product)
    {
        var now = Player.modServerTime;
        return product.sale != 0
            && product.needChapterNum <= Player.userInfo.clearedChapterNum
            && (product.prevSetData is not { } before || Player.GetPurchasedProductCount(before.productId) > 0)
            && (product.randomPackage.Length == 0 || product.randomPackageIdx == Turn(product.randomPackage))
            && (ServerTime.ReadDay(product.fromDate) is not { } from || now >= from)
            && (ServerTime.ReadDay(product.untilDate) is not { } until || now < until.AddDays(1))
            && (product.weeklyIntIdx < 0 || product.weeklyIntIdx == (int)now.DayOfWeek)
            && ShopItem.IsSaleBySaleDay(product)
            && (product.limitCount < 1
                || product is { untilDate: "", priceType: not ShopCsvData.PriceType.cash }
                || Player.GetPurchasedProductCount(product.productId) < product.limitCount);
    }

    /// <summary>Which of a group has its turn.</summary>
    static int Turn(string group) => group switch
    {
        "package_skill" => Player.userInfo.package_skill,
        "mileage_skill_r" => Player.userInfo.mileage_skill_r,
        "mileage_skill_u" => Player.userInfo.mileage_skill_u,
        "mileage_skill_l" => Player.userInfo.mileage_skill_l,
        _ => -1,
    };

    /// <summary>
    /// The first rule that fits wins, so a product with both limitCount and dayLimit is judged by
    /// limitCount alone. With a period, inPeriod is read as days left: 0 gives sold out for 1 day,
    /// -1 gives not sold out. The later monthly, weekly and daily rules compare it with a number of
    /// purchases instead.
    /// </summary>
    static void Show(ShopItem card, ShopCsvData product)
    {
        card.SetData(product);
        var now = Player.modServerTime;
        var (total, inPeriod) = (Player.GetPurchasedProductCount(product.productId), Player.GetPeriodProduct(product.productId));
        if (Player.StillLasts(product.productId))
            card.SetLimitSellout(true, "구입 완료".LC());
        else if (product.limitCount >= 1)
            card.SetLimitSellout(total >= product.limitCount, "구입 완료".LC());
        else if (product.period >= 1)
            card.SetSoldOut(inPeriod >= 0, inPeriod + 1);
        else if (product.weeklyIntIdx >= 0)
            card.SetSoldOut(Player.IsPurchasedWeeklyProduct((int)now.DayOfWeek), DaysOfWeek);
        else if (product.monthlyLimit >= 1)
            card.SetSoldOut(inPeriod >= product.monthlyLimit, DaysToNextMonth(product, now));
        else if (product.weeklyLimit >= 1)
            card.SetSoldOut(inPeriod >= product.weeklyLimit, DaysToMonday(now));
        else
            card.SetSoldOut(product.dayLimit >= 1 && inPeriod >= product.dayLimit, 1);
    }

    /// <summary>An offer that ends earlier says when.</summary>
    static int DaysToNextMonth(ShopCsvData product, DateTimeOffset now) => ServerTime.ReadDay(product.untilDate) is { } until
        ? (int)Math.Round((until.AddDays(1) - now).TotalDays + 0.5)
        : DateTime.DaysInMonth(now.Year, now.Month) - now.Day + 1;

    /// <summary>A whole week on Mondays.</summary>
    public static int DaysToMonday(DateTimeOffset now) => now.DayOfWeek == DayOfWeek.Sunday ? 1 : DaysOfWeek + 1 - (int)now.DayOfWeek;

    /// <summary>A tab for the shop; its badge lights the tab.</summary>
    public static SceneObject Build(NoticeChild badge, params Category[] categories)
    {
        var panel = new ShopPanel { categories = categories, noticeObject = new() { noticeChildThis = badge } };
        // ListOf hands the parent of the cards straight to the panel's field, so the panel has to
        // be made before the list.
        var list = ListOf(out panel.shopItemParent, Columns, ShopItem.Height, "지금은 파는 것이 없습니다", "Icons/menu-shop", gap: 12);
        panel.objectSoldOut = list.Need<ListLook>().empty;
        return list.Filling(new(84, 84, 160, 44)).With(panel, panel.noticeObject);
    }
}
