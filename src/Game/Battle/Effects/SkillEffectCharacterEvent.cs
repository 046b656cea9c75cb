namespace Orvantis.Game;

/// <summary>Answers each time something happens to its bearer. In the open field that is the beat in which life comes back.</summary>
public partial class SkillEffectCharacterEvent : SkillEffectEvent
{
    [Flags]
    public enum UseSkillType
    {
        Basic = 1, Special = 2, Passive = 4, Unique = 8, BasicSpecial = 3, PassiveUnique = 12, Equipment = 12, PassiveUniqueEquipment = 12, All = 15,
    }

    public CharacterEvent characterEvent;

    /// <summary>With none of them, only damage and heals of a known kind of skill count.</summary>
    public UseSkillType useSkillType = UseSkillType.All;

    /// <summary>What it creates is as strong as it is stacked.</summary>
    public bool applyValueRateFromDuplicateCount;

    AttributeContainer? attributeContainer;
    Action? stopListening;

    /// <summary>What it does may be the very thing that it waits for.</summary>
    bool isAnswering;

    protected override double AnswerRate => applyValueRateFromDuplicateCount ? duplicateCount : 1;

    public override bool StartDuration()
    {
        if (!base.StartDuration())
            return false;

        if (characterEvent != CharacterEvent.RegenLife)
            stopListening = CharacterEvents.Listen(target!, characterEvent, Answer);
        else if (targetAttr != null)
        {
            attributeContainer = targetAttr;
            attributeContainer.eventRegenLife += OnEventRegenLife;
        }
        return true;
    }

    public override void EndDuration()
    {
        if (isStarted && !isFinished)
        {
            stopListening?.Invoke();
            if (attributeContainer is not null)
                attributeContainer.eventRegenLife -= OnEventRegenLife;
        }
        base.EndDuration();
    }

    void OnEventRegenLife(SceneObject attrObj) => CreateByEvent(attrObj, attrObj, attrObj, attrObj.Position, null, skillUseInfo);

    void Answer(SceneObject? other, SkillUseInfo? use, Skill? skill)
    {
        if (isAnswering || isFinished || creator == null || target == null)
            return;
        if (use is not null && (useSkillType & UseSkillType.All) == 0 && !Enum.IsDefined(use.skillTypeNotUse))
            return;

        var (aim, by) = characterEvent switch
        {
            CharacterEvent.Kill or CharacterEvent.Killed => (other, creator),
            _ when CharacterEvents.IsSuffered(characterEvent) => (target, other),
            _ => (other, target),
        };
        var info = skillUseInfo with { eventSkillName = skill?.Name ?? skillUseInfo.eventSkillName };
        if (characterEvent is CharacterEvent.TryHarmful or CharacterEvent.TryHarmfuled)
            info.isInstantApply = true;

        isAnswering = true;
        try
        {
            CreateByEvent(creator, aim, by, (other ?? target).Position, null, info);
        }
        finally
        {
            isAnswering = false;
        }
    }

    public override string GetDescription(int rank) => DescribeRate(rank);
}
