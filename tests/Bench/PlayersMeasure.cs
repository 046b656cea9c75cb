/*
 * Loads a server with a growing number of simulated players and prints one line of figures for
 * each step. Measured starts the server as a process of its own, so that its processor time and
 * memory can be told from those of the players. At each step it adds players, lets them settle,
 * clears their figures and collects new ones for a fixed time. Each ChattingPlayer runs Play as a
 * task, with two sockets listened to beside its requests, and leaves its results in fields that
 * Measured reads. Players stay from step to step and stop together at the end.
 */
using System.Diagnostics;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;
using Orvantis.Server;

namespace Orvantis.Bench;

/// <summary>A server in a process of its own, and as many players as it may meet on an evening: each saves and reports all the time, some chat.</summary>
public sealed class PlayersMeasure : Measure
{
    const int Seconds = 20, BetweenSaves = 4, LinesOfHour = 6;
    static readonly int[] Steps = [100, 500, 1000, 2000, 5000];

    public override string Name => "players";
    public override bool OnlyWhenNamed => true;

    public override void Run() => Measured().Wait();

    static async Task Measured()
    {
        var folder = Directory.CreateTempSubdirectory("players").FullName;
        var key = Cipher.NewKey();
        // Port 0 lets the system choose a free one, so the address is known only once the server
        // has printed it.
        using var server = Process.Start(new ProcessStartInfo("dotnet",
        [
            typeof(ServerHost).Assembly.Location, "--Address", "http://127.0.0.1:0", "--Database", Path.Combine(folder, "game.db"), "--Content", "content",
            "--PayloadKey", key, "--SeededPlayers", "0",
        ])
        { RedirectStandardOutput = true })!;
        // The address is the sixth word of the server's first line, with the full stop after it
        // cut off; another wording of that line breaks this.
        var address = (await server.StandardOutput.ReadLineAsync())!.Split(' ')[5].TrimEnd('.');

        Console.WriteLine("players  cores  memory  answers/s  median   99 %  failed    chat  own line, median and last  lost");
        var players = new List<ChattingPlayer>();
        using var end = new CancellationTokenSource();
        var playing = new List<Task>();
        foreach (var step in Steps)
        {
            // At most 50 sign in at once, so that the joining isn't itself a rush: from 100 to 500
            // players takes eight groups.
            while (players.Count < step)
            {
                var some = await Task.WhenAll(Enumerable.Range(0, Math.Min(50, step - players.Count)).Select(_ => ChattingPlayer.Join(address, key)));
                players.AddRange(some);
                playing.AddRange(some.Select(player => player.Play(BetweenSaves, LinesOfHour, end.Token)));
            }
            // One interval lets the newest players get past their random first delay. What was
            // measured until then is dropped.
            await Task.Delay(TimeSpan.FromSeconds(BetweenSaves));
            players.ForEach(player => player.Forget());
            // Process keeps the figures it has once read; without Refresh the second reading could
            // repeat the first.
            server.Refresh();
            var (start, work) = (Stopwatch.GetTimestamp(), server.TotalProcessorTime);
            await Task.Delay(TimeSpan.FromSeconds(Seconds));
            server.Refresh();
            var time = Stopwatch.GetElapsedTime(start).TotalSeconds;
            // Processor seconds by real seconds: 30 in a stretch of 20 are 1.5 cores.
            var cores = (server.TotalProcessorTime - work).TotalSeconds / time;
            var answers = players.SelectMany(player => player.Answers.ToArray()).Order().ToList();
            // In a short stretch perhaps nobody has chatted; a single 0 then keeps the median and
            // the last line readable.
            var lines = players.SelectMany(player => player.Lines.ToArray()).Order().DefaultIfEmpty().ToList();
            // The lists are sorted, so an index is a percentile: of 10,000 answers number 9900
            // stands for the 99 %.
            Console.WriteLine($"{step,7} {cores,6:0.0} {server.WorkingSet64 >> 20,4} MB {answers.Count / time,10:0} "
                + $"{answers[answers.Count / 2],4:0} ms {answers[answers.Count * 99 / 100],3:0} ms {players.Sum(player => player.Failed),7} "
                + $"{players.Sum(player => player.Heard) / time / 1e6,5:0.0} MB/s {lines[lines.Count / 2],12:0} ms {lines[^1],6:0} ms "
                + $"{players.Count(player => player.HasLostLine),9}");
        }
        // First the players stop, which takes up to a whole round each, then the server, and only
        // when it has exited is its database deleted.
        await end.CancelAsync();
        await Task.WhenAll(playing);
        server.Kill();
        await server.WaitForExitAsync();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// One player with his open sockets. He has at most one chat line on its way: said holds its
    /// bytes until Hear finds them, and saidAt the moment it was sent.
    /// </summary>
    sealed class ChattingPlayer(OnlinePlayer player, ClientWebSocket push, ClientWebSocket chat)
    {
        const int LongestWait = 10;

        public readonly List<double> Answers = [], Lines = [];
        public long Heard;
        public int Failed;
        byte[]? said;
        long saidAt;

        /// <summary>
        /// A line counts as lost when it has been out for more than ten seconds; a younger one is
        /// just under way.
        /// </summary>
        public bool HasLostLine => said is not null && Stopwatch.GetElapsedTime(saidAt).TotalSeconds > LongestWait;

        public static async Task<ChattingPlayer> Join(string address, string key)
        {
            var player = await OnlinePlayer.SignIn(address, key);
            var socket = address.Replace("http", "ws") + "/door/";
            var joined = new ChattingPlayer(player, new(), new());
            await joined.Open(socket);
            return joined;
        }

        async Task Open(string socket)
        {
            await push.ConnectAsync(new($"{socket}push?userIdx={player.Idx}&httpToken={player.Token}"), default);
            await Say(push, "40/game");
            // The chat socket introduces the player first and then asks for its two channels.
            await chat.ConnectAsync(new(socket + "chat"), default);
            await Say(chat, $"""["hello",{player.Idx},"{player.Token}"]""");
            foreach (var (id, channel) in new[] { (1, "normal"), (2, "system") })
                await Say(chat, $"""["listen",{id},"chat/dev/KO/{channel}","time",30,"more"]""");
        }

        public void Forget()
        {
            // Forget is called by the measuring task while the player goes on adding, so both take
            // the lock on the list. A line still under way is kept, and is timed when it arrives.
            lock (Answers)
                Answers.Clear();
            lock (Lines)
                Lines.Clear();
            (Heard, Failed) = (0, 0);
        }

        public async Task Play(int betweenSaves, int linesOfHour, CancellationToken end)
        {
            // Both sockets are listened to before the first request, so that no heartbeat and no
            // line is missed.
            var listening = Task.WhenAll(Listen(push, Beat), Listen(chat, Hear));
            var rows = new JsonArray([.. Enumerable.Range(0, 4)
                .Select(static row => (JsonNode)new JsonArray("1.0", "growth", "attack", "", "gold", 1e9, -5e6, row, 1, 0, 0, ""))]);
            // A random start within one interval spreads the players out, or those of a group
            // would all save at the same moment. The delays don't take the token: the loop ends at
            // its own check and not by an exception.
            await Task.Delay(Random.Shared.Next(betweenSaves * 1000), CancellationToken.None);
            for (var i = 0; !end.IsCancellationRequested; i++)
            {
                await Timed(() => player.Save(i));
                // A JSON node can have only one parent, so each request needs its own copy of the
                // rows.
                await Timed(() => player.Send("/userLogArray", new() { ["array"] = rows.DeepClone() }));
                // Six lines an hour at one round in 4 s make a chance of 24 / 3600, or about one
                // round in 150. No new line starts while the last is still awaited.
                if (said is null && Random.Shared.NextDouble() < linesOfHour * betweenSaves / 3600.0)
                    await Chat($"{Random.Shared.Next()} from {player.Idx}");
                if (i % 5 == 0)
                    await Say(chat, "[]");
                await Task.Delay(betweenSaves * 1000, CancellationToken.None);
            }
            // Aborting makes the waiting receives throw, which Listen takes as the end; otherwise
            // the await below would not return.
            push.Abort();
            chat.Abort();
            await listening;
        }

        async Task Chat(string text)
        {
            await player.Send("/chat", new() { ["chatType"] = 1, ["message"] = text });
            // The clock starts after the request to the server, so only the way through the chat
            // socket is timed. It is set before said, because Hear reads it as soon as said is
            // there.
            saidAt = Stopwatch.GetTimestamp();
            said = Encoding.UTF8.GetBytes(text);
            await Say(chat, $$"""["push","chat/dev/KO/normal",{"userNickName":"me","message":"{{text}}"}]""");
        }

        async Task Timed(Func<Task> request)
        {
            var start = Stopwatch.GetTimestamp();
            try
            {
                await request();
            }
            catch (Exception error) when (error is HttpRequestException or InvalidOperationException)
            {
                Failed++;
            }
            // Failed requests leave their time here too, so they count among the answers as well
            // as in Failed.
            lock (Answers)
                Answers.Add(Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }

        void Beat(ReadOnlySpan<byte> frame)
        {
            // A frame of just the character 2 is a ping and gets a 3 back. The send isn't awaited,
            // since this callback can't be async with a span.
            if (frame is [(byte)'2'])
                _ = Say(push, "3");
        }

        void Hear(ReadOnlySpan<byte> frame)
        {
            // All chat traffic counts, also the lines of others; only the player's own line goes
            // on to be timed.
            Heard += frame.Length;
            if (said is null || frame.IndexOf(said) < 0)
                return;
            // Clearing it allows Play to send the next line and keeps an echo of this one from
            // being timed twice.
            said = null;
            lock (Lines)
                Lines.Add(Stopwatch.GetElapsedTime(saidAt).TotalMilliseconds);
        }

        static async Task Listen(ClientWebSocket socket, Action<ReadOnlySpan<byte>> hear)
        {
            // Pieces are put one behind the other until the message ends: 3000 and 500 bytes reach
            // hear as one frame of 3500. The buffer is then used again, so hear must not keep the
            // span.
            var part = new byte[32 * 1024];
            try
            {
                for (var length = 0; ;)
                {
                    var piece = await socket.ReceiveAsync(part.AsMemory(length), default);
                    length += piece.Count;
                    if (piece.MessageType == WebSocketMessageType.Close)
                        return;
                    if (!piece.EndOfMessage)
                        continue;
                    hear(part.AsSpan(0, length));
                    length = 0;
                }
            }
            catch (Exception error) when (error is WebSocketException or ObjectDisposedException or OperationCanceledException)
            {
                // Either side has ended it.
            }
        }

        static Task Say(ClientWebSocket socket, string text) => socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default);
    }
}
