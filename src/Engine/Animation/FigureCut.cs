using System.Runtime.InteropServices;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>A part of a drawing, as it lies on its canvas; y points down there.</summary>
sealed class FigureCut(FigureDrawing drawing, string? group, int[]? only, SKRect? box = null)
{
    const float MeasureScale = 0.5f;

    /// <summary>How far ink may reach beyond the canvas.</summary>
    const int Margin = 40;

    SKPicture? picture;
    SKRect ink;
    bool isMeasured;
    object? measuring;

    /// <summary>Nothing above this line shows: a hat covers it.</summary>
    public SKPoint[]? HatLine { get; init; }

    /// <summary>Given, or the ink with a unit around it.</summary>
    public SKRect Box => box ?? LazyInitializer.EnsureInitialized(ref ink, ref isMeasured, ref measuring, KeptBox);

    /// <summary>On another core, before its first picture has to wait for it.</summary>
    public void MeasureAhead()
    {
        if (box is null && Loop.Options.Window)
            Task.Run(() => Box);
    }

    public string Name => $"{drawing.Name}#{group} {string.Join(',', only ?? [])} {string.Join(',', HatLine ?? [])} {box}";

    /// <summary>Null for what has no file.</summary>
    public Keepsakes? Kept => field ??= drawing.File is { } file ? new(Name, [file]) : null;

    public void Draw(SKCanvas canvas)
    {
        canvas.Save();
        canvas.ClipRect(Box);
        if (HatLine is { } line)
            canvas.ClipPath(Below(line), antialias: true);
        canvas.DrawPicture(picture ??= drawing.Draw(group, only));
        canvas.Restore();
    }

    SKPath Below(SKPoint[] line)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([.. line, new(line[^1].X, drawing.Size.Height), new(line[0].X, drawing.Size.Height)], close: true);
        return path.Detach();
    }

    SKRect KeptBox()
    {
        const int key = 0;
        var found = SKRect.Empty;
        var bytes = MemoryMarshal.AsBytes(new Span<SKRect>(ref found));
        if (Kept?.Find(key, bytes) != true)
        {
            found = Measure();
            Kept?.Keep(key, bytes);
        }
        return found;
    }

    SKRect Measure()
    {
        picture ??= drawing.Draw(group, only);
        using var bitmap = new SKBitmap(new SKImageInfo((int)((drawing.Size.Width + 2 * Margin) * MeasureScale),
            (int)((drawing.Size.Height + 2 * Margin) * MeasureScale), SKColorType.Alpha8));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(MeasureScale);
        canvas.Translate(Margin, Margin);
        canvas.DrawPicture(picture);

        var alphas = bitmap.GetPixelSpan();
        var found = SKRectI.Empty;
        for (var i = 0; i < alphas.Length; i++)
            if (alphas[i] > 2)
            {
                var pixel = SKRectI.Create(i % bitmap.Width, i / bitmap.Width, 1, 1);
                found = found.IsEmpty ? pixel : SKRectI.Union(found, pixel);
            }
        var reach = new SKRect(found.Left / MeasureScale, found.Top / MeasureScale, found.Right / MeasureScale, found.Bottom / MeasureScale);
        reach.Offset(-Margin, -Margin);
        return SKRect.Inflate(reach, 1, 1);
    }
}
