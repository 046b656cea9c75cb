namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Midnight between lamps, signs and machines that never close.</summary>
    static MapLook[] LateNightStreet()
    {
        var land = new MapLook("street:AAB4C8 B5BFD1 9DA8BE 8793AD CBD4E2", ["8E9AB4", "7F8AA6", "B9C0CF", "C6CCD9"], "CFDDF2", [Teal, BusStop, Lamp, Teal], [Bush, Cone, Mailbox], [Vending, Bench, Lamp], ["decal-tiles:C4CCDC 8793AD", "decal-tuft:7FA890"])
        {
            Sun = "5C66A8",
            Tint = "3A4488",
            Lamps = 0.75f,
        };
        return [land, land, land, land, land, land with { Ring = "8A8AC0 E8E8FF" }];
    }
}
