using System.Security.Cryptography;
using Orvantis.Engine.Synth;

namespace Orvantis.Engine;

/// <summary>The clips of content/Sounds: effects by their names, music by "music" and the name of its file.</summary>
internal sealed class SoundBook
{
    const string Folder = "Sounds/";

    /// <summary>Raise it when the synthesiser sounds different, so that nothing old is heard.</summary>
    const byte SynthVersion = 1;

    static Lazy<SoundBook> current = new(Open);

    readonly Dictionary<string, string> pieces = [];
    Dictionary<string, Effect> recipes = [];
    Dictionary<string, Instrument> band = [];
    Effects effects = null!;
    byte[] bandText = [];
    string effectSource = "";
    readonly Lock keeping = new();
    bool isBroken, isClosed;

    static SoundBook Open()
    {
        var book = new SoundBook();
        try
        {
            book.Read(Path.Combine(App.ContentFolder, Folder));
        }
        catch (Exception error)
        {
            book.isBroken = true;
            Log.Error($"The sounds cannot be read, so the game is silent: {error.Message}");
        }
        return book;
    }

    void Read(string folder)
    {
        bandText = File.ReadAllBytes(Path.Combine(folder, "band.json"));
        var effectText = File.ReadAllBytes(Path.Combine(folder, "effects.json"));
        band = Recipes.Read<Dictionary<string, Instrument>>(bandText);
        recipes = Recipes.Read<Dictionary<string, Effect>>(effectText);
        effects = new(recipes, band);
        effectSource = MarkOf(effectText);
        foreach (var file in Directory.EnumerateFiles(Path.Combine(folder, "music"), "*.json"))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            pieces[$"music{char.ToUpperInvariant(name[0])}{name[1..]}"] = file;
        }
    }

    /// <summary>Whatever is still being made for the last run finds no place any more.</summary>
    public static void Restart()
    {
        var last = current;
        current = new(Open); // first, so that nothing begins any more
        if (last.IsValueCreated)
            last.Value.Close();
    }

    void Close()
    {
        lock (keeping)
            isClosed = true;
    }

    /// <summary>Writes a finished sound in place of the outdated ones; false once the run has ended, since its folder may be gone.</summary>
    public bool Keep(string path, string outdated, Stereo sound)
    {
        lock (keeping)
        {
            if (isClosed)
                return false;

            var folder = Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            foreach (var old in folder.EnumerateFiles(outdated))
                old.Delete();
            SafeFile.Write(path, sound.WriteWav);
            return true;
        }
    }

    public static SoundClip? Find(string path) => path.StartsWith(Folder) ? current.Value.Make(path[Folder.Length..]) : null;

    public static IEnumerable<string> PathsIn(string folder) =>
        $"{folder.TrimEnd('/')}/" == Folder ? current.Value.Names.Select(static name => Folder + name).Order(StringComparer.Ordinal) : [];

    /// <summary>Makes what the cache lacks, effects first, on a thread of its own that gives way to play.</summary>
    public static void PrepareAll(bool music)
    {
        var book = current;
        var thread = new Thread(() => Guard.Run(Prepare)) { IsBackground = true, Priority = ThreadPriority.BelowNormal };
        thread.Start();

        void Prepare()
        {
            foreach (var name in music ? book.Value.Names : book.Value.recipes.Keys)
                if (book == current)
                    Assets.Get<SoundClip>(Folder + name)?.MakeAll();
        }
    }

    IEnumerable<string> Names => recipes.Keys.Concat(pieces.Keys);

    SoundClip? Make(string name)
    {
        if (recipes.TryGetValue(name, out var effect))
            return new(name, [.. Enumerable.Range(1, effect.Takes)
                .Select(take => new Recording(this, $"{name}.{take}", effectSource, () => effects.Render(name, take)))]);
        if (!pieces.TryGetValue(name, out var file))
            return isBroken ? SoundClip.Silent(name) : null;

        var text = File.ReadAllBytes(file);
        var piece = Recipes.Read<Piece>(text);
        return new(name, [new Recording(this, name, MarkOf(text), () => Music.Render(piece, band))], () => Music.LengthOf(piece, band));
    }

    string MarkOf(byte[] text) => Convert.ToHexStringLower(SHA256.HashData([SynthVersion, .. bandText, .. text]))[..12];
}
