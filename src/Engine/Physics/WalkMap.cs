using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Where feet can go: the ground of a map without its obstacles.</summary>
public static class WalkMap
{
    internal static WalkGrid? Grid { get; private set; }

    /// <summary>Ground and obstacles are the colliders below the map on these layers; replaces the last one.</summary>
    public static void Build(SceneObject map, int groundMask, int obstacleMask, float bodyRadius = 0.3f)
    {
        var colliders = map.GetAllBelow<Collider>(activeOnly: true).Where(collider => collider.Enabled).ToList();
        Grid = WalkGrid.Draw(
            colliders.FindAll(collider => collider.SceneObject.IsIn(groundMask)),
            colliders.FindAll(collider => collider.SceneObject.IsIn(obstacleMask)),
            bodyRadius);
    }

    /// <summary>The nearest walkable point; false and the point itself when none lies within reach.</summary>
    public static bool Nearest(Vector3 point, float within, out Vector3 walkable)
    {
        var found = Grid?.Nearest(point.XY(), within);
        walkable = found?.AtZ(point.Z) ?? point;
        return found != null;
    }

    internal static void Clear() => Grid = null;
}
