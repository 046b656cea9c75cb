namespace Orvantis.Engine;

/// <summary>A program of the graphics card and the names of the values that it reads.</summary>
public sealed class Shader(string name, params string[] valueNames) : EngineObject
{
    /// <summary>Values that every shader sees.</summary>
    public static ShaderValues Globals { get; } = new();
    public override string Name { get; set; } = name;
    public IReadOnlyList<string> ValueNames { get; } = valueNames;

    /// <summary>How the standard programs lay its colour over the picture.</summary>
    internal ShadeMode Mode { get; } = Enum.TryParse<ShadeMode>(name, out var mode) ? mode : ShadeMode.Sprite;
}

internal enum ShadeMode : uint { Sprite, ColorAdd, Glow, Lit, Solid }

/// <summary>A shader with values; "Sprite", "ColorAdd" and the others are assets.</summary>
public sealed class Material(Shader shader) : EngineObject
{
    public override string Name { get; set; } = shader.Name;
    public Shader Shader { get; } = shader;
    public ShaderValues Values { get; } = new();

    /// <summary>Whether its shader reads a value of that name.</summary>
    public bool Has(string value) => Shader.ValueNames.Contains(value);

    /// <summary>Named "name(Clone)".</summary>
    public Material Copy()
    {
        var copy = new Material(Shader) { Name = Name + "(Clone)" };
        copy.Values.CopyFrom(Values);
        return copy;
    }
}

/// <summary>The materials that come with the engine; all read the same values, which travel with the corners.</summary>
static class StandardMaterials
{
    static readonly string[] values =
    [
        "_FlashColor", "_FlashAmount", "_GrayAmount", "_BlurX", "_BlurY", "_EffectAfterLit", "_Alpha", "_UseGhost",
        "_MinXUV", "_MaxXUV", "_MinYUV", "_MaxYUV",
        "_ShineLocation", "_ShineColor", "_ShineRotate", "_ShineWidth", "_ShineGlow", "_HologramBlend", "_HologramStripeColor",
    ];

    static readonly Dictionary<string, Material> all = new[] { "Sprite", "ColorAdd", "Lit", "Glow", "Solid" }.ToDictionary(name => name,
        name => new Material(new Shader(name, values)));

    public static Material Sprite { get; } = all["Sprite"];

    public static Material? Find(string name) => all.GetValueOrDefault(name);
}
