using System.Collections.Concurrent;
using System.Globalization;

namespace Orvantis.Server;

/// <summary>Log files of a day each, kept for 30 days: requests, faults, and the events that players' games report. Never bodies, keys or tokens.</summary>
public sealed class DayLog : IAsyncDisposable
{
    const int DaysKept = 30;

    readonly string folder;
    readonly Clock clock;
    readonly ConcurrentQueue<(string Kind, string Line)> lines = new();
    readonly CancellationTokenSource end = new();
    readonly Task writing;

    public DayLog(string folder, Clock clock)
    {
        this.folder = folder;
        this.clock = clock;
        Directory.CreateDirectory(folder);
        writing = Task.Run(Write);
    }

    public void Request(string path, int userIdx, TimeSpan time, string outcome) =>
        Add("requests", string.Create(CultureInfo.InvariantCulture,
            $"{clock.KoreanNow:HH:mm:ss} {Clean(path)} {userIdx} {time.TotalMilliseconds:0.0} {outcome}"));

    public void Error(string where, Exception error) => Add("errors", $"{clock.KoreanNow:HH:mm:ss} {Clean(where)} {error}");

    /// <summary>A saved field that could not be meant.</summary>
    public void Skipped(int userIdx, string key) =>
        Add("errors", $"{clock.KoreanNow:HH:mm:ss} save {userIdx} skipped {Clean(key[..Math.Min(key.Length, 64)])}");

    /// <summary>Rows as the game sends them.</summary>
    public void Events(int userIdx, string rows) => Add("events", $"{clock.KoreanNow:HH:mm:ss} {userIdx} {rows}");

    void Add(string kind, string line) => lines.Enqueue((kind, line));

    static string Clean(string text) => text.ReplaceLineEndings(" ");

    async Task Write()
    {
        var cleaned = 0L;
        while (!end.IsCancellationRequested || !lines.IsEmpty)
        {
            var day = clock.Day();
            foreach (var kind in Take().GroupBy(line => line.Kind, line => line.Line))
                await Try(() => File.AppendAllLinesAsync(Path.Combine(folder, $"{kind.Key}-{Moments.Number(day)}.log"), kind));
            if (day != cleaned)
                await Try(() => DeleteOld(cleaned = day));
            await Task.Delay(500, end.Token).ContinueWith(_ => { });
        }
    }

    /// <summary>On a full disk these lines are lost, and the log goes on with the next.</summary>
    static async Task Try(Func<Task> work)
    {
        try
        {
            await work();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // Nobody else could be told.
        }
    }

    IEnumerable<(string Kind, string Line)> Take()
    {
        while (lines.TryDequeue(out var line))
            yield return line;
    }

    Task DeleteOld(long day)
    {
        foreach (var file in Directory.EnumerateFiles(folder, "*-????????.log"))
            if (int.TryParse(Path.GetFileNameWithoutExtension(file)[^8..], out var number) && number < Moments.Number(day - DaysKept))
                File.Delete(file);
        return Task.CompletedTask;
    }

    public async ValueTask DisposeAsync()
    {
        await end.CancelAsync();
        await writing;
        end.Dispose();
    }
}
