namespace Orvantis.Game;

/// <summary>A camera whose view keeps the shape of the safe area, inside the view that it had at first.</summary>
public sealed class CameraRatio(Camera camera, Vector2 anchor)
{
    public readonly Camera camera = camera;

    /// <summary>Where it stands along the side that has room to spare: 0 left or bottom, 1 right or top.</summary>
    public Vector2 anchor = anchor;

    Rect whole = camera.Viewport;

    public void KeepViewport() => whole = camera.Viewport;

    /// <param name="width">Share of the whole screen's width that the shape leaves at full height; above 1 it is the height that shrinks.</param>
    public void Fit(float width, float height)
    {
        var size = whole.Size * new Vector2(MathF.Min(1, width * whole.Height / whole.Width), MathF.Min(1, height * whole.Width / whole.Height));
        var corner = whole.Min + (whole.Size - size) * anchor;
        camera.Viewport = new(corner.X, corner.Y, size.X, size.Y);
    }
}
