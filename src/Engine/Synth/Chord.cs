/*
 * Parses a chord symbol into pitch classes and lays them out as notes for an accompaniment. The
 * constructor looks the kind up in the table; Voice then has Stack build a candidate on each
 * fitting bottom note and keeps the cheapest. An unknown kind throws when the chord is made, too
 * narrow a range when it is voiced.
 */
namespace Orvantis.Engine.Synth;

/// <summary>A chord symbol: root, kind and, after a stroke, the bass note.</summary>
internal sealed class Chord
{
    static readonly Dictionary<string, int[]> kinds = new()
    {
        [""] = [0, 4, 7],
        ["m"] = [0, 3, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["maj9"] = [0, 4, 7, 11, 14],
        ["m9"] = [0, 3, 7, 10, 14],
        ["9"] = [0, 4, 7, 10, 14],
        ["add9"] = [0, 4, 7, 14],
        ["madd9"] = [0, 3, 7, 14],
        ["69"] = [0, 4, 7, 9, 14],
        ["sus"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["7sus"] = [0, 5, 7, 10],
        ["9sus"] = [0, 5, 7, 10, 14],
        ["5"] = [0, 7],
        ["dim"] = [0, 3, 6],
        ["m7b5"] = [0, 3, 6, 10],
        ["maj7#11"] = [0, 4, 7, 11, 18],
    };

    public string Name { get; }
    public int Bass { get; }
    public int[] Classes { get; }
    readonly int root;

    public Chord(string name)
    {
        Name = name;
        var halves = name.Split('/');
        // In Bbm7 the second letter belongs to the root, which leaves m7 as the kind.
        var letters = halves[0].Length > 1 && halves[0][1] is ('#' or 'b') ? 2 : 1;
        root = Pitch.Class(halves[0][..letters]);
        Classes = [.. kinds[halves[0][letters..]].Select(step => (root + step) % 12)];
        Bass = halves.Length > 1 ? Pitch.Class(halves[1]) : root;
    }

    /// <summary>Third, fifth, seventh (or what stands in their place) for bass lines.</summary>
    public int Member(int index) => index < Classes.Length ? Classes[index] : root;

    /// <summary>The notes for an accompaniment: near the last chord and the middle of the range, no two a semitone apart.</summary>
    public int[] Voice(int count, int low, int high, int[]? last)
    {
        // Too many classes lose their first ones, beginning with the root. A maj9 on C cut to
        // three would be 7, 11, 2, so the third takes the first place: 4, 11, 2.
        var wanted = Classes.Length > count ? Classes.Skip(Classes.Length - count).ToArray() : Classes;
        if (Classes.Length > count && !wanted.Contains(Classes[1]))
            wanted[0] = Classes[1];
        var centre = (low + high) / 2.0;
        // The cost is the distance of the average from the centre, plus the semitones the voices
        // move from the last chord, plus 8 for each semitone clash. MinBy gives null when no stack
        // stays within high.
        return Enumerable.Range(low, 12)
            .SelectMany(bottom => new[] { bottom, bottom + 12 })
            .Where(bottom => wanted.Contains(bottom % 12))
            .Select(bottom => Stack(wanted, bottom, count))
            .Where(notes => notes[^1] <= high)
            .MinBy(notes => Math.Abs(notes.Average() - centre)
                + (last == null ? 0 : notes.Zip(last, (a, b) => Math.Abs(a - b)).Sum())
                + notes.Zip(notes.Skip(1), (a, b) => b - a == 1 ? 8 : 0).Sum())
            ?? throw new InvalidDataException($"{Name} does not fit between {low} and {high}.");
    }

    static int[] Stack(int[] classes, int bottom, int count)
    {
        var notes = new List<int> { bottom };
        // The next twelve notes cover a whole octave, so a class may come again higher up: 0, 4, 7
        // from 60 with four notes gives 60, 64, 67, 72.
        while (notes.Count < count)
            notes.Add(Enumerable.Range(notes[^1] + 1, 12).First(note => classes.Contains(note % 12)));
        return [.. notes];
    }
}
