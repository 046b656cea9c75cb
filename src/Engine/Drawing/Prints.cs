using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>A drawing, printed crisply for each size at which it is shown.</summary>
internal sealed class Prints(string name, SKRect box, Action<SKCanvas> draw, Keepsakes? kept = null)
{
    const float StepsPerDoubling = 8, MostPixels = 4096;
    const int SteadyFrames = 3;

    /// <summary>In doublings of its size, a print that may stand in for another.</summary>
    const float NearEnough = 0.45f;

    readonly List<(float Scale, Region Region)> made = [];
    readonly Dictionary<int, (int Count, int Frame)> asked = [];
    (float Scale, Region Region) last;

    /// <summary>Takes the place of one that stands in, once it is drawn.</summary>
    (float Scale, Region Region)? next;
    bool isBroken;

    public SKRect Box => box;

    /// <summary>The ground of a button or window: text stands on it, so it may not come later.</summary>
    public bool IsPlate { get; set; }

    /// <summary>Pixels in a unit beyond which nobody sees a difference: a soft gradient may be stretched.</summary>
    public float Finest { get; init; } = float.MaxValue;

    /// <summary>A little larger or smaller one stands in while something grows or shrinks; the first is made for the size at rest.</summary>
    public Region For(float pixelsPerUnit, float atRest)
    {
        (pixelsPerUnit, atRest) = (MathF.Min(pixelsPerUnit, Finest), MathF.Min(atRest, Finest));
        if (pixelsPerUnit == last.Scale && Atlas.Holds(last.Region))
            return last.Region;

        var region = Find(pixelsPerUnit, atRest, out var isExact);
        if (isExact)
            last = (pixelsPerUnit, region);
        return region;
    }

    Region Find(float pixelsPerUnit, float atRest, out bool isExact)
    {
        var step = StepOf(pixelsPerUnit);
        var scale = ScaleOf(step);
        if (next is { } better && Atlas.IsFilled(better.Region))
        {
            made.Add(better);
            next = null;
        }
        var (nearest, distance) = (-1, float.MaxValue);
        for (var i = made.Count - 1; i >= 0; i--)
        {
            if (!Atlas.Holds(made[i].Region))
            {
                made.RemoveAt(i);
                nearest = nearest > i ? nearest - 1 : nearest;
                continue;
            }
            var away = MathF.Abs(MathF.Log2(made[i].Scale / scale));
            if (away < distance)
                (nearest, distance) = (i, away);
        }
        isExact = distance < 0.01f;
        if (distance < NearEnough)
        {
            if (!isExact && next is null && IsSteady(step))
                next = (scale, Print(scale));
            return made[nearest].Region;
        }

        var first = ScaleOf(StepOf(atRest));
        made.Add((first, Print(first)));
        isExact = first == scale;
        return made[^1].Region;
    }

    static int StepOf(float pixelsPerUnit) => (int)MathF.Round(MathF.Log2(MathF.Max(pixelsPerUnit / Screen.PixelScale, 1 / 64f)) * StepsPerDoubling);
    static float ScaleOf(int step) => Screen.PixelScale * MathF.Pow(2, step / StepsPerDoubling);

    /// <summary>The picture as a bitmap, without a border.</summary>
    public SKBitmap Draw(float scale)
    {
        var bitmap = NewBitmap(scale, 0);
        Draw(bitmap, 0);
        return bitmap;
    }

    bool IsSteady(int step)
    {
        var (count, frame) = asked.GetValueOrDefault(step);
        if (frame == Clock.Frame)
            return false;

        asked[step] = (frame == Clock.Frame - 1 ? count + 1 : 1, Clock.Frame);
        return count >= SteadyFrames;
    }

    Region Print(float scale)
    {
        scale = MathF.Min(scale, MostPixels / MathF.Max(box.Width, box.Height));
        var (width, height) = SizeAt(scale);
        return Atlas.Add(width + 2, height + 2, isNew: !IsPlate, () => DrawOrFind(scale));
    }

    /// <summary>With a border of one pixel; kept for the next start.</summary>
    public SKBitmap DrawOrFind(float scale)
    {
        var key = BitConverter.SingleToInt32Bits(scale);
        var bitmap = NewBitmap(scale, 1);
        var pixels = bitmap.GetPixelSpan();
        if (kept is not null && kept.Find(key, pixels))
            return bitmap;

        Draw(bitmap, 1);
        Bleed(bitmap);
        if (!isBroken)
            kept?.Keep(key, pixels);
        return bitmap;
    }

    (int Width, int Height) SizeAt(float scale) =>
        (Math.Max(1, (int)MathF.Round(box.Width * scale)), Math.Max(1, (int)MathF.Round(box.Height * scale)));

    SKBitmap NewBitmap(float scale, int border)
    {
        var (width, height) = SizeAt(scale);
        return new(new SKImageInfo(width + 2 * border, height + 2 * border, SKColorType.Rgba8888, SKAlphaType.Premul));
    }

    void Draw(SKBitmap bitmap, int border)
    {
        var (width, height) = (bitmap.Width - 2 * border, bitmap.Height - 2 * border);
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Transparent);
        canvas.ClipRect(SKRect.Create(border, border, width, height));
        canvas.Translate(border, border);
        canvas.Scale(width / box.Width, height / box.Height);
        canvas.Translate(-box.Left, -box.Top);
        try
        {
            if (!isBroken)
                draw(canvas);
        }
        catch (Exception error)
        {
            isBroken = true;
            Log.Error($"The picture \"{name}\" cannot be drawn: {error.Message}");
        }
        if (isBroken)
            Placeholder.Draw(canvas, box);
        canvas.Flush();
    }

    /// <summary>Repeats the edge outside, so that tiles show no seams.</summary>
    static unsafe void Bleed(SKBitmap bitmap)
    {
        var (width, height) = (bitmap.Width, bitmap.Height);
        var pixels = new Span<uint>((void*)bitmap.GetPixels(), width * height);
        for (var y = 1; y < height - 1; y++)
            (pixels[y * width], pixels[y * width + width - 1]) = (pixels[y * width + 1], pixels[y * width + width - 2]);
        pixels.Slice(width, width).CopyTo(pixels);
        pixels.Slice((height - 2) * width, width).CopyTo(pixels[((height - 1) * width)..]);
    }
}
