using System.Diagnostics;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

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
    [InlineData("Region", "{ \"Region\": null }")]
    [InlineData("Region", "{ \"Region\": [\"kr\"] }")]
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

    [Fact]
    public async Task A_certificate_that_no_game_would_trust_is_told()
    {
        var folder = Directory.CreateTempSubdirectory("start").FullName;
        var file = Path.Combine(folder, "game.pfx");
        using var key = RSA.Create(2048);
        var day = new DateTimeOffset(2026, 3, 10, 0, 0, 0, TimeSpan.Zero);
        var request = new CertificateRequest("CN=example.org", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1);
        using (var certificate = request.CreateSelfSigned(day, day.AddDays(1)))
            File.WriteAllBytes(file, certificate.Export(X509ContentType.Pfx, "word"));
        var settings = Settings.Inside(folder, TestServer.Content) with { SeededPlayers = 0, Certificate = file, CertificatePassword = "word" };
        foreach (var days in new[] { -1, 2 })
        {
            var error = await Assert.ThrowsAsync<InvalidOperationException>(() => ServerHost.Start(settings, new HandClock(day.AddDays(days))));
            Assert.Contains("game.pfx", error.Message);
        }
        await using (await ServerHost.Start(settings, new HandClock(day.AddHours(1))))
            Directory.Delete(folder, recursive: true);
    }

    /// <summary>Else players hear of it, who can't sign in or get their mails.</summary>
    [Theory]
    [InlineData("HotTimes", "dia 50 |", "gems 50 |", "HotTimes.csv, line 2: \"gems 50\"")]
    [InlineData("HotTimes", "dia 50 |", "dia -50 |", "HotTimes.csv, line 2")]
    [InlineData("HotTimes", "dia 50 |", "costume 1 |", "HotTimes.csv, line 2")]
    [InlineData("HotTimes", "\nbuff", "\nbonus", "HotTimes.csv, line 3")]
    [InlineData("HotTimes", "Gold Material", "Gold Gems", "HotTimes.csv, line 3")]
    [InlineData("HotTimes", "22:00:00", "02:00:00", "HotTimes.csv, line 2")]
    [InlineData("HotTimes", ",", ";", "HotTimes.csv has no column")]
    [InlineData("RankRewards", "boss,3", "bos,3", "RankRewards.csv, line 3")]
    [InlineData("Progress", "0.014", "\"0,014\"", "Progress.csv, line 4")]
    [InlineData("Pages", "gameUrl", "homepage", "Pages.csv, line 9")]
    [InlineData("Chat", "KO,EN", "KO", "Chat.csv has no column")]
    public async Task A_slip_in_a_table_is_told_before_anybody_plays(string table, string right, string slip, string told)
    {
        var folder = Directory.CreateTempSubdirectory("start").FullName;
        var shipped = File.ReadAllText(Path.Combine(TestServer.Content, "World", table + ".csv"));
        Assert.Contains(right, shipped);
        File.WriteAllText(Path.Combine(folder, table + ".csv"), shipped.Replace(right, slip));
        var error = await Assert.ThrowsAsync<InvalidDataException>(() => ServerHost.Start(
            new() { Address = "http://127.0.0.1:0", Content = TestServer.Content, Database = Path.Combine(folder, "game.db"), SeededPlayers = 0 }));
        Assert.Contains(told, error.Message);
        Directory.Delete(folder, recursive: true);
    }
}
