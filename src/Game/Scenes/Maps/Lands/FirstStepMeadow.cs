/*
 * Builds the six looks of the meadow. The base gives only the constructor's values, so each entry
 * names its own Marks and Patches, and anything else that neither sets stays at the record's
 * default.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>A clear morning that grows into noon, from the flag at its start to the last trees before the town.</summary>
    static MapLook[] FirstStepMeadow()
    {
        MapProp flag = new("prop-flag", 0.3f), pinwheel = new("prop-pinwheel", 0.2f, 0.8f), fence = new("prop-fence", 1);
        // Built from scratch and not copied from pinwheel, so a change to that one's numbers has
        // to be repeated here.
        MapProp red = new("prop-pinwheel:C4F4FF 5FB8FF 2C5AD0 FFF6E4", 0.2f, 0.7f);
        // Dirt is a shared list and is passed on as it is; only the last look clears its Path.
        var land = new MapLook("grass:86CE62 90D669 7CC55C 62B456 B0E67C", Dirt, "C4F0E8", [Tree], [Bush, Rock, Hay], [Vending, Lamp, Cone],
            ["decal-flowers", "decal-tuft", "decal-flowers"]);
        // The first number of Shadow falls by 0.25 with each of the first three looks, 0.95, 0.7
        // and 0.45, while the second stays at -0.3. The last three name no Shadow and get the
        // default, so a look moved in the list breaks that run. Ground changes only in the third
        // and fourth.
        return
        [
            land with { Marks = [flag], Patches = ["decal-steps:6CAC54", "decal-bed"], Sun = "FFF4E0", Tint = "E4F4DC", Shadow = new(0.95f, -0.3f) },
            land with
            {
                Marks = [pinwheel, red], Low = [Bush, pinwheel, red], Patches = ["decal-bed", "decal-bed:FFF0A0 FF8A78 F08E24"],
                Flat = ["decal-flowers", "decal-flowers:FFC0D8 FFF0A0", "decal-flowers:FFF0A0 FF9A5A"], Sun = "FFF8EA", Tint = "DCF4E4",
                Shadow = new(0.7f, -0.3f),
            },
            land with
            {
                Ground = "grass:B4CE5C BED664 A8C454 8FB048 E0E67C", Marks = [Hay with { Size = 1.2f }, flag], Low = [Hay, fence, Bush],
                Town = [Cone, Mailbox, Sign], Patches = ["decal-bed:FFE05A FFB52E A8603A"],
                Flat = ["decal-tuft:E0C860", "decal-flowers:FF8A78 FFF0A0", "decal-tuft"], Sun = "FFFCF2", Shadow = new(0.45f, -0.3f),
            },
            land with
            {
                Ground = "grass:7CC87C 88D084 70BE74 54A868 A8E6A0", Marks = [Rock with { Size = 1.25f }, pinwheel], Low = [Rock, Bush, Stump],
                Tall = [Tree, Pine, Tree], Patches = ["decal-pond:64B870"], Flat = ["decal-tuft", "decal-flowers:D8F0FF FFF0A0"],
            },
            land with
            {
                Marks = [House, flag], Low = [Bush, fence, Mailbox], Town = [Bench, Lamp, Vending], Tall = [Tree, House, Tree],
                Patches = ["decal-steps:6CAC54", "decal-bed:FFFFFF 9CC4FF FFC93A"],
            },
            land with { Path = [], Marks = [flag, pinwheel], Low = [Rock, Bush, flag], Patches = ["decal-bed"], Ring = "F4FFD0" },
        ];
    }
}
