/*
 * Gives six looks for an office at night, from one base named land. Local props for desks, papers
 * and clocks are shared by the base and by the entries, each of which copies land and replaces
 * members as a whole. The fourth look leaves the office floor for rock, with path, cracks and lava
 * to match.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>A black-red night in which nobody goes home: screens, papers, coffee, and clocks that have given up.</summary>
    static MapLook[] OvertimeHell()
    {
        MapProp desk = new("prop-desk", 0.8f, 0.9f), papers = new("prop-papers", 0.45f, 0.9f), coffee = new("prop-coffee", 0.6f);
        MapProp clock = new("prop-clock", 0.35f);
        MapProp cabinet = new("prop-cabinet", 0.55f), office = new("prop-office", 0.8f), plant = new("prop-plant", 0.35f, 0.9f);
        // The local low is a smaller heap of papers, while Low with a capital is the list it is
        // put into. Foot goes down with Size here, from an explicit value and not by calculation.
        MapProp low = papers with { Size = 0.6f, Foot = 0.35f };
        // None of the six looks sets Row, so a change to these two offices reaches them all. The
        // second keeps the Foot of the first, as only Size is given.
        var land = new MapLook("carpet:C07C88 CA8692 B4707E 8E4E62 F0B8B4", [], "4A1A3A",
            [office, plant, plant], [papers, cabinet, Ember], [Cone, Vending, Sign], ["decal-sheets", "decal-stain"])
        {
            Row = [office, office with { Size = 0.85f }],
            Marks = [desk, papers],
            Sun = "9C6C84",
            Lamps = 0.75f,
        };
        // The rock look writes out the same ground and path colours as the base of ToastyHell.
        // They are separate literals, so an edit there does not carry over to this land.
        return
        [
            land with { Marks = [desk, clock], Low = [papers, desk with { Size = 0.75f, Foot = 0.6f }, low], Sun = "A8747E", Tint = "7A2E40", Lamps = 0.6f },
            land with
            {
                Ground = "planks:C08878 CA9282 B47C6E 8E5A58 F4C8A8", Marks = [papers with { Size = 1.15f }, cabinet], Low = [papers, low, cabinet],
                Tall = [papers, plant, office], Sun = "A8707C",
            },
            land with
            {
                Ground = "slabs:B88C90 C2969A AC8086 845C6C F0CCC0", Marks = [coffee, desk], Low = [coffee, Vent, Bench], Town = [Vending, coffee, Bench],
                Patches = ["decal-lava:4A2438 8A5038 E0A868"], Flat = ["decal-tiles:C8A0A0 845C6C", "decal-stain", "decal-sheets"], Sun = "986478",
                Tint = "4A1E30",
            },
            land with
            {
                Ground = "rock:B2616E BC6D79 A25563 87414F FFB27C", Path = ["8E4152", "6E2F46", "C98078", "D8937F"],
                Marks = [clock with { Size = 1.2f }, papers], Low = [Ember, clock, Horn], Tall = [Charred, clock, Charred],
                Flat = ["decal-crack:FFC46A 4E1A38", "decal-sheets"], Patches = ["decal-lava"], Sun = "90586C", Tint = "5A1428", Lamps = 0.85f,
            },
            land with
            {
                Ground = "carpet:9C7CA8 A686B2 90709C 6C4E7C DCC0E8", Marks = [desk, office], Low = [papers, desk, desk with { Size = 0.75f, Foot = 0.6f }],
                Tall = [office, plant], Sun = "5E4C7C", Tint = "1E0E30", Lamps = 1,
            },
            land with { Marks = [clock], Low = [papers, cabinet], Sun = "805468", Tint = "3A1024", Lamps = 0.9f, Ring = "FFC48A" },
        ];
    }
}
