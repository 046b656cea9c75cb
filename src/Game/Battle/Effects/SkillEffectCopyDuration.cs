namespace Orvantis.Game;

/// <summary>Hands timed effects that run on its target on to others, with the same numbers.</summary>
public sealed class SkillEffectCopyDuration : SkillEffect
{
    /// <summary>Effects that it looks for.</summary>
    public CreatedStuff[] targetTemplates = [];

    /// <summary>Chooses the others.</summary>
    public SkillEffectCreatorCopyDuration? copyCreator;

    public event Action<SkillEffectCopyDuration>? eventApplyInstantEffect;

    public void EventApplyInstantEffect() => eventApplyInstantEffect?.Invoke(this);

    public override bool FixedUpdateBySystem()
    {
        ApplyInstantEffect();
        return false;
    }

    public void ApplyInstantEffect()
    {
        if (creator == null || target == null || copyCreator == null)
            return;

        foreach (var template in targetTemplates)
            if (SkillEffectCreator.FindOn(target, template)?.Get<SkillEffectDuration>() is { isFinished: false } running)
            {
                copyCreator.targetTemplate = template;
                copyCreator.Create(creator, target, creator, target.Position, null, running.skillUseInfo with { }, 0);
            }
    }
}
