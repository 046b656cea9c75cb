/*
 * Starts a game server in a temporary folder and times its start, single saves, saves under load
 * and talk in rooms over web sockets. Measured takes these steps in order on one server: the
 * players signed in at the beginning do the saves and later join the rooms. The load is judged
 * against a bare endpoint on the same machine, with both sent through PerSecond. A Member is one
 * client in a room, which speaks and listens at the same time.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.Data.Sqlite;
using Microsoft.Extensions.Logging;
using Orvantis.Server;

namespace Orvantis.Bench;

/// <summary>The game server, reached as clients reach it.</summary>
public sealed class ServerMeasure : Measure
{
    /// <summary>
    /// Clients must divide Requests: each of the 32 sends 125, which makes the 4000 that PerSecond
    /// divides by the time.
    /// </summary>
    const int Clients = 32, Requests = 4000;
    /// <summary>
    /// The limit lies above the number of clients, so no request waits for a free connection.
    /// </summary>
    static readonly HttpClient Http = new(new SocketsHttpHandler { MaxConnectionsPerServer = 256 });

    public override string Name => "server";

    public override void Run() => Measured().Wait();

    static async Task Measured()
    {
        var folder = Directory.CreateTempSubdirectory("bench").FullName;
        var watch = Stopwatch.StartNew();
        var server = await Start(folder, "save");
        Row("server: very first start, with a new world", $"{watch.ElapsedMilliseconds} ms", "under 300 ms", watch.ElapsedMilliseconds < 300);

        // 200 fill ten rooms of 20, as Rooms expects, and the load below needs one for each of its
        // 32 clients.
        var players = new List<OnlinePlayer>();
        for (var i = 0; i < 200; i++)
            players.Add(await OnlinePlayer.SignIn(server.Address, server.PayloadKey));
        var times = new List<double>();
        for (var i = 0; i < 300; i++)
        {
            watch.Restart();
            await players[0].Save(i);
            times.Add(watch.Elapsed.TotalMilliseconds);
        }
        // The upper of the two middle times of 300, so a few slow saves don't count. The index
        // must follow the number of saves.
        var median = times.Order().ElementAt(150);
        Row("server: a save of 12 fields, answered", $"{median:0.00} ms", "under 5 ms", median < 5);

        var saves = await PerSecond(i => players[i].Save(i));
        var bare = await BareEndpoint(folder);
        Row("server: saves a second", $"{saves:0}", $"half of {bare:0}: an endpoint with one insert", saves >= bare / 2);

        await Rooms(server, players);
        await server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
    }

    static Task<ServerHost> Start(string folder, string name) => ServerHost.Start(Settings.Inside(Path.Combine(folder, name), "content"));

    static async Task<double> PerSecond(Func<int, Task> request)
    {
        // One request of each client goes ahead untimed, which keeps the cost of first use out of
        // the figure.
        await Task.WhenAll(Enumerable.Range(0, Clients).Select(request));
        var watch = Stopwatch.StartNew();
        await Task.WhenAll(Enumerable.Range(0, Clients).Select(async client =>
        {
            for (var i = 0; i < Requests / Clients; i++)
                await request(client);
        }));
        return Requests / watch.Elapsed.TotalSeconds;
    }

    /// <summary>What the same machine does when an endpoint writes one row, safe from a power cut, and answers nothing.</summary>
    static async Task<double> BareEndpoint(string folder)
    {
        using var database = new SqliteConnection($"Data Source={Path.Combine(folder, "bare.db")}");
        database.Open();
        using var command = database.CreateCommand();
        // In this mode SQLite syncs its log at every commit, and each insert below is a commit of
        // its own.
        command.CommandText = "PRAGMA journal_mode = WAL; PRAGMA synchronous = FULL; CREATE TABLE line (id INTEGER PRIMARY KEY, text TEXT)";
        command.ExecuteNonQuery();
        command.CommandText = "INSERT INTO line (text) VALUES ('x')";

        var builder = WebApplication.CreateSlimBuilder();
        builder.Logging.ClearProviders();
        await using var app = builder.Build();
        app.Urls.Add("http://127.0.0.1:0");
        app.Run(_ =>
        {
            // All requests share one connection and one command, which can't be used by two
            // threads at once, so the inserts go one by one.
            lock (command)
                command.ExecuteNonQuery();
            return Task.CompletedTask;
        });
        await app.StartAsync();
        // Port 0 lets the system choose a free one; the real address is known only after the
        // start.
        var address = app.Urls.First();
        return await PerSecond(async _ => (await Http.PostAsync(address, new StringContent("x"))).Dispose());
    }

    /// <summary>200 members in rooms of 20, each with 30 messages a second for five seconds.</summary>
    static async Task Rooms(ServerHost server, List<OnlinePlayer> players)
    {
        const int Seconds = 5, PerSecond = 30, Members = 20;
        var members = new List<Member>();
        foreach (var (player, i) in players.Select((player, i) => (player, i)))
            members.Add(await Member.Join(server, player, $"home-Village_+{i / Members}"));

        await Task.WhenAll(members.Select(member => member.Speak(Seconds, PerSecond)));
        // Gives messages still on their way time to arrive before they are counted.
        await Task.Delay(500);
        // Nobody counts on hearing himself: 200 players × 19 others × 5 s × 30 gives 570,000. This
        // holds only while every room is full.
        var expected = (long)players.Count * (Members - 1) * Seconds * PerSecond;
        var (heard, late) = (members.Sum(member => member.Heard), members.Max(member => member.Latest));
        // The percentage is cut to a whole number, so one lost message shows as 99 %; the verdict
        // compares the counts themselves.
        Row("server: 200 in rooms of 20, 30 messages a second each", $"{heard * 100 / expected} %, {late:0} ms", "all heard, the last within 250 ms",
            heard == expected && late < 250);
        foreach (var member in members)
            member.Dispose();
    }

    /// <summary>
    /// Join reads the socket itself until the view is known, and only then hands reading over to
    /// Listen. The two may not read together, as they share one buffer.
    /// </summary>
    sealed class Member(ClientWebSocket socket) : IDisposable
    {
        public long Heard;
        public double Latest;
        int view;

        public static async Task<Member> Join(ServerHost server, OnlinePlayer player, string room)
        {
            var socket = new ClientWebSocket();
            await socket.ConnectAsync(new(server.Address.Replace("http", "ws") + "/door/rooms"), default);
            var member = new Member(socket);
            await member.Say($$"""[["hello",{{player.Idx}},"{{player.Token}}"],["join","{{room}}",{}]]""");
            // 0 stands for not joined yet, and other frames that come first are passed over. The
            // number starts 9 characters on, after the quoted word and its comma: a 7 there gives
            // view 7001.
            while (member.view == 0)
                if (await member.Read() is { } frame && frame.IndexOf("\"joined\",") is >= 0 and var place)
                    member.view = int.Parse(frame[(place + 9)..].Split(',')[0]) * 1000 + 1;
            await member.Say($$"""[["new",{{member.view}},"Hero",[0,0,0],[0,0,0,1],false]]""");
            // Not awaited: it runs beside Speak until Read returns null.
            _ = member.Listen();
            return member;
        }

        public async Task Speak(int seconds, int perSecond)
        {
            // Up to 32 ms at 30 a second, so that the members don't all speak at the same moment.
            await Task.Delay(Random.Shared.Next(1000 / perSecond));
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < seconds * perSecond; i++)
            {
                await Say($"""[["call",{view},"Tick",0,[{Stopwatch.GetTimestamp()}]]]""");
                // Measured from the common start, not from the last message, so delays don't add
                // up: the third message is followed by a wait until 100 ms. Who is behind sends on
                // without waiting.
                var ahead = TimeSpan.FromSeconds((i + 1.0) / perSecond) - Stopwatch.GetElapsedTime(start);
                if (ahead > TimeSpan.Zero)
                    await Task.Delay(ahead);
            }
        }

        async Task Listen()
        {
            // One frame may carry several calls, so the search goes on after each find. The time
            // stands between the bracket, 8 characters on, and the next closing one.
            while (await Read() is { } frame)
                for (var place = frame.IndexOf("\"Tick\",["); place >= 0; place = frame.IndexOf("\"Tick\",[", place + 1))
                {
                    Heard++;
                    var sent = long.Parse(frame.AsSpan(place + 8, frame.IndexOf(']', place) - place - 8));
                    // Sender and listener run in the same process, so the sent timestamp can be
                    // compared with the clock here.
                    Latest = Math.Max(Latest, Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
                }
        }

        Task Say(string text) => socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default);

        readonly byte[] part = new byte[1 << 20];

        async Task<string?> Read()
        {
            var length = 0;
            try
            {
                while (true)
                {
                    var piece = await socket.ReceiveAsync(part.AsMemory(length), default);
                    // Pieces are joined before decoding, so a character split between two of them
                    // stays whole.
                    length += piece.Count;
                    if (piece.MessageType == WebSocketMessageType.Close)
                        return null;
                    if (piece.EndOfMessage)
                        return Encoding.UTF8.GetString(part, 0, length);
                }
            }
            catch (Exception error) when (error is WebSocketException or ObjectDisposedException or OperationCanceledException)
            {
                // Dispose aborts the socket while Listen still waits here; null lets that loop end
                // quietly.
                return null;
            }
        }

        public void Dispose() => socket.Abort();
    }
}
