/*
 * Returns six looks for a warm land of rock, each a `with` copy of the base land. Ground is never
 * overridden, so one edit to it recolours all six, while Marks, Low and Lamps are set anew in
 * each. Sun and Tint come from land only in the second look.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Red dusk over a hell that is pleasantly warm: toast, hot springs, and pools of lava that light them.</summary>
    static MapLook[] ToastyHell()
    {
        // small shares the picture of toaster but fixes its own Size and Foot.
        MapProp toaster = new("prop-toaster", 0.9f), bath = new("prop-bath", 1), small = toaster with { Size = 0.65f, Foot = 0.6f };
        // The lava in Patches reaches every look but the first, which clears it with an empty
        // list.
        var land = new MapLook("rock:B2616E BC6D79 A25563 87414F FFB27C", ["8E4152", "6E2F46", "C98078", "D8937F"], "F0A08A",
            [Charred, Ember], [Horn, Vent, Ember], [Cone, Vending, Sign], ["decal-crack:FFC46A 4E1A38", "decal-crack:FF8A3A 4E1A38"])
        {
            Patches = ["decal-lava"],
            Marks = [toaster, bath],
            Sun = "F4C4B4",
            Lamps = 0.35f,
        };
        // Lamps climb 0.25, 0.45, 0.55, 0.6, 0.75 and end at 0.7. The last look also empties Path,
        // which MapBuilder reads for the bed under a goal.
        return
        [
            land with
            {
                Marks = [toaster, small], Low = [Horn, Ember, small], Flat = ["decal-crack:FFC46A 4E1A38", "decal-tuft:FFB27C"], Patches = [],
                Sun = "FFDCC8", Tint = "FFC09A", Lamps = 0.25f,
            },
            land with { Marks = [bath], Low = [Ember, bath with { Size = 0.7f, Foot = 0.75f }, Horn], Town = [Bench, Vending, Lamp], Lamps = 0.45f },
            land with { Marks = [Vent with { Size = 1.3f, Foot = 1.1f }, toaster], Low = [Vent, Ember], Sun = "E0A09C", Tint = "E07A6A", Lamps = 0.55f },
            land with
            {
                Marks = [Horn with { Size = 1.4f, Foot = 1 }, bath], Low = [Horn, Horn, Ember], Tall = [Ember, Charred], Sun = "D08C98", Tint = "B8586A",
                Lamps = 0.6f,
            },
            land with { Marks = [toaster, bath, Vent], Low = [small, Vent], Sun = "B07488", Tint = "8A3A5A", Lamps = 0.75f },
            land with { Path = [], Marks = [Vent], Low = [Vent, Horn], Sun = "C07C88", Tint = "A04A5A", Lamps = 0.7f, Ring = "FFC07A" },
        ];
    }
}
