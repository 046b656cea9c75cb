using System.Globalization;
using System.Numerics;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Makes sprites of SVG and PNG files; an SVG's first comment tells its borders.</summary>
static partial class SpriteReader
{
    static readonly SKSamplingOptions Fine = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <param name="colors">Take the places of those that the drawing lists, in their order.</param>
    public static Sprite? Read(string? file, string[]? colors = null)
    {
        if (file == null)
            return null;

        if (Path.GetExtension(file) == ".png")
        {
            var picture = SKImage.FromEncodedData(file) ?? throw new FormatException("no picture");
            return new(new Prints(SKRect.Create(picture.Width, picture.Height), canvas => canvas.DrawImage(picture, 0, 0, Fine)), default);
        }

        var text = File.ReadAllText(file);
        var drawing = new FigureDrawing(text, colors);
        SKPicture? drawn = null;
        return new(new Prints(SKRect.Create(drawing.Size.Width, drawing.Size.Height), canvas => canvas.DrawPicture(drawn ??= drawing.Draw(null, null))), BorderOf(text));
    }

    /// <summary>"left 22, top 20, right 22, bottom 24", "16 left and right" or "16 on every side".</summary>
    static Edges BorderOf(string text)
    {
        var rule = Rule().Match(text).Groups[1].Value;
        if (Everywhere().Match(rule) is { Success: true } all)
            return Edges.All(Number(all));
        if (Sides().Match(rule) is { Success: true } sides)
            return new(Number(sides), Number(sides), 0, 0);
        return new(Side("left"), Side("right"), Side("top"), Side("bottom"));

        float Side(string name) => Regex.Match(rule, name + @" ([\d.]+)") is { Success: true } match ? Number(match) : 0;
        static float Number(Match match) => float.Parse(match.Groups[1].Value.TrimEnd('.'), CultureInfo.InvariantCulture);
    }

    [GeneratedRegex(@"Nine-slice: ([^<]*?)(?:\. |\.?\s*-->)")]
    private static partial Regex Rule();

    [GeneratedRegex(@"([\d.]+) on every side")]
    private static partial Regex Everywhere();

    [GeneratedRegex(@"([\d.]+) left and right")]
    private static partial Regex Sides();
}
