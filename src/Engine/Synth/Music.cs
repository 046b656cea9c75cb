/*
 * Renders each instrument's notes on their own, sums the parts with their gains, adds a common
 * room and closes the result to a loop. Part asks Seconds for the swung time of a note, passes its
 * tones to Voice and then adds the instrument's echo. The buffers are longer than the loop by
 * Tail, so late notes can ring out before Wrap.
 */
namespace Orvantis.Engine.Synth;

/// <summary>Plays a piece with the band and closes it to a loop.</summary>
internal static class Music
{
    const double Tail = 6, LateBy = 0.006, LouderBy = 1;

    public static Stereo Render(Piece piece, Dictionary<string, Instrument> band)
    {
        var sum = Mix(piece, band);
        Master.Finish(sum, piece.Loud, Loudness.Average);
        return sum;
    }

    /// <summary>Length of the loop, without playing it.</summary>
    public static double LengthOf(Piece piece, Dictionary<string, Instrument> band) => Seconds(piece, new Score(piece, band).Steps);

    static Stereo Mix(Piece piece, Dictionary<string, Instrument> band)
    {
        var score = new Score(piece, band);
        var loop = Stereo.Samples(Seconds(piece, score.Steps));
        var length = loop + Stereo.Samples(Tail);
        var sum = new Stereo(length);
        using var send = new Stereo(length);
        foreach (var (name, part) in Parts(score, notes => Part(piece, band[notes[0].Instrument], notes, length)))
        {
            // Disposed before the next part is asked for, which keeps memory low when parts are
            // made one at a time.
            using var sound = part;
            var gain = Math.Pow(10, (band[name].Gain + piece.Mix.GetValueOrDefault(name)) / 20);
            sum.Add(sound, gain);
            send.Add(sound, gain * band[name].Room);
        }
        new Room(piece.Room[0], piece.Room[1], piece.Room[2]).Fill(send, 1, sum);
        sum.Wrap(loop);
        return sum;
    }

    /// <summary>Music that nobody waits for leaves the other cores to play, and takes the memory of one part.</summary>
    static IEnumerable<(string Instrument, Stereo Sound)> Parts(Score score, Func<ScoreNote[], Stereo> play)
    {
        var parts = score.Notes.GroupBy(static note => note.Instrument);
        // The plain Select plays a part only when the loop in Mix asks for it; the parallel way
        // plays several at once, and AsOrdered keeps the order of summing the same.
        return Thread.CurrentThread.Priority < ThreadPriority.Normal
            ? parts.Select(part => (part.Key, play([.. part])))
            : parts.AsParallel().AsOrdered().Select(part => (part.Key, play([.. part])));
    }

    static Stereo Part(Piece piece, Instrument instrument, ScoreNote[] notes, int length)
    {
        // Seeded by the number of notes, so the small deviations are the same each time a piece is
        // rendered.
        var random = new Random(notes.Length);
        var sound = new Stereo(length);
        var last = notes[0];
        foreach (var note in notes)
        {
            var start = Seconds(piece, note.Step) + note.Order * instrument.Strum + random.NextDouble() * LateBy;
            var end = Seconds(piece, note.Step + note.Length * instrument.Short);
            var level = note.Level + (random.NextDouble() - 0.5) * LouderBy;
            // A note that begins just where the last one ended gets the way back to it: from 60 to
            // 64 that is -4. After a gap it is 0.
            var slide = last.Step + last.Length == note.Step ? last.Note - note.Note : 0;
            foreach (var tone in instrument.Tones)
                Voice.Play(tone with { Pan = tone.Pan + instrument.Pan },
                    new(start, Math.Max(0.02, end - start), note.Note, level, slide, instrument.Glide), sound, random);
            last = note;
        }
        if (instrument.Echo is [var beats, var again, var quieter])
            AddEcho(sound, Stereo.Samples(beats * 60 / piece.Tempo), again, Math.Pow(10, quieter / 20));
        return sound;
    }

    /// <summary>Echoes that change sides and grow duller.</summary>
    static void AddEcho(Stereo sound, int delay, double again, double level)
    {
        const float Treble = 0.35f;
        var repeat = (float)again;
        using var echo = new Stereo(sound.Length);
        for (var i = delay; i < sound.Length; i++)
        {
            // Starting from the sample before makes this a low-pass, so delay must be at least 1.
            // Left is fed from right and right from left, which moves each repeat to the other
            // side.
            var (left, right) = (echo.Left[i - 1], echo.Right[i - 1]);
            echo.Left[i] = left + (sound.Right[i - delay] + echo.Right[i - delay] * repeat - left) * Treble;
            echo.Right[i] = right + (sound.Left[i - delay] + echo.Left[i - delay] * repeat - right) * Treble;
        }
        sound.Add(echo, level);
    }

    /// <summary>Swing [amount, beats]: the middle of every such stretch of beats comes late by this part of its half.</summary>
    static double Seconds(Piece piece, double step)
    {
        var (amount, stretch) = (piece.Swing[0], piece.Swing[1]);
        var place = step / piece.Steps / stretch;
        var part = place % 1;
        // With amount 0.2 and a stretch of one beat, the half beat lands at 1 - 0.5 * 0.8 = 0.6;
        // at tempo 120 that is 0.3 s instead of 0.25. Whole stretches stay in place.
        var swung = part < 0.5 ? part * (1 + amount) : 1 - (1 - part) * (1 - amount);
        return (Math.Floor(place) + swung) * stretch * 60 / piece.Tempo;
    }
}
