/*
 * Supplies six looks for one land, all grown from a single base. The method first makes local
 * props, some of them recoloured or resized copies of others, then puts them into land together
 * with shared props such as Lamp, and returns six `with` copies of land. What a copy does not name
 * comes from land, so an edit there reaches just the entries that leave that member alone.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Midnight between closed shutters: signs, noodles, machines that never sleep, and a crossing without anybody.</summary>
    static MapLook[] LateNightStreet()
    {
        MapProp shutter = new("prop-shutter", 1.2f, 0.9f), neon = new("prop-neon", 0.35f), tent = new("prop-tent", 0.9f), claw = new("prop-claw", 0.65f);
        MapProp signal = new("prop-signal", 0.25f);
        // Size and Foot are independent, and `with` changes only what it names. A copy that sets
        // Size alone keeps the old Foot, as neon at 0.7 does in the second look, so give both
        // where both shall change.
        MapProp closed = shutter with { Size = 0.8f, Foot = 0.8f };
        // The first three colours are the same in aqua and gold and only the last two differ, so a
        // change to the shared three belongs in both strings.
        MapProp aqua = neon with { Picture = "prop-neon:8E9AE0 3A3F8E 1E1B54 7DFFEE FFE05A" };
        MapProp gold = neon with { Picture = "prop-neon:8E9AE0 3A3F8E 1E1B54 FFC93A FF6FB8" };
        MapProp rose = shutter with { Picture = "prop-shutter:F0D0E4 B890BC 6A4A8A E07AA8 9A3A78 4A1E50" };
        MapProp teal = shutter with { Picture = "prop-shutter:D0F0F0 88B8C8 4A6A94 4AB8B8 2A6A90 1E3A64" };
        // The fourth ground colour, 727CB4, comes back in the tufts and tiles. The third, fourth
        // and fifth looks bring their own ground and repeat its fourth colour in Flat likewise, so
        // these change together.
        var land = new MapLook("fans:A4AEDC AEB8E6 98A2D0 727CB4 D8E0FF", [], "2E3478",
            [Teal, Lamp, Teal], [Cone, Bush, Mailbox], [Vending, Bench, Lamp], ["decal-tuft:727CB4", "decal-tiles:BCC6EC 727CB4"])
        {
            Row = [shutter, teal, shutter, rose],
            Marks = [neon, claw],
            Sun = "6C74B4",
            Lamps = 0.8f,
        };
        // Lamps run 0.65, 0.8, 0.85, 0.9, 1, 0.9; the 0.8 is land's own value, since the second
        // look sets none.
        return
        [
            land with
            {
                Marks = [closed, rose with { Size = 0.8f, Foot = 0.8f }], Low = [Mailbox, Cone, Bush], Tall = [Lamp, closed, Teal],
                Town = [Bench, Lamp, Vending], Sun = "848CC4", Tint = "4E5AA4", Lamps = 0.65f,
            },
            land with
            {
                Ground = "fans:B8A4DC C2AEE6 AC98D0 8A72B4 F0D8FF", Marks = [neon, aqua, gold], Low = [Cone, neon with { Size = 0.7f }, Mailbox],
                Tall = [Teal, neon, Teal, gold, aqua], Patches = ["decal-neonpool", "decal-neonpool:2E3A80 FFC93A 7DFFEE"], Sun = "7468B0", Tint = "4A2C80",
            },
            land with
            {
                Ground = "slabs:C8A8B4 D2B2BC BC9CAA 94748C F4D8DC", Marks = [tent, gold], Low = [Bench, Cone, tent with { Size = 0.7f, Foot = 0.65f }],
                Town = [tent, Vending, Lamp], Tall = [Teal, gold, Teal], Row = [tent, rose, shutter], Flat = ["decal-tuft:94748C", "decal-tiles:DCC0C4 94748C"],
                Sun = "8C6C98", Tint = "5A2E5E", Lamps = 0.85f,
            },
            land with
            {
                Ground = "slabs:94B4D4 9EBEDE 88A8C8 6888B0 D0ECFF", Marks = [claw, Vending, claw], Low = [claw, Arcade, Vending], Town = [Arcade, claw, Cone],
                Tall = [Teal, aqua, Teal], Row = [teal, claw, teal, Arcade], Flat = ["decal-tiles:A8C4E0 6888B0"], Sun = "5874AC", Tint = "244A80",
                Lamps = 0.9f,
            },
            land with
            {
                Ground = "street:A4A8C8 AEB2D2 989CBC 7478A0 DCE0F8", Marks = [signal, BusStop], Low = [Cone, signal, Mailbox], Town = [BusStop, Bench, Lamp],
                Tall = [Lamp, Teal, signal], Flat = ["decal-tuft:7478A0"], Patches = ["decal-crossing"], Sun = "545C9C", Tint = "1E2460", Lamps = 1,
            },
            land with { Marks = [neon], Low = [Cone, signal], Patches = ["decal-neonpool"], Sun = "6468AC", Tint = "2A2C70", Lamps = 0.9f, Ring = "FFB8E0" },
        ];
    }
}
