/*
 * Feeds small CSV texts to CsvReader and checks how their cells turn into the typed fields of Row.
 * Read hands a string over as UTF-8 bytes and returns the filled rows, so these cases need no
 * file. The last test goes through ReadObject instead, which finds a table by its path and
 * therefore needs a Host with a content folder.
 */
using System.Security.Cryptography;
using System.Text;

namespace Orvantis.Game.Tests;

public class CsvReaderTests
{
    public enum Mood { calm, Legend }

    public sealed class Row
    {
        /// <summary>
        /// Start values that are neither null nor 0 let a test tell a field left alone from one
        /// overwritten.
        /// </summary>
        public string text = "kept";
        public int whole = 7;
        public double real;
        public bool truth;
        public Mood mood;
        public DateTimeOffset date;
        public List<string> list = ["kept"];
    }

    static List<Row> Read(string csv)
    {
        var rows = new List<Row>();
        CsvReader.ReadListBytes(rows, Encoding.UTF8.GetBytes(csv));
        return rows;
    }

    /// <summary>
    /// Outer blanks go, doubled quotes become one, a line break inside quotes becomes \n, and
    /// quotes that don't open the cell stay as they are. The blank line after the header makes no
    /// row, or [0] would have the wrong text.
    /// </summary>
    [Theory]
    [InlineData("a b ", "a b")]
    [InlineData("\"1, \"\"2\"\"\n3\" ", "1, \"2\"\n3")]
    [InlineData("\"1\r\n2\"", "1\n2")]
    [InlineData("half \"quoted\"", "half \"quoted\"")]
    public void A_text_cell_is_read(string cell, string text) => Assert.Equal(text, Read($"text,whole\r\n\r\n{cell},1\r\n")[0].text);

    /// <summary>
    /// 2.5 is not cut to 2, and 99999999999 is beyond an int. Both give 0, not the 7 the field
    /// starts with.
    /// </summary>
    [Theory]
    [InlineData("12", 12)]
    [InlineData("2.5", 0)]
    [InlineData("", 0)]
    [InlineData("99999999999", 0)]
    public void A_whole_number_that_is_none_counts_as_0(string cell, int whole) => Assert.Equal(whole, Read($"text,whole\nx,{cell}")[0].whole);

    [Fact]
    public void Cells_that_are_not_there_leave_their_fields()
    {
        // The cell under the nameless column is passed over, and the row ends after mood, so text
        // and whole keep their values. The list has a cell, yet stays too.
        var row = Read("real,,truth,list,date,mood,text,whole\n1e3,hidden, TRUE ,x,2023-01-01T00:00:00Z,legend")[0];
        Assert.Equal(("kept", 7, 1000.0, true, Mood.Legend), (row.text, row.whole, row.real, row.truth, row.mood));
        Assert.Equal(new DateTimeOffset(2023, 1, 1, 9, 0, 0, TimeSpan.FromHours(9)), row.date);
        Assert.Equal(["kept"], row.list);
    }

    [Theory]
    [InlineData("mood\nhappy")]
    [InlineData("text\na,b")]
    [InlineData("date\nsoon")]
    public void A_damaged_table_is_an_error(string csv) => Assert.ThrowsAny<Exception>(() => Read(csv));

    [Fact]
    public void An_enciphered_table_is_opened_with_the_key_of_the_build()
    {
        var folder = Directory.CreateTempSubdirectory("tables");
        using var cipher = Aes.Create();
        TableCipher.Key = Convert.ToBase64String(cipher.Key);
        Directory.CreateDirectory(Path.Combine(folder.FullName, "Tables"));
        // The file holds Base64 of the IV followed by the ciphertext.
        File.WriteAllText(Path.Combine(folder.FullName, "Tables", "Secret.csv"),
            Convert.ToBase64String([.. cipher.IV, .. cipher.EncryptCbc("text,whole\n비밀,3"u8, cipher.IV)]));

        using (var host = new Host(new HostOptions { ContentFolder = folder.FullName }))
        {
            var rows = new Dictionary<string, Row>();
            Assert.True(CsvReader.ReadObject(rows, "text", "Tables/Secret"));
            Assert.Equal(3, rows["비밀"].whole);
            Assert.False(CsvReader.ReadObject(rows, "text", "Tables/Nowhere"));
        }
        // The key is static and would outlive the test.
        TableCipher.Key = null;
        folder.Delete(recursive: true);
    }
}
