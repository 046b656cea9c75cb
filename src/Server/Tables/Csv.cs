using System.Globalization;
using System.Text;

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

    Exception Wrong(string column) => new InvalidDataException($"{file}, line {line}: \"{Text(column)}\" is no {column}.");
}

/// <summary>Reads tables: commas, quoted cells with doubled quotes, a header line of column names.</summary>
public static class Csv
{
    /// <summary>No rows when there is no such file.</summary>
    public static List<CsvRow> Read(string file)
    {
        if (!File.Exists(file))
            return [];

        var rows = new List<CsvRow>();
        Dictionary<string, int>? columns = null;
        var text = File.ReadAllText(file);
        var (place, line) = (0, 1);
        while (place < text.Length)
        {
            var first = line;
            var cells = ReadLine(text, ref place, ref line);
            if (cells is [""])
                continue;
            if (columns is null)
                columns = cells.Select((name, i) => (name.Trim(), i)).DistinctBy(cell => cell.Item1).ToDictionary();
            else
                rows.Add(new(Path.GetFileName(file), first, columns, cells));
        }
        return rows;
    }

    static List<string> ReadLine(string text, ref int place, ref int line)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var quoted = false;
        for (; place < text.Length; place++)
        {
            var letter = text[place];
            if (letter == '\n')
                line++;
            if (quoted && letter == '"' && place + 1 < text.Length && text[place + 1] == '"')
                cell.Append(text[++place]);
            else if (letter == '"' && (quoted || cell.ToString().Trim(' ').Length == 0))
                quoted = !quoted;
            else if (quoted)
                cell.Append(letter);
            else if (letter == ',')
                End();
            else if (letter == '\n')
            {
                place++;
                break;
            }
            else if (letter != '\r')
                cell.Append(letter);
        }
        End();
        return cells;

        void End()
        {
            cells.Add(cell.ToString().Trim(' '));
            cell.Clear();
        }
    }
}
