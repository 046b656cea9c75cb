/*
 * Builds the objects that carry skill effects. Register runs at load and only hands over
 * factories: Build for the whole folder, which makes an object from a skill's row, and one lambda
 * for each effect with a fixed name and fixed numbers. Build chooses by the type of the row and,
 * for buffs, by what DeedOf gives for the id, using the buffs table or Shield. The small helpers
 * below fill in the effects, and Named puts them together on one object.
 */
namespace Orvantis.Game;

/// <summary>What skills leave on a character, by the id of the skill. Values and seconds come from the skill's row.</summary>
static class SkillEffectTemplates
{
    /// <summary>One stat for the time of a buff.</summary>
    /// <param name="Share">Of the skill's value: a hundredth for shares, 1 for points.</param>
    sealed record Change(AttributeType Stat, ValueType Layer = ValueType.MultiplyABuff, double Share = 0.01);

    /// <summary>
    /// Keyed by what DeedOf returns, not by the full skill id. The order of the changes counts, as
    /// the first carries icon and glow: Ultimate shows them with attack, not with armor. With a row
    /// value of 30, the default share of 0.01 makes 0.3, while 1 keeps 30 points.
    /// </summary>
    static readonly Dictionary<string, (string Glow, Change[] Changes)> buffs = new()
    {
        ["Reinforce"] = ("FF8A3A", [new(AttributeType.attack)]),
        ["Critical"] = ("E8508A", [new(AttributeType.criticalValue, ValueType.AddBuff, 1)]),
        ["LifeRegen"] = ("7FD86E", [new(AttributeType.regenLife)]),
        ["EpRegen"] = ("35D0D0", [new(AttributeType.regenEp)]),
        ["Reflection"] = ("7DFFEE", [new(AttributeType.reflection, ValueType.AddBuff, 1)]),
        ["Concentration"] = ("FFD23F", [new(AttributeType.criticalRatePoint, ValueType.AddBuff, 1)]),
        ["Ultimate"] = ("F070D8", [new(AttributeType.attack), new(AttributeType.armor)]),
    };

    [AtLoad]
    static void Register()
    {
        Templates.AddFolder("SkillEffect", Build);
        Templates.Add("SkillEffect/SkillEffectDamage", static () => Named("SkillEffectDamage", new SkillEffectDamage()));

        // He who strikes in fever only stops short: nobody walks then, so a throw would take him out of reach for good.
        Templates.Add("SkillEffect/SkillEffectFeverKnockBack", static () => Named("SkillEffectFeverKnockBack", Throw(speed: 0, seconds: 0.1f)));
        Templates.Add("SkillEffect/SkillEffectFeverKnockBack2", static () => Named("SkillEffectFeverKnockBack2", Throw(speed: 14, seconds: 0.4f)));
        // The table is read inside the lambda, when the object is built, not when the factory is
        // registered. An entry of 5 gives 0.05; a missing entry counts as 1 and gives 0.01.
        Templates.Add("SkillEffect/HittedEpBonus", static () => Proc("HittedEpBonus", new()
        {
            attributeType = AttributeType.attack,
            valueType = ValueType.MultiplyABuff,
            attributeValueType = AttiributeValueType.SkillRank,
            value = 0.01f * (float)(CharacterUpgradeCsvData.dict.GetValueOrDefault("special_hittedEpBonus")?.value ?? 1),
        }));
        // A flat 100 is added to the stat, and Proc's default lets it last 5 seconds.
        Templates.Add("SkillEffect/EpLucky", static () => Proc("EpLucky", new()
        {
            attributeType = AttributeType.criticalValue,
            valueType = ValueType.AddBuff,
            value = 100,
        }));
        Templates.Add("SkillEffect/Dazed", static () => Named("Dazed", Hold(Forcer.Type.Stun, 1.2f, "Pull", null)));
        Templates.Add("SkillEffect/Stopped", static () => Named("Stopped", Hold(Forcer.Type.Freeze, 2.5f, "TimeStop", "F070D8")));
        // Two effects on one object, because each changes a single stat. Only the first has a
        // colour, so that icon and glow don't appear twice.
        Templates.Add("SkillEffect/Slowed", static () => Named("Slowed", Slow(AttributeType.moveSpeedRate, "7C8CFF"), Slow(AttributeType.haste, null)));
        // Names its 3 seconds, as Proc would otherwise set 5.
        Templates.Add("SkillEffect/InvincibleForRevive", static () => Proc("InvincibleForRevive", new()
        {
            attributeType = AttributeType.invincible,
            valueType = ValueType.AddBuff,
            value = 1,
        }, seconds: 3));
    }

    static SceneObject? Build(string id)
    {
        // An id without a row has no template and gives null, as does a row whose type or deed has
        // no case below.
        if (!SkillCsvData.dict.TryGetValue(id, out var row))
            return null;

        // Shield has its own case because it needs a SkillEffectShield, while the deeds in the
        // table become one SkillEffectAttribute for each change.
        return row.type switch
        {
            SkillCsvData.Type.survive =>
                Named(id, new SkillEffectCharacterInstant { skillId = id, applyType = InstantApplyType.LifeRate, usesSkillValue = true }),
            SkillCsvData.Type.buff when SkillTemplates.DeedOf(id) == "Shield" => Named(id, Shield(id, "5FB8FF")),
            SkillCsvData.Type.buff when buffs.TryGetValue(SkillTemplates.DeedOf(id), out var buff) =>
                Named(id, [.. buff.Changes.Select((change, i) => Buff(id, change, i == 0 ? buff.Glow : null))]),
            _ => null,
        };
    }

    /// <summary>Only the first change of a skill shows an icon and a glow.</summary>
    static SkillEffectAttribute Buff(string id, Change change, string? glow) => new()
    {
        skillId = id,
        durationType = SkillEffectDuration.DurationType.csvData,
        attributeType = change.Stat,
        valueType = change.Layer,
        attributeValueType = AttiributeValueType.UpgradeValue1,
        skillMulValue = change.Share,
        textMeshStr = change.Stat == AttributeType.attack ? "공격력 증가" : "",
        durationIcon = glow is null ? null : CharacterIconSystem.GetSkillIcon(id),
        durationEffectCreators = [.. Under(glow), .. Around(id, glow)],
    };

    /// <summary>Takes blows up to a share of his greatest life.</summary>
    static SkillEffectShield Shield(string id, string glow) => new()
    {
        skillId = id,
        durationType = SkillEffectDuration.DurationType.csvData,
        subType = SkillEffectShield.SubType.MaxLifeRate,
        usesSkillValue = true,
        absorbAmount = 1,
        count = -1,
        durationIcon = CharacterIconSystem.GetSkillIcon(id),
        durationEffectCreators = [.. Under(glow), .. Around(id, glow)],
        AbsorbFeedback = SightFeedback.Player("Psi", null, new(0, 0.7f, 0)),
        ShieldEndFeedback = SightFeedback.Player("Psi", null, new(0, 0.7f, 0)),
    };

    /// <summary>Half as fast, for a while.</summary>
    static SkillEffectAttribute Slow(AttributeType stat, string? glow) => new()
    {
        attributeType = stat,
        valueType = ValueType.Multiply1Buff,
        value = 0.5f,
        durationTime = 4,
        isFixedTextMeshStr = true,
        reduceBoss = true,
        durationIcon = glow is null ? null : CharacterIconSystem.GetSkillIcon("Slow"),
        durationEffectCreators = Under(glow),
    };

    /// <summary>
    /// Unlike Hold it sets no icon, no glow and no reduceBoss.
    /// </summary>
    static SkillEffectForcer Throw(float speed, float seconds) => new() { forcerType = Forcer.Type.KnockBack, value = speed, durationTime = seconds };

    /// <summary>He can do nothing; a boss shakes it off sooner.</summary>
    static SkillEffectForcer Hold(Forcer.Type type, float seconds, string icon, string? glow) => new()
    {
        forcerType = type,
        durationTime = seconds,
        reduceBoss = true,
        durationIcon = CharacterIconSystem.GetSkillIcon(icon),
        durationEffectCreators = Under(glow),
    };

    /// <summary>
    /// Writes the duration over whatever the caller has set in the change, so another length must
    /// come in through seconds.
    /// </summary>
    static SceneObject Proc(string id, SkillEffectAttribute change, float seconds = 5)
    {
        (change.durationTime, change.isFixedTextMeshStr) = (seconds, true);
        return Named(id, change);
    }

    /// <summary>
    /// The effects share one object, and SkillEffectSystem destroys it only when the last of them
    /// has been removed. CreatedStuff comes first on each.
    /// </summary>
    static SceneObject Named(string id, params SkillEffect[] effects) => new(id) { Components = [new CreatedStuff(), .. effects] };

    /// <summary>
    /// Null means no glow and gives an empty list, so callers can pass their optional colour
    /// straight on.
    /// </summary>
    static DurationEffetCreator[] Under(string? colour) => colour is null ? [] : [new() { duraitonEffectTemplate = Glow(colour) }];

    /// <summary>What guards is seen around him.</summary>
    static DurationEffetCreator[] Around(string id, string? colour) => colour is null || !id.StartsWith("Shield") && !id.StartsWith("Reflection") ? [] :
    [
        new()
        {
            // Made only with a colour and an id that starts with Shield or Reflection. The &&
            // binds tighter than the ||, so a null colour gives an empty list whatever the id.
            duraitonEffectTemplate = new("Bubble")
            {
                LocalScale = new(1.1f),
                Components =
                [
                    new SpriteView
                    {
                        // The colour is part of the asset's key, as in Fx/bubble:5FB8FF; Color
                        // below stays white and only lowers the opacity to 0.7.
                        Sprite = Assets.Get<Sprite>("Fx/bubble:" + colour),
                        SortLayer = BattleLayers.Effects,
                        Color = Color.White with { A = 0.7f },
                    },
                ],
            },
        },
    ];

    /// <summary>
    /// Drawn in the shadow layer, unlike the bubble, which lies in the effects layer. A new colour
    /// needs no other change, as it only goes into the sprite's key.
    /// </summary>
    static SceneObject Glow(string colour) => new("Glow")
    {
        LocalScale = new(0.8f),
        Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Fx/ring:" + colour), SortLayer = BattleLayers.Shadows, Order = 1 }],
    };
}
