using System.Runtime.InteropServices;
using Orvantis.Engine.Synth;
using Raylib_cs;

namespace Orvantis.Engine;

/// <summary>The machine's way to be heard; without one everything plays on in silence.</summary>
internal static class SoundCard
{
    /// <summary>Moments. Twice a third of a second: a hitch while a scene loads must not tear the music.</summary>
    public const int MusicBuffer = 16384;

    static readonly TimeSpan Patience = TimeSpan.FromSeconds(2);

    static readonly Dictionary<string, Raylib_cs.Sound> loaded = [];
    static FileSystemWatcher? devices;
    static Thread? asking;

    public static bool IsOpen { get; private set; }

    public static void Open()
    {
        if (IsOpen || !HasDevice)
            return;

        Ask(static () =>
        {
            Raylib.InitAudioDevice();
            Raylib.SetAudioStreamBufferSizeDefault(MusicBuffer);
            IsOpen = Raylib.IsAudioDeviceReady();
        });
        if (Directory.Exists("/dev/snd"))
            Watch("/dev/snd");
    }

    public static void Close()
    {
        devices?.Dispose();
        devices = null;
        if (!IsOpen)
            return;

        foreach (var sound in loaded.Values)
            Raylib.UnloadSound(sound);
        loaded.Clear();
        IsOpen = false;
        Ask(Raylib.CloseAudioDevice);
    }

    /// <summary>
    /// On Linux the library waits for the system's sound service, for good if that hangs or has ended meanwhile; the game does not.
    /// Until an answer comes nothing else is asked. Elsewhere the device belongs to the thread that opened it.
    /// </summary>
    static void Ask(Action question)
    {
        if (!OperatingSystem.IsLinux())
        {
            question();
            return;
        }
        if (asking is { IsAlive: true })
            return;

        asking = new(() => question()) { IsBackground = true };
        asking.Start();
        asking.Join(Patience);
    }

    /// <summary>The samples of a recording, loaded once for all who play them; none if it cannot be read.</summary>
    public static Raylib_cs.Sound Load(string file)
    {
        if (!loaded.TryGetValue(file, out var sound))
            loaded[file] = sound = Read(file);
        return sound;
    }

    static unsafe Raylib_cs.Sound Read(string file)
    {
        using var samples = new Samples(file);
        var size = samples.Size;
        if (size == 0)
            return default;

        var copy = NativeMemory.Alloc((nuint)size);
        samples.Fill(new(copy, size));
        var sound = Raylib.LoadSoundFromWave(new()
        {
            Data = copy,
            SampleCount = (uint)(size / Stereo.MomentSize),
            SampleRate = Stereo.Rate,
            SampleSize = 16,
            Channels = 2,
        });
        NativeMemory.Free(copy);
        return sound;
    }

    // Asking for a device where there is none fills the console with complaints of the system's sound library.
    static bool HasDevice => !OperatingSystem.IsLinux()
        || Directory.Exists("/dev/snd")
        || Environment.GetEnvironmentVariable("PULSE_SERVER") != null
        || File.Exists(Path.Combine(Environment.GetEnvironmentVariable("XDG_RUNTIME_DIR") ?? "/run", "pulse", "native"));

    static void Watch(string folder)
    {
        devices = new(folder);
        devices.Created += static (_, _) => MainThread.Post(Sound.TellDeviceChanged);
        devices.Deleted += static (_, _) => MainThread.Post(Sound.TellDeviceChanged);
        try
        {
            devices.EnableRaisingEvents = true;
        }
        catch (IOException)
        {
            // The system lets each user watch only so many folders, and other programs may have used that up: then no change is heard of.
        }
    }
}
