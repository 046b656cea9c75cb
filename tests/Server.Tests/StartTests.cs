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
        foreach (var (hours, isTold) in new[] { (-1, true), (1, false), (25, true) })
            Assert.Equal(isTold, (await Told(settings, new(day.AddHours(hours)))).Contains("game.pfx"));
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [InlineData("HotTimes", "dia 50 |", "gems 50 |", "HotTimes.csv, line 2: \"gems 50\"")]
    [InlineData("HotTimes", "dia 50 |", "dia -50 |", "HotTimes.csv, line 2")]
    [InlineData("HotTimes", "dia 50 |", "costume 1 |", "HotTimes.csv, line 2")]
    [InlineData("HotTimes", "dia 50 |", "dia 50", "HotTimes.csv, line 2")]
    [InlineData("HotTimes", "14:00:00", "14.00", "HotTimes.csv, line 2: \"14.00\"")]
    [InlineData("HotTimes", "\nbuff", "\nbonus", "HotTimes.csv, line 3")]
    [InlineData("HotTimes", ",", ";", "HotTimes.csv, line 2")]
    [InlineData("RankRewards", "boss,3", "bos,3", "RankRewards.csv, line 3")]
    [InlineData("Progress", "32000", "", "Progress.csv, line 4")]
    [InlineData("Pages", "gameUrl,", "gameUrl,example", "Pages.csv, line 9")]
    public async Task A_slip_in_a_table_is_told_and_keeps_nobody_out(string table, string right, string slip, string told)
    {
        var folder = Directory.CreateTempSubdirectory("start").FullName;
        var shipped = File.ReadAllText(Path.Combine(TestServer.Content, "World", table + ".csv"));
        Assert.Contains(right, shipped);
        File.WriteAllText(Path.Combine(folder, table + ".csv"), shipped.Replace(right, slip));
        Assert.Contains(told, await Told(Settings.Inside(folder, TestServer.Content) with { Database = Path.Combine(folder, "game.db"), SeededPlayers = 0 }));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task A_table_whose_quote_never_ends_is_told_and_keeps_nobody_out()
    {
        var folder = Directory.CreateTempSubdirectory("start").FullName;
        var file = Path.Combine(folder, "Chat.csv");
        File.WriteAllText(file, $"KO,EN\n\"Hi,Hi\n{new string('a', 40000)}");
        Assert.Contains(file, await Told(Settings.Inside(folder, TestServer.Content) with { Database = Path.Combine(folder, "game.db"), SeededPlayers = 0 }));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task A_table_of_a_hosts_own_may_be_written_in_his_own_way()
    {
        var folder = Directory.CreateTempSubdirectory("start").FullName;
        var settings = Settings.Inside(folder, TestServer.Content) with { SeededPlayers = 0 };
        Directory.CreateDirectory(Path.Combine(folder, "server"));
        File.WriteAllText(Path.Combine(folder, "server", "HotTimes.csv"), "toTime,fromTime,type,rewards\n24:00,22:00,Reward, Dia  50 |\n02:00,22:00,buff,");
        await using (var host = await ServerHost.Start(settings, new HandClock(new(2026, 3, 10, 23, 59, 0, Moments.Offset))))
        {
            var player = new Player(host.Address, host.PayloadKey);
            await player.SignIn();
            Assert.Equal("22:00:00", (string?)player.Info["hotTimes"]![0]!["fromTime"]);
            var mail = (await player.Send("/getHotTimeReward"))["mails"]![0]!;
            Assert.Equal(("dia", 50), ((string?)mail["rewards"]![0]!["type"], (int)mail["rewards"]![0]!["amount"]!));
        }
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>What a start tells on the console.</summary>
    static async Task<string> Told(Settings settings, HandClock? clock = null)
    {
        var (console, told) = (Console.Error, new StringWriter());
        Console.SetError(told);
        try
        {
            await using (await ServerHost.Start(settings, clock))
                return told.ToString();
        }
        finally
        {
            Console.SetError(console);
        }
    }
}
