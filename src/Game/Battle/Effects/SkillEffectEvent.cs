/*
 * Gives a timed effect answers that are limited by a cooldown and a count. Whoever hears the event
 * calls CreateByEvent, which creates the answer if IsReady and the checkers allow it. Both limits
 * are set at the start and cleared at the end, and using up the count ends the effect early.
 */
namespace Orvantis.Game;

/// <summary>A timed effect that answers to something that happens, so often and no oftener.</summary>
public partial class SkillEffectEvent : SkillEffectDuration
{
    /// <summary>Answers while it lasts; 0 for no limit.</summary>
    public int count;
    public float innerCoolTime, remainInnerCoolTime;
    public int remainCount;
    public RequireChecker[] requireCheckers = [];
    public SceneObjectCreators sceneObjectCreators = new();

    public override bool StartDuration()
    {
        if (!base.StartDuration())
            return false;

        (remainInnerCoolTime, remainCount) = (0, count);
        return true;
    }

    public override void EndDuration()
    {
        // Has to come before the base, which sets isFinished. Where there is a limit, the 0 left
        // also keeps a late event from being answered.
        if (isStarted && !isFinished)
            (remainInnerCoolTime, remainCount) = (0, 0);
        base.EndDuration();
    }

    public override bool FixedUpdateBySystem()
    {
        if (!base.FixedUpdateBySystem())
            return false;

        // Stops at exactly 0, which is what IsReady compares with.
        remainInnerCoolTime = MathF.Max(0, remainInnerCoolTime - Clock.Step);
        return true;
    }

    /// <summary>Strength of what an answer creates.</summary>
    protected virtual double AnswerRate => 1;

    public bool IsReady() => remainInnerCoolTime == 0 && (count == 0 || remainCount > 0);

    public void CreateByEvent(SceneObject creator, SceneObject? target, SceneObject? sender, Vector3 targetPosition,
        List<SceneObject>? exceptTargets, CreateInfo createInfo)
    {
        if (!IsReady())
            return;
        // A failed check costs neither an answer nor the cooldown.
        foreach (var checker in requireCheckers)
            if (!checker.Check(creator, creator))
                return;

        // AnswerRate replaces the strength of the use that set this off. isPassive is cleared
        // because a passive use would switch off the events of a SkillEffectCreator for good.
        var info = (SkillUseInfo)createInfo with { valueRate = AnswerRate, isPassive = false };
        sceneObjectCreators.Create(creator, target, sender, targetPosition, exceptTargets, info);
        remainInnerCoolTime = innerCoolTime;
        // With count 3 the third answer ends the effect.
        if (count > 0 && --remainCount == 0)
            End();
    }

    /// <summary>The description, with the chance of what it creates.</summary>
    protected string DescribeRate(int rank) =>
        description.Contains("{0}", StringComparison.Ordinal) && sceneObjectCreators.creators is [SkillEffectCreator first, ..]
            ? string.Format(description, GetDescStr(first.GetCreateRate(new() { rank = rank }) * 100))
            : description;
}

/// <summary>Kept beside the effects; does nothing.</summary>
public sealed class SkillEffectReceiver : Component
{
    public void Add(SkillEffect effect) { }
}
