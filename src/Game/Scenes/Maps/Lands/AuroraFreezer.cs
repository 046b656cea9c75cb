/*
 * Builds the six looks of the aurora land. The props are set up first, then a base look called
 * land, and each entry copies that base with its own changes. Whatever an entry leaves out comes
 * from land, so an edit to the base reaches the entries that don't override it.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Polar night on clear ice. Green and violet curtains drift over it; what grows there has kept their colours.</summary>
    static MapLook[] AuroraFreezer()
    {
        MapProp igloo = new("prop-igloo", 0.95f, 0.9f), lamp = new("prop-snowlamp", 0.55f, 0.85f), cube = new("prop-frozen", 0.75f, 0.9f);
        // A with expression copies the prop and changes only what it names, so small keeps the
        // shard's picture while shard itself stays as it is.
        MapProp shard = new("prop-shard", 0.6f), small = shard with { Size = 0.6f, Foot = 0.45f };
        // Picture is replaced as a whole, so a recoloured prop has to repeat the name before the
        // colon. The second prop builds on violet and so takes its colours along.
        MapProp violet = shard with { Picture = "prop-shard:FFF4FF E08AFF 6A2FB8 E8FBFF 7DD8FF 2A6AC0" }, violets = violet with { Size = 0.6f, Foot = 0.45f };
        MapProp pop = new("prop-icepop:E8FFF4 7DF0C0 2A8AA0 F4E0FF", 0.35f);
        var land = new MapLook("snow:C8DAF4 D2E4FA BCCEEA 94AEDC FFFFFF", ["94AEDC", "7890C8", "AEC6EC", "BED4F4"], "2C4CA8",
            [Snowy, Snowy, Ice], [Ice, Snowman, lamp], [Lamp, Vending, Mailbox], ["decal-flake", "decal-tuft:94AEDC", "decal-crack:B8F0FF 7890C8"])
        {
            Marks = [igloo, lamp],
            Sun = "7890D4",
            Lamps = 0.75f,
            Veils = [new("veil-band", 4, 1.2f, 0.8f, 0.35f)],
        };
        // Lamps shows how values fall through: the entries end up with 0.6, 0.75, 0.75, 0.75, 0.95
        // and 0.85, where each 0.75 is the base value. Path = [] has to be written out to clear
        // the base's path, since leaving it out would keep it. Only the last entry sets a Ring.
        return
        [
            land with { Sun = "90A4DC", Tint = "5A78CC", Lamps = 0.6f, Veils = [new("veil-band:A8F0E0 9CB8FF", 2, 1.1f, 0.6f, 0.35f)] },
            land with
            {
                Ground = "ice:A8CCEC B2D6F4 9CC0E2 749CD0 F4FFFF", Path = [], Marks = [cube, pop with { Size = 1.2f }], Low = [cube, pop, Ice],
                Tall = [Snowy, cube, Snowy], Town = [Vending, Bench, Lamp], Sun = "7C98D8", Tint = "3C64BC", Veils = [new("veil-band", 3, 1.2f, 0.75f, 0.35f)],
            },
            land with
            {
                Ground = "ice:A0D8D8 AAE2E0 94CCCE 68A4B4 F0FFF8", Path = [], Marks = [shard, lamp], Low = [small, Ice, small], Tall = [Snowy, shard, Snowy],
                Sun = "6C94C0", Tint = "1E6C94", Veils = [new("veil-band:7DFFB8 5AE0E0", 4, 1.1f, 0.85f, 0.35f)],
            },
            land with
            {
                Ground = "crystal:C0BCEC CAC6F2 B4B0E2 8C88CC FBF0FF", Path = ["8C88CC", "746CB4", "B8B4E8", "C8C4F0"], Marks = [violet, igloo],
                Low = [violets, Ice, lamp], Tall = [Snowy, violet, Snowy], Sun = "7C80CC", Tint = "4C38A8",
                Veils = [new("veil-band:E08AFF 7D9CFF", 3, 1.1f, 0.8f, 0.35f)],
            },
            land with
            {
                Ground = "ice:B0BCE4 BAC6EC A4B0DA 7C8CC8 F8FFFF", Marks = [shard with { Size = 1.25f }, violet, igloo], Low = [small, violets, lamp],
                Tall = [Snowy, shard, Snowy, violet], Sun = "5C70BC", Tint = "1C2C84", Lamps = 0.95f, Veils = [new("veil-band", 4, 1.2f, 1, 0.35f)],
            },
            land with { Path = [], Marks = [shard], Low = [Ice, violets], Sun = "6C84CC", Tint = "2844A0", Lamps = 0.85f, Ring = "A8FFD8" },
        ];
    }
}
