/*
 * Finds a table, deciphers it if needed and cuts it into rows of cells by column name. Read takes
 * the bytes it is given or those that Open gets from the asset; Rows lets CsvText split them and
 * takes the header from the first record left after the skipped ones. ReadAsync does the same on a
 * worker thread through OffFrame. A table that isn't there gives no rows, which the keyed reads
 * report as a failure.
 */
using System.Text;
using System.Text.RegularExpressions;
using Row = System.Collections.Generic.Dictionary<string, string>;

namespace Orvantis.Game;

/// <summary>Reads tables: a header line of column names, then one record a row.</summary>
public static partial class CsvReader
{
    /// <summary>Rows by column name; none when there is no such table.</summary>
    public static List<Row> Read(string file, int headerLineIdx = 0, bool useBytes = false, byte[]? bytes = null) =>
        useBytes ? Rows(bytes ?? [], headerLineIdx)
        : Assets.Get<TextAsset>(file) is { } asset ? Rows(Open(asset), headerLineIdx)
        : Missing(file);

    /// <summary>Frames turn while it reads.</summary>
    public static Task<List<Row>> ReadAsync(string file, int headerLineIdx = 0) => OffFrame(() => Read(file, headerLineIdx));

    static List<Row> Missing(string file)
    {
        Log.Warn("file not found : " + file);
        return [];
    }

    static byte[] Open(TextAsset asset)
    {
        // Base64 has no comma, so a single one proves a plain table and saves the test of the
        // whole text.
        if (asset.Bytes.Contains((byte)','))
            return asset.Bytes;

        var text = asset.Text;
        return IsBase64String(text) ? StringUtil.StringToBytes(TableCipher.Decrypt(text)) : asset.Bytes;
    }

    /// <summary>A whole text of Base64 is an enciphered table.</summary>
    public static bool IsBase64String(string s)
    {
        s = s.Trim();
        return s.Length > 0 && s.Length % 4 == 0 && Base64().IsMatch(s);
    }

    [GeneratedRegex(@"^[a-zA-Z0-9\+/]*={0,3}$")]
    private static partial Regex Base64();

    static List<Row> Rows(byte[] bytes, int headerLineIdx)
    {
        // A byte order mark is taken off here; left in, it would become part of the first column's
        // name.
        using var reader = new StreamReader(new MemoryStream(bytes), Encoding.UTF8, detectEncodingFromByteOrderMarks: true);
        var rows = new List<Row>();
        List<string>? header = null;
        // The skip counts records, not lines: blank lines are gone already, and a quoted break
        // doesn't end a record.
        foreach (var (_, cells) in CsvText.Records(reader.ReadToEnd()).Skip(headerLineIdx))
        {
            if (header is null)
            {
                header = cells;
                continue;
            }
            // A shorter row is accepted: its last columns get no entry, and GetData leaves their
            // fields alone.
            if (cells.Count > header.Count)
                throw new InvalidDataException(
                    $"Row {rows.Count + 1} has {cells.Count} cells, but there are {header.Count} columns: {string.Join(',', cells)}");

            var row = new Row(cells.Count);
            for (var i = 0; i < cells.Count; i++)
                if (header[i].Length > 0)
                    row[header[i]] = cells[i];
            rows.Add(row);
        }
        return rows;
    }

    /// <summary>Text work that needs no scene; frames turn meanwhile.</summary>
    static async Task<T> OffFrame<T>(Func<T> work)
    {
        var task = Task.Run(work);
        await Wait.For(task);
        // Hands on the result, or throws what the work threw.
        return await task;
    }
}
