/*
 * Runs a batch of rolls from the click to the result popup. StartDice locks the buttons and
 * throws; when the die reports its number, ResultDice pays, moves the saved place, gives the
 * reward and starts the marker's timer. OnFrame then walks the marker square by square until it
 * meets the saved place, and after a pause either the next throw or the popup follows. batchCount
 * stays above zero from StartDice to EndBatch, which unlocks the buttons and voids the calls still
 * waiting in After.
 */
namespace Orvantis.Game;

// A roll is drawn, paid and given at once; die and marker only show it.
public sealed partial class DicePanel
{
    public void OnClickStart() => OnClickStart(1);
    public void OnClickStart10() => OnClickStart(5);
    public void OnClickStart30() => OnClickStart(LongBatch);

    /// <summary>
    /// Each roll costs one die, so the whole batch must be covered here; ResultDice does not look
    /// at the balance. With 4 dice a batch of 5 is refused.
    /// </summary>
    public void OnClickStart(int count) =>
        ServerGate.Pass(SetButtonInteractables, "주사위 인터넷 연결 실패.", () => StartDice(1, count), () => Player.userInfo.dice < count ? "주사위가 부족합니다." : null);

    public void OnClickAdStart()
    {
        var productId = adShopCsvData.productId;
        if (!HasAdTurns)
            AlertUI.instance?.ShowAlert("오늘은 더 이상 할 수 없습니다.".LC());
        else if (Player.GetRemainSeconds(productId, 0) > 0)
            AlertUI.instance?.ShowAlert("광고를 보려면 시간이 더 지나야 합니다.".LC());
        else
            ShopItem.WatchAd(productId, GameConst.DiceAdTime, RollByAd);
    }

    public void StartDiceByAd(bool result) => ShopItem.TakeAdResult(result, RollByAd);

    void RollByAd() => ShopItem.PurchaseProduct(adShopCsvData.productId, 0, () =>
    {
        StartDice(0, 1);
        RefreshAdNotice();
    });

    /// <param name="fee">Dice for each roll; none when an advertisement has paid.</param>
    public void StartDice(int fee, int batchCount)
    {
        SetButtonInteractables(false);
        resultRewards.Clear();
        (_curFee, MoveTime, this.batchCount, remainBatchCount) = (fee, FirstStep, batchCount, batchCount - 1);
        batch++;
        AudioClips.PlayForUI(AudioClips.Instance?.diceStartSound);
        dice.RollFast();
        // OnDisable does nothing while batchCount is 0, so it is called once the batch is set up;
        // it puts the marker home and unlocks the buttons.
        if (!SceneObject.InPlay)
            OnDisable(); // closed before the answer came
    }

    public void BatchNextStartDice(int fee)
    {
        (_curFee, MoveTime) = (fee, batchCount < LongBatch ? BatchStep : LongBatchStep);
        dice.RollFast();
    }

    public void OnDiceRollEnd(int num) => ResultDice(num, _curFee);

    public void ResultDice(int resultNum, int fee)
    {
        var info = Player.userInfo;
        if (fee > 0)
            Player.Spend(nameof(UserInfo.dice), fee);
        User.Note("이벤트", "주사위", fee > 0 ? "사용" : "광고", "1회", "주사위", info.dice, -fee);
        AudioClips.PlayForUI(AudioClips.Instance?.diceResultSound);

        info.dicePosIdx += resultNum;
        // One subtraction is enough as long as a roll is not above the board's length: 14 + 5 = 19
        // lands on 3, and a lap is counted.
        if (info.dicePosIdx >= items.Length)
        {
            info.dicePosIdx -= items.Length;
            Player.AddQuestCount(QuestCsvData.Mission.diceRotate, 1, null);
        }
        GameSaveDataManager.instance.SetInt("dicePosIdx", info.dicePosIdx); // not told: the marker gets there step by step
        resultIdx = info.dicePosIdx;
        resultRewards.Add(rewards[resultIdx]);
        Player.GetReward(new(rewards[resultIdx]), "이벤트", "주사위", "사용", LocalizeString.Format("{0}회".LC(), 1));
        GameSaveDataManager.instance.SaveToServerNow(false);
        remainMoveTime = MoveTime;
    }

    public override void OnFrame()
    {
        // The timer only runs above 0, and a frame makes at most one step; time left over is not
        // carried on.
        if (remainMoveTime > 0 && (remainMoveTime -= Clock.RealDelta) <= 0)
            ShowDicePos();
    }

    /// <summary>One step of the marker.</summary>
    public void ShowDicePos()
    {
        // The step comes before the comparison. From 14 to 3 the marker passes 15, 0, 1 and 2, and
        // shows the goal effect at 0.
        Mark((currentPosIdx + 1) % items.Length);
        if (currentPosIdx == 0)
            ShowGoalEffect();
        AudioClips.PlayForUI(currentPosIdx == 0 ? AudioClips.Instance?.dicePosMoveGoalSound : AudioClips.Instance?.dicePosMoveSound);
        if (currentPosIdx != Player.userInfo.dicePosIdx)
        {
            remainMoveTime = MoveTime;
            return;
        }

        remainMoveTime = 0;
        items[resultIdx].fxResult!.Active = false;
        items[resultIdx].fxResult!.Active = true;
        if (remainBatchCount == 0)
        {
            ShowPopupResult();
            return;
        }
        remainBatchCount--;
        // Later rolls cost one die each, because an advertisement pays for a batch of one, which
        // has none left here.
        After(PauseOfBatch, () => BatchNextStartDice(1));
    }

    public void ShowGoalEffect()
    {
        diceGoalEffect.Active = false;
        diceGoalEffect.Active = true;
        zv.delayCallIgnoreTimeScale(GoalTime, () => diceGoalEffect.Active = false);
    }

    public void ShowPopupResult()
    {
        var popup = PopupReward.instance;
        popup?.SetOffItems();
        foreach (var (i, reward) in resultRewards.Index())
            popup?.SetReward(reward, "", i);
        After(PauseOfResults, () =>
        {
            AudioClips.PlayForUI(AudioClips.Instance?.diceResultPopupSound);
            popup?.SetOnWithTitle(false, "주사위 결과".LC());
            EndBatch();
        });
    }

    public void SetButtonInteractables(bool value)
    {
        foreach (var button in new[] { buttonStart, buttonStart10, buttonStart30, buttonAdStart, buttonGotoCostume })
            button.SetInteractableExt(value);
        frame.Set(SceneObject, value);
    }

    void EndBatch()
    {
        batch++;
        batchCount = remainBatchCount = 0;
        SetButtonInteractables(true);
    }

    void After(float seconds, Action next)
    {
        var running = batch;
        zv.delayCallIgnoreTimeScale(seconds, () =>
        {
            // StartDice and EndBatch both raise batch, so a call planned before them finds another
            // number and does nothing.
            if (running == batch && SceneObject.InPlay)
                next();
        });
    }
}
