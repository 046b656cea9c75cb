/*
 * Checks that an answered save survives a sudden death of the server. A separate process is killed
 * while twenty players save rising numbers, then a second server starts in this process on the
 * same settings and each player signs in again. The dictionary `answered` links the two halves: it
 * holds the last number confirmed to each player.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace Orvantis.Server.Tests;

public class KillTests
{
    [Fact]
    public async Task Killed_in_the_middle_of_saves_it_has_lost_none_that_was_answered()
    {
        var folder = Directory.CreateTempSubdirectory("kill").FullName;
        var settings = Settings.Inside(folder, TestServer.Content) with { SeededPlayers = 0, PayloadKey = Cipher.NewKey() };
        var answered = new ConcurrentDictionary<Player, int>();
        using (var process = Start(settings))
        {
            // Relies on the wording of the first line printed: the address is its sixth word,
            // followed by a full stop.
            var address = (await process.StandardOutput.ReadLineAsync())!.Split(' ')[5].TrimEnd('.');
            var players = Enumerable.Range(0, 20).Select(_ => new Player(address, settings.PayloadKey)).ToList();
            await Task.WhenAll(players.Select(player => player.SignIn()));
            var saving = players.Select(player => SaveUntilItEnds(player, answered)).ToList();
            // Numbers count up from 1, so their sum is the number of answered saves.
            while (answered.Count < players.Count || answered.Values.Sum() < 500)
                await Task.Delay(10);
            process.Kill();
            // Once the loops have ended, `answered` no longer changes.
            await Task.WhenAll(saving);
        }

        await using (var server = await ServerHost.Start(settings))
            foreach (var (player, last) in answered)
            {
                player.Move(server.Address);
                var info = (await player.SignIn())["userInfo"]!;
                // The kill may fall between writing and answering: after a confirmed 25, both 25
                // and 26 are right.
                Assert.InRange((int)info["dia"]!, last, last + 1);
                // Both values travelled in one request, so a difference would mean half a save.
                Assert.Equal((int)info["dia"]!, (int)info["mileage"]!);
            }
        Directory.Delete(folder, recursive: true);
    }

    static async Task SaveUntilItEnds(Player player, ConcurrentDictionary<Player, int> answered)
    {
        try
        {
            for (var i = 1; ; i++)
                if ((bool)(await player.Send("/saveGameData", new() { ["dia"] = i, ["gold"] = i * 1.5, ["mileage"] = i }))["success"]!)
                    answered[player] = i;
        }
        catch (HttpRequestException)
        {
            // Here the server was killed.
        }
    }

    static Process Start(Settings settings) => Process.Start(new ProcessStartInfo("dotnet",
    [
        typeof(ServerHost).Assembly.Location, "--Address", settings.Address, "--Database", settings.Database, "--Content", settings.Content,
        "--PayloadKey", settings.PayloadKey, "--SeededPlayers", "0",
    ])
    { RedirectStandardOutput = true })!;
}
