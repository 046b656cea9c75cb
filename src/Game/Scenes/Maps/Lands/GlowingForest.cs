/*
 * Builds the six looks of the night forest. Recoloured mushrooms and bells are made first, the
 * base look sets the dim light and the fairy ring, and the entries vary colours, props and lamps
 * on top of it.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>A teal night in which everything that grows has a light of its own, and some of it looks back.</summary>
    static MapLook[] GlowingForest()
    {
        MapProp eyes = new("prop-eyes", 0.7f), bell = new("prop-bell", 0.3f);
        MapProp amber = bell with { Picture = "prop-bell:FFFBD8 FFD25A E08A2A" };
        // These two copy the shared Mushroom and keep its size, which suits them for Low; the
        // looks below also borrow their pictures for the giant.
        MapProp aqua = Mushroom with { Picture = "prop-mushroom:D8FFFA 35D0D0 1A5FA8" };
        MapProp lime = Mushroom with { Picture = "prop-mushroom:F4FFD0 A8E04A 2F8A66" };
        MapProp giant = new("prop-mushroom", 0.8f, 1.6f);
        var land = new MapLook("wood:6FC09A 7BCAA4 66B491 4C9A80 A6F0C8", ["4C9A80", "6F7A72", "B8B48E", "C8C4A0"], "3A6A9A",
            [Pine, Teal, Pine], [Mushroom, Bush, Stump], [Lamp, Sign, Mailbox], ["decal-blooms", "decal-tuft:4C9A80", "decal-blooms:FFB8F0 FFFFFF"])
        {
            Patches = ["decal-fairyring"],
            Marks = [giant, eyes],
            Sun = "6E90C0",
            Lamps = 0.75f,
        };
        // Writing giant with { Picture = aqua.Picture } takes only the colours and keeps the
        // giant's own numbers, where aqua alone would stand at Mushroom's size. Lamps comes to
        // 0.55, 0.75, 0.75, 0.85, 1 and 0.95, the two 0.75 being the base's. The first, fifth and
        // last looks name no Patches and so keep the plain fairy ring.
        return
        [
            land with { Marks = [giant, eyes], Sun = "8CB0CC", Tint = "6A9AC0", Lamps = 0.55f },
            land with
            {
                Marks = [bell, eyes], Low = [bell, Bush, aqua], Flat = ["decal-blooms", "decal-blooms:D8FF9A FFFFFF"],
                Patches = ["decal-pond:3F8A80 4AC8D8"], Sun = "74A0B8", Tint = "4A80A0",
            },
            land with
            {
                Marks = [eyes, giant with { Picture = aqua.Picture }], Low = [aqua, Stump, eyes with { Size = 0.7f, Foot = 0.55f }],
                Patches = ["decal-fairyring:7DFFEE"], Sun = "6084BC",
            },
            land with
            {
                Marks = [amber, giant with { Picture = lime.Picture }], Low = [amber, lime, Bush],
                Flat = ["decal-blooms:FFE08A FFFFFF", "decal-tuft:4C9A80"], Patches = ["decal-fairyring:FFD86A", "decal-pond:3F8A80 4AC8D8"],
                Sun = "5A7CA8", Tint = "2F5A84", Lamps = 0.85f,
            },
            land with
            {
                Marks = [giant, bell, giant with { Picture = aqua.Picture }], Low = [Mushroom, aqua, lime, bell], Sun = "5068A8", Tint = "2A4480",
                Lamps = 1,
            },
            land with { Path = [], Marks = [eyes], Low = [eyes, aqua], Sun = "5470A8", Tint = "2A4480", Lamps = 0.95f, Ring = "D8FFFA" },
        ];
    }
}
