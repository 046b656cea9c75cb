namespace Orvantis.Game;

/// <summary>A text in every language, by the Korean one.</summary>
public sealed class LocalizeCsvData
{
    public enum Type { KO, EN, JA, Zh_Hans, Zh_Hant, DE, FR, ES }

    /// <summary>Kept for the whole run: a row holds all languages.</summary>
    public static readonly Dictionary<string, LocalizeCsvData> dict = [];

    public string Key;
    public string KO, EN, JA, DE, FR, ES, Zh_Hans, Zh_Hant;

    /// <summary>In the order of the languages.</summary>
    public string[] allLanguages;

    static bool isRead;

    /// <summary>Once a run.</summary>
    public static bool LoadSync()
    {
        if (isRead)
            return true;

        var rows = new List<LocalizeCsvData>();
        return isRead = CsvReader.ReadList(rows, "Tables/Orvantis - Localize") && Keep(rows, replaces: false);
    }

    /// <summary>Texts that came with the remote settings; they replace those of the game.</summary>
    public static bool ReloadSync(byte[] bytes)
    {
        var rows = new List<LocalizeCsvData>();
        return CsvReader.ReadListBytes(rows, bytes) && Keep(rows, replaces: true);
    }

    static bool Keep(List<LocalizeCsvData> rows, bool replaces)
    {
        foreach (var row in rows)
        {
            row.Key = StringUtil.Unescape(row.Key ?? "");
            if (row.Key.Length == 0 || (!replaces && dict.ContainsKey(row.Key)))
                continue;
            row.allLanguages = [.. new[] { row.KO, row.EN, row.JA, row.Zh_Hans, row.Zh_Hant, row.DE, row.FR,
                row.ES }.Select(text => StringUtil.Unescape(text ?? ""))];
            dict[row.Key] = row;
        }
        return true;
    }
}
