namespace Orvantis.Game;

/// <summary>The fallen hero waits, then stands up again in the field; a battle mode is over.</summary>
public sealed class Revival : Component
{
    const float ReviveFade = 0.1f;

    /// <summary>Where the gauge hangs, seen from the feet of the fallen.</summary>
    static readonly Vector3 below = new(0, -0.7f, 0);

    public float DelayBeforeDeathScreen = 1, DelayBattleResult = 2;
    public float remainReviveTime;

    static LevelManager Level => LevelManager.Instance;

    public override void OnFrame()
    {
        if (Level is not { IsFighting: true })
            return;

        if (remainReviveTime > 0 && (remainReviveTime -= Clock.Delta) <= 0)
        {
            remainReviveTime = 0;

            // Who fell as he set off was woken on arrival. A lost battle is lost, however he is.
            if (Level.IsBattleMode || Level.curPlayer is { IsFallen: true })
                EndPlayerReviveWaiting();
        }
        ShowReviveGauge();
    }

    public void EndPlayerReviveWaiting()
    {
        if (Level.IsBattleMode)
        {
            Level.EndBattleNow();
            return;
        }
        Level.ShowTeleportEffectAni(true, ReviveFade);
        zv.delayCallIgnoreTimeScale(ReviveFade, ReviveHero);
    }

    void ReviveHero()
    {
        // A journey that began meanwhile wakes him itself.
        if (Level.curPlayer is not { } hero || Level.teleporting)
            return;

        Level.PlaceHero(null);
        hero.UnFreeze();
        hero._health?.Revive();
        Protect(hero);
        Advise(hero);
        Level.TeleportSequenceEnd(false, ReviveFade);
    }

    void Protect(Character hero)
    {
        if (Level.skillEffectInvincibleForRevivePref is not { } template)
            return;

        if (!User.IsMulti)
            hero.attributeContainer?.CreateSkillEffect(hero.SceneObject, template, 0);
        else if (RoomService.IsMasterClient && hero.Get<RoomView>() is { } view)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(AttributeContainer.CreateNewEff), RoomTarget.All, view.ViewID, template.Name, 0);
    }

    /// <summary>Back to where he is strong enough, or to his own strength.</summary>
    void Advise(Character hero)
    {
        var power = User.instance.Power;
        if (Level.currentChapterData is { } chapter && power < chapter.recommendPower)
        {
            var easier = chapter.prevData;
            while (easier is not null && easier.recommendPower > power)
                easier = easier.prevData;

            // The table links the first stage to the village, where nobody grows.
            if (easier?.IsChapterField() == false)
                easier = null;
            hero.ShowSpeechMoveButtonBubble(new("이곳은 어려워.\n다른 곳으로 이동 해야해!".LC()), easier, null);
        }
        else
            hero.ShowSpeechMoveButtonBubble(new("능력치나 초능력을 조정해야겠어!".LC()), null, null);
    }

    void ShowReviveGauge()
    {
        if (Level.hud.imageReviveGauge.Alive() is not { SceneObject.Parent: { } sign } gauge)
            return;

        var isWaiting = !Level.IsBattleMode && Level.curPlayer?._health is { } health && health.IsDead();
        if (sign.Active != isWaiting)
            sign.Active = isWaiting;
        if (!isWaiting)
            return;

        if (Camera.Main is { } camera)
            sign.Position = camera.ToScreen(Level.curPlayer!.Position + below).XY().AtZ();
        gauge.Fill = (DelayBeforeDeathScreen - remainReviveTime) / DelayBeforeDeathScreen;
        if (Level.hud.textRemainReviveTime.Alive() is { } label)
            label.Text = TimeHelper.GetTimeString((int)(remainReviveTime + 0.5f));
    }
}
