/*
 * Puts a force, or immunity from one, on the target's Forcer while the effect lasts. StartDuration
 * registers it under the effect's own SceneObject, and EndDuration takes it away by the same key.
 * That has to happen before the base marks the effect finished, or the removal would be skipped.
 */
namespace Orvantis.Game;

/// <summary>Holds, pulls or throws its target for a time.</summary>
public sealed class SkillEffectForcer : SkillEffectDuration
{
    public Forcer.Type forcerType;

    /// <summary>Strength of a pull or a throw.</summary>
    public float value;

    public override bool StartDuration()
    {
        // The other kinds carry no force and keep the base's check for the dead. A pull or a throw
        // goes without that check, so a killed target can still fly off.
        if (forcerType is not (Forcer.Type.Pull or Forcer.Type.KnockBack))
            return base.StartDuration() && Apply(default);
        if (target == null || creator == null)
            return false;

        StartDurationProtected();
        var isPull = forcerType == Forcer.Type.Pull;
        var source = isPull ? creator : sender ?? creator;
        var way = (target.Position - source.Position) * (isPull ? -1 : 1);
        // On the same spot there is no direction, and Normalize would give NaN. A throw then goes
        // the way the source faces, a pull the opposite way.
        if (way == default)
            way = SceneObjectCreator.IsFacingRight(source) == isPull ? -Vector3.UnitX : Vector3.UnitX;
        way = Vector3.Normalize(way) * value;
        if (!Apply(way))
            return false;

        if (forcerType == Forcer.Type.KnockBack)
            target.Get<TopDownController>()?.Impact(way, value);
        return true;
    }

    bool Apply(Vector3 force) => target!.GetOrAdd<Forcer>().AddForce(forcerType, SceneObject, force) || Refused();

    bool Refused()
    {
        // Keeps EndDuration from removing a force that was not taken on.
        isFinished = true;
        return false;
    }

    public override void EndDuration()
    {
        if (isStarted && !isFinished && target != null)
            target.Get<Forcer>()?.RemoveForce(forcerType, SceneObject);
        base.EndDuration();
    }
}

/// <summary>Keeps its target free of one kind of force.</summary>
public sealed class SkillEffectImmune : SkillEffectDuration
{
    public Forcer.Type forcerType;
    public float value;

    bool IsKnown => forcerType is Forcer.Type.Pull or Forcer.Type.Stun or Forcer.Type.Freeze or Forcer.Type.KnockBack or Forcer.Type.Silence;

    public override bool StartDuration()
    {
        // An unknown kind is turned away before the clock starts.
        if (!IsKnown || !base.StartDuration())
            return false;

        target!.GetOrAdd<Forcer>().AddImmune(forcerType, SceneObject);
        return true;
    }

    public override void EndDuration()
    {
        if (isStarted && !isFinished && target != null)
            target.Get<Forcer>()?.RemoveImmune(forcerType, SceneObject);
        base.EndDuration();
    }
}
