using System.Runtime.InteropServices;
using Orvantis.Engine;

namespace Orvantis.Desktop;

/// <summary>Tells why the game does not start: in the console, or in a window if it was started without one.</summary>
static partial class Telling
{
    const string Title = "ORVANTIS";

    /// <summary>Seconds. Whatever starts the game without a console may have nobody who looks, and waits for its end.</summary>
    const int Patience = 60;

    /// <summary>On Windows a program with a window has to ask for the console that it was started from.</summary>
    public static void FindConsole()
    {
        const int ofParent = -1;
        if (OperatingSystem.IsWindows())
            AttachConsole(ofParent);
    }

    static bool HasConsole => !Console.IsInputRedirected || !Console.IsOutputRedirected || !Console.IsErrorRedirected;

    static bool IsWatched => !Environment.GetCommandLineArgs().Any(static word => word is "--frames" or "--screenshot");

    /// <summary>For what keeps the game from starting: its own texts may be what is missing.</summary>
    public static string InPlayersLanguage(string en, string ko, string ja, string de, string fr, string es, string zh) => App.Language.Split('-')[0] switch
    {
        "ko" => ko,
        "ja" => ja,
        "de" => de,
        "fr" => fr,
        "es" => es,
        "zh" => zh,
        _ => en,
    };

    public static void Tell(Complaint complaint)
    {
        const uint errorSign = 0x10;
        var sentence = complaint.Message;
        Console.Error.WriteLine(sentence);
        if (HasConsole || !IsWatched)
            return;

        if (OperatingSystem.IsWindows())
            Task.Run(() => MessageBox(0, sentence, Title, errorSign)).Wait(TimeSpan.FromSeconds(Patience));
        else
            Show(sentence);
    }

    /// <summary>Needs nothing of the game's content.</summary>
    static void Show(string sentence)
    {
        var folder = Directory.CreateTempSubdirectory("orvantis-").FullName;
        try
        {
            if (!Font.Exists)
                return; // the window would be empty

            Console.SetError(TextWriter.Null); // all that the game misses here is the rest of itself
            using var host = Display.Open(new() { Window = true, SaveFolder = folder, ContentFolder = folder, Width = 960, Height = 540 });
            Scene.Current.Add(new(Title)
            {
                Components = [new Canvas(), new End()],
                Children = [new("Sentence") { UiRect = UiRect.Fill(Edges.All(100)), Components = [new Label { Text = sentence, Rich = false, Size = 36 }] }],
            });
            host.Run();
        }
        catch (Exception error) when (error is Complaint or InvalidOperationException or DllNotFoundException or TypeInitializationException)
        {
            // No window opens, and there is no other way.
        }
        finally
        {
            Directory.Delete(folder, recursive: true);
        }
    }

    /// <summary>At a tap, or after a while.</summary>
    sealed class End : Component
    {
        public override void OnFrame()
        {
            if (Clock.RealNow > Patience || Input.PointerReleased() || Input.Pressed(Key.Enter) || Input.Pressed(Key.Escape) || Input.Pressed(Key.Space))
                App.Quit();
        }
    }

    [LibraryImport("kernel32.dll")]
    private static partial int AttachConsole(int process);

    [LibraryImport("user32.dll", EntryPoint = "MessageBoxW", StringMarshalling = StringMarshalling.Utf16)]
    private static partial int MessageBox(nint owner, string text, string title, uint kind);
}
