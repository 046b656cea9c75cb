using System.Numerics;

namespace Orvantis.Engine;

public sealed partial class Host
{
    /// <summary>Moves the pointer there, presses and releases; an error names what covers it.</summary>
    public void Click(SceneObject target) => throw null!;

    /// <summary>The same by name or path.</summary>
    public void Click(string path) => throw null!;
    public void Drag(Vector2 from, Vector2 to, float seconds) => throw null!;

    /// <summary>Holds the key down that long.</summary>
    public void Press(Key key, float seconds = 0.05f) => throw null!;
    public void Type(string text) => throw null!;
}
