using System.Collections.Concurrent;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>The chat database: ordered lines by channel, and listeners that get the newest and then whatever comes.</summary>
public sealed class ChatDoor(GameServer server)
{
    const int MostLines = 50, MostListeners = 10, SystemLinesOfMinute = 6;
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(60);

    /// <summary>Sent back as it came, so that a game knows whether it is still heard.</summary>
    static readonly byte[] Beat = "[]"u8.ToArray();

    /// <summary>Frames that a channel may send in a millisecond: where thousands listen, lines wait for each other instead of filling the net.</summary>
    const int MostFrames = 10;

    /// <param name="takesMore">It keeps what it has, so that new lines travel alone.</param>
    sealed class Listener(ChatChannel channel, int count, bool takesMore)
    {
        public ChatChannel Channel => channel;
        public int Count => count;
        public bool TakesMore => takesMore;

        /// <summary>When the last line that it has was written; -1 before it has got any.</summary>
        public long Newest { get; set; } = -1;
    }

    sealed class Reader(Line line, int userIdx)
    {
        public Line Line => line;
        public int UserIdx => userIdx;
        public readonly ConcurrentDictionary<int, Listener> Listeners = new();
        public readonly Queue<long> SystemLines = new();
    }

    readonly ConcurrentDictionary<int, Reader> readers = new();
    readonly ConcurrentDictionary<int, byte> present = new();
    readonly SeededChat seeded = new(server);

    /// <summary>Texts that /chat has let through, each good for one line.</summary>
    public ChatPasses Passes { get; } = new(server.Clock);

    public void End(int userIdx)
    {
        if (readers.TryGetValue(userIdx, out var reader))
            reader.Line.Close();
    }

    public async Task Handle(HttpContext http)
    {
        using var socket = await http.WebSockets.AcceptWebSocketAsync();
        var line = new Line(socket, server.Ending);
        Reader? reader = null;
        try
        {
            await line.Run(frame =>
            {
                using var command = Json.Open(frame);
                if (reader is not null)
                    Receive(reader, command.RootElement);
                else if ((reader = Greet(line, command.RootElement)) is null)
                    line.Close();
            }, LongestSilence);
        }
        finally
        {
            if (reader is not null && readers.TryRemove(KeyValuePair.Create(reader.UserIdx, reader)))
                present.TryRemove(reader.UserIdx, out _);
        }
    }

    Reader? Greet(Line line, JsonElement command)
    {
        var userIdx = command[1].GetInt32();
        if (command[0].GetString() != "hello" || server.Database.Read(data => Session.Of(data, userIdx, command[2].GetString()!)) is null)
            return null;
        var reader = new Reader(line, userIdx);
        if (readers.TryGetValue(userIdx, out var older))
            older.Line.Close();
        return readers[userIdx] = reader;
    }

    void Receive(Reader reader, JsonElement command)
    {
        if (command.GetArrayLength() == 0)
        {
            reader.Line.Send(Beat);
            return;
        }
        switch (command[0].GetString())
        {
            case "listen" when reader.Listeners.Count < MostListeners && MayRead(reader.UserIdx, command[2].GetString()) is { } channel:
                reader.Listeners[command[1].GetInt32()] = new(channel, Math.Clamp(command[4].GetInt32(), 1, MostLines), command.GetArrayLength() > 5);
                Tell(channel.Name);
                break;
            case "stop": reader.Listeners.TryRemove(command[1].GetInt32(), out _); break;
            case "push" when MayRead(reader.UserIdx, command[1].GetString()) is { } channel:
                Write(reader, channel, JsonObject.Create(command[2].Clone()) ?? []);
                break;
            case "set" when command[1].GetString() == PresenceOf(reader.UserIdx): present[reader.UserIdx] = 0; break;
            case "remove" when command[1].GetString() == PresenceOf(reader.UserIdx): present.TryRemove(reader.UserIdx, out _); break;
        }
    }

    string PresenceOf(int userIdx) => $"kekeke/{server.Settings.ServerId}/{userIdx}";

    /// <summary>A guild's channel is for its members.</summary>
    ChatChannel? MayRead(int userIdx, string? path) =>
        ChatPaths.Find(path ?? "", server.Settings.ServerId) is { } channel && IsOpenTo(userIdx, channel) ? channel : null;

    bool IsOpenTo(int userIdx, ChatChannel channel) =>
        channel.Guild == 0 || server.Database.Read(data => GuildSeat.Of(data, userIdx))?.GuildIdx == channel.Guild;

    /// <summary>A line with a name must be one that /chat has let through; a line without one tells of an event.</summary>
    void Write(Reader reader, ChatChannel channel, JsonObject line)
    {
        var isSystem = line.Text("userNickName").Length == 0;
        var message = isSystem ? ChatLines.CleanEvent(line.Text("message")) : ChatLines.KeepKnownTags(line.Text("message"));
        var rank = -1;
        if (message.Length == 0 || isSystem && channel is { Guild: 0, IsSystem: false } || !isSystem && channel.IsSystem)
            return;
        if (isSystem ? !MaySendSystemLine(reader) : !Passes.Take(reader.UserIdx, ChatLines.WithoutTags(message), out rank))
            return;
        server.Change("chat", data => ChatLines.Add(data, server, channel, reader.UserIdx, message, isSystem, rank), () => Tell(channel.Name));
    }

    bool MaySendSystemLine(Reader reader)
    {
        while (reader.SystemLines.TryPeek(out var first) && server.Clock.IsOver(first, Moments.Minute))
            reader.SystemLines.Dequeue();
        if (reader.SystemLines.Count >= SystemLinesOfMinute)
            return false;
        reader.SystemLines.Enqueue(server.Clock.Now);
        return true;
    }

    /// <summary>Channels that are being shown; true once there is more to show.</summary>
    readonly Dictionary<string, bool> shown = [];

    /// <summary>Its listeners get what they lack: at once, or soon after the lines before.</summary>
    public async void Tell(string channel)
    {
        lock (shown)
            if (!shown.TryAdd(channel, false))
            {
                shown[channel] = true;
                return;
            }

        for (var again = true; again;)
        {
            await Task.Delay(Show(channel) / MostFrames);
            lock (shown)
                if (again = shown[channel])
                    shown[channel] = false;
                else
                    shown.Remove(channel);
        }
    }

    /// <summary>The seeded players speak only where somebody listens.</summary>
    public void LetSeededSpeak()
    {
        if (!seeded.HasNews())
            return;
        foreach (var channel in readers.Values.SelectMany(static reader => reader.Listeners.Values).Select(static listener => listener.Channel).Distinct())
            if (SeededChat.SpeaksIn(channel))
                Tell(channel.Name);
    }

    /// <summary>Answers how many frames it took.</summary>
    int Show(string channel)
    {
        var frames = 0;
        try
        {
            Lines? lines = null;
            foreach (var reader in readers.Values)
                foreach (var (id, listener) in reader.Listeners)
                    if (listener.Channel.Name != channel)
                        continue;
                    else if (!IsOpenTo(reader.UserIdx, listener.Channel))
                        reader.Listeners.TryRemove(id, out _); // he has left the guild
                    else if ((lines ??= LinesOf(listener.Channel)).For(id, listener) is { } frame)
                    {
                        reader.Line.Send(frame);
                        frames++;
                    }
        }
        catch (Exception error)
        {
            server.Log.Error("chat", error);
        }
        return frames;
    }

    Lines LinesOf(ChatChannel channel) => server.Database.Read(data =>
    {
        var real = ChatLines.Last(data, channel.Name, MostLines);
        var others = SeededChat.SpeaksIn(channel) ? seeded.Lines(data, channel, real).ToList() : [];
        var lines = real.Concat(others).OrderBy(static line => line.Time).Select(static line => (line.Time, Json.Write(line.Line))).ToList();
        return new Lines(lines, others.Count > 0);
    });

    /// <summary>The newest of a channel, oldest first; all who lack the same get the same bytes.</summary>
    /// <param name="areSeeded">Such lines come between others and vanish again, so they are always sent whole.</param>
    sealed class Lines(List<(long Time, string Text)> lines, bool areSeeded)
    {
        readonly Dictionary<(int Id, int Count, long Newest), byte[]> frames = [];
        readonly long newest = lines.Count > 0 ? lines[^1].Time : 0;

        /// <summary>Null if it has them all.</summary>
        public byte[]? For(int id, Listener listener)
        {
            if (newest <= listener.Newest)
                return null;

            var since = listener.TakesMore && !areSeeded ? listener.Newest : -1;
            listener.Newest = newest;
            if (frames.TryGetValue((id, listener.Count, since), out var frame))
                return frame;
            var missing = lines.TakeLast(listener.Count).Where(line => line.Time > since).Select(static line => $"\"{line.Time}\":{line.Text}");
            return frames[(id, listener.Count, since)] =
                Encoding.UTF8.GetBytes($"[\"{(since < 0 ? "value" : "more")}\",{id},{{{string.Join(',', missing)}}}]");
        }
    }
}
