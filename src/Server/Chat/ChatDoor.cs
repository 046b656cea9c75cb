using System.Collections.Concurrent;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>The chat database: ordered lines by channel, and listeners that get the newest after every change.</summary>
public sealed class ChatDoor(GameServer server)
{
    const int MostLines = 50, MostListeners = 10, SystemLinesOfMinute = 6;
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(60);

    sealed record Listener(ChatChannel Channel, int Count);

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
            return;
        switch (command[0].GetString())
        {
            case "listen" when reader.Listeners.Count < MostListeners && MayRead(reader.UserIdx, command[2].GetString()) is { } channel:
                var listener = reader.Listeners[command[1].GetInt32()] = new(channel, Math.Clamp(command[4].GetInt32(), 1, MostLines));
                Show(reader, command[1].GetInt32(), LinesOf(listener));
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

    /// <summary>Its listeners get it anew.</summary>
    public void Tell(string channel) => ShowAll(listener => listener.Channel.Name == channel);

    /// <summary>The seeded players speak only where somebody listens.</summary>
    public void LetSeededSpeak()
    {
        if (seeded.HasNews())
            ShowAll(static listener => SeededChat.SpeaksIn(listener.Channel));
    }

    /// <summary>Lines are read once for all who listen to the same; whoever has left a guild hears it no more.</summary>
    void ShowAll(Predicate<Listener> isMeant)
    {
        var read = new Dictionary<Listener, string>();
        foreach (var reader in readers.Values)
            foreach (var (id, listener) in reader.Listeners)
            {
                if (!isMeant(listener))
                    continue;

                if (!IsOpenTo(reader.UserIdx, listener.Channel))
                    reader.Listeners.TryRemove(id, out _);
                else
                    Show(reader, id, read.TryGetValue(listener, out var lines) ? lines : read[listener] = LinesOf(listener));
            }
    }

    static void Show(Reader reader, int id, string lines) => reader.Line.Send($"[\"value\",{id},{lines}]");

    /// <summary>The newest of its channel by time, as JSON.</summary>
    string LinesOf(Listener listener)
    {
        var lines = server.Database.Read(data =>
        {
            var real = ChatLines.Last(data, listener.Channel.Name, listener.Count);
            return SeededChat.SpeaksIn(listener.Channel)
                ? [.. real.Concat(seeded.Lines(data, listener.Channel, real)).OrderBy(line => line.Time).TakeLast(listener.Count)]
                : real;
        });
        var value = new JsonObject();
        foreach (var (time, line) in lines)
            value[time.ToString()] = line;
        return Json.Write(value);
    }
}
