/*
 * Measures a sound as one number: samples are weighted, their squares summed in hops, and the hops
 * joined into overlapping blocks. Strongest takes the loudest block, Average the mean of those
 * that pass two gates.
 */
namespace Orvantis.Engine.Synth;

/// <summary>Loudness as the ear weighs it, in LUFS (ITU-R BS.1770).</summary>
internal static class Loudness
{
    /// <summary>The loudest 0.2 s: for effects.</summary>
    public static double Strongest(Stereo sound) => Decibel(Blocks(sound, 0.2, 0.02).Max());

    /// <summary>The average without the quiet places: for music.</summary>
    public static double Average(Stereo sound)
    {
        var blocks = Blocks(sound, 0.4, 0.1).Where(static power => Decibel(power) > -70).ToArray();
        var gate = Decibel(blocks.Average()) - 10;
        return Decibel(blocks.Where(power => Decibel(power) > gate).Average());
    }

    /// <summary>
    /// The small addend keeps silence finite, at about -120.7.
    /// </summary>
    static double Decibel(double power) => -0.691 + 10 * Math.Log10(power + 1e-12);

    static IEnumerable<double> Blocks(Stereo sound, double length, double hop)
    {
        // A block is a number of whole hops.
        var hopSize = Stereo.Samples(hop);
        // One more hop for the remainder, so the last sample has a place.
        var hops = new double[sound.Length / hopSize + 1];
        Weigh(sound.Left, hops, hopSize);
        Weigh(sound.Right, hops, hopSize);

        var size = Stereo.Samples(length);
        // A sound shorter than a block still gives one, averaged over the full block size, so Max
        // has something to work on.
        for (var start = 0; start == 0 || start * hopSize + size <= sound.Length; start++)
            yield return hops.Skip(start).Take(size / hopSize).Sum() / size;
    }

    static void Weigh(Span<float> samples, double[] hops, int hopSize)
    {
        // Both filters are computed for 48 kHz; another Stereo.Rate would need other numbers.
        var shelf = new Biquad(1.53512485858697, -2.69169618940638, 1.19839281085285, -1.69065929318241, 0.73248077421585);
        var high = new Biquad(1, -2, 1, -1.99004745483398, 0.99007225036621);
        for (var i = 0; i < samples.Length; i++)
        {
            var x = high.Feed(shelf.Feed(samples[i]));
            hops[i / hopSize] += x * x;
        }
    }

    struct Biquad(double b0, double b1, double b2, double a1, double a2)
    {
        double first, second;

        public double Feed(double x)
        {
            var y = b0 * x + first;
            first = b1 * x - a1 * y + second;
            second = b2 * x - a2 * y;
            return y;
        }
    }
}
