/*
 * Carries a use from its start through its creations to its cooldown. StartSkill fixes the numbers
 * of the use in skillUseInfo and raises eventStartSkill, which sets the SkillState going; that
 * state or its movers then call Create for each creation. Create works on the target found before
 * and only afterwards looks for the next one. coolApplyType decides which of the two methods
 * starts the cooldown and reports the use. Passives go through ApplyPassive instead, without a
 * cooldown.
 */
namespace Orvantis.Game;

// One use: its start, its creations and its cooldown.
public sealed partial class Skill
{
    /// <summary>The numbers of the current use.</summary>
    public SkillUseInfo skillUseInfo { get; private set; } = new();

    readonly HashSet<SceneObject> firedTargets = [];

    /// <summary>Where the main target stood at the last creation.</summary>
    Vector3 prevTargetPosition;

    void StartSkill()
    {
        // Must come before eventStartSkill, because SkillState reads the haste of this use in its
        // handler.
        skillUseInfo = CreateSkillUseInfo();
        firedTargets.Clear();
        usingSkill = true;
        if (coolApplyType == CoolApplyType.Start && remainCoolTime == 0)
        {
            StartCool();
            TellUse(target);
            CountUse();
        }
        ShowStart();
        eventStartSkill?.Invoke(this);
    }

    /// <summary>
    /// Haste is held at 1 for fixedHaste and concentration, so neither modifiers nor the owner's
    /// haste shorten the phases of such a use.
    /// </summary>
    SkillUseInfo CreateSkillUseInfo() => new()
    {
        skillName = Name,
        skillTypeNotUse = type,
        level = level,
        valueRate = ValueRate,
        haste = fixedHaste || isConcentration ? 1 : Haste,
        rangeType = rangeType,
        isHarmful = isHarmful,
        canReflex = canReflex,
        canParry = canParry,
        canDodge = canDodge,
        canSplash = canSplash,
        applyPeriodicHaste = ownerAttr?.GetStatValue(AttributeType.applyPeriodicHaste) > 0,
    };

    float ValueRate => 1 + skillModValues[(int)SkillEffectSkill.Type.ValueRate];
    /// <summary>
    /// Bonuses add up instead of multiplying: a modifier of 0.2 and an own haste of 0.3 give 1.5,
    /// so a phase lasts two thirds as long.
    /// </summary>
    float Haste => 1 + skillModValues[(int)SkillEffectSkill.Type.Haste] + OwnHaste;
    float OwnHaste => (float)(ownerAttr?.GetRate(AttributeType.haste) ?? 0);

    public void ApplyPassive()
    {
        skillUseInfo = new()
        {
            skillName = Name,
            skillTypeNotUse = type,
            level = level,
            valueRate = ValueRate,
            haste = Haste,
            rangeType = rangeType,
            isHarmful = isHarmful,
            isPassive = true,
        };
        sceneObjectCreators.Create(owner!, owner, owner, owner!.Position, null, skillUseInfo);
    }

    public void DeapplyPassive() => sceneObjectCreators.EndStuffs();

    void ShowStart()
    {
        if (PowerSaving.isPowerSaving)
            return;

        if (type == SkillType.Special && ownerAttr?.csvData is { isMonster: false } && StageSystem.instance?.effectStartSkillTemplate is { } flash)
            Effect.Spawn(flash, owner!.Position + flash.Position, flash.SceneObject.Rotation, owner);
        foreach (var rule in startEffectCreators)
        {
            var body = rule.positionType switch
            {
                EffectCreator.PositionType.Creator => owner,
                EffectCreator.PositionType.CurTarget or EffectCreator.PositionType.TargetPosition => target.Alive(),
                _ => null,
            };
            // This kind gets a fixed position and no body; with the target dead, body is null and
            // the rule shows nothing.
            if (rule.positionType == EffectCreator.PositionType.TargetPosition && body is not null)
                SceneObjectCreator.Show(rule, owner!, target, null, SceneObjectCreator.GetEffectBodyPos(rule, body));
            else if (body is not null || rule.positionType
                is EffectCreator.PositionType.AllSplashed or EffectCreator.PositionType.Sender or EffectCreator.PositionType.CurTargetGlow)
                SceneObjectCreator.Show(rule, owner!, target, body);
        }
    }

    /// <param name="createCount">How many came before it in this use.</param>
    /// <param name="createIdx">Which creator, where only one runs.</param>
    public void Create(int createCount, int createIdx, List<SceneObject>? exceptObjects)
    {
        if (createCount == 0)
            ConsumeSkillValues();
        // The record's createIdx takes the running count, not the parameter of the same name,
        // which goes to CreateOne.
        var use = skillUseInfo with { createIdx = createCount };
        var main = target.Alive();
        // If the target has died since the last creation, this one still goes to where he stood
        // then.
        var place = main?.Position ?? prevTargetPosition;
        if (createType == CreateType.One)
            sceneObjectCreators.CreateOne(createCount, createIdx, owner!, main, owner, place, exceptObjects, use);
        else
            sceneObjectCreators.Create(owner!, main, owner, place, exceptObjects, use);

        if (main is not null)
        {
            prevTargetPosition = main.Position;
            firedTargets.Add(main);
        }
        // This search serves the next creation. Under UniqueSearchDone with only A and B to find,
        // creations go to A, then B; the third has no target and goes to B's last place, unless a
        // provoker is set.
        if (fireSearchType != FireSearchType.Keep)
            SetTargets(Seen, fireSearchType == FireSearchType.UniqueSearchDone ? firedTargets : null, forSeeing: false);
        // While the cooldown runs, later creations of the same use stop here and do not count as
        // further uses.
        if (coolApplyType != CoolApplyType.Create || remainCoolTime != 0)
            return;

        StartCool();
        foreach (var creator in sceneObjectCreators.creators)
            foreach (var one in creator.Targets)
                TellUse(one);
        CountUse();
    }

    void TellUse(SceneObject? on)
    {
        if (type == SkillType.Basic)
            ownerAttr?.skillUser?.eventUseBasic.Raise(owner!, on);
        else if (type == SkillType.Special)
            ownerAttr?.skillUser?.eventUseSkill.Raise(owner!, on, this);
    }

    void CountUse()
    {
        if (type is SkillType.Basic or SkillType.Special)
            eventUse?.Invoke(this);
    }

    void StartCool()
    {
        remainCoolTime = coolTime;
        if (ownerAttr is null)
            return;

        var rest = coolTime - (float)ownerAttr.GetStatValue(AttributeType.coolBonus);
        // 10 seconds with a coolBonus of 2 and a rate of 0.5 give 4; the floor catches a bonus
        // larger than coolTime.
        remainCoolTime = MathF.Max(0, rest * (float)ownerAttr.GetStatValue(AttributeType.coolBonusRate));
        // The owner's haste counts here, the skill's own modifiers do not: 4 seconds at a haste of
        // 0.25 become 3.2.
        if (ownerAttr.GetStatValue(AttributeType.hasteCoolBonus) > 0)
            remainCoolTime /= 1 + OwnHaste;
    }
}
