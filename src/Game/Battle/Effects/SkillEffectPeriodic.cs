/*
 * Strikes its target at a steady period through periodicEffects until the base class ends it. Init
 * may strike once and sets the first period; each tick then runs the base first and the period
 * after it. Create builds each strike from a copy of the use, so the growth doesn't pile up in
 * skillUseInfo.
 */
namespace Orvantis.Game;

/// <summary>Does the same again and again while it lasts.</summary>
public sealed class SkillEffectPeriodic : SkillEffectDuration
{
    /// <summary>Seconds between two times.</summary>
    public float periodicTime = 1;
    public bool startApply;
    public SceneObjectCreators periodicEffects = new();
    public UpgradeType periodicUpgrade;

    /// <summary>Growth with each time, up to that factor.</summary>
    public float periodicMultiply;
    public int maxPeriodicMultiply = 1;
    public float remainPeriodicTime;
    public int periodicCount;
    public float haste = 1;

    float Period => periodicTime / haste * Grown(periodicUpgrade, skillUseInfo.level);

    public override void Init(SceneObject creator, SceneObject target, SceneObject sender, CreateInfo createInfo)
    {
        base.Init(creator, target, sender, createInfo);
        periodicCount = 0;
        if (startApply)
            Create();
        // The floor keeps Period from dividing by 0; a haste of 2 halves the period.
        haste = skillUseInfo.applyPeriodicHaste ? MathF.Max(0.01f, skillUseInfo.haste) : 1;
        remainPeriodicTime = Period;
    }

    public override bool FixedUpdateBySystem()
    {
        // The tick that ends the effect strikes no more. A tick that starts it already counts for
        // the period, but not yet for the duration.
        if (!base.FixedUpdateBySystem())
            return false;

        if (remainPeriodicTime > 0 && (remainPeriodicTime -= Clock.Step) <= 0)
        {
            // Adding instead of setting keeps the overshoot, so the rhythm doesn't drift.
            remainPeriodicTime += Period;
            Create();
        }
        return true;
    }

    public void Create()
    {
        if (creator == null || target == null)
            return;

        var info = skillUseInfo with { isPeriodic = true };
        // With periodicMultiply 0.5 and a maximum of 2 the strikes go 1, 1.5, 2, 2; the default
        // maximum of 1 allows no growth.
        if (periodicMultiply > 0)
            info.valueRate *= Math.Min(maxPeriodicMultiply, 1 + periodicMultiply * periodicCount);
        info.valueRate *= duplicateCount;
        periodicEffects.Create(creator, target, creator, target.Position, null, info);
        periodicCount++;
    }

    public override List<string> GetFormatedDesc(int level)
    {
        // A value that doesn't grow is left out, so the first text may be the period.
        List<string> texts = [];
        if (durationUpgrade != UpgradeType.none)
            texts.Add(Marked(durationTime * Grown(durationUpgrade, level)));
        if (periodicUpgrade != UpgradeType.none)
            texts.Add(Marked(periodicTime * Grown(periodicUpgrade, level)));
        return texts;
    }
}
