using System.Text.RegularExpressions;

namespace Orvantis.Tables;

/// <summary>Every monster stands on its icon as it looks in the field.</summary>
public sealed partial class MonsterPictures : PictureList
{
    public override string Folder => "Monster";

    public override IEnumerable<(string Name, string Layers)> Make()
    {
        var looks = System.IO.File.ReadAllText(Path.Combine(Repository.Root, "src", "Game", "Presentation", "MonsterLook.cs"));
        foreach (Match look in Look().Matches(looks))
        {
            var figure = look.Groups[2].Value.Split(':', 2);
            var drawing = $"Rig/monsters/{figure[0]}{(figure.Length > 1 ? ":" + figure[1] : "")}";
            yield return (look.Groups[1].Value, drawing);
            yield return (look.Groups[1].Value + "_A", drawing);
        }
    }

    [GeneratedRegex("""\["(\w+)"\] = new\("([^"]+)",""")]
    private static partial Regex Look();
}
