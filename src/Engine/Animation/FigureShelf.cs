/*
 * Builds a figure's SkeletonData from the files of one folder. Load cuts the name at its first
 * colon, tries a skeleton file of that name, and then looks for an entry in the common creature
 * file. Drawings and the creature file are kept after their first use, while the skeleton data is
 * built anew by each Load.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Engine;

/// <summary>Finds figures by name: "hero", "slime", or "slime:FFE6F2 FF8FBE" with colours of its own.</summary>
sealed class FigureShelf(string folder)
{
    const string Creatures = "monsters.motion.json";

    public string Folder => folder;

    /// <summary>
    /// Figures with the same file and colours share one drawing, so a part dropped from it is gone
    /// for all of them.
    /// </summary>
    readonly Dictionary<(string File, string Colors), FigureDrawing> drawings = [];
    JsonNode? creatures;

    /// <summary>Null when nobody drew it.</summary>
    public SkeletonData? Load(string name)
    {
        var parts = name.Split(':', 2);
        var colors = parts.Length > 1 ? parts[1] : "";
        // Colours after the colon reach only creatures; a figure with its own skeleton file keeps
        // the swaps of its skins.
        var data = LoadSkeleton(parts[0], "", "") ?? LoadCreature(parts[0], colors);
        if (data is not null)
            data.Name = name;
        return data;
    }

    SkeletonData? LoadSkeleton(string name, string recolored, string colors)
    {
        var file = Path.Combine(folder, name + ".skeleton.json");
        // The creature's own art takes the creature's colours in place of the skin's swap; other
        // drawings keep the swap.
        return File.Exists(file)
            ? new SkeletonFile(Parse(file), (drawing, swap) => Drawing(drawing, drawing == recolored ? colors : swap)).Read()
            : null;
    }

    SkeletonData? LoadCreature(string name, string colors)
    {
        creatures ??= Parse(Path.Combine(folder, Creatures));
        if (creatures["monsters"]![name] is not { } creature)
            return null;

        var body = creatures["bodies"]![(string)creature["body"]!]!;
        var art = (string)creature["art"]!;
        if ((string?)body["skeleton"] is not { } skeleton)
        {
            var figure = new CreatureFile(body, creature, Drawing(art, colors)).Read();
            FigureFile.AddNames(figure, creatures["also"]);
            return figure;
        }

        // The body's animations come last and replace those of the same name, but other names
        // given by the skeleton file still lead to the motions they were bound to.
        var human = LoadSkeleton(skeleton, art, colors)!;
        human.FirstSkin = human.FindSkin((string)body["skin"]!);
        FigureFile.AddAnimations(human, body["animations"], FigureFile.Unit);
        return human;
    }

    static JsonNode Parse(string file) => JsonNode.Parse(File.ReadAllText(file))!;

    FigureDrawing Drawing(string file, string colors)
    {
        if (drawings.TryGetValue((file, colors), out var drawing))
            return drawing;

        return drawings[(file, colors)] = FigureDrawing.Open(Path.Combine(folder, file), colors);
    }
}
