/*
 * Sells turns of the wheel for tickets or for a watched advertisement. Both ways end in Start,
 * which takes the fee, lets the wheel draw and give the rewards, locks the buttons and then sets
 * the wheel moving; the wheel's finished callback unlocks them. User events keep tickets, dates
 * and the daily count current, while the waiting time of the advertisement is checked in each
 * frame. The texts and notices are filled once the player has started, be that before or after
 * OnCreate.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>The wheel of an event: tickets turn it, and now and then an advertisement.</summary>
public sealed partial class RoulettePanel : Component
{
    const int TurnsByAd = 30;

    /// <summary>
    /// Position is the slot on the wheel, and the wheel turns 45 degrees for each, so there have to
    /// be eight. The rates add up to 1 and are summed in this order for a draw: 0.09 passes 0.03
    /// and 0.05 but lies below 0.10, so it wins the third entry.
    /// </summary>
    static readonly (QELReward, float)[] slots =
    [
        (new(Type.equipment, 1, "treasureBox_36"), 0.03f),
        (new(Type.dia, 300), 0.02f),
        (new(Type.dia, 200), 0.05f),
        (new(Type.dia, 100), 0.05f),
        (new(Type.equipment, 300, "Journal"), 0.15f),
        (new(Type.equipment, 500, "Journal"), 0.20f),
        (new(Type.equipment, 500, "NanoA"), 0.20f),
        (new(Type.equipment, 700, "NanoA"), 0.30f),
    ];

    public RewardWheel wheel;
    public Label textRouletteTicket, textDate, textAdDayNum, textAdRemainTime;
    public Button buttonGotoCostume, buttonStart1, buttonStart5, buttonStart30, buttonAdStart30;
    public SceneObject darkCoverAd30;
    public NoticeChild noticeStart1, noticeStart5, noticeStart30, noticeAdStart30;
    public ShopCsvData adShopCsvData;

    /// <summary>Last shown waiting time in whole seconds.</summary>
    public int prevAdTime = -99;

    readonly FrameLock frame = new();

    static User Player => User.instance;
    static bool IsRunning => Player.IsServerEvent(ServerEvent.Type.roulette);

    public override void OnCreate()
    {
        // Has to be set before OnServerEvents can run, since the refreshing of the advertisement
        // reads it.
        adShopCsvData = ShopCsvData.dict["roulette_ad"];
        wheel.finished = () => SetButtonInteractables(true);
        buttonGotoCostume.Clicked.Add(OnClickGotoCostume);
        buttonAdStart30.Clicked.Add(OnClickAdStart30);
        buttonStart1.Clicked.Add(OnClickStart1);
        buttonStart5.Clicked.Add(OnClickStart5);
        buttonStart30.Clicked.Add(OnClickStart30);
        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        Player.eventChangeServerEvent += OnServerEvents;
        Player.EventPurchaseProduct += OnPurchaseProduct;
        Player.eventAttendance += RefreshAdDayNum;
        Player.eventStartGame += OnServerEvents;
        // If the game started before this panel was made, eventStartGame has already passed, so
        // the first filling is done by hand.
        if (Player.started)
            OnServerEvents();
    }

    public override void OnEnable()
    {
        if (Player is { started: true })
            RefreshAdDayNum();
    }

    public override void OnFrame()
    {
        if (Player is { started: true })
            RefreshAdTime();
    }

    public void OnUpdateUserInfoInt(string key, int value)
    {
        if (key != "rouletteTicket")
            return;

        textRouletteTicket.Text = value.ToStringLC("N0");
        // A notice needs both enough tickets and a running event. With 7 tickets the buttons for 1
        // and 5 light up, and Lead puts the one for 5 in front.
        noticeStart1.SetNotice(value > 0 && IsRunning);
        noticeStart5.SetNotice(value > 4 && IsRunning);
        noticeStart30.SetNotice(value > 29 && IsRunning);
        TurnButton.Lead(value, (buttonStart30, 30), (buttonStart5, 5), (buttonStart1, 1));
    }

    /// <summary>A new season, or the sign-in: everything may have changed.</summary>
    public void OnServerEvents()
    {
        // Without dates the old text stays.
        if (EventDates.Of(ServerEvent.Type.roulette) is { } dates)
            textDate.Text = dates;
        // Called by hand because the notices depend on IsRunning too, which can change while the
        // tickets do not.
        OnUpdateUserInfoInt("rouletteTicket", Player.userInfo.rouletteTicket);
        RefreshAdDayNum();
        prevAdTime = -99;
        RefreshAdTime();
    }

    public void OnPurchaseProduct(string? productId, int count)
    {
        if (productId == adShopCsvData.productId)
            RefreshAdDayNum();
    }

    public void RefreshAdDayNum()
    {
        textAdDayNum.Text = LocalizeString.Format("일일 {0}/{1}회".LC(), Math.Max(0, Player.GetPeriodProduct(adShopCsvData.productId)), adShopCsvData.dayLimit);
        // Makes the next RefreshAdTime run to its end. The notice depends on the daily count, and
        // that can change while the seconds left stay the same.
        prevAdTime = -99;
    }

    public void RefreshAdTime()
    {
        var left = (int)Player.GetRemainSeconds(adShopCsvData.productId, GameConst.RouletteAdTime);
        // Runs in each frame, but goes on only when the whole seconds differ from those last
        // shown.
        if (left == prevAdTime)
            return;

        prevAdTime = left;
        var isDue = left < 1;
        buttonAdStart30.Enabled = isDue;
        darkCoverAd30.Active = textAdRemainTime.SceneObject.Active = !isDue;
        if (!isDue)
            textAdRemainTime.Text = LocalizeString.Format("남은 시간 {0}".LC(), TimeHelper.GetTimeString(left));
        noticeAdStart30.SetNotice(isDue && IsRunning && Player.GetPeriodProduct(adShopCsvData.productId) < adShopCsvData.dayLimit);
    }

    public void OnClickStart1() => OnClickStart(1);
    public void OnClickStart5() => OnClickStart(5);
    public void OnClickStart30() => OnClickStart(30);

    /// <summary>
    /// One ticket pays one turn, so count serves as the fee as well. The last function gives the
    /// reason for a refusal, or null when the tickets suffice.
    /// </summary>
    public void OnClickStart(int count) =>
        ServerGate.Pass(SetButtonInteractables, "룰렛 인터넷 연결 실패.", () => Start(count, count),
            () => Player.userInfo.rouletteTicket < count ? "룰렛 티켓이 부족합니다." : null);

    public void OnClickAdStart30()
    {
        if (Player.GetRemainSeconds(adShopCsvData.productId, GameConst.RouletteAdTime) > 0)
            AlertUI.instance?.ShowAlert("광고를 보려면 시간이 더 지나야 합니다.".LC());
        else
            ShopItem.WatchAd(adShopCsvData.productId, GameConst.RouletteAdTime, TurnByAd);
    }

    public void StartRouletteByAd(bool watched) => ShopItem.TakeAdResult(watched, TurnByAd);

    /// <summary>
    /// The time is stamped only in the callback of the purchase, under the product that
    /// RefreshAdTime asks about, so the new wait is counted from there. The turns themselves cost
    /// no tickets.
    /// </summary>
    void TurnByAd() => ShopItem.PurchaseProduct(adShopCsvData.productId, 0, () =>
    {
        Player.SetMyDateTime(adShopCsvData.productId, Player.modServerTime);
        Start(TurnsByAd, 0);
    });

    void Start(int count, int fee)
    {
        // Taken before GetRewards, which ends by saving to the server, so that the save comes
        // after both the fee and the rewards.
        if (fee > 0)
            Player.Spend(nameof(UserInfo.rouletteTicket), fee);
        User.Note("이벤트", "룰렛", fee > 0 ? "사용" : "광고", LocalizeString.Format("{0}회", count), "룰렛 티켓", Player.userInfo.rouletteTicket, -fee);
        wheel.GetRewards(count, "룰렛");
        // Must come before the wheel starts. If the screen was closed meanwhile,
        // StartRouletteWithResult calls finished at once, and a lock set after that would never be
        // lifted by this turn.
        SetButtonInteractables(false);
        wheel.StartRouletteWithResult();
        Player.AddQuestCount(QuestCsvData.Mission.roulette, count, null);
    }

    public void OnClickGotoCostume() => GotoUtil.Instance?.Goto_InventoryFrame_Box();

    /// <summary>
    /// Used by ServerGate.Pass, by Start and by the wheel's end; buttons and frame lock always
    /// change together.
    /// </summary>
    public void SetButtonInteractables(bool on)
    {
        foreach (var button in new[] { buttonStart1, buttonStart5, buttonStart30, buttonAdStart30 })
            button.SetInteractableExt(on);
        frame.Set(SceneObject, on);
    }
}
