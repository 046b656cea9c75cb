namespace Orvantis.Game;

/// <summary>How each kind of monster strikes. A skill that is used once in 1.5 seconds does its whole damage at once; faster ones split it.</summary>
public static class MonsterSkills
{
    /// <param name="Sight">Radius in which somebody makes it start.</param>
    /// <param name="Reach">Radius in which it strikes.</param>
    /// <param name="Share">Of the usual damage, for each strike.</param>
    sealed record Blow(string Name, float Sight, float Reach, float Before, float After, double Share = 1)
    {
        public float[] More = [];
        public int Targets;
        public float Cooldown, Stun;

        /// <summary>Seen on the ground: before it, and when it falls.</summary>
        public string? Warning, Impact;
        public bool IsThrown;
    }

    const int KindsOfTheme = 6;
    const double Damage = 70, DamageOfTheme = 1.3;

    static readonly Blow[][] kinds =
    [
        [new("Bite", 1, 1.1f, 0.25f, 1.25f)],
        [new("Bolt", 4.5f, 5, 0.5f, 1, 1) { Targets = 1, IsThrown = true }],
        [new("Combo", 1.2f, 1.4f, 0.3f, 0.95f, 0.5) { More = [0.25f] }],
        [new("Slam", 1.1f, 1.3f, 0.5f, 1) { Impact = "Quake" }],
        [new("Quake", 1.5f, 2, 0.7f, 1.5f, 1.45) { Impact = "Quake" }],
        [
            new("Crush", 2, 2.4f, 0.6f, 0.9f) { Impact = "Quake" },
            new("Roar", 3.5f, 4, 1.2f, 0.6f, 1.6) { Cooldown = 8, Stun = 1, Warning = "Danger", Impact = "Roar" },
        ],
    ];

    /// <summary>The skills of that monster; place them below it.</summary>
    public static AISkill[] Of(string monster)
    {
        var place = Math.Max(0, MonsterLook.Names.ToList().IndexOf(monster));
        var damage = Damage * Math.Pow(DamageOfTheme, place / KindsOfTheme);
        var size = MonsterLook.Of(monster)?.Size ?? 1;
        return Array.ConvertAll(kinds[place % KindsOfTheme], blow => Build(blow, damage, size, CharacterTemplates.VoiceOf(monster, "attack")));
    }

    static AISkill Build(Blow blow, double damage, float size, string voice)
    {
        // Big ones reach over their own belly.
        var belly = MathF.Max(0, size - 1) * 0.5f;
        var sight = new Collider { Shape = Shape.Circle(blow.Sight + belly), IsTrigger = true, Enabled = false };
        var area = new Collider { Shape = Shape.Circle(blow.Reach + belly), IsTrigger = true, Enabled = false };
        var skill = new AISkill
        {
            SearchAreaCollider2D = sight,
            DamageAreaCollider2D = area,
            DelayBeforeUse = blow.Before,
            DelayNextUses = blow.More,
            TimeBetweenUses = blow.After,
            TargetLayerMask = BattleLayers.PlayerMask,
            targetCount = blow.Targets,
            StartAnimationParameter = "Attack",
            Cooldown = new() { ConsumptionDuration = blow.Cooldown },
            SkillStartFeedback = blow.IsThrown ? Throw(blow.Before) : SightFeedback.Player(blow.Warning, null),
            SkillUsedFeedback = SightFeedback.Player(blow.Impact, blow.Warning is null ? voice : "hit-boss", volume: 0.4f),
        };
        var hit = new DamageOnTouch
        {
            TargetLayerMask = BattleLayers.PlayerMask,
            DamageCaused = damage * blow.Share,
            DamageCausedKnockbackType = blow.Stun > 0 ? DamageOnTouch.KnockbackStyles.Stun : DamageOnTouch.KnockbackStyles.NoKnockback,
            StunDuration = blow.Stun,
        };
        _ = new SceneObject(blow.Name)
        {
            Layer = Layers.Of(BattleLayers.Areas),
            Components = [sight, area, hit, skill, skill.SkillStartFeedback, skill.SkillUsedFeedback]
        };
        return skill;
    }

    /// <summary>Leaves the hand late enough to arrive with the blow.</summary>
    static FeedbackPlayer Throw(float before)
    {
        const float flight = 0.3f;
        var orb = new Effect { lifeTime = 1 };
        _ = new SceneObject("FxThrown")
        {
            LocalScale = new(0.55f),
            Components = [orb, new Flight(), new SpriteView { Sprite = Assets.Get<Sprite>("Fx/orb:461A78 C583FF"), SortLayer = BattleLayers.Effects }],
        };
        return new() { Feedbacks = [new ThrowFeedback { Thrown = orb, Seconds = flight, Delay = before - flight }] };
    }
}
