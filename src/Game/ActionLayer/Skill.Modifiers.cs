/*
 * Keeps what effects add to or replace in this skill, and undoes it when they end. Numbers are
 * summed in one slot per kind, while target type, check type and target limit are overwritten and
 * later rolled back from a noted value. Nearly every change also registers its effect, so that
 * ConsumeSkillValues can count a use against it.
 */
namespace Orvantis.Game;

// What effects change of a skill for a while.
public sealed partial class Skill
{
    /// <summary>
    /// Length of both tables below, which are indexed by the number of the type, so the types have
    /// to be numbered from 0 without gaps.
    /// </summary>
    static readonly int kinds = Enum.GetValues<SkillEffectSkill.Type>().Length;

    /// <summary>Sums by kind, and the effects that count its uses.</summary>
    readonly float[] skillModValues = new float[kinds];
    readonly List<SkillEffectSkill>[] skillModValueEffectors = [.. Enumerable.Range(0, kinds).Select(static _ => new List<SkillEffectSkill>())];

    // One old value of each kind is kept: of overlapping changes the later one's goes back to all creators.
    TargetType oriTargetType;
    ValueChecker.CheckType oriCheckType;
    int oriTargetLimitCount;

    IEnumerable<TargetTypeCreator> Choosers => sceneObjectCreators.All.OfType<TargetTypeCreator>();

    public void AddSkillValue(SkillEffectSkill effector, float value)
    {
        Register(effector);
        skillModValues[(int)effector.type] += value;
    }

    /// <summary>
    /// Shifts the sum by the difference: 10 added and then changed from 10 to 15 leaves 15.
    /// RemoveSkillValue then has to be given 15, or a rest stays behind.
    /// </summary>
    public void ModifySkillValue(SkillEffectSkill effector, float fromValue, float toValue) =>
        skillModValues[(int)effector.type] += toValue - fromValue;

    public void RemoveSkillValue(SkillEffectSkill effector, float value)
    {
        Unregister(effector);
        skillModValues[(int)effector.type] -= value;
    }

    void Register(SkillEffectSkill effector)
    {
        var effectors = skillModValueEffectors[(int)effector.type];
        // An effect is listed once even if it adds values repeatedly, so that one use is counted
        // against it once.
        if (!effectors.Contains(effector))
            effectors.Add(effector);
    }

    void Unregister(SkillEffectSkill effector) => skillModValueEffectors[(int)effector.type].Remove(effector);

    /// <summary>Whoever ends with this use leaves the list by himself.</summary>
    void ConsumeSkillValues()
    {
        // The index moves on only if the effect stays. One that ends has taken itself out, and the
        // next has slipped into its place; an effect reporting its end without leaving would be
        // asked again and again.
        foreach (var effectors in skillModValueEffectors)
            for (var i = 0; i < effectors.Count;)
                if (!effectors[i].Consume())
                    i++;
    }

    public void AddCreators(SceneObjectCreators creators, int overrideSkillLevel) => sceneObjectCreators.AddCreators(creators, overrideSkillLevel);
    public void RemoveCreators(SceneObjectCreators creators) => sceneObjectCreators.RemoveCreators(creators);

    public void ChangeTargetType(SkillEffectSkill effector, TargetType targetType)
    {
        foreach (var creator in Choosers)
            (oriTargetType, creator.targetType) = (creator.targetType, targetType);
        Register(effector);
    }

    public void RollbackTargetType(SkillEffectSkill effector)
    {
        foreach (var creator in Choosers)
            creator.targetType = oriTargetType;
        Unregister(effector);
    }

    public void ChangeRequireCheckerCheckType(SkillEffectSkill effector, ValueChecker.CheckType checkType)
    {
        // Only the first checker is changed. Without one nothing is registered either, so no use
        // is counted against the effect.
        if (targetSearcher.requireCheckers is not [var first, ..])
            return;

        (oriCheckType, first.checkType) = (first.checkType, checkType);
        Register(effector);
    }

    public void RollbackRequireCheckerCheckType(SkillEffectSkill effector)
    {
        if (targetSearcher.requireCheckers is not [var first, ..])
            return;

        first.checkType = oriCheckType;
        Unregister(effector);
    }

    public void ChangeTargetLimitCount(SkillEffectSkill effector, int targetLimitCount)
    {
        // Sets the limit in the searchers of the creators, not in the skill's own targetSearcher.
        foreach (var creator in Choosers)
            (oriTargetLimitCount, creator.targetSearcher.targetLimitCount) = (creator.targetSearcher.targetLimitCount, targetLimitCount);
        Register(effector);
    }

    public void RollbackTargetLimitCount(SkillEffectSkill effector)
    {
        foreach (var creator in Choosers)
            creator.targetSearcher.targetLimitCount = oriTargetLimitCount;
        Unregister(effector);
    }
}
