/*
 * Builds one SkeletonData from a skeleton's JSON. Read goes from bones to slots to skins to
 * animations to their other names, because each step looks up indexes or objects that earlier ones
 * have added. Pictures become FigureCuts of drawings that the draw function supplies for a file
 * name and a colour swap. All goes into one data object, so an instance is good for a single Read.
 */
using System.Numerics;
using System.Text.Json.Nodes;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Reads a skeleton with costumes: the hero and every human.</summary>
sealed class SkeletonFile(JsonNode json, Func<string, string, FigureDrawing> draw)
{
    readonly float unit = FigureFile.Number(json["unit"]);
    readonly SkeletonData data = new();

    public SkeletonData Read()
    {
        foreach (var bone in json["bones"]!.AsArray())
            AddBone(bone!);
        foreach (var slot in json["slots"]!.AsArray())
            data.SlotInfos.Add(((string)slot![0]!, data.BoneIndex((string)slot[1]!)));
        foreach (var (name, slots) in json["skins"]!.AsObject())
            data.SkinList.Add(ReadSkin(name, slots!.AsObject()));

        FigureFile.AddAnimations(data, json["animations"], unit);
        FigureFile.AddNames(data, json["also"]);

        data.HatSlot = data.SlotIndex("Hat");
        data.FaceSlot = data.SlotIndex("Head_1");
        // A skin put together from those the file lists as worn; it is not added to SkinList, and
        // each listed name must be a skin read above.
        data.FirstSkin = new("worn");
        foreach (var name in json["worn"]!.AsArray())
            data.FirstSkin.Add(data.FindSkin((string)name!)!);
        return data;
    }

    /// <summary>
    /// BoneIndex sees only the bones read so far, so a parent or a foot to reach must stand earlier
    /// in the file; otherwise the index is -1, which means no parent or no reach. This also gives
    /// Skeleton the order it needs.
    /// </summary>
    void AddBone(JsonNode bone) => data.BoneInfos.Add(new(
        (string)bone["name"]!, bone["parent"] is { } parent ? data.BoneIndex((string)parent!) : -1, FigureFile.Pair(bone["at"]) * unit)
    {
        Turn = FigureFile.Number(bone["rotate"]),
        Scale = FigureFile.Pair(bone["scale"], Vector2.One),
        IsLower = (string?)bone["half"] == "lower",
        IsUpright = bone["upright"] != null,
        Reach = bone["reach"] is { } foot ? data.BoneIndex((string)foot!) : -1,
    });

    /// <summary>A skin is its own pictures, or those "like" another one with some colours swapped and some pictures of its own.</summary>
    SkeletonSkin ReadSkin(string name, JsonObject slots)
    {
        var swap = (string?)slots["swap"] ?? "";
        // Taken from the JSON and not from the finished skin, so that its pictures are cut again
        // with this skin's colours. The model may hold nothing but slots, since its entries are
        // not filtered and AsObject throws on a text such as "swap".
        var model = (string?)slots["like"] is { } like ? json["skins"]![like]!.AsObject() : [];
        var skin = new SkeletonSkin(name);
        // The skin's own pictures are set after the model's; a null picture is set as null rather
        // than left out.
        foreach (var (slot, pictures) in model.Concat(slots.Where(static slot => slot.Value is JsonObject)))
            foreach (var (attachment, picture) in pictures!.AsObject())
                skin.Set(data.SlotIndex(slot), attachment, picture == null ? null : ReadPicture(slot, picture, swap));
        return skin;
    }

    Attachment ReadPicture(string slot, JsonNode picture, string swap)
    {
        // Slots listed here get a second cut of the same picture, clipped along the hat's line,
        // beside the whole one.
        var hat = json["underHat"]!;
        return hat["slots"]!.AsArray().Any(name => (string)name! == slot)
            ? Make([.. hat["line"]!.AsArray().Select(point => new SKPoint(FigureFile.Number(point![0]), FigureFile.Number(point[1])))])
            : Make(null);

        Attachment Make(SKPoint[]? line) => new(Cut(picture, null, swap))
        {
            At = FigureFile.Pair(picture["at"]) * unit,
            Turn = FigureFile.Number(picture["turn"]),
            IsMirrored = picture["mirror"] != null,
            Unit = unit,
            UnderHat = line == null ? null : new(Cut(picture, line, swap))
            {
                At = FigureFile.Pair(picture["at"]) * unit,
                Unit = unit,
            },
        };
    }

    FigureCut Cut(JsonNode picture, SKPoint[]? hatLine, string swap)
    {
        // Written as file#group, and the group is required. The box stays in the drawing's units,
        // and because it is given the cut never has to measure its ink.
        var from = ((string)picture["from"]!).Split('#');
        var (x, y, width, height) = BoxOf(picture["box"]!);
        var only = picture["only"]?.AsArray().Select(child => (int)child!).ToArray();
        return new(draw(from[0], swap), from[1], only, SKRect.Create(x, y, width, height)) { HatLine = hatLine };
    }

    static (float, float, float, float) BoxOf(JsonNode box) =>
        (FigureFile.Number(box[0]), FigureFile.Number(box[1]), FigureFile.Number(box[2]), FigureFile.Number(box[3]));
}
