using System.Numerics;

namespace Orvantis.Engine;

/// <summary>What distance and side do to a sound; the ear is the main camera.</summary>
internal static class Ear
{
    // Nothing sounds as if it stood inside one ear.
    const float WidestSide = 0.6f;

    /// <summary>Loudness from 0 to 1, and side from -1 to 1.</summary>
    public static (float Loudness, float Side) Hear(SoundSource source)
    {
        if (source is { Spatial: 0, SpatialOverDistance: null } || Camera.Main is not { } camera)
            return (1, 0);

        var way = source.Position - camera.Position;
        var distance = Math.Clamp(new Vector2(way.X, way.Y).Length() / Math.Max(0.001f, source.Reach), 0, 1);
        var spatial = Math.Clamp(source.SpatialOverDistance?.At(distance) ?? source.Spatial, 0, 1);
        var far = source.VolumeOverDistance?.At(distance) ?? 1 - distance;
        return (float.Lerp(1, far, spatial), Math.Clamp(way.X / (camera.HalfHeight * 2), -1, 1) * WidestSide * spatial);
    }
}
