/*
 * Guards the translations: one test looks for Korean texts without a row and for damaged rows, the
 * other for a stale table. Both pass their faults to Report.
 */
using Orvantis.Tables;

namespace Orvantis.Game.Tests;

/// <summary>Whatever a player can read exists in every language. docs/content.md tells how to add a text.</summary>
public class TextTests
{
    [Fact]
    public void Every_Korean_text_has_its_translations() =>
        Report("Add rows to a list in tools/Tables/texts, then run: dotnet run --project tools/Tables",
            TextCheck.Missing().DistinctBy(text => text.Key).Select(text => $"{text.Place}: no row for \"{text.Key}\"").Concat(TextCheck.Damaged()));

    /// <summary>
    /// Compares the file with a freshly made table character by character, so a change of the lists
    /// must be followed by the tool.
    /// </summary>
    [Fact]
    public void The_table_of_languages_holds_what_the_lists_say() =>
        Report("", File.ReadAllText(Sheet.PathOf("Localize")) == TextTable.Make().ToCsv() ? [] : ["Run: dotnet run --project tools/Tables"]);

    static void Report(string advice, IEnumerable<string> faults)
    {
        // No faults join to an empty string, which passes; otherwise the message shows them
        // together, one on a line.
        var list = string.Join('\n', faults);
        Assert.True(list.Length == 0, $"{advice}\n{list}");
    }
}
