/*
 * Lists six looks for a violet tower, all `with` copies of one base. The second changes only Marks
 * and Low and is the closest to land, while the third brings its own ground, row and floor
 * pattern. Edits to land therefore show unevenly across the six.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Violet evening in a tower of windows and lifts that lead nowhere; coloured light lies on its floors.</summary>
    static MapLook[] StairlessTower()
    {
        MapProp window = new("prop-window", 0.7f), lift = new("prop-lift", 0.75f), ladder = new("prop-ladder", 0.4f);
        // Only Size changes, so small keeps the Foot of the shared Pillar; compare the window in
        // the second look, where both are set.
        MapProp small = Pillar with { Size = 0.7f };
        // The tufts use the fourth ground colour, 6C62A8. The third look has its own slabs and
        // repeats their fourth colour, 7A6298, in its tiles.
        var land = new MapLook("slabs:8E86C6 9990D0 8077BA 6C62A8 B4ADE4", [], "B8A8E8",
            [Pillar], [small, Violet], [Door, Lamp, Arcade], ["decal-crack:7DFFEE 5F569C", "decal-tuft:6C62A8"])
        {
            Patches = ["decal-panes"],
            Row = [Pillar, window, Pillar, lift],
            Marks = [window, ladder],
            Sun = "D8CCF4",
            Lamps = 0.5f,
        };
        // Lamps run 0.35, 0.5, 0.5, 0.65, 0.8, 0.75, where both values of 0.5 are inherited.
        return
        [
            land with { Marks = [ladder, window], Sun = "ECE0F8", Tint = "D8C4F0", Lamps = 0.35f },
            land with { Marks = [window], Low = [small, window with { Size = 0.75f, Foot = 0.55f }] },
            land with
            {
                Ground = "slabs:9C84B8 A78EC2 8E76AA 7A6298 CBB4E0", Marks = [lift, ladder], Low = [ladder with { Size = 0.7f }, small, Cone],
                Town = [lift, Vending, Bench], Row = [lift, Pillar], Patches = ["decal-tiles:B09AC8 7A6298"],
            },
            land with
            {
                Marks = [Door with { Size = 1.2f }, window], Low = [Door, Violet], Row = [Door, Pillar, Door], Sun = "C0B0EC", Tint = "9C88DC",
                Lamps = 0.65f,
            },
            land with
            {
                Marks = [window, lift, ladder], Low = [small, Violet, Door], Patches = ["decal-panes", "decal-panes:8FD8FF B98AF5 7DFFEE FF9AC4"],
                Sun = "A494DC", Tint = "7A66C4", Lamps = 0.8f,
            },
            land with { Marks = [window], Low = [small], Sun = "AC9CE0", Tint = "8470CC", Lamps = 0.75f, Ring = "FFD8F4" },
        ];
    }
}
