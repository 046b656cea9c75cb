using System.Text.Json.Nodes;

namespace Orvantis.Tables;

/// <summary>A costume's icon is the piece itself, cut from the drawing that the hero wears.</summary>
public sealed class CostumePictures : PictureList
{
    static readonly string[] heroParts =
    [
        "balloon-string", "balloon", "hair-back", "arm-far", "weapon-glow", "weapon", "hand-far", "leg-far", "foot-far",
        "leg-near", "foot-near", "waist", "body", "head", "face", "hair", "accessory", "arm-near", "hand-near",
    ];

    public override string Folder => "Costume";

    public override IEnumerable<(string Name, string Layers)> Make()
    {
        var skins = JsonNode.Parse(System.IO.File.ReadAllText(Path.Combine(Repository.Root, "content", "Rig", "hero.skeleton.json")))!["skins"]!.AsObject();
        foreach (var (name, skin) in skins)
        {
            if (name is "default" or "Outlaw")
                continue;

            var swap = (string?)skin!["swap"];
            var worn = (string?)skin["like"] is { } model ? skins[model]! : skin;
            yield return (name, Layer(worn.AsObject()) + (swap is null ? "" : ":" + swap));
        }
    }

    static string Layer(JsonObject skin)
    {
        var pictures = skin.Where(slot => !slot.Key.StartsWith("Balloon_line")).Select(slot => slot.Value!["skin"]!).ToList();
        var (file, _) = Split(pictures[0]);
        var groups = pictures.Select(picture => Split(picture).Group).ToHashSet();
        var left = file == "hero.svg" ? "~" + string.Join(',', heroParts.Where(part => !groups.Contains(part))) : "";

        var boxes = pictures.Select(picture => picture["box"]!.AsArray().Select(side => (float)side!).ToArray()).ToList();
        var (x, y) = (boxes.Min(box => box[0]), boxes.Min(box => box[1]));
        var (width, height) = (boxes.Max(box => box[0] + box[2]) - x, boxes.Max(box => box[1] + box[3]) - y);
        var side = Math.Max(width, height) + 8;
        return FormattableString.Invariant($"Rig/{Path.ChangeExtension(file, null)}{left}@{x + (width - side) / 2},{y + (height - side) / 2},{side},{side}");
    }

    static (string File, string Group) Split(JsonNode picture) => ((string)picture["from"]!).Split('#') is [var file, var group] ? (file, group) : default;
}
