using System.Runtime.InteropServices;

namespace Orvantis.Engine;

// What the machine tells and takes.
public static partial class App
{
    const string PowerFolder = "/sys/class/power_supply";

    /// <summary>0 to 1, or null without a battery.</summary>
    public static float? Battery
    {
        get
        {
            if (OperatingSystem.IsWindows())
                return GetSystemPowerStatus(out var power) != 0 && power.Percent <= 100 ? power.Percent / 100f : null;

            return float.TryParse(ReadBattery("capacity"), out var percent) ? percent / 100 : null;
        }
    }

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

    /// <summary>In the layout of Windows; 255 per cent without a battery.</summary>
    struct PowerStatus
    {
        public byte Line, Battery, Percent, Saver;
        public int SecondsLeft, SecondsOfFull;
    }

    [LibraryImport("kernel32.dll")]
    private static partial int GetSystemPowerStatus(out PowerStatus power);
}
