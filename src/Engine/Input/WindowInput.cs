/*
 * Polls the window at each Read and sends what it finds to Input: lost focus first, then the
 * mouse, then keys with their characters. Mouse places are turned from pixels below the top edge
 * into screen units above the bottom. Buttons come from ButtonTrace, or from polling while that is
 * off, and both ways meet in Button. The last mouse place and the focus are remembered from one
 * Read to the next.
 */
using System.Numerics;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>What the player does in the window, as events.</summary>
internal sealed class WindowInput
{
    /// <summary>The keys that write something, as the window library numbers them.</summary>
    const int FirstLetterKey = 32, LastLetterKey = 162;

    static readonly (KeyboardKey Window, Key Key)[] keys = Names();
    /// <summary>
    /// The numbers are those that Button takes: 1 left, 2 middle, 3 right.
    /// </summary>
    static readonly (MouseButton, int)[] buttons = [(MouseButton.Left, 1), (MouseButton.Middle, 2), (MouseButton.Right, 3)];

    readonly List<Key> quick = [];
    /// <summary>
    /// NaN means that no place was read yet; it equals nothing, so the first comparison in
    /// ReadMouse sees a change.
    /// </summary>
    Vector2 lastMouse = new(float.NaN);
    bool hadFocus = true;

    /// <summary>What was copied last, here or in another program.</summary>
    public static string CopiedText => Raylib.IsWindowReady() ? Raylib.GetClipboardText_() : App.CopiedText;

    public void Read()
    {
        var focused = (bool)Raylib.IsWindowFocused();
        // Key-ups that happen while another window has the focus do not arrive here, so all is let
        // go once, as the focus is lost.
        if (hadFocus && !focused)
            Input.ReleaseAll();
        hadFocus = focused;

        ReadMouse();
        ReadKeys();
    }

    void ReadMouse()
    {
        // Each happening carries its own pixel, so a click lands where it was made and not where
        // the mouse is by now.
        while (ButtonTrace.TryNext(out var happening))
            Button(happening.Button, happening.IsDown, PlaceOf(happening.Pixel));

        var pixels = Raylib.GetMousePosition() * Screen.PixelsOfPoint;
        var place = PlaceOf(pixels);
        if (!(lastMouse == pixels))
        {
            // The window library starts at 0, 0, where no mouse has been yet.
            if (!float.IsNaN(lastMouse.X) || pixels != Vector2.Zero)
                Input.Send(new() { Kind = InputKind.MouseMove, Position = place });
            lastMouse = pixels;
        }
        if (!ButtonTrace.IsOn)
            foreach (var (button, number) in buttons)
                if (Raylib.IsMouseButtonPressed(button) || Raylib.IsMouseButtonReleased(button))
                    Button(number, Raylib.IsMouseButtonPressed(button), place);
        if (!ButtonTrace.HasWheel && Raylib.GetMouseWheelMove() is not 0 and var notches)
            Turn(place, notches);
    }

    /// <summary>
    /// Scales and turns y over: with a height of 720 and a scale of 2, pixel 200, 100 becomes 100,
    /// 670.
    /// </summary>
    static Vector2 PlaceOf(Vector2 pixels) => new(pixels.X / Screen.PixelScale, Screen.Height - pixels.Y / Screen.PixelScale);

    static void Button(int number, bool isDown, Vector2 place)
    {
        // These two are the wheel: each down is one notch, upward for 4 and downward for 5, and
        // their ups are dropped.
        if (number is 4 or 5)
        {
            if (isDown)
                Turn(place, number == 4 ? 1 : -1);
            return;
        }
        if (number > 3)
            return;

        // Sent first, so that held presses are dragged to this place before the button changes
        // there.
        Input.Send(new() { Kind = InputKind.MouseMove, Position = place });
        Input.Send(new() { Kind = isDown ? InputKind.MouseDown : InputKind.MouseUp, MouseButton = number switch { 1 => 0, 2 => 2, _ => 1 }, Position = place });
    }

    static void Turn(Vector2 place, float notches) => Input.Send(new() { Kind = InputKind.Wheel, Position = place, Wheel = notches });

    void ReadKeys()
    {
        for (var code = Raylib.GetKeyPressed(); code != 0; code = Raylib.GetKeyPressed())
        {
            if (NameOf(code) is not Key.None and var key)
            {
                // The queue tells of downs alone. A key that comes again while held, or while in
                // quick, must have gone up in between, so that up is sent before the new down.
                if (Input.Held(key) || quick.Remove(key))
                    Send(InputKind.KeyUp, key);
                Send(InputKind.KeyDown, key);
                if (key == Key.F11)
                    Raylib.ToggleBorderlessWindowed();

                // Down and up since the last frame: only this list knows of it.
                if (!Raylib.IsKeyDown((KeyboardKey)code) && !Raylib.IsKeyReleased((KeyboardKey)code))
                    quick.Add(key);
            }

            // What was typed before Tab or Enter belongs to the field that they leave.
            if (code is >= FirstLetterKey and <= LastLetterKey)
                Type(Raylib.GetCharPressed());
        }

        // Shift still counts for the keys that came after it.
        foreach (var key in quick)
            Send(InputKind.KeyUp, key);
        quick.Clear();
        foreach (var (window, key) in keys)
        {
            // A repeat goes out as one more key-down, with no key-up before it.
            if (Raylib.IsKeyPressedRepeat(window))
                Send(InputKind.KeyDown, key);
            if (Raylib.IsKeyReleased(window))
                Send(InputKind.KeyUp, key);
        }
        // Takes the characters that the loop over pressed keys left, such as those a held key
        // repeats.
        for (var code = Raylib.GetCharPressed(); code != 0; code = Raylib.GetCharPressed())
            Type(code);
    }

    static void Type(int code)
    {
        if (code == 0)
            return;

        // A code above FFFF makes two halves and so two events: U+1F600 is sent as D83D, then
        // DE00.
        foreach (var half in char.ConvertFromUtf32(code))
            Input.Send(new() { Kind = InputKind.Character, Character = half, Position = Input.Pointer });
    }

    static void Send(InputKind kind, Key key) => Input.Send(new() { Kind = kind, Key = key, Position = Input.Pointer });

    static Key NameOf(int code)
    {
        foreach (var (window, key) in keys)
            if ((int)window == code)
                return key;

        // For such a key ReadKeys sends no key event, but its character is still typed.
        return Key.None;
    }

    /// <summary>
    /// Both Enter keys become one Key. The loops need letters, digits and F keys to be numbered in
    /// a row on both sides: F1 + 10 is F11 in each.
    /// </summary>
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
