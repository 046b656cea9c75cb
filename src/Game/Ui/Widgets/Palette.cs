namespace Orvantis.Game;

/// <summary>The colours of our screens.</summary>
public static class Palette
{
    public static readonly Color Ink = Color.Hex("2A1A40");
    public static readonly Color Main = Color.White;
    public static readonly Color Second = Color.Hex("B9C4F5");
    public static readonly Color Faded = Color.Hex("868CB0");
    public static readonly Color Value = Color.Hex("FFD65A");
    public static readonly Color OnYellow = Color.Hex("4A1D33");
    public static readonly Color OnGrey = Color.Hex("D5D9EE");
    public static readonly Color Good = Color.Hex("7FE8A0");
    public static readonly Color Bad = Color.Hex("FF8E96");
    public static readonly Color Psi = Color.Hex("7DFFEE");

    /// <summary>Pure red, green and dark grey can hardly be read on our dark windows.</summary>
    [AtLoad]
    public static void SoftenTexts()
    {
        foreach (var (plain, shown) in new[] { ("FF0000", Bad), ("00FF00", Good), ("33FF33", Good), ("555555", Faded) })
            Label.Tones[Color.Hex(plain)] = shown;
    }

    /// <summary>Beds that darken what lies under a number.</summary>
    public static readonly Color Bed = Ink with { A = 0.62f };

    /// <summary>Under longer texts on a well.</summary>
    public static readonly Color NoteBed = Color.Hex("2B3478");

    public static readonly Color BedOnYellow = Color.Hex("5A1226") with { A = 0.72f };
    public static readonly Color BedOnBlue = Color.Hex("1E1A50") with { A = 0.7f };

    /// <summary>Lies under a window.</summary>
    public static readonly Color Dark = Color.Hex("0D0A24") with { A = 0.6f };

    /// <summary>Behind wares and prizes.</summary>
    public static readonly Color Shine = Color.Hex("8FA8FF") with { A = 0.5f };

    /// <summary>Common, uncommon, rare, epic, legend, mythic.</summary>
    public static readonly Color[] Ranks =
        [Color.Hex("C9D2E8"), Color.Hex("7FE07A"), Color.Hex("5FB8FF"), Color.Hex("C583FF"), Color.Hex("FFC13A"), Color.Hex("FF6F9C")];
}
