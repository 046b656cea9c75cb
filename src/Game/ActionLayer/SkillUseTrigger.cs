/*
 * Stops the creator's Mover and passes the named skill to his SkillUser, and answers null on every
 * path.
 */
namespace Orvantis.Game;

/// <summary>Creates nothing, but lets its creator begin another of his skills.</summary>
public sealed class SkillUseTrigger : SceneObjectCreator
{
    /// <summary>Chance, 0 to 1.</summary>
    public float createRate = 1;
    public string skillName = "";

    public override CreatedStuff? Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo)
    {
        // With createRate 0.3 a draw of 0.42 ends here; at 1 nothing is drawn. A dead creator is
        // refused either way.
        if (createRate < 1 && Chance.Unit >= createRate || creator.Get<Life>() is { died: true })
            return null;

        if (creator.Get<Mover>() is { } mover)
            mover.Enabled = false;
        if (creator.Get<SkillUser>() is { } user)
            user.StartSkillByTrigger(user.GetSkill(skillName));
        return null;
    }
}
