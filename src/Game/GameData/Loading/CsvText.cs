using System.Text;
using Known = System.Collections.Generic.HashSet<string>.AlternateLookup<System.ReadOnlySpan<char>>;

namespace Orvantis;

/// <summary>Cuts comma-separated text into records and cells. Game, server and table recipes compile this same file, so that all read alike.</summary>
static class CsvText
{
    const int LongestRecord = 32768;

    /// <summary>Cells up to this length often come again; a table keeps one text for all of them.</summary>
    const int Common = 12;

    /// <summary>Each with the line on which it begins; lines without any cell don't count.</summary>
    public static IEnumerable<(int Line, List<string> Cells)> Records(string text)
    {
        var (place, width, line) = (0, 0, 1);
        var known = new HashSet<string>();
        while (place < text.Length)
        {
            var start = place;
            var cells = ReadRecord(text, ref place, known.GetAlternateLookup<ReadOnlySpan<char>>(), width);
            width = cells.Count;
            if (text.AsSpan(start, place - start).TrimEnd("\r\n").Length is > LongestRecord and var length)
                throw new InvalidDataException($"A record of {length} characters begins with: {text[start..(start + 40)]}");
            if (cells is not [""])
                yield return (line, cells);
            line += text.AsSpan(start, place - start).Count('\n');
        }
    }

    static List<string> ReadRecord(string text, ref int place, Known known, int width)
    {
        var cells = new List<string>(width);
        while (true)
        {
            cells.Add(ReadCell(text, ref place, known));
            if (place == text.Length)
                return cells;
            if (text[place++] == ',')
                continue;
            if (text[place - 1] == '\r' && place < text.Length && text[place] == '\n')
                place++;
            return cells;
        }
    }

    /// <summary>Leaves the place at the comma or line break behind the cell.</summary>
    static string ReadCell(string text, ref int place, Known known)
    {
        while (place < text.Length && text[place] == ' ')
            place++;
        if (place < text.Length && text[place] == '"')
            return ReadQuoted(text, ref place);

        var rest = text.AsSpan(place);
        var length = rest.IndexOfAny(',', '\n', '\r');
        var cell = length < 0 ? rest : rest[..length];
        place += cell.Length;
        cell = cell.TrimEnd(' ');
        if (cell.Length is 0 or > Common)
            return cell.ToString();
        if (!known.TryGetValue(cell, out var common))
            known.Set.Add(common = cell.ToString());
        return common;
    }

    static string ReadQuoted(string text, ref int place)
    {
        var cell = new StringBuilder();
        for (place++; place < text.Length; place++)
        {
            if (text.AsSpan(place).StartsWith("\r\n"))
                continue; // a break is one letter, whatever system wrote the file
            if (text[place] != '"')
                cell.Append(text[place]);
            else if (place + 1 < text.Length && text[place + 1] == '"')
                cell.Append(text[place++]);
            else
                break;
        }
        place = Math.Min(place + 1, text.Length);

        var length = text.AsSpan(place).IndexOfAny(',', '\n', '\r');
        var behind = length < 0 ? text[place..] : text.Substring(place, length);
        place += behind.Length;
        return cell.Append(behind.TrimEnd(' ')).ToString();
    }
}
