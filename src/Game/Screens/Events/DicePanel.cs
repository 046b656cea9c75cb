/*
 * Holds the state of the dice event and keeps its display in step with the player's record.
 * OnCreate pairs the squares with the rewards of board, then connects the buttons, the die and the
 * user's events. Once the game has started, OnStartGame draws the balances, the marker and the
 * event's dates, and later changes come through the event handlers. items, rewards and the saved
 * dicePosIdx share one index, and currentPosIdx trails the saved place while the marker walks.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

/// <summary>The board of the dice event: each roll moves the marker on and pays what lies where it lands.</summary>
public sealed partial class DicePanel : Component
{
    const float FirstStep = 0.2f, BatchStep = 0.02f, LongBatchStep = 0.01f;
    const float PauseOfBatch = 0.3f, PauseOfResults = 0.5f, GoalTime = 1;
    const int LongBatch = 30;

    /// <summary>
    /// The index is the place that is saved in dicePosIdx, so the order matters. Every fourth
    /// entry, from 0 on, falls on a corner, and entry 0 is the goal.
    /// </summary>
    static readonly QELReward[] board =
    [
        new(Type.dia, 300), new(Type.arcadeTicket, 1), new(Type.summonBox34Drone, 1), new(Type.summonBox11Equipment, 1),
        new(Type.dia, 300), new(Type.vrTicket, 1), new(Type.equipment, 1, "treasureBox_41"), new(Type.summonBox34Skill, 1),
        new(Type.dia, 300), new(Type.dungeonTicket, 1), new(Type.summonBox11Drone, 1), new(Type.summonBox34Equipment, 1),
        new(Type.dia, 300), new(Type.defenseTicket, 1), new(Type.summonBox34Amplifier, 1), new(Type.equipment, 1, "treasureBox_36"),
    ];

    public Dice dice;

    /// <summary>Flares when a lap is done.</summary>
    public SceneObject diceGoalEffect;
    public SceneObject itemParent;
    public Label textMoonTicket, textDice, textDate, textAdDayNum, textAdRemainTime;
    public Button buttonGotoCostume, buttonStart, buttonStart10, buttonStart30, buttonAdStart;
    public SceneObject darkCoverAd;
    public NoticeChild noticeStart, noticeStart10, noticeStart30, noticeAdStart;
    public QELReward[] rewards = [];
    public Item[] items = [];

    /// <summary>Where the last roll landed.</summary>
    public int resultIdx;
    public ShopCsvData adShopCsvData;
    /// <summary>
    /// batchCount is 0 while no batch runs. remainBatchCount leaves out the roll under way: a batch
    /// of 5 starts with 4.
    /// </summary>
    public int batchCount, remainBatchCount;
    public readonly List<QELReward> resultRewards = [];

    /// <summary>Until the marker's next step; 0 while it stands.</summary>
    public float remainMoveTime, MoveTime = FirstStep;

    /// <summary>Where the marker is drawn.</summary>
    public int currentPosIdx;

    readonly FrameLock frame = new();
    /// <summary>
    /// The die reports only its number, so the price of the throw waits here until OnDiceRollEnd.
    /// </summary>
    int _curFee;

    /// <summary>A batch that is cut off leaves calls behind, which must not go on with the next.</summary>
    int batch;

    static User Player => User.instance;
    static bool IsRunning => Player.IsServerEvent(ServerEvent.Type.dice);

    public override void OnCreate()
    {
        adShopCsvData = ShopCsvData.dict["dice_ad"];
        items = [.. itemParent.GetAllBelow<Item>()];
        rewards = board;
        // Zip stops at the shorter list, so a square without a reward would also get no handler.
        foreach (var (item, reward) in items.Zip(rewards))
        {
            item.SetReward(reward, "");
            item.fxResult!.Active = false;
            item.eventSelectItem.Add(static square => square.Explain()); // what marks the place is no choice
        }
        buttonStart.Clicked.Add(OnClickStart);
        buttonStart10.Clicked.Add(OnClickStart10);
        buttonStart30.Clicked.Add(OnClickStart30);
        buttonAdStart.Clicked.Add(OnClickAdStart);
        buttonGotoCostume.Clicked.Add(OnClickGotoCostume);
        dice.eventDiceRollEnd.Add(OnDiceRollEnd);
        dice.eventDiceColiisionGround.Add(OnDiceCollisionGround);
        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        Player.eventChangeServerEvent += OnServerEvents;
        Player.EventPurchaseProduct += OnPurchaseProduct;
        Player.eventAttendance += RefreshAdDayNum;
        Player.eventStartGame += OnStartGame;
        // If the game has started already, the panel is filled at once instead of at the event.
        if (Player.started)
            OnStartGame();
    }

    public override void OnEnable()
    {
        if (Player is not { started: true })
            return;

        RefreshAdDayNum();
        zv.delayCallIgnoreTimeScale(0, () =>
        {
            if (SceneObject.InPlay)
                ShowGoalEffect();
        });
    }

    /// <summary>Hidden in the middle of a batch: what was rolled is given, the rest is not rolled, and the marker jumps home.</summary>
    public override void OnDisable()
    {
        if (batchCount == 0)
            return;

        remainMoveTime = 0;
        // The marker may lag behind the saved place, since ResultDice saves before the walk
        // begins.
        Mark(Player.userInfo.dicePosIdx);
        EndBatch();
    }

    // The record comes with the sign-in.
    void OnStartGame()
    {
        OnUpdateUserInfoInt("moonTicket", Player.userInfo.moonTicket);
        Mark(Player.userInfo.dicePosIdx);
        OnServerEvents();
    }

    public void OnUpdateUserInfoInt(string key, int value)
    {
        switch (key)
        {
            case "dice":
                textDice.Text = value.ToStringLC("N0");
                // With 7 dice and the event running, the notices for 1 and 5 rolls light and the
                // one for 30 does not.
                noticeStart.SetNotice(value > 0 && IsRunning);
                noticeStart10.SetNotice(value > 4 && IsRunning);
                noticeStart30.SetNotice(value > 29 && IsRunning);
                TurnButton.Lead(value, (buttonStart30, 30), (buttonStart10, 5), (buttonStart, 1));
                break;
            case "dicePosIdx":
                Mark(value);
                break;
            case "moonTicket":
                textMoonTicket.Text = value.ToStringLC("N0");
                break;
        }
    }

    public void OnServerEvents()
    {
        if (EventDates.Of(ServerEvent.Type.dice) is { } dates)
            textDate.Text = dates;
        // The notices depend on whether the event runs, so they are set again even if the balance
        // is the same.
        OnUpdateUserInfoInt("dice", Player.userInfo.dice);
        RefreshAdDayNum();
    }

    public void RefreshAdDayNum()
    {
        // A count below zero is shown as 0; HasAdTurns compares it as it is.
        textAdDayNum.Text = LocalizeString.Format("일일 {0}/{1}회".LC(), Math.Max(0, Player.GetPeriodProduct(adShopCsvData.productId)), adShopCsvData.dayLimit);
        RefreshAdNotice();
    }

    public void RefreshAdNotice()
    {
        // The button stays enabled even when no turn is left or a wait runs: OnClickAdStart then
        // gives the reason, and only the notice goes out.
        buttonAdStart.Enabled = true;
        darkCoverAd.Active = textAdRemainTime.SceneObject.Active = false;
        noticeAdStart.SetNotice(IsRunning && HasAdTurns && Player.GetRemainSeconds(adShopCsvData.productId, 0) <= 0);
    }

    public void OnPurchaseProduct(string? productId, int count)
    {
        if (productId == adShopCsvData.productId)
            RefreshAdDayNum();
    }

    /// <summary>To the exchange that is open now.</summary>
    public void OnClickGotoCostume()
    {
        if (Player.IsServerEvent(ServerEvent.Type.changeEvent2))
            GotoUtil.Instance?.Goto_EventFrame_ChangeEvent2();
        else
            GotoUtil.Instance?.Goto_EventFrame_ChangeEvent();
    }

    public void OnDiceCollisionGround() => AudioClips.PlayForUI(AudioClips.Instance?.diceCollisionGroundSound);

    bool HasAdTurns => Player.GetPeriodProduct(adShopCsvData.productId) < adShopCsvData.dayLimit;

    void Mark(int place)
    {
        // The old mark goes out before the new one lights, so marking the same place again leaves
        // it lit. Places off the board are clamped: 20 becomes 15, -1 becomes 0.
        items[currentPosIdx].imageSelected!.Active = false;
        currentPosIdx = Math.Clamp(place, 0, items.Length - 1);
        items[currentPosIdx].imageSelected!.Active = true;
    }
}
