/*
 * Finds whom a skill acts on and whether it can be used now. CanSelectSkill rules out by type,
 * cooldown and silence, then searches through ResearchTarget and, if asked, measures the distance.
 * Both this search and the one Create makes between creations run through SetTargets, which orders
 * a copy of the candidates and keeps the valid ones in targets, the first as target. So both
 * results can change during a use.
 */
namespace Orvantis.Game;

// On whom it works.
public sealed partial class Skill
{
    const string SeemsNearer = "DistanceMod";

    /// <summary>Its radius is the reach.</summary>
    public TargetSearcherCircle targetSearcher = new();

    /// <summary>Melee reaches to the surface of a body, not to its middle.</summary>
    public RangeType rangeType;
    public SortType sortType;
    public SortOrder sortOrder;

    /// <summary>All must hold of the targets found.</summary>
    public SkillSelectCondition[] skillSelectConditions = [];

    /// <summary>The main one; kept until the next search.</summary>
    public SceneObject? target { get; private set; }
    public readonly List<SceneObject> targets = [];

    /// <summary>
    /// Scratch list of SetTargets, so that shuffling and sorting leave the caller's list in its
    /// order.
    /// </summary>
    readonly List<SceneObject> tempEntities = new(15);

    /// <summary>0 not now, 1 usable, 2 usable and near enough.</summary>
    public int CanSelectSkill(List<SceneObject> entities, bool checkDistanceToTargetForStart)
    {
        if (type == SkillType.Passive || remainCoolTime > 0 || type == SkillType.Special && !disregardSilence && ownerAttr?.skillUser is { isSilenced: true })
            return 0;
        // A provoker can be the target while targets stays empty, so a true result is not enough
        // and the count is tested too.
        if (!ResearchTarget(entities) || targets.Count == 0 || !Array.TrueForAll(skillSelectConditions, condition => condition.Check(targets)))
            return 0;

        return checkDistanceToTargetForStart && CheckDistanceToTarget() ? 2 : 1;
    }

    public bool ResearchTarget(List<SceneObject> entities) => SetTargets(entities, null, forSeeing: true);

    bool SetTargets(List<SceneObject> entities, HashSet<SceneObject>? exceptObjects, bool forSeeing)
    {
        // A provoker is set before anyone is checked; ??= below keeps him, and the loop then only
        // fills targets.
        target = isHarmful ? ownerAttr?.skillUser?.GetProvocateur() : null;
        targets.Clear();
        tempEntities.Clear();
        if (targetSearcher.targetCondition.targetState == TargetCondition.State.Dead)
            targetSearcher.Search(SceneObject, Position, tempEntities);
        else
            tempEntities.AddRange(entities);

        if (sortType == SortType.Random)
            tempEntities.Shuffle();
        else if (sortType != SortType.None && tempEntities.Count > 1)
            tempEntities.StableSort((a, b) => Compare(a, b, forSeeing));

        foreach (var candidate in tempEntities)
        {
            if (!targetSearcher.IsValidTarget(owner!, candidate) || exceptObjects?.Contains(candidate) == true)
                continue;

            target ??= candidate;
            targets.Add(candidate);
            // Tested after adding: a limit of 1 stops at the first valid one, while 0 is never met
            // and lets all valid ones in.
            if (targets.Count == targetSearcher.targetLimitCount)
                break;
        }
        return target is not null;
    }

    int Compare(SceneObject a, SceneObject b, bool forSeeing)
    {
        if (sortType == SortType.Distance && isHarmful)
        {
            // Who hides comes last, however near he is.
            var (one, other) = (Stat(a, AttributeType.stealth), Stat(b, AttributeType.stealth));
            // Stealth of 1 against 0 gives 1 and puts a behind b, whatever sortOrder says; equal
            // values go on to the key.
            if (one != other)
                return one > 0 ? 1 : other > 0 ? -1 : 0;
        }
        var order = Key(a, forSeeing).CompareTo(Key(b, forSeeing));
        return sortOrder == SortOrder.Ascending ? order : -order;
    }

    double Key(SceneObject candidate, bool forSeeing)
    {
        var key = TargetSearcherStatic.KeyOf(sortType, candidate, owner!.Position);
        // With the tag, a key of 6 counts as (6 - 1) * 0.8 = 4, and one below 1 counts as 0.
        // Create passes forSeeing false and so compares plain keys.
        return sortType == SortType.Distance && forSeeing && isHarmful && candidate.Tag == SeemsNearer ? Math.Max(0, (key - 1) * 0.8) : key;
    }

    static double Stat(SceneObject candidate, AttributeType stat) => SkillEffectAttribute.GetStatValue(stat, candidate.Get<AttributeContainer>());

    /// <summary>
    /// Middles 3 apart and a body radius of 0.5 leave a melee gap of 2.5, which a radius of 2.5
    /// just covers.
    /// </summary>
    public bool CheckDistanceToTarget() => Gap(rangeType == RangeType.Melee) <= targetSearcher.radius;

    /// <summary>Endless without a target.</summary>
    float Gap(bool toSurface) => target == null
        ? float.PositiveInfinity
        : Vector3.Distance(target!.Position, owner!.Position) - (toSurface ? target.Get<Solid>()?.Radius ?? 0 : 0);

    /// <summary>Nobody helps himself while there is nobody to fight.</summary>
    bool CheckExistEnemyForSelfTargetSkill()
    {
        if ((targetSearcher.targetCondition.applyAlliance & AllianceType.Self) == 0)
            return true;

        foreach (var seen in Seen)
            if (seen.Alive()?.Get<AttributeContainer>() is { } other && other.teamIdx != ownerAttr?.teamIdx)
                return true;
        return false;
    }
}
