using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Named values, whole numbers and switches as floats; a missing one reads as 0, clear or null.</summary>
public sealed class ShaderValues : IOwnedState
{
    Dictionary<string, Vector4>? numbers;
    Dictionary<string, Texture?>? textures;

    /// <summary>Grows with every change, so that a batch need not look again.</summary>
    internal int Changes { get; private set; }
    internal bool IsEmpty => numbers is not { Count: > 0 } && textures is not { Count: > 0 };

    public float GetFloat(string name) => GetVector(name).X;
    public Vector4 GetVector(string name) => numbers?.GetValueOrDefault(name) ?? default;
    public Color GetColor(string name) => GetVector(name) is var v ? new(v.X, v.Y, v.Z, v.W) : default;
    public Texture? GetTexture(string name) => textures?.GetValueOrDefault(name);
    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));
    public void Set(string name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));

    public void Set(string name, Vector4 value)
    {
        (numbers ??= [])[name] = value;
        Changes++;
    }

    public void Set(string name, Texture? value)
    {
        (textures ??= [])[name] = value;
        Changes++;
    }

    public void Clear()
    {
        numbers?.Clear();
        textures?.Clear();
        Changes++;
    }

    internal bool Has(string name) => numbers?.ContainsKey(name) == true;

    internal void CopyFrom(ShaderValues other)
    {
        numbers = other.numbers == null ? null : new(other.numbers);
        textures = other.textures == null ? null : new(other.textures);
        Changes++;
    }
}
