namespace Orvantis.Engine;

/// <summary>What the player hears altogether; the ear is the main camera.</summary>
public static class Sound
{
    static float volume = 1;

    public static float Volume { get => volume; set => volume = Math.Clamp(value, 0, 1); }
    public static bool Paused { get; set; }

    /// <summary>Headphones in or out, and the like.</summary>
    public static event Action? DeviceChanged;

    internal static void Restart() => (volume, Paused, DeviceChanged) = (1, false, null);
    internal static void TellDeviceChanged() => Guard.Raise(DeviceChanged);
}
