using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using System.Text.RegularExpressions;
using Orvantis.Engine;
using Raylib_cs;

namespace Orvantis.Desktop;

/// <summary>Opens the game's window. The window library crashes where it can't, so this finds out why before it does.</summary>
static unsafe partial class Display
{
    public static Host Open(HostOptions options)
    {
        Check();
        Raylib.SetTraceLogCallback(&Hear);
        try
        {
            return new(options);
        }
        catch (InvalidOperationException error)
        {
            throw new Complaint(error.Message);
        }
        finally
        {
            Raylib.SetTraceLogCallback(null);
        }
    }

    /// <summary>Writes what the library would write itself, and ends the program if it has found no fitting OpenGL: its next step is the crash.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Hear(int level, sbyte* format, sbyte* values)
    {
        var sentence = Logging.GetLogMessage((nint)format, (nint)values);
        Console.WriteLine($"{((TraceLogLevel)level).ToString().ToUpperInvariant()}: {sentence}");
        if (level < (int)TraceLogLevel.Fatal && !NoOpenGL().IsMatch(sentence))
            return;

        Telling.Tell(sentence.Contains("Failed to load GLX") ? Libraries.Missing("libGL.so.1") : NoDriver());
        Environment.Exit(Complaint.ExitCode);
    }

    static Complaint NoDriver() => new(Telling.InPlayersLanguage(
        en: "The game needs OpenGL 3.3, which this computer's graphics driver does not offer. A newer driver may help.",
        ko: "이 컴퓨터의 그래픽 드라이버가 게임에 필요한 OpenGL 3.3을 지원하지 않습니다. 드라이버를 업데이트해 보세요.",
        ja: "このパソコンのグラフィックドライバーは、ゲームに必要なOpenGL 3.3に対応していません。ドライバーを更新してみてください。",
        de: "Das Spiel braucht OpenGL 3.3, das der Grafiktreiber dieses Computers nicht bietet. Vielleicht hilft ein neuerer Treiber.",
        fr: "Le jeu a besoin d'OpenGL 3.3, que le pilote graphique de cet ordinateur n'offre pas. Un pilote plus récent peut aider.",
        es: "El juego necesita OpenGL 3.3, que el controlador gráfico de este equipo no ofrece. Quizá ayude un controlador más nuevo.",
        zh: "游戏需要 OpenGL 3.3，但这台电脑的显卡驱动不支持。请尝试更新驱动程序。"));

    /// <summary>No OpenGL, a version or a picture format that it lacks, or a failure in the part that asks for it.</summary>
    [GeneratedRegex("^GLFW: Error: (65542|65543|65545|65544 Description: (GLX|WGL|EGL|NSGL):)")]
    private static partial Regex NoOpenGL();

    static void Check()
    {
        if (!OperatingSystem.IsLinux())
            return;

        var name = Environment.GetEnvironmentVariable("DISPLAY");
        if (string.IsNullOrEmpty(name))
            throw new Complaint("There is no display to open a window on: DISPLAY is not set.");

        var display = XOpenDisplay(0);
        if (display == 0)
            throw new Complaint($"The display \"{name}\" cannot be opened.");
        _ = XCloseDisplay(display);
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
