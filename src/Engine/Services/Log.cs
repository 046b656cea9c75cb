/*
 * Sends each message to the console, a log file and the listeners of Written. The public methods
 * meet in Write, which serves the console, the file and the list of errors under one lock, then
 * calls the listeners outside it. Start clears errors and listeners, so subscribe after it;
 * without an open file, errors are still collected and listeners still told.
 */
using System.Text.RegularExpressions;

namespace Orvantis.Engine;

public enum LogLevel { Info, Warn, Error }

/// <summary>The engine's log; colour tags are for the console.</summary>
public static partial class Log
{
    static readonly Lock gate = new();
    static readonly List<string> errors = [];
    static StreamWriter? file;
    static bool hasConsole;

    /// <summary>
    /// One flag per thread, so a busy listener on one thread doesn't hide the lines of another.
    /// </summary>
    [ThreadStatic]
    static bool isTelling;

    public static void Info(string text, EngineObject? about = null) => Write(LogLevel.Info, text, about);
    public static void Warn(string text, EngineObject? about = null) => Write(LogLevel.Warn, text, about);
    public static void Error(string text, EngineObject? about = null) => Write(LogLevel.Error, text, about);
    public static void Error(Exception error, EngineObject? about = null) => Write(LogLevel.Error, error.ToString(), about);

    /// <summary>On the thread that wrote it.</summary>
    public static event Action<LogLevel, string>? Written;

    internal static IReadOnlyList<string> Errors
    {
        get
        {
            lock (gate)
                return [.. errors];
        }
    }

    internal static void Start(string path, bool console)
    {
        lock (gate)
        {
            errors.Clear();
            hasConsole = console;
            Written = null;
            // "log.txt" becomes "log.old.txt"; this must come before FileMode.Create, which
            // empties an existing file.
            if (File.Exists(path))
                File.Move(path, Path.ChangeExtension(path, ".old.txt"), overwrite: true); // tells what the last run ended with
            file = new(new FileStream(path, FileMode.Create, FileAccess.Write, FileShare.ReadWrite | FileShare.Delete));
        }
    }

    internal static void End()
    {
        lock (gate)
        {
            // Flushes first because WriteToFile catches a full disk and sets file to null, which
            // then skips Dispose.
            WriteToFile("", flush: true);
            file?.Dispose();
            file = null;
        }
    }

    static void Write(LogLevel level, string text, EngineObject? about)
    {
        if (about is not null && about.Name != "")
            text = $"{about.Name}: {text}";

        lock (gate)
        {
            if (level == LogLevel.Error)
                errors.Add(text);
            if (hasConsole)
                Console.Error.WriteLine(Console.IsErrorRedirected ? Tags().Replace(text, "") : Coloured(level, text));
            // Info lines may wait in the buffer until a warning, an error or End flushes them.
            WriteToFile($"{Clock.Device:HH:mm:ss.fff} {level,-5} {Tags().Replace(text, "")}", flush: level != LogLevel.Info);
        }

        // A listener that writes itself is not told of its own lines.
        if (isTelling)
            return;

        isTelling = true;
        try
        {
            Written?.Invoke(level, text);
        }
        catch (Exception error)
        {
            // The flag is still set here, so the failure is logged without calling the listeners
            // again.
            Write(LogLevel.Error, error.ToString(), null);
        }
        isTelling = false;
    }

    // A full disk ends the log, not the game.
    static void WriteToFile(string line, bool flush)
    {
        try
        {
            file?.WriteLine(line);
            if (flush)
                file?.Flush();
        }
        catch (IOException)
        {
            // With null, later lines are skipped until the next Start.
            file = null;
        }
    }

    static string Coloured(LogLevel level, string text)
    {
        var rest = level switch { LogLevel.Error => "\e[31m", LogLevel.Warn => "\e[33m", _ => "\e[0m" };
        // A closing tag has an empty group, for which ConsoleColour gives null, so the text
        // returns to the colour of its level, even inside another tag.
        return rest + Tags().Replace(text, tag => ConsoleColour(tag.Groups[1].Value) ?? rest) + "\e[0m";
    }

    /// <summary>
    /// "#ff8000" gives 255;128;0; digits after the sixth are ignored, and an unknown name gives
    /// null.
    /// </summary>
    static string? ConsoleColour(string name) => name.ToLowerInvariant() switch
    {
        "red" => "\e[31m",
        "green" or "lime" => "\e[32m",
        "yellow" or "orange" => "\e[33m",
        "blue" => "\e[34m",
        "magenta" or "purple" => "\e[35m",
        "cyan" or "aqua" => "\e[36m",
        "white" => "\e[37m",
        ['#', _, _, _, _, _, _, ..] hex when Convert.ToInt32(hex[1..7], 16) is var c => $"\e[38;2;{c >> 16};{c >> 8 & 255};{c & 255}m",
        _ => null,
    };

    [GeneratedRegex("<color=([a-zA-Z]+|#[0-9a-fA-F]{6,8})>|</color>")]
    private static partial Regex Tags();
}
