namespace Orvantis.Game;

/// <summary>Ticks all effects of the scene; what a tick adds waits for the next pass.</summary>
public sealed partial class SkillEffectSystem : Component
{
    [Manager]
    public static SkillEffectSystem? instance;

    public readonly List<SkillEffect> allSkillEffects = [];

    /// <summary>Where the effect that is being ticked stood at its start, -1 between passes, and how far it has moved since.</summary>
    public int fixedUpdateIdx = -1, fixedUpdateInsertIdx;

    /// <summary>The one of this scene.</summary>
    internal static SkillEffectSystem Running => instance ?? Scene.Current.Add(new SceneObject("SkillEffectSystem")).Add(new SkillEffectSystem());

    public override void OnDestroy() => allSkillEffects.Clear();

    public void Add(SkillEffect effect)
    {
        if (fixedUpdateIdx < 0)
            allSkillEffects.Add(effect);
        else
            allSkillEffects.Insert(fixedUpdateIdx + fixedUpdateInsertIdx++, effect);
    }

    public void Remove(SkillEffect effect)
    {
        var place = IndexOf(effect);
        if (place < 0)
            return;

        if (fixedUpdateIdx >= 0 && place <= fixedUpdateIdx + fixedUpdateInsertIdx)
            fixedUpdateInsertIdx--;
        allSkillEffects.RemoveAt(place);
    }

    // A destroyed effect equals null, so it is looked for by reference.
    int IndexOf(SkillEffect effect)
    {
        for (var i = 0; i < allSkillEffects.Count; i++)
            if (ReferenceEquals(allSkillEffects[i], effect))
                return i;
        return -1;
    }

    public override void OnFixedStep()
    {
        if (User.instance is not { started: true })
            return;

        for (var next = 0; next < allSkillEffects.Count; next = fixedUpdateIdx + fixedUpdateInsertIdx + 1)
        {
            (fixedUpdateIdx, fixedUpdateInsertIdx) = (next, 0);
            var effect = allSkillEffects[next];
            if (effect == null)
                Remove(effect!);
            else if (!Tick(effect))
                Destroy(effect);
        }
        fixedUpdateIdx = -1;
    }

    /// <summary>A broken effect ends alone.</summary>
    static bool Tick(SkillEffect effect)
    {
        try
        {
            return effect.FixedUpdateBySystem();
        }
        catch (Exception error)
        {
            zv.traceError(error);
            return false;
        }
    }

    /// <summary>Its object goes with the last effect on it.</summary>
    void Destroy(SkillEffect effect)
    {
        Remove(effect);
        if (effect == null)
            return;

        var home = effect.SceneObject;
        effect.Enabled = false;
        effect.Remove();
        if (home.Get<SkillEffect>() is null)
            home.Destroy();
    }

    void EndAndDestroy(SkillEffect effect)
    {
        effect.Alive()?.Get<SkillEffectDuration>()?.End();
        Destroy(effect);
    }

    public void RemoveAll()
    {
        while (allSkillEffects.Count > 0)
            EndAndDestroy(allSkillEffects[0]);
    }

    /// <summary>The stage moves on: heroes keep only what is theirs for good.</summary>
    public void RemoveTeam0DurationEffectsExceptPassive() =>
        RemoveWhere(static timed => !timed.skillUseInfo.isPassive && (timed.target == null || timed.targetAttr is not { teamIdx: not 0 }));

    public void RemoveCreatorTeam1DurationEffects() =>
        RemoveWhere(static timed => timed.creator == null || timed.creatorAttr is { teamIdx: 1 });

    void RemoveWhere(Predicate<SkillEffectDuration> leaves)
    {
        for (var i = 0; i < allSkillEffects.Count;)
        {
            var effect = allSkillEffects[i];
            if (effect == null)
                Remove(effect!);
            else if (effect.Get<SkillEffectDuration>() is { } timed && leaves(timed))
                EndAndDestroy(effect);
            else
                i++;
        }
    }

    /// <summary>They end with their own next tick.</summary>
    public void RemoveTargetSkilllEffectsExceptPassives(SceneObject target)
    {
        foreach (var effect in allSkillEffects)
            if (effect != null && effect.target == target && effect.Get<SkillEffectDuration>() is { isPassive: false } timed)
                timed.SetRemainTime(0);
    }
}
