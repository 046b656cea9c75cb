using System.Diagnostics;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>The chat database: listeners get the newest lines of a place at once and after every change.</summary>
public sealed class ChatDatabase : Component
{
    const float BetweenBeats = 20, BetweenTries = 3;
    const string TakesMore = "more", Beat = "[]";

    /// <summary>As many as the chat lets through before the server forgets the first.</summary>
    const int MostUnheard = 16;

    /// <summary>Seconds until a question without an answer tells that the line is dead: a lost network ends it without a word.</summary>
    internal float longestSilence = 15;

    [Manager]
    public static ChatDatabase? instance;

    readonly Dictionary<int, (string Path, string Order, int Count, Action<JSONObject> Changed)> listeners = [];

    /// <summary>What each listener has got; from then on new lines come alone.</summary>
    readonly Dictionary<int, JsonObject> heard = [];
    SocketLine? line;
    int lastId;
    float wait;
    bool isWanted;

    /// <summary>Beats that wait for their answer, and since when. Older servers give none, so only one that has answered before is missed.</summary>
    int unanswered;
    long askedAt;
    bool isAnswered;

    /// <summary>The player's last lines until the server has heard them.</summary>
    readonly Queue<string> unheard = new();

    public override void OnDestroy() => Close();

    /// <summary>With the session of the player; a lost line is renewed with all its listeners.</summary>
    public void Open()
    {
        isWanted = true;
        if (line is null)
            Connect();
    }

    public void Close()
    {
        isWanted = false;
        line?.Close();
        line = null;
        unheard.Clear();
        listeners.Clear();
        heard.Clear();
    }

    /// <summary>Lines by key, oldest first.</summary>
    /// <returns>A number for <see cref="Stop"/>.</returns>
    public int Listen(string path, string order, int count, Action<JSONObject> changed)
    {
        listeners[++lastId] = (path, order, count, changed);
        Say("listen", lastId, path, order, count, TakesMore);
        return lastId;
    }

    public void Stop(int id)
    {
        heard.Remove(id);
        if (listeners.Remove(id))
            Say("stop", id);
    }

    /// <summary>A new line under a key that the database makes.</summary>
    public void Push(string path, JSONObject value)
    {
        var command = new JsonArray("push", path, value.DeepClone()).ToJsonString();
        if (value.GetFieldString("userNickName").Length > 0)
            unheard.Enqueue(command); // the server takes it once, however often it comes
        if (unheard.Count > MostUnheard)
            unheard.Dequeue();
        line?.Send(command);
        Ask();
    }

    public void Set(string path, JSONObject value) => Say("set", path, value.DeepClone());
    public void Remove(string path) => Say("remove", path);

    void Connect()
    {
        if (HttpNetworkManager.instance?.BaseAddress is not { Length: > 4 } server)
            return;
        var record = User.instance.userInfo;
        line = new(SocketLine.AddressOf(server, "/door/chat"));
        Say("hello", record.userIdx, record.httpToken);
        foreach (var (id, listener) in listeners)
            Say("listen", id, listener.Path, listener.Order, listener.Count, TakesMore);
        foreach (var said in unheard)
            line.Send(said);
        (unanswered, isAnswered) = (0, false);
        Ask();
    }

    /// <summary>The answer tells that all before it was heard.</summary>
    void Ask()
    {
        if (unanswered++ == 0)
            askedAt = Stopwatch.GetTimestamp();
        line?.Send(Beat);
    }

    void HearAnswer()
    {
        isAnswered = true;
        if (--unanswered == 0)
            unheard.Clear();
    }

    bool IsDead(SocketLine line) => unanswered > 0 && (isAnswered || !line.IsOpen)
        && Math.Min(line.SecondsSinceHeard, Stopwatch.GetElapsedTime(askedAt).TotalSeconds) > longestSilence;

    static JsonObject Join(JsonObject lines, JsonObject more, int most)
    {
        foreach (var (key, line) in more)
            lines[key] = line?.DeepClone();
        while (lines.Count > most)
            lines.RemoveAt(0);
        return lines;
    }

    void Say(params JsonNode?[] command) => line?.Send(new JsonArray(command).ToJsonString());

    public override void OnFrame()
    {
        if (line is not { } current)
        {
            if (isWanted && (wait -= Clock.RealDelta) <= 0)
                Connect();
            return;
        }

        while (line == current && current.TryReceive(out var frame))
            if (frame == Beat)
                HearAnswer();
            else if (JsonNode.Parse(frame) is JsonArray and [{ } kind, { } id, JsonObject lines] && listeners.TryGetValue((int)id, out var listener))
                listener.Changed(heard[(int)id] = (string?)kind == TakesMore ? Join(heard.GetValueOrDefault((int)id) ?? [], lines, listener.Count) : lines);
        if (line != current)
            return;
        if (current.IsOver || IsDead(current))
        {
            current.Dispose();
            (line, wait) = (null, BetweenTries);
        }
        else if (current.SecondsSinceSent > BetweenBeats)
            Ask();
    }
}
