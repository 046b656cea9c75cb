using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Letters of one look; what it lacks comes from the fallbacks in their order.</summary>
public sealed class Font : EngineObject
{
    const string Family = "Noto Sans CJK KR";

    /// <summary>From here on letters belong to the writing of one country or another.</summary>
    const int FirstOfEast = 0x2E80;

    readonly Face face;
    readonly int end;

    Font(string name, SKTypeface typeface, int end = int.MaxValue) => (Name, face, this.end) = (name, Face.Of(typeface), end);

    /// <summary>Entries may be exchanged at any time; labels redraw.</summary>
    public List<Font> Fallbacks { get; } = [];

    /// <summary>The bold face of the system that has Korean letters.</summary>
    static readonly SKTypeface korean = SKTypeface.FromFamilyName(Family, SKFontStyle.Bold)
        ?? SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [], '한') ?? SKTypeface.Default;

    /// <summary>Of every label that names no other; its first fallback has the letters of the player's language.</summary>
    public static Font Main { get; } = new("Main", korean, FirstOfEast) { Fallbacks = { new(Family, korean) } };

    /// <summary>False on a system without any font: then no text can be seen.</summary>
    public static bool Exists => SKFontManager.Default.FontFamilyCount > 0;

    /// <summary>A file of the content folder, else a family of the system under that name.</summary>
    internal static Font? Read(string path, string? file) =>
        file is null ? OfSystem(Path.GetFileName(path)) : new(path, SKTypeface.FromFile(file) ?? throw new FormatException("no letters"));

    /// <summary>The bold face of a family that is installed, or null.</summary>
    public static Font? OfSystem(string family) =>
        SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) is { } typeface && typeface.FamilyName == family ? new(family, typeface) : null;

    /// <summary>Another number once the fallbacks are exchanged.</summary>
    internal int Mark
    {
        get
        {
            var mark = Id;
            for (var i = 0; i < Fallbacks.Count; i++)
                mark = HashCode.Combine(mark, Fallbacks[i].Id);
            return mark;
        }
    }

    bool Has(int letter) => letter < end && face.Has(letter);

    internal float Ascent => face.Ascent;
    internal float Descent => face.Descent;

    /// <summary>The first face that has the letter; the system is asked last.</summary>
    internal Face FaceFor(int letter)
    {
        if (Has(letter))
            return face;

        foreach (var other in Fallbacks)
            if (other.Has(letter))
                return other.face;

        return Face.ForLetter(letter) ?? face;
    }
}
