/*
 * Builds six looks for a pale city of cubes and screens from one base, land. Each entry copies
 * land and replaces whole members: a list given there takes the place of land's list and is not
 * added to it. The last entry alone carries a Ring colour, which MapBuilder draws only for a
 * template with a boss.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Blue and unfinished: houses at sixty percent, ground that has not arrived, and something that asks for patience.</summary>
    static MapLook[] LoadingCity()
    {
        // cube changes only the Size of the shared CubeTree, so its picture and Foot follow
        // whatever CubeTree has.
        MapProp building = new("prop-building", 0.8f, 0.9f), spinner = new("prop-spinner", 0.7f), cube = CubeTree with { Size = 0.7f };
        MapProp violet = building with { Picture = "prop-building:F0E0FF A88AF0 5A3AB8 FF9AF0" };
        // The second look names just Marks and Low, so it shows these values almost untouched: Sun
        // DCE8FA, Lamps 0.35 and the Row of four.
        var land = new MapLook("pixels:74ACE2 82B7E9 679ED4 4E82BE DCFFFA", [], "B4D8FF",
            [CubeTree, Screen], [cube], [Arcade, Screen, Cone], ["decal-pixels", "decal-grid", "decal-pixels"])
        {
            Patches = ["decal-missing"],
            Row = [building, CubeTree, building, Screen],
            Marks = [spinner, building],
            Sun = "DCE8FA",
            Lamps = 0.35f,
        };
        // Row comes from land in all looks but the fifth, which lines up violet and building
        // alone.
        return
        [
            land with
            {
                Ground = "pixels:B4C8E0 C0D2E8 A6BCD8 8CA4C8 FFFFFF", Marks = [spinner], Flat = ["decal-pixels:FFFFFF 8CA4C8", "decal-grid:FFFFFF"],
                Patches = ["decal-missing:7A90B8 FFFFFF FFFFFF"], Sun = "F4F8FF", Tint = "E8F2FF", Lamps = 0.2f,
            },
            land with { Marks = [building, spinner], Low = [cube, Cone] },
            land with
            {
                Marks = [spinner, CubeTree with { Size = 1.4f, Foot = 0.75f }], Low = [CubeTree, cube, cube], Tall = [CubeTree], Sun = "CCE4F4",
                Tint = "A0E8F0",
            },
            land with
            {
                Marks = [Screen with { Size = 1.3f }, building], Low = [Screen with { Size = 0.7f }, cube], Town = [Arcade, Arcade, Cone], Sun = "B8CCF4",
                Tint = "8AB0F0", Lamps = 0.5f,
            },
            land with
            {
                Marks = [violet, spinner, building], Low = [cube, Arcade, Screen with { Size = 0.7f }], Row = [violet, building], Sun = "A4B4EC",
                Tint = "7A90E0", Lamps = 0.65f,
            },
            land with { Marks = [spinner], Sun = "ACC0F0", Tint = "88A0E8", Lamps = 0.6f, Ring = "DCFFFA" },
        ];
    }
}
