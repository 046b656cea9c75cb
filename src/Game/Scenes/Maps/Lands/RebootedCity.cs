/*
 * Creates six looks for a city of circuits, growing from terminals to towers. Local props and
 * their recoloured copies go into a base, land, and each entry is a `with` copy that overrides
 * ground, props, light or veils. Flat is never overridden and so is common to all six, whereas Row
 * is set only by the fourth and fifth looks.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>It has started again, and deep blue this time: first a line of text, then lights, then a whole city.</summary>
    static MapLook[] RebootedCity()
    {
        MapProp terminal = new("prop-terminal", 0.65f), power = new("prop-power", 0.65f), tower = new("prop-skyscraper", 0.7f, 0.9f);
        // small follows terminal in its picture but has its own Size and Foot, so resizing
        // terminal does not resize it.
        MapProp small = terminal with { Size = 0.75f, Foot = 0.5f }, done = new("prop-done", 0.7f), antenna = new("prop-antenna", 0.5f);
        // aqua and gold keep the numbers given to tower and change only the palette, so the three
        // can stand in one Row at the same scale.
        MapProp aqua = tower with { Picture = "prop-skyscraper:A8E0FF 2E70C8 102A70 7DFFEE FFFFFF" };
        MapProp gold = tower with { Picture = "prop-skyscraper:E8C0FF 7A48B8 2E1868 FFC95A FFF6B0" };
        // Picture holds the name of the image and its colours in one string. Replacing it to
        // recolour the shared Screen means writing prop-billboard again.
        MapProp screen = Screen with { Picture = "prop-billboard:FFD8F0 D85AB8 6A2080" };
        MapProp green = CubeTree with { Picture = "prop-cubetree:F4FFC0 9CE85A 2A8A7A" };
        // The local tree is a recoloured CubeTree and has nothing to do with the shared Tree that
        // other lands use.
        MapProp tree = CubeTree with { Picture = "prop-cubetree:FFE8F8 F078D0 7A2FB8 A9A2DC 5F569C" };
        MapProp amber = terminal with { Picture = "prop-terminal:FFF4E0 E0BCA8 7A5A8E FFB84A 3E2430" };
        // Lamps 0.8 holds for every look but the fifth, which sets 1. The veil reaches only the
        // third and sixth: the first, second and fourth replace it, and the fifth removes it with
        // an empty list.
        var land = new MapLook("circuit:8898DC 92A2E6 7C8CD0 5C6CB8 D0E0FF", [], "20287C",
            [tree, screen], [small, Cone], [Arcade, Lamp, Cone], ["decal-bits"])
        {
            Patches = ["decal-trace:7DFFEE"],
            Marks = [terminal, power],
            Sun = "6C74C0",
            Lamps = 0.8f,
            Veils = [new("veil-boot", 4, 0.8f, 0.6f, 0.5f)],
        };
        // The first look raises the first three numbers of the veil from 4, 0.8 and 0.6 to 6, 0.9
        // and 0.9; the last stays 0.5.
        return
        [
            land with
            {
                Marks = [terminal, amber], Low = [Cone, small], Tall = [tree, terminal, tree], Patches = ["decal-trace:7DFF9A"], Sun = "586CB4",
                Tint = "101C5C", Veils = [new("veil-boot", 6, 0.9f, 0.9f, 0.5f)],
            },
            land with
            {
                Ground = "circuit:A890DC B29AE6 9C84D0 7860B4 F0D8FF", Marks = [power, amber], Low = [power with { Size = 0.6f, Foot = 0.4f }, Arcade, Cone],
                Tall = [tree, screen, tree], Patches = ["decal-trace"], Sun = "7468B4", Tint = "32207C",
                Veils = [new("veil-boot:FFC95A FFFFFF", 4, 0.8f, 0.6f, 0.5f)],
            },
            land with
            {
                Ground = "circuit:88C4C0 92CECA 7CB8B4 5C989C D8FFE8", Marks = [done, terminal],
                Low = [done with { Size = 0.7f, Foot = 0.5f }, green with { Size = 0.7f }, Cone], Tall = [green, green, screen],
                Patches = ["decal-trace:7DFF9A"], Sun = "6C84B8", Tint = "14506C",
            },
            land with
            {
                Ground = "circuit:94B0E8 9EBAF2 88A4DC 6880C0 E0F4FF", Marks = [antenna, done], Low = [antenna with { Size = 0.75f }, small, Cone],
                Tall = [tree, antenna, aqua], Row = [aqua, antenna, aqua], Patches = ["decal-trace:7DFFEE"], Sun = "7888CC", Tint = "2C4CA0",
                Veils = [new("veil-boot:7DFFEE FFFFFF", 5, 0.8f, 0.6f, 0.5f)],
            },
            land with
            {
                Ground = "pixels:B494E0 BE9EEA A888D4 8464B8 FFD0F8", Marks = [tower, aqua, gold], Low = [tree with { Size = 0.7f }, Arcade, Cone],
                Tall = [tree, tower, aqua], Row = [tower, aqua, gold, tower], Patches = ["decal-trace:FF8AD8", "decal-trace"], Sun = "6C64BC", Tint = "5A2CA0",
                Lamps = 1, Veils = [],
            },
            land with { Marks = [power], Low = [Cone, small], Sun = "6870BC", Tint = "242C84", Ring = "FFD88A" },
        ];
    }
}
