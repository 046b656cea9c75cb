using System.ComponentModel;
using System.Diagnostics;
using System.Globalization;
using System.Net.NetworkInformation;
using System.Runtime.InteropServices;

namespace Orvantis.Engine;

/// <summary>The program and the machine below it.</summary>
public static partial class App
{
    static int frameRate = 60, drawEvery = 1;

    /// <summary>Frames a second.</summary>
    public static int FrameRate { get => frameRate; set => frameRate = Math.Clamp(value, 1, 1000); }

    /// <summary>Draws every n-th frame only; play goes on.</summary>
    public static int DrawEvery { get => drawEvery; set => drawEvery = Math.Max(1, value); }

    /// <summary>The screen does not go dark while it is on.</summary>
    public static bool KeepsAwake { get => Awake.IsOn; set => Awake.Set(value && Loop.Options.Window); }
    public static bool IsFocused { get; internal set; }

    /// <summary>Asks all listeners, then ends the program after this frame unless one cancelled.</summary>
    public static void Quit()
    {
        var question = new CancelEventArgs();
        Guard.Raise(QuitRequested, question);
        IsQuitting |= !question.Cancel;
    }

    /// <summary>Also when the player closes the window.</summary>
    public static event Action<CancelEventArgs>? QuitRequested;

    /// <summary>Decided; the last chance to save.</summary>
    public static event Action? Quitting;

    internal static bool IsQuitting { get; private set; }

    /// <summary>Ends the program after this frame, since it can't go on without that piece of the game.</summary>
    public static void EndWithout(string piece) => (LostPiece, IsQuitting) = (LostPiece ?? piece, true);

    /// <summary>For the program to tell once it has ended.</summary>
    public static string? LostPiece { get; private set; }

    /// <summary>
    /// Gives back what loading has left behind. It holds the game up for some 50 ms, so only behind a curtain;
    /// without a window it does nothing.
    /// </summary>
    public static void ReturnMemory()
    {
        if (!Loop.Options.Window)
            return;

        GC.Collect(2, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        NativeHeap.Trim();
    }

    /// <summary>
    /// Before another map is shown, behind a curtain: takes the pictures of the last one off the graphics card, where they would stay for hours,
    /// as would what their reading has left behind. That is cleared on another thread.
    /// </summary>
    public static void ForgetWorld()
    {
        Atlas.ForgetWorld();
        if (!Loop.Options.Window)
            return;

        GC.Collect(2, GCCollectionMode.Forced, blocking: false);
        NativeHeap.Trim();
    }

    /// <summary>Of the device, as "ko-KR", whatever the program's own culture is.</summary>
    public static string Language => CultureInfo.InstalledUICulture.Name is { Length: > 0 } name ? name : LanguageOfShell();

    /// <summary>Without the system's library of languages .NET knows none, but the variables still tell.</summary>
    static string LanguageOfShell() => new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable)
        .FirstOrDefault(static text => !string.IsNullOrEmpty(text))?.Split('.', '@')[0].Replace('_', '-') ?? "";

    public static bool IsOnline => NetworkInterface.GetIsNetworkAvailable();

    /// <summary>Of this machine in its network, or "127.0.0.1".</summary>
    public static string Address => NetworkInterface.GetAllNetworkInterfaces()
        .Where(static card => card.OperationalStatus == OperationalStatus.Up && card.NetworkInterfaceType != NetworkInterfaceType.Loopback)
        .SelectMany(static card => card.GetIPProperties().UnicastAddresses)
        .FirstOrDefault(static found => found.Address.AddressFamily == System.Net.Sockets.AddressFamily.InterNetwork)?.Address.ToString() ?? "127.0.0.1";

    public static string DeviceModel => $"{RuntimeInformation.OSArchitecture} {Environment.MachineName}";
    public static string DeviceSystem => RuntimeInformation.OSDescription;

    /// <summary>Random at the first start, then constant.</summary>
    public static string DeviceId
    {
        get
        {
            if (Secrets.Get(nameof(DeviceId)) is { } known)
                return known;

            var id = Guid.NewGuid().ToString("N");
            Secrets.Set(nameof(DeviceId), id);
            return id;
        }
    }

    public static string ContentFolder { get; private set; } = "";
    public static string SaveFolder { get; private set; } = "";

    /// <summary>What can be made again.</summary>
    public static string CacheFolder { get; private set; } = "";
    public static string LogFile => Path.Combine(SaveFolder, "log.txt");

    /// <summary>In the player's browser; http and https only.</summary>
    public static void OpenPage(string address)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out var page) || page.Scheme is not ("http" or "https"))
            throw new ArgumentException($"\"{address}\" is no web page.");

        if (Loop.Options.Window)
            Guard.Run(() => Process.Start(new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true })?.Dispose());
    }

    internal static void Start(HostOptions options, string saveFolder)
    {
        (frameRate, drawEvery, IsFocused, IsQuitting) = (60, 1, true, false);
        (QuitRequested, Quitting, LostPiece) = (null, null, null);
        SaveFolder = saveFolder;
        ContentFolder = options.ContentFolder ?? FindContent();

        // Runs without a window forget their saves, but need not make pictures and sounds anew each time.
        CacheFolder = Path.Combine(options.Window ? saveFolder : UserFolder, "cache");
        try
        {
            Directory.CreateDirectory(CacheFolder);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            CacheFolder = Directory.CreateDirectory(Path.Combine(saveFolder, "cache")).FullName;
        }
        if (options.Window)
            Task.Run(CleanFolders);
    }

    static void CleanFolders()
    {
        try
        {
            SafeFile.Clean(SaveFolder);
            SafeFile.Clean(CacheFolder, below: true);

            // Earlier versions kept their pictures there.
            if (Directory.Exists(Path.Combine(CacheFolder, "Pictures")))
                Directory.Delete(Path.Combine(CacheFolder, "Pictures"), recursive: true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next start tries again.
        }
    }

    internal static void TellQuitting() => Guard.Raise(Quitting);

    /// <summary>Where this user's programs keep their data.</summary>
    public static string UserFolder =>
        Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), "Orvantis");

    // Beside the program, else in the folders above it: that is where it lies while developing.
    public static string FindContent()
    {
        for (var folder = new DirectoryInfo(AppContext.BaseDirectory); folder != null; folder = folder.Parent)
            if (Directory.Exists(Path.Combine(folder.FullName, "content", "Tables")))
                return Path.Combine(folder.FullName, "content");
        return Path.Combine(AppContext.BaseDirectory, "content");
    }
}
