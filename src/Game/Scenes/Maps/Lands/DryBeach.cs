/*
 * Builds the six looks of the beach. The base carries the sand, the ripples and the heat veil, and
 * the entries mostly swap the props in Marks and Low. Two of them, the third and the fifth, also
 * replace the ground.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>White noon over a beach whose sea has left: boats, a guard's empty chair, and heat above the sand.</summary>
    static MapLook[] DryBeach()
    {
        // The mint boat differs from boat only in its colours, and blue is the shared Parasol with
        // another Picture.
        MapProp boat = new("prop-boat", 0.85f), guard = new("prop-guard", 0.55f), mint = boat with { Picture = "prop-boat:FFFFFF 8FE8D8 1F8A8A FFC93A" };
        MapProp blue = Parasol with { Picture = "prop-parasol" };
        var land = new MapLook("sand:F4E2B4 F9EBC6 ECD7A4 D6B884 FFF8E0", [], "FFFBEA",
            [Palm], [Pebble, Castle, Bush], [Parasol, Stall, Bench], ["decal-shells", "decal-tuft:D2B27C"])
        {
            Patches = ["decal-ripple"],
            Marks = [guard, boat],
            Veils = [new("veil-heat", 5, 0.7f, 0.6f, -0.06f)],
        };
        // The first entry clears Patches and Veils with empty lists, because the base would
        // otherwise bring in both. The fifth replaces the veil, going from 5 to 8 and from -0.06
        // to -0.08 in its numbers; the others keep the base's. Castle grows to Size 1.7 in the
        // fourth entry's Marks only, while the same entry's Low uses it unchanged.
        return
        [
            land with
            {
                Marks = [guard, blue with { Size = 1.1f }], Low = [Pebble, Parasol, Castle], Patches = [], Sun = "FFF8EC", Tint = "D6F4F8", Veils = [],
            },
            land with { Marks = [boat, mint], Low = [Pebble, boat with { Size = 0.7f, Foot = 0.55f }] },
            land with
            {
                Ground = "sand:E4DCA0 ECE6B4 D8CF90 B8B470 FFFBD8", Marks = [Stall, Palm with { Size = 1.2f }], Low = [Bush, Palm, Pebble],
                Flat = ["decal-tuft:9AC46A", "decal-flowers:FFF3DC FF9AC4"], Tint = "E4F8E4",
            },
            land with
            {
                Marks = [Castle with { Size = 1.7f, Foot = 1.1f }, guard], Low = [Castle, Castle, Pebble],
                Flat = ["decal-shells", "decal-shells:FFC93A FFE0F0"],
            },
            land with
            {
                Ground = "rock:EAD8B4 F0E0C0 E0CCA4 C4A880 FFF6DC", Marks = [mint, guard, boat], Low = [Pebble, Rock], Town = [Sign, Bench, Mailbox],
                Tall = [Palm, Pebble], Flat = ["decal-crack:C4A880 A88A6A", "decal-shells", "decal-crack:C4A880 A88A6A"], Tint = "FFFFFF",
                Veils = [new("veil-heat", 8, 0.7f, 0.8f, -0.08f)],
            },
            land with { Marks = [boat], Low = [Castle, Pebble], Ring = "FFFFFF" },
        ];
    }
}
