/*
 * Builds the services of the server once, hands them out through properties, and keeps a
 * background loop that looks every ten seconds for what changed in the database. The constructor
 * fills and loads the stored state before that loop starts. Look passes new settings, blocks and
 * waiting news on to the open push lines, and from time to time cleans up. DisposeAsync stops the
 * loop before it closes what the loop uses.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Everything that the doors share.</summary>
public sealed class GameServer : IAsyncDisposable
{
    static readonly TimeSpan BetweenLooks = TimeSpan.FromSeconds(10);

    readonly CancellationTokenSource end = new();
    readonly Task looking;
    readonly WaitingRooms waitingRooms;
    /// <summary>
    /// The moments of the last cleaning and of the last comparison of rotations; Look moves both
    /// forward.
    /// </summary>
    long cleanedAt, rotatedAt;

    public GameServer(Settings settings, string payloadKey, TimeProvider time)
    {
        Settings = settings;
        Clock = new(time);
        Cipher = new(payloadKey);
        Database = new(settings.Database);
        Log = new(Path.Combine(Path.GetDirectoryName(Path.GetFullPath(settings.Database))!, "logs"), Clock);
        Tables = new(settings.Content);
        Limits = new(Clock);
        RecordRoom = new(Clock);
        Gates = new(Clock, settings);
        rotatedAt = Clock.Now;
        // The services from here on that take the whole server may read its properties in their
        // constructors, so what they need must be set above them.
        Push = new(this);
        Outbox = new(this);
        Rooms = new(this);
        Chat = new(this);
        Events = new(settings, Tables);
        Progress = new(settings);
        Looks = new(Tables);
        RankRewards = new(settings, Tables);
        LongBoards = new(Clock);
        Population = new(this);
        // Needs Push and Clock already set: its constructor subscribes to the one and starts a
        // timer on the other.
        waitingRooms = new(this);
        // Waits for the commit, because the load below reads what is written here. An error in it
        // ends the constructor, and the server does not start.
        Database.Writer.Do(data =>
        {
            AheadClock.SetRight(data, Clock.Now);
            Population.Fill(data);
        }).GetAwaiter().GetResult();
        Database.Read(data =>
        {
            Population.Load(data);
            return Gates.Read(data);
        });
        // Comes last, so that no look meets a half-built server.
        looking = Task.Run(LookAgain);
    }

    /// <summary>Over once the server ends; all open lines close with it.</summary>
    public CancellationToken Ending => end.Token;

    public Settings Settings { get; }
    public Clock Clock { get; }
    public Cipher Cipher { get; }
    public Database Database { get; }
    public DayLog Log { get; }
    public GameTables Tables { get; }
    public Limits Limits { get; }
    public RecordRoom RecordRoom { get; }
    public Gates Gates { get; }
    public Turns Turns { get; } = new();
    public PushDoor Push { get; }
    public Outbox Outbox { get; }
    public RoomDoor Rooms { get; }
    public ChatDoor Chat { get; }
    public Events Events { get; }
    public Progress Progress { get; }
    public Looks Looks { get; }
    public RankRewards RankRewards { get; }
    public LongBoards LongBoards { get; }
    public Population Population { get; }

    /// <summary>A change that nobody waits for: its fault goes to the log.</summary>
    /// <param name="done">Once it is on disk.</param>
    public async void Change(string what, Action<Connection> work, Action? done = null)
    {
        // Nobody can await this method, so an exception that left it would bring down the process.
        // The catch therefore covers the callback as well as the work.
        try
        {
            await Database.Writer.Do(work);
            done?.Invoke();
        }
        catch (Exception error)
        {
            Log.Error(what, error);
        }
    }

    /// <summary>All lines of a session that is over.</summary>
    public void EndLines(int userIdx, string? reason)
    {
        Push.End(userIdx, reason);
        Rooms.End(userIdx);
        Chat.End(userIdx);
    }

    /// <summary>Operators write into the database; this is how their words come into play.</summary>
    public async Task Look()
    {
        // Gates.Read tells whether there is something new; only then do all lines get the
        // configuration.
        if (Database.Read(Gates.Read))
            Push.SendAll("remoteConfig", new JsonObject { ["remoteConfig"] = Gates.RemoteConfig });
        // The order decides: maintenance ends a line before a block is looked for, and only a
        // player with neither gets his news. Delivering here reaches news that no commit of this
        // process announced.
        foreach (var user in Push.Present)
            if (Gates.InMaintenance)
                Push.End(user, "kickForMaintenance");
            else if (Database.Read(data => Blocks.Refuse(data, user, Clock.Now)) is { } block)
                Push.End(user, Refusal.GameBlock, block.Json);
            else if (Push.Find(user) is { } line)
                Outbox.Deliver(line);
        TellRotation();
        Chat.LetSeededSpeak();
        await Population.AnswerRequests();
        if (!Clock.IsOver(cleanedAt, Moments.Hour))
            return;
        // Set before the work, so a cleaning that fails is not tried again at the next look but
        // after the next hour.
        cleanedAt = Clock.Now;
        Limits.Clean();
        await Database.Writer.Do(data => Removal.Clean(data, cleanedAt));
    }

    /// <summary>At noon no new day asks for it.</summary>
    void TellRotation()
    {
        // Shows each rotation as it was at the last look and as it is now, and sends it only if
        // the two differ. With looks at 11:59:55 and 12:00:05, a change at noon is sent once, by
        // the second.
        var (before, now) = (rotatedAt, Clock.Now);
        rotatedAt = now;
        foreach (var (name, groups) in new[] { ("changePackage", Rotation.Packages), ("changeMileageSkill", Rotation.Mileage) })
            if (Rotation.Show(this, groups, now) is var shown && !JsonNode.DeepEquals(shown, Rotation.Show(this, groups, before)))
                Push.SendAll(name, shown);
    }

    async Task LookAgain()
    {
        // Each look is awaited before the next tick, so the looks of this loop don't overlap. The
        // inner catch keeps one failed look from ending the loop; the outer one is reached when
        // the wait for a tick is cancelled.
        using var timer = new PeriodicTimer(BetweenLooks);
        try
        {
            while (await timer.WaitForNextTickAsync(end.Token))
            {
                try
                {
                    await Look();
                }
                catch (Exception error)
                {
                    Log.Error("look", error);
                }
            }
        }
        catch (OperationCanceledException)
        {
            // The server ends.
        }
    }

    public Task End() => end.CancelAsync();

    public async ValueTask DisposeAsync()
    {
        // The loop must be over before the database closes, since a look reads and writes it. The
        // log closes after the database, so it is still open while the writer finishes its queue.
        await End();
        await looking;
        waitingRooms.End();
        Database.Dispose();
        await Log.DisposeAsync();
        end.Dispose();
    }
}
