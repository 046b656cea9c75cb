/*
 * Finds the control to go to from another one in a given direction. Neighbour weighs the usable
 * controls in the shared list by their centers on the screen and keeps the cheapest; an object
 * without a UiRect counts as standing at 0, 0.
 */
using System.Numerics;

namespace Orvantis.Engine;

public enum Side { Left, Right, Up, Down }

public abstract partial class Control
{
    /// <summary>The nearest control on that side, or null.</summary>
    public Control? Neighbour(Side side)
    {
        var towards = side switch
        {
            Side.Left => -Vector2.UnitX,
            Side.Right => Vector2.UnitX,
            Side.Up => Vector2.UnitY,
            _ => -Vector2.UnitY,
        };
        var from = Center;
        var (best, bestCost) = ((Control?)null, float.MaxValue);
        foreach (var other in all)
        {
            if (ReferenceEquals(other, this) || !other.IsUsable)
                continue;

            var way = other.Center - from;
            var ahead = Vector2.Dot(way, towards);
            if (ahead <= 1)
                continue;

            // What stands aside counts double, so that rows and columns are kept.
            var cost = ahead + 2 * (way - ahead * towards).Length();
            // 100 ahead and 30 aside costs 160, so a control 150 straight ahead wins. At equal
            // cost the one that joined earlier stays.
            if (cost < bestCost)
                (best, bestCost) = (other, cost);
        }
        return best;
    }

    Vector2 Center => SceneObject.UiRect?.CenterOnScreen() ?? default;
}
