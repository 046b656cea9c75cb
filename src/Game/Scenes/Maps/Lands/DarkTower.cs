/*
 * Builds the six looks of the dark tower from a base of pillars, candles and a rug. Single looks
 * turn it into other rooms by replacing Ground, Marks and Row together. No look sets Path, so all
 * six keep what land was given.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Almost black. Candles, a book, sparks from the fuses, and the little light that a hero brings along.</summary>
    static MapLook[] DarkTower()
    {
        MapProp candelabra = new("prop-candelabra", 0.4f), candles = new("prop-candles", 0.55f, 0.8f), brazier = new("prop-brazier", 0.5f);
        MapProp fuse = new("prop-fuse", 0.4f);
        MapProp shelf = new("prop-shelf", 0.7f), chandelier = new("prop-chandelier", 0.75f, 0.9f);
        MapProp window = new("prop-window:E0E4FF A0A8DC 50588C D8E8FF 9CC0FF B8D0FF 7CA0F0", 0.7f), lift = new("prop-lift", 0.75f);
        // The pillar is the shared Pillar in this land's colours, and small is made from that
        // copy, so it has the same colours at Size 0.7.
        MapProp pillar = Pillar with { Picture = "prop-pillar:E0D0E0 9C86B0 4A3A68 FFB45A" }, small = pillar with { Size = 0.7f };
        // Same brazier in other colours; only the fifth look uses it, along with a Torch of its
        // own.
        MapProp cold = brazier with { Picture = "prop-brazier:B8B0E0 5A4E8E 2A2058 3A8AF0 D8FFFA" };
        // Here the shared Rock gets another Picture inside the list, so the change holds for this
        // base and the looks that keep the list, not for Rock elsewhere.
        var land = new MapLook("checker:A49CD0 AEA6DA 9890C4 746AA8 D8D0F8", [], "14123C",
            [pillar], [small, candles, Rock with { Picture = "prop-rock" }], [Door, Mailbox, Bench], ["decal-tuft:746AA8", "decal-crack:8A80C0 5F569C"])
        {
            Marks = [candelabra, candles],
            Patches = ["decal-rug"],
            Torch = "FFD8A0",
            Sun = "545088",
            Lamps = 0.9f,
        };
        // The base lays a rug, so a look without one must say Patches = [], as the third and last
        // do; the first names no Patches and keeps the rug. Torch works alike: the third and fifth
        // looks replace it and the other four burn FFD8A0. Lamps comes to 0.8, 0.9, 0.9, 0.95, 1
        // and 0.9.
        return
        [
            land with { Row = [pillar, Door, pillar, window], Sun = "625E92", Tint = "2A2660", Lamps = 0.8f },
            land with
            {
                Ground = "planks:C0A0A8 CAAAB2 B4949E 8C6C80 ECD0D0", Marks = [shelf, candles],
                Low = [candles, shelf with { Size = 0.7f, Foot = 0.65f }, Bench], Tall = [shelf, pillar, shelf], Row = [shelf, shelf with { Size = 0.9f }],
                Flat = ["decal-sheets:C0A8B8 8C6C80"], Patches = ["decal-rug:F0C0C8 D89CA8 FFF0C0"], Sun = "5E4C70", Tint = "1E1030",
            },
            land with
            {
                Ground = "slabs:8CA4CC 96AED6 8098C0 6078A8 C4E0FF", Marks = [fuse, lift], Low = [fuse, small, Cone], Town = [lift, Cone, Sign],
                Tall = [pillar, fuse, pillar], Row = [lift, pillar, fuse, pillar], Flat = ["decal-crack:7DFFEE 4A5C98"], Patches = [], Torch = "B8F4FF",
                Sun = "4C5488", Tint = "0E1C44",
            },
            land with
            {
                Ground = "checker:BC94C4 C69ECE B088B8 88609C F0CCF0", Marks = [chandelier, candelabra], Low = [candelabra, small, candles],
                Town = [Door, Bench, candelabra], Tall = [pillar, candelabra, pillar], Row = [pillar, window, pillar, Door],
                Patches = ["decal-rug:FFB0C0 E08CA8 FFF0C0"], Sun = "54447C", Tint = "1C0C38", Lamps = 0.95f,
            },
            land with
            {
                Marks = [cold, window], Low = [small, cold with { Size = 0.7f, Foot = 0.4f }], Tall = [pillar], Row = [pillar, window],
                Patches = ["decal-panes:8FB8FF B8C8FF 6A9AF0 A8A0FF"], Torch = "C8D4FF", Sun = "44447C", Tint = "0A0A2C", Lamps = 1,
            },
            land with { Marks = [brazier], Low = [small, candles], Patches = [], Sun = "504C84", Tint = "141038", Ring = "FFC48A" },
        ];
    }
}
