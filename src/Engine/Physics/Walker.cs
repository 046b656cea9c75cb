using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Finds ways for its object from where it stands; moves nothing.</summary>
public sealed class Walker : Component
{
    /// <summary>A crowd may push its object that far off the ground.</summary>
    const float Strayed = 1;

    public bool IsOnMap => WalkMap.Grid?.Nearest(Position.XY(), Strayed) != null;

    /// <summary>Refills the list: first the start, last the goal or the nearest point to it; false leaves it empty.</summary>
    public bool FindWay(Vector3 goal, List<Vector3> corners)
    {
        corners.Clear();
        var start = Position.XY();
        if (WalkMap.Grid is not { } grid || grid.Nearest(start, Strayed) is not { } ground)
            return false;

        grid.FindWay(ground, goal.XY(), corners);
        corners[0] = start.AtZ();
        return true;
    }
}
