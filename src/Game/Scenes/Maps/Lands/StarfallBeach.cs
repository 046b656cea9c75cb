/*
 * Produces six looks for a beach at night out of one base, land. Stars, boats and castles are made
 * once as local props, and the entries resize or recolour them further where needed. Each entry
 * replaces members of land as a whole, so lists such as Flat are written out in full even where
 * they share items with the base.
 */
namespace Orvantis.Game;

public sealed partial record MapLook
{
    /// <summary>Dark sand under a clear night: stars that have come down, and everybody who waits for the next.</summary>
    static MapLook[] StarfallBeach()
    {
        MapProp star = new("prop-star", 0.65f), telescope = new("prop-telescope", 0.5f), jar = new("prop-jar", 0.35f, 0.9f);
        MapProp lighthouse = new("prop-lighthouse", 0.8f), fire = new("prop-bonfire", 0.65f, 0.9f);
        // rose and aqua also serve as sources of colour: the fourth and fifth looks put their
        // Picture on small. Those little stars thus follow a palette change here but keep the 0.55
        // and 0.45 of small.
        MapProp rose = star with { Picture = "prop-star:FFF4FA FF8FCB B03A9E" }, aqua = star with { Picture = "prop-star:FFFFFF 7DFFEE 1B86C9" };
        MapProp small = star with { Size = 0.55f, Foot = 0.45f };
        // castle sets its own Size of 1.1 over the shared Castle and leaves Foot as it was. The
        // first look goes on from this copy with 1.5 and 0.95, which replace the values and do not
        // multiply them.
        MapProp castle = Castle with { Picture = "prop-castle:7E4E48=FFF0A0", Size = 1.1f }, boat = new("prop-boat:E8F0FF 6A8AE0 2E3A8E FFE08A", 0.85f);
        // Only the colours change, so palm keeps the measures of the shared Palm.
        MapProp palm = Palm with { Picture = "prop-palm:B8F0D8 4AA8A0 24587E D8B8B8 94707E 5A3E62" };
        // 9488B0 is the fourth ground colour and also that of the tufts. The first three looks
        // change the ground but not Flat, so they keep these tufts.
        var land = new MapLook("dunes:C8BCD4 D2C6DC BCB0CA 9488B0 F4ECFF", [], "3A3C8C",
            [palm], [Pebble, castle, small], [Parasol, Bench, Lamp], ["decal-shells:FFE08A E0E4FF", "decal-tuft:9488B0", "decal-stardust"])
        {
            Marks = [star, telescope],
            Sun = "787CBC",
            Lamps = 0.75f,
        };
        // Lamps go 0.6, 0.75, 0.85, 0.9, 1 and back to 0.9; the second look takes its 0.75 from
        // land. The crater colours of the fourth look are repeated in the last, as separate
        // strings.
        return
        [
            land with
            {
                Ground = "dunes:DCC4CC E6CED4 D0B8C2 A88CA4 FFF0F0", Marks = [castle with { Size = 1.5f, Foot = 0.95f }, telescope],
                Low = [Pebble, castle, small], Sun = "9488BC", Tint = "7A5AA8", Lamps = 0.6f,
            },
            land with
            {
                Ground = "dunes:B0C0D8 BACAE0 A4B4CE 7C90B4 E8F8FF", Marks = [jar with { Size = 1.3f }, boat],
                Low = [jar, Pebble, boat with { Size = 0.65f, Foot = 0.7f }], Patches = ["decal-tidepool"], Sun = "6C84BC", Tint = "2C4C94",
            },
            land with
            {
                Ground = "dunes:D4BCB4 DEC6BE C8B0AA A08890 FFE8D8", Marks = [fire, telescope], Low = [Parasol, telescope with { Size = 0.75f }, Pebble],
                Town = [Stall, Bench, Lamp], Tall = [palm, Parasol, palm], Sun = "7C74B0", Tint = "3C2E78", Lamps = 0.85f,
            },
            land with
            {
                Ground = "rock:B4A8C8 BEB2D0 A89CBE 8074A0 ECE0FF", Marks = [star with { Size = 1.25f, Foot = 0.8f }, rose, aqua],
                Low = [small, Pebble, small with { Picture = rose.Picture }], Tall = [palm, palm, star], Flat = ["decal-stardust", "decal-crack:FFE08A 5A4A80"],
                Patches = ["decal-crater:6A5C90 4A3E74"], Sun = "6C6CB0", Tint = "2C2470", Lamps = 0.9f,
            },
            land with
            {
                Marks = [lighthouse, aqua, star], Low = [small, small with { Picture = aqua.Picture }, Pebble], Tall = [palm, palm, lighthouse, palm],
                Flat = ["decal-stardust", "decal-stardust:B8F4FF FFFFFF", "decal-shells:FFE08A E0E4FF"],
                Patches = ["decal-tidepool", "decal-tidepool:FFE08A 2A2A78"], Sun = "5C64A8", Tint = "1C2064", Lamps = 1,
            },
            land with
            {
                Marks = [star], Low = [Pebble, small], Patches = ["decal-crater:6A5C90 4A3E74"], Sun = "6870B4", Tint = "2A2C78", Lamps = 0.9f, Ring = "FFE98A",
            },
        ];
    }
}
