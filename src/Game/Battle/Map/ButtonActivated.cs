/*
 * Keeps track of who stands in a zone and raises events as they come, stay and go. A contact leads
 * to TriggerEnter, which checks the visitor and, with AutoActivation, calls TriggerButtonAction at
 * once or after a delay; that in turn checks the uses left and calls ActivateZone. TriggerExit
 * undoes this once nobody keeps the zone. Subclasses override these steps, so an override that
 * leaves out the base call also leaves out its bookkeeping.
 */
namespace Orvantis.Game;

/// <summary>A zone that acts on whoever steps in.</summary>
public class ButtonActivated : Component
{
    public enum ButtonActivatedRequirements { Character, ButtonActivator, Either, None }

    public ButtonActivatedRequirements ButtonActivatedRequirement = ButtonActivatedRequirements.Either;
    public bool RequiresPlayerType = true, RequiresButtonActivationAbility = true, CanOnlyActivateIfGrounded;
    public bool Activable = true, AutoActivation, UnlimitedActivations = true, DisableAfterUse;
    public int MaxNumberOfActivations;
    public float AutoActivationDelay, DelayBetweenUses;

    /// <summary>Others who are inside already keep it from acting.</summary>
    public bool OnlyOneActivationAtOnce = true;

    public readonly EngineEvent OnActivation = new(), OnExit = new(), OnStay = new();

    readonly List<SceneObject> _collidingObjects = [];
    int _numberOfActivationsLeft;
    /// <summary>
    /// So low that the first use passes whatever DelayBetweenUses asks for.
    /// </summary>
    double lastUse = double.MinValue;
    bool _staying;
    Routine? waiting;

    public override void OnEnable()
    {
        // Enabling refills the uses and forgets the visitors, but leaves Activable and lastUse as
        // they were.
        _numberOfActivationsLeft = MaxNumberOfActivations;
        _collidingObjects.Clear();
        _staying = false;
    }

    public override void OnFrame()
    {
        if (_staying)
            OnStay.Raise();
    }

    public override void OnContactStart(Collider other) => TriggerEnter(other.SceneObject);

    public override void OnContactEnd(Collider other)
    {
        if (other != null)
            TriggerExit(other.SceneObject);
    }

    /// <summary>
    /// All three demands must hold together. With both Requires flags on, as they are by default,
    /// even a ButtonActivator needs a Character that is a human player; a plain thing gets in only
    /// with both off.
    /// </summary>
    bool CheckConditions(SceneObject collider)
    {
        var visitor = collider.Get<Character>();
        var isKnown = ButtonActivatedRequirement switch
        {
            ButtonActivatedRequirements.Character => visitor != null,
            ButtonActivatedRequirements.ButtonActivator => collider.Get<ButtonActivator>() != null,
            ButtonActivatedRequirements.Either => visitor != null || collider.Get<ButtonActivator>() != null,
            _ => true,
        };
        return isKnown && (!RequiresPlayerType || visitor is { CharacterType: Character.CharacterTypes.Player })
            && (!RequiresButtonActivationAbility || visitor is { IsHuman: true });
    }

    public virtual void TriggerEnter(SceneObject collider)
    {
        if (!CheckConditions(collider) || CanOnlyActivateIfGrounded && collider.Get<TopDownController>() is { Grounded: false })
            return;

        // Things that are gone would otherwise count as inside and keep the zone from acting for
        // others.
        _collidingObjects.RemoveAll(static gone => gone == null);
        _collidingObjects.Add(collider);
        if (!AutoActivation || IsKeptBy(collider))
            return;

        // A new entry restarts the delay, so two entries cannot both fire.
        waiting?.Stop();
        if (AutoActivationDelay <= 0)
            TriggerButtonAction();
        else
            waiting = Run(ActivateLater());
    }

    /// <summary>
    /// The visitor himself does not count, even if he is listed twice because several of his
    /// colliders touched the zone.
    /// </summary>
    bool IsKeptBy(SceneObject visitor) => OnlyOneActivationAtOnce && _collidingObjects.Exists(other => other != visitor);

    IEnumerator<Wait> ActivateLater()
    {
        yield return Wait.Seconds(AutoActivationDelay);
        TriggerButtonAction();
    }

    public virtual void TriggerExit(SceneObject collider)
    {
        // Order matters: the visitor is taken off the list before the others are looked at. While
        // another keeps the zone, neither the delay is stopped nor OnExit raised.
        if (!CheckConditions(collider) || !_collidingObjects.Remove(collider) || IsKeptBy(collider))
            return;

        waiting?.Stop();
        TriggerExitAction(collider);
    }

    public virtual void TriggerExitAction(SceneObject collider)
    {
        _staying = false;
        OnExit.Raise();
    }

    public virtual void TriggerButtonAction()
    {
        if (!CheckNumberOfUses())
            return;

        // Set before the listeners run, so that an exit they cause can still clear it.
        // Teleporter's override does not set it and so raises no OnStay.
        _staying = true;
        ActivateZone();
    }

    public bool CheckNumberOfUses() => Activable && Clock.Now - lastUse >= DelayBetweenUses && (UnlimitedActivations || _numberOfActivationsLeft > 0);

    /// <summary>
    /// Checks nothing itself: callers ask CheckNumberOfUses first. With a maximum of 2 and no
    /// unlimited use, the second call brings the count to 0 and, if DisableAfterUse is set, closes
    /// the zone.
    /// </summary>
    public void ActivateZone()
    {
        OnActivation.Raise();
        lastUse = Clock.Now;
        _numberOfActivationsLeft--;
        if (UnlimitedActivations || _numberOfActivationsLeft > 0 || !DisableAfterUse)
            return;

        Activable = false;
        if (Get<Collider>() is { } zone)
            zone.Enabled = false;
    }
}

/// <summary>Lets a thing that is no character work a zone.</summary>
public sealed class ButtonActivator : Component;
