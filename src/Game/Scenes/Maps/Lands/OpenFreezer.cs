/*
 * Returns six snowy looks, each a `with` copy of the base land. The first differs least and
 * changes only Sun, Lamps and Shadow, while the fourth also swaps the snow for crystal. Members
 * left out of an entry come from land.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>A cold morning, and the yellow lamp of a refrigerator that somebody left open.</summary>
    static MapLook[] OpenFreezer()
    {
        MapProp fridge = new("prop-fridge", 0.8f, 0.9f), pop = new("prop-icepop", 0.35f);
        // lime and orange replace the whole Picture string, so the name before the colon must be
        // repeated; the other values stay those of pop.
        MapProp lime = pop with { Picture = "prop-icepop:F4FFD8 9CE05A 2F9A66 FFFFFF" };
        MapProp orange = pop with { Picture = "prop-icepop:FFF0D0 FFA84A D8603A FFF6B0" };
        // AFC6E0 is the fourth ground colour and is used again for the tufts, so change both
        // together.
        var land = new MapLook("snow:DCE9F6 E8F2FB CFDFF0 AFC6E0 FFFFFF", ["AFC6E0", "8FA8CC", "C3D4E8", "D3E0F0"], "EAF6FF",
            [Snowy], [Ice, Snowman, Ice], [Lamp, Vending, Mailbox], ["decal-tuft:AFC6E0", "decal-crack:B8F0FF 8FA8CC"])
        {
            Patches = ["decal-pond~lily:C8DAEE A4D4F6 FFFFFF"],
            Marks = [fridge, pop],
            Sun = "E4ECFC",
            Lamps = 0.4f,
        };
        // Shadow is set in the first look alone; the others keep the default of MapLook.
        return
        [
            land with { Sun = "F4F4FF", Lamps = 0.3f, Shadow = new(0.9f, -0.3f) },
            land with
            {
                Marks = [pop, lime, orange], Low = [pop, orange, Ice, lime], Tall = [Snowy, pop, Snowy], Sun = "EEF0FF", Tint = "FFEAF4", Lamps = 0.3f,
            },
            land with { Marks = [fridge, Snowman with { Size = 1.4f, Foot = 0.75f }], Low = [Snowman, Ice], Town = [Bench, Lamp, Mailbox], Sun = "DCE4FC" },
            land with
            {
                Marks = [Ice with { Size = 1.5f, Foot = 1.2f }, fridge], Low = [Ice], Ground = "crystal:C4DCF4 D0E6F8 B6D0EC 94B4DC F4FCFF",
                Tint = "D0ECFF", Sun = "D8E8FF",
            },
            land with { Marks = [fridge, lime, fridge], Low = [pop, Snowman, Ice], Sun = "B8C8F0", Tint = "A8BCEC", Lamps = 0.65f },
            land with { Path = [], Marks = [pop], Low = [Ice], Sun = "C4D0F4", Tint = "B4C8F0", Lamps = 0.55f, Ring = "FFFFFF" },
        ];
    }
}
