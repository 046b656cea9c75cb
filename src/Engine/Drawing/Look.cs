namespace Orvantis.Engine;

/// <summary>What travels with every corner: colours and effects, packed into bytes.</summary>
internal struct Look
{
    public uint Color, Flash, Effects;

    /// <summary>Values that no corner can carry: they cost a batch of their own.</summary>
    public ShaderValues? Rare;

    /// <summary>Nothing below it shows through, so it need not be mixed with that.</summary>
    public bool Covers;

    public readonly bool IsLit => (Effects >> 8 & 255) == (uint)ShadeMode.Lit;

    /// <summary>Nothing shines through it, and its colour is shown as it is.</summary>
    public readonly bool IsSolid => Color >> 24 == 255 && IsPlain;
    public readonly bool IsPlain => Flash == 0 && Effects == NoEffects && Rare is null;

    /// <summary>Of a picture that is shown as it is.</summary>
    public const uint NoEffects = 128 << 16;

    public static Look Of(Drawable drawable, float alpha)
    {
        var material = drawable.Material;
        var (own, shared) = (drawable.Values, material.Values);
        var color = drawable.Color;
        var mode = material.Shader.Mode;
        if (mode == ShadeMode.Lit && Light.Seen == 0)
            mode = ShadeMode.Sprite;
        var covers = mode == ShadeMode.Solid;
        if (covers)
            mode = ShadeMode.Sprite;
        alpha *= drawable.StateAlpha;
        var look = new Look { Covers = covers, Effects = (uint)mode << 8 | Part(0.5f + drawable.Brightness / 2) << 16 };
        if (!own.IsEmpty || !shared.IsEmpty)
        {
            if (Has("_Alpha"))
                alpha *= Value("_Alpha");
            var source = own.Has("_FlashAmount") ? own : shared;
            if (source.GetFloat("_FlashAmount") is not 0 and var flash)
                look.Flash = Pack((own.Has("_FlashColor") ? own : shared).GetColor("_FlashColor") with { A = flash });
            look.Effects |= Part(Value("_GrayAmount"));
            if (IsRare(own))
                look.Rare = own;
            else if (IsRare(shared))
                look.Rare = shared;
        }
        if (mode == ShadeMode.Lit)
            look.Rare ??= own;
        look.Color = Pack(color with { A = color.A * alpha });
        return look;

        static bool IsRare(ShaderValues values) => values.GetFloat("_BlurX") != 0 || values.GetFloat("_BlurY") != 0 || values.GetFloat("_ShineLocation") > 0
            || values.GetFloat("_HologramBlend") > 0 || values.GetFloat("_UseGhost") > 0;
        bool Has(string name) => own.Has(name) || shared.Has(name);
        float Value(string name) => (own.Has(name) ? own : shared).GetFloat(name);
    }

    public static uint Pack(Color color) => Part(color.R) | Part(color.G) << 8 | Part(color.B) << 16 | Part(color.A) << 24;

    static uint Part(float share) => (uint)(Math.Clamp(share, 0, 1) * 255 + 0.5f);

    /// <summary>One packed colour times another.</summary>
    public static uint Multiply(uint a, uint b)
    {
        if (a == uint.MaxValue)
            return b;
        if (b == uint.MaxValue)
            return a;

        uint product = 0;
        for (var shift = 0; shift < 32; shift += 8)
            product |= ((a >> shift & 255) * (b >> shift & 255) + 127) / 255 << shift;
        return product;
    }
}
