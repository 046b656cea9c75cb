using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Draws what stands in the world, sorted from back to front.</summary>
internal static class World
{
    // In the order in which they came; who leaves only leaves a gap, since a window takes hundreds with it.
    static readonly List<Drawable?> drawables = [];
    static int gaps;

    static readonly List<Camera> cameras = [];

    // Sorted as a whole first; those that are equal there by their place within their group.
    static long[] wholes = [], inners = [];
    static int[] numbers = [];
    static Shown[] seen = [];
    static readonly Comparison<int> byInner = static (a, b) => inners[a].CompareTo(inners[b]);
    static int count;

    /// <summary>Read in the order of memory, drawn in another one: so each thing is fetched only once.</summary>
    struct Shown
    {
        public Drawable Drawable;
        public Matrix3x2 Place;
        public Look Look;
    }

    /// <summary>All in play, on canvases too.</summary>
    public static IEnumerable<Drawable> Drawables => drawables.OfType<Drawable>();

    public static void Add(Drawable drawable)
    {
        drawable.Number = drawables.Count;
        drawables.Add(drawable);
    }

    public static void Remove(Drawable drawable)
    {
        if (drawable.Number >= drawables.Count || !ReferenceEquals(drawables[drawable.Number], drawable))
            return;

        drawables[drawable.Number] = null;
        if (++gaps > drawables.Count / 2)
            CloseGaps();
    }

    static void CloseGaps()
    {
        drawables.RemoveAll(static drawable => drawable is null);
        for (var i = 0; i < drawables.Count; i++)
            drawables[i]!.Number = i;
        gaps = 0;
    }

    public static void Reset()
    {
        drawables.Clear();
        gaps = 0;
        Array.Clear(seen);
        count = 0;
    }

    public static void DrawAll()
    {
        cameras.Clear();
        foreach (var camera in Camera.All)
            if (!camera.IsResting)
                cameras.Add(camera);
        cameras.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        foreach (var camera in cameras)
            Draw(camera);
    }

    public static void Draw(Camera camera)
    {
        if (!Graphics.IsOpen)
            return;

        camera.TellDrawing();
        var (area, scale) = camera.View;
        var pixelScale = camera.Target is null ? Screen.PixelScale : 1;
        var pixels = new Rect(area.X * pixelScale, area.Y * pixelScale, area.Width * pixelScale, area.Height * pixelScale);
        Graphics.SetTarget(camera.Target);
        Batch.Cut(camera.Viewport == new Rect(0, 0, 1, 1) ? null : pixels);
        if (camera.Background is { } color)
            Graphics.Clear(color);

        var view = Matrix4x4.CreateTranslation(-camera.SceneObject.Position)
            * Matrix4x4.CreateFromQuaternion(Quaternion.Inverse(camera.SceneObject.Rotation))
            * Matrix4x4.CreateScale(scale * pixelScale, scale * pixelScale, 1)
            * Matrix4x4.CreateTranslation(new(pixels.Center, 0));
        Light.See(view, scale * pixelScale);
        Collect(camera, view);
        Sort();
        for (var i = 0; i < count; i++)
        {
            ref var shown = ref seen[numbers[i]];
            shown.Drawable.Paint(new Painter(shown.Place, shown.Look));
        }
        DebugLines.Paint(view);
        if (Light.Seen > 0)
            Batch.Send(); // the next camera sees them elsewhere
        Batch.Cut(null);
        Graphics.SetTarget(null);
        camera.TellDrawn();
    }

    /// <summary>Draws one thing of a canvas where the view puts it.</summary>
    public static void Paint(Drawable drawable, in Matrix4x4 view)
    {
        if (Read(drawable, view, drawable.IsOnCanvas ? drawable.CanvasScale : 1, out var shown))
            drawable.Paint(new Painter(shown.Place, shown.Look));
    }

    static bool Read(Drawable drawable, in Matrix4x4 view, float size, out Shown shown)
    {
        var alpha = drawable.GroupAlpha;
        if (alpha <= 0 || drawable.Color.A <= 0 && drawable.Material.Shader.Mode != ShadeMode.ColorAdd)
        {
            shown = default;
            return false;
        }
        var all = drawable.SceneObject.World * view;
        shown.Drawable = drawable;
        shown.Place = new(all.M11 * size, all.M12 * size, all.M21 * size, all.M22 * size, all.M41, all.M42);
        shown.Look = Look.Of(drawable, alpha);
        return true;
    }

    static void Collect(Camera camera, in Matrix4x4 view)
    {
        if (gaps > 0)
            CloseGaps();
        if (seen.Length < drawables.Count)
            (wholes, inners, numbers, seen) = (new long[drawables.Count * 2], new long[drawables.Count * 2], new int[drawables.Count * 2],
                new Shown[drawables.Count * 2]);
        count = 0;
        var mask = camera.Mask;

        // A camera that looks down sees what stands farther away higher up.
        var tilt = view.M22 == 0 ? 0 : view.M32 / view.M22;
        for (var i = 0; i < drawables.Count; i++)
        {
            // One that draws may send another away.
            if (drawables[i] is not { } drawable || (mask & 1 << drawable.SceneObject.Layer) == 0 || drawable.IsOnCanvas)
                continue;

            drawable.TellDrawing(camera);
            if (!Read(drawable, view, 1, out seen[count]))
                continue;

            var own = Key(drawable.Depth, drawable.Order);
            if (drawable.SortGroup is { } group)
            {
                wholes[count] = Key(SortLayers.DepthOf(group.SortLayer), group.Order) | Foot(group.SceneObject.World, tilt);
                inners[count] = own + i;
            }
            else
                (wholes[count], inners[count]) = (own | Foot(drawable.SceneObject.World, tilt), i);
            count++;
        }
    }

    static void Sort()
    {
        // Arrival decides between equals, so nothing flickers; only groups need more than that.
        for (var i = 0; i < count; i++)
            numbers[i] = i;
        Array.Sort(wholes, numbers, 0, count);
        for (var first = 0; first < count;)
        {
            var end = first + 1;
            while (end < count && wholes[end] == wholes[first])
                end++;
            if (end - first > 1)
                numbers.AsSpan(first, end - first).Sort(byInner);
            first = end;
        }
    }

    static long Key(int depth, int order) =>
        (long)depth << 56 | (long)(Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue) << 40;

    /// <summary>Lower is nearer, so it counts more; a thousandth of a unit decides.</summary>
    static long Foot(in Matrix4x4 place, float tilt) => (long)Math.Clamp((1_000_000 - (place.M42 + place.M43 * tilt)) * 1000, 0, (1L << 40) - 1);
}
