using System.Globalization;

namespace Orvantis.Server;

/// <summary>A line of a table; a cell that can't be read names its file and line.</summary>
public sealed class CsvRow(string file, int line, Dictionary<string, int> columns, List<string> cells)
{
    public string Text(string column) => columns.TryGetValue(column, out var place) && place < cells.Count ? cells[place] : "";

    /// <summary>Never empty.</summary>
    public string Needed(string column) => Text(column) is { Length: > 0 } text ? text : throw Wrong(column);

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
        return text.Length == 0 ? otherwise : Enum.TryParse<T>(text, ignoreCase: true, out var value) && Enum.IsDefined(value) ? value : throw Wrong(column);
    }

    /// <summary>Never empty.</summary>
    public T OneOf<T>(string column) where T : struct, Enum => Text(column).Length > 0 ? Name<T>(column) : throw Wrong(column);

    /// <summary>Above 0, and never empty.</summary>
    public double Positive(string column) => Number(column) is > 0 and var number ? number : throw Wrong(column);

    /// <summary>A moment, or null for an empty cell.</summary>
    public long? Moment(string column) => Text(column) is { Length: > 0 } text ? Moments.Parse(text) ?? throw Wrong(column) : null;

    /// <summary>May be empty.</summary>
    public string WebPage(string column) => Text(column) is var text
        && (text.Length == 0 || Uri.TryCreate(text, UriKind.Absolute, out var page) && page.Scheme is "http" or "https") ? text : throw Wrong(column);

    public InvalidDataException Fault(string sentence) => new($"{file}, line {line}: {sentence}");

    InvalidDataException Wrong(string column) => Fault(Text(column) is { Length: > 0 } text ? $"\"{text}\" is no {column}." : $"The {column} is missing.");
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
                rows.Add(new(file, line, columns, cells));
        return rows;
    }

    /// <summary>A table of the living world. Whoever runs the server changes a copy beside his database, which no newer version replaces.</summary>
    public static List<T> ReadWorld<T>(Settings settings, string name, Func<CsvRow, T> read)
    {
        var rows = new List<T>();
        foreach (var row in ReadOwn(settings, name) ?? Read(Path.Combine(settings.Content, "World", name + ".csv")))
            try
            {
                rows.Add(read(row));
            }
            catch (InvalidDataException error)
            {
                // No slip in a line is worth a closed server.
                Console.Error.WriteLine($"{error.Message} The line is left out.");
            }
        return rows;
    }

    /// <summary>Null without one, or when it can't be read as a whole.</summary>
    static List<CsvRow>? ReadOwn(Settings settings, string name)
    {
        var own = Path.Combine(Path.GetDirectoryName(settings.Database) ?? "", name + ".csv");
        try
        {
            return File.Exists(own) ? Read(own) : null;
        }
        catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Console.Error.WriteLine($"The table \"{own}\" is left out, and the game's own counts: {error.Message}");
            return null;
        }
    }
}
