/*
 * Builds the six looks of the space land from one base look and a set of props made for it.
 * Several props are recoloured copies of planet, orbit or the shared Tree, and the looks then mix
 * them through Marks, Low and Tall. Lists that a look doesn't replace are the base's own array
 * objects, because a record copy is shallow, so they must not be changed in place.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Space. The road is a river of stars, planets hang over the ground, and at its end a morning comes that no map has.</summary>
    static MapLook[] BeyondRift()
    {
        MapProp planet = new("prop-planet", 0.6f), rocket = new("prop-rocket", 0.7f), orbit = new("prop-orbit", 0.65f), flower = new("prop-starflower", 0.2f);
        // Only Size changes; picture and Foot stay those of the single flower.
        MapProp flowers = flower with { Size = 0.7f };
        // The copies of planet differ from it in Picture alone, so a new Foot or Size on planet
        // reaches both of them.
        MapProp blue = planet with { Picture = "prop-planet:E8FFFF 5FB8FF 2A2F9E FFE8B0 FFB84A B8503A" };
        MapProp green = planet with { Picture = "prop-planet:F4FFD8 6CE0A0 1F5A9A FFE0FA F070D8 8A2FC0" };
        MapProp isle = new("prop-isle:D8C8FF 7A5AD0 2E1C78 FFB8F0 C060D8 5A2A9E FFE08A", 0.5f);
        MapProp gold = orbit with { Picture = "prop-orbit:FFFFFF FFD86A D8603A E8D8FF 8A62C8 3A2478 FFFFFF" };
        // Copies the shared Tree for this land only. The other lands that use Tree keep its usual
        // picture.
        MapProp tree = Tree with { Picture = "prop-tree:A8EC7A=E8B8FF 4FC07A=8A5AE0 1F7F74=3A2090 A8705A=8A78C0 5E3B4E=40306E D4FF9A=F8D8FF" };
        // The base sets no Patches, so the second and third looks, which name none, keep the
        // record's own default.
        var land = new MapLook("stars:8C80C8 968AD2 8074BC 6458A4 F4ECFF", ["8070D0", "A090F0", "C8BCFF", "E8E0FF"], "140A40",
            [tree, Violet], [Violet, flowers], [Door, Lamp, Vending], ["decal-stardust:D8C8FF FFFFFF", "decal-tuft:B98AFF"])
        {
            Marks = [planet, flower],
            Sun = "6858A8",
            Lamps = 0.9f,
        };
        // Road and light change separately. The second and fifth looks bring their own Path, the
        // third, fourth and last clear it, and the first keeps the base's. Lamps comes to 0.8,
        // 0.9, 0.9, 1, 0.8 and 0.9, with 0.9 taken from land wherever a look names none.
        return
        [
            land with
            {
                Ground = "crystal:A888D4 B292DE 9C7CC8 7C5CB0 F0D8FF", Marks = [flower with { Size = 1.3f }, isle],
                Patches = ["decal-rip:FF9CF0 1E1250 FFFFFF"], Sun = "7C64AC", Tint = "3C1E70", Lamps = 0.8f,
            },
            land with
            {
                Marks = [planet, blue, green], Low = [planet with { Size = 0.55f, Foot = 0.35f }, flowers, blue with { Size = 0.45f, Foot = 0.3f }],
                Ground = "stars:5C5494 665E9E 524A88 403874 E0D8FF", Path = ["5A4EB0", "7A68D8", "A898F8", "C8BCFF"], Sun = "9890D0",
            },
            land with
            {
                Ground = "stars:7C98C8 86A2D2 708CBC 5470A4 E8F8FF", Path = [], Marks = [rocket, isle],
                Low = [Vending, Stump, new("prop-toaster", 0.6f, 0.65f), Snowman], Town = [Stall, Door, Lamp], Tall = [tree, isle, tree], Sun = "5C64A8",
                Tint = "0C1440",
            },
            land with
            {
                Ground = "stars:807CB0 8A86BA 7470A4 58548C F4ECFF", Path = [], Marks = [orbit, green], Low = [orbit with { Size = 0.6f, Foot = 0.4f }, Violet],
                Tall = [tree, tree, Violet], Patches = ["decal-galaxy", "decal-galaxy:7DC8FF E8FFFF FFFFFF"], Sun = "5854A0", Tint = "08061C", Lamps = 1,
            },
            land with
            {
                Ground = "stars:B894CC C29ED6 AC88C0 8C68A8 FFF4E0", Path = ["B080C0", "D8A0C8", "FFD0C8", "FFE8D4"], Marks = [gold, planet, rocket],
                Low = [flowers, gold with { Size = 0.6f, Foot = 0.4f }], Sun = "A480B4", Tint = "FF9C8A", Lamps = 0.8f,
                Patches = ["decal-galaxy:FFC8A0 FFFFF0 FFFFFF"],
            },
            land with { Path = [], Marks = [planet], Low = [flowers, Violet], Patches = ["decal-galaxy"], Sun = "6454A4", Tint = "140A3C", Ring = "FFB8F0" },
        ];
    }
}
