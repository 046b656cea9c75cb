/*
 * Times the program's start as a process of its own, then, in a window of this process, the way
 * from the title to play, the first opening of each BaseFrame and a frame during a summon. All
 * steps share one data folder and build on each other: the program runs before the window opens,
 * and the field is entered before frames are opened.
 */
using System.Diagnostics;
using Orvantis.Engine;
using Orvantis.Game;

namespace Orvantis.Bench;

/// <summary>How long a player waits: for the title, and from the tap on it to play.</summary>
public sealed class StartMeasure : Measure
{
    public override string Name => "start";

    public override void Run()
    {
        var data = Directory.CreateTempSubdirectory("bench").FullName;
        // This start meets an empty folder; its time is dropped, as the row is about the second.
        StartProgram(data);
        var title = StartProgram(data);
        Row("second start of the program to the title picture", $"{title:0} ms", "under 2000 ms", title < 2000);

        var (play, slowest, frame, gate) = StartPlay(data);
        Row("tap on the title to play", $"{play:0} ms", "under 1000 ms", play < 1000);
        Row($"how long the slowest window holds play up: {frame}", $"{slowest:0} ms", "under 25 ms", slowest < 25);
        Row("a frame while a summon opens its gate", $"{gate:0.0} ms", "60 frames a second", gate < 1000 / 60.0);
        Directory.Delete(data, recursive: true);
    }

    /// <summary>Until it has drawn and ended.</summary>
    static double StartProgram(string data)
    {
        // The path differs from that of this program only in the project's folder, so the desktop
        // program must have been built beforehand with the same configuration.
        var program = Path.Combine(AppContext.BaseDirectory.Replace(Path.Combine("tests", "Bench"), Path.Combine("src", "Desktop")), "Orvantis");
        var start = Stopwatch.GetTimestamp();
        using var process = Process.Start(program, ["--data", data, "--frames", "1"]);
        process.WaitForExit();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    static (double Play, double Slowest, string Frame, double Gate) StartPlay(string data)
    {
        using var game = new GameInWindow(data);
        var host = game.Host;

        // Nobody taps before he has seen what to tap.
        host.Run(1);
        var start = Stopwatch.GetTimestamp();
        game.EnterField();
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
        host.Run(2);
        // Raised only after the tap was timed, which therefore ran at the game's own rate.
        App.FrameRate = 1000;
        var (slowest, frame) = OpenAll(host);
        return (time, slowest, frame, Summon(host));
    }

    /// <summary>How much later than any other frame its first picture comes, which a player has asked for with one tap.</summary>
    static (double, string) OpenAll(Host host) => Scene.Find("FrameGroup")!.Children.Select(child => child.Get<BaseFrame>()).OfType<BaseFrame>().Select(frame =>
    {
        host.Run(0.3f);
        // Taken just before opening and subtracted: 20 ms for the first picture, with 4 for an
        // ordinary frame, count as 16.
        var ordinary = Milliseconds(() => host.Run(1 / 60f));
        var start = Stopwatch.GetTimestamp();
        frame.SetOn();
        host.Run(1 / 60f);
        var time = Stopwatch.GetElapsedTime(start).TotalMilliseconds - ordinary;
        host.Run(0.3f);
        frame.SetOff();
        // Max draws the frames through one by one, so each is closed before the next opens. Pairs
        // compare by time first, and the name comes along.
        return (time, frame.SceneObject.Name);
    }).Max();

    static double Summon(Host host)
    {
        User.instance.SetUserInfoInt("dia", 100_000);
        Scene.Find("FrameGroup")!.Find("SummonFrame")!.Need<BaseFrame>().SetOn();
        host.Run(0.3f);
        var panel = Scene.First<SummonPanel>()!;
        panel.ReqSummon(2);
        // Waits for the gate to play, so that the frames timed next fall into its opening.
        host.RunUntil(() => panel.popupSummonResult.gate.InPlay, 10);
        return Milliseconds(() => host.Run(1 / 60f), runs: 31);
    }
}
