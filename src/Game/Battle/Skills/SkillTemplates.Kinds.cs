/*
 * Builds a skill of each kind, turning the numbers of a Look into areas, targets, knockback and
 * feedback. Covering and Helping both make a TargetWeapon2D and share Touch for what a hit does to
 * its target; Helping and Dashing take their own effects through EffectsOf by the skill's id.
 * Shooting makes a weapon around the template from Shot, a complete object with body, collider,
 * health and picture. Attack values are not set here, as they come from the owner when the skill
 * is used.
 */
namespace Orvantis.Game;

// One builder for each kind of deed.
static partial class SkillTemplates
{
    /// <summary>
    /// That is 11 units a second, so the LifeTime of 1.2 seconds ends a straight flight after about
    /// 13.2 units.
    /// </summary>
    const float SpeedOfShot = 110;

    /// <summary>Shots leave before the hand, not before the face.</summary>
    static readonly Vector3 fromHand = new(0.4f, -0.35f, 0);

    /// <summary>
    /// A Reach of 2 gives a square of 2 by 2 with its centre 0.9 ahead, from 0.1 behind the owner
    /// to 1.9 before him. An ActiveDuration of 0 and no delay make MeleeWeapon strike at once.
    /// </summary>
    static MeleeWeapon Striking(Look look) => new()
    {
        DamageAreaShape = DamageAreaShapes.Rectangle,
        AreaSize = new(look.Reach, look.Reach, 0),
        AreaOffset = new(look.Reach * 0.45f, 0, 0),
        ActiveDuration = 0,
        TargetLayerMask = BattleLayers.EnemiesMask,
        Knockback = DamageOnTouch.KnockbackStyles.Stiffen,
        StunDuration = 0.18f,
        HitDamageableFeedback = SightFeedback.Player(look.Sight, "Hit (1)", new(0, 0.5f, 0), 0.7f),
        WeaponUsedFeedback = new()
        {
            Feedbacks = [new SightFeedback { EffectsTemplate = Sights.Of("Fist"), Offset = new(0.6f, 0.5f, 0), flipFollowOwner = true }],
        },
    };

    static TargetWeapon2D Covering(Look look, SkillCsvData row)
    {
        // Circles take half of x as their radius, so the doubled size makes Reach the radius.
        var skill = new TargetWeapon2D
        {
            attackType = TargetWeapon2D.AttackType.MeleeWithSkillEffect,
            FirstDamageAreaShape = DamageAreaShapes.Circle,
            FirstAreaSize = new(look.Reach * 2, look.Reach * 2, 0),
            FirstAreaOffset = default,
            TargetLayerMask = BattleLayers.EnemiesMask,
            targetLimitCount = look.Targets,
            sortType = row.type == SkillCsvData.Type.satellite ? SortType.Random : SortType.Distance,
            HitTargetDamageableFeedback = SightFeedback.Player(look.Sight, null, new(0, 0.4f, 0)),
        };
        if (look.IsBeam)
            skill.HitTargetDamageableFeedback.Feedbacks.Add(new BeamFeedback());
        Touch(skill, look);
        // The first use needs no delay, so a for3Param of 3 gives two waits of 0.16 seconds. The
        // test also keeps 0 away from Enumerable.Repeat, which throws on a negative count.
        if (look.Deed == Deed.Sky && row.for3Param > 1)
            skill.DelayNextUses = Enumerable.Repeat(0.16f, row.for3Param - 1).ToArray();
        return skill;
    }

    static void Touch(TargetWeapon2D skill, Look look)
    {
        // Without Leaves the skill keeps the effects it already has.
        if (look.Leaves is not null)
            skill.DamageCausedSkillEffects = EffectsOf(look.Leaves);
        // Any push, also a negative one, replaces the stiffening; the two are not combined.
        if (look.Push != 0)
            (skill.Knockback, skill.KnockbackForce) = (DamageOnTouch.KnockbackStyles.AddForce, new(look.Push, 0, 0));
        else
            (skill.Knockback, skill.StunDuration) = (DamageOnTouch.KnockbackStyles.Stiffen, 0.25f);
    }

    /// <summary>Helps by the effect of its own name: its owner, or with a reach all heroes around; with a push or an effect to leave it also strikes.</summary>
    static TargetWeapon2D Helping(string id, Look look)
    {
        // When no effect template bears this id the array is empty, and the skill is still built.
        var help = EffectsOf(id);
        var skill = new TargetWeapon2D
        {
            FirstDamageAreaShape = DamageAreaShapes.Circle,
            FirstAreaSize = new(look.Reach * 2, look.Reach * 2, 0),
            FirstAreaOffset = default,
            TargetLayerMask = BattleLayers.EnemiesMask,
            WeaponUsedFeedback = SightFeedback.Player(look.Deed == Deed.Heal ? "Heal" : "Cast", null, atFeet),
        };
        // Neither push nor effect to leave means pure help. Targets of 0 then means all heroes in
        // the circle, and any other number the owner alone.
        if (look is { Push: 0, Leaves: null })
        {
            var isForAll = look.Targets == 0;
            skill.attackType = isForAll ? TargetWeapon2D.AttackType.SkillEffectOnly : TargetWeapon2D.AttackType.SkillEffectOnlySelf;
            skill.DamageCausedSkillEffects = help;
            // The mask was set for enemies above, so it must change here for the circle to find
            // heroes.
            if (isForAll)
                (skill.TargetLayerMask, skill.HitTargetDamageableFeedback) = (BattleLayers.PlayerMask, SightFeedback.Player(look.Sight, null));
            return skill;
        }
        (skill.attackType, skill.SelfSkillEffects, skill.HelpsOwnerAlone) = (TargetWeapon2D.AttackType.MeleeWithSkillEffect, help, true);
        skill.HitTargetDamageableFeedback = SightFeedback.Player(look.Sight, null, new(0, 0.4f, 0));
        // The help lies in SelfSkillEffects, so Touch can fill DamageCausedSkillEffects with what
        // is left on enemies without overwriting it.
        Touch(skill, look);
        return skill;
    }

    /// <summary>
    /// The circle has a radius of 1.2 around the place of landing.
    /// </summary>
    static DashWeapon Dashing(string id) => new()
    {
        AreaSize = new(2.4f, 2.4f, 0),
        TargetLayerMask = BattleLayers.EnemiesMask,
        SelfSkillEffects = EffectsOf(id),
    };

    /// <summary>An effect is named after the skill that brings it.</summary>
    static CreatedStuff[] EffectsOf(string id) => Templates.Get("SkillEffect/" + id)?.Get<CreatedStuff>() is { } effect ? [effect] : [];

    /// <summary>
    /// Spread keeps its default of zero and RandomSpread is off, so the shot flies exactly where
    /// the aim points.
    /// </summary>
    static ProjectileWeapon Shooting(string id, Look look) => new()
    {
        RandomSpread = false,
        ShotTemplate = Shot(id, look),
        AimsAtTarget = true,
        WeaponAttachmentOffset = fromHand,
    };

    static SceneObject Shot(string id, Look look)
    {
        var isChain = look.Deed == Deed.Chain;
        // These damages are matched to the Health below: 1 for a damageable target against a
        // health of 1, or of look.Targets for a chain, and 100 for anything else. Change them
        // together, since the shot halts when its Health dies.
        var hit = new DamageOnTouch
        {
            TargetLayerMask = BattleLayers.EnemiesMask,
            DamageCausedKnockbackType = DamageOnTouch.KnockbackStyles.Stiffen,
            StunDuration = 0.18f,
            DamageTakenDamageable = 1,
            DamageTakenNonDamageable = 100,
            HitDamageableFeedback = SightFeedback.Player(look.Sight, "Hit (2)", new(0, 0.5f, 0), 0.6f),
        };
        // The same number stands at both ends of AmountOfBounces, and it is also the health of a
        // chain shot.
        Projectile shot = isChain
            ? new ChainProjectile
            {
                BounceLayers = BattleLayers.EnemiesMask,
                TargetsMask = BattleLayers.EnemiesMask,
                AmountOfBounces = (look.Targets, look.Targets),
                ChainRadius = 4,
            }
            : new Projectile();
        (shot.Speed, shot.LifeTime) = (SpeedOfShot, 1.2f);
        var view = new SpriteView { Sprite = Assets.Get<Sprite>(look.Shot), SortLayer = BattleLayers.Effects };
        var trail = new Trail { Width = 0.2f, Length = 0.12f, SortLayer = BattleLayers.Effects, Order = -1, Color = new(1, 1, 1, 0.5f) };
        // Projectile looks for its resolver, Health, Collider and Body on this object and for the
        // SpriteView below it, so parts moved elsewhere would not be found and their steps would
        // be skipped.
        return new(id + "Shot")
        {
            Layer = Layers.Of(BattleLayers.Areas),
            Components =
            [
                new Body { Kind = BodyKind.Driven }, new Collider { Shape = Shape.Circle(0.25f), IsTrigger = true }, hit, hit.HitDamageableFeedback,
                new Health { InitialHealth = isChain ? look.Targets : 1, MaximumHealth = isChain ? look.Targets : 1 }, shot,
            ],
            Children = [new("Picture") { LocalScale = new(IsGreat(id) ? 1.15f : 0.75f), Components = [view, trail] }],
        };
    }
}
