namespace Orvantis.Engine.Synth;

/// <summary>Two channels of samples at 48 kHz.</summary>
internal sealed class Stereo(int length)
{
    public const int Rate = 48000;

    public float[] Left { get; private set; } = new float[length];
    public float[] Right { get; private set; } = new float[length];
    public int Length => Left.Length;

    public static int Samples(double seconds) => (int)Math.Round(seconds * Rate);

    public double Peak
    {
        get
        {
            var peak = 0f;
            for (var i = 0; i < Length; i++)
                peak = Math.Max(peak, Math.Max(Math.Abs(Left[i]), Math.Abs(Right[i])));
            return peak;
        }
    }

    public void Clear()
    {
        Array.Clear(Left);
        Array.Clear(Right);
    }

    public void Add(Stereo other, double gain)
    {
        var factor = (float)gain;
        var common = Math.Min(Length, other.Length);
        for (var i = 0; i < common; i++)
        {
            Left[i] += other.Left[i] * factor;
            Right[i] += other.Right[i] * factor;
        }
    }

    public void Scale(int i, double gain)
    {
        Left[i] *= (float)gain;
        Right[i] *= (float)gain;
    }

    public void Resize(int newLength)
    {
        var (left, right) = (Left, Right);
        Array.Resize(ref left, newLength);
        Array.Resize(ref right, newLength);
        (Left, Right) = (left, right);
    }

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
        Resize(loop);
    }

    /// <summary>As a WAV file of 16 bits.</summary>
    public byte[] ToWav()
    {
        var file = new byte[44 + Length * 4];
        using var writer = new BinaryWriter(new MemoryStream(file));
        writer.Write("RIFF"u8);
        writer.Write(36 + Length * 4);
        writer.Write("WAVEfmt "u8);
        writer.Write(16);
        writer.Write(0x00020001); // whole numbers, two channels
        writer.Write(Rate);
        writer.Write(Rate * 4);
        writer.Write(0x00100004); // 4 bytes a moment, 16 bits a sample
        writer.Write("data"u8);
        writer.Write(Length * 4);
        for (var i = 0; i < Length; i++)
        {
            writer.Write((short)MathF.Round(Left[i] * 32767));
            writer.Write((short)MathF.Round(Right[i] * 32767));
        }
        return file;
    }

    /// <summary>Seconds of a WAV file that was written here.</summary>
    public static double SecondsOf(long wavBytes) => (wavBytes - 44) / 4.0 / Rate;
}
