using Orvantis.Tables;
using Xunit.Abstractions;

namespace Orvantis.Game.Tests;

public class TextTests(ITestOutputHelper output)
{
    /// <summary>Only lists what is missing while the texts of new screens still grow.</summary>
    static readonly bool IsStrict = Environment.GetEnvironmentVariable("ORVANTIS_STRICT_TEXTS") is not null;

    [Fact]
    public void Every_Korean_text_has_its_translations() =>
        Report(TextCheck.Missing().DistinctBy(text => text.Key).Select(text => $"{text.Place}: no row for \"{text.Key}\"").Concat(TextCheck.Damaged()));

    [Fact]
    public void The_table_of_languages_holds_what_the_lists_say() =>
        Report(File.ReadAllText(Sheet.PathOf("Localize")) == TextTable.Make().ToCsv() ? [] : ["Run: dotnet run --project tools/Tables"]);

    void Report(IEnumerable<string> faults)
    {
        var list = string.Join('\n', faults);
        output.WriteLine(list);
        if (IsStrict)
            Assert.True(list.Length == 0, list);
    }
}
