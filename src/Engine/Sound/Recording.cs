using Orvantis.Engine.Synth;

namespace Orvantis.Engine;

/// <summary>One take of a clip: played by the synthesiser once, then a file in the cache.</summary>
internal sealed class Recording
{
    readonly Lazy<string?> file;
    int isOnItsWay;

    /// <param name="source">Changes with everything that the sound is made of.</param>
    public Recording(SoundBook book, string name, string source, Func<Stereo> play) => file = new(() => Make(book, name, source, play));

    /// <summary>Silence.</summary>
    public Recording() => file = new((string?)null);

    public bool IsReady => file.IsValueCreated;

    /// <summary>Its file, or null if it cannot be made; takes its time at the first call.</summary>
    public string? File => file.Value;

    /// <summary>Makes it on another thread.</summary>
    public void Prepare()
    {
        if (!IsReady && Interlocked.Exchange(ref isOnItsWay, 1) == 0)
            Task.Run(() => File);
    }

    /// <summary>Seconds.</summary>
    public double Measure()
    {
        if (File is not { } made)
            return 0;

        using var samples = new Samples(made);
        return Stereo.SecondsOf(samples.Size);
    }

    static string? Make(SoundBook book, string name, string source, Func<Stereo> play)
    {
        var path = "";
        try
        {
            path = Path.Combine(App.CacheFolder, "Sounds", $"{name}.{source}.wav");
            if (Stereo.IsWhole(path))
                return path;

            using var sound = play();
            return book.Keep(path, $"{name}.*.wav", sound) ? path : null;
        }
        catch (Exception error)
        {
            if (System.IO.File.Exists(path))
                return path; // another game that runs beside this one was faster

            Log.Error($"Sound \"{name}\" cannot be made: {error.Message}");
            return null;
        }
    }
}
