namespace Orvantis.Game;

public sealed partial record MapLook
{
    static MapLook[] MiddleOfRift()
    {
        var land = new MapLook("crystal:D690C8 DE9DD1 CB83BD B066A8 FFD8F4", ["B066A8", "8A4A94", "E6B4DC", "EFC6E6"], "F0D8FF", [Rose, Violet], [Violet, Mushroom], [Door, Lamp, Vending], ["decal-crack:7DFFEE 8A4A94", "decal-flowers:FFE0FA 7DFFEE"]);
        return [land, land, land, land, land, land];
    }
}
