/*
 * Freezes a character for a time or until released, and puts it back into play. Stun, stiffness
 * and Freeze share StandStill, and their ends share MoveAgain, so they all work on the same
 * ConditionState and controller gravity. Stun and stiffness each keep a routine that is non-null
 * while its timer runs. Respawn restores place, condition, collisions and health, and is reached
 * through RespawnAt or RespawnAtCustomPos.
 */
namespace Orvantis.Game;

// Taken out of play for a while: stunned, stiff, frozen; and put back at a place.
public partial class Character
{
    /// <summary>
    /// Copied from the level's template at the first stun, then only switched on and off.
    /// </summary>
    SceneObject? stunObject;
    Routine? stunRoutine, stiffRoutine;
    bool firstSpawned = true;

    public bool IsStunShown => stunObject is { InPlay: true };
    public bool IsStiff => stiffRoutine is not null;

    public virtual void Stun(float duration) => SendOrCall("_Stun", duration, static (me, seconds) => me._Stun(seconds));
    public virtual void Stiff(float duration) => SendOrCall("_Stiff", duration, static (me, seconds) => me._Stiff(seconds));

    /// <summary>
    /// A new stun replaces the running timer rather than adding to it: 2 seconds, struck again
    /// after 1.5 with 1 second, end at 2.5. A shorter one can thus end it sooner.
    /// </summary>
    [RoomMessage]
    public void _Stun(float duration)
    {
        StandStill();
        stunRoutine?.Stop();
        ShowStun();
        stunRoutine = Run(After(duration, static me =>
        {
            me.EndStun();
            me.MoveAgain();
        }));
    }

    [RoomMessage]
    public void _Stiff(float duration)
    {
        StandStill();
        stiffRoutine?.Stop();
        stiffRoutine = Run(After(duration, static me =>
        {
            // IsStiff reads this field, so it has to be cleared when the time is up.
            me.stiffRoutine = null;
            me.MoveAgain();
        }));
    }

    /// <summary>
    /// Stopping the routine before the wait is over also drops the call, which is what restarting a
    /// timer relies on.
    /// </summary>
    IEnumerator<Wait> After(float seconds, Action<Character> call)
    {
        yield return Wait.Seconds(seconds);
        call(this);
    }

    void StandStill()
    {
        _controller?.SetGravityActive(false);
        _controller?.SetMovement(default);
        ConditionState.ChangeState(ConditionStates.Frozen);
    }

    void MoveAgain()
    {
        _controller?.SetGravityActive(true);
        ConditionState.ChangeState(ConditionStates.Normal);
    }

    void ShowStun()
    {
        if (stunObject == null && LevelManager.Instance.Alive()?.stunPref is { } template)
        {
            stunObject = template.Copy();
            stunObject.Name = "FxStun";
            // Half a unit below the health bar's offset; without health the height is 1.8 - 0.5 =
            // 1.3.
            stunObject.LocalPosition = (_health?.HealthBarOffset ?? new(0, 1.8f, 0)) + new Vector3(0, -0.5f, 0);
            SceneObject.Children.Add(stunObject);
        }
        if (stunObject != null)
            stunObject.Active = true;
    }

    /// <summary>
    /// Ends timer and sign only; condition and gravity are given back by MoveAgain.
    /// </summary>
    void EndStun()
    {
        stunRoutine?.Stop();
        stunRoutine = null;
        if (stunObject != null)
            stunObject.Active = false;
    }

    void EndStiff()
    {
        stiffRoutine?.Stop();
        stiffRoutine = null;
    }

    /// <summary>Until UnFreeze.</summary>
    public virtual void Freeze()
    {
        StandStill();
        _characterMovement?.StopFxForTeleport();
    }

    /// <summary>
    /// A stun still running is ended too, so its sign does not outlast the release.
    /// </summary>
    public virtual void UnFreeze()
    {
        MoveAgain();
        if (stunRoutine is not null)
            EndStun();
    }

    /// <summary>The level is left.</summary>
    public virtual void Disable()
    {
        Enabled = false;
        if (_controller is not null)
            _controller.Enabled = false;
    }

    /// <summary>
    /// With no abilities it returns at once, leaving isInited and a running stun as they are.
    /// </summary>
    public virtual void Reset()
    {
        if (abilities.Length == 0)
            return;

        foreach (var ability in abilities)
            if (ability.Enabled)
                ability.ResetAbility();
        isInited = false;
        if (stunRoutine is not null)
            EndStun();
    }

    public virtual void RespawnAt(SceneObject spawnPoint, FacingDirections facingDirection)
    {
        Respawn(spawnPoint.Position);
        Orientation2D?.Face(facingDirection);
    }

    /// <summary>A new object is where it should be already.</summary>
    public virtual void RespawnAtCustomPos(Vector3 position)
    {
        // The first call only clears the flag and ignores the position; later calls move the
        // character. RespawnAt does not look at the flag.
        if (firstSpawned)
            firstSpawned = false;
        else
            Respawn(position);
    }

    void Respawn(Vector3 position)
    {
        Position = position;
        SceneObject.Active = true;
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
        _health?.ResetHealthToMaxHealth();
        _health?.Revive();
        if (CharacterBrain is { } brain)
            brain.Enabled = true;
        ShowWhole();
        SetIgnorePhysics(false);
    }
}
