using System.Globalization;

namespace Orvantis.Server;

/// <summary>A line of a table; a cell that can't be read names its file and line.</summary>
/// <param name="isOfWorld">Only the game's own tables may lack a column.</param>
public sealed class CsvRow(string file, int line, Dictionary<string, int> columns, List<string> cells, bool isOfWorld = false)
{
    const int MinutesOfDay = 24 * 60;

    public string Text(string column) =>
        columns.TryGetValue(column, out var place) ? cells.ElementAtOrDefault(place) ?? ""
        : isOfWorld ? throw new InvalidDataException($"{file} has no column \"{column}\". Commas part the columns.") : "";

    public int Int(string column, int otherwise = 0) => (int)Number(column, otherwise);

    public double Number(string column, double otherwise = 0)
    {
        var text = Text(column);
        return text.Length == 0 ? otherwise
            : double.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out var number) && double.IsFinite(number) ? number
            : throw Wrong(column);
    }

    /// <summary>Above 0, and never empty.</summary>
    public double Positive(string column) => Number(column) is > 0 and var number ? number : throw Wrong(column);

    public T Name<T>(string column, T otherwise = default) where T : struct, Enum =>
        Text(column).Length == 0 ? otherwise : Enum.Parse<T>(OneOf(column, Enum.GetNames<T>()));

    public string OneOf(string column, string[] known) => Known(Text(column), column, known);

    /// <summary>Words with gaps between them, or none.</summary>
    public IEnumerable<string> SomeOf(string column, string[] known) =>
        Text(column).Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(word => Known(word, column, known));

    string Known(string word, string column, string[] known) =>
        known.Contains(word) ? word : throw Fault($"\"{word}\" is no {column}, but {string.Join(", ", known)} are.");

    /// <summary>A moment, or null for an empty cell.</summary>
    public long? Moment(string column) => Text(column) is { Length: > 0 } text ? Moments.Parse(text) ?? throw Wrong(column) : null;

    /// <summary>In minutes of the day, 24:00 being its end; null for empty cells.</summary>
    public (int From, int To)? Hours(string from, string to) =>
        Text(from).Length + Text(to).Length == 0 ? null
        : Minute(Text(from)) is { } begin && Minute(Text(to)) is { } end && begin < end && end <= MinutesOfDay ? (begin, end)
        : throw Fault($"\"{Text(from)}\" to \"{Text(to)}\" is no time within a day.");

    /// <summary>Seconds don't count, as in the game.</summary>
    static int? Minute(string text) =>
        text.Split(':') is [var hours, var minutes, ..] && byte.TryParse(hours, out var hour) && byte.TryParse(minutes, out var minute) && minute < 60
            ? hour * 60 + minute : null;

    /// <summary>May be empty.</summary>
    public string WebPage(string column) => Text(column) is var text
        && (text.Length == 0 || Uri.TryCreate(text, UriKind.Absolute, out var page) && page.Scheme is "http" or "https") ? text : throw Wrong(column);

    public InvalidDataException Fault(string sentence) => new($"{file}, line {line}: {sentence}");

    InvalidDataException Wrong(string column) => Fault($"\"{Text(column)}\" is no {column}.");
}

/// <summary>Reads tables that begin with a line of column names.</summary>
public static class Csv
{
    /// <summary>No rows when there is no such file.</summary>
    public static List<CsvRow> Read(string file) => Read(file, Path.GetFileName(file), isOfWorld: false);

    /// <summary>A table of the living world. Whoever runs the server changes a copy beside his database, which no newer version replaces.</summary>
    public static List<CsvRow> ReadWorld(Settings settings, string name)
    {
        name += ".csv";
        var own = Path.Combine(Path.GetDirectoryName(settings.Database) ?? "", name);
        var (file, title) = File.Exists(own) ? (own, own) : (Path.Combine(settings.Content, "World", name), name);
        return Read(file, title, isOfWorld: true);
    }

    static List<CsvRow> Read(string file, string title, bool isOfWorld)
    {
        if (!File.Exists(file))
            return [];

        var text = File.ReadAllText(file);
        if (text.Contains('\uFFFD'))
            throw new InvalidDataException($"{title} has damaged letters: save it as UTF-8.");

        var rows = new List<CsvRow>();
        Dictionary<string, int>? columns = null;
        foreach (var (line, cells) in CsvText.Records(text))
            if (columns is null)
                columns = cells.Index().DistinctBy(cell => cell.Item).ToDictionary(cell => cell.Item, cell => cell.Index);
            else if (cells.Exists(static cell => cell.Length > 0))
                rows.Add(new(title, line, columns, cells, isOfWorld));
        return rows;
    }
}
