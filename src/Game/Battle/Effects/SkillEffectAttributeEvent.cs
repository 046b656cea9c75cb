namespace Orvantis.Game;

/// <summary>Changes a stat until something happens to its bearer.</summary>
public sealed class SkillEffectAttributeEvent : SkillEffectAttribute
{
    /// <summary>Kinds of hits, damage and uses don't end it.</summary>
    public CharacterEvent characterEvent;

    Action? stopListening;

    bool CanEnd => characterEvent is <= CharacterEvent.PeriodicDamaged and not CharacterEvent.UseSkill or >= CharacterEvent.DamageWithStun;

    public override bool StartDuration()
    {
        if (!base.StartDuration())
            return false;

        if (CanEnd)
            stopListening = CharacterEvents.Listen(target!, characterEvent, (_, _, _) => End());
        return true;
    }

    public override void EndDuration()
    {
        if (isStarted && !isFinished)
            stopListening?.Invoke();
        base.EndDuration();
    }
}
