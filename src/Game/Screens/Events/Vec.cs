namespace Orvantis.Game;

/// <summary>A vector of the die: x to the right, y up the screen, z towards the player.</summary>
public struct Vec(float x, float y, float z)
{
    public float x = x, y = y, z = z;

    public readonly Vec clone() => this;
    public readonly float size() => MathF.Sqrt(dot(this));

    /// <summary>Becomes one long; nothing stays nothing.</summary>
    public Vec normalize()
    {
        if (size() is > 0 and var length)
            this = mul(1 / length);
        return this;
    }

    public readonly Vec add(Vec v) => new(x + v.x, y + v.y, z + v.z);
    public readonly Vec mul(float k) => new(x * k, y * k, z * k);
    public readonly float dot(Vec v) => x * v.x + y * v.y + z * v.z;
    public readonly Vec cross(Vec v) => new(y * v.z - z * v.y, z * v.x - x * v.z, x * v.y - y * v.x);

    // Right-handed about their axis, in radians.
    public readonly Vec rotateX(float a) => new(x, MathF.Cos(a) * y - MathF.Sin(a) * z, MathF.Cos(a) * z + MathF.Sin(a) * y);
    public readonly Vec rotateY(float a) => new(MathF.Sin(a) * z + MathF.Cos(a) * x, y, MathF.Cos(a) * z - MathF.Sin(a) * x);
    public readonly Vec rotateZ(float a) => new(MathF.Cos(a) * x - MathF.Sin(a) * y, MathF.Cos(a) * y + MathF.Sin(a) * x, z);

    public override readonly string ToString() => FormattableString.Invariant($"[{x},{y},{z}]");
}
