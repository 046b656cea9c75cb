namespace Orvantis.Game;

// All clocks of the battle, once a frame and in this order.
public partial class LevelManager
{
    const float PowerCheckPeriod = 600;
    const double GrowthSinceCheck = 1.01;
    const int GemsForGear = 100;

    /// <summary>Game seconds on this map.</summary>
    public float elapsedChapterTime;
    public float remainCheckPowerTime;
    public double prevCheckPower;

    public override void OnFrame()
    {
        if (curPlayer is { } hero)
            lastCurPlayerPosition = hero.Position.XY();
        if (HttpNetworkManager.instance is { isFinishedNetwork: true })
        {
            if (User.IsMulti && !User.instance.forceDisconnect)
                User.instance.ForceDisconnect();
            return;
        }

        if (_pausedState && InputManager.Instance is { timeForZeroMovment: 0 })
            SetPauseState(false);
        HoldSkillButtons();
        if (teleporting || curPlayer is null || User.instance is not { started: true })
            return;

        elapsedChapterTime += Clock.Delta;
        if (IsField)
        {
            remainCheckPowerTime -= Clock.Delta;
            WatchForStuckMonsters();
        }
        if (IsDefense)
            RunDefense();

        if (remainReviveTime > 0)
        {
            remainReviveTime -= Clock.Delta;
            if (remainReviveTime <= 0)
            {
                remainReviveTime = 0;
                EndPlayerReviveWaiting();
            }
        }
        else if (IsField && remainCheckPowerTime <= 0)
            CheckPower();

        if (IsBattleMode)
            RunBattleClock();
        ShowReviveGauge();
    }

    /// <summary>Who has not grown for long, and has gems, is told where to spend them.</summary>
    void CheckPower()
    {
        remainCheckPowerTime += PowerCheckPeriod;
        var power = User.instance.Power;
        if (prevCheckPower > 0 && power / prevCheckPower < GrowthSinceCheck && User.instance.userInfo.allDia >= GemsForGear && !CheckBestEquipment())
            curPlayer!.ShowSpeechMoveButtonBubble(new("장비가 낡았어.\n더 좋은 장비가 필요해!".LC()), null, static () => GotoUtil.Instance?.Goto_SummonFrame_Equipment());
        prevCheckPower = power;
    }

    void ShowReviveGauge()
    {
        if (hud.imageReviveGauge.Alive() is not { SceneObject.Parent: { } sign } gauge)
            return;

        var isWaiting = !IsBattleMode && curPlayer?._health is { } health && health.IsDead();
        if (sign.Active != isWaiting)
            sign.Active = isWaiting;
        if (!isWaiting)
            return;

        gauge.Fill = (DelayBeforeDeathScreen - remainReviveTime) / DelayBeforeDeathScreen;
        if (hud.textRemainReviveTime.Alive() is { } label)
            label.Text = TimeHelper.GetTimeString((int)(remainReviveTime + 0.5f));
    }
}
