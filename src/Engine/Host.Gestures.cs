using System.Numerics;

namespace Orvantis.Engine;

// What a player's hands do, for tests.
public sealed partial class Host
{
    const float FrameTime = 1 / 60f;

    /// <summary>Moves the pointer there, presses and releases; an error names what covers it.</summary>
    /// <param name="held">Seconds until the release.</param>
    /// <param name="button">1 is the right one.</param>
    public void Click(SceneObject target, float held = FrameTime, int button = 0)
    {
        if (target == null || !target.InPlay)
            throw new InvalidOperationException($"\"{target?.Name}\" is not in play.");

        Canvas.LayOutAll();
        var place = PlaceOf(target);
        var found = PointerSystem.Topmost(place)?.SceneObject;
        if (target.UiRect is not null && !Reaches(found, target))
            throw new InvalidOperationException(found is null
                ? $"\"{PathOf(target)}\" takes no pointer at {place}."
                : $"\"{PathOf(target)}\" is covered by \"{PathOf(found)}\".");

        Send(InputKind.MouseMove, place);
        Run(FrameTime);
        Send(InputKind.MouseDown, place, button);
        Run(held);
        Send(InputKind.MouseUp, place, button);
        Run(3 * FrameTime);
    }

    /// <summary>Clicks what has that name or path.</summary>
    public void Click(string path) =>
        Click(Scene.Find(path, activeOnly: true) ?? throw new InvalidOperationException($"There is no \"{path}\" in play."));

    public void Drag(Vector2 from, Vector2 to, float seconds)
    {
        Send(InputKind.MouseMove, from);
        Run(FrameTime);
        Send(InputKind.MouseDown, from);
        Run(FrameTime);
        var frames = Math.Max(1, (int)MathF.Round(seconds / FrameTime));
        for (var i = 1; i <= frames; i++)
        {
            Send(InputKind.MouseMove, Vector2.Lerp(from, to, (float)i / frames));
            Run(FrameTime);
        }
        Send(InputKind.MouseUp, to);
        Run(3 * FrameTime);
    }

    /// <summary>Holds the key down that long, with another one such as Shift.</summary>
    public void Press(Key key, float seconds = 0.05f, Key with = Key.None)
    {
        Send(InputKind.KeyDown, with);
        Send(InputKind.KeyDown, key);
        Run(seconds);
        Send(InputKind.KeyUp, key);
        Send(InputKind.KeyUp, with);
        Run(2 * FrameTime);
    }

    public void Type(string text)
    {
        foreach (var character in text)
            Input.Send(new() { Kind = InputKind.Character, Character = character, Position = Input.Pointer });
        Run(2 * FrameTime);
    }

    /// <summary>Rests the pointer there.</summary>
    public void Point(Vector2 place)
    {
        Send(InputKind.MouseMove, place);
        Run(2 * FrameTime);
    }

    /// <summary>Turns the wheel over that place; up is more than 0.</summary>
    public void Wheel(Vector2 place, float notches)
    {
        Send(InputKind.MouseMove, place);
        Input.Send(new() { Kind = InputKind.Wheel, Position = place, Wheel = notches });
        Run(2 * FrameTime);
    }

    static void Send(InputKind kind, Key key)
    {
        if (key != Key.None)
            Input.Send(new() { Kind = kind, Key = key, Position = Input.Pointer });
    }

    static void Send(InputKind kind, Vector2 place, int button = 0) => Input.Send(new() { Kind = kind, Position = place, MouseButton = button });

    static Vector2 PlaceOf(SceneObject target)
    {
        if (target.UiRect is { } rect)
            return rect.CenterOnScreen();

        var screen = Camera.Main?.ToScreen(target.Position) ?? target.Position;
        return new(screen.X, screen.Y);
    }

    /// <summary>What was found belongs to the target, or hands its pointer up to it.</summary>
    static bool Reaches(SceneObject? found, SceneObject target)
    {
        for (var at = found; at is not null; at = at.Parent)
            if (ReferenceEquals(at, target))
                return true;

        return false;
    }

    static string PathOf(SceneObject target) => target.Parent is { } parent ? $"{PathOf(parent)}/{target.Name}" : target.Name;
}
