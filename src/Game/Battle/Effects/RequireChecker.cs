/*
 * Tests one condition on a target: either a named effect must be found on it, or a measured number
 * must pass ValueChecker against needAmount.
 */
namespace Orvantis.Game;

/// <summary>One thing that a target must fulfil.</summary>
public sealed record RequireChecker
{
    public enum Type { Resource, Distance, Duration, CoolSkillCount }

    public Type type;
    public ValueChecker.CheckType checkType;
    public float needAmount;

    /// <summary>Name of an effect that must run on the target.</summary>
    public string durationName = "";

    /// <summary>
    /// For Resource, Health answers first, then Life; a target with neither counts as 0, so
    /// checkType decides whether it passes.
    /// </summary>
    public bool Check(SceneObject owner, SceneObject target) => type switch
    {
        Type.Duration => target.Find(durationName) is not null,
        Type.Resource => Holds(target.Get<Health>()?.GetHealthRatio() ?? target.Get<Life>()?.lifeRate ?? 0),
        Type.Distance => Holds(Vector3.Distance(target.Position, owner.Position)),
        Type.CoolSkillCount => Holds(CountCooling(target)),
        _ => Holds(0),
    };

    bool Holds(double source) => ValueChecker.Check(checkType, source, needAmount);

    static int CountCooling(SceneObject target)
    {
        // The count of a SkillUser wins; otherwise the weapons in cooldown are counted, past empty
        // slots, and a target with neither gives 0.
        if (target.Get<SkillUser>() is { } user)
            return user.GetCoolSkillCount();

        var cooling = 0;
        foreach (var skill in target.Get<CharacterHandleWeapon>()?.Skills ?? [])
            if (skill != null && skill.Cooldown.IsConsuming)
                cooling++;
        return cooling;
    }
}
