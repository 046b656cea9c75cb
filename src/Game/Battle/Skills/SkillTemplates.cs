namespace Orvantis.Game;

/// <summary>What each skill does: one builder a kind and a table of deeds. Numbers come from the skill's row.</summary>
static partial class SkillTemplates
{
    enum Deed { Shot, Strike, Area, Chain, Dash, Heal, Buff, Sky }

    /// <param name="Sight">What is seen on each target.</param>
    /// <param name="Reach">How far it finds somebody; of a strike its size, of an area the radius.</param>
    /// <param name="Targets">At most; 0 is all.</param>
    sealed record Look(Deed Deed, string Sight, string Sound, float Reach = 1.6f, int Targets = 1, string Move = "Cast")
    {
        /// <summary>Pushes away, or pulls when below 0.</summary>
        public float Push;
        public float Stun;
        public string Shot = "Fx/orb";
        public int Shots = 1;

        /// <summary>Seen around its owner when he begins, and when it happens.</summary>
        public string? Omen, Blast;
    }

    static readonly Dictionary<string, Look> looks = new()
    {
        ["FireBall"] = new(Deed.Shot, "Fire", "skill-fire", 6, Move: "Shoot") { Shot = "Fx/orb:B52A4A FF8A3A" },
        ["Fighting"] = new(Deed.Strike, "Hit", "skill-impact", 1.5f, 3, "Attack"),
        ["Telekinesis"] = new(Deed.Area, "Psi", "skill-mind", 3.2f, 1, "Cast") { Push = 4 },
        ["Thunder"] = new(Deed.Area, "Thunder", "skill-thunder", 4, 1, "Cast"),
        ["Bomb"] = new(Deed.Shot, "Fire", "skill-impact", 5, Move: "Shoot") { Shot = "Fx/orb:461A78 F070D8" },
        ["Ice"] = new(Deed.Shot, "Ice", "skill-ice", 6, Move: "Shoot") { Shot = "Fx/orb:2C5AD0 BDE8FF" },
        ["Laser"] = new(Deed.Shot, "Light", "skill-light", 7, Move: "Shoot") { Shot = "Fx/orb:F08A2A FFF08A" },
        ["Chain"] = new(Deed.Chain, "Psi", "skill-mind", 6, 3, "Shoot"),

        ["Blink"] = new(Deed.Dash, "Psi", "skill-space", 2.4f),
        ["MultiHeal"] = new(Deed.Heal, "Heal", "skill-life"),
        ["Pull"] = new(Deed.Heal, "Psi", "skill-space", 3.5f, 0) { Push = -5, Omen = "Whirl" },
        ["Push"] = new(Deed.Heal, "Psi", "skill-impact", 3, 0) { Push = 8, Blast = "Wave" },
        ["Slow"] = new(Deed.Heal, "Ice", "skill-time", 3.5f, 0) { Stun = 1, Blast = "Time" },
        ["TimeStop"] = new(Deed.Heal, "Psi", "skill-time", 5, 0) { Stun = 2.5f, Blast = "Time" },
        ["Causation"] = new(Deed.Heal, "Heal", "skill-time"),
        ["TimeDistortion"] = new(Deed.Heal, "Heal", "skill-time"),

        ["Lightning"] = new(Deed.Chain, "Thunder", "skill-thunder", 6, 5),
        ["Blizzard"] = new(Deed.Area, "Ice", "skill-ice", 3.2f, 0) { Omen = "Hail" },
        ["FireGround"] = new(Deed.Area, "Fire", "skill-fire", 3, 0) { Blast = "Flames" },
        ["BlackHall"] = new(Deed.Area, "Dark", "skill-dark", 3.5f, 0) { Push = -6, Omen = "Hole" },
        ["ThunderGround"] = new(Deed.Area, "Thunder", "skill-thunder", 3.2f, 0) { Blast = "Bolts" },
        ["ChainBomb"] = new(Deed.Chain, "Fire", "skill-fire", 6, 6) { Shot = "Fx/orb:B52A4A FF8A3A" },
        ["MultiLaser"] = new(Deed.Shot, "Light", "skill-light", 7, Move: "Cast") { Shots = 7, Shot = "Fx/orb:F08A2A FFF08A" },
        ["Meteor"] = new(Deed.Area, "Fire", "skill-impact", 4, 0) { Omen = "Meteor", Blast = "Blast" },
    };

    [AtLoad]
    static void Register() => Templates.AddFolder("Skill", Build);

    static SceneObject? Build(string id)
    {
        if (!SkillCsvData.dict.TryGetValue(id, out var row))
            return null;

        var deed = id.EndsWith("Real", StringComparison.Ordinal) ? id[..^4] : id.EndsWith("Final", StringComparison.Ordinal) ? id[..^5] : id;
        var look = looks.GetValueOrDefault(deed) ?? row.type switch
        {
            SkillCsvData.Type.basic => looks["FireBall"],
            SkillCsvData.Type.aoe => looks["Blizzard"],
            SkillCsvData.Type.survive => looks["MultiHeal"],
            SkillCsvData.Type.buff => new(Deed.Buff, "Cast", "skill-light"),
            _ => new(Deed.Sky, SkyOf(id), "skill-thunder", 5, 2),
        };
        Weapon skill = look.Deed switch
        {
            Deed.Shot or Deed.Chain => Shooting(id, look),
            Deed.Strike => Striking(look),
            Deed.Dash => Dashing(id),
            Deed.Heal or Deed.Buff => Helping(id, look),
            _ => Covering(look, row),
        };
        Time(skill, look, row);
        return new(id) { Components = [skill, skill.WeaponStartFeedback!, .. FeedbacksOf(skill)] };
    }

    static string SkyOf(string id) => id switch
    {
        "SatelliteRain" => "Rain",
        "SatelliteFrost" => "Frost",
        "SatelliteFlame" => "Flare",
        "SatelliteDrop" or "SatelliteComet" => "Comet",
        "SatelliteGravity" => "Dark",
        "SatelliteMoon" => "Moon",
        "SatelliteBolt" => "Thunder",
        _ => "Ray",
    };

    /// <summary>The blow meets the moment that the animation shows.</summary>
    static void Time(Weapon skill, Look look, SkillCsvData row)
    {
        (skill.DelayBeforeUseReleaseInterruption, skill.TimeBetweenUsesReleaseInterruption) = (false, false);
        skill.StartAnimationParameter = look.Move;
        skill.DelayBeforeUse = look.Move switch { "Attack" => 0.12f, "Shoot" => 0.11f, _ => 0.23f };
        skill.TimeBetweenUses = row.type == SkillCsvData.Type.basic ? 0.68f - skill.DelayBeforeUse : 0.35f;
        skill.FlipWeaponOnCharacterFlip = true;
        skill.WeaponStartFeedback = SightFeedback.Player(row.type == SkillCsvData.Type.basic ? null : "Cast", look.Sound, volume: row.type == SkillCsvData.Type.basic ? 0.55f : 0.9f, around: look.Omen);
        if (look.Blast is not null)
            skill.WeaponUsedFeedback = SightFeedback.Player(look.Blast, null);
        skill.useTypeForAuto = row.type switch
        {
            SkillCsvData.Type.survive => UseTypeForAuto.lifeRate,
            SkillCsvData.Type.buff => UseTypeForAuto.always,
            _ => UseTypeForAuto.needEnemyTarget,
        };
        skill.useCheckValue = 0.6f;
        skill.CheckWeaponRangeForAuto = true;
    }

    static IEnumerable<Component> FeedbacksOf(Weapon skill)
    {
        if (skill is TargetWeapon2D { HitTargetDamageableFeedback: { } hit })
            yield return hit;
        if (skill is MeleeWeapon { HitDamageableFeedback: { } strike })
            yield return strike;
        if (skill.WeaponUsedFeedback is { } used)
            yield return used;
    }
}
