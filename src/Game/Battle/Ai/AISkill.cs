/*
 * Holds a monster skill's settings and does its work: finding somebody in the search area,
 * starting and ending a run, and striking those in the damage area. TurnSkillOn fixes the haste,
 * resets the strike index and sets SkillStart; the state switch then calls SkillUse for each
 * strike. Damage goes through the DamageOnTouch beside it, whose owner SetOwner fills in, so that
 * call belongs before the first strike.
 */
namespace Orvantis.Game;

public enum SkillStates { SkillIdle, SkillStart, SkillDelayBeforeUse, SkillUse, SkillDelayBetweenUses, SkillStop, SkillInterrupted }

/// <summary>One skill of a monster: where it sees somebody, and where it strikes.</summary>
public partial class AISkill : Component
{
    /// <summary>Bodies and walls, which are nobody.</summary>
    static readonly string[] nobody = ["Collider", "OutWallCollider", "Walls"];
    readonly List<Collider> found = [];

    public Collider? SearchAreaCollider2D, DamageAreaCollider2D;

    /// <summary>Seconds at the monster's usual haste: before the first use, before each further one, after the last.</summary>
    public float DelayBeforeUse;
    public float[] DelayNextUses = [];
    public float TimeBetweenUses = 1;

    /// <summary>Parameter of the monster's animator.</summary>
    public string StartAnimationParameter = "";
    public FeedbackPlayer? SkillStartFeedback, SkillUsedFeedback;
    public Cooldown Cooldown = new();
    public int TargetLayerMask;

    /// <summary>At most that many are struck, in this order; 0 for all.</summary>
    public int targetCount;
    public SortType sortType;
    public SortOrder sortOrder;

    readonly List<Collider> targets = [];
    /// <summary>
    /// Index of the next delay in DelayNextUses; it stays 0 until the first strike is done.
    /// </summary>
    int _useIdx;
    float delayBeforeUseCounter, delayBetweenUsesCounter;
    DamageOnTouch? resolver;
    /// <summary>
    /// Made once and kept; it reads sortOrder at each comparison, so a later change of order still
    /// counts.
    /// </summary>
    Comparison<Collider>? byDistance;

    public StateMachine<SkillStates> SkillState { get; } = new();
    public float Haste { get; private set; } = 1;
    public Character? Owner { get; private set; }
    public AIHandleSkill? HandleSkill { get; private set; }

    public override void OnCreate()
    {
        resolver = Get<DamageOnTouch>();
        SkillStartFeedback?.Initialization(SceneObject);
        SkillUsedFeedback?.Initialization(SceneObject);
    }

    public virtual void SetOwner(Character? newOwner, AIHandleSkill handleSkill)
    {
        Owner = newOwner;
        if (newOwner is null)
            return;

        HandleSkill = handleSkill;

        // Its owner wakes first.
        resolver ??= Get<DamageOnTouch>();
        if (resolver is not null)
            resolver.Owner = newOwner.SceneObject;
    }

    /// <summary>1 yes, -1 dead, -2 still cooling down.</summary>
    public int CanStart() => Owner?._health is not { } health || health.IsDead() ? -1 : Cooldown.IsReady ? 1 : -2;

    /// <summary>
    /// An interrupted skill still counts as in use. A stopped one does not, so a second
    /// TurnSkillOff leaves the state alone.
    /// </summary>
    public bool IsUsing() => SkillState.CurrentState is not (SkillStates.SkillIdle or SkillStates.SkillStop);

    /// <summary>
    /// Answers the first living one in the order Physics.Overlap gives, not the nearest; null
    /// without a search area.
    /// </summary>
    public SceneObject? DetectTarget()
    {
        if (SearchAreaCollider2D is null)
            return null;

        Physics.Overlap(SearchAreaCollider2D, TargetLayerMask, found);
        foreach (var candidate in found)
            if (IsSomebody(candidate) && candidate.Get<Health>() is { } health && !health.IsDead())
                return candidate.SceneObject;
        return null;
    }

    static bool IsSomebody(Collider collider) => Array.IndexOf(nobody, collider.Name) < 0;

    public virtual void TurnSkillOn()
    {
        // Read once per run, so a change midway does not alter its waits. The floor keeps the
        // divisions by Haste finite: a wait of 1 second grows to 100 at most.
        Haste = Owner?.attributeContainer is { } stats ? MathF.Max(0.01f, (float)stats.GetStatValue(AttributeType.haste)) : 1;
        _useIdx = 0;
        BattleFx.Play(SkillStartFeedback, Position);
        SkillState.ChangeState(SkillStates.SkillStart);
    }

    public virtual void TurnSkillOff()
    {
        if (IsUsing())
            SkillState.ChangeState(SkillStates.SkillStop);
        // The holder may have another skill by now; only this one's own entry is cleared.
        if (HandleSkill is { } holder && holder.CurrentSkill == this)
            holder.CurrentSkill = null;
    }

    /// <summary>
    /// Sets the state alone; the next ProcessSkillState ends the run and frees the holder.
    /// </summary>
    public virtual void Interrupt() => SkillState.ChangeState(SkillStates.SkillInterrupted);

    /// <summary>Strikes whoever stands in its area.</summary>
    protected virtual void SkillUse()
    {
        // Cooldown and feedback belong to the first strike of a run, and come even when there is
        // no area to strike in.
        if (_useIdx == 0)
        {
            Cooldown.Start();
            BattleFx.Play(SkillUsedFeedback, Position);
        }
        if (DamageAreaCollider2D is null || resolver is null)
            return;

        Physics.Overlap(DamageAreaCollider2D, TargetLayerMask, targets);
        targets.RemoveAll(static target => !IsSomebody(target));
        if (targetCount > 0 && targetCount < targets.Count)
            Choose();
        foreach (var target in targets)
            if (target != null && target.Get<Health>() is { } health)
                resolver.OnCollideWithDamageable(health, onlySkillEffect: false);
        resolver.CreateSelfEffects();
    }

    /// <summary>
    /// Expects more targets than targetCount: with fewer, RemoveRange would get a negative count
    /// and throw. Of 5 found with targetCount 2, places 2 to 4 go. Other sort types keep the order
    /// found.
    /// </summary>
    void Choose()
    {
        if (sortType == SortType.Random)
            targets.Shuffle();
        else if (sortType == SortType.Distance)
            targets.StableSort(byDistance ??= (a, b) => Squared(a).CompareTo(Squared(b)) * (sortOrder == SortOrder.Ascending ? 1 : -1));
        targets.RemoveRange(targetCount, targets.Count - targetCount);
    }

    float Squared(Collider target) => Vector3.DistanceSquared(target.Position, Position);
}
