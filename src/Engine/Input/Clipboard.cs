using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>What was copied last, here or in another program.</summary>
internal static class Clipboard
{
    public static string Text
    {
        get => Raylib.IsWindowReady() ? Raylib.GetClipboardText_() : field;
        set
        {
            field = value;
            if (Raylib.IsWindowReady())
                Raylib.SetClipboardText(value);
        }
    } = "";
}
