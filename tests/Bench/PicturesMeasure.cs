/*
 * Measures how long the first map takes from creating the engine to its first frame, once with an
 * empty save folder and once with the folder that this start has left. Before that, Idle checks
 * that a busy scene, once everything is made, allocates nothing per frame. Build makes the map,
 * camera and figures for both, so Idle and Start look at the same scene.
 */
using System.Diagnostics;
using System.Numerics;
using Orvantis.Engine;
using Orvantis.Game;

namespace Orvantis.Bench;

/// <summary>The first map with its monsters and the hero: from the start of the engine until all of it is drawn.</summary>
public sealed class PicturesMeasure : Measure
{
    /// <summary>
    /// Each name serves twice: as the name of the scene object and, after "Rig/", as the path of
    /// its skeleton.
    /// </summary>
    static readonly string[] figures = ["hero", "slime", "outlaw", "cube", "poltergeist"];

    public override string Name => "pictures";

    public override void Run()
    {
        // Comes before the timed starts, so the methods it has used are already compiled when they
        // begin.
        Idle();
        var saves = Directory.CreateTempSubdirectory("orvantis-bench-").FullName;
        // The order matters: the left call runs first and meets the empty folder, the right one
        // meets what the first has written there.
        var (first, second) = (Start(saves), Start(saves));
        // Both hosts are disposed by now, as each lives only inside Start.
        Directory.Delete(saves, recursive: true);
        Row("all pictures of the first map at the very first start", $"{first:0} ms", "under 5000 ms", first < 5000);
        Row("the same at the next start", $"{second:0} ms", "under 1000 ms", second < 1000);
    }

    /// <summary>The same with walking figures, texts, light and a spray of sparks, once everything is made.</summary>
    static void Idle()
    {
        const int frames = 120;
        using var host = new Host(new() { Window = true });
        Build();
        Scene.Current.Add(new("Sparks") { Components = [new Particles { Rate = 20, Duration = -1 }, new ScreenEffect { Vignette = 0.3f }] });
        var canvas = new SceneObject("Canvas") { Components = [new Canvas()] };
        // Twenty columns and ten rows, 60 apart: the last cell starts at 1140, 540.
        for (var i = 0; i < 200; i++)
            canvas.Children.Add(new($"Cell{i}")
            {
                UiRect = UiRect.At(i % 20 * 60, i / 20 * 60, 50, 50),
                Components = [new Image { Sprite = Assets.Get<Sprite>("Icons/gem") }, new Button()],
                Children = [new("Text") { UiRect = UiRect.Fill(), Components = [new Label { Text = $"{i}", Outline = 2 }] }],
            });
        Scene.Current.Add(canvas);

        // The hero's closed eyes are made when he first blinks.
        host.RunUntil(() => Clock.Now > 3.5, 60);

        var before = GC.GetAllocatedBytesForCurrentThread();
        host.Run(frames / 60f);
        // Whole-number division: fewer than 120 bytes in all count as nothing. Allocations of
        // other threads aren't in it.
        var bytes = (GC.GetAllocatedBytesForCurrentThread() - before) / frames;
        Row("what a frame of such a scene allocates in a window", $"{bytes} bytes", "nothing", bytes == 0);
    }

    static double Start(string saves)
    {
        // The clock starts before the host exists, so opening the window is part of the figure.
        var began = Stopwatch.GetTimestamp();
        using var host = new Host(new() { Window = true, SaveFolder = saves });
        App.FrameRate = 1000;
        Build();
        host.Run(1 / 60f);
        // The time is taken before the host is disposed, so closing the window is not part of it.
        return Stopwatch.GetElapsedTime(began).TotalMilliseconds;
    }

    static void Build()
    {
        Scene.Current.Add(new("Camera") { LocalPosition = new(0, 0, -10), Components = [new Camera { IsMain = true, Background = Engine.Color.Black }] });
        // The fixed seed keeps the map the same in each start, or the two times couldn't be
        // compared.
        Scene.Current.Add(MapScenery.Build(MapLook.Of(1), new(38, 20), [], seed: 1));
        foreach (var figure in figures)
        {
            var view = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/" + figure) };
            Scene.Current.Add(new(figure) { Components = [view] });
            view.Play("walk", loop: true);
        }
    }
}
