/*
 * Shows the level, the prices and the running clock of the liberation upgrade, and lets the player
 * start a run or pay to end it. User events ask for a redraw through RefreshInfo, which sets the
 * badges at once and leaves Draw for later. OnLateFrame also rewrites the time texts each frame,
 * because time passes without an event. The key "liberation" among the user's dates decides
 * between the start buttons and the complete-now button. Interactable is shared by the rest period
 * and by a completion under way.
 */
namespace Orvantis.Game;

/// <summary>A level that takes its time: its start is paid with stones, and computer parts end the wait at once.</summary>
public sealed partial class CharacterLiberationPanel : DrawnLate, ILocalNotiSource
{
    /// <summary>
    /// Kinds 1 and 2 need this level and the user's liberationExtend flag; kind 0 needs neither.
    /// </summary>
    const int LongRunsFrom = 8;
    /// <summary>
    /// How long all buttons stay locked after Draw swaps them, measured on Clock.RealNow.
    /// </summary>
    const float Rest = 0.45f;

    /// <summary>By kind: a normal run, one of 12 hours, one of 24.</summary>
    static readonly double[] priceRates = [1, GameConst.Liberation12PriceRate, GameConst.Liberation24PriceRate];
    /// <summary>
    /// Seconds, by the same index as priceRates: 12 * 3600 is 43,200. A kind added to one array
    /// needs an entry in the other, as OnCreate walks both by button index.
    /// </summary>
    static readonly int[] runTimes = [(int)GameConst.LiberationMaxTime, 12 * 3600, 24 * 3600];

    public Label textLevel, textRemainTimeTitle, textRemainTime, textCompleteNowPrice;
    /// <summary>
    /// Sized by priceRates but filled from outside; each slot must be set before OnCreate, which
    /// indexes them.
    /// </summary>
    public readonly Label[] textPrices = new Label[priceRates.Length], textRunTimes = new Label[priceRates.Length];
    public readonly Button[] buttonLiberations = new Button[priceRates.Length];
    public readonly SceneObject[] iconNoticeButtons = new SceneObject[priceRates.Length];
    public Button buttonCompleteNow;
    public MainStatsPreview preview;
    public Image gaugeLiberationRemainTime;
    public SceneObject objectTimeGauge, characterImgObj;

    /// <summary>Light while a run goes on, and at its end.</summary>
    public SceneObject fxStartAndIng, fxComplete;
    public NoticeChild noticeChild;
    /// <summary>
    /// Zero means that no rest is pending.
    /// </summary>
    double restsUntil;
    public CharacterUpgradeCsvData csvData;

    static UserInfo Record => User.instance.userInfo;
    static bool IsRunning => Record.myDateTimes.ContainsKey("liberation");
    int Level => Record.GetUpgrade(csvData.uniqueId);
    /// <summary>
    /// Half the unit times the normal start price, paid from cpu and not from powerCoin.
    /// </summary>
    double CompleteNowPrice => User.instance.GetLiberationCompleteNowPriceUnit() * 0.5 * csvData.GetPrice(0);

    public override void OnCreate()
    {
        csvData = CharacterUpgradeCsvData.dict["liberation"];
        for (var i = 0; i < buttonLiberations.Length; i++)
        {
            // A for loop has one variable for all its closures; without this copy each of the
            // three buttons would pass 3 instead of its own kind.
            var kind = i;
            buttonLiberations[i].Clicked.Add(() => OnClickLiberation(kind));
            textRunTimes[i].Text = TimeHelper.GetTimeLocalStringHourSimple(runTimes[i]);
        }
        buttonCompleteNow.Clicked.Add(OnClickCompleteNow);

        var user = User.instance;
        user.EventUpdateUserInfoDouble += OnChangeMaterial;
        user.eventChangeUpgrade += OnChangeUpgrade;
        user.eventChangeMyDateTimes += OnChangeMyDateTimes;
        user.eventPreCompleteLiberation += OnPreCompleteLiberation;
        user.eventFailCompleteLiberation += LetGoOn;
        user.eventCompleteLiberation += OnCompleteLiberation;
        user.eventChangeRemoteConfig += RefreshInfo;
        user.eventStartGame += RefreshInfo;
        RefreshInfo();
    }

    public override void OnEnable() => RefreshInfo();

    /// <summary>
    /// The base call comes first, so a rest that Draw begins in this frame is already set when it
    /// is tested below.
    /// </summary>
    public override void OnLateFrame()
    {
        base.OnLateFrame();
        RefreshTimeInfo();
        if (restsUntil <= 0 || Clock.RealNow < restsUntil)
            return;

        // Cleared so that the buttons are released once. Releasing them each frame would undo the
        // lock from OnPreCompleteLiberation.
        restsUntil = 0;
        SetButtonsInteractable(true);
    }

    /// <summary>The badge changes at once, the rest at the end of the frame.</summary>
    public override void RefreshInfo()
    {
        base.RefreshInfo();
        RefreshNotice();
    }

    /// <summary>A badge stands only on a button that is there.</summary>
    public void RefreshNotice()
    {
        // Until the game has started the badges keep the state they have.
        if (User.instance is not { started: true })
            return;

        var lit = false;
        // The operator |= does not short-circuit, so each icon is written even after an earlier
        // one has lit the badge.
        for (var kind = 0; kind < iconNoticeButtons.Length; kind++)
            lit |= iconNoticeButtons[kind].Active = IsOffered(kind) && PriceOf(kind) <= Record.powerCoin;
        noticeChild.SetNotice(lit);
    }

    public void SetButtonsInteractable(bool value)
    {
        foreach (var button in buttonLiberations)
            button.Interactable = value;
        buttonCompleteNow.Interactable = value;
    }

    /// <summary>
    /// At level 7 only the normal run is offered; at level 8 with liberationExtend all three are,
    /// and none while a run goes on.
    /// </summary>
    bool IsOffered(int kind) => !IsRunning && (kind == 0 || User.instance.liberationExtend && Level >= LongRunsFrom);
    /// <summary>
    /// Long runs cost the normal price times their rate, rounded down: a price of 101 at a rate of
    /// 1.5 would give 151. The normal price is left unrounded.
    /// </summary>
    double PriceOf(int kind) => kind == 0 ? csvData.GetPrice(0) : Math.Floor(csvData.GetPrice(0) * priceRates[kind]);

    protected override void Draw()
    {
        textLevel.Text = LocalizeString.Format("해탈 Lv.{0}".LC(), Level);
        preview.Show(csvData.value);
        for (var kind = 0; kind < buttonLiberations.Length; kind++)
        {
            var price = PriceOf(kind);
            buttonLiberations[kind].SceneObject.Active = IsOffered(kind);
            buttonLiberations[kind].Need<PriceLook>().Show(NumberHelper.GetNumString(price), price <= Record.powerCoin, leads: kind == 0);
        }
        // The button's own active state serves as memory of the last drawn run state. If it agrees
        // with IsRunning nothing was swapped, and no rest is due.
        if (buttonCompleteNow.SceneObject.Active == IsRunning)
            return;

        // Another button that costs has come under the finger.
        buttonCompleteNow.SceneObject.Active = fxStartAndIng.Active = IsRunning;
        SetButtonsInteractable(false);
        // OnLateFrame lifts the lock once this moment has passed.
        restsUntil = Clock.RealNow + Rest;
    }

    void RefreshTimeInfo()
    {
        var isRunning = IsRunning;
        var remain = User.instance.GetLiberationRemainTime();
        objectTimeGauge.Active = isRunning;
        textRemainTimeTitle.Text = (isRunning ? "남은 시간" : "소요 시간").LC();
        if (!isRunning)
        {
            // A full remaining time is shown in the simple hour form, a shorter one exactly, with
            // the fraction of a second cut off.
            textRunTimes[0].Text = remain >= GameConst.LiberationMaxTime
                ? TimeHelper.GetTimeLocalStringHourSimple(runTimes[0]) : TimeHelper.GetTimeLocalString((int)remain);
            return;
        }

        textRemainTime.Text = TimeHelper.GetTimeLocalString((int)remain);
        gaugeLiberationRemainTime.Fill = User.instance.GetLiberationRemainRate();
        // Done here and not in Draw, so that the price unit and the player's cpu are read anew
        // each frame.
        buttonCompleteNow.Need<PriceLook>().Show(NumberHelper.GetNumString(CompleteNowPrice), CompleteNowPrice <= Record.cpu);
    }

    void OnChangeMaterial(string key, double value)
    {
        // Changes of cpu need no redraw, as RefreshTimeInfo reads it while a run goes on.
        if (key == "powerCoin")
            RefreshInfo();
    }

    void OnChangeUpgrade(string uniqueId, int level)
    {
        if (uniqueId == csvData.uniqueId)
            RefreshInfo();
    }

    void OnChangeMyDateTimes(string key)
    {
        if (key == "liberation")
            RefreshInfo();
    }

    /// <summary>
    /// Locks the buttons while the completion is pending; success and failure both end in LetGoOn,
    /// which unlocks them.
    /// </summary>
    void OnPreCompleteLiberation() => SetButtonsInteractable(false);

    void OnCompleteLiberation()
    {
        preview.CountUp();
        LetGoOn();
        ShowCompleteAni();
    }

    /// <summary>
    /// If the run state has switched, the redraw asked for here locks the buttons again for the
    /// length of Rest.
    /// </summary>
    void LetGoOn()
    {
        SetButtonsInteractable(true);
        RefreshInfo();
    }
}
