/*
 * Accepts the push sockets of players and keeps the current line of each, by which other code
 * finds, tells or ends it. Handle checks the session, runs the line and cleans up after it; Join,
 * called once the client has joined the channel, enters the line and delivers waiting news. Events
 * of the client go out through Received, and the end of each line through Left.
 */
using System.Collections.Concurrent;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>The line on which players hear at once what changed on our side; who has one open counts as present.</summary>
public sealed class PushDoor(GameServer server)
{
    static readonly TimeSpan BetweenBeats = TimeSpan.FromSeconds(25);
    /// <summary>
    /// 45 seconds in all: a beat is due after 25, and its answer has 20 more to arrive.
    /// </summary>
    static readonly TimeSpan LongestSilence = BetweenBeats + TimeSpan.FromSeconds(20);

    readonly ConcurrentDictionary<int, PushLine> lines = new();

    public event Action<PushLine, string, JsonObject, Action<JsonObject>>? Received;
    public event Action<PushLine>? Left;

    public bool IsPresent(int userIdx) => lines.ContainsKey(userIdx);
    public PushLine? Find(int userIdx) => lines.GetValueOrDefault(userIdx);
    public IEnumerable<int> Present => lines.Keys;

    /// <summary>Heard by nobody when the player is away.</summary>
    public void Send(int userIdx, string name, params JsonNode?[] arguments)
    {
        if (lines.TryGetValue(userIdx, out var line))
            line.Send(name, arguments);
    }

    public void SendAll(string name, params JsonNode?[] arguments)
    {
        // A JSON node can have only one parent, so each line needs copies of its own.
        foreach (var line in lines.Values)
            line.Send(name, [.. arguments.Select(argument => argument?.DeepClone())]);
    }

    /// <summary>Tells the reason and closes: for a session that has ended.</summary>
    public void End(int userIdx, string? reason, params JsonNode?[] arguments)
    {
        // Removing comes first, so of two calls at once only one tells the reason and closes.
        if (!lines.TryRemove(userIdx, out var line))
            return;
        if (reason is not null)
            line.Send(reason, arguments);
        line.Close();
    }

    public async Task Handle(HttpContext http)
    {
        var query = http.Request.Query;
        _ = int.TryParse(query["userIdx"], out var userIdx);
        var token = query["httpToken"].ToString();
        // Looked up before the socket opens but refused only in Join, where the client can hear
        // the reason on the line.
        var known = server.Database.Read(data => Session.Of(data, userIdx, token)) is not null;

        using var socket = await http.WebSockets.AcceptWebSocketAsync();
        var line = new PushLine(new(socket, server.Ending), userIdx);
        line.Open();
        using var beats = new Timer(_ => line.Beat(), null, BetweenBeats, BetweenBeats);
        try
        {
            await line.Run(LongestSilence, joined: () => Join(line, known), received: (name, body, answer) => Received?.Invoke(line, name, body, answer),
                beaten: newest => server.Outbox.Confirm(line, newest));
        }
        finally
        {
            // Removes the entry only if it still holds this very line. When a player has connected
            // again, the newer line stays.
            lines.TryRemove(KeyValuePair.Create(userIdx, line));
            Left?.Invoke(line);
        }
    }

    void Join(PushLine line, bool known)
    {
        if (!known)
        {
            line.Send(Refusal.DuplicateConnect);
            line.Close();
            return;
        }
        if (lines.TryGetValue(line.UserIdx, out var older))
            older.Close();
        // Entered before the delivery, so news committed meanwhile finds this line.
        lines[line.UserIdx] = line;
        server.Outbox.Deliver(line);
    }
}
