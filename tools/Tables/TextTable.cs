/*
 * Reads the translation lists and builds from them one sheet with a row for each text. Make first
 * writes the known rows without a star, then goes through the Korean cells that TextCheck.InTables
 * finds and adds those that Compose can put together from star rows. A text that cannot be
 * composed gets no row, so TextCheck.Missing can report it. TextCheck in turn relies on Lists,
 * Languages and IsKorean.
 */
using System.Text.RegularExpressions;

namespace Orvantis.Tables;

/// <summary>A Korean text with its translations, as a list under texts/ has it.</summary>
public sealed record TextRow(string Key, IReadOnlyDictionary<string, string> Cells, string Place);

/// <summary>Joins the text lists into the table of languages, and makes the names that are put together from known ones.</summary>
public static partial class TextTable
{
    /// <summary>
    /// Add writes these columns out by name, so a new language must be entered there too.
    /// </summary>
    public static readonly string[] Languages = ["EN", "JA", "DE", "FR", "ES", "Zh_Hans", "Zh_Hant"];

    /// <summary>
    /// Whole syllables match, but not single letters such as ㅋ.
    /// </summary>
    [GeneratedRegex("[가-힣]")]
    private static partial Regex Hangul();

    public static bool IsKorean(string text) => Hangul().IsMatch(text);

    /// <summary>Every row of every list; a text that two lists hold comes twice.</summary>
    public static IReadOnlyList<TextRow> Lists() =>
    [
        .. from file in Directory.GetFiles(Repository.Texts, "*.csv").Order(StringComparer.Ordinal)
           from row in Sheet.Read(file)
           select new TextRow(row.Cells["Key"], row.Cells, $"{Path.GetFileName(file)}:{row.Line}"),
    ];

    public static Sheet Make()
    {
        var sheet = new Sheet();
        // The first list in ordinal file order wins; without DistinctBy a repeated key would make
        // ToDictionary throw.
        var known = Lists().DistinctBy(row => row.Key).ToDictionary(row => row.Key, row => row.Cells);
        // Longest first, so that a narrow pattern wins over a broad one with the same ending.
        var patterns = known.Where(row => row.Key.Contains('*')).OrderByDescending(row => row.Key.Length).ToList();
        foreach (var (key, cells) in known.Where(row => !row.Key.Contains('*')))
            Add(key, cells);
        foreach (var text in TextCheck.InTables().Select(text => text.Key).Distinct())
            if (!known.ContainsKey(text) && Compose(text) is { } cells)
                Add(text, cells);
        return sheet;

        // A composed row has no KO cell, so its key serves as the Korean text.
        void Add(string key, IReadOnlyDictionary<string, string> cells) =>
            sheet.Add(new Dictionary<string, object?>
            {
                ["Key"] = key,
                ["KO"] = cells.GetValueOrDefault("KO") is { Length: > 0 } korean ? korean : key,
                ["EN"] = cells.GetValueOrDefault("EN"),
                ["JA"] = cells.GetValueOrDefault("JA"),
                ["DE"] = cells.GetValueOrDefault("DE"),
                ["FR"] = cells.GetValueOrDefault("FR"),
                ["ES"] = cells.GetValueOrDefault("ES"),
                ["Zh_Hans"] = cells.GetValueOrDefault("Zh_Hans"),
                ["Zh_Hant"] = cells.GetValueOrDefault("Zh_Hant"),
            });

        // "불꽃 헤드셋" follows from the row "* 헤드셋" and the row "불꽃".
        IReadOnlyDictionary<string, string>? Compose(string text)
        {
            if (known.TryGetValue(text, out var row))
                return row;
            // A piece without Korean, such as a number, stands unchanged in each language.
            if (!IsKorean(text))
                return Languages.ToDictionary(language => language, _ => text);
            foreach (var (pattern, whole) in patterns)
            {
                var star = pattern.IndexOf('*');
                var (head, tail) = (pattern[..star], pattern[(star + 1)..]);
                // The star must cover at least one character, and a pattern needs some text beside
                // its star: only then is the piece shorter than the text, so that the recursion
                // ends. Both rows need a cell for each language, or the indexers throw.
                if (text.Length > head.Length + tail.Length && text.StartsWith(head, StringComparison.Ordinal) && text.EndsWith(tail, StringComparison.Ordinal)
                    && Compose(text[head.Length..^tail.Length]) is { } piece)
                    return Languages.ToDictionary(language => language, language => whole[language].Replace("*", piece[language]));
            }
            return null;
        }
    }
}
