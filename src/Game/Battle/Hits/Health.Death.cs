namespace Orvantis.Game;

// Dying, and coming back.
public partial class Health
{
    public bool ImmuneToKnockback, DestroyOnDeath = true, RespawnAtInitialLocation, DisableControllerOnDeath = true;

    /// <summary>Seconds from death until the object goes.</summary>
    public float DelayBeforeDestruction;
    public Collider[] OnOffCollisionsOnDeath = [];

    Routine? destruction;

    /// <summary>The others hear of it first: what it leads to here, as the end of a wave, may take him away, and then it would pay nobody else.</summary>
    void Kill()
    {
        if (IsShared)
            PhotonNetworkManager.instance.RPCForRoom(view!, nameof(Kill_), RoomTarget.Others);
        Kill_();
    }

    /// <summary>In a room his last life may be taken by one who has lost the word before he could tell of the death.</summary>
    internal void FallWithoutNews()
    {
        if (!IsFallen)
            Kill();
    }

    /// <summary>He lay dead when this side came into the room: nobody here is paid for him.</summary>
    public bool FellBefore { get; private set; }

    /// <summary>A newcomer sees the dead as dead.</summary>
    public void KillSync(RoomPlayer player)
    {
        if (view is not null)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(LieDead_), player);
    }

    [RoomMessage]
    public void Kill_() => Die(isNews: true);

    [RoomMessage]
    public void LieDead_() => Die(isNews: false);

    /// <summary>Two members may finish the same boss in the same moment; he dies once.</summary>
    void Die(bool isNews)
    {
        if (character is { ConditionState.CurrentState: ConditionStates.Dead })
            return;

        FellBefore = !isNews;
        if (!IsDead())
            SetCurHp_(0, bump: false);
        if (character is not null)
        {
            character.ConditionState.ChangeState(ConditionStates.Dead);
            character.Reset();
            if (isNews)
                TopDownEngineEvent.Trigger(character.CharacterType == Character.CharacterTypes.Player
                    ? TopDownEngineEventTypes.PlayerDeath
                    : TopDownEngineEventTypes.MonsterDeath, character);
        }
        DamageDisabled();
        if (isNews)
            BattleFx.Play(DeathFeedbacks, Position);
        SwitchColliders(false);
        controller?.CollisionsOff();
        controller?.Reset();
        OnDeath?.Invoke();
        if (DisableControllerOnDeath && controller is not null)
            controller.Enabled = false;

        if (DelayBeforeDestruction > 0)
            destruction = Run(DestroyLater());
        else
            DestroyObject();
    }

    IEnumerator<Wait> DestroyLater()
    {
        yield return Wait.Seconds(DelayBeforeDestruction);
        DestroyObject();
    }

    public virtual void DestroyObject()
    {
        if (DestroyOnDeath)
            SceneObject.Active = false;
    }

    public override void OnDisable()
    {
        destruction?.Stop();
        destruction = null;
    }

    void SwitchColliders(bool on)
    {
        foreach (var collider in OnOffCollisionsOnDeath)
            if (collider != null)
                collider.Enabled = on;
    }

    /// <summary>In a room its owner tells all.</summary>
    public void Revive()
    {
        if (!IsShared)
            Revive_();
        else if (view!.IsMine)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(Revive_), RoomTarget.All);
    }

    [RoomMessage]
    public void Revive_()
    {
        if (!isInitialized)
            return;

        destruction?.Stop();
        SwitchColliders(true);
        if (controller is not null)
        {
            controller.Enabled = true;
            controller.CollisionsOn();
            controller.Reset();
        }
        character?.ConditionState.ChangeState(ConditionStates.Normal);
        if (RespawnAtInitialLocation)
            Position = initialPosition;
        if (character is { CharacterType: Character.CharacterTypes.AI })
        {
            FadeObject.Of(SceneObject).DOFadeIn(1);
            healthBar?.FadeIn(1);
        }
        Initialization();
        UpdateHealthBar(false, true);
        OnRevive?.Invoke();
    }
}
