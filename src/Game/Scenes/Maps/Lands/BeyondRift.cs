namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Space: what was rose is violet, and all that was dark shines.</summary>
    static MapLook[] BeyondRift()
    {
        var land = new MapLook("crystal:D690C8 DE9DD1 CB83BD B066A8 FFD8F4", ["B066A8", "8A4A94", "E6B4DC", "EFC6E6"], "F0D8FF", [Rose, Violet], [Violet, Mushroom], [Door, Lamp, Vending], ["decal-crack:7DFFEE 8A4A94", "decal-flowers:FFE0FA 7DFFEE"])
        {
            Sun = "5C4C98",
            Tint = "3A2A78",
            Lamps = 0.8f,
        };
        return [land, land, land, land, land, land with { Ring = "8A8AC0 E8E8FF" }];
    }
}
