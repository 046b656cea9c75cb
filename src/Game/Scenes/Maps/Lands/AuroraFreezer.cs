namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Deep blue under green and violet bands.</summary>
    static MapLook[] AuroraFreezer()
    {
        var land = new MapLook("snow:DCE9F6 E8F2FB CFDFF0 AFC6E0 FFFFFF", ["AFC6E0", "8FA8CC", "C3D4E8", "D3E0F0"], "EAF6FF", [Snowy], [Ice, Snowman, Ice], [Lamp, Vending, Mailbox], ["decal-tuft:AFC6E0", "decal-crack:B8F0FF 8FA8CC"])
        {
            Sun = "7C98DC",
            Tint = "5A7AD0",
            Lamps = 0.5f,
            Veils = [new("veil-band", 4, 1.1f, 0.9f, 0.35f)],
        };
        return [land, land, land, land, land, land with { Ring = "8A8AC0 E8E8FF" }];
    }
}
