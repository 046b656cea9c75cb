/*
 * Writes the icon recipe of each product that the shop shows. Make gathers the recipes of
 * currencies, skills, items and costumes by name and looks up the product's first prize among
 * them. For a set of three or more prizes it lays a small picture over a treasure box instead.
 */
using System.Text.RegularExpressions;

namespace Orvantis.Tables;

/// <summary>A product shows what it mainly gives; larger sets have a box behind it, the dearer the finer.</summary>
public sealed partial class ShopPictures : PictureList
{
    const int SetSize = 3;
    const string OfChapter = "package_chapter";

    /// <summary>From these prices on a box is of the next rank.</summary>
    static readonly int[] ranks = [400, 900, 1500, 2500, 4000];

    static readonly Dictionary<string, string> services = new()
    {
        [Products.MissionPass] = "Icons/ticket-pass",
        ["membership"] = "Icons/card-regular",
        ["gold_damageMeter"] = "Icons/meter-damage",
        ["etc_speed2x"] = "Icons/clock-double",
    };

    public override string Folder => "UI/ShopIcon";

    public override IEnumerable<(string Name, string Layers)> Make()
    {
        // Read from the saved list, which must therefore be written before this runs.
        var currencies = System.IO.File.ReadLines(Path.Combine(Repository.Root, "content", "UI", "Icon", "recipes.txt"))
            .Select(line => line.Split(" = ")).ToDictionary(parts => parts[0], parts => parts[1]);
        // Leads from a prize type to the name of its icon. It reads source code as text, so the
        // entries there must keep the form that Currency matches.
        var icons = Currency().Matches(System.IO.File.ReadAllText(Path.Combine(Repository.Root, "src", "Game", "Screens", "Rewards", "TextReward.cs")))
            .ToDictionary(match => match.Groups[1].Value, match => match.Groups[2].Value);
        var skills = new SkillPictures().Make().ToDictionary(picture => picture.Name, picture => picture.Layers);
        var items = new EquipmentPictures().Make().ToDictionary(picture => picture.Name, picture => picture.Layers);
        var costumes = new CostumePictures().Make().ToDictionary(picture => picture.Name, picture => picture.Layers);

        foreach (var product in Products.All)
        {
            if (product is not { Tab: not "none", IsHidden: false, Prizes: [var prize, ..] })
                continue;

            var picture = prize.Type switch
            {
                "etc" => services[prize.Id],
                "skill" => skills[prize.Id],
                "costume" => costumes[prize.Id],
                "equipment" => items[prize.Id],
                _ => currencies[icons[prize.Type]],
            };
            if (product.Prizes.Length >= SetSize)
            {
                // package_chapter3 shows the sign of chapter 3 and not its prize; only a number
                // may follow the prefix.
                var sign = product.Id.StartsWith(OfChapter)
                    ? Placed(EquipmentPictures.SignOf(int.Parse(product.Id[OfChapter.Length..])), "36,34,94,94")
                    : Placed(picture, "50,48,78,78");
                // A price of 900 reaches two limits and gives rank 2. A picture with a frame of
                // its own, such as a costume, can't be placed, so its box stands alone.
                picture = EquipmentPictures.Box(ranks.Count(price => product.Prices[0] >= price)) + (sign is null ? "" : " + " + sign);
            }
            yield return (product.Id, picture);
        }
    }

    [GeneratedRegex("""\[Type\.(\w+)\] = "UI/Icon/(\w+)""")]
    private static partial Regex Currency();
}
