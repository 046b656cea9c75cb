using System.Collections.Concurrent;
using System.Globalization;

namespace Orvantis.Server;

/// <summary>Log files of a day each: requests, faults, and the events that players' games report. Never bodies, keys or tokens.</summary>
public sealed class DayLog : IAsyncDisposable
{
    const int DaysKept = 30, DaysOfEvents = 7, LongestKey = 64;

    /// <summary>In bytes. Where the disk has less, the log gives way: players need the room for their saves.</summary>
    const long LeftForSaves = 256 * 1024 * 1024;

    /// <summary>In letters: what one player's game may report in a day, and what all faults of a day may fill.</summary>
    const int MostOfPlayer = 4 * 1024 * 1024, MostFaults = 64 * 1024 * 1024;

    readonly string folder;
    readonly Clock clock;
    readonly long leftForSaves;
    readonly ConcurrentQueue<(string Kind, string Line)> lines = new();
    readonly ConcurrentDictionary<int, long> reported = new();
    long faults, countedDay;
    readonly CancellationTokenSource end = new();
    readonly Task writing;

    public DayLog(string folder, Clock clock, long leftForSaves = LeftForSaves)
    {
        this.folder = folder;
        this.clock = clock;
        this.leftForSaves = leftForSaves;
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
        var (cleaned, warned) = (0L, 0L);
        while (!end.IsCancellationRequested || !lines.IsEmpty)
        {
            var day = clock.Day();
            var mayWrite = HasRoom();
            if (!mayWrite && day != warned)
            {
                warned = day;
                Console.Error.WriteLine($"The disk of \"{folder}\" is almost full: the log pauses, and once it is full nobody can save.");
            }
            foreach (var kind in Take().GroupBy(line => line.Kind, line => line.Line))
                if (mayWrite)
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

    /// <summary>Makes some if need be: the oldest day goes first, the running one never.</summary>
    bool HasRoom()
    {
        try
        {
            while (new DriveInfo(folder).AvailableFreeSpace < leftForSaves)
                if (Files().OrderBy(static file => file.Day).FirstOrDefault(file => file.Day < Moments.Number(clock.Day())).Path is { } oldest)
                    File.Delete(oldest);
                else
                    return false;
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            return true; // a folder of the network, whose disk is not ours to measure
        }
    }

    IEnumerable<(string Path, int Day)> Files() =>
        from file in Directory.EnumerateFiles(folder, "*-????????.log")
        let day = int.TryParse(Path.GetFileNameWithoutExtension(file)[^8..], out var number) ? number : int.MaxValue
        select (file, day);

    IEnumerable<(string Kind, string Line)> Take()
    {
        while (lines.TryDequeue(out var line))
            yield return line;
    }

    Task DeleteOld(long day)
    {
        foreach (var (file, written) in Files())
            if (written < Moments.Number(day - (Path.GetFileName(file).StartsWith("events-") ? DaysOfEvents : DaysKept)))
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
