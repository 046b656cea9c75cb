/*
 * Turns a piece written as text into a flat list of notes at absolute steps. The constructor takes
 * each section of the form in turn, fills in what it takes over from another, reads its chords,
 * then reads each instrument's line against them. Steps is where the section being read starts and
 * moves on only after its lines. Chords must be read before lines, since pitches are looked up in
 * them.
 */
using System.Globalization;

namespace Orvantis.Engine.Synth;

/// <summary>A note of a piece; time is counted in steps from the first bar.</summary>
internal sealed record ScoreNote(string Instrument, int Step, int Length, int Note, double Level, int Order);

/// <summary>Reads a piece's sections in their order and writes out every note.</summary>
internal sealed class Score
{
    const double Accent = 3, Soft = -6;

    readonly Dictionary<string, Instrument> band;
    readonly Dictionary<string, (Chord Chord, int[] Notes)> voicings = [];
    readonly int barSteps;

    public List<ScoreNote> Notes { get; } = [];
    public List<(int Step, Chord Chord)> Chords { get; } = [];
    public int Steps { get; private set; }

    public Score(Piece piece, Dictionary<string, Instrument> band)
    {
        this.band = band;
        barSteps = piece.Beats * piece.Steps;
        foreach (var name in piece.Form)
        {
            var section = Complete(piece, name);
            ReadChords(name, section);
            foreach (var (instrument, line) in section.Lines)
                ReadLine(name, instrument, line, section.Bars * barSteps);
            Steps += section.Bars * barSteps;
        }
    }

    /// <summary>
    /// Follows Like to a section without one, then lays each child over its parent. Bars come from
    /// the parent, chords too if the child has none, and Last lets the child's line win.
    /// </summary>
    static Section Complete(Piece piece, string name)
    {
        var section = piece.Sections[name];
        if (section.Like == null)
            return section;
        var parent = Complete(piece, section.Like);
        return new()
        {
            Bars = parent.Bars,
            Chords = section.Chords == "" ? parent.Chords : section.Chords,
            Lines = parent.Lines.Concat(section.Lines).GroupBy(line => line.Key).ToDictionary(line => line.Key, line => line.Last().Value),
        };
    }

    void ReadChords(string name, Section section)
    {
        var bars = section.Chords.Split('|');
        if (bars.Length != section.Bars)
            throw new InvalidDataException($"{name}: {bars.Length} bars of chords for {section.Bars} bars.");
        for (var bar = 0; bar < bars.Length; bar++)
        {
            var chords = bars[bar].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            // Chords share a bar in whole steps, rounded down: three in a bar of 16 start at 0, 5
            // and 10. An empty bar adds none, so the chord before it goes on.
            for (var i = 0; i < chords.Length; i++)
                Chords.Add((Steps + bar * barSteps + i * barSteps / chords.Length, new Chord(chords[i])));
        }
    }

    /// <summary>A line that is shorter than its section starts again until the section is full.</summary>
    void ReadLine(string name, string instrument, string line, int length)
    {
        var (at, noteLength, level) = (0, 1, 0.0);
        while (at < length)
            foreach (var token in line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                if (token == "|" && at % barSteps != 0)
                    throw new InvalidDataException($"{name}, {instrument}: bar {at / barSteps + 1} is {at % barSteps} steps long.");
                if (token == "|" || at >= length)
                    continue;
                // A level such as (-3) holds for all that follows, also when the line starts
                // again. In a pattern each sign takes one step: X.o. plays at its first and third
                // steps, 3 dB above and 6 dB below that level.
                if (token[0] == '(')
                    level = double.Parse(token.Trim('(', ')'), CultureInfo.InvariantCulture);
                else if (token.Length > 1 && token.All("xXo.".Contains))
                    foreach (var beat in token)
                        Write(instrument, beat == '.' ? "-" : "x", at++, 1, level + (beat == 'X' ? Accent : beat == 'o' ? Soft : 0));
                else
                {
                    // R!:4 plays the root 3 dB louder for 4 steps; a T after it has no length of
                    // its own and lasts 4 steps too.
                    var parts = token.Split(':');
                    noteLength = parts.Length > 1 ? int.Parse(parts[1]) : noteLength;
                    Write(instrument, parts[0].TrimEnd('!', '?'), at, noteLength, level + parts[0][^1] switch { '!' => Accent, '?' => Soft, _ => 0 });
                    at += noteLength;
                }
            }
    }

    void Write(string instrument, string what, int at, int length, double level)
    {
        if (what == "-")
            return;
        // Counts on through the parts joined by +, so in R+* the root is 0 and the voicing starts
        // at 1.
        var order = 0;
        foreach (var note in what.Split('+').SelectMany(part => Pitches(instrument, part, Steps + at)))
            Notes.Add(new(instrument, Steps + at, length, note, level, order++));
    }

    IEnumerable<int> Pitches(string instrument, string what, int step)
    {
        // Chords are added in order of time, so the last one begun by this step is the one that
        // sounds.
        var chord = Chords.Last(chord => chord.Step <= step).Chord;
        var (low, high) = (Pitch.Note(band[instrument].Range[0]), Pitch.Note(band[instrument].Range[1]));
        var root = Above(low, chord.Bass);
        return what switch
        {
            "x" => [low],
            "R" => [root],
            "T" or "F" or "S" => [Above(root, chord.Member("RTFS".IndexOf(what)))],
            "*" => Voicing(instrument, chord, low, high),
            "^" => Voicing(instrument, chord, low, high).Reverse(),
            _ when char.IsDigit(what[0]) => [Voicing(instrument, chord, low, high)[what[0] - '1']],
            _ => [Pitch.Note(what)],
        };
    }

    /// <summary>
    /// The second remainder is for differences below zero: low 40 and class 0 give -4, then 8, so
    /// note 48.
    /// </summary>
    static int Above(int low, int pitchClass) => low + ((pitchClass - low) % 12 + 12) % 12;

    /// <summary>
    /// Keeps the notes until the chord changes, then voices the new one from the instrument's last
    /// notes, null at first. Lines must therefore be read in order of time.
    /// </summary>
    int[] Voicing(string instrument, Chord chord, int low, int high)
    {
        var last = voicings.GetValueOrDefault(instrument);
        if (last.Chord != chord)
            voicings[instrument] = (chord, chord.Voice(band[instrument].Voices, low, high, last.Notes));
        return voicings[instrument].Notes;
    }
}
