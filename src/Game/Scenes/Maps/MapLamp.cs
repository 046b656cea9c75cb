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
        ["prop-window"] = new("FFC8F0", 1.7f),
        ["decal-blooms"] = new("8FFFE0"),
        ["decal-fairyring"] = new("FF9CF0"),
        ["decal-lava"] = new("FF8A3A"),
        ["decal-panes"] = new("FFD86A"),
        ["decal-rip"] = new("7DFFEE"),
        ["decal-crack"] = new("7DFFEE"),
        ["decal-grid"] = new("7DFFEE"),
    };

    public static MapLamp? Of(string picture)
    {
        var (name, colors) = Split(picture);
        return lamps.GetValueOrDefault(name) is not { } lamp ? null
            : lamp.Slot >= 0 && lamp.Slot < colors.Length ? lamp with { Color = colors[lamp.Slot] } : lamp;
    }

    /// <summary>The shining part alone.</summary>
    public static string LitOf(string picture) => picture.Split(':') is [var name, var colors] ? $"{name}{Unlit}:{colors}" : picture + Unlit;

    static (string Name, string[] Colors) Split(string picture) =>
        picture.Split(':') is [var name, var colors] && !colors.Contains('=') ? (name, colors.Split(' ')) : (picture.Split(':')[0], []);
}
