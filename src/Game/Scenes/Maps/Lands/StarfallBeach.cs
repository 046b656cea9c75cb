namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Dark sand under a clear night, and stars that have come down.</summary>
    static MapLook[] StarfallBeach()
    {
        var land = new MapLook("sand:F0DBA6 F5E4B8 E8CF98 D2B27C FFF3D0", [], "D6F4F8", [Palm], [Pebble, Castle, Bush], [Parasol, Stall, Bench], ["decal-tuft:D2B27C", "decal-flowers:FFF3DC FF9AC4"])
        {
            Sun = "6478B8",
            Tint = "4A5AA0",
            Lamps = 0.6f,
        };
        return [land, land, land, land, land, land with { Ring = "8A8AC0 E8E8FF" }];
    }
}
