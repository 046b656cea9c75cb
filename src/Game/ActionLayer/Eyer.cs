namespace Orvantis.Game;

/// <summary>Whom a character of the side view sees.</summary>
public sealed partial class Eyer : ActionBehaviour
{
    public readonly List<SceneObject> seeingEntities = new(15);

    public void Reset() => seeingEntities.Clear();
}
