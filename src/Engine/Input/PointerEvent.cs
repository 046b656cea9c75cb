using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Where a pointer is, and where it went down.</summary>
public sealed class PointerEvent
{
    /// <summary>-1, -2, -3 are the left, right and middle mouse button; others are touches.</summary>
    public int Id { get; init; } = -1;
    public Vector2 Position { get; init; }
    public Vector2 PressPosition { get; init; }

    /// <summary>Moved since the last frame.</summary>
    public Vector2 Delta { get; init; }

    /// <summary>The topmost object under it.</summary>
    public SceneObject? Target { get; init; }

    /// <summary>Turned off as the pointer goes up, the release clicks nothing: the press was for something else.</summary>
    public bool IsClick { get; set; } = true;
}
