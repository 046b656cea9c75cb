using System.Runtime.InteropServices;
using System.Text;

namespace Orvantis.Engine.Synth;

/// <summary>
/// Two channels of samples at 48 kHz. A minute of music takes 23 MB, and a piece several of them: native memory, which goes back to the system
/// at once, since play makes too little garbage to have any cleared.
/// </summary>
internal sealed unsafe class Stereo(int length) : IDisposable
{
    public const int Rate = 48000;

    /// <summary>Bytes before the samples of a WAV file, and for each moment.</summary>
    public const int HeaderSize = 44, MomentSize = 4;

    readonly int room = length;
    float* samples = (float*)NativeMemory.AllocZeroed((nuint)length * 2, sizeof(float));

    ~Stereo() => Free();

    public Span<float> Left => new(samples, Length);
    public Span<float> Right => new(samples + room, Length);
    public int Length { get; private set; } = length;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public double Peak => Math.Max(PeakOf(Left), PeakOf(Right));

    static float PeakOf(Span<float> channel)
    {
        var peak = 0f;
        foreach (var sample in channel)
            peak = Math.Max(peak, Math.Abs(sample));
        return peak;
    }

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    void Free()
    {
        NativeMemory.Free(samples);
        samples = null;
        Length = 0;
    }

    public void Add(Stereo other, double gain)
    {
        Add(other.Left, Left, (float)gain);
        Add(other.Right, Right, (float)gain);
    }

    static void Add(Span<float> from, Span<float> to, float gain)
    {
        for (var i = 0; i < Math.Min(from.Length, to.Length); i++)
            to[i] += from[i] * gain;
    }

    public void Scale(int i, double gain)
    {
        Left[i] *= (float)gain;
        Right[i] *= (float)gain;
    }

    public void Shorten(int newLength) => Length = Math.Min(Length, newLength);

    /// <summary>Its length without what is softer than that at the end.</summary>
    public int LengthAbove(double floor)
    {
        var end = Length;
        while (end > 1 && Math.Abs(Left[end - 1]) < floor && Math.Abs(Right[end - 1]) < floor)
            end--;
        return end;
    }

    /// <summary>Lays what rings on after the loop's end over its beginning.</summary>
    public void Wrap(int loop)
    {
        for (var i = loop; i < Length; i++)
        {
            Left[i % loop] += Left[i];
            Right[i % loop] += Right[i];
        }
        Shorten(loop);
    }

    /// <summary>As a WAV file of 16 bits.</summary>
    public void WriteWav(Stream file)
    {
        using var writer = new BinaryWriter(file, Encoding.UTF8, leaveOpen: true);
        writer.Write("RIFF"u8);
        writer.Write(HeaderSize - 8 + Length * MomentSize);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(0x00020001); // whole numbers, two channels
        writer.Write(Rate);
        writer.Write(Rate * MomentSize);
        writer.Write((short)MomentSize);
        writer.Write((short)16);
        writer.Write("data"u8);
        writer.Write(Length * MomentSize);
        for (var i = 0; i < Length; i++)
        {
            writer.Write((short)MathF.Round(Left[i] * 32767));
            writer.Write((short)MathF.Round(Right[i] * 32767));
        }
    }

    public static double SecondsOf(int bytes) => (double)bytes / MomentSize / Rate;

    /// <summary>A full disk or a lost one may have left less than was written here.</summary>
    public static bool IsWhole(string wavFile)
    {
        if (!File.Exists(wavFile))
            return false;

        using var reader = new BinaryReader(File.OpenRead(wavFile));
        var length = reader.BaseStream.Length;
        if (length <= HeaderSize)
            return false;

        reader.BaseStream.Position = HeaderSize - sizeof(int);
        return reader.ReadInt32() == length - HeaderSize;
    }
}
