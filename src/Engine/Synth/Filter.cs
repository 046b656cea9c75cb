/*
 * Splits a signal into high, band and low at one frequency and returns the chosen one. Tune must
 * come before the first Feed and may come again between samples, since first and second carry the
 * state on.
 */
namespace Orvantis.Engine.Synth;

internal enum FilterKind { High, Band, Low }

/// <summary>A state-variable filter of 12 dB an octave that stays calm while its frequency moves.</summary>
internal struct Filter(FilterKind kind)
{
    double first, second, bend, damping, scale;

    public void Tune(double hz, double q)
    {
        bend = Math.Tan(Math.PI * Math.Clamp(hz, 10, 21000) / Stereo.Rate);
        damping = 1 / q;
        scale = 1 / (1 + bend * (bend + damping));
    }

    public double Feed(double x)
    {
        var high = (x - (bend + damping) * first - second) * scale;
        var band = bend * high + first;
        var low = bend * band + second;
        first = bend * high + band;
        second = bend * band + low;
        // Damping brings the peak of the band to 1 at any q.
        return kind switch { FilterKind.High => high, FilterKind.Band => band * damping, _ => low };
    }
}
