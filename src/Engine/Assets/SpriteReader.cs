using System.Globalization;
using System.Numerics;
using System.Text;
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Makes sprites of SVG and PNG files; an SVG's first comment tells its borders, where its foot stands, and whether it is soft.</summary>
static partial class SpriteReader
{
    static readonly SKSamplingOptions Fine = new(SKFilterMode.Linear, SKMipmapMode.Linear);

    /// <summary>Layers of one picture, the first at the back and as large as the whole.</summary>
    /// <param name="recipe">All that the picture depends on beside its files: prints are kept under it.</param>
    public static Sprite Read(string name, string recipe, IReadOnlyList<PictureLayer> layers)
    {
        var file = layers[0].File!;
        if (Path.GetExtension(file) == ".png")
        {
            var picture = SKImage.FromEncodedData(file) ?? throw new FormatException("no picture");
            return new(new Prints(name, SKRect.Create(picture.Width, picture.Height), canvas => canvas.DrawImage(picture, 0, 0, Fine)), default);
        }

        // Hundreds of them are read as play begins: a reader of text would take four times the memory.
        var text = Encoding.UTF8.GetString(File.ReadAllBytes(file));
        SKPicture[]? drawn = null;
        var piece = layers[0].Piece ?? SKRect.Create(FigureDrawing.SizeOf(text));
        var kept = new Keepsakes(recipe, layers.Select(layer => layer.File!));
        var prints = new Prints(name, SKRect.Create(piece.Size), Draw, kept) { Finest = text.Contains("<!-- Soft: ") ? 1 : float.MaxValue };
        return new(prints, BorderOf(text), layers[0].Piece is null ? FootOf(text, piece.Size) : null);

        void Draw(SKCanvas canvas)
        {
            canvas.Translate(-piece.Left, -piece.Top);
            foreach (var picture in drawn ??= [.. layers.Select((layer, i) => i == 0 ? layer.Open().Draw(null, null) : layer.DrawOver())])
                canvas.DrawPicture(picture);
        }
    }

    /// <summary>"Foot x=150 y=280" in units of the drawing, y down.</summary>
    static Vector2? FootOf(string text, SKSize size) => Foot().Match(text) is { Success: true } foot
        ? new(float.Parse(foot.Groups[1].Value, CultureInfo.InvariantCulture) / size.Width,
            1 - float.Parse(foot.Groups[2].Value, CultureInfo.InvariantCulture) / size.Height)
        : null;

    /// <summary>"left 22, top 20, right 22, bottom 24", "16 left and right" or "16 on every side".</summary>
    static Edges BorderOf(string text)
    {
        if (Rule().Match(text) is not { Success: true } found)
            return default;

        var rule = found.Groups[1].Value;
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

    [GeneratedRegex(@"Foot x=(\d+) y=(\d+)")]
    private static partial Regex Foot();

    [GeneratedRegex(@"([\d.]+) on every side")]
    private static partial Regex Everywhere();

    [GeneratedRegex(@"([\d.]+) left and right")]
    private static partial Regex Sides();
}
