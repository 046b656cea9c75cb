/*
 * Moves an object to random spots in a box or circle until one is free of obstacles. Both public
 * methods only supply the draw; TryPlaces does the moving and testing.
 */
namespace Orvantis.Game;

// Free spots near a point.
public partial class LevelManager
{
    const int MostTries = 5;
    const float Foot = 0.2f;

    public static Vector3 PlaceObjectInBox(SceneObject obj, Vector3 placePos, Vector2 boxOffset) =>
        TryPlaces(obj, placePos, () => new((Chance.Range(0f, 1) - 0.5f) * boxOffset.X, (Chance.Range(0f, 1) - 0.5f) * boxOffset.Y));

    public static Vector3 PlaceObjectInRadius(SceneObject obj, Vector3 placePos, float radius) => TryPlaces(obj, placePos, () =>
    {
        // The distance is drawn evenly, not the area, so spots crowd towards the centre.
        var (away, angle) = (Chance.Range(0f, 1) * radius, Chance.Range(0f, 2 * MathF.PI));
        return new(away * MathF.Cos(angle), away * MathF.Sin(angle));
    });

    /// <summary>After the last try it stays, whatever is there.</summary>
    static Vector3 TryPlaces(SceneObject obj, Vector3 around, Func<Vector2> draw)
    {
        for (var i = 0; i < MostTries; i++)
        {
            obj.Position = around + draw().AtZ();
            // The box starts 0.2 to the right and sweeps 0.2 left, ending on the drawn spot.
            if (!Physics.MoveBox(obj.Position.XY() + new Vector2(Foot, 0), new(Foot), -Vector2.UnitX, Foot, BattleLayers.ObstaclesMask, out _))
                break;
        }
        return obj.Position;
    }
}
