using System.Numerics;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Shares pages among small pictures; a picture is painted once its page is looked at.</summary>
static class Atlas
{
    const int PageSize = 2048;

    /// <summary>Keeps neighbours from bleeding into each other.</summary>
    const int Gap = 2;

    /// <summary>Pixels of a page for a unit of a drawing, so that art stays crisp in large windows.</summary>
    public const float Density = 1.5f;

    static readonly List<(Texture Texture, SKRectI Row)> pages = [];

    public static void Clear() => pages.Clear();

    /// <summary>Paint gets a canvas in the drawing's own units, its upper left corner at 0, 0.</summary>
    public static Sprite Add(Vector2 size, Action<SKCanvas> paint, Edges border = default, Vector2? pivot = null)
    {
        var (width, height) = ((int)MathF.Ceiling(size.X * Density), (int)MathF.Ceiling(size.Y * Density));
        var (page, place) = FindRoom(width, height);
        page.Paint(canvas =>
        {
            canvas.Save();
            canvas.ClipRect(place);
            canvas.Translate(place.Left, place.Top);
            canvas.Scale(Density);
            paint(canvas);
            canvas.Restore();
        });
        return new(page, new(place.Left, page.Height - place.Bottom, width, height)) { Size = size, Border = border, Pivot = pivot ?? new(0.5f) };
    }

    /// <summary>Rows from top to bottom; a row is as high as its highest picture.</summary>
    static (Texture, SKRectI) FindRoom(int width, int height)
    {
        if (width + Gap > PageSize || height + Gap > PageSize)
            return (new(width, height), SKRectI.Create(width, height));

        for (var i = 0; i < pages.Count; i++)
        {
            var (page, row) = pages[i];
            if (row.Right + width + Gap > PageSize)
                row = SKRectI.Create(0, row.Bottom, 0, 0);
            if (row.Top + height + Gap > PageSize)
                continue;

            var place = SKRectI.Create(row.Right, row.Top, width, height);
            pages[i] = (page, new(0, row.Top, place.Right + Gap, Math.Max(row.Bottom, place.Bottom + Gap)));
            return (page, place);
        }
        pages.Add((new(PageSize, PageSize), SKRectI.Empty));
        return FindRoom(width, height);
    }
}
