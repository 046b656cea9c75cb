namespace Orvantis.Game;

public static class KoreanUtil
{
    const char FirstSyllable = '\uAC00', LastSyllable = '\uD7A3';
    const int Finals = 28;

    /// <summary>Read aloud in Korean, these end in a consonant.</summary>
    const string ClosedSigns = "013678lmnr";

    /// <summary>The particle that fits a word: the first form after a final consonant, the second after a vowel, none outside Korean.</summary>
    public static string GetComleteWordByJongsung(string name, string firstValue, string secondValue)
    {
        if (name.Length == 0 || LocalizeManager.instance is { } language && !language.IsKorean())
            return "";

        var last = char.ToLowerInvariant(name[^1]);
        var closed = last is >= FirstSyllable and <= LastSyllable ? (last - FirstSyllable) % Finals != 0 : ClosedSigns.Contains(last);
        return closed ? firstValue : secondValue;
    }
}
