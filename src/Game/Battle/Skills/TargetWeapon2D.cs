/*
 * Strikes what an area search finds when the weapon is used. Initialization builds the area with
 * its resolver and the source of shots from the public fields, so it has to come before the first
 * use. WeaponUse then searches, cuts the found ones down to the limit and strikes them one after
 * the other. GetNearestTarget and GetTargetCount search with the same area and read the same list,
 * so don't hold on to its content between calls.
 */
namespace Orvantis.Game;

/// <summary>Looks for targets in an area and strikes each of them.</summary>
public partial class TargetWeapon2D : Weapon
{
    /// <summary>A shot that appears on each target, a hit, effects alone, or effects on the owner.</summary>
    public enum AttackType { Projectile, MeleeWithSkillEffect, SkillEffectOnly, SkillEffectOnlySelf }

    /// <summary>
    /// How far ahead of the owner a shot is aimed when nobody was found.
    /// </summary>
    const float ShotIntoTheBlue = 5;

    public AttackType attackType;
    public DamageAreaShapes FirstDamageAreaShape;
    public Vector3 FirstAreaSize = new(1, 1, 0), FirstAreaOffset = new(1, 0, 0);
    public FeedbackPlayer? HitFirstDamageableFeedback, HitTargetDamageableFeedback, HitNonDamageableFeedback;
    public int TargetLayerMask, FirstDamageCaused = 10;
    public DamageOnTouch.KnockbackStyles Knockback;
    public Vector3 KnockbackForce = new(10, 2, 0);
    public float StunDuration, InvincibilityDuration;
    public bool CanDamageOwner;
    public CreatedStuff[] DamageCausedSkillEffects = [], SelfSkillEffects = [];

    /// <summary>Its effects on the owner don't wait for somebody to strike.</summary>
    public bool HelpsOwnerAlone;

    /// <summary>At most so many a use; 0 is all.</summary>
    public int targetLimitCount;
    public SortType sortType;
    public SortOrder sortOrder;

    /// <summary>Degrees around each axis by which the shots of one use part: by luck, or as a fan.</summary>
    public Vector3 Spread;
    public bool RandomSpread = true;

    /// <summary>The skill itself turns along.</summary>
    public bool RotateWeaponOnSpread;

    /// <summary>Carries a Projectile; never placed itself.</summary>
    public SceneObject? ShotTemplate;

    DamageArea? area;
    ShotSource? shots;

    public override void Initialization()
    {
        base.Initialization();
        // Only this player is started here, because Strike plays it itself; the other two go to
        // the resolver.
        HitTargetDamageableFeedback?.Initialization(SceneObject);
        // Built once: a second Initialization keeps the area, so numbers and sizes changed after
        // the first no longer reach it. The owner below is set anew each time.
        area ??= new(this, FirstDamageAreaShape, FirstAreaSize, FirstAreaOffset, TargetLayerMask, new()
        {
            DamageCaused = FirstDamageCaused,
            DamageCausedKnockbackType = Knockback,
            DamageCausedKnockbackForce = KnockbackForce,
            StunDuration = StunDuration,
            InvincibilityDuration = InvincibilityDuration,
            HitDamageableFeedback = HitFirstDamageableFeedback,
            HitNonDamageableFeedback = HitNonDamageableFeedback,
            DamageCausedSkillEffects = DamageCausedSkillEffects,
            SelfSkillEffects = SelfSkillEffects,
        }, CanDamageOwner);
        if (Owner is { } owner)
            area.SetOwner(owner.SceneObject);
        shots ??= ShotSource.Of(this, ShotTemplate, Spread, RandomSpread, RotateWeaponOnSpread);
    }

    protected override void WeaponUse()
    {
        // The resolver outlives the use, so what it noted about targets last time is emptied
        // first.
        area!.Resolver.applyedTargets.Clear();
        area.LoadOwner(Owner, skillCsvData);
        base.WeaponUse();
        // This kind needs no search: the owner is the only target, and one without health gets
        // nothing.
        if (attackType == AttackType.SkillEffectOnlySelf)
        {
            if (Owner?._health is { } own)
                area.Resolver.OnCollideWithSkillEffect(own);
            return;
        }
        if (!area.Search())
        {
            // Cooldown and price are already spent here, so a shot still flies, as number 0 of 1:
            // from x 10 it goes to 15, or to 5 when flipped.
            if (attackType == AttackType.Projectile)
                SpawnProjectile(Position + new Vector3(Flipped ? -ShotIntoTheBlue : ShotIntoTheBlue, 0, 0), 0, 1);
            else if (HelpsOwnerAlone)
                area.Resolver.CreateSelfEffects();
            return;
        }

        // Cut before the loop, so that the total handed to each shot is the number really struck
        // at.
        PickTargets();
        RandomMT.seed = SeedForRandomShot++;
        // A null entry is skipped but keeps its number: with the middle one of three gone, the
        // shots are 0 and 2 of 3.
        for (var i = 0; i < area.Found.Count; i++)
            if (area.Found[i] != null)
                Strike(area.Found[i].SceneObject, i);
        // Once a use, after all targets, however many there were.
        area.Resolver.CreateSelfEffects();
    }

    void PickTargets()
    {
        // With no limit, or no more found than allowed, all are struck in the order of the search,
        // unsorted.
        if (targetLimitCount <= 0 || targetLimitCount >= area!.Found.Count)
            return;

        if (sortType == SortType.Random)
            area.Found.Shuffle();
        else if (sortType == SortType.Distance)
            area.SortByDistance(Position, sortOrder);
        // The front of the list stays: with a limit of 2 and 5 found, the last 3 go.
        area.Found.RemoveRange(targetLimitCount, area.Found.Count - targetLimitCount);
    }

    void Strike(SceneObject target, int index)
    {
        if (attackType == AttackType.Projectile)
        {
            SpawnProjectile(target.Position, index, area!.Found.Count);
            return;
        }
        // Somebody without health is passed over, and no hit is shown.
        if (target.Get<Health>() is not { } health)
            return;

        // Read before the blow, so the effect plays where the target stood even if the blow moves
        // it.
        var place = target.Position;
        if (attackType == AttackType.SkillEffectOnly)
            area!.Resolver.OnCollideWithSkillEffect(health);
        else
            area!.Resolver.OnCollideWithDamageable(health, onlySkillEffect: false);
        BattleFx.Play(HitTargetDamageableFeedback, place);
    }

    /// <inheritdoc cref="ProjectileWeapon.SpawnProjectile"/>
    public SceneObject? SpawnProjectile(Vector3 spawnPosition, int projectileIndex, int totalProjectiles, bool triggerObjectActivation = true) =>
        shots?.Spawn(spawnPosition, projectileIndex, totalProjectiles);

    public override SceneObject? GetNearestTarget()
    {
        // Before Initialization there is no area, which counts as nobody found.
        if (area?.Search() != true || area.Found.Count == 0)
            return null;

        area.SortByDistance(Position, sortOrder);
        return area.Found[0].SceneObject;
    }

    /// <summary>
    /// Searches anew on each call and counts all found, before targetLimitCount cuts them.
    /// </summary>
    public override int GetTargetCount() => area?.Search() == true ? area.Found.Count : 0;

    /// <summary>Nobody strikes the air by himself.</summary>
    public override bool CheckRangeForAuto() => !CheckWeaponRangeForAuto || GetTargetCount() > 0;
}
