/*
 * Paints a chequer of two colours in three forms: onto a canvas, as a sprite that repaints it for
 * each size through Prints, and as a skeleton of one bone whose picture is the SVG text. Prints
 * falls back on Draw when its own drawing throws, so Draw needs nothing but a canvas and a box.
 */
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Stands where a picture is missing or broken: nobody overlooks it, and the game goes on.</summary>
internal static class Placeholder
{
    const string Drawing = """<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 128 128"><g id="figure"><path fill="#E23BD0" d="M0 0h64v128h64V64H0z"/><path fill="#2A1E4A" d="M64 0h64v64H0v64h64z"/></g></svg>""";

    public static Sprite Sprite() => new(new Prints("placeholder", SKRect.Create(128, 128), canvas => Draw(canvas, SKRect.Create(128, 128))), default);

    public static void Draw(SKCanvas canvas, SKRect box)
    {
        using var paint = new SKPaint { Color = new(0xFF2A1E4A) };
        // The dark ground fills the whole box, so only the upper left and lower right quarters
        // need paint after it.
        canvas.DrawRect(box, paint);
        paint.Color = new(0xFFE23BD0);
        canvas.DrawRect(SKRect.Create(box.Left, box.Top, box.Width / 2, box.Height / 2), paint);
        canvas.DrawRect(SKRect.Create(box.MidX, box.MidY, box.Width / 2, box.Height / 2), paint);
    }

    /// <summary>A figure that stands still.</summary>
    public static SkeletonData Figure()
    {
        var data = new SkeletonData();
        data.BoneInfos.Add(new("figure", -1, default));
        data.SlotInfos.Add(("figure", 0));
        var skin = new SkeletonSkin("default");
        skin.Set(0, Slot.AtRest, new(new(new(Drawing), "figure", null, SKRect.Create(128, 128))) { Pivot = new(64, 128), Unit = FigureFile.Unit });
        data.SkinList.Add(skin);
        return data;
    }
}
