using System.Text.RegularExpressions;

namespace Orvantis.Tables;

/// <summary>A product shows what it mainly gives; larger sets come in a box, the dearer the finer.</summary>
public sealed partial class ShopPictures : PictureList
{
    const int SetSize = 3;

    /// <summary>From these prices on a box is of the next rank.</summary>
    static readonly int[] ranks = [400, 900, 1500, 2500, 4000];

    public override string Folder => "UI/ShopIcon";

    public override IEnumerable<(string Name, string Layers)> Make()
    {
        var currencies = System.IO.File.ReadLines(Path.Combine(Repository.Root, "content", "UI", "Icon", "recipes.txt"))
            .Select(line => line.Split(" = ")).ToDictionary(parts => parts[0], parts => parts[1]);
        var icons = Currency().Matches(System.IO.File.ReadAllText(Path.Combine(Repository.Root, "src", "Game", "Screens", "Quests", "TextReward.cs")))
            .ToDictionary(match => match.Groups[1].Value, match => match.Groups[2].Value);
        var skills = new SkillPictures().Make().ToDictionary(picture => picture.Name, picture => picture.Layers);
        var items = new EquipmentPictures().Make().ToDictionary(picture => picture.Name, picture => picture.Layers);
        var costumes = new CostumePictures().Make().ToDictionary(picture => picture.Name, picture => picture.Layers);

        foreach (var product in Products.All)
            if (product is { Tab: not "none", IsHidden: false, Prizes: [var prize, ..] })
                yield return (product.Id, product.Prizes.Length >= SetSize ? EquipmentPictures.Box(ranks.Count(price => product.Prices[0] >= price)) : prize.Type switch
                {
                    "skill" => skills[prize.Id],
                    "costume" => costumes[prize.Id],
                    "equipment" => items[prize.Id],
                    _ => currencies[icons[prize.Type]],
                });
    }

    [GeneratedRegex("""\[Type\.(\w+)\] = "UI/Icon/(\w+)""")]
    private static partial Regex Currency();
}
