namespace Orvantis.Engine.Synth;

/// <summary>Notes are counted in semitones: C4 is 60, A4 (440 Hz) is 69.</summary>
internal static class Pitch
{
    const string Letters = "C D EF G A B";

    public static double Hz(double note) => 440 * Math.Pow(2, (note - 69) / 12);

    public static int Note(string name) => Class(name[..^1]) + 12 * (name[^1] - '0' + 1);

    public static int Class(string name) =>
        Letters.IndexOf(name[0]) + name.Count(c => c == '#') - name.Count(c => c == 'b');
}
