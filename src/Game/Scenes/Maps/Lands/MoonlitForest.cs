namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Silver-blue, with beams between the trees.</summary>
    static MapLook[] MoonlitForest()
    {
        var land = new MapLook("wood:6FC09A 7BCAA4 66B491 4C9A80 A6F0C8", ["4C9A80", "6F7A72", "B8B48E", "C8C4A0"], "BFE8F0", [Pine, Teal, Pine], [Mushroom, Bush, Stump], [Lamp, Sign, Mailbox], ["decal-tuft:4C9A80", "decal-flowers:FFD0F0 FFF6B0"])
        {
            Sun = "7C98D8",
            Tint = "8AA8E0",
            Lamps = 0.35f,
            Veils = [new("veil-beam:D8E8FF", 6, 1.2f, 0.6f)],
        };
        return [land, land, land, land, land, land with { Ring = "8A8AC0 E8E8FF" }];
    }
}
