/*
 * Builds the skeleton data of a creature from two JSON trees and a drawing. Read makes the bones
 * first, then cuts the drawing into pictures, each in a slot of its own on a bone, and adds the
 * animations last. AddBone records where each bone rests in the drawing; Cuts and the slots look
 * this up, so all bones must exist before the first cut is made.
 */
using System.Numerics;
using System.Text.Json.Nodes;
using System.Xml.Linq;
using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Builds a creature: the parts of its drawing become bones, its body gives the animations.</summary>
sealed class CreatureFile(JsonNode body, JsonNode creature, FigureDrawing drawing)
{
    const float Unit = FigureFile.Unit;
    const string Figure = "figure";

    readonly SkeletonData data = new();
    readonly SkeletonSkin skin = new("default");
    readonly Dictionary<string, Vector2> pivots = [];

    public SkeletonData Read()
    {
        var origin = FigureFile.Pair(creature["origin"], new(160, 302));
        foreach (var part in body["parts"]!.AsArray())
            AddBone((string)part![0]!, part.AsArray().Count > 1 ? (string)part[1]! : null, origin);

        // The file's order is kept: what a part has in front of another stays in front.
        foreach (var (_, bone, cut) in Cuts().OrderBy(piece => piece.Order))
        {
            cut.MeasureAhead();
            // Count is the index of the slot that the next line adds, so this has to come before
            // it.
            skin.Set(data.SlotInfos.Count, Slot.AtRest, new(cut) { Pivot = pivots[bone], Unit = Unit });
            // The first slot of a bone bears its name, later ones a number too: a second picture
            // on "arm" with 5 slots present becomes "arm-5".
            data.SlotInfos.Add((data.SlotIndex(bone) < 0 ? bone : $"{bone}-{data.SlotInfos.Count}", data.BoneIndex(bone)));
        }
        data.SkinList.Add(skin);
        FigureFile.AddAnimations(data, body["animations"], Unit);
        return data;
    }

    void AddBone(string name, string? parent, Vector2 origin)
    {
        // Throws if the parent has not been read yet: the body must list parents before their
        // children.
        var above = parent == null ? origin : pivots[parent];
        // A pivot given in the creature's file goes before the one in the drawing; with neither,
        // the bone rests on its parent.
        var pivot = name == Figure ? origin
            : creature["cut"]?[name]?["pivot"] is { } given ? FigureFile.Pair(given)
            : drawing.Find(name) is { } part && FigureDrawing.PivotOf(part) is { } point ? new(point.X, point.Y)
            : above;
        pivots[name] = pivot;
        // Y grows downwards in the drawing and upwards in bones. With the parent at (160, 302) and
        // the pivot at (150, 262), the offset is (-10, 40) times Unit.
        data.BoneInfos.Add(new(name, parent == null ? -1 : data.BoneIndex(parent), new Vector2(pivot.X - above.X, above.Y - pivot.Y) * Unit));
    }

    IEnumerable<(float Order, string Bone, FigureCut Cut)> Cuts()
    {
        var parts = drawing.Parts;
        var cuts = creature["cut"]?.AsObject() ?? [];
        var taken = new HashSet<XElement>();
        foreach (var (bone, cut) in cuts)
        {
            var only = cut!["only"]!.AsArray().Select(child => (int)child!).ToArray();
            if ((string?)cut["from"] is { } group)
            {
                var element = drawing.Find(group)!;
                // Takes the whole group, so children that no cut lists get no picture from the
                // last loop.
                taken.Add(element);
                // Child 3 of the group at place 4 gets order 4.03, which puts it between parts 4
                // and 5.
                yield return (parts.IndexOf(element) + only[0] / 100f, bone, new(drawing, group, only, BoxOf(cut["box"])));
                continue;
            }
            foreach (var run in Runs(only))
                yield return (run[0], bone, new(drawing, null, run));
            taken.UnionWith(only.Select(i => parts[i]));
        }
        // Parts that no cut has taken go to the bone named like their id, or else to "figure",
        // which the body must therefore list.
        for (var i = 0; i < parts.Count; i++)
            if (!taken.Contains(parts[i]))
                yield return (i, parts[i].Attribute("id")?.Value is { } id && pivots.ContainsKey(id) ? id : Figure, new(drawing, null, [i]));
    }

    /// <summary>Children that follow each other are one picture; others have something between them.</summary>
    static IEnumerable<int[]> Runs(int[] children)
    {
        // Splits 2, 3, 4, 7 into 2, 3, 4 and 7, so that part 5 can still be drawn between them.
        for (var start = 0; start < children.Length;)
        {
            var end = start + 1;
            while (end < children.Length && children[end] == children[end - 1] + 1)
                end++;
            yield return children[start..end];
            start = end;
        }
    }

    static SKRect? BoxOf(JsonNode? box) => box == null ? null
        : SKRect.Create(FigureFile.Number(box[0]), FigureFile.Number(box[1]), FigureFile.Number(box[2]), FigureFile.Number(box[3]));
}
