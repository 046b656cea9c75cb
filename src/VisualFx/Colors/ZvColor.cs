/*
 * Converts colours to and from hex text and draws random ones. Channels from 0 to 1 are scaled to
 * bytes and back; random colours are picked as hue, saturation and value, which
 * ZvColorExtenstion.FromHsv converts.
 */
using System.Globalization;

namespace Orvantis.VisualFx;

public static partial class ZvColor
{
    public static Color SetAlpha(Color color, float a) => color with { A = a };

    /// <summary>RRGGBB, without alpha and "#".</summary>
    public static string ToHex(this Color color) => $"{Byte(color.R):X2}{Byte(color.G):X2}{Byte(color.B):X2}";

    public static string ToHex(this Color32 color) => $"{color.r:X2}{color.g:X2}{color.b:X2}";

    /// <summary>
    /// Clamping first keeps a channel above 1 at two digits; 0.5 becomes 127.5 and rounds to 128,
    /// or 80.
    /// </summary>
    static int Byte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0, 1) * 255);

    /// <summary>RRGGBB or RRGGBBAA behind "0x", "#" or nothing; any other length counts as the first six.</summary>
    public static Color FromHex(string hex)
    {
        hex = hex.Replace("0x", "").Replace("#", "");
        return new(Part(0), Part(2), Part(4), hex.Length == 8 ? Part(6) : 1);

        // Throws when fewer than six digits are left.
        float Part(int at) => byte.Parse(hex.AsSpan(at, 2), NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture) / 255f;
    }

    public static Color RandomColorHSV(float hueMin = 0, float hueMax = 1, float saturationMin = 0, float saturationMax = 1,
        float valueMin = 0, float valueMax = 1) =>
        ZvColorExtenstion.FromHsv(Chance.Range(hueMin, hueMax), Chance.Range(saturationMin, saturationMax), Chance.Range(valueMin, valueMax));
}
