using System.Globalization;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using SkiaSharp;
using Svg.Skia;

namespace Orvantis.Engine;

/// <summary>An SVG file of which figures take parts; its first comment lists the colours that may be exchanged.</summary>
sealed partial class FigureDrawing
{
    readonly Lock gate = new();
    readonly XElement root;

    public FigureDrawing(string text)
    {
        root = XElement.Parse(text);
        Size = SizeOf(text);
        root.SetAttributeValue("width", Size.Width);
        root.SetAttributeValue("height", Size.Height);
        root.SetAttributeValue("overflow", "visible"); // light may reach beyond the canvas
    }

    /// <summary>Colours are those of the drawing's slots in their order, or pairs "old=new".</summary>
    public static FigureDrawing Open(string file, string colors = "")
    {
        var text = System.IO.File.ReadAllText(file);
        var swaps = colors.Split(' ');
        text = colors == "" ? text : swaps[0].Contains('=') ? Swap(text, swaps) : Recolor(text, swaps);
        return new(text) { File = file, Name = $"{file}:{colors}" };
    }

    public string? File { get; private init; }
    public string Name { get; private init; } = "";
    public SKSize Size { get; }

    public static SKSize SizeOf(string text)
    {
        var box = Numbers(ViewBox().Match(text) is { Success: true } match ? match.Groups[1].Value : "0 0 320 320");
        return new(box[2], box[3]);
    }

    /// <summary>What can be seen at the top of the drawing, from back to front.</summary>
    public List<XElement> Parts => [.. root.Elements().Where(part => part.Name.LocalName != "defs")];

    /// <summary>An element without an id is null; so is the whole drawing.</summary>
    public XElement? Find(string? id) => id == null ? null : root.Descendants().FirstOrDefault(part => part.Attribute("id")?.Value == id);

    /// <summary>Leaves that part out from now on.</summary>
    public void Drop(string id) => Find(id)?.Remove();

    /// <summary>The group alone, or only some of its children, where it lies on the canvas.</summary>
    public SKPicture Draw(string? id, int[]? only)
    {
        var svg = new SKSvg(); // owns the picture that it answers
        using var part = Cut(id, only).CreateReader();
        return svg.Load(part) ?? throw new FormatException($"The part \"{id}\" cannot be drawn");
    }

    XElement Cut(string? id, int[]? only)
    {
        // Several threads cut their parts out of one drawing.
        using var mine = gate.EnterScope();
        var group = id == null ? root : Find(id) ?? throw new FormatException($"The drawing has no part \"{id}\"");
        var children = group.Elements().Where(part => part.Name.LocalName != "defs").ToList();
        var alone = new XElement(group.Name, group.Attributes(), only == null ? children : only.Select(i => children[i]));
        for (var above = group.Parent; above != null; above = above.Parent)
            alone = new(above.Name, above.Attributes(), alone);
        if (root.Elements().FirstOrDefault(static part => part.Name.LocalName == "defs") is { } shared)
            alone.AddFirst(new XElement(shared.Name, UsedBy(alone, shared)));
        return alone;
    }

    /// <summary>A figure's colours and clips are longer than most of its parts, and few parts need any.</summary>
    static IEnumerable<XElement> UsedBy(XElement part, XElement shared)
    {
        var values = part.DescendantsAndSelf().Concat(shared.Descendants()).Attributes().Select(static attribute => attribute.Value)
            .Where(static value => value.Contains('#')).ToArray();
        return shared.Elements().Where(one => one.Attribute("id") is not { } id || values.Any(value => value.Contains($"#{id.Value}")));
    }

    /// <summary>Where a comment in the part says that it turns, moved by the part's own transform.</summary>
    public static SKPoint? PivotOf(XElement part)
    {
        var comment = part.Nodes().OfType<XComment>().FirstOrDefault()?.Value ?? "";
        return Pivot().Match(comment) is { Success: true } match
            ? Transform(part.Attribute("transform")?.Value ?? "").MapPoint(Number(match.Groups[1].Value), Number(match.Groups[2].Value))
            : null;
    }

    static SKMatrix Transform(string text)
    {
        var all = SKMatrix.Identity;
        foreach (Match step in Step().Matches(text))
        {
            var n = Numbers(step.Groups[2].Value);
            all = all.PreConcat(step.Groups[1].Value switch
            {
                "translate" => SKMatrix.CreateTranslation(n[0], n.Length > 1 ? n[1] : 0),
                "scale" => SKMatrix.CreateScale(n[0], n[^1]),
                "rotate" when n.Length == 3 => SKMatrix.CreateRotationDegrees(n[0], n[1], n[2]),
                "rotate" => SKMatrix.CreateRotationDegrees(n[0]),
                var other => throw new FormatException($"Figures know no transform \"{other}\""),
            });
        }
        return all;
    }

    /// <summary>In one pass, so that a new colour is never taken for an old one.</summary>
    static string Recolor(string text, string[] colors)
    {
        var comment = Comment().Match(text).Value;
        var slots = comment.Contains("slots:") ? Hex().Matches(comment[comment.IndexOf("slots:")..]) : null;
        return slots == null ? text : Swap(text, slots.Select(slot => slot.Value.ToUpperInvariant()).Distinct().Zip(colors));
    }

    /// <summary>Pairs "old=new".</summary>
    static string Swap(string text, string[] pairs) =>
        Swap(text, pairs.Select(pair => pair.Split('=')).Select(pair => ("#" + pair[0], pair[1])));

    static string Swap(string text, IEnumerable<(string Old, string New)> colors)
    {
        var swaps = colors.ToDictionary(swap => swap.Old, swap => "#" + swap.New.TrimStart('#'));
        return Hex().Replace(text, match => swaps.GetValueOrDefault(match.Value.ToUpperInvariant(), match.Value));
    }

    static float Number(string text) => float.Parse(text, CultureInfo.InvariantCulture);
    static float[] Numbers(string text) => Array.ConvertAll(text.Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), Number);

    [GeneratedRegex("viewBox=\"([^\"]*)\"")]
    private static partial Regex ViewBox();

    [GeneratedRegex(@"pivot (-?[\d.]+) (-?[\d.]+)")]
    private static partial Regex Pivot();

    [GeneratedRegex(@"(\w+)\(([^)]*)\)")]
    private static partial Regex Step();

    [GeneratedRegex("<!--.*?-->", RegexOptions.Singleline)]
    private static partial Regex Comment();

    [GeneratedRegex("#[0-9A-Fa-f]{6}\\b")]
    private static partial Regex Hex();
}
