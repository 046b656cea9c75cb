namespace Orvantis.Game;

/// <summary>What a character of the side view does; a state can switch off all of it at once.</summary>
public abstract class ActionBehaviour : Component
{
    /// <summary>Children are left alone.</summary>
    public static void SwitchOff(SceneObject character)
    {
        foreach (var component in character.Components)
            if (component is ActionBehaviour)
                component.Enabled = false;
    }
}
