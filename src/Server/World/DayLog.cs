using System.Collections.Concurrent;
using System.Globalization;

namespace Orvantis.Server;

/// <summary>Log files of a day each, kept for 30 days: requests, faults, and the events that players' games report. Never bodies, keys or tokens.</summary>
public sealed class DayLog : IAsyncDisposable
{
    const int DaysKept = 30, LongestKey = 64;

    /// <summary>In letters: what one player's game may report in a day, and what all faults of a day may fill.</summary>
    const int MostOfPlayer = 4 * 1024 * 1024, MostFaults = 64 * 1024 * 1024;

    readonly string folder;
    readonly Clock clock;
    readonly ConcurrentQueue<(string Kind, string Line)> lines = new();
    readonly ConcurrentDictionary<int, long> reported = new();
    long faults, countedDay;
    readonly CancellationTokenSource end = new();
    readonly Task writing;

    public DayLog(string folder, Clock clock)
    {
        this.folder = folder;
        this.clock = clock;
        countedDay = clock.Day();
        Directory.CreateDirectory(folder);
        writing = Task.Run(Write);
    }

    public void Request(string path, int userIdx, TimeSpan time, string outcome) =>
        Add("requests", string.Create(CultureInfo.InvariantCulture,
            $"{clock.KoreanNow:HH:mm:ss} {Clean(path)} {userIdx} {time.TotalMilliseconds:0.0} {outcome}"));

    public void Error(string where, Exception error) => AddFault($"{Clean(where)} {error}");

    /// <summary>Saved fields that could not be meant.</summary>
    public void Skipped(int userIdx, IEnumerable<string> keys) =>
        AddFault($"save {userIdx} skipped {string.Join(' ', keys.Select(static key => Clean(key[..Math.Min(key.Length, LongestKey)])))}");

    void AddFault(string text)
    {
        if (Interlocked.Add(ref faults, text.Length) <= MostFaults)
            Add("errors", $"{clock.KoreanNow:HH:mm:ss} {text}");
    }

    /// <summary>Rows as the game sends them.</summary>
    public void Events(int userIdx, string rows)
    {
        if (reported.AddOrUpdate(userIdx, rows.Length, (_, before) => before + rows.Length) <= MostOfPlayer)
            Add("events", $"{clock.KoreanNow:HH:mm:ss} {userIdx} {rows}");
    }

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
            if (day != countedDay)
            {
                (countedDay, faults) = (day, 0);
                reported.Clear();
            }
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
