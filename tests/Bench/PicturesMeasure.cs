using System.Diagnostics;
using System.Numerics;
using Orvantis.Engine;
using Orvantis.Game;

namespace Orvantis.Bench;

/// <summary>The first map with its monsters and the hero: from the start of the engine until all of it is drawn.</summary>
public sealed class PicturesMeasure : Measure
{
    static readonly string[] figures = ["hero", "slime", "outlaw", "cube", "poltergeist"];

    public override string Name => "pictures";

    public override void Run()
    {
        var saves = Directory.CreateTempSubdirectory("orvantis-bench-").FullName;
        var (first, second) = (Start(saves), Start(saves));
        try
        {
            Directory.Delete(saves, recursive: true);
        }
        catch (IOException)
        {
            // A sound is still being written there.
        }
        Row("all pictures of the first map at the very first start", $"{first:0} ms", "under 5000 ms", first < 5000);
        Row("the same at the next start", $"{second:0} ms", "under 1000 ms", second < 1000);
    }

    static double Start(string saves)
    {
        var began = Stopwatch.GetTimestamp();
        using var host = new Host(new() { Window = true, SaveFolder = saves });
        App.FrameRate = 1000;
        Scene.Current.Add(new("Camera") { LocalPosition = new(0, 0, -10), Components = [new Camera { IsMain = true, Background = Engine.Color.Black }] });
        Scene.Current.Add(MapScenery.Build(MapLook.Of(1), new(38, 20), [], seed: 1));
        foreach (var figure in figures)
            Scene.Current.Add(new(figure) { Components = [new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/" + figure) }] });
        host.Run(1 / 60f);
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }
}
