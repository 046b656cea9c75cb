namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>A low orange sun, and long shadows to one side.</summary>
    static MapLook[] SunsetMeadow()
    {
        var land = new MapLook("grass:86CE62 90D669 7CC55C 62B456 B0E67C", Dirt, "C4F0E8", [Tree], [Bush, Rock, Hay], [Vending, Lamp, Cone], ["decal-flowers", "decal-tuft", "decal-flowers"])
        {
            Sun = "FFCC9C",
            Tint = "FFC08A",
            Lamps = 0.15f,
            Shadow = new(2.1f, -0.3f),
        };
        return [land, land, land, land, land, land with { Ring = "8A8AC0 E8E8FF" }];
    }
}
