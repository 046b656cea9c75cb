/*
 * Turns a comma-separated table into JSON objects, with the header cells as property names, and on
 * request into typed objects. Read splits the text into lines and cells, and Value picks a JSON
 * type for each cell. ReadToList then hands every row to FastJson as JSON text. ZvPlayerPrefs
 * keeps no state and forwards its calls to Preferences.
 */
using System.Globalization;
using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Orvantis.DataUtil;

/// <summary>Comma-separated text with a header line. Commas within quotes do not part cells; a line break always ends the row.</summary>
public sealed partial class ZvCSVReader
{
    /// <summary>
    /// A comma parts cells when an even number of quotes follows it: in a,"b,c",d the three commas
    /// have two, one and none after them, so the middle one stays in its cell.
    /// </summary>
    [GeneratedRegex("""
        ,(?=(?:[^"]*"[^"]*")*(?![^"]*"))
        """)]
    private static partial Regex SPLIT_RE { get; }

    /// <summary>
    /// The pairs stand before the single characters, or CRLF would count as two breaks.
    /// </summary>
    [GeneratedRegex(@"\r\n|\n\r|\n|\r")]
    private static partial Regex LINE_SPLIT_RE { get; }

    /// <summary>One object a row; rows whose first cell is empty are skipped.</summary>
    public static List<JSONObject> Read(string textData)
    {
        var lines = LINE_SPLIT_RE.Split(textData);
        var header = SPLIT_RE.Split(lines[0]);
        var rows = new List<JSONObject>();
        foreach (var line in lines.Skip(1))
        {
            var cells = SPLIT_RE.Split(line);
            // Tested before the quotes are trimmed, so a first cell of "" keeps its row. Blank
            // lines drop out here too.
            if (cells[0].Length == 0)
                continue;
            var row = new JSONObject();
            // Zip stops at the shorter side: a missing cell leaves its property out, a surplus
            // cell is dropped.
            foreach (var (name, cell) in header.Zip(cells))
            {
                // Removing first lets the last cell win where the header repeats a name.
                row.Remove(name.Trim());
                row.Add(name.Trim(), Value(cell.Trim('"').Replace("\\", "")));
            }
            rows.Add(row);
        }
        return rows;
    }

    public static List<T?> ReadToList<T>(List<JSONObject> jsonObjList) => [.. jsonObjList.Select(row => FastJson.Deserialize<T>(row.ToJsonString()))];
    public static List<T?> ReadToList<T>(string textData) => ReadToList<T>(Read(textData));

    static JsonNode? Value(string text)
    {
        // 007 becomes 7; 3000000000 overflows int and becomes a double; 1e999 is not finite and
        // stays text.
        if (int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var whole))
            return whole;
        if (double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number))
            return number;
        if (text is not (['{', .., '}'] or ['[', .., ']']))
            return text;
        try
        {
            return FastJson.ParseNode(text);
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
        {
            return text;
        }
    }
}

/// <summary>The device's preferences; nothing is safe before Save.</summary>
public static class ZvPlayerPrefs
{
    public static int GetInt(string key, int defaultValue = 0) => Preferences.GetInt(key, defaultValue);
    public static float GetFloat(string key, float defaultValue = 0) => Preferences.GetFloat(key, defaultValue);
    public static string GetString(string key, string defaultValue = "") => Preferences.GetText(key, defaultValue);
    public static void SetInt(string key, int value) => Preferences.Set(key, value);
    public static void SetFloat(string key, float value) => Preferences.Set(key, value);
    public static void SetString(string key, string value) => Preferences.Set(key, value);
    public static bool HasKey(string key) => Preferences.Has(key);
    public static void DeleteKey(string key) => Preferences.Remove(key);
    public static void DeleteAll() => Preferences.RemoveAll();
    public static void Save() => Preferences.Save();
}
