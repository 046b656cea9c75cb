/*
 * Builds the six looks of the fallen street. Shop fronts in three colourings and a cart join the
 * shared props, a base look arranges them, and the entries vary that base, mostly in what stands
 * in Marks, Low, Town and Row.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>A whole street under clouds, as it came down: aslant, in cracks, its lights still on.</summary>
    static MapLook[] CrashLandedStreet()
    {
        MapProp shop = new("prop-shop", 1.2f, 0.9f), cart = new("prop-cart", 0.5f, 0.8f);
        // Both recoloured shops take their size and Foot from shop, so resizing it resizes all
        // three.
        MapProp green = shop with { Picture = "prop-shop:DCFFD0 5CCB6A 1F7A66 FFF6E4 E6D8E8 A898C8 5A2F8A" };
        MapProp blue = shop with { Picture = "prop-shop:D0ECFF 5FA8FF 2C4AC0 F0F4FF D0D8F0 8E98C8 A83A5A" };
        var land = new MapLook("street:AAB4C8 B5BFD1 9DA8BE 8793AD CBD4E2", ["8E9AB4", "7F8AA6", "B9C0CF", "C6CCD9"], "B8C4DC",
            [Teal, BusStop, Lamp, Teal], [Bush, Cone, Mailbox], [Vending, Bench, Lamp], ["decal-tiles:C4CCDC 8793AD", "decal-tuft:7FA890"])
        {
            Patches = ["decal-crater:8793AD 5E6A8A", "decal-pond~lily:9DA8BE 8CA6D0 DCEAFF"],
            Row = [shop, green, Teal, blue],
            Marks = [shop, cart, green, cart],
            Sun = "E0E4F4",
            Lamps = 0.3f,
        };
        // The second entry is land itself and not a copy, so every edit to the base shows there in
        // full. Row is replaced only in the first and fourth entries. Lamps runs 0.2, 0.3, 0.35,
        // 0.45, 0.6 and 0.5, the 0.3 being the base's.
        return
        [
            land with { Row = [Teal, shop, Teal, BusStop], Marks = [cart, shop], Sun = "ECECF8", Lamps = 0.2f },
            land,
            land with { Marks = [BusStop, cart, blue], Low = [Cone, Bench, Cone], Town = [BusStop, Vending, Mailbox], Sun = "D4DAF0", Lamps = 0.35f },
            land with
            {
                Ground = "slabs:B8B4C4 C2BECE ACA8BA 928EA8 DCD8EA", Marks = [Stall, cart, shop], Low = [Bench, Bush, Stall], Town = [Stall, Vending, Lamp],
                Row = [Stall, green, Stall, shop], Sun = "E4D8E4", Tint = "C8B8D0", Lamps = 0.45f,
            },
            land with
            {
                Marks = [Arcade, blue, cart], Low = [Cone, Arcade, Mailbox], Town = [Lamp, Arcade, Vending], Tall = [Lamp, Teal, BusStop], Sun = "B8BCE0",
                Tint = "8E9AC8", Lamps = 0.6f,
            },
            land with { Path = [], Marks = [cart, Lamp], Low = [Cone, cart, Cone], Sun = "C0C4E4", Tint = "98A4CC", Lamps = 0.5f, Ring = "FFE9A0" },
        ];
    }
}
