/*
 * Couples a skill to its owner's dash ability. SetOwner subscribes to the end of the dash,
 * WeaponUse starts the dash and creates the effects on the owner, and OnDashStop strikes through a
 * circular DamageArea made in Initialization.
 */
namespace Orvantis.Game;

/// <summary>Throws its owner forward and strikes where he lands, whoever began the dash.</summary>
public partial class DashWeapon : Weapon
{
    /// <summary>Half of x is the radius.</summary>
    public Vector3 AreaSize = new(1, 1, 0);
    public int TargetLayerMask;

    /// <summary>Come with the skill alone: the dash key costs nothing, so it brings nothing.</summary>
    public CreatedStuff[] SelfSkillEffects = [];

    DamageArea? area;
    CharacterDash2D? dash;

    public override void SetOwner(Character newOwner, CharacterHandleWeapon handleWeapon)
    {
        base.SetOwner(newOwner, handleWeapon);
        // Leaves the former owner's dash first, or his landings would go on striking through this
        // skill.
        if (dash is not null)
            dash.eventDashStop -= OnDashStop;
        dash = newOwner.FindAbility<CharacterDash2D>();
        if (dash is not null)
            dash.eventDashStop += OnDashStop;
    }

    public override void Initialization()
    {
        base.Initialization();
        area ??= new(this, DamageAreaShapes.Circle, AreaSize, default, TargetLayerMask, new()
        {
            DamageCausedKnockbackType = DamageOnTouch.KnockbackStyles.NoKnockback,
            DamageCausedKnockbackForce = default,
        }, canDamageOwner: false);
        if (Owner is { } owner)
            area.SetOwner(owner.SceneObject);
    }

    protected override void WeaponUse()
    {
        base.WeaponUse();
        dash?.DashStart();
        if (Owner?._health is { } own)
            foreach (var effect in SelfSkillEffects)
                area?.Resolver.CreateSkillEffect(own.SceneObject, effect, 0);
    }

    void OnDashStop()
    {
        // SetOwner subscribes before Initialization makes the area, so a dash can end while there
        // is none.
        if (area is null)
            return;

        area.LoadOwner(Owner, skillCsvData);
        area.Search();
        // Set right before the hits, so that what RandomMT draws there follows from this number;
        // the next landing takes the following one.
        RandomMT.seed = SeedForRandomShot++;
        area.HitAll();
    }

    public override void OnDestroy()
    {
        if (dash is not null)
            dash.eventDashStop -= OnDashStop;
    }
}
