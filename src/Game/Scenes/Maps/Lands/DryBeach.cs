namespace Orvantis.Game;

public sealed partial record MapLook
{
    static MapLook[] DryBeach()
    {
        var land = new MapLook("sand:F0DBA6 F5E4B8 E8CF98 D2B27C FFF3D0", [], "D6F4F8", [Palm], [Pebble, Castle, Bush], [Parasol, Stall, Bench], ["decal-tuft:D2B27C", "decal-flowers:FFF3DC FF9AC4"]);
        return [land, land, land, land, land, land];
    }
}
