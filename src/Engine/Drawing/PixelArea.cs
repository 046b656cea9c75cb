namespace Orvantis.Engine;

/// <summary>Whole pixels of a target, from the lower left.</summary>
internal readonly record struct PixelArea(int Left, int Bottom, int Width, int Height)
{
    public int Size => Width * Height;

    /// <summary>What both have; its size is 0 when they lie apart.</summary>
    public PixelArea With(PixelArea other)
    {
        var (left, bottom) = (Math.Max(Left, other.Left), Math.Max(Bottom, other.Bottom));
        return new(left, bottom, Math.Max(0, Math.Min(Left + Width, other.Left + other.Width) - left),
            Math.Max(0, Math.Min(Bottom + Height, other.Bottom + other.Height) - bottom));
    }
}
