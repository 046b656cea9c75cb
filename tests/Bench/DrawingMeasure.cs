/*
 * Measures three things in a real window: the time to the first picture, a crowd of moving
 * sprites, and a canvas of labels of which some change each frame. The sprites are judged against
 * BareCrowd, which draws as many textures with direct Raylib calls at places from the same
 * formula, so that aim depends on the ratio more than on the machine. Run opens the host first,
 * because Crowd, Texts and BareCrowd all need its window. Crowd clears its objects away before
 * Texts fills the same scene.
 */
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
        var began = Stopwatch.GetTimestamp();
        using var host = new Host(new() { Window = true });
        App.FrameRate = 1000;
        Add(new("Camera") { Components = [new Camera { IsMain = true, Background = Engine.Color.Black }] });
        host.Run(1 / 60f);
        // Taken here, before the crowd and the labels exist, though its row is printed last.
        var start = Stopwatch.GetElapsedTime(began).TotalMilliseconds;

        Crowd(host);
        Texts(host);
        Row("an empty scene to its first picture", $"{start:0} ms", "under 1000 ms", start < 1000);
    }

    static void Crowd(Host host)
    {
        var crowd = new SceneObject("Crowd");
        for (var i = 0; i < Sprites; i++)
            crowd.Children.Add(new("Gem")
            {
                LocalScale = new(0.25f),
                Components = [new SpriteView { Sprite = Assets.Get<Sprite>("Icons/gem") }, new Wanderer { number = i }],
            });
        Add(crowd);
        var bare = new BareCrowd();

        // By turns, so that whatever else the machine does slows both.
        var (sprites, calls) = (new double[Frames], new double[Frames]);
        // The ten rounds below zero warm up both sides and are thrown away; rounds 0 to 59 fill
        // the arrays.
        for (var i = -10; i < Frames; i++)
        {
            var (own, other) = (Time(() => host.Run(1 / 60f)), Time(bare.Draw));
            if (i >= 0)
                (sprites[i], calls[i]) = (own, other);
        }
        // Without this the 10,000 sprites would still be drawn in each frame that Texts times.
        crowd.Destroy();

        // Medians keep a single slow frame from deciding. With 10 ms against 8 ms the ratio is
        // 1.25, which still passes.
        var ratio = Middle(sprites) / Middle(calls);
        Row($"{Sprites:N0} moving sprites", $"{Middle(sprites):0.0} ms",
            $"at most {MostOfBare} x bare calls, here {ratio:0.00} x {Middle(calls):0.0} ms", ratio <= MostOfBare);
    }

    static void Texts(Host host)
    {
        var texts = new List<Label>();
        var canvas = new SceneObject("Canvas") { Components = [new Canvas()] };
        for (var i = 0; i < Labels; i++)
        {
            texts.Add(new() { Text = $"전투력 {i}만8240", Outline = 2, OutlineColor = Engine.Color.Black });
            // Ten columns 126 apart and thirty rows 23 apart: the last label starts at 1134, 667
            // and ends at 1254, 689.
            canvas.Children.Add(new("Text") { UiRect = UiRect.At(i % 10 * 126, i / 10 * 23, 120, 22), Components = [texts[i]] });
        }
        // The counter holds the same list of labels that the canvas shows, so a new text set there
        // appears on the screen.
        canvas.Add(new Counter { texts = texts });
        Add(canvas);

        // Nothing runs beside it that would tell how busy the machine is, and that only adds: so the quicker frames count.
        var times = Enumerable.Range(-10, 2 * Frames + 10).Select(_ => Time(() => host.Run(1 / 60f))).Skip(10).Order();
        // Of 130 frames the first ten are skipped and 120 sorted, so index 30 is the quicker
        // quarter's edge, not the median. The query is lazy and the frames run inside this call; a
        // second read of times would run them all again.
        var labels = times.ElementAt(Frames / 2);
        Row($"{Labels} labels, {Changing} change each frame", $"{labels:0.0} ms", "60 frames a second", labels <= FrameOf60);
    }

    static void Add(SceneObject root) => Scene.Current.Add(root);

    static double Time(Action frame)
    {
        var start = Stopwatch.GetTimestamp();
        frame();
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }

    /// <summary>
    /// Of an even number of times it takes the upper of the two middle ones: index 30 of 60.
    /// </summary>
    static double Middle(double[] times) => times.Order().ElementAt(times.Length / 2);

    /// <summary>The same crowd by the shortest way that the window library offers.</summary>
    sealed class BareCrowd
    {
        readonly Texture2D texture = Raylib.LoadTextureFromImage(Raylib.GenImageChecked(32, 32, 4, 4, Raylib_cs.Color.White, Raylib_cs.Color.SkyBlue));
        int frame;

        // Ours are smooth too, which costs a software renderer a third.
        public BareCrowd() => Raylib.SetTextureFilter(texture, TextureFilter.Bilinear);

        public void Draw()
        {
            Raylib.BeginDrawing();
            Rlgl.SetBlendMode(BlendMode.Alpha);
            Raylib.ClearBackground(Raylib_cs.Color.Black);
            for (var i = 0; i < Sprites; i++)
            {
                // One unit is 66 pixels, and the origin lies at 640, 360. Number 1 in frame 0 has
                // the place 2.124, -1.19 and lands near 780, 281.
                var place = Wanderer.PlaceOf(i, frame) * 66 + new Vector2(640, 360);
                Raylib.DrawTexturePro(texture, new(0, 0, 32, 32), new(place.X, place.Y, 21, 21), new(10, 10), 0, Raylib_cs.Color.White);
            }
            Raylib.EndDrawing();
            frame++;
        }
    }

    sealed class Wanderer : Component
    {
        public int number;

        /// <summary>
        /// The remainder after 1 scatters the numbers over x from -9 to 9 and y from -5 to 5, and
        /// the frame adds a slow drift. It depends on nothing but its arguments, so both crowds can
        /// share it.
        /// </summary>
        public static Vector2 PlaceOf(int number, int frame) =>
            new(number * 0.618f % 1 * 18 - 9 + frame * 0.002f, number * 0.381f % 1 * 10 - 5 + frame * 0.001f);

        public override void OnFrame() => LocalPosition = new(PlaceOf(number, Clock.Frame), 0);
    }

    sealed class Counter : Component
    {
        public List<Label> texts = [];

        public override void OnFrame()
        {
            // Steps of ten through 300 labels hit 30 different ones, and the frame shifts the
            // start by seven: frame 1 changes 7, 17 and so on up to 297.
            for (var i = 0; i < Changing; i++)
                texts[(Clock.Frame * 7 + i * 10) % texts.Count].Text = $"전투력 {Clock.Frame + i}만";
        }
    }
}
