/*
 * Keeps the list of solids and answers which of them a sphere or a box touches. A query runs
 * through the list in order, filters by layer mask and writes its hits into the caller's array.
 */
using System.Numerics;

namespace Orvantis.Engine;

public static partial class Physics
{
    static readonly List<Solid> solids = [];

    internal static void Add(Solid solid) => solids.Add(solid);
    internal static void Remove(Solid solid) => solids.Remove(solid);

    /// <summary>Solids of the action layer, up to the length of the array; answers their number.</summary>
    public static int OverlapSphere(Vector3 center, float radius, int mask, Solid[] found)
    {
        // Entries from the returned number on keep their old content, so callers must not read
        // past it.
        var count = 0;
        foreach (var solid in solids)
            if (count < found.Length && solid.SceneObject.IsIn(mask) && solid.Touches(center, radius))
                found[count++] = solid;
        return count;
    }

    public static int OverlapBox(Box box, int mask, Solid[] found)
    {
        var count = 0;
        foreach (var solid in solids)
            if (count < found.Length && solid.SceneObject.IsIn(mask) && solid.Touches(box))
                found[count++] = solid;
        return count;
    }
}
