namespace Orvantis.Game;

/// <summary>Root of everything that a skill creates, and of every effect's template.</summary>
public sealed class CreatedStuff : Component
{
    public event Action<CreatedStuff>? eventOnDisableCreatedStuff, eventOnDestroyCreatedStuff;

    public override void OnDisable() => eventOnDisableCreatedStuff?.Invoke(this);
    public override void OnDestroy() => eventOnDestroyCreatedStuff?.Invoke(this);
}
