namespace Orvantis.Game;

/// <summary>What can happen to a character in a fight.</summary>
public enum CharacterEvent
{
    Kill, Killed, Hit, Hitted, Heal, Healed, Damage, Damaged, Dodge, Dodged, CriticalHit, CriticalHitted, UseSkill, TryHarmful, TryHarmfuled,
    PeriodicDamage, PeriodicDamaged, RegenLife, HarmfulHit, HarmfulHitted, UseBasic, PhysicalDamage, PhysicalDamaged, MagicalDamage,
    MagicalDamaged, MeleeDamage, MeleeDamaged, RangeDamage, RangeDamaged, UsefulHit, UsefulHitted, DamageWithStun, DamagedWithStun,
}

/// <summary>Answers each time something happens to its bearer. In the open field that is the beat in which life comes back.</summary>
public partial class SkillEffectCharacterEvent : SkillEffectEvent
{
    public CharacterEvent characterEvent;
    AttributeContainer? attributeContainer;

    public override bool StartDuration()
    {
        if (!base.StartDuration())
            return false;

        if (characterEvent == CharacterEvent.RegenLife && targetAttr != null)
        {
            attributeContainer = targetAttr;
            attributeContainer.eventRegenLife += OnEventRegenLife;
        }
        return true;
    }

    public override void EndDuration()
    {
        if (isStarted && !isFinished && attributeContainer is not null)
            attributeContainer.eventRegenLife -= OnEventRegenLife;
        base.EndDuration();
    }

    void OnEventRegenLife(SceneObject attrObj) => CreateByEvent(attrObj, attrObj, attrObj, attrObj.Position, null, skillUseInfo);
}
