/*
 * Bundles creators so that one call runs or ends them together. Create runs the own ones first and
 * then the lent ones, while CreateOne picks a single own one. Lent entries come and go through
 * AddCreators and RemoveCreators, and each carries the level it creates at.
 */
namespace Orvantis.Game;

/// <summary>Creators that run together; other effects may lend it more for a while.</summary>
public sealed record SceneObjectCreators
{
    public SceneObjectCreator[] creators = [];

    readonly List<(SceneObjectCreator Creator, int Level)> additional = [];

    /// <summary>Its own, then the lent ones.</summary>
    internal IEnumerable<SceneObjectCreator> All => creators.Concat(additional.Select(static lent => lent.Creator));

    public bool IsEmpty => creators.Length == 0 && additional.Count == 0;

    public void Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition,
        List<SceneObject>? exceptTargets, CreateInfo? createInfo)
    {
        foreach (var own in creators)
            own.Create(creator, target, sender, targetPosition, exceptTargets, createInfo, 0);

        // What they create may lend more or take one back.
        for (var i = 0; i < additional.Count; i++)
        {
            var (lent, level) = additional[i];
            // A copy carries the lent level, so the caller's record keeps its own: a use at level
            // 3 with a creator lent at 7 creates at 7 here and at 3 above.
            lent.Create(creator, target, sender, targetPosition, exceptTargets, createInfo is SkillUseInfo info ? info with { level = level } : createInfo, 0);
        }
    }

    /// <summary>The creator at that place, or the last one.</summary>
    public void CreateOne(int createCount, int idx, SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition,
        List<SceneObject>? exceptTargets, CreateInfo? createInfo)
    {
        // With three creators an idx of 5 picks the one at 2; idx must not be negative.
        if (creators.Length > 0)
            creators[Math.Min(idx, creators.Length - 1)].Create(creator, target, sender, targetPosition, exceptTargets, createInfo, createCount);
    }

    public void AddCreators(SceneObjectCreators creators, int overrideLevel)
    {
        foreach (var lent in creators.creators)
            additional.Add((lent, overrideLevel));
    }

    public void RemoveCreators(SceneObjectCreators creators)
    {
        // Takes out one entry per creator, so one that was lent twice stays until a second
        // removal.
        foreach (var lent in creators.creators)
            if (additional.FindIndex(entry => ReferenceEquals(entry.Creator, lent)) is >= 0 and var place)
                additional.RemoveAt(place);
    }

    public void EndStuffs()
    {
        foreach (var own in creators)
            own.EndStuffs();
        foreach (var (lent, _) in additional)
            lent.Alive()?.EndStuffs();
    }
}
