/*
 * Maps the name of a drawing to the light it gives, and builds the picture string that draws its
 * shining groups alone. Of cuts the string with Split, finds the entry by the bare name and may
 * swap in a colour from the string itself. MapScenery.Light asks it for each standing thing in
 * view when the look has lamps, then whitens the whole sprite or adds a second one from LitOf, and
 * pools light on the ground if there is reach. MapLook.LightOn only asks whether a ground drawing
 * has an entry at all.
 */
namespace Orvantis.Game;

/// <summary>What shines on a drawing by itself, and lights up the ground around it once the day grows dark.</summary>
/// <param name="Color">Of its light.</param>
/// <param name="Reach">Of its light on the ground; 0 only shines.</param>
/// <param name="Aside">Where the light hangs, from the foot.</param>
/// <param name="Slot">Where the drawing has other colours, this one is that of its light.</param>
/// <param name="Whole">All of it shines.</param>
public sealed record MapLamp(string Color, float Reach = 0, float Aside = 0, int Slot = -1, bool Whole = false)
{
    /// <summary>Groups of a drawing that do not shine.</summary>
    const string Unlit = "~dark,dark2,dark3,dark4";

    /// <summary>
    /// Keys are the part of a picture string before its first colon, so one entry serves every
    /// recolouring of a drawing. A drawing without an entry gives no light. Writing a key twice
    /// does not throw: the later entry silently replaces the earlier one. Slot counts from 0 in the
    /// colour list behind the colon.
    /// </summary>
    static readonly Dictionary<string, MapLamp> lamps = new()
    {
        ["prop-arcade"] = new("7DFFEE", 1.3f),
        ["prop-billboard"] = new("7DFFEE", 1.6f, Whole: true),
        ["prop-busstop"] = new("B8F0FF", 1.9f),
        ["prop-castle"] = new("FFD88A", 1),
        ["prop-cubetree"] = new("43D8C8", 1.1f, Slot: 1, Whole: true),
        ["prop-door"] = new("9CE8FF", 1.2f),
        ["prop-horn"] = new("FF8A3A", 0.9f),
        ["prop-house"] = new("FFE08A", 1.9f, 0.8f),
        ["prop-lamp"] = new("FFDE8A", 2.1f, 0.42f),
        ["prop-mushroom"] = new("FF8AE0", 1.3f, Slot: 1, Whole: true),
        ["prop-pillar"] = new("7DFFEE"),
        ["prop-rock"] = new("43E6DC", 1.1f, Slot: 4),
        ["prop-sign"] = new("35E0DC"),
        ["prop-stall"] = new("FFD08A", 1.4f),
        ["prop-vending"] = new("9CE8FF", 1.6f, -0.2f),
        ["prop-vent"] = new("FF9A4A", 1.5f),
        ["prop-bath"] = new("FF9A4A", 1.6f),
        ["prop-bell"] = new("8FF0C0", 1.4f, 0.6f, Slot: 1),
        ["prop-building"] = new("7DFFEE", 1.4f),
        ["prop-eyes"] = new("FFE08A"),
        ["prop-fridge"] = new("FFEFA0", 2.6f, 0.5f),
        ["prop-isle"] = new("7DFFEE", 1.4f),
        ["prop-lift"] = new("FFB52E"),
        ["prop-shop"] = new("FFE9A0", 2.2f, -0.3f),
        ["prop-spark"] = new("7DFFEE", 1.7f, Slot: 1, Whole: true),
        ["prop-spinner"] = new("7DFFEE", 1.1f, Whole: true),
        ["prop-toaster"] = new("FF9A4A", 1.5f),
        ["prop-window"] = new("FFC8F0", 1.7f, Slot: 3),
        ["decal-blooms"] = new("8FFFE0"),
        ["decal-fairyring"] = new("FF9CF0"),
        ["decal-lava"] = new("FF8A3A"),
        ["decal-panes"] = new("FFD86A"),
        ["decal-rip"] = new("7DFFEE"),
        ["decal-crack"] = new("7DFFEE"),
        ["decal-grid"] = new("7DFFEE"),

        ["prop-mill"] = new("FFD86A", 1.5f),
        ["prop-hooklamp"] = new("FFC46A", 1.9f, 0.6f),
        ["prop-neon"] = new("FF6FB8", 1.6f, Slot: 3),
        ["prop-shutter"] = new("FFE08A", 1.4f, 0.2f),
        ["prop-tent"] = new("FFB45A", 1.8f),
        ["prop-claw"] = new("8FE8FF", 1.2f),
        ["prop-signal"] = new("7DFFAA", 1.1f),
        ["prop-desk"] = new("8FE8FF", 1.5f),
        ["prop-coffee"] = new("FF9A3A", 1.2f),
        ["prop-clock"] = new("FF6A5A", 1.3f),
        ["prop-cabinet"] = new("FF9A3A", 1.2f),
        ["prop-office"] = new("FFE9A0", 1),
        ["prop-papers"] = new("FFF0EC"),
        ["decal-neonpool"] = new("FF6FB8"),
        ["decal-sheets"] = new("FFF0EC"),
        ["prop-owl"] = new("FFE77A"),
        ["prop-moongate"] = new("E8F0FF", 1.8f),
        ["prop-dandelion"] = new("E8F4FF", 1.2f),
        ["prop-moonrabbit"] = new("F4F4FF", 1.5f),
        ["decal-moonpond"] = new("FFF8D8"),
        ["prop-star"] = new("FFE050", 1.6f, Slot: 1, Whole: true),
        ["prop-jar"] = new("FFE98A", 1.3f),
        ["prop-lighthouse"] = new("FFF0A0", 1.6f),
        ["prop-bonfire"] = new("FFB45A", 2, Whole: true),
        ["decal-tidepool"] = new("7DFFEE"),
        ["decal-stardust"] = new("FFE98A"),
        ["prop-igloo"] = new("FFD27A", 1.6f),
        ["prop-snowlamp"] = new("FFC46A", 1.5f, Whole: true),
        ["prop-shard"] = new("7DFFB8", 1.4f, Slot: 1, Whole: true),
        ["decal-flake"] = new("E8FFFF"),
        ["prop-birch"] = new("F4F8FF"),
        ["prop-candelabra"] = new("FFC46A", 1.8f),
        ["prop-candles"] = new("FFC46A", 1.6f, Whole: true),
        ["prop-brazier"] = new("FFB45A", 1.8f, Slot: 3),
        ["prop-fuse"] = new("7DFFEE", 1.5f),
        ["prop-shelf"] = new("FFE98A", 1.3f),
        ["prop-chandelier"] = new("FFC46A", 1.7f),
        ["prop-terminal"] = new("7DFF9A", 1.3f, Slot: 3),
        ["prop-power"] = new("FFB04A", 1.4f, Slot: 3),
        ["prop-skyscraper"] = new("FF8AD8", 1.2f, Slot: 3),
        ["prop-done"] = new("7DFF9A", 1.3f),
        ["prop-antenna"] = new("7DFFEE", 1),
        ["decal-bits"] = new("7DFFEE"),
        ["decal-trace"] = new("FFC95A"),
        ["prop-planet"] = new("FF9CE8", 1.6f, Slot: 1, Whole: true),
        ["prop-rocket"] = new("8FF4FF", 1.3f),
        ["prop-orbit"] = new("7DFFEE", 1.6f, Slot: 1),
        ["prop-starflower"] = new("B98AFF", 1.2f, Slot: 1),
        ["decal-galaxy"] = new("B98AFF"),
    };

    /// <summary>
    /// Null means that the drawing does not shine: MapScenery.Light then leaves it in its daylight
    /// colour, and MapLook.LightOn mixes in no white.
    /// </summary>
    public static MapLamp? Of(string picture)
    {
        // The name has to be parted from the colours first, as the table would miss a recoloured
        // string such as "prop-rock:C98A92 ...".
        var (name, colors) = Split(picture);
        // Slot 4 of "prop-rock:C98A92 8A4A5C 4E2440 FFF0A8 FF8A3A C8403A" gives FF8A3A, while
        // plain "prop-rock" has no colours and keeps 43E6DC from the table. A slot of -1 or one
        // past the end of the list also keeps the table's colour. The copy made by "with" matters,
        // because the entries are shared by all callers; reach, aside and the rest stay as listed.
        return lamps.GetValueOrDefault(name) is not { } lamp ? null
            : lamp.Slot >= 0 && lamp.Slot < colors.Length ? lamp with { Color = colors[lamp.Slot] } : lamp;
    }

    /// <summary>The shining part alone.</summary>
    public static string LitOf(string picture) => picture.Split(':') is [var name, var colors] ? $"{name}{Unlit}:{colors}" : picture + Unlit;

    /// <summary>
    /// Colours count by position only if there is exactly one colon and no "=" behind it. Anything
    /// else still yields the name before the first colon, or the whole string where there is none,
    /// with an empty list that makes Of fall back to the table's colour.
    /// </summary>
    static (string Name, string[] Colors) Split(string picture) =>
        picture.Split(':') is [var name, var colors] && !colors.Contains('=') ? (name, colors.Split(' ')) : (picture.Split(':')[0], []);
}
