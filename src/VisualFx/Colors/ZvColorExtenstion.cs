/*
 * Reads, replaces and shifts single channels of a colour. The red, green, blue and alpha methods
 * copy the colour with one field changed and do not clamp it. Those for hue, saturation and value
 * split the colour with ToHsv and rebuild it with FromHsv, and their Plus forms go through the
 * With forms.
 */
namespace Orvantis.VisualFx;

/// <summary>Single channels of a colour; whatever goes through hue, saturation and value comes back opaque.</summary>
public static class ZvColorExtenstion
{
    public static float Alpha(this Color color) => color.A;
    public static float Red(this Color color) => color.R;
    public static float Green(this Color color) => color.G;
    public static float Blue(this Color color) => color.B;
    public static Color WithAlpha(this Color color, float a) => color with { A = a };
    public static Color WithRed(this Color color, float r) => color with { R = r };
    public static Color WithGreen(this Color color, float g) => color with { G = g };
    public static Color WithBlue(this Color color, float b) => color with { B = b };
    public static Color PlusAlpha(this Color color, float a) => color with { A = color.A + a };
    public static Color PlusRed(this Color color, float r) => color with { R = color.R + r };
    public static Color PlusGreen(this Color color, float g) => color with { G = color.G + g };
    public static Color PlusBlue(this Color color, float b) => color with { B = color.B + b };

    public static float Hue(this Color color) => ToHsv(color).H;
    public static float Saturation(this Color color) => ToHsv(color).S;
    public static float Value(this Color color) => ToHsv(color).V;
    /// <summary>
    /// Hue stops at the ends instead of wrapping: PlusHue of 0.2 on 0.9 gives 1, which is red
    /// again.
    /// </summary>
    public static Color WithHue(this Color color, float hue) => FromHsv(Math.Clamp(hue, 0, 1), Saturation(color), Value(color));
    public static Color WithSaturation(this Color color, float sat) => FromHsv(Hue(color), sat, Value(color));
    public static Color WithValue(this Color color, float value) => FromHsv(Hue(color), Saturation(color), value);
    public static Color PlusHue(this Color color, float hue) => WithHue(color, Hue(color) + hue);
    public static Color PlusSaturation(this Color color, float sat) => WithSaturation(color, Saturation(color) + sat);
    public static Color PlusValue(this Color color, float value) => WithValue(color, Value(color) + value);

    static (float H, float S, float V) ToHsv(Color color)
    {
        var most = MathF.Max(color.R, MathF.Max(color.G, color.B));
        var spread = most - MathF.Min(color.R, MathF.Min(color.G, color.B));
        // Grey has no hue, and the divisions below would be by zero.
        if (spread <= 0)
            return (0, 0, most);

        // Counted in sixths of the wheel: red sits at 0, green at 2, blue at 4, and the other two
        // channels shift that by at most 1.
        var sixth = most == color.R ? (color.G - color.B) / spread
            : most == color.G ? 2 + (color.B - color.R) / spread
            : 4 + (color.R - color.G) / spread;
        // Adding 1 lifts negative hues: (1, 0, 0.5) has sixth -0.5 and so hue 0.917.
        return ((sixth / 6 + 1) % 1, spread / most, most);
    }

    internal static Color FromHsv(float hue, float saturation, float value)
    {
        return new(Channel(5), Channel(3), Channel(1));

        float Channel(int turn)
        {
            // At hue 0, red has k = 5 and keeps the full value, while green (3) and blue (1) lose
            // the whole share set by saturation.
            var k = (turn + hue * 6) % 6;
            return value - value * saturation * Math.Clamp(MathF.Min(k, 4 - k), 0, 1);
        }
    }
}
