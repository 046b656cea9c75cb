namespace Orvantis.Game;

/// <summary>A zone that acts on whoever steps in.</summary>
public class ButtonActivated : Component
{
    public bool Activable = true, UnlimitedActivations = true, DisableAfterUse;
    public int MaxNumberOfActivations;
    public float AutoActivationDelay, DelayBetweenUses;

    /// <summary>Others who are inside already keep it from acting.</summary>
    public bool OnlyOneActivationAtOnce = true;

    public readonly EngineEvent OnActivation = new(), OnExit = new(), OnStay = new();

    readonly List<Character> inside = [];
    int usesLeft;
    double lastUse = double.MinValue;
    bool isStaying;
    Routine? waiting;

    public override void OnEnable()
    {
        usesLeft = MaxNumberOfActivations;
        inside.Clear();
        isStaying = false;
    }

    public override void OnFrame()
    {
        if (isStaying)
            OnStay.Raise();
    }

    public override void OnContactStart(Collider other)
    {
        if (other.SceneObject.Get<Character>() is { } visitor)
            TriggerEnter(visitor);
    }

    public override void OnContactEnd(Collider other)
    {
        if (other != null && other.SceneObject.Get<Character>() is { } visitor)
            TriggerExit(visitor);
    }

    public virtual void TriggerEnter(Character visitor)
    {
        if (!visitor.IsHuman)
            return;

        if (!inside.Contains(visitor))
            inside.Add(visitor);
        if (OnlyOneActivationAtOnce && inside.Count > 1)
            return;

        waiting?.Stop();
        if (AutoActivationDelay <= 0)
            TriggerButtonAction();
        else
            waiting = Run(ActivateLater());
    }

    IEnumerator<Wait> ActivateLater()
    {
        yield return Wait.Seconds(AutoActivationDelay);
        TriggerButtonAction();
    }

    public virtual void TriggerExit(Character visitor)
    {
        if (!inside.Remove(visitor) || OnlyOneActivationAtOnce && inside.Count > 0)
            return;

        waiting?.Stop();
        TriggerExitAction(visitor);
    }

    public virtual void TriggerExitAction(Character visitor)
    {
        isStaying = false;
        OnExit.Raise();
    }

    public virtual void TriggerButtonAction()
    {
        if (!CheckNumberOfUses())
            return;

        isStaying = true;
        ActivateZone();
    }

    public bool CheckNumberOfUses() => Activable && Clock.Now - lastUse >= DelayBetweenUses && (UnlimitedActivations || usesLeft > 0);

    public void ActivateZone()
    {
        OnActivation.Raise();
        lastUse = Clock.Now;
        usesLeft--;
        if (!UnlimitedActivations && usesLeft <= 0 && DisableAfterUse)
            Activable = false;
    }
}
