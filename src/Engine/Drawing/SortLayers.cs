namespace Orvantis.Engine;

/// <summary>Layers of the world from back to front.</summary>
public static class SortLayers
{
    static string[] layers = [];

    public static void Define(params string[] backToFront) => layers = backToFront;

    /// <summary>Names that nobody defined lie at the back.</summary>
    internal static int PlaceOf(string name) => Array.IndexOf(layers, name);
}

/// <summary>Sorts everything below it as one picture.</summary>
public sealed class SortGroup : Component
{
    public string SortLayer { get; set; } = "";
    public int Order { get; set; }
}
