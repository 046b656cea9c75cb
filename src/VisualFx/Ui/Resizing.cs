using static Orvantis.VisualFx.ZvEngineUtil;

namespace Orvantis.VisualFx;

static class Resizing
{
    /// <summary>The factors of both sides; the picture keeps its shape but for a stretch.</summary>
    public static Vector2 Factors(this ResizeType type, Vector2 picture, Vector2 room)
    {
        var factors = room / picture;
        var (least, most) = (MathF.Min(factors.X, factors.Y), MathF.Max(factors.X, factors.Y));
        return type switch
        {
            ResizeType.FitInBox => new(most),
            ResizeType.MatchWidthOrHeight => new(least),
            ResizeType.MatchWidth => new(factors.X),
            ResizeType.MatchHeight => new(factors.Y),
            ResizeType.FitWidthHeight => factors,
            _ => Vector2.One,
        };
    }
}

public static class ZvGameUtil
{
    /// <summary>The board on which screens are drawn.</summary>
    public static readonly Rect RefScreenSize = new(0, 0, 1280, 720);
}
