using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Pixels on the graphics card; freed when nobody holds it.</summary>
public sealed class Texture : EngineObject
{
    /// <summary>What a card of the last fifteen years takes at least.</summary>
    const int SafeSize = 4096;

    readonly List<Action<SKCanvas>> paints = [];
    SKBitmap? bitmap;

    /// <summary>With drawable set, cameras can draw into it.</summary>
    public Texture(int width, int height, bool drawable = false) => (Width, Height, IsDrawable) = (width, height, drawable);

    public static int MaxSize => SafeSize;
    public int Width { get; }
    public int Height { get; }

    /// <summary>Smooth, or the nearest pixel.</summary>
    public bool Smooth { get; set; } = true;
    public bool Repeat { get; set; }

    internal bool IsDrawable { get; }

    /// <summary>Grows with every change: then the graphics card needs the pixels anew.</summary>
    internal int Changes { get; private set; }

    /// <summary>Paints once somebody looks; y points down there.</summary>
    internal void Paint(Action<SKCanvas> paint)
    {
        paints.Add(paint);
        Changes++;
    }

    /// <summary>Premultiplied, the upper row first.</summary>
    internal SKBitmap Pixels
    {
        get
        {
            bitmap ??= new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul);
            if (paints.Count == 0)
                return bitmap;

            using var canvas = new SKCanvas(bitmap);
            foreach (var paint in paints)
                paint(canvas);
            paints.Clear();
            return bitmap;
        }
    }

    /// <summary>Row by row from the lower left.</summary>
    public Color[] GetPixels(Rect? part = null)
    {
        var (x, y, width, height) = Inside(part);
        var (source, pixels) = (Pixels, new Color[width * height]);
        for (var i = 0; i < pixels.Length; i++)
        {
            var pixel = source.GetPixel(x + i % width, Height - 1 - y - i / width);
            pixels[i] = new(pixel.Red / 255f, pixel.Green / 255f, pixel.Blue / 255f, pixel.Alpha / 255f);
        }
        return pixels;
    }

    /// <summary>Shown from the next drawing on.</summary>
    public void SetPixels(Color[] pixels, Rect? part = null)
    {
        var (x, y, width, height) = Inside(part);
        var target = Pixels;
        for (var i = 0; i < width * height; i++)
            target.SetPixel(x + i % width, Height - 1 - y - i / width, pixels[i].ToSkia());
        Changes++;
    }

    public void CopyFrom(Texture source, Rect? part = null) => SetPixels(source.GetPixels(part), part is { } cut ? new(0, 0, cut.Width, cut.Height) : null);

    (int X, int Y, int Width, int Height) Inside(Rect? part)
    {
        var rect = part ?? new(0, 0, Width, Height);
        if (rect.X < 0 || rect.Y < 0 || rect.Max.X > Width || rect.Max.Y > Height)
            throw new ArgumentOutOfRangeException(nameof(part), $"{rect} does not lie in a texture of {Width} x {Height}");
        return ((int)rect.X, (int)rect.Y, (int)rect.Width, (int)rect.Height);
    }
}

static class SkiaColors
{
    public static SKColor ToSkia(this Color color) => new(Byte(color.R), Byte(color.G), Byte(color.B), Byte(color.A));
    static byte Byte(float channel) => (byte)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
