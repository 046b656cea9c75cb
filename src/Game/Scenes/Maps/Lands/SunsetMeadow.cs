/*
 * Describes six looks that follow an evening from gold to dusk. All are `with` copies of the base
 * land, and the progress lies in what they override: Sun and Tint shift, Lamps rise and the first
 * number of Shadow grows. The fifth look breaks with the base most, clearing both shadow and
 * veils. The last returns to the low sun of the fourth and adds a Ring colour.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>The day goes down over fields: gold, then amber, then the last red, and somebody lights the lamps.</summary>
    static MapLook[] SunsetMeadow()
    {
        MapProp scarecrow = new("prop-scarecrow", 0.3f), sunflower = new("prop-sunflower", 0.2f, 0.85f), bale = new("prop-bale", 0.65f, 0.9f);
        // Two pairs are easy to mix up: prop-sunflowers is the clump and prop-sunflower the single
        // one, and the local lamp is a prop-hooklamp, apart from the shared Lamp that the base
        // uses.
        MapProp clump = new("prop-sunflowers", 0.45f, 0.9f), mill = new("prop-mill", 0.75f), lamp = new("prop-hooklamp", 0.25f), fence = new("prop-fence", 1);
        // amber and red are both the shared Tree with another palette, so a change to the measures
        // of Tree reaches them too.
        MapProp amber = Tree with { Picture = "prop-tree:FFE9A0 F0A848 A85A48 A8705A 5E3B4E" };
        MapProp red = Tree with { Picture = "prop-tree:FFC08A E0644A 8A2A50 9A6058 4E2C4A" };
        // The fourth ground colour, 98A444, is repeated for the tufts. The third, fourth and fifth
        // looks start their Path with the fourth colour of their own ground, and the ponds of the
        // latter two use it as well.
        var land = new MapLook("grass:C2CC5A CCD666 B6C052 98A444 E8EC84", ["98A444", "A87450", "E8BC84", "F4D09A"], "FFD890",
            [amber, Tree, amber], [Bush, sunflower, bale], [Lamp, Sign, Mailbox], ["decal-tuft:98A444", "decal-flowers:FFF0C0 FF8A4A"])
        {
            Marks = [scarecrow, sunflower],
            Sun = "FFE0B0",
            Lamps = 0.25f,
            Shadow = new(1.9f, -0.3f),
            Veils = [new("veil-beam:FFE8A8", 4, 1.2f, 0.5f)],
        };
        // The first number of Shadow runs 1.4, 1.9 from land, 2.2 and 2.7, while the second stays
        // at -0.3. The fifth look has to write default and an empty Veils, because leaving them
        // out would bring back the shadow and beam of land.
        return
        [
            land with { Marks = [scarecrow, bale], Sun = "FFECC8", Shadow = new(1.4f, -0.3f) },
            land with
            {
                Marks = [clump with { Size = 1.1f, Foot = 0.5f }, scarecrow], Low = [sunflower, clump], Tall = [clump, clump, amber],
                Row = [clump, sunflower, clump],
            },
            land with
            {
                Ground = "field:EAD090 F2DA9E E0C484 BE9A64 FFF0C0", Path = ["BE9A64", "9C7450", "E8C08C", "F4D2A4"], Marks = [mill, bale],
                Low = [bale, bale, fence], Tall = [amber, mill, amber], Row = [fence, bale, fence, amber], Flat = ["decal-tuft:C49244", "decal-tuft:FFE08A"],
                Sun = "FFDDB8", Tint = "FFB870", Shadow = new(2.2f, -0.3f),
            },
            land with
            {
                Ground = "grass:D4B888 DEC292 C8AC7E A08058 F8DCA4", Path = ["A08058", "8A6054", "E8C49C", "F4D4AE"],
                Marks = [red with { Size = 1.25f }, scarecrow], Low = [Bush with { Picture = "prop-bush:FFD08A E8824A 8A3A50 FFF0A0" }, Stump, bale],
                Tall = [red, amber, red], Flat = ["decal-flowers:FFD86A E0504A", "decal-tuft:FFC06A", "decal-flowers:FF9A6A FFF0A0"],
                Patches = ["decal-pond~lily:A08058 C8A0D0 FFE0C0", "decal-bed:E8708A FFB0A0 FFE08A"], Sun = "F4BCA4", Tint = "F8806A", Lamps = 0.4f,
                Shadow = new(2.7f, -0.3f),
            },
            land with
            {
                Ground = "grass:90C4A8 9ACEB2 86B89C 5E947C C8F0B8", Marks = [lamp, mill], Low = [lamp, Bush, bale], Town = [Bench, lamp, Mailbox],
                Tall = [Tree, red, Tree], Flat = ["decal-blooms:FFE08A FFFFFF", "decal-tuft:5E947C"], Patches = ["decal-pond~lily:5E947C C8A0C8 FFD8A0"],
                Path = ["5E947C", "7A6A78", "C4B0A8", "D4C0B4"], Sun = "A8A4BC", Tint = "E0705A", Lamps = 0.8f, Shadow = default, Veils = [],
            },
            land with
            {
                Path = [], Marks = [scarecrow], Low = [sunflower, bale], Sun = "F0A888", Tint = "F0785A", Lamps = 0.4f, Shadow = new(2.7f, -0.3f),
                Ring = "FFF0A0",
            },
        ];
    }
}
