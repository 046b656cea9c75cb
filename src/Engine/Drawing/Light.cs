namespace Orvantis.Engine;

/// <summary>A soft spot that brightens "Lit" materials around it.</summary>
public sealed class Light : Component
{
    static readonly List<Light> all = [];

    public Color Color { get; set; } = Color.White;
    public float Intensity { get; set; } = 1;
    public float Radius { get; set; } = 3;

    /// <summary>The colour of a lit thing in the light that falls on its foot.</summary>
    internal static Color On(Drawable drawable, Color color)
    {
        var place = drawable.SceneObject.Position;
        foreach (var light in all)
        {
            var away = System.Numerics.Vector3.Distance(light.Position, place) / MathF.Max(0.01f, light.Radius);
            if (away < 1)
                color = Color.Lerp(color, light.Color with { A = color.A }, light.Intensity * (1 - away) * (1 - away) * 0.5f);
        }
        return color;
    }

    internal override void Join() => all.Add(this);
    internal override void Leave() => all.Remove(this);
}
