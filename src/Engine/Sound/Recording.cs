using Orvantis.Engine.Synth;

namespace Orvantis.Engine;

/// <summary>One take of a clip: played by the synthesiser once, then a file in the cache.</summary>
internal sealed class Recording
{
    readonly Lazy<string?> file;
    int isOnItsWay;

    /// <param name="source">Changes with everything that the sound is made of.</param>
    public Recording(string name, string source, Func<Stereo> play) => file = new(() => Make(name, source, play));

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

    public double Measure() => File is { } made ? Stereo.SecondsOf(new FileInfo(made).Length) : 0;

    static string? Make(string name, string source, Func<Stereo> play)
    {
        var path = "";
        try
        {
            var folder = Directory.CreateDirectory(Path.Combine(App.CacheFolder, "Sounds")).FullName;
            path = Path.Combine(folder, $"{name}.{source}.wav");
            if (System.IO.File.Exists(path))
                return path;

            foreach (var outdated in Directory.EnumerateFiles(folder, $"{name}.*.wav"))
                System.IO.File.Delete(outdated);
            SafeFile.Write(path, play().ToWav());
            return path;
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
