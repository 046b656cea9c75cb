namespace Orvantis.Game;

public sealed partial record MapLook
{
    static MapLook[] StairlessTower()
    {
        var land = new MapLook("slabs:8E86C6 9990D0 8077BA 6C62A8 B4ADE4", [], "C9C0F0", [Pillar], [Pillar with { Size = 0.7f }, Violet], [Door, Lamp, Arcade], ["decal-crack:7DFFEE 5F569C"]);
        return [land, land, land, land, land, land];
    }
}
