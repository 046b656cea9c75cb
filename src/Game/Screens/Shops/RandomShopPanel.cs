/*
 * Runs the random shop: shows the drawn offers, sells them and redraws them. The player's
 * randomShopIdxs is the shared state, written by Draw and read by Offer, so a draw must exist
 * before RefreshItems runs. OnStartGame shows a saved draw or makes the first one, and the
 * attendance event makes a new one. A reset by advertisement goes from OnClickReset through
 * ShopItem.WatchAd to BuyReset and then ResetItems. Purchases go through ShopItem.PurchaseProduct,
 * whose success callback takes the price and gives the reward.
 */
namespace Orvantis.Game;

/// <summary>Six slots with offers of chance: others every day, or after an advertisement.</summary>
public sealed partial class RandomShopPanel : Component
{
    public Button buttonReset;
    public NoticeChild noticeAdReset;
    public Label textResetTime;
    public NoticeObject noticeObject;
    public RandomShopItem[] randomShopItems = [];
    public ShopCsvData resetCsvData;

    static User Player => User.instance;

    public override void OnCreate()
    {
        resetCsvData = ShopCsvData.dict["random_shop"];
        // The loop variable is new in each turn, so each handler keeps the index of its own slot.
        foreach (var (i, slot) in randomShopItems.Index())
            slot.buttonBuy.Clicked.Add(() => OnClickBuy(i));
        buttonReset.Clicked.Add(OnClickReset);
        Player.eventAttendance += ResetItems;
        Player.eventStartGame += OnStartGame;
        // A panel created after the start may have missed the event, so the handler is called
        // directly.
        if (Player.started)
            OnStartGame();
    }

    public override void OnEnable()
    {
        // The panel can be enabled before there is a user or a draw; it then waits for
        // OnStartGame.
        if (Player?.userInfo?.randomShopIdxs is { Length: > 0 })
            RefreshItems();
    }

    void OnStartGame()
    {
        if (Player.userInfo.randomShopIdxs is { Length: > 0 })
            RefreshItems();
        else
            ResetItems();
    }

    RandomShopInfo Offer(int slot) => randomRewardsList[slot][Player.userInfo.randomShopIdxs[slot]];

    /// <summary>
    /// A dayLimit below 1 means no limit, so such an offer does not count as bought. With a limit
    /// of 1, one purchase in the period is enough. The offer's productId must have a row in
    /// ShopCsvData.
    /// </summary>
    static bool IsBought(RandomShopInfo offer) =>
        ShopCsvData.dict[offer.productId].dayLimit is >= 1 and var limit && Player.GetPeriodProduct(offer.productId) >= limit;

    public void ResetItems() => ServerGate.Pass(SetButtonInteractables, "랜덤상점 인터넷 연결 실패.", () =>
    {
        // The draw comes first, because RefreshItems reads the indexes it writes.
        Draw();
        RefreshItems();
    });

    public void RefreshItems()
    {
        for (var i = 0; i < randomShopItems.Length; i++)
            randomShopItems[i].Show(Offer(i), IsBought(Offer(i)));

        // A negative count is treated as no use, so the text does not fall below 0.
        var used = Math.Max(0, Player.GetPeriodProduct(resetCsvData.productId));
        textResetTime.Text = LocalizeString.Format("일일 {0}/{1}회".LC(), used, resetCsvData.dayLimit);
        buttonReset.Interactable = used < resetCsvData.dayLimit;
        noticeAdReset.SetNotice(used < resetCsvData.dayLimit);
    }

    public void SetButtonInteractables(bool value)
    {
        buttonReset.Interactable = value;
        foreach (var slot in randomShopItems)
            slot.buttonBuy.Interactable = value;
    }

    public void OnClickBuy(int idx)
    {
        var offer = Offer(idx);
        // The limit is checked before the price, so a bought offer is refused as such even when
        // the gems are short. A free one skips the confirmation.
        if (IsBought(offer))
            AlertUI.instance?.ShowAlert("더 이상 구입할 수 없습니다.".LC(), 3);
        else if (offer.price > Player.userInfo.allDia)
            AlertUI.instance?.ShowAlert("보석이 부족합니다.".LC(), 3);
        else if (offer.price == 0)
            Buy(offer);
        else
            PopupConfirm.instance?.SetTitleItemAndDescAndPrice("상품 구입".LC(), LocalizeString.Format("{0}\n구입 하시겠습니까?".LC(), RandomShopItem.NameOf(offer)),
                offer.reward, offer.price.ToStringLC("N0"), TextReward.IconOf(QELReward.Type.dia), confirmFunc: () => Buy(offer));
    }

    void Buy(RandomShopInfo offer)
    {
        // PurchaseProduct switches the wait panel off again when the answer or an error arrives.
        PopupWaitPanel.instance?.SetOn();
        PurchaseProduct(offer.productId, offer.reward, offer.price, RandomShopItem.NameOf(offer));
    }

    /// <param name="finalCallback">Once it is bought.</param>
    public void PurchaseProduct(string productId, QELReward reward, int price, string productName, Action? finalCallback = null) =>
        ShopItem.PurchaseProduct(productId, 1, () =>
        {
            // ShopItem.Receive pays and gives by itself for products whose row lists rewards. Here
            // price and reward come from the drawn offer, so a row with rewards would charge and
            // give twice.
            var got = new QELReward(reward);
            Player.userInfo.SubtractDia(price, "상점", "랜덤", "구입", productName);
            Player.GetReward(got, "상점", "랜덤", "구입", productName);
            PopupReward.instance?.SetRewards([got], "", "상품 구입".LC());
            Player.AddQuestCount(QuestCsvData.Mission.buyRandom, 1, null);
            GameSaveDataManager.instance.SaveToServerNow(false);
            // Runs after the purchase has been counted, so the slot now shows as bought.
            RefreshItems();
            finalCallback?.Invoke();
        });

    public void OnClickReset()
    {
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
        ShopItem.WatchAd(resetCsvData.productId, BuyReset);
    }

    public void RewardAdResultCallback(bool result) => ShopItem.TakeAdResult(result, BuyReset);

    /// <summary>
    /// The count of 0 marks a purchase paid by an advertisement; the purchase of the reset product
    /// still counts as one use towards its dayLimit.
    /// </summary>
    void BuyReset() => ShopItem.PurchaseProduct(resetCsvData.productId, 0, () =>
    {
        Player.ResetRandomShopItems();
        ResetItems();
    });
}
