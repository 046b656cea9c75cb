/*
 * Adds reverberation to a sound, sample by sample. Each side passes through its three smears and
 * into four of the eight echo lines, whose outputs are dulled, faded, mixed and sent back in. The
 * lines keep their contents after Fill, so a new sound needs a new Room.
 */
namespace Orvantis.Engine.Synth;

/// <summary>A small room: three smearing stages a side, then eight echo lines that feed each other and lose their treble.</summary>
internal sealed class Room(double size, double seconds, double brightHz)
{
    static readonly int[] lengths = [1123, 1327, 1543, 1787, 2027, 2287, 2539, 2833];

    /// <summary>
    /// A ring buffer. Being a struct, it must be reached by ref, or Advance would move a copy.
    /// </summary>
    struct Line(int length)
    {
        public readonly float[] Samples = new float[length];
        public int At;

        public void Advance()
        {
            if (++At == Samples.Length)
                At = 0;
        }
    }

    readonly Line[] echoes = [.. lengths.Select(length => new Line((int)(length * size)))];
    readonly Line[] leftSmears = [new(107), new(263), new(431)];
    readonly Line[] rightSmears = [new(127), new(241), new(467)];

    /// <summary>Adds what the room answers to the sound sent into it.</summary>
    public void Fill(Stereo sent, double level, Stereo into)
    {
        // Exp(-6.9078) is 0.001, so each line falls by 60 dB in the given seconds: a line of 0.1 s
        // keeps about 0.25 a round when seconds is 0.5.
        var falls = echoes.Select(line => (float)Math.Exp(-6.9078 * line.Samples.Length / (seconds * Stereo.Rate))).ToArray();
        var dullness = (float)Math.Exp(-2 * Math.PI * brightHz / Stereo.Rate);
        var gain = (float)level;
        Span<float> soft = stackalloc float[8], heard = stackalloc float[8];
        for (var time = 0; time < into.Length; time++)
        {
            // Past the end of what was sent, silence goes in and the lines ring on.
            var (left, right) = time < sent.Length ? (sent.Left[time] * gain, sent.Right[time] * gain) : (0, 0);
            left = Smear(leftSmears, left);
            right = Smear(rightSmears, right);

            var shared = 0f;
            for (var i = 0; i < 8; i++)
            {
                ref var line = ref echoes[i];
                var echo = line.Samples[line.At];
                soft[i] = echo + (soft[i] - echo) * dullness;
                heard[i] = soft[i] * falls[i];
                shared += heard[i];
            }
            for (var i = 0; i < 8; i++)
            {
                ref var line = ref echoes[i];
                // Taking a quarter of the sum from each of eight lines mixes them without changing
                // their energy, so the dying away is left to falls and dullness.
                line.Samples[line.At] = heard[i] - shared / 4 + (i % 2 == 0 ? left : right);
                line.Advance();
            }
            into.Left[time] += heard[0] - heard[2] + heard[4] - heard[6];
            into.Right[time] += heard[1] - heard[3] + heard[5] - heard[7];
        }
    }

    static float Smear(Line[] smears, float x)
    {
        for (var i = 0; i < smears.Length; i++)
        {
            ref var line = ref smears[i];
            // An all-pass: it spreads a click over time and leaves the balance of frequencies
            // alone.
            var y = line.Samples[line.At] - 0.6f * x;
            line.Samples[line.At] = x + 0.6f * y;
            line.Advance();
            x = y;
        }
        return x;
    }
}
