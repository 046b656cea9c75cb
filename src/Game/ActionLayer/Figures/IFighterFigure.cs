/*
 * Defines the reactions a fighter's figure must offer and connects them to the fighter's events.
 * Watch subscribes one figure to the fighter's reset, skill, life and forcer events, and
 * StopWatching takes the same handlers off again. The two mirror each other, so an event added to
 * one belongs in the other too.
 */
namespace Orvantis.Game;

/// <summary>Shows what a fighter of the side view does.</summary>
public interface IFighterFigure
{
    void OnReset();
    void OnStartSkill(Skill skill);
    void OnCompleteSkill(Skill skill);
    void OnDie(Life life);
    void OnResurrect(Life life);
    void OnStartKnockBack(Forcer forcer);
    void OnEndKnockBack(Forcer forcer);
    void OnStartStun(Forcer forcer);
    void OnEndStun(Forcer forcer);
}

static class FighterFigures
{
    /// <summary>
    /// Skills, life and forcer are optional: events of a missing part are left out. Call it once
    /// per figure and fighter, as a second call would make each reaction happen twice.
    /// </summary>
    public static void Watch(this IFighterFigure figure, AttributeContainer fighter)
    {
        fighter.eventReset += figure.OnReset;
        if (fighter.Get<SkillUser>() is { } user)
        {
            user.eventStartSkill += figure.OnStartSkill;
            user.eventCompleteSkill += figure.OnCompleteSkill;
        }
        if (fighter.Get<Life>() is { } life)
        {
            life.eventDie += figure.OnDie;
            life.eventResurrect += figure.OnResurrect;
        }
        if (fighter.Get<Forcer>() is { } forcer)
        {
            forcer.eventStartKnockBack += figure.OnStartKnockBack;
            forcer.eventEndKnockBack += figure.OnEndKnockBack;
            forcer.eventStartStun += figure.OnStartStun;
            forcer.eventEndStun += figure.OnEndStun;
        }
    }

    /// <summary>
    /// Needs the same figure and fighter as Watch, since a handler is found by its object and
    /// method. Parts are looked up afresh, and handlers that were not added are ignored without an
    /// error.
    /// </summary>
    public static void StopWatching(this IFighterFigure figure, AttributeContainer fighter)
    {
        fighter.eventReset -= figure.OnReset;
        if (fighter.Get<SkillUser>() is { } user)
        {
            user.eventStartSkill -= figure.OnStartSkill;
            user.eventCompleteSkill -= figure.OnCompleteSkill;
        }
        if (fighter.Get<Life>() is { } life)
        {
            life.eventDie -= figure.OnDie;
            life.eventResurrect -= figure.OnResurrect;
        }
        if (fighter.Get<Forcer>() is { } forcer)
        {
            forcer.eventStartKnockBack -= figure.OnStartKnockBack;
            forcer.eventEndKnockBack -= figure.OnEndKnockBack;
            forcer.eventStartStun -= figure.OnStartStun;
            forcer.eventEndStun -= figure.OnEndStun;
        }
    }
}
