namespace Orvantis.Engine.Synth;

/// <summary>Loudness of a tone over time. Two numbers: struck, rings out by itself. Four: held as long as the note lasts.</summary>
internal readonly struct Envelope(double[] times, double length, double[]? tremolo)
{
    const double Fall60 = 6.9078;

    bool Struck => times.Length == 2;
    double Attack => times[0];
    double Decay => times[1];
    double Sustain => Struck ? 0 : times[2];
    double Held => Struck ? double.MaxValue : Math.Max(length, Attack);

    public double End => Sustain == 0 && Held > Attack + Decay ? Attack + Decay : Held + times[3];

    public double At(double time)
    {
        var at = Math.Min(time, Held);
        var level = at < Attack ? at / Attack : Sustain + (1 - Sustain) * Falling((at - Attack) / Decay);
        if (time > Held)
            level *= Falling((time - Held) / times[3]);
        if (tremolo is [var speed, var depth])
            level *= 1 - depth * (0.5 - 0.5 * Math.Cos(2 * Math.PI * speed * time));
        return level;
    }

    /// <summary>Falls by 60 dB from 0 to 1 and ends in true silence.</summary>
    static double Falling(double part) => part >= 1 ? 0 : (Math.Exp(-Fall60 * part) - 0.001) / 0.999;
}
