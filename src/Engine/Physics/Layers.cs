namespace Orvantis.Engine;

/// <summary>Names for the 32 layers of scene objects; a mask has one bit for each.</summary>
public static class Layers
{
    static readonly string[] names = new string[32];

    /// <summary>For each layer the mask of those that it does not touch.</summary>
    static readonly int[] apart = new int[32];

    public static void Define(int layer, string name) => names[layer] = name;

    /// <summary>An unknown name is an error.</summary>
    public static int Of(string name)
    {
        var layer = Array.IndexOf(names, name);
        return layer >= 0 ? layer : throw new ArgumentException($"No layer is called \"{name}\"");
    }

    public static string NameOf(int layer) => names[layer] ?? "";

    public static int Mask(params string[] names)
    {
        var mask = 0;
        foreach (var name in names)
            mask |= 1 << Of(name);
        return mask;
    }

    /// <summary>All layers touch until told otherwise.</summary>
    public static void SetTouch(string one, string other, bool touch)
    {
        var (a, b) = (Of(one), Of(other));
        apart[a] = touch ? apart[a] & ~(1 << b) : apart[a] | 1 << b;
        apart[b] = touch ? apart[b] & ~(1 << a) : apart[b] | 1 << a;
    }

    internal static bool DoTouch(int a, int b) => (apart[a] & 1 << b) == 0;
    internal static bool IsIn(this SceneObject thing, int mask) => (mask & 1 << thing.Layer) != 0;
}
