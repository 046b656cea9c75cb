/*
 * Shows one of two kinds of quantum jump: its level, odds, prices and, for the first kind, a gauge
 * of points. OnCreate picks the data row by the name of jumpType and subscribes to changes of
 * numbers and upgrades, which lead back to RefreshInfo for the texts and the badge. The odds
 * depend on the level minus the count of failures and paid raises. Both kinds share canTryQuantum,
 * which OnLateFrame turns into the state of the buttons.
 */
namespace Orvantis.Game;

/// <summary>A level by luck: every failure betters the odds, and so do stones. The second kind opens late.</summary>
public sealed partial class CharacterQuantumJumpPanel : DrawnLate
{
    /// <summary>
    /// The names are data keys: OnCreate looks up the row by ToString(), and IsOpen reads the first
    /// kind's level by nameof. Renaming a member breaks both.
    /// </summary>
    public enum JumpType { quantumJump, quantumJump2 }

    /// <summary>Of both kinds: one jump at a time.</summary>
    public static bool canTryQuantum = true;

    /// <summary>
    /// Must be set before OnCreate, which chooses csvData by it.
    /// </summary>
    public JumpType jumpType;
    public Label textLevel, textPrice, textRateUpPrice, textQuantumJumpRate;
    public MainStatsPreview preview;
    public Button buttonQuantumJump, buttonRateUp;

    /// <summary>Held, it tries until a jump succeeds, slowly enough to see each outcome.</summary>
    public readonly LongPressButton hold = new() { funcTick = 0.4f };

    public SceneObject iconNoticeButton, characterImgObj, baseFrame;
    public NoticeChild noticeChild;

    /// <summary>Light at each try, and at a success.</summary>
    public SceneObject fxTry, fxSuccess;

    /// <summary>Over what is not open yet; the points belong to the first kind.</summary>
    public SceneObject? objectLock, objectLockForQuantumPoint;
    public Label? textQuantumPoint;
    public Image? imageGaugeQuantumPoint;
    public CharacterUpgradeCsvData csvData;

    static UserInfo Record => User.instance.userInfo;
    bool IsFirst => jumpType == JumpType.quantumJump;
    int Level => Record.GetUpgrade(csvData.uniqueId);
    /// <summary>
    /// Failures and paid raises since the last success; each kind has its own counter.
    /// </summary>
    int Count => IsFirst ? Record.quantumCount : Record.quantum2Count;
    bool IsMax => Level >= csvData.maxUpgrade;
    /// <summary>
    /// The second kind waits for the level of the first, not for its own.
    /// </summary>
    bool IsOpen => IsFirst || Record.GetUpgrade(nameof(JumpType.quantumJump)) >= GameConst.QuanumJump2UnlockLevel;

    [AtLoad]
    static void StaticInit() => canTryQuantum = true;

    public override void OnCreate()
    {
        // Comes before the subscriptions and RefreshInfo, since level, price and limit are all
        // read through csvData.
        csvData = CharacterUpgradeCsvData.dict[jumpType.ToString()];
        buttonQuantumJump.Clicked.Add(OnClickQuantumJump);
        buttonRateUp.Clicked.Add(OnClickRateUp);
        User.instance.EventUpdateUserInfoInt += OnChangeQuantumCount;
        User.instance.EventUpdateUserInfoDouble += OnChangeMaterial;
        User.instance.eventChangeUpgrade += OnChangeUpgrade;
        User.instance.eventStartGame += RefreshInfo;
        RefreshInfo();
    }

    /// <summary>
    /// The flag is static and would outlive the panel: left false by an attempt under way, it would
    /// keep the buttons of both kinds disabled.
    /// </summary>
    public override void OnDestroy() => canTryQuantum = true;

    public override void OnEnable() => RefreshInfo();

    public override void OnLateFrame()
    {
        base.OnLateFrame();
        // Set per frame because a change of canTryQuantum raises no event.
        buttonQuantumJump.Interactable = buttonRateUp.Interactable = canTryQuantum && !IsMax && IsOpen;
    }

    /// <summary>Enough of them make the next jump free and certain.</summary>
    public int GetMaxQuantumPoint() => Math.Max(GameConst.QuanumPointUnlockLevel, Level) * 100 - 5000;

    public bool IsMaxQuantumPoint() => IsFirst && Record.quantumPoint >= GetMaxQuantumPoint();
    /// <summary>
    /// Succeed takes a price of 0 as the sign that points were used, so full points must stay what
    /// makes it 0.
    /// </summary>
    public double GetQuantumJumpPrice() => IsMaxQuantumPoint() ? 0 : csvData.GetPrice(0);

    public float GetQuantumJumpRate()
    {
        // Held at 0 because the count can pass the level. Level 30 with a count of 4 gives 26
        // steps.
        var steps = Math.Max(0, Level - Count);
        // The second kind starts at 40% and keeps 99% of that per step: 10 steps give about 36.2%.
        // The first kind is certain with full points, then reads the table, and beyond its end
        // uses the formula: 50 steps would give about 15.6%.
        return !IsFirst ? MathF.Pow(0.99f, steps) * 0.4f
            : IsMaxQuantumPoint() ? 1
            : steps < GameConst.QuanumJumpRates.Length ? GameConst.QuanumJumpRates[steps]
            : MathF.Pow(0.98f, steps) * 0.4279f;
    }

    public override void RefreshInfo()
    {
        base.RefreshInfo();
        RefreshNotice();
    }

    public void RefreshNotice()
    {
        // Until the game has started there is nothing to compare; eventStartGame then calls
        // RefreshInfo again.
        if (User.instance is not { started: true })
            return;

        // Full points make the price 0, so the badge then lights without any energy to spend.
        iconNoticeButton.Active = GetQuantumJumpPrice() <= Record.quantum && !IsMax && IsOpen;
        noticeChild.SetNotice(iconNoticeButton.Active);
    }

    protected override void Draw()
    {
        var (level, isMax) = (Level, IsMax);
        textLevel.Text = $"{(IsFirst ? "퀀텀 점프" : "퀀텀 점프2").LC()}{(isMax ? "(Max)" : "")} Lv.{level}";
        preview.Show(isMax ? null : csvData.value);
        textQuantumJumpRate.Text = isMax ? "" : LocalizeString.Format("성공 확률 : {0}%".LC(), RateText(GetQuantumJumpRate()));
        if (objectLock != null)
            objectLock.Active = !IsOpen;
        DrawPoints(isMax);

        var (jump, rateUp) = (buttonQuantumJump.Need<PriceLook>(), buttonRateUp.Need<PriceLook>());
        // At the limit there is no next price, so both buttons show a dash and the price code
        // below is skipped.
        if (isMax)
        {
            jump.ShowDone("-");
            rateUp.ShowDone("-");
            return;
        }

        // The same sum as in OnClickRateUp; change both together, or the button shows a price that
        // is not the one charged.
        var price = csvData.GetPrice(0) * 2;
        jump.Show(NumberHelper.GetNumString(GetQuantumJumpPrice()), GetQuantumJumpPrice() <= Record.quantum);
        rateUp.Show(NumberHelper.GetNumString(price), price <= Record.powerCoin, leads: false);
    }

    void DrawPoints(bool isMax)
    {
        // A panel without the gauge has no points to draw. With the gauge, the lock and the text
        // must be there too.
        if (imageGaugeQuantumPoint == null)
            return;

        objectLockForQuantumPoint!.Active = Level < GameConst.QuanumPointUnlockLevel;
        // The cast keeps the fraction: 2500 of 5000 fills 0.5, where whole numbers would give 0.
        imageGaugeQuantumPoint.Fill = isMax ? 0 : Record.quantumPoint / (float)GetMaxQuantumPoint();
        textQuantumPoint!.Text = isMax ? "-" : $"{Record.quantumPoint}/{GetMaxQuantumPoint()}";
    }

    /// <summary>
    /// The limits apply to the fraction, the digits to the percentage: 0.25 gives 25.00, 0.0005
    /// gives 0.0500 and 0.00005 gives 0.00500. Small odds thus never read as plain zero at two
    /// digits.
    /// </summary>
    static string RateText(float rate) => (rate * 100).ToStringLC(rate switch { < 0.0001f => "N5", < 0.001f => "N4", < 0.01f => "N3", _ => "N2" });

    void OnChangeQuantumCount(string key, int value)
    {
        if (key is "quantumCount" or "quantumPoint" or "quantum2Count")
            RefreshInfo();
    }

    void OnChangeMaterial(string key, double value)
    {
        if (key is "quantum" or "powerCoin")
            RefreshInfo();
    }

    void OnChangeUpgrade(string uniqueId, int level)
    {
        // The second kind also listens to the first one's level, which decides whether it is open.
        if (uniqueId == csvData.uniqueId || uniqueId == nameof(JumpType.quantumJump))
            RefreshInfo();
    }
}
