namespace Orvantis.Engine.Synth;

/// <summary>Where the samples of a tone come from, before filters and loudness.</summary>
internal abstract class Source
{
    protected const double Fall60 = 6.9078;

    /// <summary>The next sample at this pitch.</summary>
    public abstract double Next(double hz);

    /// <summary>How strong the second wave bends the first.</summary>
    public double Fm { protected get; set; }
}

internal sealed class Noise(Random random) : Source
{
    public override double Next(double hz) => random.NextDouble() * 2 - 1;
}

internal sealed class Oscillator(Tone tone, double phase) : Source
{
    double modulator;

    public override double Next(double hz)
    {
        var step = hz / Stereo.Rate;
        phase += step;
        modulator += step * tone.FmRatio;
        var at = Fm == 0 ? phase : phase + Fm * Math.Sin(2 * Math.PI * modulator) / (2 * Math.PI);
        at -= Math.Floor(at);
        return tone.Wave switch
        {
            Wave.Saw => 2 * at - 1 - Corner(at, step),
            Wave.Pulse => (at < tone.Width ? 1 : -1) + 1 - 2 * tone.Width + Corner(at, step) - Corner((at - tone.Width + 1) % 1, step),
            Wave.Tri => 1 - 4 * Math.Abs((at + 0.25) % 1 - 0.5),
            _ => Math.Sin(2 * Math.PI * at),
        };
    }

    /// <summary>Rounds the jump of a saw or pulse over two samples, so that it does not whistle.</summary>
    static double Corner(double at, double step)
    {
        if (at < step)
            return -Square(at / step - 1);
        return at > 1 - step ? Square((at - 1) / step + 1) : 0;
    }

    static double Square(double x) => x * x;
}

/// <summary>A struck bar, bell or glass: sines at [ratio, dB, seconds to fall by 60 dB].</summary>
internal sealed class Bar : Source
{
    const double Highest = 18000, Silence = 1e-5;

    readonly double[] ratios, levels, falls;
    double phase;

    public Bar(double[][] partials, double hz, double stretch, double phase)
    {
        var heard = partials.Where(partial => partial[0] * hz < Highest).ToArray();
        this.phase = phase;
        ratios = [.. heard.Select(static partial => partial[0])];
        levels = [.. heard.Select(static partial => Math.Pow(10, partial[1] / 20))];
        falls = [.. heard.Select(partial => Math.Exp(-Fall60 / (partial[2] * stretch * Stereo.Rate)))];
    }

    public override double Next(double hz)
    {
        var sum = 0.0;
        phase += 2 * Math.PI * hz / Stereo.Rate;
        for (var i = 0; i < ratios.Length; i++)
            if (levels[i] > Silence)
            {
                sum += levels[i] * Math.Sin(ratios[i] * phase);
                levels[i] *= falls[i];
            }
        return sum;
    }
}

/// <summary>A string, plucked at a fifth of its length: a burst of noise runs round a delay line and loses its edge.</summary>
internal sealed class PluckedString : Source
{
    const int Room = 8192;

    readonly double[] line = new double[Room];
    readonly double damp, fall;
    int write;
    double last;

    public PluckedString(Tone tone, double hz, double force, double stretch, Random random)
    {
        var brightness = Math.Min(1, tone.Pluck[0] * force);
        damp = 0.5 - 0.4 * brightness;
        fall = tone.Pluck[1] * stretch;

        var burst = new double[(int)(Stereo.Rate / hz)];
        var soft = 0.0;
        for (var i = 0; i < burst.Length; i++)
            burst[i] = soft += (random.NextDouble() * 2 - 1 - soft) * (0.05 + 0.95 * brightness * brightness);
        for (var i = 0; i < burst.Length; i++)
            line[i] = burst[i] - burst[(i + burst.Length / 5) % burst.Length];

        var loudest = line.Max(Math.Abs);
        for (var i = 0; i < burst.Length; i++)
            line[i] /= loudest;
        write = burst.Length;
    }

    public override double Next(double hz)
    {
        var back = Stereo.Rate / hz - damp;
        var at = write - (int)back;
        var x = Between(back % 1, Line(at + 1), Line(at), Line(at - 1), Line(at - 2));
        var y = x + (last - x) * damp;
        last = x;
        line[write++ & (Room - 1)] = y * Math.Exp(-Fall60 / (hz * fall));
        return y;
    }

    double Line(int at) => line[at & (Room - 1)];

    /// <summary>The curve through four neighbours, read between the middle two.</summary>
    static double Between(double part, double before, double a, double b, double after) =>
        -part * (part - 1) * (part - 2) / 6 * before + (part + 1) * (part - 1) * (part - 2) / 2 * a
        - (part + 1) * part * (part - 2) / 2 * b + (part + 1) * part * (part - 1) / 6 * after;
}
