using System.Diagnostics;
using System.Numerics;
using Orvantis.Engine;
using Raylib_cs;

namespace Orvantis.Bench;

/// <summary>Drawing, beside bare calls of the window library in the same run.</summary>
public sealed class DrawingMeasure : Measure
{
    const int Sprites = 10_000, Labels = 300, Changing = 30, Frames = 60;
    const float MostOfBare = 1.25f, FrameOf60 = 1000 / 60f;

    public override string Name => "drawing";

    public override void Run()
    {
        var bare = BareFrame();
        var (start, sprites, labels) = (0.0, 0.0, 0.0);
        var began = Stopwatch.GetTimestamp();
        using (var host = new Host(new() { Window = true }))
        {
            Add(new("Camera") { Components = [new Camera { IsMain = true, Background = Engine.Color.Black }] });
            Frame(host, 1);
            start = Stopwatch.GetElapsedTime(began).TotalMilliseconds;

            var crowd = new SceneObject("Crowd");
            for (var i = 0; i < Sprites; i++)
                crowd.Children.Add(new("Gem") { LocalScale = new(0.25f), Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Icons/gem") }, new Wanderer { number = i }] });
            Add(crowd);
            sprites = Frame(host, Frames);
            crowd.Destroy();

            var texts = new List<Label>();
            var canvas = new SceneObject("Canvas") { Components = [new Canvas()] };
            for (var i = 0; i < Labels; i++)
            {
                texts.Add(new() { Text = $"전투력 {i}만8240", Outline = 2, OutlineColor = Engine.Color.Black });
                canvas.Children.Add(new("Text") { UiRect = UiRect.At(i % 10 * 126, i / 10 * 23, 120, 22), Components = [texts[i]] });
            }
            canvas.Add(new Counter { texts = texts });
            Add(canvas);
            labels = Frame(host, Frames);
        }

        Row($"{Sprites:N0} moving sprites", $"{sprites:0.0} ms", $"at most {MostOfBare} x bare calls ({bare:0.0} ms)", sprites <= bare * MostOfBare);
        Row($"{Labels} labels, {Changing} change each frame", $"{labels:0.0} ms", "60 frames a second", labels <= FrameOf60);
        Row("an empty scene to its first picture", $"{start:0} ms", "under 1000 ms", start < 1000);
    }

    static void Add(SceneObject root) => Scene.Current.Add(root);

    /// <summary>The median of some frames in milliseconds, after a few to warm up.</summary>
    static double Frame(Host host, int frames)
    {
        App.FrameRate = 1000;
        return Median(() => host.Run(1 / 60f), frames);
    }

    static double Median(Action frame, int frames)
    {
        for (var i = 0; i < frames / 6; i++)
            frame();
        return Milliseconds(frame, frames);
    }

    static double BareFrame()
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.InitWindow(1280, 720, "bare");
        var image = Raylib.GenImageChecked(32, 32, 4, 4, Raylib_cs.Color.White, Raylib_cs.Color.SkyBlue);
        var texture = Raylib.LoadTextureFromImage(image);
        var frame = 0;
        var time = Median(() =>
        {
            Raylib.BeginDrawing();
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            for (var i = 0; i < Sprites; i++)
            {
                var place = Wanderer.PlaceOf(i, frame) * 66 + new Vector2(640, 360);
                Raylib.DrawTexturePro(texture, new(0, 0, 32, 32), new(place.X, place.Y, 21, 21), new(10, 10), 0, Raylib_cs.Color.White);
            }
            Raylib.EndDrawing();
            frame++;
        }, Frames);
        Raylib.CloseWindow();
        return time;
    }

    sealed class Wanderer : Component
    {
        public int number;

        public static Vector2 PlaceOf(int number, int frame) =>
            new(number * 0.618f % 1 * 18 - 9 + frame * 0.002f, number * 0.381f % 1 * 10 - 5 + frame * 0.001f);

        public override void OnFrame() => LocalPosition = new(PlaceOf(number, Clock.Frame), 0);
    }

    sealed class Counter : Component
    {
        public List<Label> texts = [];

        public override void OnFrame()
        {
            for (var i = 0; i < Changing; i++)
                texts[(Clock.Frame * 7 + i * 10) % texts.Count].Text = $"전투력 {Clock.Frame + i}만";
        }
    }
}
