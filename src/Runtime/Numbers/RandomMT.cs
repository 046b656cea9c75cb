namespace Orvantis.Runtime;

/// <summary>
/// Dice that fall alike on every client that sets the same seed. The order of its numbers is our own: the seeded words come first as
/// they are, and every later block starts from the seed again. Not a digit here may change, or clients part ways.
/// </summary>
public sealed class RandomMT
{
    public const int N = 624;
    public const int M = 397;
    public const uint K = 0x9908B0DF;
    public const uint DEFAULT_SEED = 4357;
    const double FINAL_CONSTANT = 1.0 / 4294967296.0;
    const float Steps = 1000000;

    public static readonly RandomMT instance = new((ulong)new Random(Environment.TickCount).Next());

    readonly uint[] state = new uint[N + 1];
    int next;
    ulong seedValue;

    public RandomMT(ulong _seed)
    {
        seedValue = _seed;
        _SeedMT(_seed);
    }

    public RandomMT() => _SeedMT(DEFAULT_SEED);

    /// <summary>Writing it starts the shared sequence afresh.</summary>
    public static int seed
    {
        get => (int)instance.seedValue;
        set
        {
            instance.seedValue = (ulong)value;
            instance._SeedMT(instance.seedValue);
        }
    }

    /// <summary>Without the upper end.</summary>
    public static int Range(int minValue, int maxValue) => instance.RandomRange(minValue, maxValue);

    public static int Range(int minValue, int maxValue, bool inclusive) =>
        inclusive ? minValue + instance.RandomRange(0, Width(minValue, maxValue) + 1) : instance.RandomRange(minValue, maxValue);

    /// <summary>Both ends included, in steps of a millionth; bounds up to about 2147.</summary>
    public static float Range(float minValue, float maxValue) => Range(minValue, maxValue, true);

    public static float Range(float minValue, float maxValue, bool inclusive)
    {
        if (!inclusive)
            return minValue + MathF.Abs(maxValue - minValue) * (float)(FINAL_CONSTANT * instance.RandomInt());

        var from = (int)(minValue * Steps);
        var to = (int)(maxValue * Steps);
        return (from + instance.RandomRange(0, Width(from, to) + 1)) / Steps;
    }

    /// <summary>32 random bits.</summary>
    public ulong RandomInt()
    {
        if (next == N)
            return _ReloadMT();
        return Temper(state[next++]);
    }

    public double RandomDouble() => FINAL_CONSTANT * RandomInt();

    /// <summary>May round up to exactly 1.</summary>
    public float RandomFloat() => (float)RandomDouble();

    /// <summary>Without the upper end; an empty range answers lo and draws nothing.</summary>
    public int RandomRange(int lo, int hi)
    {
        if (lo >= hi)
            return lo;
        var draw = (int)(uint)RandomInt();
        var width = unchecked(hi - lo);
        return width == -1 ? lo : unchecked(lo + Math.Abs(draw % width));
    }

    static int Width(int from, int to) => unchecked(to >= from ? to - from : from - to);

    void _SeedMT(ulong _seed)
    {
        var x = (uint)_seed | 1;
        for (var i = N; i >= 0; i--)
            state[i] = x *= 69069;
        next = 0;
    }

    /// <summary>The draw after a whole block; the next one hands out the same word once more.</summary>
    ulong _ReloadMT()
    {
        _SeedMT(seedValue);
        for (var i = 0; i < N; i++)
        {
            var following = state[(i + 1) % N];
            var mixed = (state[i] & 0x80000000) | (following & 0x7FFFFFFF);
            state[i] = state[(i + M) % N] ^ (mixed >> 1) ^ ((following & 1) * K);
        }
        return Temper(state[0]);
    }

    static uint Temper(uint y)
    {
        y ^= y >> 11;
        y ^= (y << 7) & 0x9D2C5680;
        y ^= (y << 15) & 0xEFC60000;
        return y ^ (y >> 18);
    }
}
