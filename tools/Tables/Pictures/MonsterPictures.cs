using System.Globalization;
using System.Text.RegularExpressions;

namespace Orvantis.Tables;

/// <summary>Every monster stands on its icon as it looks in the field, hat and all; a boss with its crown and its light.</summary>
public sealed partial class MonsterPictures : PictureList
{
    /// <summary>A hat's drawing is that wide, that high, and stands on that point; in the field its units are larger by Unit.</summary>
    static readonly (float Width, float Height, float FootX, float FootY) hat = (160, 130, 80, 112), crown = (160, 110, 80, 100);
    const float Unit = 4 / 3f;

    /// <summary>What a creature fills of its drawing: left, right and top; its feet stand at 302.</summary>
    static readonly Dictionary<string, (float Left, float Right, float Top)> bodies = new()
    {
        ["slime"] = (48, 272, 104),
        ["cube"] = (20, 290, 44),
        ["cube-golem"] = (10, 312, 2),
        ["outlaw"] = (64, 316, 10),
        ["fire-spirit"] = (18, 302, 14),
        ["poltergeist"] = (16, 306, 26),
        ["mimic"] = (18, 304, 32),
        ["dragon"] = (4, 318, 10),
    };

    const float Feet = 306;

    /// <summary>Ends the name of a picture in the colours of the later land.</summary>
    public const string Later = "_Later";

    public override string Folder => "Monster";

    public override IEnumerable<(string Name, string Layers)> Make()
    {
        var (looks, later) = (Source("MonsterLook.cs"), LaterColors().Matches(Source("MonsterLook.Later.cs"))
            .ToDictionary(static colors => colors.Groups[1].Value, static colors => colors.Groups[2].Value));
        var heads = Head().Matches(looks).ToDictionary(head => head.Groups[1].Value, head => head.Groups);
        foreach (Match look in Look().Matches(looks))
        {
            var (name, figure, worn) = (look.Groups[1].Value, look.Groups[2].Value.Split(':', 2), look.Groups[3].Value);
            var layers = Layers(figure, worn, heads);
            yield return (name, layers);
            yield return (name + "_A", layers);
            if (later.TryGetValue(name, out var colors))
                yield return (name + Later, Layers([figure[0], colors], worn, heads));
        }
    }

    static string Source(string file) => System.IO.File.ReadAllText(Path.Combine(Repository.Root, "src", "Game", "Presentation", file));

    static string Layers(string[] figure, string worn, Dictionary<string, GroupCollection> heads)
    {
        var drawing = $"Rig/monsters/{figure[0]}";
        var colors = figure.Length > 1 ? ":" + figure[1] : "";
        var (left, right, top) = bodies[figure[0]];
        var over = "";
        if (worn != "")
        {
            var (picture, (width, height, footX, footY)) = worn == "crown" ? ("Fx/boss-crown", crown) : ("Rig/hats/" + worn, hat);
            var (x, y, size) = Place(figure[0], heads[figure[0]]);
            over = $" + {picture}{Box(x - footX * size, y - footY * size, width * size, height * size)}";
            top = Math.Min(top, y - footY * size);
        }

        // A square around all of it, as small as can be.
        var side = Math.Max(right - left, Feet - top);
        var (start, above) = ((left + right - side) / 2, Feet - side);
        var body = drawing + Box(start, above, side, side) + colors;

        // The first layer gives the frame, so a boss stands there once more before its light.
        return worn != "crown" ? body + over
            : $"{body} + Fx/boss-aura{Box(start, above, side, side * 1.04f)} + {drawing}{Box(0, 0, 320, 320)}{colors}{over}";
    }

    /// <summary>Where a hat sits on the drawing, and how large it is there.</summary>
    static (float X, float Y, float Size) Place(string figure, GroupCollection head)
    {
        var drawing = System.IO.File.ReadAllText(Path.Combine(Repository.Root, "content", "Rig", "monsters", figure + ".svg"));
        var pivot = Regex.Match(drawing, $"id=\"{head[2].Value}\"[^>]*><!-- pivot (\\d+) (\\d+)");
        return (Number(pivot.Groups[1]) + Number(head[3]), Number(pivot.Groups[2]) - Number(head[4]), Number(head[5]) * Unit);
    }

    static float Number(Group text) => float.Parse(text.Value, CultureInfo.InvariantCulture);

    static string Box(float x, float y, float width, float height) =>
        string.Create(CultureInfo.InvariantCulture, $"@{x:0.#},{y:0.#},{width:0.#},{height:0.#}");

    [GeneratedRegex("""\["(\w+)"\]\s*=\s*new\(\s*"([^"]+)",\s*[\w.]+(?:,\s*"(\w+)")?\)""")]
    private static partial Regex Look();

    [GeneratedRegex("""\["(\w+)"\]\s*=\s*"([^"]+)",""")]
    private static partial Regex LaterColors();

    [GeneratedRegex("""\["([\w-]+)"\]\s*=\s*\(\d+,\s*"([\w-]+)",\s*new\((-?\d+), (-?\d+)\),\s*([\d.]+)f\)""")]
    private static partial Regex Head();
}
