/*
 * Alters one named skill of the target and takes the same alteration back at the end.
 * StartDuration looks the skill up and applies the change that type and subType choose;
 * EndDuration walks the same cases to undo it. Consume is called for a use: it moves on to the
 * next of the values and ends the effect when the allowed uses are spent. The value in force is
 * kept in currentValue, because swapping and removing both need it.
 */
namespace Orvantis.Game;

/// <summary>Changes one skill of its target while it lasts, or for so many uses.</summary>
public sealed class SkillEffectSkill : SkillEffectDuration
{
    public enum Type { ValueRate, Haste, ResourceBonus, ChangeSomething, AddCreators }
    public enum SubType { TargetType, RequireCheckerCheckType, TargetLimitCount }

    public string skillName = "";
    public Type type;
    public SubType subType;

    /// <summary>The first at the start, the next with each use.</summary>
    public float[] values = [];
    /// <summary>
    /// Growth by skill level: the first scales each entry of values, the second the number of uses.
    /// </summary>
    public UpgradeType valuesUpgrade, countUpgrade;

    /// <summary>Uses after which it ends; 0 for no limit.</summary>
    public int availableCount;
    public int targetCount;
    public TargetType targetType;
    public ValueChecker.CheckType checkType;
    public SceneObjectCreators sceneObjectCreators = new();

    int consumedCount;
    float currentValue;
    Skill? skill;

    public override bool StartDuration()
    {
        if (!base.StartDuration())
            return false;

        // If the target has no such skill this stays null, and the effect still starts but changes
        // nothing.
        skill = target!.Get<SkillUser>()?.GetSkill(skillName);
        (consumedCount, currentValue) = (0, ValueAt(0));
        switch (type, subType)
        {
            case (Type.AddCreators, _):
                skill?.AddCreators(sceneObjectCreators, skillUseInfo.level);
                break;
            case (Type.ChangeSomething, SubType.TargetType):
                skill?.ChangeTargetType(this, targetType);
                break;
            case (Type.ChangeSomething, SubType.RequireCheckerCheckType):
                skill?.ChangeRequireCheckerCheckType(this, checkType);
                break;
            case (Type.ChangeSomething, _):
                skill?.ChangeTargetLimitCount(this, targetCount);
                break;
            // ValueRate, Haste and ResourceBonus all come here and add a number under this effect
            // as its key.
            default:
                skill?.AddSkillValue(this, currentValue);
                break;
        }
        return true;
    }

    /// <summary>
    /// Past the end the last value holds: with [0.3, 0.2] and a growth of 1, uses 0, 1, 2 give 0.3,
    /// 0.2, 0.2. No values give 0.
    /// </summary>
    float ValueAt(int use) => values.Length == 0 ? 0 : values[Math.Min(use, values.Length - 1)] * Grown(valuesUpgrade, skillUseInfo.level);

    /// <summary>Counts one use; true when it was the last.</summary>
    public bool Consume()
    {
        if (values.Length > 1)
        {
            // Swapped before the use is counted, so that an EndDuration below removes the value
            // that is really in force.
            var next = ValueAt(consumedCount + 1);
            skill?.ModifySkillValue(this, currentValue, next);
            currentValue = next;
        }
        // Without a limit the count is not even raised. The grown limit is cut to a whole number:
        // 3 uses with a growth of 1.5 are 4.5, so the fourth use is the last.
        if (availableCount <= 0 || ++consumedCount < (int)(availableCount * Grown(countUpgrade, skillUseInfo.level)))
            return false;

        EndDuration();
        return true;
    }

    public override void EndDuration()
    {
        // Each case must mirror the one in StartDuration, or a change would stay on the skill
        // after the effect has gone.
        if (isStarted && !isFinished && skill.Alive() is { } changed)
            switch (type, subType)
            {
                case (Type.AddCreators, _):
                    changed.RemoveCreators(sceneObjectCreators);
                    break;
                case (Type.ChangeSomething, SubType.TargetType):
                    changed.RollbackTargetType(this);
                    break;
                case (Type.ChangeSomething, SubType.RequireCheckerCheckType):
                    changed.RollbackRequireCheckerCheckType(this);
                    break;
                case (Type.ChangeSomething, _):
                    changed.RollbackTargetLimitCount(this);
                    break;
                default:
                    changed.RemoveSkillValue(this, currentValue);
                    break;
            }
        base.EndDuration();
        skill = null;
    }
}
