namespace Orvantis.Server.Tests;

public class UpgradeTests
{
    [Theory, InlineData(20, 20), InlineData(75, 119), InlineData(76, 120), InlineData(95, 191), InlineData(159, 442)]
    public void Who_played_with_the_shorter_main_line_stands_at_the_same_stage_in_the_longer_one(int before, int now)
    {
        var folder = Directory.CreateTempSubdirectory("upgrade").FullName;
        var file = Path.Combine(folder, "game.db");
        new Database(file).Dispose();
        using (var old = new Connection(file, readOnly: false))
            old.Script($"""
                PRAGMA foreign_keys = OFF;
                INSERT INTO record (user_idx, field, value) VALUES (1, 'mainQuestIdx', {before}), (1, 'gold', 95);
                PRAGMA user_version = 2;
                """);

        using (var database = new Database(file))
            Assert.Equal((now, 95), database.Read(static connection => (Place("mainQuestIdx", connection), Place("gold", connection))));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void What_other_users_of_the_machine_could_read_is_its_owners_alone()
    {
        if (OperatingSystem.IsWindows())
            return;

        var folder = Directory.CreateTempSubdirectory("upgrade").FullName;
        var file = Path.Combine(folder, "game.db");
        File.WriteAllText(file, "");
        File.SetUnixFileMode(file, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.OtherRead);
        using (new Database(file))
            Assert.Equal([UnixFileMode.UserRead | UnixFileMode.UserWrite], Directory.GetFiles(folder, "game.db*").Select(File.GetUnixFileMode).Distinct());
        Directory.Delete(folder, recursive: true);
    }

    static long Place(string field, Connection connection) => connection.Value<long>($"SELECT value FROM record WHERE field = {field}");
}
