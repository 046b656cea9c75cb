namespace Orvantis.Engine;

// What the machine tells and takes.
public static partial class App
{
    const string PowerFolder = "/sys/class/power_supply";

    /// <summary>0 to 1, or null without a battery.</summary>
    public static float? Battery => float.TryParse(ReadBattery("capacity"), out var percent) ? percent / 100 : null;

    /// <summary>What was copied last; a window shares it with other programs.</summary>
    internal static string CopiedText { get; private set; } = "";

    /// <summary>Hands a text to the clipboard of the desktop.</summary>
    internal static Action<string>? TakeCopiedText { get; set; }

    public static void CopyText(string text)
    {
        CopiedText = text;
        TakeCopiedText?.Invoke(text);
    }

    static string? ReadBattery(string what)
    {
        if (!Directory.Exists(PowerFolder))
            return null;

        foreach (var supply in Directory.EnumerateDirectories(PowerFolder, "BAT*"))
            if (File.Exists(Path.Combine(supply, what)))
                return File.ReadAllText(Path.Combine(supply, what)).Trim();
        return null;
    }
}
