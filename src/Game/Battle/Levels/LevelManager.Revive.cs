namespace Orvantis.Game;

// The hero falls: in the field he stands up again, a battle mode is over.
public partial class LevelManager
{
    const float ReviveFade = 0.1f;

    public float DelayBeforeDeathScreen = 1, DelayBattleResult = 2;
    public float remainReviveTime;
    public int playerDeadCount;

    public virtual void PlayerDead(Character playerCharacter)
    {
        if (playerCharacter == curPlayer)
        {
            playerDeadCount++;
            if (IsBattleMode)
                LoseBattle();
            else
            {
                remainReviveTime = DelayBeforeDeathScreen;
                StopGoingOn();
            }
        }
        if (playerCharacter.isAi)
            DestroyAIPlayer(playerCharacter, RemovalOfFallen);
    }

    void LoseBattle()
    {
        if (TryEndBattle())
            remainReviveTime = DelayBattleResult;
    }

    /// <summary>He stays where he can win.</summary>
    void StopGoingOn()
    {
        if (hud.buttonAutoNext.Alive() is not { } button)
            Preferences.Set("_autoNext_", 0);
        else if (button.IsAutoNextOn())
            button.ToggleAutoNext();
    }

    void EndPlayerReviveWaiting()
    {
        if (IsBattleMode)
        {
            EndBattleNow();
            return;
        }
        ShowTeleportEffectAni(true, ReviveFade);
        zv.delayCallIgnoreTimeScale(ReviveFade, ReviveHero);
    }

    void ReviveHero()
    {
        // A journey that began meanwhile wakes him itself.
        if (curPlayer is not { } hero || teleporting)
            return;

        PlaceHero(null);
        hero.UnFreeze();
        hero._health?.Revive();
        Protect(hero);
        Advise(hero);
        TeleportSequenceEnd(false, ReviveFade);
        zv.cancelCall(_mapTitleUI_CallId); // he knows where he is
    }

    void Protect(Character hero)
    {
        if (skillEffectInvincibleForRevivePref is not { } template)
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
        if (currentChapterData is { } chapter && power < chapter.recommendPower)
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
}
