/*
 * Shows one exchange offer of an event and trades the event's currency for its reward. SetCsvData
 * binds the offer and its event, and until then the event handlers leave the display alone. A
 * press goes through OnClickGet, which checks the limits, and GetFunc, which checks the balance
 * and opens a confirmation; its callback ends in Change, which spends, grants through Exchange and
 * refreshes. The static Exchange keeps no state of its own and serves ChangeItem too.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>One offer of an event, and how often it was taken.</summary>
public sealed class ChangeEventItem : Component
{
    public const float Height = 160;
    const float Width = 260;

    public Button buttonGet;
    public Item item;
    public Label textName, textPriceTitle, textPrice, textCount;
    public SceneObject textSoldOut, coverSoldOut;
    public NoticeChild noticeChild;
    public ServerEvent.Type eventType;
    public ChangeEventCsvData? csvData;

    /// <summary>Of the last exchange.</summary>
    public readonly List<QELReward> rewards = [];

    static User Player => User.instance;

    /// <summary>
    /// The name of the returned value doubles as the key of the balance in the user's record, so it
    /// must match the strings that ChangeByEventCoin and ChangeByMoonTicket pass.
    /// </summary>
    public static Type CurrencyOf(ServerEvent.Type type) => type == ServerEvent.Type.changeEvent2 ? Type.moonTicket : Type.eventCoin;

    public static SceneObject Build()
    {
        var offer = new ChangeEventItem { noticeChild = new() };
        var get = PriceLine(out offer.buttonGet, out offer.textPrice, "교환", Width - 22).At(0, 9, Align.Bottom);
        var line = get.Children[0];
        offer.textPriceTitle = line.Children[0].Need<Label>();
        // The icon is added last and then moved to index 1, between the title and the price.
        // SetCsvData and RefreshSoldOut find it by that index, so whatever is added later has to
        // go behind it, as the sold-out text does.
        line.Children.Add(Picture("", 26));
        line.Children[^1].SiblingIndex = 1;
        line.Children.Add(Text("교환 완료", 16, Palette.OnGrey).As(out offer.textSoldOut).Hidden());
        return new("ChangeEventItem")
        {
            UiRect = new() { Size = new(Width, Height) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row") }, offer, offer.noticeChild],
            Children =
            [
                Cell(out offer.item, 76).At(14, 14),
                Wrapped(Text(out offer.textName, 16, ink: true)).In(UiRect.Head(52, 102, 10, 14)),
                Text(out offer.textCount, 14, Palette.Second).In(UiRect.Head(22, 102, 10, 70)),
                new SceneObject("Cover")
                {
                    UiRect = UiRect.Fill(new(5, 5, 5, 54)),
                    Components = [new Image { Sprite = Assets.Get<Sprite>("UI/plate"), Color = Palette.Bed }],
                }.As(out offer.coverSoldOut).Hidden(),
                get.WithBadge(out offer.noticeChild.iconNotice),
            ],
        };

        static SceneObject Wrapped(SceneObject text)
        {
            text.Need<Label>().Wrap = true;
            return text;
        }
    }

    public override void OnCreate()
    {
        buttonGet.Clicked.Add(OnClickGet);
        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        Player.eventAttendance += OnAttendance;
    }

    public void SetCsvData(ChangeEventCsvData csvData, ServerEvent.Type type)
    {
        (this.csvData, eventType) = (csvData, type);
        textPrice.SceneObject.Parent!.Children[1].Need<Image>().Sprite = TextReward.IconOf(CurrencyOf(type));
        item.SetReward(csvData.reward, "");
        textName.Text = NameOf(csvData);
        RefreshNotice();
        RefreshSoldOut();
    }

    /// <summary>
    /// Reacts to the offer's own currency alone. A change of balance affects the badge and the look
    /// of the price but not the limits, so the cover and the count are left as they are.
    /// </summary>
    public void OnUpdateUserInfoInt(string key, int value)
    {
        if (csvData is null || key != CurrencyOf(eventType).ToString())
            return;

        RefreshNotice();
        RefreshPrice();
    }

    public void OnAttendance()
    {
        RefreshNotice();
        RefreshSoldOut();
    }

    /// <summary>
    /// The order of the cases matters: a costume is gone once owned, whatever its limits, and an
    /// offer without a linked product has no purchase count to compare. A limit below 1 hands over
    /// to the daily one: limit 0 with dayLimit 3 is sold out at 3 in the period, while limit 0 with
    /// dayLimit 0 never is.
    /// </summary>
    public bool IsSoldOut() => csvData switch
    {
        null => false,
        { rewardType: Type.costume } => Player.GetMyCostume(csvData.rewardId) > 0,
        { linkedShopId: null or "" } => false,
        { limit: < 1 } => csvData.dayLimit >= 1 && Player.GetPeriodProduct(csvData.linkedShopId) >= csvData.dayLimit,
        _ => Player.GetPurchasedProductCount(csvData.linkedShopId) >= csvData.limit,
    };

    public int GetPrice() => csvData!.price;

    /// <summary>For the server's log.</summary>
    public static string? GetRewardKoStr(ChangeEventCsvData csvData) => csvData.rewardType switch
    {
        Type.costume => CostumeCsvData.dict[csvData.rewardId].name,
        Type.equipment => EquipmentCsvData.dict[csvData.rewardId].name,
        _ => null,
    };

    public void RefreshNotice()
    {
        // The badge needs all three at once: something left to take, a running event and enough
        // currency.
        if (csvData is not null)
            noticeChild.SetNotice(!IsSoldOut() && Player.IsServerEvent(eventType) && Balance >= csvData.price);
    }

    public void RefreshSoldOut()
    {
        if (csvData is null)
            return;

        var isSoldOut = IsSoldOut();
        textSoldOut.Active = coverSoldOut.Active = isSoldOut;
        textPrice.SceneObject.Active = textPriceTitle.SceneObject.Active = !isSoldOut;
        textPrice.SceneObject.Parent!.Children[1].Active = !isSoldOut;
        buttonGet.Interactable = !isSoldOut;
        RefreshPrice();
        // Null means that there is nothing to say and keeps the present text, whereas an empty
        // string clears it.
        if (CountText() is { } text)
            textCount.Text = text;
    }

    void RefreshPrice() => buttonGet.Need<PriceLook>().Show(csvData!.price.ToStringLC("N0"), Balance >= csvData.price);

    /// <summary>
    /// The first match wins, so -1 reads as unlimited before any other field is looked at. The
    /// costume count is capped at 1 to stay within "1/1", and a negative daily count is shown as 0.
    /// </summary>
    string? CountText() => csvData! switch
    {
        { limit: -1 } => "무제한".LC(),
        { rewardType: Type.costume } => $"{Math.Min(1, Player.GetMyCostume(csvData!.rewardId))}/1",
        { linkedShopId: null or "" } => "",
        { limit: < 1, dayLimit: < 1 } => null,
        { limit: < 1 } => LocalizeString.Format("일일 {0}/{1}회".LC(), Math.Max(0, Player.GetPeriodProduct(csvData!.linkedShopId)), csvData.dayLimit),
        _ => $"{Player.GetPurchasedProductCount(csvData!.linkedShopId)}/{csvData.limit}",
    };

    /// <summary>
    /// Read afresh from the user's record each time, under the key that eventType gives, so
    /// eventType must be set before a refresh.
    /// </summary>
    int Balance => Player.userInfo.GetIntValue(CurrencyOf(eventType).ToString());

    public void OnClickGet()
    {
        if (csvData is not { } row)
            return;

        // Either limit is enough to refuse. With limit 10 and dayLimit 2, the third press of a day
        // gets the alert although 2 of 10 are used.
        if (!string.IsNullOrEmpty(row.linkedShopId)
            && (row.limit > 0 && Player.GetPurchasedProductCount(row.linkedShopId) >= row.limit
                || row.dayLimit > 0 && Player.GetPeriodProduct(row.linkedShopId) >= row.dayLimit))
            AlertUI.instance?.ShowAlert("더 이상 구입할 수 없습니다.".LC());
        else if (eventType == ServerEvent.Type.changeEvent2)
            GetFunc(Balance, Type.moonTicket, "별 코인이 부족합니다.".LC(), ChangeByMoonTicket);
        else if (eventType == ServerEvent.Type.changeEvent)
            GetFunc(Balance, Type.eventCoin, "이벤트 코인이 부족합니다.".LC(), ChangeByEventCoin);
    }

    /// <summary>What can be taken only once at a time is asked for plainly, all else by its number.</summary>
    public void GetFunc(int resource, Type resourceType, string resourceAlert, Action<int> changeCallbackFunc)
    {
        var row = csvData!;
        // The pattern reads as "not -1, and at most 1". Limit 1 with dayLimit 0 gets the plain
        // question; limit -1, or limit 0 with dayLimit 3, gets the popup that asks for a number.
        if (resource < row.price)
            AlertUI.instance?.ShowAlert(resourceAlert);
        else if (row.limit is not -1 and <= 1 && row.dayLimit < 2)
            PopupConfirm.instance?.SetTitleItemAndDescAndPrice("이벤트 아이템 교환".LC(), "해당 상품으로 교환 하시겠습니까?".LC(), row.reward,
                row.price.ToStringLC("N0"), TextReward.IconOf(resourceType), false, TakeOne);
        else
            PopupShopConfirm.instance?.SetItemAndPrice(row, row.price, resource, resourceType, false, changeCallbackFunc);

        void TakeOne()
        {
            // Without a linked product there is no purchase to register, so the exchange follows
            // directly.
            if (string.IsNullOrEmpty(row.linkedShopId))
            {
                changeCallbackFunc(1);
                return;
            }
            PopupWaitPanel.instance?.SetOn();
            // Blocks a second press while the purchase is under way. The exchange sets the button
            // again through RefreshSoldOut; the other callback gives it back unless the offer is
            // sold out.
            SetButtonInteractables(false);
            ShopItem.PurchaseProduct(row.linkedShopId, 1, () => changeCallbackFunc(1), () => SetButtonInteractables(!IsSoldOut()));
        }
    }

    public void ChangeByEventCoin(int count) => Change(count, "eventCoin", "이벤트 코인");
    public void ChangeByMoonTicket(int count) => Change(count, "moonTicket", "별 주머니");

    void Change(int count, string currency, string word)
    {
        var (row, spent) = (csvData!, count * csvData!.price);
        // Checked again because the balance may have changed between the opening of the popup and
        // its confirmation.
        if (Player.userInfo.GetIntValue(currency) < spent)
            return;

        // Spent before the reward is given, so the log receives what is left. Three at a price of
        // 50 are logged with a change of -150.
        var left = Player.Spend(currency, spent);
        Exchange(row.reward, count, rewards, "이벤트 아이템 교환", "이벤트 아이템 교환 {0}회",
            reward => Player.GetReward(reward, "이벤트", "타입", "교환", GetRewardKoStr(row), resourceType: word, resource: left, resourceDelta: -spent));
        RefreshNotice();
        RefreshSoldOut();
    }

    /// <summary>Gives that reward so many times over, shows it and saves.</summary>
    internal static void Exchange(QELReward reward, int count, List<QELReward> rewards, string title, string manyTitle, Action<QELReward> give)
    {
        // The multiplied amounts go into a new object; multiplying the offer's own reward would
        // make the next exchange start from the larger amount.
        var given = new QELReward(reward);
        given.amount *= count;
        given.doubleAmount *= count;
        // The caller's list is reused, so it holds the latest exchange and not a history.
        rewards.Clear();
        rewards.Add(given);
        give(given);
        PopupReward.instance?.SetRewards(rewards, "", count == 1 ? title.LC() : LocalizeString.Format(manyTitle.LC(), count));
        // Saved last, so that both the payment and the reward are in the saved state.
        GameSaveDataManager.instance.SaveToServerNow(false);
    }

    public void SetButtonInteractables(bool interactable) => buttonGet.SetInteractableExt(interactable);

    static string NameOf(ChangeEventCsvData row) => GetRewardKoStr(row) ?? QELReward.GetShopRewardName(row.rewardType);
}
