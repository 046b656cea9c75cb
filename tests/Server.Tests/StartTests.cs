using System.Diagnostics;

namespace Orvantis.Server.Tests;

public class StartTests
{
    /// <summary>Whoever runs a server can't read a list of the program's calls.</summary>
    [Theory]
    [InlineData("game.pfx", "--Certificate", "game.pfx")]
    [InlineData("game.key", "--PayloadKey", "YWJj")]
    [InlineData("SeededPlayers", "--SeededPlayers", "many")]
    [InlineData("--BehindProxy true", "--Address", "http://*:0")]
    [InlineData("--BehindProxy", "--SeededPlayers", "0", "--BehindProxy")]
    [InlineData("-BehindProxy", "-BehindProxy", "true")]
    [InlineData("server.json", "{ \"SeededPlayers\": 3,")]
    public async Task A_wrong_setting_is_told_in_one_sentence(string named, params string[] given)
    {
        var folder = Directory.CreateTempSubdirectory("start").FullName;
        File.WriteAllText(Path.Combine(folder, "game.pfx"), "no certificate");
        if (given.Length == 1)
            File.WriteAllText(Path.Combine(folder, "server.json"), given[0]);
        string[] start = [typeof(ServerHost).Assembly.Location, "--Address", "http://127.0.0.1:0", "--Content", TestServer.Content];
        using var process = Process.Start(new ProcessStartInfo("dotnet", given.Length == 1 ? start : [.. start, .. given])
        {
            RedirectStandardError = true,
            WorkingDirectory = folder,
        })!;
        var told = await process.StandardError.ReadToEndAsync();
        await process.WaitForExitAsync();
        Assert.Equal(1, process.ExitCode);
        Assert.Contains(named, Assert.Single(told.Split('\n', StringSplitOptions.RemoveEmptyEntries)));
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("HotTimes.csv", "type,rewards\nreward,dia fifty")]
    [InlineData("RankRewards.csv", "board,place,rewards\nboss,1,dia")]
    public async Task A_reward_that_nobody_can_read_is_told_before_anybody_plays(string table, string rows)
    {
        var folder = Directory.CreateTempSubdirectory("start").FullName;
        Directory.CreateDirectory(Path.Combine(folder, "World"));
        File.WriteAllText(Path.Combine(folder, "World", table), rows);
        var error = await Assert.ThrowsAsync<InvalidDataException>(() => ServerHost.Start(
            new() { Address = "http://127.0.0.1:0", Content = folder, Database = Path.Combine(folder, "game.db"), SeededPlayers = 0 }));
        Assert.StartsWith(table + ", line 2", error.Message);
        Directory.Delete(folder, recursive: true);
    }
}
