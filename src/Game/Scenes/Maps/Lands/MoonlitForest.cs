/*
 * Describes six moonlit looks as variations on one base. Shared props are first recoloured into
 * local ones, the base land is filled from these, and each entry then replaces what differs, be it
 * ground, path, props, light or veils. Whole members are replaced, so an entry that wants a
 * different beam has to write out the full Veils list.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Silver birches from moonrise to the hour when it stands highest: beams, ponds with a moon, owls, and who came down from it.</summary>
    static MapLook[] MoonlitForest()
    {
        MapProp birch = new("prop-birch", 0.4f), owl = new("prop-owl", 0.35f), gate = new("prop-moongate", 0.8f), dandelion = new("prop-dandelion", 0.25f);
        MapProp rabbit = new("prop-moonrabbit", 0.65f, 0.9f);
        // Only the palette differs from the shared Pine. The local pine, bush and stump differ
        // from Pine, Bush and Stump by case alone, and a slip still compiles but brings back the
        // other colours.
        MapProp pine = Pine with { Picture = "prop-pine:E8F4FF 8CB4DC 3E5E9C A8A0C0 5E5A84" };
        MapProp bush = Bush with { Picture = "prop-bush:E0F0FF 94BCD8 4A6EA4 FFFFFF" };
        MapProp stump = Stump with { Picture = "prop-stump:E4E8F8 A8AED0 5E6498 FFFFFF DCE0F4 A8B0D8" };
        // This beam of 5, 1.1 and 0.65 reaches the first, second, fourth and sixth looks. The
        // third and fifth bring their own.
        var land = new MapLook("leaves:B8CCC8 C2D6D0 ACC0BE 88A0A4 EEF8F2", ["7C9CA8", "687C98", "BCC8D8", "CCD6E2"], "5A78B8",
            [birch, birch, pine], [bush, dandelion, stump], [Lamp, Sign, Bench], ["decal-tuft:7C9CA8", "decal-flowers:FFFFFF D8E4FF"])
        {
            Marks = [dandelion, owl],
            Sun = "8C9CC4",
            Lamps = 0.6f,
            Veils = [new("veil-beam:E4F0FF", 5, 1.1f, 0.65f)],
        };
        // In the second and fifth looks the moon pond takes the fourth colour of the ground,
        // 6C9CA0 and 98A8B4. In the third and fifth the path begins with that colour too, so a new
        // ground needs these changed along with it.
        return
        [
            land with { Marks = [dandelion, birch with { Size = 1.15f }], Sun = "9CA8CC", Tint = "8C9CC8", Lamps = 0.45f },
            land with
            {
                Ground = "leaves:A4D0C8 AEDAD0 98C4BC 6C9CA0 DCF8F0", Marks = [dandelion with { Size = 1.2f }, birch], Low = [dandelion, bush, dandelion],
                Patches = ["decal-moonpond:6C9CA0"], Sun = "7C98C8", Tint = "4A70B0",
            },
            land with
            {
                Ground = "wood:A8C4C4 B2CECC 9CB8BA 749498 DCF0F0", Path = ["749498", "647C8C", "B4C4C8", "C4D2D4"], Marks = [owl, owl with { Size = 1.2f }],
                Low = [owl, stump, bush], Tall = [pine, pine, birch], Sun = "7484B0", Tint = "344C80", Lamps = 0.8f,
                Veils = [new("veil-beam:E4F0FF", 4, 1.1f, 0.5f)],
            },
            land with
            {
                Ground = "leaves:BCB8DC C6C2E4 B0ACD0 8884B4 F0ECFF", Path = [], Marks = [rabbit, dandelion],
                Low = [rabbit with { Size = 0.7f, Foot = 0.6f }, stump, dandelion], Patches = ["decal-fairyring:E8E4FF 7C78AC"], Sun = "8488C8",
                Tint = "5450A0", Lamps = 0.7f,
            },
            land with
            {
                Ground = "leaves:D0DCDC DAE6E4 C4D0D2 98A8B4 FFFFFF", Path = ["98A8B4", "8490A4", "DCE4E8", "E8EEF0"], Marks = [gate, owl],
                Low = [dandelion, bush, rabbit], Patches = ["decal-moonpond:98A8B4"], Sun = "A0ACD0", Tint = "8CA4DC", Lamps = 0.7f,
                Veils = [new("veil-beam:FFFFFF", 6, 1.3f, 0.75f)],
            },
            land with { Path = [], Marks = [gate], Low = [stump, dandelion], Sun = "7C90CC", Tint = "5470B8", Ring = "FFF8D8" },
        ];
    }
}
