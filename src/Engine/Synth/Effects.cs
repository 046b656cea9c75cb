/*
 * Renders one take of a named effect: its layers are played dry into a long buffer, cut to what is
 * heard, given a room, trimmed and brought to the wanted loudness. Layers gathers what is taken
 * over through Like, and Play turns a layer into single notes for Voice. One Random runs through
 * it all, so the number and order of draws decide how a take sounds.
 */
namespace Orvantis.Engine.Synth;

/// <summary>Turns the recipes of effects.json into sound.</summary>
internal sealed class Effects(Dictionary<string, Effect> recipes, Dictionary<string, Instrument> band)
{
    const double Longest = 8, Silence = 0.0006, FadeIn = 0.0005, FadeOut = 0.01, RoomSeconds = 0.5;

    public Stereo Render(string name, int take)
    {
        var effect = recipes[name];
        // The seed comes from name and take alone, so a take is drawn the same way in every run;
        // the mask keeps it within 24 bits.
        var random = new Random(name.Aggregate(take, static (seed, letter) => (seed * 31 + letter) & 0xFFFFFF));
        var pitch = Spread(random, effect.Vary[0]);

        using var dry = new Stereo(Stereo.Samples(Longest));
        foreach (var (layer, shift, stretch) in Layers(effect, 0, 1))
            Play(layer, shift + pitch, stretch, Spread(random, effect.Vary[1]), dry, random);

        var heard = dry.LengthAbove(dry.Peak * Silence);
        // Leaves time for the room to ring out past the last audible sample, but no more than the
        // dry buffer has.
        var sound = new Stereo(Math.Min(dry.Length, heard + Stereo.Samples(RoomSeconds * 1.3)));
        sound.Add(dry, 1);
        new Room(0.55, RoomSeconds, 5000).Fill(dry, effect.Room, sound);
        Trim(sound);
        Master.Finish(sound, effect.Loud, Loudness.Strongest);
        return sound;
    }

    /// <summary>Shift and stretch change what is taken over from the other recipe, not the layers that are added.</summary>
    IEnumerable<(Layer, double Shift, double Stretch)> Layers(Effect effect, double shift, double stretch)
    {
        var own = effect.Layers.Select(layer => (layer, shift, stretch));
        // Shifts add up and stretches multiply along the chain: 2 and 3 semitones give 5, 0.5 and
        // 0.5 give 0.25.
        return effect.Like == null
            ? own
            : Layers(recipes[effect.Like], shift + effect.Shift, stretch * effect.Stretch).Concat(own);
    }

    void Play(Layer layer, double shift, double stretch, double level, Stereo sound, Random random)
    {
        Tone[] tones = layer.Use == null
            ? [layer]
            : [.. band[layer.Use].Tones.Select(tone => tone with { Gain = tone.Gain + layer.Gain, Pan = tone.Pan + layer.Pan })];
        var notes = layer.Notes.Split(' ');
        var (start, gap) = (layer.At, layer.Step);
        // With At 0, Step 0.08 and Grow 0.5 the notes start at 0, 0.08 and 0.12 s, before scatter
        // and stretch.
        for (var i = 0; i < notes.Length * layer.Times; i++, start += gap, gap *= layer.Grow)
        {
            var at = Math.Max(0, start + Spread(random, layer.Scatter[0])) * stretch;
            var off = Spread(random, layer.Scatter[1]);
            var force = level + layer.Fade * i + Spread(random, layer.Scatter[2]);
            foreach (var note in notes[i % notes.Length].Split('+').Where(static note => note != "-"))
                foreach (var tone in tones)
                    Voice.Play(tone, new(at, layer.Len, Pitch.Note(note) + off, force), sound, random, stretch, shift);
        }
    }

    // Starts and ends at zero.
    static void Trim(Stereo sound)
    {
        var end = sound.LengthAbove(sound.Peak * Silence);
        sound.Shorten(end);
        var (into, outOf) = (FadeIn * Stereo.Rate, FadeOut * Stereo.Rate);
        for (var i = 0; i < Math.Min(into, end); i++)
            sound.Scale(i, i / into);
        // The factor reaches exactly 0 at the last sample, end - 1.
        for (var i = Math.Max(0, end - 1 - (int)outOf); i < end; i++)
            sound.Scale(i, (end - 1 - i) / outOf);
    }

    static double Spread(Random random, double width) => (random.NextDouble() * 2 - 1) * width;
}
