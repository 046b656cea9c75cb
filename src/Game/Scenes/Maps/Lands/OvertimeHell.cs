namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>A black-red night in which nobody goes home.</summary>
    static MapLook[] OvertimeHell()
    {
        var land = new MapLook("rock:B2616E BC6D79 A25563 87414F FFB27C", ["8E4152", "6E2F46", "C98078", "D8937F"], "F0A08A", [Charred, Ember], [Horn, Vent, Ember], [Cone, Vending, Sign], ["decal-crack:FFC46A 4E1A38", "decal-crack:FF8A3A 4E1A38"])
        {
            Sun = "7A5A88",
            Tint = "5A2A4A",
            Lamps = 0.65f,
        };
        return [land, land, land, land, land, land with { Ring = "8A8AC0 E8E8FF" }];
    }
}
