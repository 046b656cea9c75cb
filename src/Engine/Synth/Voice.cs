/*
 * Renders a note by adding its samples to a stereo buffer. Play makes one voice for each unison
 * copy and lets it render at once. A voice picks its source from the tone, then works in blocks:
 * pitch and level are computed at both ends of a block and ramped between, while filters and the
 * bending of the wave are set once at its start.
 */
namespace Orvantis.Engine.Synth;

/// <summary>One note to be played: start and length in seconds, pitch in semitones, level in dB, and where it slides from.</summary>
internal readonly record struct Strike(double Start, double Length, double Note, double Level, double Slide = 0, double Glide = 0);

/// <summary>Plays one tone once. What moves is worked out every 16 samples and joined by straight lines.</summary>
internal sealed class Voice
{
    const int Control = 16;

    readonly Tone tone;
    readonly Strike strike;
    readonly Envelope envelope;
    /// <summary>
    /// The force is the square root of the strike's amplitude: -12 dB gives about 0.5 where the
    /// amplitude is 0.25. It scales the filters, the second wave and the pluck.
    /// </summary>
    readonly double stretch, shift, force;
    readonly Source source;
    readonly Curve[] filterHz;
    readonly Filter[] filters;

    Voice(Tone tone, Strike strike, Random random, double stretch, double shift)
    {
        (this.tone, this.strike, this.stretch, this.shift) = (tone, strike, stretch, shift);
        envelope = new(tone.Env, strike.Length, tone.Tremolo);

        // Quiet notes are duller.
        force = Math.Pow(10, strike.Level / 40);
        // Copies in unison start at random phases, so that they do not begin as one wave.
        var phase = tone.Unison == null ? 0 : random.NextDouble();
        // Partials win over the wave. HzAt reads the tone, strike and shift, which must be set by
        // now.
        source = tone switch
        {
            { Partials: { } partials } => new Bar(partials, HzAt(0), stretch, phase),
            { Wave: Wave.Noise } => new Noise(random),
            { Wave: Wave.Pluck } => new PluckedString(tone, HzAt(0), force, stretch, random),
            _ => new Oscillator(tone, phase),
        };

        // The filters run in this order, without those the tone lacks; filterHz and filters share
        // their indices.
        var wanted = new[] { (tone.High, FilterKind.High), (tone.Band, FilterKind.Band),
            (tone.Low, FilterKind.Low) }.Where(static filter => filter.Item1 != null).ToArray();
        filterHz = [.. wanted.Select(static filter => filter.Item1!.InOctaves())];
        filters = [.. wanted.Select(static filter => new Filter(filter.Item2))];
    }

    public static void Play(Tone tone, Strike strike, Stereo into, Random random, double stretch = 1, double shift = 0)
    {
        var (copies, cents) = tone.Unison is [var count, var width] ? (count, width) : (1, 0);
        for (var i = 0; i < copies; i++)
        {
            // Spreads the copies evenly from -1 to 1: three get -1, 0 and 1. A single copy stays
            // in the middle, which also avoids dividing by zero.
            var side = copies > 1 ? 2 * i / (copies - 1) - 1 : 0;
            new Voice(tone, strike, random, stretch, shift + side * cents / 100)
                .Render(into, tone.Pan + side * 0.7, Math.Pow(10, (tone.Gain + strike.Level) / 20) / Math.Sqrt(copies));
        }
    }

    void Render(Stereo into, double pan, double gain)
    {
        // Panning keeps the power equal: the middle gives both sides a gain of 1, a far side gives
        // 1.41 and 0.
        var angle = (Math.Clamp(pan, -1, 1) + 1) * Math.PI / 4;
        var (leftGain, rightGain) = ((float)(gain * Math.Sqrt(2) * Math.Cos(angle)), (float)(gain * Math.Sqrt(2) * Math.Sin(angle)));
        var begin = Stereo.Samples(strike.Start);
        var count = Math.Min(Stereo.Samples(envelope.End * stretch), into.Length - begin);
        if (count <= 0)
            return;

        var left = into.Left.Slice(begin, count);
        var right = into.Right.Slice(begin, count);
        const double Piece = Control / (double)Stereo.Rate;
        var (hz, level) = (HzAt(0), envelope.At(0));
        for (var from = 0; from < count; from += Control)
        {
            // Curves run in the tone's own time: with a stretch of 2, one second of samples is 0.5
            // here, so slides and vibrato slow down as well.
            var time = from / (double)Stereo.Rate / stretch;
            var next = time + Piece / stretch;
            var (nextHz, nextLevel) = (HzAt(next), envelope.At(next));
            var (hzStep, levelStep) = ((nextHz - hz) / Control, (nextLevel - level) / Control);
            Tune(time, hz);
            for (var i = from; i < Math.Min(from + Control, count); i++, hz += hzStep, level += levelStep)
            {
                var x = source.Next(hz);
                for (var f = 0; f < filters.Length; f++)
                    x = filters[f].Feed(x);
                var y = (float)(x * level);
                left[i] += y * leftGain;
                right[i] += y * rightGain;
            }
            (hz, level) = (nextHz, nextLevel);
        }
    }

    void Tune(double time, double hz)
    {
        source.Fm = tone.Fm.At(time) * force;
        if (filters.Length == 0)
            return;

        // Follow says how far the filters go along with the pitch: at 0.5, a note an octave above
        // 60 raises them by 2 to the power 0.5, about 1.41.
        var moved = Math.Pow(hz / Pitch.Hz(60), tone.Follow) * Math.Pow(2, shift / 12) * force;
        for (var f = 0; f < filters.Length; f++)
            filters[f].Tune(Math.Pow(2, filterHz[f].At(time)) * moved, tone.Q);
    }

    double HzAt(double time)
    {
        var semitones = tone.Tune + tone.Bend.At(time) + shift;
        // The slide fades in a straight line: -12 over 0.1 seconds is -6 after 0.05. A glide of 0
        // never gets here, so nothing is divided by zero.
        if (time < strike.Glide)
            semitones += strike.Slide * (1 - time / strike.Glide);
        // Vibrato grows to its full depth over a quarter of a second after the wait, and its sine
        // starts at 0, so the pitch does not jump.
        if (tone.Vibrato is [var speed, var depth, var wait] && time > wait)
            semitones += depth * Math.Min(1, (time - wait) * 4) * Math.Sin(2 * Math.PI * speed * (time - wait));
        return (tone.Hz ?? Pitch.Hz(strike.Note)) * Math.Pow(2, semitones / 12);
    }
}
