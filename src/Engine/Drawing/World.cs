using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Draws what stands in the world, sorted from back to front.</summary>
internal static class World
{
    /// <summary>All in play, on canvases too.</summary>
    public static readonly List<Drawable> Drawables = [];

    static readonly List<Camera> cameras = [];
    static readonly List<Seen> seen = [];

    /// <summary>Where it is sorted: as a whole, then within its group.</summary>
    readonly record struct Seen(long Whole, long Inner, Drawable Drawable) : IComparable<Seen>
    {
        public int CompareTo(Seen other) => Whole != other.Whole ? Whole.CompareTo(other.Whole) : Inner.CompareTo(other.Inner);
    }

    public static void Reset()
    {
        Drawables.Clear();
        seen.Clear();
    }

    public static void DrawAll()
    {
        cameras.Clear();
        foreach (var camera in Camera.All)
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
        Sort(camera.Mask);
        for (var i = 0; i < seen.Count; i++)
            Paint(seen[i].Drawable, view, camera);
        Batch.Cut(null);
        Graphics.SetTarget(null);
        camera.TellDrawn();
    }

    /// <summary>Draws one thing with its own look where the view puts it.</summary>
    public static void Paint(Drawable drawable, in Matrix4x4 view, Camera? camera)
    {
        if (camera is not null)
            drawable.TellDrawing(camera);
        var alpha = drawable.GroupAlpha;
        if (alpha <= 0 || drawable.Color.A <= 0 && drawable.Material.Shader.Name != "ColorAdd")
            return;

        var all = drawable.SceneObject.World * view;
        var size = drawable.IsOnCanvas ? drawable.CanvasScale : 1;
        var place = new Matrix3x2(all.M11 * size, all.M12 * size, all.M21 * size, all.M22 * size, all.M41, all.M42);
        drawable.Paint(new Painter(place, Look.Of(drawable, alpha)));
    }

    static void Sort(int mask)
    {
        seen.Clear();
        for (var i = 0; i < Drawables.Count; i++)
        {
            var drawable = Drawables[i];
            if ((mask & 1 << drawable.SceneObject.Layer) == 0 || drawable.IsOnCanvas)
                continue;

            var own = Key(drawable.Depth, drawable.Order, 0);
            seen.Add(drawable.SortGroup is { } group
                ? new(Key(SortLayers.DepthOf(group.SortLayer), group.Order, group.SceneObject.Position.Y), own + i, drawable)
                : new(own | Foot(drawable.SceneObject.Position.Y), i, drawable));
        }
        seen.Sort();
    }

    static long Key(int depth, int order, float foot) =>
        (long)depth << 56 | (long)(Math.Clamp(order, short.MinValue, short.MaxValue) - short.MinValue) << 40 | Foot(foot);

    /// <summary>Lower is nearer, so it counts more; a thousandth of a unit decides.</summary>
    static long Foot(float y) => (long)Math.Clamp((1_000_000 - y) * 1000, 0, (1L << 40) - 1);
}
