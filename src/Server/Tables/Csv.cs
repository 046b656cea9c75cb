using System.Globalization;

namespace Orvantis.Server;

/// <summary>A line of a table; a cell that can't be read names its file and line.</summary>
public sealed class CsvRow(string file, int line, Dictionary<string, int> columns, List<string> cells)
{
    public string Text(string column) => columns.TryGetValue(column, out var place) && place < cells.Count ? cells[place] : "";

    public int Int(string column, int otherwise = 0) => (int)Number(column, otherwise);

    public double Number(string column, double otherwise = 0)
    {
        var text = Text(column);
        return text.Length == 0 ? otherwise
            : double.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number
            : throw Wrong(column);
    }

    public T Name<T>(string column, T otherwise = default) where T : struct, Enum
    {
        var text = Text(column);
        return text.Length == 0 ? otherwise : Enum.TryParse<T>(text, ignoreCase: true, out var value) ? value : throw Wrong(column);
    }

    /// <summary>A moment, or null for an empty cell.</summary>
    public long? Moment(string column) => Text(column) is { Length: > 0 } text ? Moments.Parse(text) ?? throw Wrong(column) : null;

    /// <summary>May be empty.</summary>
    public string WebPage(string column) => Text(column) is var text
        && (text.Length == 0 || Uri.TryCreate(text, UriKind.Absolute, out var page) && page.Scheme is "http" or "https") ? text : throw Wrong(column);

    /// <summary>May be empty; for <see cref="Orvantis.Server.Rewards.Parse"/>.</summary>
    public string Rewards(string column)
    {
        try
        {
            Server.Rewards.Parse(Text(column));
            return Text(column);
        }
        catch (Exception error) when (error is FormatException or IndexOutOfRangeException)
        {
            throw Wrong(column);
        }
    }

    Exception Wrong(string column) => new InvalidDataException($"{file}, line {line}: \"{Text(column)}\" is no {column}.");
}

/// <summary>Reads tables that begin with a line of column names.</summary>
public static class Csv
{
    /// <summary>No rows when there is no such file.</summary>
    public static List<CsvRow> Read(string file)
    {
        if (!File.Exists(file))
            return [];

        var rows = new List<CsvRow>();
        Dictionary<string, int>? columns = null;
        foreach (var (line, cells) in CsvText.Records(File.ReadAllText(file)))
            if (columns is null)
                columns = cells.Index().DistinctBy(cell => cell.Item).ToDictionary(cell => cell.Item, cell => cell.Index);
            else
                rows.Add(new(Path.GetFileName(file), line, columns, cells));
        return rows;
    }
}
