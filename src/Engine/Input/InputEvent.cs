using System.Numerics;

namespace Orvantis.Engine;

public enum InputKind { KeyDown, KeyUp, Character, MouseDown, MouseUp, MouseMove, Wheel }

/// <summary>One happening; code may build its own.</summary>
public sealed class InputEvent
{
    public InputKind Kind { get; init; }
    public Key Key { get; init; }
    public char Character { get; init; }
    public Vector2 Position { get; init; }
    public int MouseButton { get; init; }

    /// <summary>Notches of the wheel, up is more than 0.</summary>
    public float Wheel { get; init; }
    public bool IsKeyboard => Kind <= InputKind.Character;
    public bool IsMouse => !IsKeyboard;
}

public enum TouchPhase { Began, Moved, Ended }

/// <summary>A finger on a touch screen.</summary>
public readonly record struct Touch(int Id, Vector2 Position, TouchPhase Phase);
