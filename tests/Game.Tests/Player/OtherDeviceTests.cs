/*
 * Plays out conflicts between what a device won offline and what the server heard from the same
 * account elsewhere. PlayOnWithoutConnection sets the scene: 100 gold won online, then 200 gold
 * and mileage 7 behind a road that loses the requests and, if wanted, a second sign-in as
 * Neighbour. The tests let that neighbour save or stay idle, kill the game and check which record
 * the next start shows.
 */
using Orvantis.Game.Tests.Net;

namespace Orvantis.Game.Tests;

/// <summary>The phone loses its connection, while the same player may go on elsewhere.</summary>
public sealed class OtherDeviceTests : IDisposable
{
    static readonly DateTimeOffset Noon = new(2026, 3, 9, 12, 0, 0, ServerTime.Offset);

    readonly PlayWorld world = new();
    LossyRoad? road;

    public void Dispose()
    {
        road?.Dispose();
        world.Dispose();
    }

    [Fact]
    public void What_was_won_elsewhere_outlives_the_return_of_a_device_that_slept()
    {
        using (var laptop = PlayOnWithoutConnection())
            laptop!.Ask("/saveGameData", new() { ["gold"] = 100_000, ["clearedChapterNum"] = 10900, ["savedDateTime"] = 1 });

        // It wakes up and fights on until it hears of the other one; then it is started twice, as the first answer is lost.
        world.Play(30);
        Win(gold: 300);
        world.Play(0.1f);
        world.Kill();
        for (var start = 1; start <= 2; start++)
        {
            // Start sets the server's own address again, so the restart also ends the lost
            // connection.
            world.Start(Noon.AddMinutes(start));
            Assert.Equal((100_000, 10900, 0), (world.Record.gold, world.Record.clearedChapterNum, world.Record.mileage));
            world.Kill();
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_won_without_connection_counts_if_nobody_has_played_since(bool lookedInElsewhere)
    {
        using (var laptop = PlayOnWithoutConnection(lookedInElsewhere))
            world.Kill();

        // The save gets through at last, but the game dies before it hears of it.
        for (var start = 1; start <= 4; start++)
        {
            world.Start(Noon.AddMinutes(start));
            Assert.Equal((200, 7), (world.Record.gold, world.Record.mileage));
            // The fourth start finds these totals on the server already and must show them
            // unchanged, not added up.
            if (start == 3)
                HttpNetworkManager.instance.ReqInfoSync("/saveGameData", new() { ["gold"] = 200, ["mileage"] = 7 });
            world.Kill();
        }
    }

    /// <summary>
    /// With no sessions named in the journal, the gap decides: a save made elsewhere after 5
    /// seconds leaves mileage 7 standing, one after 60 seconds makes the server's 0 win.
    /// </summary>
    [Theory]
    [InlineData(5, 7)]
    [InlineData(60, 0)]
    public void A_journal_of_an_older_version_counts_up_to_the_next_save(int secondsUntilSave, int mileage)
    {
        using var laptop = PlayOnWithoutConnection()!;
        world.Play(secondsUntilSave);
        laptop.Ask("/saveGameData", new() { ["savedDateTime"] = 1 });
        world.Kill();
        // Rewrites the journal file, so it belongs between the end of one game and the start of
        // the next.
        world.ForgetSessions();
        world.Start(Noon.AddMinutes(5));
        Assert.Equal(mileage, world.Record.mileage);
    }

    Neighbour? PlayOnWithoutConnection(bool elsewhere = true)
    {
        world.Start(Noon);
        Win(gold: 100);
        world.Play(20);
        var server = HttpNetworkManager.httpServerUrl!;
        road = new(server) { RequestsToLose = int.MaxValue };
        HttpNetworkManager.httpServerUrl = road.Address;
        Win(gold: 200);
        world.User.SetUserInfoInt("mileage", 7);
        world.Play(1);
        return elsewhere ? new(server, _ => { }, Preferences.GetText("__userId__"), Secrets.Get("__loginKey__")!) : null;
    }

    /// <summary>
    /// Sets the total instead of adding: 200 after 100 makes 200, not 300.
    /// </summary>
    void Win(double gold) => world.User.SetUserInfoDouble("gold", gold);
}
