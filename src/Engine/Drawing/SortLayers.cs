namespace Orvantis.Engine;

/// <summary>Layers of the world from back to front.</summary>
public static class SortLayers
{
    static string[] layers = [];

    public static void Define(params string[] backToFront)
    {
        layers = backToFront;
        foreach (var drawable in World.Drawables)
            drawable.Depth = DepthOf(drawable.SortLayer);
    }

    internal static int DepthOf(string layer) => Array.IndexOf(layers, layer) + 1;
    internal static void Reset() => layers = [];
}

/// <summary>Sorts everything below it as one picture.</summary>
public sealed class SortGroup : Component
{
    public string SortLayer { get; set; } = "";
    public int Order { get; set; }
}
