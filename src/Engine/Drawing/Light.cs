using System.Numerics;

namespace Orvantis.Engine;

/// <summary>A soft spot that brightens "Lit" materials around it.</summary>
public sealed class Light : Component
{
    /// <summary>As many as one picture can be lit by; those that came first.</summary>
    const int Most = 4;

    static readonly List<Light> all = [];
    static readonly Vector4[] places = new Vector4[Most], colors = new Vector4[Most];

    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;
    public float Radius { get; set; } = 3;

    /// <summary>How many shine for the camera that draws now.</summary>
    internal static int Seen { get; private set; }

    /// <summary>Where it sees them: pixels from the lower left and a radius in pixels.</summary>
    internal static ReadOnlySpan<Vector4> Places => places;
    internal static ReadOnlySpan<Vector4> Colors => colors;

    internal static void Reset() => all.Clear();

    internal static void See(in Matrix4x4 view, float pixelsPerUnit)
    {
        Seen = 0;
        foreach (var light in all)
        {
            if (Seen == Most)
                return;

            var place = Vector3.Transform(light.Position, view);
            places[Seen] = new(place.X, place.Y, MathF.Max(1, light.Radius * pixelsPerUnit), 0);
            colors[Seen++] = new Vector4(light.Color.R, light.Color.G, light.Color.B, 0) * light.Intensity;
        }
    }

    internal override void Join() => all.Add(this);
    internal override void Leave() => all.Remove(this);
}
