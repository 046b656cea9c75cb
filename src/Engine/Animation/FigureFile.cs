/*
 * Turns the JSON of figure files into motions and puts them into a SkeletonData. Bones and slots
 * must already be in that data when AddAnimations runs, because their names become indexes here
 * and a name not found is skipped without a word. AddNames comes after it, since it can only point
 * at motions that have been added. Times stay in seconds; only moves and paces are multiplied by
 * the unit.
 */
using System.Numerics;
using System.Text.Json.Nodes;

namespace Orvantis.Engine;

/// <summary>Reads animations and small values of figure files.</summary>
static class FigureFile
{
    /// <summary>World units in a unit of a drawing, unless the file tells its own.</summary>
    public const float Unit = 0.0075f;

    public static float Number(JsonNode? node, float otherwise = 0) => node == null ? otherwise : (float)node.GetValue<double>();
    public static Vector2 Pair(JsonNode? node, Vector2 otherwise = default) => node == null ? otherwise : new(Number(node[0]), Number(node[1]));

    /// <summary>Lengths are multiplied by unit; names of bones and slots that the figure lacks are passed over.</summary>
    public static void AddAnimations(SkeletonData data, JsonNode? animations, float unit)
    {
        foreach (var (name, node) in animations?.AsObject() ?? [])
            data.Add(name, ReadMotion(data, name, node!, unit));
    }

    /// <summary>Other names for its animations.</summary>
    public static void AddNames(SkeletonData data, JsonNode? also)
    {
        // The new name leads to the same FigureMotion object, whose own Name stays as it was, so
        // Blend and Walks still follow the first name. Names are added in file order, so one may
        // refer to another that stands before it.
        foreach (var (name, of) in also?.AsObject() ?? [])
            if (data.Find((string)of!) is { } motion)
                data.Add(name, motion);
    }

    static FigureMotion ReadMotion(SkeletonData data, string name, JsonNode node, float unit)
    {
        var motion = new FigureMotion
        {
            Name = name,
            Length = Number(node["length"]),
            Loops = node["loop"]?.GetValue<bool>() ?? false,
            Pace = Number(node["pace"]) * unit,
        };
        // Channels of a bone that the figure lacks are not even read, so a wrong channel name
        // raises an exception only where the bone exists.
        foreach (var (bone, channels) in node["bones"]?.AsObject() ?? [])
            if (data.BoneIndex(bone) is >= 0 and var index)
                foreach (var (channel, keys) in channels!.AsObject())
                    motion.Bones.Add((index, ChannelOf(channel), ReadKeys(keys!.AsArray(), channel == "translate" ? unit : 1, motion)));

        foreach (var (slot, channels) in node["slots"]?.AsObject() ?? [])
            if (data.SlotIndex(slot) is >= 0 and var index)
            {
                if (channels!["attachment"] is JsonArray names)
                    motion.Attachments.Add((index, [.. names.Select(key => (Number(key![0]), (string)key[1]!))]));
                if (channels["colour"] is JsonArray colors)
                    motion.Colors.Add((index, [.. colors.Select(key => (Number(key![0]), Color.Hex((string)key[1]!)))]));
            }

        foreach (var moment in node["events"]?.AsArray() ?? [])
            motion.Events.Add((Number(moment![0]), (string)moment[1]!));
        return motion;
    }

    static BoneChannel ChannelOf(string name) => name switch
    {
        "rotate" => BoneChannel.Turn,
        "translate" => BoneChannel.Move,
        "scale" => BoneChannel.Scale,
        "shear" => BoneChannel.Shear,
        _ => throw new FormatException($"Bones have no \"{name}\""),
    };

    /// <summary>
    /// A key is its time, one or two values and perhaps a word that names the Arrival in any case;
    /// an unknown word makes Enum.Parse throw.
    /// </summary>
    static KeyLine ReadKeys(JsonArray keys, float unit, FigureMotion motion) => new(
        [.. keys.Select(key =>
        {
            var values = key!.AsArray();
            var arrival = values[^1]!.GetValueKind() == System.Text.Json.JsonValueKind.String ? (string)values[^1]! : "flow";
            // Counts the values along with neither time nor word: [0.5, 30] gives 1, so Y becomes
            // 0, and [0.5, 4, 6, "in"] gives 2.
            var count = values.Count - (arrival == "flow" ? 1 : 2);
            return (Number(values[0]), new Vector2(Number(values[1]), count > 1 ? Number(values[2]) : 0) * unit,
                Enum.Parse<Arrival>(arrival, ignoreCase: true));
        })],
        motion.Length, motion.Loops);
}
