namespace Orvantis.Game;

// The clocks of the battle; the rules beside this component have their own.
public partial class LevelManager
{
    const float PowerCheckPeriod = 600;
    const double GrowthSinceCheck = 1.01;
    const int GemsForGear = 100;

    /// <summary>Game seconds on this map.</summary>
    public float elapsedChapterTime;
    public float remainCheckPowerTime;
    public double prevCheckPower;

    /// <summary>The hero is there and at it: the clocks run.</summary>
    internal bool IsFighting => !teleporting && curPlayer is not null
        && User.instance is { started: true } && HttpNetworkManager.instance is not { isFinishedNetwork: true };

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
        if (!IsFighting)
            return;

        elapsedChapterTime += Clock.Delta;
        if (untilTakeOver > 0 && (untilTakeOver -= Clock.Delta) <= 0)
            TakeOver();
        if (IsField && (remainCheckPowerTime -= Clock.Delta) <= 0 && remainReviveTime <= 0)
            CheckPower();
        if (IsBattleMode)
            RunBattleClock();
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
}
