/*
 * Refills seeingEntities through the target searcher when enabled and then about every half second
 * of fixed steps. Disabling empties the list, so nobody seen earlier lingers. If the character has
 * a Life, its death and resurrection events switch this component off and on.
 */
namespace Orvantis.Game;

/// <summary>Whom a character of the side view sees: friend, foe and himself.</summary>
public sealed class Eyer : ActionBehaviour
{
    const float DefaultSeeTime = 0.5f;

    public TargetSearcherCircle targetSearcher = new();
    public readonly List<SceneObject> seeingEntities = new(15);
    public Life? life;

    float remainSeeTime;

    public override void OnCreate()
    {
        life = Get<Life>();
        if (life is null)
            return;

        life.eventDie += OnDie;
        life.eventResurrect += OnResurrect;
    }

    public override void OnEnable()
    {
        remainSeeTime = DefaultSeeTime;
        See();
    }

    public override void OnFixedStep()
    {
        if ((remainSeeTime -= Clock.Step) > 0)
            return;

        See();
        // Adds rather than assigns, so an overshoot is made up: at -0.01 the next wait is 0.49
        // seconds.
        remainSeeTime += DefaultSeeTime;
    }

    public void See() => targetSearcher.Search(SceneObject, Position, seeingEntities);
    public void Reset() => seeingEntities.Clear();

    void OnDie(Life life) => Enabled = false;
    void OnResurrect(Life life) => Enabled = true;

    public override void OnDisable() => Reset();

    public override void OnDestroy()
    {
        if (life is null)
            return;

        life.eventDie -= OnDie;
        life.eventResurrect -= OnResurrect;
    }
}
