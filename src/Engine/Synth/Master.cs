namespace Orvantis.Engine.Synth;

/// <summary>The last touch: nothing below 25 Hz, the wanted loudness, peaks under -3 dB.</summary>
internal static class Master
{
    const double Ceiling = 0.7;

    public static void Finish(Stereo sound, double loud, Func<Stereo, double> measure)
    {
        CutDepths(sound.Left);
        CutDepths(sound.Right);
        var gain = Math.Min(Math.Pow(10, (loud - measure(sound)) / 20), Ceiling / sound.Peak);
        for (var i = 0; i < sound.Length; i++)
            sound.Scale(i, gain);
    }

    // Twice round, so that the end of a loop meets its beginning.
    static void CutDepths(Span<float> channel)
    {
        var filter = new Filter(FilterKind.High);
        filter.Tune(25, 0.7);
        foreach (var x in channel)
            filter.Feed(x);
        for (var i = 0; i < channel.Length; i++)
            channel[i] = (float)filter.Feed(channel[i]);
    }
}
