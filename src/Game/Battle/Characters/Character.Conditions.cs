/*
 * Takes a character out of play and brings him back. Stun and Stiff go through SendOrCall to _Stun
 * and _Stiff, which stop him and start a timer; OnFrame runs CountDownConditions, which lets him
 * move when a timer ends. Freeze has no timer and lasts until something lets him move, normally
 * UnFreeze. They share ConditionState, which ChangeCondition leaves alone once he is dead, so the
 * way back from death is Respawn or a revival.
 */
namespace Orvantis.Game;

// Taken out of play for a while: stunned, stiff, frozen; and put back at a place.
public partial class Character
{
    /// <summary>Seconds, whatever another member says: neither a blow nor a skill of the game holds anybody that long.</summary>
    const float Longest = 3;

    SceneObject? stunObject;

    /// <summary>Seconds left of each; they don't know of each other, so the first to end lets him move.</summary>
    float stunLeft, stiffLeft;
    bool firstSpawned = true;

    public bool IsStunShown => stunObject is { InPlay: true };
    public bool IsStiff => stiffLeft > 0;

    /// <summary>Until he is revived: neither a late blow nor a journey stands him up.</summary>
    internal bool IsFallen => ConditionState.CurrentState == ConditionStates.Dead;

    public virtual void Stun(float duration) => SendOrCall(nameof(_Stun), duration, static (me, seconds) => me._Stun(seconds));
    public virtual void Stiff(float duration) => SendOrCall(nameof(_Stiff), duration, static (me, seconds) => me._Stiff(seconds));

    [RoomMessage]
    public void _Stun(float duration)
    {
        if (IsFallen)
            return;

        StandStill();
        ShowStun();
        // At least Epsilon, because the countdown skips a timer at zero: a duration of 0 or less
        // would otherwise leave him frozen with no timer to free him. Such a stun ends at the next
        // count, and one of 10 seconds is cut to 3.
        stunLeft = Math.Clamp(duration, float.Epsilon, Longest);
    }

    [RoomMessage]
    public void _Stiff(float duration)
    {
        if (IsFallen)
            return;

        StandStill();
        stiffLeft = Math.Clamp(duration, float.Epsilon, Longest);
    }

    void CountDownConditions()
    {
        // The first test keeps an idle timer from counting, so the end runs once: 0.01 left and a
        // frame of 0.02 give -0.01, and EndStun sets it back to 0.
        if (stunLeft > 0 && (stunLeft -= Clock.Delta) <= 0)
        {
            EndStun();
            MoveAgain();
        }
        if (stiffLeft > 0 && (stiffLeft -= Clock.Delta) <= 0)
        {
            EndStiff();
            MoveAgain();
        }
    }

    void StandStill()
    {
        _controller?.SetGravityActive(false);
        _controller?.SetMovement(default);
        ChangeCondition(ConditionStates.Frozen);
    }

    void MoveAgain()
    {
        _controller?.SetGravityActive(true);
        ChangeCondition(ConditionStates.Normal);
    }

    void ChangeCondition(ConditionStates condition)
    {
        if (!IsFallen)
            ConditionState.ChangeState(condition);
    }

    void ShowStun()
    {
        // Copied once, then switched on and off. Without a health bar offset it sits at 1.8 - 0.5
        // = 1.3 above him.
        if (stunObject == null && LevelManager.Instance?.stunPref is { } template)
        {
            stunObject = template.Copy();
            stunObject.Name = "FxStun";
            stunObject.LocalPosition = (_health?.HealthBarOffset ?? new(0, 1.8f, 0)) + new Vector3(0, -0.5f, 0);
            SceneObject.Children.Add(stunObject);
        }
        if (stunObject != null)
            stunObject.Active = true;
    }

    void EndStun()
    {
        stunLeft = 0;
        if (stunObject != null)
            stunObject.Active = false;
    }

    void EndStiff() => stiffLeft = 0;

    /// <summary>Until UnFreeze.</summary>
    public virtual void Freeze()
    {
        StandStill();
        _characterMovement?.StopFxForTeleport();
    }

    public virtual void UnFreeze()
    {
        MoveAgain();
        // Otherwise the timer would run on and the stun sign would stay over somebody who already
        // moves.
        if (stunLeft > 0)
            EndStun();
    }

    /// <summary>The level is left.</summary>
    public virtual void Disable()
    {
        Enabled = false;
        if (_controller is not null)
            _controller.Enabled = false;
    }

    public virtual void Reset()
    {
        if (abilities.Length == 0)
            return;

        foreach (var ability in abilities)
            if (ability.Enabled)
                ability.ResetAbility();
        isInited = false;
        if (stunLeft > 0)
            EndStun();
    }

    public virtual void RespawnAt(SceneObject spawnPoint, FacingDirections facing)
    {
        Respawn(spawnPoint.Position);
        Orientation2D?.Face(facing);
    }

    /// <summary>A new object is where it should be already.</summary>
    public virtual void RespawnAtCustomPos(Vector3 position)
    {
        if (firstSpawned)
            firstSpawned = false;
        else
            Respawn(position);
    }

    void Respawn(Vector3 position)
    {
        Position = position;
        SceneObject.Active = true;
        // Set directly, since ChangeCondition does nothing while he is still dead.
        ConditionState.ChangeState(ConditionStates.Normal);
        if (Get<Collider>() is { } collider)
            collider.Enabled = true;
        if (_controller is { } controller)
        {
            controller.Enabled = true;
            controller.CollisionsOn();
            controller.Reset();
        }
        Reset();
        StandAtRest();
        _health?.ResetHealthToMaxHealth();
        _health?.Revive();
        if (CharacterBrain is { } brain)
            brain.Enabled = true;
        ShowWhole();
        // Puts back the collider layers that OnDeath swapped for the layer of the dead.
        SetIgnorePhysics(false);
    }
}
