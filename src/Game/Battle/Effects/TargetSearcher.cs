/*
 * Decides who counts as a target and gathers candidates around a place. Search fills a caller's
 * list by layer, radius and angle alone, so it holds friend and foe until IsValidTarget is asked
 * about each one. That check asks TargetCondition about team, ground or air and death, then the
 * extra checkers. The limit and the sort settings are only stored here; TargetSearcherStatic
 * applies them.
 */
namespace Orvantis.Game;

/// <summary>
/// Friend is the bits of Self and FriendWithoutSelf together (1 + 2 = 3), so a new relation needs a
/// free bit of its own.
/// </summary>
[Flags]
public enum AllianceType { Self = 1, FriendWithoutSelf = 2, Friend = 3, Enemy = 4, Any = 65535 }

/// <summary>Whom something may work on, as seen from its owner.</summary>
public sealed record TargetCondition
{
    public enum State { Normal, Dead }

    public State targetState;
    public AllianceType applyAlliance = AllianceType.Enemy;
    public GroundAirType applyGroundAir = GroundAirType.Any;

    public bool IsValid(AttributeContainer? owner, AttributeContainer? target)
    {
        if (owner is null || target is null)
            return false;

        var isSelf = ReferenceEquals(owner, target);
        // The owner himself gets 2 | 1 = 3, a teammate 2 and a foe 4. Self (1) thus matches the
        // owner alone, while Friend (3) matches him and his teammates.
        var relation = (owner.teamIdx == target.teamIdx ? AllianceType.FriendWithoutSelf : AllianceType.Enemy) | (isSelf ? AllianceType.Self : 0);
        // FriendWithoutSelf needs the extra test because the owner's own relation carries its bit
        // too. The last test works both ways: the dead pass just when State.Dead is asked for.
        return (applyAlliance & relation) != 0
            && !(isSelf && applyAlliance == AllianceType.FriendWithoutSelf)
            && (target.groundAirType & applyGroundAir) != 0
            && target.life.Alive() is { } life && life.died == (targetState == State.Dead);
    }
}

/// <summary>Finds those around a place, and tells who of them counts.</summary>
public abstract record TargetSearcher
{
    public TargetCondition targetCondition = new();
    public RequireChecker[] requireCheckers = [];

    /// <summary>0 for no limit.</summary>
    public int targetLimitCount;
    public SortType sortTypeForTargetLimit;
    public SortOrder sortOrderForTargetLimit;

    public bool IsValidTarget(SceneObject owner, SceneObject? target)
    {
        if (target == null || !targetCondition.IsValid(owner.Get<AttributeContainer>(), target.Get<AttributeContainer>()))
            return false;

        // Checkers are joined by "and"; an empty array lets everyone through.
        foreach (var checker in requireCheckers)
            if (!checker.Check(owner, target))
                return false;
        return true;
    }

    /// <summary>Refills the list, friend and foe alike.</summary>
    /// <param name="searcher">Whose way of looking narrows the search.</param>
    public abstract void Search(SceneObject? searcher, Vector3 position, List<SceneObject> results);
}

public sealed record CircleInfo(float radius = 10, float angle = 360);

public sealed record TargetSearcherCircle : TargetSearcher
{
    const int MostFound = 30;

    public float radius = 10;

    /// <summary>Degrees that it looks over.</summary>
    public float angle = 360;
    public CircleInfo[] additionalTargets = [];

    /// <summary>
    /// Refilled for each circle, so only the first count entries belong to the current search.
    /// </summary>
    readonly Solid[] found = new Solid[MostFound];

    public override void Search(SceneObject? searcher, Vector3 position, List<SceneObject> results)
    {
        results.Clear();
        SearchInternal(searcher, position, results, radius, angle, checkDuplication: false);
        // Further circles may overlap the first, so they skip whoever is already listed.
        foreach (var circle in additionalTargets)
            SearchInternal(searcher, position, results, circle.radius, circle.angle, checkDuplication: true);
    }

    void SearchInternal(SceneObject? searcher, Vector3 position, List<SceneObject> results, float radius, float angle, bool checkDuplication)
    {
        var mask = targetCondition.targetState == TargetCondition.State.Dead ? GameConst.InGameDeadLayerMask : GameConst.InGameNormalLayerMask;
        var count = Physics.OverlapSphere(position, radius, mask, found);
        for (var i = 0; i < count; i++)
        {
            var one = found[i].SceneObject;
            // The angle is split to both sides: 90 lets in what lies up to 45 degrees left or
            // right. Without a searcher there is no forward, and the full circle counts.
            if (angle < 360 && searcher != null && AngleBetween(searcher.Forward, one.Position - position) > angle / 2)
                continue;
            if (!checkDuplication || !results.Contains(one))
                results.Add(one);
        }
    }

    /// <summary>On the ground, in degrees.</summary>
    static float AngleBetween(Vector3 a, Vector3 b)
    {
        var (one, other) = (new Vector2(a.X, a.Z), new Vector2(b.X, b.Z));
        var lengths = one.Length() * other.Length();
        // A candidate on the very spot has no direction and counts as straight ahead. The clamp
        // keeps rounding from pushing the cosine past 1, where Acos gives NaN.
        return lengths < 1e-15f ? 0 : float.RadiansToDegrees(MathF.Acos(Math.Clamp(Vector2.Dot(one, other) / lengths, -1, 1)));
    }
}
