/*
 * Keeps, for each kind of force, the effects that hold a character and those that make him immune,
 * and turns them into his visible state. AddForce starts a kind with its first effect and
 * RemoveForce ends it with its last; in between only the lists and the summed force change. Pull
 * and KnockBack rank above Freeze, and Freeze above Stun, so a lower one stays in its list unseen
 * and is started again when the higher one ends. OnFixedStep renews a lost freeze or stun and
 * moves a pulled character towards the puller.
 */
namespace Orvantis.Game;

/// <summary>What holds a character: who does it to him, and who keeps him free of it.</summary>
public sealed partial class Forcer : ActionBehaviour
{
    public enum Type { Fear, HitDown, Pull, Push, BlowUp, Stun, Freeze, Sleep, KnockBack, Provocation, Silence }

    /// <summary>A pulled one is there when he is that near.</summary>
    const float Near = 0.8f;

    /// <summary>Effects by kind, in the order in which they came.</summary>
    readonly List<SceneObject>[] applyTypes = NewLists(), immuneTypes = NewLists();

    public event Action<Forcer>? eventStartKnockBack, eventEndKnockBack, eventStartStun, eventEndStun, eventStartFreeze, eventEndFreeze;

    TopDownController? topDownController;
    Character? character;

    public float forceMagnitude;
    public Vector3 force;

    /// <summary>
    /// One list per kind, found by (int)type; this needs enum values that run from 0 without gaps.
    /// </summary>
    static List<SceneObject>[] NewLists() => Array.ConvertAll(Enum.GetValues<Type>(), static _ => new List<SceneObject>());

    public override void OnCreate()
    {
        topDownController = Get<TopDownController>();
        character = Get<Character>();
        (skillUser, mover) = (Get<SkillUser>(), Get<Mover>());
    }

    public bool IsAppliedForce(Type type) => applyTypes[(int)type].Count > 0;

    /// <summary>False when he is immune.</summary>
    public bool AddForce(Type type, SceneObject effector, Vector3 force)
    {
        if (immuneTypes[(int)type].Count > 0)
            return false;

        this.force += force;
        var applying = applyTypes[(int)type];
        applying.Add(effector);
        if (applying.Count == 1)
            StartForce(type);
        return true;
    }

    public void RemoveForce(Type type, SceneObject effector)
    {
        var applying = applyTypes[(int)type];
        if (!applying.Contains(effector))
            return;

        // EndForce runs while the effect is still listed, so IsAppliedForce still answers true for
        // the ending kind. That is why EndForce hands this kind on to IsMoved and StartForce,
        // which leave it out.
        if (applying.Count == 1)
            EndForce(type);
        applying.Remove(effector);
    }

    public void AddImmune(Type type, SceneObject effector)
    {
        var immune = immuneTypes[(int)type];
        immune.Add(effector);
        var applying = applyTypes[(int)type];
        // The first immunity also ends a running effect, when exactly one of that kind holds him.
        if (applying.Count == 1 && immune.Count == 1)
            applying[0].Get<SkillEffectForcer>()?.End();
    }

    public void RemoveImmune(Type type, SceneObject effector) => immuneTypes[(int)type].Remove(effector);

    // Pulled or thrown, he shows nothing of a stun; a frozen one neither.
    bool IsMoved(Type? ending) => ending != Type.Pull && IsAppliedForce(Type.Pull) || ending != Type.KnockBack && IsAppliedForce(Type.KnockBack);

    /// <summary>
    /// The ending kind is on its way out but still listed; the guards below treat it as gone.
    /// </summary>
    void StartForce(Type type, Type? ending = null)
    {
        // Kinds without a case, such as Fear or Sleep, are only listed and can be asked for with
        // IsAppliedForce.
        switch (type)
        {
            case Type.Pull:
                // The length is kept apart because Draw sets the direction anew in each step.
                forceMagnitude = force.Length();
                HoldFighter();
                eventStartKnockBack?.Invoke(this);
                break;
            case Type.KnockBack:
                HoldFighter();
                eventStartKnockBack?.Invoke(this);
                break;
            case Type.Stun when !IsMoved(ending) && (ending == Type.Freeze || !IsAppliedForce(Type.Freeze)):
                Daze();
                HoldFighter();
                eventStartStun?.Invoke(this);
                break;
            case Type.Freeze when !IsMoved(ending):
                character?.Freeze();
                HoldFighter();
                eventStartFreeze?.Invoke(this);
                break;
            case Type.Provocation:
                Provoke(starts: true);
                break;
            case Type.Silence:
                Silence(starts: true);
                break;
        }
    }

    void EndForce(Type type)
    {
        switch (type)
        {
            case Type.Pull or Type.KnockBack:
                // A knockback clears force but leaves forceMagnitude, from which a pull that is
                // still running rebuilds its force in Draw.
                force = default;
                if (type == Type.Pull)
                    forceMagnitude = 0;
                if (IsMoved(type))
                    Stand();
                else
                    FreeFighter();
                eventEndKnockBack?.Invoke(this);
                // Held by Pull, Freeze and Stun at once, he is frozen when the pull ends and dazed
                // when the freeze ends after it; each restart fires its start event.
                if (IsAppliedForce(Type.Freeze))
                    StartForce(Type.Freeze, type);
                else if (IsAppliedForce(Type.Stun))
                    StartForce(Type.Stun, type);
                break;
            // A stun hidden by a higher kind ends without an event, as there is nothing on show to
            // undo.
            case Type.Stun when !IsMoved(null) && !IsAppliedForce(Type.Freeze):
                Release();
                FreeFighter();
                eventEndStun?.Invoke(this);
                break;
            case Type.Freeze when !IsMoved(null):
                Release();
                // With a stun left he stays held, and StartForce below brings back the daze.
                if (!IsAppliedForce(Type.Stun))
                    FreeFighter();
                eventEndFreeze?.Invoke(this);
                if (IsAppliedForce(Type.Stun))
                    StartForce(Type.Stun, type);
                break;
            case Type.Provocation:
                Provoke(starts: false);
                break;
            case Type.Silence:
                Silence(starts: false);
                break;
        }
    }

    /// <summary>Dizzy until he is released; every side of a room has this effect itself.</summary>
    void Daze() => character?._Stun(float.PositiveInfinity);

    void Release()
    {
        if (character is { _health: { } health } && !health.IsDead())
            character.UnFreeze();
    }

    /// <summary>A blow that stiffens him for a moment does not set him free.</summary>
    void Hold()
    {
        // Only a character whose condition has gone back to Normal needs his freeze or stun again;
        // while he is pulled or thrown, neither may show.
        if (character is not { ConditionState.CurrentState: ConditionStates.Normal } || IsMoved(null))
            return;

        if (IsAppliedForce(Type.Freeze))
            character.Freeze();
        else if (IsAppliedForce(Type.Stun))
            Daze();
    }

    public override void OnFixedStep()
    {
        Hold();
        Draw();
        Carry();
    }

    /// <summary>Towards the first who pulls, until he is there.</summary>
    void Draw()
    {
        if (applyTypes[(int)Type.Pull] is not [var first, ..])
            return;

        // Goes through RemoveForce, so that losing the only puller also ends the pull; otherwise
        // the next in the list takes over in the next step.
        if (first == null)
        {
            RemoveForce(Type.Pull, first!);
            return;
        }
        if (first.Get<SkillEffectDuration>() is not { creator: { } puller } effect)
            return;

        var way = puller.Position - Position;
        // Compared as squares, 0.8 * 0.8 = 0.64, which spares a root. Ending here also keeps a
        // zero way out of Normalize.
        if (way.LengthSquared() < Near * Near)
            effect.End();
        else
        {
            force = Vector3.Normalize(way) * forceMagnitude;
            topDownController?.Impact(force, forceMagnitude * Clock.Step);
        }
    }
}
