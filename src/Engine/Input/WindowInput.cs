using System.Numerics;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>What the player does in the window, as events.</summary>
internal sealed class WindowInput
{
    static readonly (KeyboardKey Window, Key Key)[] keys = Names();

    Vector2 lastMouse = new(float.NaN);
    bool hadFocus = true;

    /// <summary>What was copied last, here or in another program.</summary>
    public static string CopiedText => Raylib.IsWindowReady() ? Raylib.GetClipboardText_() : App.CopiedText;

    public void Read()
    {
        var focused = (bool)Raylib.IsWindowFocused();
        if (hadFocus && !focused)
            Input.ReleaseAll();
        hadFocus = focused;

        ReadMouse();
        ReadKeys();
    }

    void ReadMouse()
    {
        var pixels = Raylib.GetMousePosition();
        var place = new Vector2(pixels.X / Screen.PixelScale, Screen.Height - pixels.Y / Screen.PixelScale);
        if (!(lastMouse == pixels))
        {
            // The window library starts at 0, 0, where no mouse has been yet.
            if (!float.IsNaN(lastMouse.X) || pixels != Vector2.Zero)
                Input.Send(new() { Kind = InputKind.MouseMove, Position = place });
            lastMouse = pixels;
        }

        Button(MouseButton.Left, 0, place);
        Button(MouseButton.Right, 1, place);
        Button(MouseButton.Middle, 2, place);
        if (Raylib.GetMouseWheelMove() is not 0 and var notches)
            Input.Send(new() { Kind = InputKind.Wheel, Position = place, Wheel = notches });
    }

    static void Button(MouseButton button, int number, Vector2 place)
    {
        if (Raylib.IsMouseButtonPressed(button))
            Input.Send(new() { Kind = InputKind.MouseDown, MouseButton = number, Position = place });
        if (Raylib.IsMouseButtonReleased(button))
            Input.Send(new() { Kind = InputKind.MouseUp, MouseButton = number, Position = place });
    }

    static void ReadKeys()
    {
        foreach (var (window, key) in keys)
        {
            if (Raylib.IsKeyPressed(window) || Raylib.IsKeyPressedRepeat(window))
                Input.Send(new() { Kind = InputKind.KeyDown, Key = key, Position = Input.Pointer });
            if (Raylib.IsKeyReleased(window))
                Input.Send(new() { Kind = InputKind.KeyUp, Key = key, Position = Input.Pointer });
        }
        for (var code = Raylib.GetCharPressed(); code != 0; code = Raylib.GetCharPressed())
            foreach (var half in char.ConvertFromUtf32(code))
                Input.Send(new() { Kind = InputKind.Character, Character = half, Position = Input.Pointer });
    }

    static (KeyboardKey, Key)[] Names()
    {
        var names = new List<(KeyboardKey, Key)>
        {
            (KeyboardKey.Backspace, Key.Backspace), (KeyboardKey.Tab, Key.Tab), (KeyboardKey.Enter, Key.Enter), (KeyboardKey.KpEnter, Key.Enter),
            (KeyboardKey.Escape, Key.Escape), (KeyboardKey.Space, Key.Space), (KeyboardKey.Delete, Key.Delete),
            (KeyboardKey.LeftShift, Key.LeftShift), (KeyboardKey.RightShift, Key.RightShift),
            (KeyboardKey.LeftControl, Key.LeftControl), (KeyboardKey.RightControl, Key.RightControl),
            (KeyboardKey.LeftAlt, Key.LeftAlt), (KeyboardKey.RightAlt, Key.RightAlt),
            (KeyboardKey.Left, Key.Left), (KeyboardKey.Right, Key.Right), (KeyboardKey.Up, Key.Up), (KeyboardKey.Down, Key.Down),
            (KeyboardKey.Home, Key.Home), (KeyboardKey.End, Key.End), (KeyboardKey.PageUp, Key.PageUp), (KeyboardKey.PageDown, Key.PageDown),
        };
        for (var i = 0; i < 26; i++)
            names.Add((KeyboardKey.A + i, Key.A + i));
        for (var i = 0; i < 10; i++)
            names.Add((KeyboardKey.Zero + i, Key.D0 + i));
        for (var i = 0; i < 12; i++)
            names.Add((KeyboardKey.F1 + i, Key.F1 + i));
        return [.. names];
    }
}
