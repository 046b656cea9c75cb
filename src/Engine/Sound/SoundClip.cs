namespace Orvantis.Engine;

/// <summary>A recorded sound; one with several takes never plays the same twice running.</summary>
public sealed class SoundClip : EngineObject
{
    static readonly Random dice = new();

    readonly Recording[] takes;
    readonly Lazy<double> length;
    int last = -1;

    internal SoundClip(string name, Recording[] takes, Func<double>? length = null)
    {
        (Name, this.takes) = (name, takes);
        this.length = new(length ?? takes[0].Measure);
    }

    /// <summary>In the place of a missing one.</summary>
    internal static SoundClip Silent(string name) => new(name, [new Recording()], static () => 0);

    /// <summary>Seconds.</summary>
    public float Length => (float)length.Value;

    /// <summary>Takes its time, so on another thread.</summary>
    internal void MakeAll()
    {
        foreach (var take in takes)
            _ = take.File;
    }

    /// <summary>Which of its takes is heard must not move the dice of play.</summary>
    internal Recording NextTake()
    {
        if (takes.Length == 1)
            return takes[0];

        var next = last < 0 ? dice.Next(takes.Length) : (last + 1 + dice.Next(takes.Length - 1)) % takes.Length;
        return takes[last = next];
    }
}
