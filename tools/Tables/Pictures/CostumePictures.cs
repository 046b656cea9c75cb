/*
 * Writes the icon recipe of each costume from the hero's rig. Make collects the pictures of a
 * skin, drops the slots that an icon leaves out and sorts the rest into the rig's drawing order.
 * Layers joins them into one recipe, with Split to find the file and group of each picture and
 * Left to hide the unused groups of the hero's drawing.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Tables;

/// <summary>
/// A costume's icon is the piece itself, cut from the drawing that the hero wears: clothes without his hands and legs, of two wings the near one.
/// </summary>
public sealed class CostumePictures : PictureList
{
    static readonly string[] heroParts =
    [
        "balloon-string", "balloon", "hair-back", "arm-far", "weapon-glow", "weapon", "hand-far", "leg-far", "foot-far",
        "leg-near", "foot-near", "waist", "body", "head", "face", "hair", "accessory", "arm-near", "hand-near",
    ];

    static readonly string[] left = ["Balloon_line", "Wing_L", "Hand", "Leg", "Foot"];

    public override string Folder => "Costume";

    public override IEnumerable<(string Name, string Layers)> Make()
    {
        var rig = JsonNode.Parse(System.IO.File.ReadAllText(Path.Combine(Repository.Root, "content", "Rig", "hero.skeleton.json")))!;
        var skins = rig["skins"]!.AsObject();
        var order = rig["slots"]!.AsArray().Select(slot => (string)slot![0]!).ToList();
        foreach (var (name, skin) in skins)
        {
            if (name is "default" or "Outlaw")
                continue;

            // The model's pictures come first and the skin's own replace them slot by slot; values
            // that are not objects, such as like and swap, are no slots.
            var pictures = ((string?)skin!["like"] is { } model ? skins[model]!.AsObject() : []).ToDictionary();
            foreach (var (slot, picture) in skin.AsObject().Where(slot => slot.Value is JsonObject))
                pictures[slot] = picture;
            yield return (name, Layers(pictures.Where(slot => !left.Any(slot.Key.StartsWith))
                .OrderBy(slot => order.IndexOf(slot.Key)).Select(slot => slot.Value!["skin"]!).ToList(), (string?)skin["swap"])
                + (pictures.ContainsKey("Body") ? " + Rig/parts/cloth-neck" : ""));
        }
    }

    /// <summary>From back to front; what follows each other in one file is one layer, and the first one frames them all.</summary>
    static string Layers(List<JsonNode> pictures, string? swap)
    {
        // Only neighbours are joined: files A, A, B, A give three layers, since moving the last A
        // down to the first would change what covers what.
        var layers = new List<(string File, HashSet<string> Groups)>();
        foreach (var (file, group) in pictures.Select(Split))
        {
            if (layers.Count == 0 || layers[^1].File != file)
                layers.Add((file, []));
            layers[^1].Groups.Add(group);
        }

        var boxes = pictures.Select(picture => picture["box"]!.AsArray().Select(side => (float)side!).ToArray()).ToList();
        var (x, y) = (boxes.Min(box => box[0]), boxes.Min(box => box[1]));
        var (width, height) = (boxes.Max(box => box[0] + box[2]) - x, boxes.Max(box => box[1] + box[3]) - y);
        var side = Math.Max(width, height) + 8;
        var frame = FormattableString.Invariant($"@{x + (width - side) / 2},{y + (height - side) / 2},{side},{side}");
        return string.Join(" + ", layers.Select((layer, i) =>
            $"Rig/{Path.ChangeExtension(layer.File, null)}{Left(layer)}{(i == 0 ? frame : "")}{(swap is null ? "" : ":" + swap)}"));
    }

    /// <summary>
    /// Groups after the ~ are hidden, so one that heroParts lacks can't be hidden here.
    /// </summary>
    static string Left((string File, HashSet<string> Groups) layer) =>
        layer.File == "hero.svg" ? "~" + string.Join(',', heroParts.Where(part => !layer.Groups.Contains(part))) : "";

    static (string File, string Group) Split(JsonNode picture) => ((string)picture["from"]!).Split('#') is [var file, var group] ? (file, group) : default;
}
