/*
 * Asks for a quantity and carries out the confirmed purchase, vote or exchange. Each
 * SetItemAndPrice overload works out how many are still allowed and ends in Ask, which resets the
 * shared state and opens the popup. The slider then changes count, and RefreshCountAndPrice writes
 * the totals. On confirmation a product is first bought through ShopItem, while votes and plain
 * exchanges go straight to the callback.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>Asks how many: a slider from one to what limits and balance allow.</summary>
public sealed partial class PopupShopConfirm : BaseFrame
{
    /// <summary>
    /// Also a real ceiling: a product without limits still offers at most 999 at a time. Item
    /// exchanges pass int.MaxValue instead and are bounded by the balance alone.
    /// </summary>
    const int NoLimit = 999;

    [Manager]
    public static PopupShopConfirm? instance;

    public Label textTitle, textDesc, textPrice, textPriceTitle, textSliderTitle, textCount;
    public Slider sliderCount;
    public Item item;
    public Image imagePriceIcon;
    public Action<int>? confirmFunc;
    public int count = 1, baseItemCount = 1, basePrice = 1;

    /// <summary>Bought before the callback runs.</summary>
    string productId = "";
    /// <summary>
    /// Upper end of the slider, at least 1.
    /// </summary>
    int most = 1;

    static User Player => User.instance;

    public override void OnCreate()
    {
        RefreshSetup();
        sliderCount.Changed.Add(OnChangeCount);
    }

    /// <summary>A product for mileage or guild coins.</summary>
    public void SetItemAndPrice(ShopCsvData csvData, string desc, int price, Sprite? spritePriceIcon, bool useCloseConfirm, Action<int>? confirmFunc = null)
    {
        // A negative count is taken as nothing bought. The same count is taken off each limit that
        // is set, and the smallest rest wins: a day limit of 5, no weekly and a monthly one of 20
        // with 2 bought leave 3, 999 and 18, so 3.
        var bought = Math.Max(0, Player.GetPeriodProduct(csvData.productId));
        var left = new[] { csvData.dayLimit, csvData.weeklyLimit, csvData.monthlyLimit }.Min(limit => limit > 0 ? limit - bought : NoLimit);
        productId = csvData.productId;
        (textTitle.Text, textDesc.Text) = ("상품 구입".LC(), desc);
        (textSliderTitle.Text, textPriceTitle.Text) = ("구입 개수 조절".LC(), "구입".LC());
        Ask(csvData.rewards.FirstOrDefault(), price, (int)ShopItem.Balance(csvData.priceType).Amount, left, spritePriceIcon, useCloseConfirm, confirmFunc);
    }

    /// <summary>An exchange of an event.</summary>
    public void SetItemAndPrice(ChangeEventCsvData csvData, int price, int resource, Type resourceType, bool useCloseConfirm, Action<int> confirmFunc)
    {
        productId = csvData.linkedShopId;
        // A limit of -1 is endless, and 0 hands the decision to the day limit. One of the two
        // results is therefore 0, and the larger one counts: limit 10 with 4 bought gives 6; limit
        // 0 with a day limit of 3 and 1 bought gives 2.
        var total = csvData.limit switch { -1 => NoLimit, 0 => 0, var limit => limit - Player.GetPurchasedProductCount(productId) };
        var today = csvData.limit != 0 ? 0 : csvData.dayLimit < 1 ? NoLimit : csvData.dayLimit - Math.Max(0, Player.GetPeriodProduct(productId));
        AskToExchange("이벤트 아이템 교환", csvData.reward, price, resource, Math.Max(total, today), TextReward.IconOf(resourceType), useCloseConfirm, confirmFunc);
    }

    /// <summary>Votes for a bonus of the guild.</summary>
    public void SetItemAndPrice(GuildBonusCsvData csvData, string desc, int price, Sprite? spritePriceIcon, bool useCloseConfirm, Action<int> confirmFunc)
    {
        productId = "";
        (textTitle.Text, textDesc.Text) = ("길드 혜택 투표".LC(), desc);
        (textSliderTitle.Text, textPriceTitle.Text) = ("투표 개수 조절".LC(), "투표".LC());
        // Missing guild data or a missing entry counts as no votes so far.
        var votes = Player.guildInfo?.buffs?.ElementAtOrDefault(csvData.idx) ?? 0;
        Ask(null, price, Player.userInfo.guildCoin, Player.GetGuildBuffMaxCount(csvData.idx) - votes, spritePriceIcon, useCloseConfirm, confirmFunc);
    }

    /// <summary>Items for other items.</summary>
    public void SetItemAndPrice(
        QELReward reward, int price, int resource, Type resourceType, string resourceId, bool useCloseConfirm, Action<int> confirmFunc)
    {
        productId = "";
        var icon = resourceType == Type.equipment
            ? CharacterIconSystem.GetEquipmentIcon(EquipmentCsvData.dict[resourceId].icon) : TextReward.IconOf(resourceType);
        AskToExchange("아이템 교환", reward, price, resource, int.MaxValue, icon, useCloseConfirm, confirmFunc);
    }

    void AskToExchange(string title, QELReward reward, int price, int resource, int left, Sprite? icon, bool useCloseConfirm, Action<int> confirmFunc)
    {
        (textTitle.Text, textDesc.Text) = (title.LC(), "");
        (textSliderTitle.Text, textPriceTitle.Text) = ("교환 개수 조절".LC(), "교환".LC());
        Ask(reward, price, resource, left, icon, useCloseConfirm, confirmFunc);
    }

    void Ask(QELReward? reward, int price, int balance, int left, Sprite? icon, bool useCloseConfirm, Action<int>? confirmFunc)
    {
        (basePrice, baseItemCount, count) = (Math.Max(1, price), reward?.amount ?? 1, 1);
        // With a balance of 250, a price of 100 and 5 left, the slider goes up to 2. The result is
        // raised to 1 even when limit or balance allows none. The price was raised to at least 1
        // above, so the division cannot fail on zero.
        most = Math.Max(1, Math.Min(left, balance / basePrice));
        item.SetReward(reward, "");
        item.SceneObject.Parent!.Active = reward is not null; // votes bring nothing to show
        imagePriceIcon.Sprite = icon;
        this.confirmFunc = confirmFunc;
        // Set silently so that OnChangeCount does not run. With a single choice the slider stands
        // at its full end.
        sliderCount.SetSilently(most == 1 ? 1 : 0);
        RefreshCountAndPrice();
        // The last purchase may have closed the popup with its buttons still disabled.
        SetButtonsInteractable(true);
        SetOn(useCloseConfirm);
    }

    public void OnChangeCount(float value)
    {
        // The fraction is cut off, so the highest count comes only at the very end. With most at
        // 5, 0.5 gives 3, 0.99 gives 4 and 1 gives 5.
        count = 1 + (int)(Math.Clamp((double)value, 0, 1) * (most - 1));
        RefreshCountAndPrice();
    }

    public void RefreshCountAndPrice()
    {
        textCount.Text = $"x{count.ToStringLC("N0")}";
        // Multiplied as double, because 999 times an amount of 3,000,000 would overflow an int.
        item.textCount.Text = ((double)count * baseItemCount).ToStringLC("N0");
        buttonConfirm!.Need<PriceLook>().Show(((double)count * basePrice).ToStringLC("N0"), true);
    }

    public override void OnClickConfirm()
    {
        // Until the answer the slider still moves, and the popup may be closed.
        var (confirmed, chosen) = (confirmFunc, count);
        // Without a product id there is no purchase to wait for.
        if (productId.Length == 0)
        {
            Finish();
            return;
        }
        // Keeps a second click from buying again while the answer is awaited; a failure enables
        // the buttons for another try.
        SetButtonsInteractable(false);
        ShopItem.PurchaseProduct(productId, chosen, Finish, () => SetButtonsInteractable(true));

        // SetOff clears confirmFunc, so the callback runs from the copy taken at the click, with
        // the count that was bought. The popup is closed first, so the callback can open it anew
        // without having it shut again.
        void Finish()
        {
            SetOff(false);
            confirmed?.Invoke(chosen);
        }
    }

    public override void SetOff(bool useCloseConfirm)
    {
        base.SetOff(useCloseConfirm);
        confirmFunc = null;
    }

    public static SceneObject Build()
    {
        var popup = new PopupShopConfirm();
        var confirm = PriceButton(out popup.buttonConfirm, out popup.textPrice, "", height: 80);
        // The price button brings its own title and icon; they are found by name, so these paths
        // must match what PriceButton builds.
        popup.textPriceTitle = confirm.Find("TextPriceTitle")!.Need<Label>();
        popup.imagePriceIcon = confirm.Find("Price/ImagePriceIcon")!.Need<Image>();
        return Popup("PopupShopConfirm", popup, out popup.textTitle, "상품 구입", 480,
            Column(432,
                Row(new UiRect { Size = new(432, 96) }, Cell(out popup.item, 96)).Centered(),
                Text(out popup.textDesc, 18, align: Align.Center, ink: true),
                Text(out popup.textSliderTitle, 15, Palette.Second, Align.Center),
                Slider(out popup.sliderCount, 432),
                Text(out popup.textCount, 20, Palette.Value, Align.Center, ink: true)),
            Button(out popup.buttonCancel, "취소", height: 80), confirm);
    }
}
