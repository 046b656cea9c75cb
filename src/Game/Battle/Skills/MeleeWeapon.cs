/*
 * Strikes through one DamageArea, made by the first Initialization and kept from then on.
 * WeaponUse either searches the area and hits all it finds in the same call, or runs
 * MeleeWeaponAttack, which opens the area's trigger for a time. Target queries search the same
 * area and so refill the same Found list.
 */
namespace Orvantis.Game;

/// <summary>Strikes what stands beside its owner: at once, or whatever comes near while it is open.</summary>
public partial class MeleeWeapon : Weapon
{
    public DamageAreaShapes DamageAreaShape;

    /// <summary>A circle takes half of x as its radius.</summary>
    public Vector3 AreaSize = new(1, 1, 0), AreaOffset = new(1, 0, 0);
    public float InitialDelay, ActiveDuration = 1;
    public int TargetLayerMask, DamageCaused = 10;
    public DamageOnTouch.KnockbackStyles Knockback;
    public Vector3 KnockbackForce = new(10, 2, 0);
    public float StunDuration, InvincibilityDuration;
    public bool CanDamageOwner;
    public FeedbackPlayer? HitDamageableFeedback, HitNonDamageableFeedback;
    public CreatedStuff[] DamageCausedSkillEffects = [], SelfSkillEffects = [];

    DamageArea? area;
    bool isAttacking;

    public override void Initialization()
    {
        base.Initialization();
        area ??= CreateDamageArea();
        if (Owner is { } owner)
            area.SetOwner(owner.SceneObject);
    }

    /// <summary>
    /// The numbers are copied once, when the area is made; changing these fields later does not
    /// reach the resolver.
    /// </summary>
    protected virtual DamageArea CreateDamageArea() => new(this, DamageAreaShape, AreaSize, AreaOffset, TargetLayerMask, new()
    {
        DamageCaused = DamageCaused,
        DamageCausedKnockbackType = Knockback,
        DamageCausedKnockbackForce = KnockbackForce,
        StunDuration = StunDuration,
        InvincibilityDuration = InvincibilityDuration,
        HitDamageableFeedback = HitDamageableFeedback,
        HitNonDamageableFeedback = HitNonDamageableFeedback,
        DamageCausedSkillEffects = DamageCausedSkillEffects,
        SelfSkillEffects = SelfSkillEffects,
    }, CanDamageOwner);

    protected override void WeaponUse()
    {
        base.WeaponUse();
        // Both times must be 0 for a strike at once; the default ActiveDuration of 1 leads to the
        // timed swing.
        if (InitialDelay > 0 || ActiveDuration > 0)
        {
            // A use during a swing starts no second one, as two routines would close each other's
            // area.
            if (!isAttacking)
                Run(MeleeWeaponAttack());
            return;
        }
        area!.LoadOwner(Owner, skillCsvData);
        area.Search();
        RandomMT.seed = SeedForRandomShot++;
        area.HitAll();
    }

    IEnumerator<Wait> MeleeWeaponAttack()
    {
        isAttacking = true;
        // Targets noted in the last swing must not carry over into this one.
        area!.Resolver.applyedTargets.Clear();
        // Read before the delay, so the swing strikes with the attack its owner had when it began.
        area.LoadOwner(Owner, skillCsvData);
        yield return Wait.Seconds(InitialDelay);
        area.Open();
        yield return Wait.Seconds(ActiveDuration);
        area.Close();
        isAttacking = false;
    }

    /// <summary>A skill that is put away in mid-blow can strike again later.</summary>
    public override void OnDisable()
    {
        base.OnDisable();
        area?.Close();
        isAttacking = false;
    }

    public override SceneObject? GetNearestTarget()
    {
        if (area?.Search() != true)
            return null;

        area.SortByDistance(Position);
        // Search can answer true while Found is empty, when it touched nothing but the bodies and
        // walls that it drops.
        return area.Found.Count > 0 ? area.Found[0].SceneObject : null;
    }

    public override int GetTargetCount() => area?.Search() == true ? area.Found.Count : 0;
    public override bool CheckRangeForAuto() => !CheckWeaponRangeForAuto || GetTargetCount() > 0;
}
