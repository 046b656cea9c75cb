/*
 * Checks the log files that DayLog writes per kind and day: how much one player may fill, which
 * days are deleted, and what happens when a file can't be written. Each test uses a temporary
 * folder and a clock set by hand, and disposes the log before reading, so that waiting lines are
 * on the disk.
 */
namespace Orvantis.Server.Tests;

public class DayLogTests
{
    [Fact]
    public async Task Nobody_fills_the_disk_with_reports()
    {
        var folder = Directory.CreateTempSubdirectory("log").FullName;
        var log = new DayLog(folder, new(new HandClock(new(2026, 3, 10, 15, 0, 0, Moments.Offset))));
        // Of fifty reports of a million letters, four lines remain. The limit counts per player,
        // so the other one's report still gets in as the fifth.
        for (var i = 0; i < 50; i++)
            log.Events(1, new('x', 1_000_000));
        log.Events(2, "another player");
        await log.DisposeAsync();
        var lines = File.ReadAllLines(Path.Combine(folder, "events-20260310.log"));
        Assert.Equal((5, "15:00:00 2 another player"), (lines.Length, lines[^1]));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task It_keeps_events_for_a_week_and_yields_its_oldest_days_to_players_who_need_the_disk()
    {
        var folder = Directory.CreateTempSubdirectory("log").FullName;
        var clock = new Clock(new HandClock(new(2026, 3, 10, 15, 0, 0, Moments.Offset)));
        foreach (var name in new[] { "events-20260302", "events-20260303", "requests-20260302", "requests-20260310" })
            File.WriteAllText(Path.Combine(folder, name + ".log"), "");
        // On the 10th, events of the 2nd are eight days old and go, those of the 3rd are seven
        // days old and stay. Requests are not bound to that week.
        await Log(0);
        Assert.Equal(["events-20260303", "requests-20260302", "requests-20260310"], Kept());
        // No disk has this much room, so the older days go and today's file stays. It holds one
        // line though two requests were logged: the second found no room.
        await Log(long.MaxValue);
        Assert.Equal(["requests-20260310"], Kept());
        Assert.Single(File.ReadAllLines(Path.Combine(folder, "requests-20260310.log")));
        Directory.Delete(folder, recursive: true);

        IEnumerable<string?> Kept() => Directory.GetFiles(folder).Select(Path.GetFileNameWithoutExtension).Order();

        async Task Log(long leftForSaves)
        {
            var log = new DayLog(folder, clock, leftForSaves);
            log.Request("/chat", 1, default, "ok");
            await log.DisposeAsync();
        }
    }

    [Fact]
    public async Task A_file_that_cannot_be_written_silences_the_log_only_meanwhile()
    {
        var folder = Directory.CreateTempSubdirectory("log").FullName;
        var log = new DayLog(folder, new(new HandClock(new(2026, 3, 10, 15, 0, 0, Moments.Offset))));
        var (errors, requests) = (Path.Combine(folder, "errors-20260310.log"), Path.Combine(folder, "requests-20260310.log"));
        // A folder in the file's place makes writing fail.
        Directory.CreateDirectory(errors);
        log.Error("early", new InvalidOperationException());
        log.Request("/chat", 1, default, "ok");
        // Waits up to five seconds until the request is written, by which time the earlier error
        // has had its failed attempt. Removing the folder sooner could let "early" through.
        for (var i = 0; i < 100 && !File.Exists(requests); i++)
            await Task.Delay(50);
        Directory.Delete(errors);
        log.Error("late", new InvalidOperationException());
        await log.DisposeAsync();
        Assert.StartsWith("15:00:00 late", File.ReadAllText(errors));
        Directory.Delete(folder, recursive: true);
    }
}
