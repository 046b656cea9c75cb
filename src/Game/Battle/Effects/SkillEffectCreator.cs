/*
 * Decides whether a use of a skill lands on a target and makes the effect there. Create goes
 * through fixed steps: chance, override of the use, dodge and hit events in CheckHit, refresh of
 * an effect that runs already, then Choose and Bind for a new one. Each step reads the
 * SkillUseInfo as the steps before left it. The subclasses only change which template comes out,
 * through Choose or GetSkillEffectTemplate.
 */
namespace Orvantis.Game;

/// <summary>Turns one use of a skill into effects on its targets, if they don't dodge.</summary>
public class SkillEffectCreator : TargetTypeCreator
{
    const double HitOfPair = 15, HalfDodge = 50;

    /// <summary>Chance for each target; by rank of the use, where there is a list.</summary>
    public float createRate = 1;
    public float[] createRates = [];

    /// <summary>A plain hit without one; the first of these rates are its value and its drain.</summary>
    public CreatedStuff? skillEffectTemplate;
    public float[] damageRates = [], drainValues = [];

    /// <summary>How often an effect that runs already may stack.</summary>
    public int duplicateDuration = 1;

    /// <summary>Its own name and flags count, not those of the skill.</summary>
    public bool overrideInfo;
    /// <summary>
    /// Copied into the use only with overrideInfo; CheckHit also reads canEvent for itself. An
    /// override with the defaults makes a harmless use that can't be dodged.
    /// </summary>
    public bool isHarmful, canReflex, canParry, canDodge, canSplash, canEvent = true;
    public float addtionalCriticalRate;

    /// <summary>
    /// Read by Choose, by Refresh and before SetRates, so one override turns all three; null stands
    /// for the plain hit.
    /// </summary>
    protected virtual CreatedStuff? GetSkillEffectTemplate() => skillEffectTemplate;

    /// <summary>Null makes nothing.</summary>
    protected virtual SceneObject? Choose(SceneObject creator, SceneObject target) =>
        (GetSkillEffectTemplate() ?? StageSystem.instance?.damageSkillEffectTemplate)?.SceneObject ?? Templates.Get("SkillEffect/SkillEffectDamage");

    /// <summary>What a creator made of the template and that still stands on him.</summary>
    internal static SceneObject? FindOn(SceneObject target, CreatedStuff template) => target.Find(template.Name + "(Clone)");

    /// <summary>
    /// With three rates, rank 5 takes the last and a negative rank the first.
    /// </summary>
    public float GetCreateRate(SkillUseInfo skillUseInfo) =>
        createRates.Length == 0 ? createRate : createRates[Math.Clamp(skillUseInfo.rank, 0, createRates.Length - 1)];

    public override CreatedStuff? Create(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition, CreateInfo? createInfo)
    {
        if (target == null || createInfo is not SkillUseInfo use)
            return null;

        use.additionalCriticalRate = addtionalCriticalRate;
        // A rate of 1 or more passes without a draw; at 0.3 a draw of 0.3 or higher makes nothing.
        if (GetCreateRate(use) is < 1 and var rate && Chance.Unit >= rate)
            return null;
        // Comes before CheckHit, which goes by isHarmful and canDodge of the use. The copy also
        // keeps the later change of duplicateCount away from the caller's use.
        if (overrideInfo)
            use = use with
            {
                skillName = Name,
                isHarmful = isHarmful,
                canReflex = canReflex,
                canParry = canParry,
                canDodge = canDodge,
                canSplash = canSplash,
                canEvent = canEvent,
            };
        // SkillEffectPeriodic marks its strikes as periodic, so they can't be dodged and raise no
        // hit events.
        if (!use.isPeriodic && !CheckHit(creator, target, use))
            return null;

        // Only once the hit is sure, or a dodged blow would still restart the clock of what runs.
        var runsOn = Refresh(target, use);
        // After a refresh only the timed effects of the template are left out; its other effects
        // are applied again.
        return Choose(creator, target) is not { } template ? null : AttributeContainer.Bind(
            template,
            effect => !(runsOn && effect is SkillEffectDuration) && effect.CanApply(target),
            effect =>
            {
                // The rates go in before Init, and only into the plain hit; a template that was
                // given keeps its own numbers.
                if (effect is SkillEffectDamage hit && GetSkillEffectTemplate() is null)
                    SetRates(hit);
                effect.Init(creator, target, sender ?? creator, use);
            })?.Get<CreatedStuff>();
    }

    void SetRates(SkillEffectDamage hit)
    {
        if (damageRates is [var value, ..])
            hit.value = value;
        if (drainValues is [var drain, ..])
            (hit.drainType, hit.drainValue) = (SkillEffectDamage.DrainType.DamageRate, drain);
    }

    /// <summary>What runs on him already starts afresh, and is not added once more.</summary>
    bool Refresh(SceneObject target, SkillUseInfo use)
    {
        if (GetSkillEffectTemplate() is not { } template || template.Get<SkillEffectDuration>() is null)
            return false;
        if (FindOn(target, template) is not { } running)
        {
            // A first effect starts with one stack, whatever the use brought along;
            // SkillEffectDuration.Init takes the count from here.
            use.duplicateCount = 1;
            return false;
        }

        var found = false;
        foreach (var component in running.Components)
            if (component is SkillEffectDuration { isFinished: false } effect)
            {
                effect.ResetRemainTime();
                // With duplicateDuration 3 the count goes 1, 2, 3 and stays there; a limit of 0 or
                // less works as 1.
                effect.SetDuplicateCount(Math.Clamp(effect.duplicateCount + 1, 1, Math.Max(1, duplicateDuration)));
                found = true;
            }
        return found;
    }

    /// <summary>False when he dodges. A creator that once served a passive skill tells nothing any more.</summary>
    public bool CheckHit(SceneObject creator, SceneObject target, SkillUseInfo skillUseInfo)
    {
        canEvent &= !skillUseInfo.isPassive;
        // Goes by the creator's own canEvent, not by that of the use. Without it both users are
        // null and nobody is told, though a dodge is still drawn.
        var (his, mine) = canEvent ? (creator.Get<SkillUser>(), target.Get<SkillUser>()) : (null, null);
        if (skillUseInfo.isHarmful)
        {
            // The attempt is told before the dodge is drawn, so it is heard even when the blow
            // misses.
            Tell(his?.eventTryHarmfulSkill, mine?.eventTryHarmfuledSkill);
            if (skillUseInfo.canDodge && Dodges(creator, target))
            {
                if (BattleFx.IsTextShown)
                    TextMeshValue.Spawn(TextMeshValue.Type.Miss, target);
                mine?.eventDodgeSkill.Raise(target, creator);
                his?.eventDodgedSkill.Raise(creator, target);
                return false;
            }
        }
        if (skillUseInfo.isPeriodic)
            return true;

        if (skillUseInfo.isHarmful)
            Tell(his?.eventHarmfulHitSkill, mine?.eventHarmfulHittedSkill);
        else
            Tell(his?.eventUsefulHitSkill, mine?.eventUsefulHittedSkill);
        Tell(his?.eventHitSkill, mine?.eventHittedSkill);
        return true;

        void Tell(EngineEvent<SceneObject, SceneObject>? active, EngineEvent<SceneObject, SceneObject>? passive)
        {
            active?.Raise(creator, target);
            passive?.Raise(target, creator);
        }
    }

    static bool Dodges(SceneObject creator, SceneObject target)
    {
        if (creator.Get<AttributeContainer>() is not { } attacker || target.Get<AttributeContainer>() is not { } dodger)
            return false;

        var hit = attacker.GetStatValue(AttributeType.hitRatePoint) + (ArePair(attacker.currentElement, dodger.currentElement) ? HitOfPair : 0);
        // Dodge 80 against hit 15 and a pair leaves 80 - 30 = 50, so the chance is 50 / 100. Hit
        // at or above dodge leaves 0, and nobody dodges; even 450 left over gives only 0.9.
        var dodge = Math.Max(0, dodger.GetStatValue(AttributeType.dodgeRatePoint) - hit);
        return Chance.Unit < dodge / (dodge + HalfDodge);
    }

    /// <summary>
    /// Fire and water are a pair in either order; fire and fire are not, nor are fire and dark,
    /// which belong to different groups.
    /// </summary>
    static bool ArePair(Element one, Element other) => one != other && (IsNatural(one) && IsNatural(other) || IsHigh(one) && IsHigh(other));
    static bool IsNatural(Element element) => element is Element.fire or Element.water or Element.nature;
    static bool IsHigh(Element element) => element is Element.dark or Element.light;
}

/// <summary>Another effect where the lives don't compare as asked.</summary>
public sealed class SkillEffectCreatorLifeChecker : SkillEffectCreator
{
    public enum CheckType { TargetRate, CreatorRate, CreatorTargetDiffRate }

    public CheckType checkType;
    public ValueChecker.CheckType valueCheckType;
    public float needAmount = 1;
    public CreatedStuff? skillEffectLifeRemainderTemplate;

    /// <summary>
    /// Unlike the base, this has no plain hit to fall back on: if the chosen template is null,
    /// nothing is made.
    /// </summary>
    protected override SceneObject? Choose(SceneObject creator, SceneObject target) =>
        (CheckValue(creator, target) ? skillEffectTemplate : skillEffectLifeRemainderTemplate)?.SceneObject;

    public bool CheckValue(SceneObject creator, SceneObject curTarget)
    {
        // Who has no Life counts as 0. Only CreatorTargetDiffRate sets the two lives against each
        // other, the creator's on the left, and leaves needAmount unread.
        var (his, mine) = (curTarget.Get<Life>()?.lifeRate ?? 0, creator.Get<Life>()?.lifeRate ?? 0);
        return ValueChecker.Check(valueCheckType,
            checkType == CheckType.TargetRate ? his : mine,
            checkType == CheckType.CreatorTargetDiffRate ? his : needAmount);
    }
}

/// <summary>Another effect where two stats of one of them don't compare as asked.</summary>
public sealed class SkillEffectCreatorStatComparer : SkillEffectCreator
{
    public enum CheckType { Target, Creator }

    public CheckType checkType;
    public ValueChecker.CheckType valueCheckType;
    public AttributeType lAtt, rAtt;
    public CreatedStuff? skillEffectSecondTemplate;

    protected override SceneObject? Choose(SceneObject creator, SceneObject target) =>
        (CheckValue(creator, target) ? skillEffectTemplate : skillEffectSecondTemplate)?.SceneObject;

    public bool CheckValue(SceneObject creator, SceneObject curTarget)
    {
        // Both stats come from the one fighter that checkType names.
        var stats = (checkType == CheckType.Target ? curTarget : creator).Get<AttributeContainer>();
        return ValueChecker.Check(valueCheckType, SkillEffectAttribute.GetStatValue(lAtt, stats), SkillEffectAttribute.GetStatValue(rAtt, stats));
    }
}

/// <summary>Makes what it was told last; who has it already has it afresh.</summary>
public sealed class SkillEffectCreatorCopyDuration : SkillEffectCreator
{
    /// <summary>
    /// Has to be set before each Create, as SkillEffectCopyDuration does, and stays until the next;
    /// Choose and Refresh both go by it. While it is null, Choose falls back on the plain hit.
    /// </summary>
    public CreatedStuff? targetTemplate { get; internal set; }

    protected override CreatedStuff? GetSkillEffectTemplate() => targetTemplate;
}
