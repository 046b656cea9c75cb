/*
 * Fills a creator's target list from a TargetType instead of creating anything. SetTargetList
 * empties the list and passes it to GetTarget, which either adds the one who is named or searches
 * around a centre. What a search finds goes through CheckValid, which filters, sorts and cuts the
 * list in place.
 */
namespace Orvantis.Game;

public enum TargetType
{
    Target, Self, TargetSplash, TargetSplashExceptTarget, SelfSplash, SelfSplashExceptSelf, Sender, SenderSplash, SenderSplashExceptSender,
}

/// <summary>Chooses its targets by itself: one of those it is told of, or those around one.</summary>
public class TargetTypeCreator : SceneObjectCreator
{
    public TargetType targetType;
    public TargetSearcherCircle targetSearcher = new();

    public override void SetTargetList(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition)
    {
        // The named types only add to the list, so without this the targets of the last use would
        // stay.
        targetList.Clear();
        TargetSearcherStatic.GetTarget(targetType, creator, target, sender, targetPosition, targetSearcher, targetList!);
    }

    public override CreatedStuff? Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo) => null;
}

public static class TargetSearcherStatic
{
    /// <summary>Who is named is taken as he is; who is found must be valid.</summary>
    public static void GetTarget(TargetType targetType, SceneObject self, SceneObject? target, SceneObject? sender, Vector3 targetPosition,
        TargetSearcher targetSearcher, List<SceneObject> targetList)
    {
        // For the splash types this is both the one who looks and the one to leave out; it may be
        // null for target and sender.
        var center = targetType switch
        {
            TargetType.Target or TargetType.TargetSplash or TargetType.TargetSplashExceptTarget => target.Alive(),
            TargetType.Sender or TargetType.SenderSplash or TargetType.SenderSplashExceptSender => sender.Alive(),
            _ => self,
        };
        if (targetType is TargetType.Target or TargetType.Self or TargetType.Sender)
        {
            if (center is not null)
                targetList.Add(center);
            return;
        }

        // A splash at a target has its place from targetPosition, so it still works when the
        // target is gone; the other splashes need somebody to stand at the centre.
        var isAtPlace = targetType is TargetType.TargetSplash or TargetType.TargetSplashExceptTarget;
        if (center is null && !isAtPlace)
            return;

        targetSearcher.Search(center, isAtPlace ? targetPosition : center!.Position, targetList);
        if (center is not null && targetType is TargetType.TargetSplashExceptTarget or TargetType.SelfSplashExceptSelf or TargetType.SenderSplashExceptSender)
            targetList.RemoveAll(found => found == center);
        // Friend and foe are judged from self, even when the splash is around the sender or the
        // target.
        CheckValid(self, center, targetSearcher, targetList);
    }

    /// <summary>Keeps those who count, and of them the first in the searcher's order.</summary>
    public static void CheckValid(SceneObject self, SceneObject? splashTarget, TargetSearcher targetSearcher, List<SceneObject> targetList)
    {
        // Filtering comes before the limit, so those who do not count take no places from those
        // who do.
        targetList.RemoveAll(found => !targetSearcher.IsValidTarget(self, found));
        var (most, by) = (targetSearcher.targetLimitCount, targetSearcher.sortTypeForTargetLimit);
        // With no limit, or one that cuts nobody, the list also stays unsorted.
        if (most <= 0 || most >= targetList.Count)
            return;

        if (by == SortType.Random)
            targetList.Shuffle();
        else if (by != SortType.None)
        {
            // The sign turns the comparison round for a descending order; ties keep the order in
            // which they were found.
            var sign = targetSearcher.sortOrderForTargetLimit == SortOrder.Ascending ? 1 : -1;
            var from = splashTarget?.Position ?? self.Position;
            targetList.StableSort((a, b) => sign * KeyOf(by, a, from).CompareTo(KeyOf(by, b, from)));
        }
        // With a limit of 3 and 5 left, this removes 2 from index 3 on.
        targetList.RemoveRange(most, targetList.Count - most);
    }

    /// <summary>What candidates are sorted by.</summary>
    internal static double KeyOf(SortType by, SceneObject candidate, Vector3 from) => by switch
    {
        SortType.Distance => Vector3.Distance(candidate.Position, from),
        SortType.LifeRate => candidate.Get<Life>()?.lifeRate ?? 0,
        SortType.MaxLife => candidate.Get<Life>()?.maxLife ?? 0,
        SortType.Power => candidate.Get<AttributeContainer>()?.GetPower() ?? 0,
        _ => SkillEffectAttribute.GetStatValue(AttributeType.armor, candidate.Get<AttributeContainer>()),
    };
}
