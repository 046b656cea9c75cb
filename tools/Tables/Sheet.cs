/*
 * Collects rows of named cells, turns each value into text at once, and writes the result as CSV;
 * Read goes the other way, through CsvText. Add hands each cell to Set, which also keeps the list
 * of columns that ToCsv follows for the header and for each row.
 */
using System.Globalization;
using System.Text;

namespace Orvantis.Tables;

/// <summary>A table in the making; its columns are those that its rows name, in the order of their first use.</summary>
public sealed class Sheet
{
    readonly List<string> columns = [];
    /// <summary>
    /// A row holds only the cells it was given; ToCsv fills the gaps with empty ones.
    /// </summary>
    readonly List<Dictionary<string, string>> rows = [];

    public IReadOnlyList<string> Columns => columns;
    public IReadOnlyList<IReadOnlyDictionary<string, string>> Rows => rows;

    /// <summary>Adds a row: <c>new { uniqueId = "slime", life = 70 }</c>. Later parts add to it or overwrite.</summary>
    public void Add(params object[] parts)
    {
        var row = new Dictionary<string, string>();
        foreach (var part in parts)
        {
            // Only pairs with object values count as cells. A Dictionary<string, string> does not
            // match and would be read by its properties instead.
            if (part is IEnumerable<KeyValuePair<string, object?>> cells)
                foreach (var (column, value) in cells)
                    Set(row, column, value);
            else
                foreach (var cell in part.GetType().GetProperties())
                    Set(row, cell.Name, cell.GetValue(part));
        }
        rows.Add(row);
    }

    void Set(Dictionary<string, string> row, string column, object? value)
    {
        if (!columns.Contains(column))
            columns.Add(column);
        // Invariant culture keeps 0.5 as "0.5" on any machine, which Numbers relies on when
        // parsing. A bool is not IFormattable and would become "True" without its own arm.
        row[column] = value switch
        {
            null => "",
            bool truth => truth ? "1" : "0",
            IFormattable number => number.ToString(null, CultureInfo.InvariantCulture),
            _ => value.ToString()!,
        };
    }

    public string ToCsv()
    {
        var text = new StringBuilder();
        text.AppendJoin(',', columns).Append('\n');
        foreach (var row in rows)
            text.AppendJoin(',', columns.Select(column => Quote(row.GetValueOrDefault(column, "")))).Append('\n');
        return text.ToString();
    }

    public void Save(string name) => File.WriteAllText(PathOf(name), ToCsv());

    public static string PathOf(string name) => Path.Combine(Repository.Tables, $"Orvantis - {name}.csv");

    /// <summary>Lines from a file, each with its number.</summary>
    public static IEnumerable<(int Line, Dictionary<string, string> Cells)> Read(string file)
    {
        List<string>? header = null;
        foreach (var (line, cells) in CsvText.Records(File.ReadAllText(file)))
        {
            if (header is null)
            {
                header = cells;
                continue;
            }
            if (cells.Count > header.Count)
                throw new InvalidDataException($"{file}, line {line}: {cells.Count} cells, but {header.Count} columns.");
            // Zip stops at the shorter side: a short record lacks its last columns altogether,
            // rather than having them empty.
            yield return (line, header.Zip(cells).ToDictionary(cell => cell.First, cell => cell.Second));
        }
    }

    /// <summary>
    /// The cell a"b becomes "a""b"; outer blanks are quoted too.
    /// </summary>
    static string Quote(string cell) =>
        cell.AsSpan().ContainsAny(",\"\n") || cell != cell.Trim() ? $"\"{cell.Replace("\"", "\"\"")}\"" : cell;
}
