using System.Diagnostics;
using Orvantis.Engine;
using Orvantis.Game;

namespace Orvantis.Bench;

/// <summary>What the game takes of the machine while it is left running: shares of one core, without a graphics card.</summary>
public sealed class PowerMeasure : Measure
{
    const int Seconds = 10;

    /// <summary>Who leaves the game open for hours does not feel that its code is compiled once more in the first minute.</summary>
    const int SecondsToSettle = 25;

    public override string Name => "power";

    public override void Run()
    {
        var data = Directory.CreateTempSubdirectory("bench").FullName;
        using (var game = new GameInWindow(data))
        {
            game.EnterField();
            game.Host.Run(SecondsToSettle);

            var (main, all) = Take(game.Host);
            Row("processor for the field, main thread", $"{main:0.0} %", "under 10 % of a core", main < 10);
            Row("processor for the field, all threads", $"{all:0} %", "under 110 % of a core", all < 110);

            PowerSaving.Instance!.StartPowerSaving();
            game.Host.Run(SecondsToSettle);
            (main, all) = Take(game.Host);
            Row($"processor for power saving, all threads; main {main:0.0} %", $"{all:0.0} %", "under 3 % of a core", all < 3);
        }
        Directory.Delete(data, recursive: true);
    }

    /// <summary>For as many frames as belong to a second, also when a busy machine makes fewer.</summary>
    static (double Main, double All) Take(Host host)
    {
        var (before, start) = (Used(), Clock.Frame);
        for (var end = Clock.RealNow + Seconds; Clock.RealNow < end;)
            host.Run(1 / 60f);
        var (after, share) = (Used(), 100.0 * App.FrameRate / (Clock.Frame - start));
        return ((after.Main - before.Main).TotalSeconds * share, (after.All - before.All).TotalSeconds * share);
    }

    static (TimeSpan Main, TimeSpan All) Used()
    {
        using var process = Process.GetCurrentProcess();
        return (process.Threads.Cast<ProcessThread>().First(thread => thread.Id == process.Id).TotalProcessorTime, process.TotalProcessorTime);
    }
}
