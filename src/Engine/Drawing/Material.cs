namespace Orvantis.Engine;

/// <summary>A program of the graphics card and the names of the values that it reads.</summary>
public sealed class Shader(string name, params string[] valueNames) : EngineObject
{
    /// <summary>Values that every shader sees.</summary>
    public static ShaderValues Globals { get; } = new();
    public override string Name { get; set; } = name;
    public IReadOnlyList<string> ValueNames { get; } = valueNames;
}

/// <summary>A shader with values; "Sprite", "ColorAdd" and the others are assets.</summary>
public sealed class Material(Shader shader) : EngineObject
{
    static readonly string[] effects =
    [
        "_FlashColor", "_FlashAmount", "_GrayAmount", "_BlurX", "_BlurY", "_EffectAfterLit", "_Alpha", "_UseGhost",
        "_ShineLocation", "_ShineColor", "_ShineRotate", "_ShineWidth", "_ShineGlow", "_MinXUV", "_MaxXUV", "_MinYUV", "_MaxYUV",
        "_HologramAmount", "_HologramColor",
    ];

    /// <summary>Multiplies the colour of a drawable.</summary>
    internal static readonly Material Plain = Standard("Sprite");

    static readonly Dictionary<string, Material> known = new()
    {
        ["Sprite"] = Plain,
        ["ColorAdd"] = Standard("ColorAdd"),
        ["Lit"] = Standard("Lit"),
        ["Glow"] = Standard("Glow"),
    };

    public Shader Shader { get; } = shader;
    public ShaderValues Values { get; private init; } = new();

    /// <summary>Whether its shader reads a value of that name.</summary>
    public bool Has(string value) => Shader.ValueNames.Contains(value);

    /// <summary>Named "name(Clone)".</summary>
    public Material Copy()
    {
        var copy = new Material(Shader) { Name = Name + "(Clone)" };
        copy.Values.TakeFrom(Values);
        return copy;
    }

    internal static Material? Find(string name) => known.GetValueOrDefault(name);

    internal static void ResetAll()
    {
        foreach (var material in known.Values)
            material.Values.Clear();
        Shader.Globals.Clear();
    }

    static Material Standard(string name) => new(new(name, effects)) { Name = name };
}
