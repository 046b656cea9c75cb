/*
 * Measures the memory and drawing speed of the game in a real window. Run starts the program again
 * with a special argument, and IsGame sends that child into Play. The child prints four figures on
 * one marked line, which the parent parses and holds against its limits.
 */
using System.Diagnostics;
using System.Globalization;
using System.Numerics;
using Orvantis.Engine;
using Orvantis.Game;

namespace Orvantis.Bench;

/// <summary>The game as a player has it: in a window, in the field, with its server inside.</summary>
public sealed class WindowMeasure : Measure
{
    const string PlayingWord = "play-in-a-window";
    const int Minutes = 10, Frames = 300;

    public override string Name => "window";

    /// <summary>Its memory counts, so it has a process of its own; true when this is it.</summary>
    public static bool IsGame(string[] args)
    {
        if (args is not [PlayingWord])
            return false;

        Play();
        return true;
    }

    public override void Run()
    {
        using var game = Process.Start(new ProcessStartInfo(Environment.ProcessPath!, [PlayingWord]) { RedirectStandardOutput = true })!;
        // Only lines that begin with the marker are parsed, so other output of the game does no
        // harm. A child that fails before printing leaves no figures, and the check below throws.
        var figures = game.StandardOutput.ReadToEnd().Split('\n').Where(static line => line.StartsWith(PlayingWord))
            .SelectMany(static line => line.Split(' ').Skip(1)).Select(static figure => double.Parse(figure, CultureInfo.InvariantCulture)).ToArray();
        game.WaitForExit();
        if (figures is not [var start, var later, var all, var map])
            throw new InvalidOperationException("The game did not come through.");

        Row($"memory of the game in its window after {Minutes} minutes", $"{later:0} MB", "under 400 MB", later < 400);
        Row("what it has grown by since the first picture of the field", $"{later - start:0} MB", "under 20 MB", later - start < 20);
        Row($"frames a second, {all:0}, beside the map alone, {map:0}", $"{all / map:0.00} x", "at least 0.5 x", all / map >= 0.5);
    }

    static void Play()
    {
        var data = Directory.CreateTempSubdirectory("bench").FullName;
        var game = new GameInWindow(data);
        var host = game.Host;
        game.EnterField();
        // Five seconds pass first, so that loading the field is not counted as growth.
        host.Run(5);

        var start = Environment.WorkingSet;
        // Ends by the real clock, after 10 * 60 = 600 seconds.
        for (var end = Engine.Clock.RealNow + Minutes * 60; Engine.Clock.RealNow < end;)
            host.Run(1);
        var later = Environment.WorkingSet;

        // Raises the frame limit far above the usual rate, so that the drawing work and not the
        // cap decides the result.
        App.FrameRate = 1000;
        var all = FramesASecond(host);
        var level = LevelManager.Instance;
        var canvases = Scene.All<Canvas>(activeOnly: true).Select(static canvas => canvas.SceneObject);
        // The spread collects the canvases into an array before the first part is switched off, so
        // the search for active ones is not disturbed by the loop.
        foreach (var part in (SceneObject?[])[level.levelItemsParent, level.pickableItemsParent, level.infoItemsParent, .. canvases])
            part!.Active = false;
        var map = FramesASecond(host);
        // Sizes go from bytes to megabytes. The order of the four figures must match the pattern
        // in Run.
        Console.WriteLine(FormattableString.Invariant($"{PlayingWord} {start / 1048576.0} {later / 1048576.0} {all} {map}"));

        // The game is closed before the folder it was given is deleted.
        game.Dispose();
        Directory.Delete(data, recursive: true);
    }

    /// <summary>The view moves a little all the time, since a picture that stands still would not be drawn again.</summary>
    static double FramesASecond(Host host)
    {
        var camera = Camera.Main!.SceneObject;
        host.Run(1);
        var begin = Stopwatch.GetTimestamp();
        for (var i = 0; i < Frames; i++)
        {
            camera.Position += new Vector3(0.001f, 0, 0);
            host.Run(1 / 60f);
        }
        // 300 frames in 2.5 real seconds give 120, whatever game time they stood for.
        return Frames / Stopwatch.GetElapsedTime(begin).TotalSeconds;
    }
}
