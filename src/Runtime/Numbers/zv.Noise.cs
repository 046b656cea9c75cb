/*
 * Gives repeatable smooth values from a table of random numbers, read as a lattice in up to three
 * dimensions. FillNoise draws the table and resets the detail settings; until it has run, the
 * table is all zero and so is the noise. The noise method blends the lattice points around a
 * position, by way of PlaneAt and RowAt, and sums this over several octaves. The looping, fading
 * and centred variants choose its arguments or rescale its result. Table and settings are static,
 * so noiseDetail affects all later calls.
 */
namespace Orvantis.Runtime;

/// <summary>Smooth chance for gentle movement: the same for the whole run, 0 to 0.9 unless noiseDetail says otherwise.</summary>
public static partial class zv
{
    /// <summary>
    /// Serves as the last index and as the bit mask for wrapping, which works only while the table
    /// length is a power of two.
    /// </summary>
    const int _PERLIN_SIZE = 1023;
    /// <summary>
    /// Steps in the flat table for one unit of y and of z. The axes share the entries, so noise(16)
    /// reads the same place as noise(0, 1).
    /// </summary>
    const int Row = 16, Plane = 256;

    static readonly float[] _perlinArray = new float[_PERLIN_SIZE + 1];
    static int _perlin_octaves = 2;
    static float _perlin_amp_falloff = 0.8f;

    static void FillNoise()
    {
        (_perlin_octaves, _perlin_amp_falloff) = (2, 0.8f);
        foreach (ref var value in _perlinArray.AsSpan())
            value = rand01();
    }

    public static void noiseDetail(int lod, float falloff)
    {
        // An argument of 0 or less leaves its setting as it is, so either can be changed alone.
        if (lod > 0)
            _perlin_octaves = lod;
        if (falloff > 0)
            _perlin_amp_falloff = falloff;
    }

    public static float noise(float x, float y = 0, float z = 0)
    {
        (x, y, z) = (MathF.Abs(x), MathF.Abs(y), MathF.Abs(z));
        // The signs are gone by now, so the cast rounds down and the noise is mirrored at 0 on
        // each axis.
        var (xi, yi, zi) = ((int)x, (int)y, (int)z);
        var (xf, yf, zf) = (x - xi, y - yi, z - zi);

        // The amplitudes add up to the upper limit: 0.5 + 0.4 by default, or 0.5 + 0.4 + 0.32 =
        // 1.22 with three octaves.
        var (sum, amplitude) = (0f, 0.5f);
        for (var octave = 0; octave < _perlin_octaves; octave++)
        {
            var at = xi + Row * yi + Plane * zi;
            var (rx, ry) = (_noise_fsc(xf), _noise_fsc(yf));
            var lower = PlaneAt(at, rx, ry);
            var upper = PlaneAt(at + Plane, rx, ry);
            sum += amplitude * (lower + _noise_fsc(zf) * (upper - lower));
            amplitude *= _perlin_amp_falloff;
            // The next octave has twice the frequency: 3.7 is kept as 3 and 0.7, becomes 6 and
            // 1.4, and is carried to 7 and 0.4.
            Double(ref xi, ref xf);
            Double(ref yi, ref yf);
            Double(ref zi, ref zf);
        }
        return sum;
    }

    static float PlaneAt(int at, float rx, float ry)
    {
        var near = RowAt(at, rx);
        return near + ry * (RowAt(at + Row, rx) - near);
    }

    static float RowAt(int at, float rx)
    {
        var left = _perlinArray[at & _PERLIN_SIZE];
        return left + rx * (_perlinArray[(at + 1) & _PERLIN_SIZE] - left);
    }

    static void Double(ref int whole, ref float part)
    {
        whole *= 2;
        part *= 2;
        if (part < 1)
            return;
        whole++;
        part--;
    }

    /// <summary>Weight of the next lattice point, in whole degrees.</summary>
    static float _noise_fsc(float i) => (1 - cos(MathF.Floor(i * 180 % 360) * DEG_TO_RAD)) * 0.5f;

    /// <summary>Comes back to its start after each period.</summary>
    public static float noiseLoop(float offset, float loopOffsetPeriod = 360, float radius = 1)
    {
        // Half a turn is enough, because noise drops the signs: at angle PI the cosine is -1 and
        // is read as 1, the place where the loop began. A period of 0 throws in lmap.
        var angle = lmap(offset, 0, loopOffsetPeriod, 0, PI);
        return noise(cos(angle) * radius, sin(angle) * radius);
    }

    /// <summary>These grow from 0 while the offset is below offsetMax.</summary>
    public static float noiseLoopSmoothStart(float offset, float loopOffsetPeriod = 360, float radius = 1, float offsetMax = 1) =>
        noiseLoop(offset, loopOffsetPeriod, radius) * FadeIn(offset, offsetMax);

    public static float noiseSmoothStartX(float xoff, float offsetMax = 1) => noise(xoff) * FadeIn(xoff, offsetMax);
    public static float noiseSmoothStartY(float yoff, float offsetMax = 1) => noise(0, yoff) * FadeIn(yoff, offsetMax);
    public static float noiseSmoothStartZ(float zoff, float offsetMax = 1) => noise(0, 0, zoff) * FadeIn(zoff, offsetMax);

    /// <summary>Around a centre, but not evenly: from a radius below it to 0.8 above.</summary>
    public static float noiseRange(float xoff, float center = 0, float radius = 1) => Around(noise(xoff), center, radius);
    public static float noiseRangeX(float xoff, float center = 0, float radius = 1) => noiseRange(xoff, center, radius);
    public static float noiseRangeY(float yoff, float center = 0, float radius = 1) => Around(noise(0, yoff), center, radius);
    public static float noiseRangeZ(float zoff, float center = 0, float radius = 1) => Around(noise(0, 0, zoff), center, radius);
    public static float noiseRangeXY(float xoff, float yoff, float center = 0, float radius = 1) => Around(noise(xoff, yoff), center, radius);

    public static float noiseRangeXYZ(float xoff, float yoff, float zoff, float center = 0, float radius = 1) =>
        Around(noise(xoff, yoff, zoff), center, radius);

    public static float noiseRangeSmoothStart(float xoff, float center = 0, float radius = 1, float offsetMax = 1) =>
        Around(noise(xoff), center, radius, FadeIn(xoff, offsetMax));

    public static float noiseRangeSmoothStartX(float xoff, float center = 0, float radius = 1, float offsetMax = 1) =>
        noiseRangeSmoothStart(xoff, center, radius, offsetMax);

    public static float noiseRangeSmoothStartY(float yoff, float center = 0, float radius = 1, float offsetMax = 1) =>
        Around(noise(0, yoff), center, radius, FadeIn(yoff, offsetMax));

    public static float noiseRangeSmoothStartZ(float zoff, float center = 0, float radius = 1, float offsetMax = 1) =>
        Around(noise(0, 0, zoff), center, radius, FadeIn(zoff, offsetMax));

    public static float noiseRangeSmoothStartXY(float xoff, float yoff, float center = 0, float radius = 1, float offsetMax = 1) =>
        Around(noise(xoff, yoff), center, radius, FadeIn(xoff, offsetMax));

    public static float noiseRangeSmoothStartXYZ(
        float xoff, float yoff, float zoff, float center = 0, float radius = 1, float offsetMax = 1) =>
        Around(noise(xoff, yoff, zoff), center, radius, FadeIn(xoff, offsetMax));

    /// <summary>
    /// Clamped, so the factor stays at 1 once a positive offsetMax is passed; an offsetMax of 0
    /// throws in lmap.
    /// </summary>
    static float FadeIn(float offset, float offsetMax) => lmap(offset, 0, offsetMax, 0, 1, true);
    /// <summary>
    /// The fade scales the distance from the centre, so faded ranges begin at the centre and not at
    /// 0. Value 0.75 around 10 with radius 4 and fade 0.5 gives 10 + 0.5 * 0.25 * 2 * 4 = 11.
    /// </summary>
    static float Around(float value, float center, float radius, float fade = 1) => center + fade * (value - 0.5f) * 2 * radius;
}
