namespace Orvantis.Game;

/// <summary>The points "Path1", "Path2" and so on below a named child of the current map; looked up once a map.</summary>
sealed class AiRoute
{
    SceneObject? map;
    string name = "";

    public List<SceneObject> Points { get; } = [];

    /// <summary>Answers whether there are points; a new map brings new ones.</summary>
    public bool Look(string route)
    {
        if (AiGround.Map is not { } current)
            return false;

        if (!ReferenceEquals(map, current) || name != route)
        {
            (map, name) = (current, route);
            Points.Clear();
            var parent = current.Find(route);
            for (var i = 1; parent?.Find($"Path{i}") is { } point; i++)
                Points.Add(point);
        }
        return Points.Count > 0;
    }
}
