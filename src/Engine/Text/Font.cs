using SkiaSharp;

namespace Orvantis.Engine;

/// <summary>Letters of one look; what it lacks comes from the fallbacks in their order.</summary>
public sealed class Font : EngineObject
{
    const string Family = "Noto Sans CJK KR";

    readonly Face face;

    Font(string name, SKTypeface typeface) => (Name, face) = (name, Face.Of(typeface));

    /// <summary>Entries may be exchanged at any time; labels redraw.</summary>
    public List<Font> Fallbacks { get; } = [];

    /// <summary>The bold face of the system that has Korean letters.</summary>
    internal static Font Default { get; } = new(Family, SKTypeface.FromFamilyName(Family, SKFontStyle.Bold)
        ?? SKFontManager.Default.MatchCharacter(null, SKFontStyle.Bold, [], '한') ?? SKTypeface.Default);

    /// <summary>A file of the content folder, else a family of the system under that name.</summary>
    internal static Font? Read(string path, string? file)
    {
        if (file is not null)
            return new(path, SKTypeface.FromFile(file) ?? throw new FormatException("no letters"));

        var family = Path.GetFileName(path);
        return SKFontManager.Default.MatchFamily(family, SKFontStyle.Bold) is { } typeface ? new(family, typeface) : null;
    }

    internal float Ascent => face.Ascent;
    internal float Descent => face.Descent;

    /// <summary>The first face that has the letter; the system is asked last.</summary>
    internal Face FaceFor(int letter)
    {
        if (face.Has(letter))
            return face;

        foreach (var other in Fallbacks)
            if (other.face.Has(letter))
                return other.face;

        return Face.ForLetter(letter) ?? face;
    }
}
