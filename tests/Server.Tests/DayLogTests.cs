namespace Orvantis.Server.Tests;

public class DayLogTests
{
    [Fact]
    public async Task A_file_that_cannot_be_written_silences_the_log_only_meanwhile()
    {
        var folder = Directory.CreateTempSubdirectory("log").FullName;
        var log = new DayLog(folder, new(new HandClock(new(2026, 3, 10, 15, 0, 0, Moments.Offset))));
        var (errors, requests) = (Path.Combine(folder, "errors-20260310.log"), Path.Combine(folder, "requests-20260310.log"));
        Directory.CreateDirectory(errors);
        log.Error("early", new InvalidOperationException());
        log.Request("/chat", 1, default, "ok");
        for (var i = 0; i < 100 && !File.Exists(requests); i++)
            await Task.Delay(50);
        Directory.Delete(errors);
        log.Error("late", new InvalidOperationException());
        await log.DisposeAsync();
        Assert.StartsWith("15:00:00 late", File.ReadAllText(errors));
        Directory.Delete(folder, recursive: true);
    }
}
