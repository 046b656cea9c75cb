/*
 * Makes six looks for a rose land of floating pieces, each a `with` copy of the base called land.
 * Local props feed both the base and the copies, so a change to spark or isle shows in several
 * looks at once. The order of the array matters, as nothing set here names an entry.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Rose without a sun: the ground is open in places, stars shine through it, and pieces of elsewhere float by.</summary>
    static MapLook[] MiddleOfRift()
    {
        // small takes its picture from spark. The fourth look gives gold the same 0.6 and 0.5 by
        // hand, so keep the two in step.
        MapProp isle = new("prop-isle", 0.5f), spark = new("prop-spark", 0.55f), small = spark with { Size = 0.6f, Foot = 0.5f };
        MapProp gold = spark with { Picture = "prop-spark:FFFFFF FFE08A E08A3A" };
        var land = new MapLook("crystal:D690C8 DE9DD1 CB83BD B066A8 FFD8F4", ["B066A8", "8A4A94", "E6B4DC", "EFC6E6"], "F0D8FF",
            [Rose, Violet], [Violet, Mushroom], [Door, Lamp, Vending], ["decal-crack:7DFFEE 8A4A94", "decal-flowers:FFE0FA 7DFFEE"])
        {
            Patches = ["decal-rip"],
            Marks = [spark, isle],
            Sun = "FCE4F8",
            Lamps = 0.35f,
        };
        // An empty list is not the same as none: the first look clears Patches with [], while the
        // others leave it out and inherit decal-rip.
        return
        [
            land with { Marks = [isle], Patches = [], Sun = "FFF0F8", Tint = "FFE4F0", Lamps = 0.25f },
            land with { Marks = [spark], Low = [small, Violet, Mushroom] },
            land with
            {
                Ground = "crystal:C48AD8 CE98E0 B87CCC 9A60B4 F8DCFF", Marks = [isle, Door with { Size = 1.2f }], Low = [Door, Violet],
                Town = [Vending, Bench, Lamp], Tint = "E4CCFF",
            },
            land with { Marks = [gold, isle], Low = [Mushroom, gold with { Size = 0.6f, Foot = 0.5f }], Sun = "F4CCE4", Tint = "F8B8D8", Lamps = 0.45f },
            land with { Marks = [spark, isle, gold], Low = [small, Violet], Path = [], Sun = "E0B4E4", Tint = "D098E8", Lamps = 0.6f },
            land with { Path = [], Marks = [spark], Low = [small, Violet], Sun = "E4BCE8", Tint = "D8A8EC", Lamps = 0.55f, Ring = "D8FFFA" },
        ];
    }
}
