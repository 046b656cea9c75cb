/*
 * Keeps named vectors in two parallel arrays that are searched in order, and textures in a
 * dictionary made when the first is set. Floats and colours become vectors on the way in, so a
 * name holds one value whichever overload wrote it. Changes raise Version, which lets a reader
 * compare a number instead of the contents.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Named values, whole numbers and switches as floats; a missing one reads as 0, clear or null.</summary>
public sealed class ShaderValues : IOwnedState
{
    /// <summary>
    /// The name at an index belongs to the value at the same index, and only entries below count
    /// are valid.
    /// </summary>
    string[] names = [];
    Vector4[] values = [];
    Dictionary<string, Texture>? textures;
    int count;

    /// <summary>Another number after each change.</summary>
    internal int Version { get; private set; }

    internal bool IsEmpty => count == 0 && textures is null;

    public float GetFloat(string name) => GetVector(name).X;
    public Vector4 GetVector(string name) => Find(name) is >= 0 and var index ? values[index] : default;
    public Color GetColor(string name) => GetVector(name) is var value ? new(value.X, value.Y, value.Z, value.W) : default;
    public Texture? GetTexture(string name) => textures?.GetValueOrDefault(name);

    public void Set(string name, float value) => Set(name, new Vector4(value, 0, 0, 0));
    public void Set(string name, Color value) => Set(name, new Vector4(value.R, value.G, value.B, value.A));

    public void Set(string name, Vector4 value)
    {
        // A new name is stored even if its value is zero, so Has finds it; an equal value under a
        // known name leaves Version alone.
        var index = Find(name);
        if (index < 0)
        {
            if (count == names.Length)
            {
                // Room grows from 0 to 4, 8, 16; both arrays must keep the same length.
                Array.Resize(ref names, Math.Max(4, count * 2));
                Array.Resize(ref values, names.Length);
            }
            names[index = count++] = name;
        }
        else if (values[index] == value)
            return;

        values[index] = value;
        Version++;
    }

    public void Set(string name, Texture? value)
    {
        if (value is null)
            textures?.Remove(name);
        else
            (textures ??= [])[name] = value;
        Version++;
    }

    public void Clear()
    {
        (count, textures) = (0, null);
        Version++;
    }

    public bool Has(string name) => Find(name) >= 0 || textures?.ContainsKey(name) == true;

    /// <summary>
    /// Copies the arrays and the dictionary, so later changes on either side stay apart, though the
    /// textures themselves are shared.
    /// </summary>
    internal void CopyFrom(ShaderValues other)
    {
        (names, values, count) = ([.. other.names], [.. other.values], other.count);
        textures = other.textures is null ? null : new(other.textures);
        Version++;
    }

    int Find(string name)
    {
        for (var i = 0; i < count; i++)
            if (ReferenceEquals(names[i], name) || names[i] == name)
                return i;

        return -1;
    }
}
