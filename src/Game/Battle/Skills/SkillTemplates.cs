/*
 * Builds the scene object of a skill from its id. Register hands Build to Templates for the folder
 * Skill; Build finds the row, cuts the grade off the id, takes the look from the table and lets
 * the builder of that deed make the weapon. Time then fills in what all kinds share: delays,
 * feedbacks, signs and the rule for automatic use. It has to run before the object is put
 * together, because the feedbacks it makes become components too.
 */
namespace Orvantis.Game;

/// <summary>What each skill does: one builder a kind and a table of deeds. Numbers come from the skill's row.</summary>
static partial class SkillTemplates
{
    /// <summary>
    /// Picks the builder in Build, where Shot goes with Chain, Heal with Buff and Area with Sky. No
    /// entry of the table is Sky: Build makes that look itself for a deed the table doesn't know.
    /// </summary>
    enum Deed { Shot, Strike, Area, Chain, Dash, Heal, Buff, Sky }

    /// <param name="Sight">What is seen on each target.</param>
    /// <param name="Reach">How far it finds somebody; of a strike its size, of an area the radius.</param>
    /// <param name="Targets">At most; 0 is all.</param>
    sealed record Look(Deed Deed, string Sight, float Reach = 1.6f, int Targets = 1, string Move = "Cast")
    {
        /// <summary>Pushes away, or pulls when below 0.</summary>
        public float Push;

        /// <summary>Effect that stays on whom it strikes.</summary>
        public string? Leaves;
        public string Shot = "Fx/orb";

        /// <summary>Seen around its owner when he begins, and when it happens.</summary>
        public string? Omen, Blast;

        /// <summary>Rises over its owner: a motif of the icons and its colours.</summary>
        public string? Sign;

        /// <summary>Its light comes from the eyes.</summary>
        public bool IsBeam;
    }

    /// <summary>
    /// Keyed by the id without its grade, in exact case, so the entry FireBall would serve
    /// FireBallReal and FireBallFinal too. What an entry leaves out comes from the defaults of
    /// Look: Blink takes one target and moves as Cast.
    /// </summary>
    static readonly Dictionary<string, Look> looks = new()
    {
        ["FireBall"] = new(Deed.Shot, "Fire", 6, Move: "Shoot") { Shot = "Fx/orb:B52A4A FF8A3A" },
        ["Fighting"] = new(Deed.Strike, "Hit", 1.9f, 3, "Attack"),
        ["Telekinesis"] = new(Deed.Area, "Grip", 3.2f) { Push = 5 },
        ["Thunder"] = new(Deed.Area, "Thunder", 4),
        ["Bomb"] = new(Deed.Shot, "Boom", 5, Move: "Shoot") { Shot = "Fx/parcel" },
        ["Ice"] = new(Deed.Shot, "Ice", 6, Move: "Shoot") { Shot = "Fx/spear" },
        ["Laser"] = new(Deed.Area, "Light", 5, Move: "Shoot") { IsBeam = true },
        ["Chain"] = new(Deed.Chain, "Dark", 6, 3, "Shoot") { Shot = "Fx/links" },

        ["Blink"] = new(Deed.Dash, "Psi", 2.4f),
        ["MultiHeal"] = new(Deed.Heal, "Heal", 6, 0) { Sign = "heart:F2FFD0 5CCB6A 1F8A66" },
        ["Pull"] = new(Deed.Heal, "Psi", 3.5f, 0) { Push = -5, Leaves = "Dazed", Omen = "Whirl" },
        ["Push"] = new(Deed.Heal, "Psi", 3, 0) { Push = 8, Blast = "Wave" },
        ["Slow"] = new(Deed.Heal, "Ice", 3.5f, 0) { Leaves = "Slowed", Blast = "Slowing" },
        ["TimeStop"] = new(Deed.Heal, "Psi", 5, 0) { Leaves = "Stopped", Blast = "Standstill" },
        ["Causation"] = new(Deed.Heal, "Heal") { Blast = "Rewind", Sign = "rewind:F2FFD0 5CCB6A 1F8A66" },
        ["TimeDistortion"] = new(Deed.Heal, "Heal") { Blast = "Distortion", Sign = "clock:FFE0FA F070D8 8A2FC0" },

        ["Lightning"] = new(Deed.Chain, "Thunder", 6, 5) { Shot = "Fx/orb:5A2FC0 EBD6FF" },
        ["Blizzard"] = new(Deed.Area, "Ice", 3.2f, 0) { Omen = "Hail" },
        ["FireGround"] = new(Deed.Area, "Fire", 3, 0) { Blast = "Flames" },
        ["BlackHall"] = new(Deed.Area, "Dark", 3.5f, 0) { Push = -6, Omen = "Hole" },
        ["ThunderGround"] = new(Deed.Area, "Thunder", 3.2f, 0) { Blast = "Bolts" },
        ["ChainBomb"] = new(Deed.Chain, "Boom", 6, 6) { Shot = "Fx/parcel:E6DAEA F4564F 8A1F6A FFC93A" },
        ["MultiLaser"] = new(Deed.Area, "Light", 5, 0) { IsBeam = true },
        ["Meteor"] = new(Deed.Area, "Fire", 4, 0) { Omen = "Meteor", Blast = "Blast" },

        ["Reinforce"] = new(Deed.Buff, "Cast") { Sign = "barbell:FFE0A8 FF6F3A B52A4A" },
        ["Critical"] = new(Deed.Buff, "Cast") { Sign = "target:FFD0DC E8508A 8A1F6A" },
        ["LifeRegen"] = new(Deed.Buff, "Cast") { Sign = "leaf:F2FFD0 5CCB6A 1F8A66" },
        ["EpRegen"] = new(Deed.Buff, "Cast") { Sign = "fork:D8FFFA 35D0D0 1A6FA8" },
        ["Reflection"] = new(Deed.Buff, "Cast") { Sign = "mirror:D8FFFA 35D0D0 1A6FA8" },
        ["Concentration"] = new(Deed.Buff, "Cast") { Sign = "eye:D8FFFA 35D0D0 1A6FA8" },
        ["Shield"] = new(Deed.Buff, "Cast") { Sign = "guard:D6F8FF 2FA8F0 2358C8" },
        ["Ultimate"] = new(Deed.Buff, "Cast") { Sign = "wings:FFE0FA F070D8 8A2FC0" },
    };

    [AtLoad]
    static void Register() => Templates.AddFolder("Skill", Build);

    static SceneObject? Build(string id)
    {
        // An id without a row gives null, and nothing is made.
        if (!SkillCsvData.dict.TryGetValue(id, out var row))
            return null;

        var deed = DeedOf(id);
        // A deed missing from the table is no error: it becomes a Sky skill with reach 5 and at
        // most two targets.
        var look = looks.GetValueOrDefault(deed) ?? new(Deed.Sky, SkyOf(id), 5, 2);
        // The last arm takes Area and Sky, and would also take a new deed that has no arm of its
        // own.
        Weapon skill = look.Deed switch
        {
            Deed.Shot or Deed.Chain => Shooting(id, look),
            Deed.Strike => Striking(look),
            Deed.Dash => Dashing(id),
            Deed.Heal or Deed.Buff => Helping(id, look),
            _ => Covering(look, row),
        };
        // The voice comes from the short id, so all grades share it: FireBallReal speaks as
        // power-fireball.
        Time(skill, look, row, "power-" + deed.ToLowerInvariant());
        return new(id) { Components = [skill, skill.WeaponStartFeedback!, .. FeedbacksOf(skill)] };
    }

    // Skills hang at the height of his belt.
    static readonly Vector3 overHead = new(0, 1.9f, 0), atFeet = new(0, -0.5f, 0);

    /// <summary>Grown-up skills sparkle, those of bosses wear a crown: like their icons.</summary>
    static IEnumerable<string> SignsOf(SkillCsvData row, Look look)
    {
        // The motif comes before the mark of the grade; a skill can have both, one or neither.
        if (look.Sign is not null)
            yield return "Icons/skill-motif-" + look.Sign;
        // Basic skills get no mark, whatever their id. IsGreat has made sure that the id ends in
        // Real or Final, so what isn't Real here is Final.
        if (row.type != SkillCsvData.Type.basic && IsGreat(row.uniqueId))
            yield return row.uniqueId.EndsWith("Real", StringComparison.Ordinal) ? "Icons/skill-sparks" : "Icons/skill-crown";
    }

    /// <summary>The greater grades of a skill do the same as the skill itself.</summary>
    public static string DeedOf(string id) =>
        id.EndsWith("Real", StringComparison.Ordinal) ? id[..^4] : id.EndsWith("Final", StringComparison.Ordinal) ? id[..^5] : id;

    /// <summary>
    /// The two differ only when a suffix was cut: IceFinal becomes Ice and is great, Ice stays Ice
    /// and isn't.
    /// </summary>
    static bool IsGreat(string id) => DeedOf(id) != id;

    /// <summary>
    /// Build asks this only for deeds outside the table. An id without an arm gets Ray, so such a
    /// look has a sight in every case.
    /// </summary>
    static string SkyOf(string id) => id switch
    {
        "SatelliteRain" => "Rain",
        "SatelliteFrost" => "Frost",
        "SatelliteFlame" => "Flare",
        "SatelliteDrop" => "Junk",
        "SatelliteComet" => "Comet",
        "SatelliteGravity" => "Lens",
        "SatelliteMirror" => "Mirror",
        "SatelliteGrid" => "Grid",
        "SatelliteNova" => "Nova",
        "SatelliteMoon" => "Moon",
        "SatelliteBolt" => "Thunder",
        _ => "Ray",
    };

    /// <summary>The blow meets the moment that the animation shows.</summary>
    static void Time(Weapon skill, Look look, SkillCsvData row, string voice)
    {
        (skill.DelayBeforeUseReleaseInterruption, skill.TimeBetweenUsesReleaseInterruption) = (false, false);
        skill.StartAnimationParameter = look.Move;
        // Seconds at haste 1 until the blow. They hang on the move, so another Move in the table
        // shifts the blow as well; every name but Attack and Shoot waits 0.23.
        skill.DelayBeforeUse = look.Move switch { "Attack" => 0.12f, "Shoot" => 0.11f, _ => 0.23f };
        // For a basic skill both delays add up to 0.68 seconds at haste 1, whatever the move:
        // Shoot waits 0.11 before and 0.57 after. DelayBeforeUse is read here, so it has to be set
        // first.
        skill.TimeBetweenUses = row.type == SkillCsvData.Type.basic ? 0.68f - skill.DelayBeforeUse : 0.35f;
        skill.FlipWeaponOnCharacterFlip = true;
        var isBasic = row.type == SkillCsvData.Type.basic;
        // Set for every skill, with or without an Omen, because Build lists it among the
        // components without a check.
        skill.WeaponStartFeedback = SightFeedback.Player(isBasic ? null : "Cast", voice, atFeet, volume: isBasic ? 0.55f : 0.9f, around: look.Omen);
        if (look.Blast is not null)
            skill.WeaponUsedFeedback = SightFeedback.Player(look.Blast, null, atFeet);
        // Without a Blast there may be no player yet; then the first sign makes it and a second
        // one joins it.
        foreach (var sign in SignsOf(row, look))
            (skill.WeaponUsedFeedback ??= new()).Feedbacks.Add(new SightFeedback { EffectsTemplate = Sights.Sign(sign), Offset = overHead });
        // A survive skill waits until life is down to the share in useCheckValue, so at 50 of 100
        // it is cast and at 70 it isn't. A buff is cast whenever it can start, and the others want
        // an enemy.
        skill.useTypeForAuto = row.type switch
        {
            SkillCsvData.Type.survive => UseTypeForAuto.lifeRate,
            SkillCsvData.Type.buff => UseTypeForAuto.always,
            _ => UseTypeForAuto.needEnemyTarget,
        };
        skill.useCheckValue = 0.6f;
        // With this a TargetWeapon2D passes CheckRangeForAuto only if its area holds at least one
        // target.
        skill.CheckWeaponRangeForAuto = true;
    }

    static IEnumerable<Component> FeedbacksOf(Weapon skill)
    {
        // Each pattern asks for the kind of weapon and for its feedback at once, so a missing
        // feedback never gets into the components as null.
        if (skill is TargetWeapon2D { HitTargetDamageableFeedback: { } hit })
            yield return hit;
        if (skill is MeleeWeapon { HitDamageableFeedback: { } strike })
            yield return strike;
        if (skill.WeaponUsedFeedback is { } used)
            yield return used;
    }
}
