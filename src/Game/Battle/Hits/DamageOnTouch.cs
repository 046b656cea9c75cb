/*
 * Detects touches, keeps one target from being hit again too soon, and hands each new touch to
 * OnCollideWithDamageable. OnContact leads to Colliding, which filters by layer, ignore list and
 * life and records the target in applyedTargets. OnFrame counts down to the next emptying of that
 * set and tracks movement, from which come the directions used for damage and knockback. OnCreate
 * must run first, as it fetches the body and life that the hit code reads.
 */
namespace Orvantis.Game;

/// <summary>Turns a touch, or a target that a skill picked, into a hit.</summary>
public partial class DamageOnTouch : DamageCalc
{
    public int TargetLayerMask;

    /// <summary>Of a monster: percent of its attack.</summary>
    public double DamageCaused = 100;
    public float InvincibilityDuration;
    public CreatedStuff[] DamageCausedSkillEffects = [], SelfSkillEffects = [];
    public FeedbackPlayer? HitDamageableFeedback, HitNonDamageableFeedback, NonHitFeedback;

    /// <summary>Seconds until what it touched can be hit by touch again; each new target adds as many.</summary>
    public float targetCollisionResetPeriod = float.PositiveInfinity;

    /// <summary>Already hit by touch.</summary>
    public readonly HashSet<SceneObject> applyedTargets = [];
    public float remainTargetResetTime;
    public int applyedResetCount { get; private set; }

    /// <summary>
    /// A list, not a set: whoever is added twice must be taken out twice.
    /// </summary>
    readonly List<SceneObject> ignored = [];
    Character? body;
    Health? life;
    SkillCsvData? skill;
    Vector3 lastPosition, lastDamagePosition, velocity, damageDirection, collisionPoint;
    bool isHit, showNotHit;

    public SkillCsvData? skillCsvData
    {
        get => skill;
        // The kind is copied into skillUseInfo, where Health looks for its bonus; without a skill
        // it is basic.
        set => (skill, skillUseInfo.skillEPType) = (value, value?.type ?? SkillCsvData.Type.basic);
    }

    public override void OnCreate()
    {
        body = Get<Character>();
        life = Get<Health>();
        lastDamagePosition = Position;
        skillUseInfo.skillName = SceneObject.Name;
        InitializeFeedbacks();
    }

    public virtual void InitializeFeedbacks()
    {
        HitDamageableFeedback?.Initialization(SceneObject);
        HitNonDamageableFeedback?.Initialization(SceneObject);
        NonHitFeedback?.Initialization(SceneObject);
    }

    public override void OnEnable()
    {
        isHit = showNotHit = false;
        // Starting afresh here keeps the way from an earlier place from counting as speed.
        lastPosition = lastDamagePosition = Position;
    }

    public override void OnDisable() => applyedTargets.Clear();

    public override void OnFrame()
    {
        ComputeVelocity();
        // The whole set is freed at once, not target by target. An infinite time is never counted
        // down, so by default a target is touched once until the thing is disabled.
        if (applyedTargets.Count > 0 && remainTargetResetTime is > 0 and < float.PositiveInfinity && (remainTargetResetTime -= Clock.Delta) <= 0)
        {
            applyedTargets.Clear();
            applyedResetCount++;
        }
        // Plays at most once per enabling, and not at all if a hit came before the first frame.
        if (!isHit && !showNotHit)
        {
            BattleFx.Play(NonHitFeedback, Position);
            showNotHit = true;
        }
    }

    protected virtual void ComputeVelocity()
    {
        // A stopped clock has a delta of 0, so the last velocity is kept instead of dividing by
        // it. The result points backwards, from here to the last place.
        if (Clock.Delta != 0)
            velocity = (lastPosition - Position) / Clock.Delta;
        // The direction changes only after more than half a unit of way (0.5 squared is 0.25), so
        // tiny movements do not turn it.
        if (Vector3.DistanceSquared(lastDamagePosition, Position) > 0.25f)
            (damageDirection, lastDamagePosition) = (Position - lastDamagePosition, Position);
        lastPosition = Position;
    }

    public virtual void IgnoreSceneObject(SceneObject newIgnoredObject) => ignored.Add(newIgnoredObject);
    public virtual void StopIgnoringObject(SceneObject ignoredObject) => ignored.Remove(ignoredObject);
    public virtual void ClearIgnoreList() => ignored.Clear();

    public override void OnContact(Collider other) => Colliding(other.SceneObject);

    protected virtual void Colliding(SceneObject other)
    {
        if (!InPlay || Clock.Now == 0 || (TargetLayerMask & 1 << other.Layer) == 0 || ignored.Contains(other))
            return;

        collisionPoint = Position;
        // Life is looked at first, so the dead are not recorded; Add then returns false for one
        // who was already hit.
        if (other.Get<Health>() is not { CurrentHealth: > 0 } health || !applyedTargets.Add(other))
            return;

        // With a period of 0.5 and 0.2 left, a second target makes it 0.7, and the first waits as
        // long.
        remainTargetResetTime += targetCollisionResetPeriod;
        OnCollideWithDamageable(health, onlySkillEffect: false);
    }

    /// <summary>It ran into something that has no life.</summary>
    public virtual void OnCollideWithNonDamageable()
    {
        if (DamageTakenEveryTime + DamageTakenNonDamageable > 0)
            SelfDamage(DamageTakenEveryTime + DamageTakenNonDamageable);
        BattleFx.Play(HitNonDamageableFeedback, Position);
        isHit = true;
    }

    public void CreateSelfEffects()
    {
        if (SelfSkillEffects.Length == 0 || Attacker.Get<Health>() is not { } own)
            return;

        foreach (var effect in SelfSkillEffects)
            CreateSkillEffect(own.SceneObject, effect, skillUseInfo.rank);
    }
}
