namespace Orvantis.Game;

/// <summary>Switches other objects and then its own off after a time.</summary>
public sealed class TimeDisabler : Component
{
    public float time, remainTime;
    public List<SceneObject> components = [];

    public override void OnEnable() => remainTime = time;

    public override void OnFrame()
    {
        if ((remainTime -= Clock.RealDelta) > 0)
            return;

        Disabler.SwitchOff(components);
        SceneObject.Active = false;
    }
}

/// <summary>Switches its object off after a time, and whenever it is disabled itself.</summary>
public sealed class DelayOffComponent : Component
{
    public float time, remainTime;

    public override void OnEnable() => remainTime = time;
    public override void OnDisable() => SceneObject.Active = false;

    public override void OnFrame()
    {
        if ((remainTime -= Clock.RealDelta) <= 0)
            SceneObject.Active = false;
    }
}

/// <summary>Switches objects off once.</summary>
public sealed class Disabler : Component
{
    public List<SceneObject> components = [];

    public override void OnEnable()
    {
        SwitchOff(components);
        Enabled = false;
    }

    internal static void SwitchOff(List<SceneObject> objects)
    {
        foreach (var part in objects)
            if (part != null)
                part.Active = false;
    }
}

/// <summary>Lets hidden objects do their first step, so that they listen before anybody opens them.</summary>
public sealed class TurnOffComponent : Component
{
    public List<SceneObject> objectsForInit = [];

    public override void OnCreate()
    {
        foreach (var part in objectsForInit)
            if (part != null)
            {
                part.Active = true;
                part.Active = false;
            }
    }
}
