/*
 * Keeps a Socket.IO session with the server over one SocketLine and turns what arrives into events
 * and ack callbacks. The line first opens when User raises eventStartGame; from then on OnFrame
 * either empties it or counts down to the next attempt. Frames go through the parser, and a
 * finished packet goes to Receive, which answers the handshake or hands game events to OnEvent.
 * isJoined gates sending, while reconnects decides whether a lost line is opened again.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>The open line on which the server tells what changed on its side.</summary>
public sealed partial class SocketIOManager : Component
{
    const string Channel = "/game", Tag = "|-SOCKET_IO-|";
    const float FirstPause = 1, LongestPause = 5, LongestSilence = 60;

    [Manager]
    public static SocketIOManager instance;
    public bool use_socketio = true;

    SocketLine? line;
    SocketIOJsonParser parser = new();
    readonly Dictionary<int, Action<JSONObject>> answers = [];
    int lastNumber;
    bool isJoined, reconnects;
    float pause, wait;

    public event Action? eventConnected;
    public event Action? eventDisconnected;

    /// <summary>Who waits for the guild battle.</summary>
    public event Action<JSONObject>? eventGuildBattleRoomInfo;

    /// <summary>Seconds until it starts.</summary>
    public event Action<int>? eventGuildBattleRoomCountDown;

    /// <summary>First member and the key of the room.</summary>
    public event Action<int, string>? eventGuildBattleRoomStart;

    public bool IsConnected => isJoined;

    public override void OnStart()
    {
        if (User.instance is { } user)
            user.eventStartGame += OpenOnce;
    }

    public override void OnDestroy() => Disconnect();

    void OpenOnce()
    {
        // Unsubscribes before anything else, so a second start of the game can't open a second
        // line beside the first.
        User.instance.eventStartGame -= OpenOnce;
        if (!use_socketio)
            return;
        reconnects = true;
        pause = FirstPause;
        Open();
    }

    void Open()
    {
        var record = User.instance.userInfo;
        var server = HttpNetworkManager.instance?.BaseAddress ?? "";
        // Without an http address the line stays null and wait is left as it was, so OnFrame tries
        // again in the next frame instead of after a pause.
        if (!server.StartsWith("http"))
            return;
        parser = new();
        line = new(SocketLine.AddressOf(server, $"/door/push?userIdx={record.userIdx}&userNickName={Uri.EscapeDataString(record.userNickName ?? "")}"
            + $"&httpToken={record.httpToken}&buildNum={Initializer.clientBuildNum}&subBuildStr={Uri.EscapeDataString(Initializer.subBuildStr)}"));
    }

    public override void OnFrame()
    {
        if (line is not null)
            Listen(line);
        else if (reconnects && (wait -= Clock.RealDelta) <= 0)
            Open();
    }

    void Listen(SocketLine current)
    {
        // A packet can make Receive or a handler close the line; the comparison then stops the
        // loop, and frames left on the old line are not worked in.
        while (line == current && current.TryReceive(out var text, out var bytes))
            if ((bytes is null ? parser.ParseText(text) : parser.ParseBinary(bytes)) is { } packet)
                Receive(packet);
        if (line == current && (current.IsOver || current.SecondsSinceHeard > LongestSilence))
            Lose();
    }

    void Lose()
    {
        // The wait takes the present pause, and the next one doubles up to the limit: losses in a
        // row wait 1, 2, 4, 5 and 5 seconds. Joining the channel sets it back to 1.
        CloseLine();
        (wait, pause) = (pause, Math.Min(LongestPause, pause * 2));
    }

    void CloseLine()
    {
        line?.Dispose();
        line = null;
        // Callbacks still waiting for an answer are dropped without being called.
        answers.Clear();
        if (!isJoined)
            return;
        // Cleared before the event, so a handler already reads IsConnected as false. A line lost
        // before it joined raises no event.
        isJoined = false;
        eventDisconnected?.Invoke();
    }

    void Receive(PushPacket packet)
    {
        switch (packet)
        {
            case { TransportEvent: PushPacket.Open }: Send(PushPacket.Connect); break;
            case { TransportEvent: PushPacket.Ping }: line!.Send($"{PushPacket.Pong}"); break;
            case { SocketIOEvent: PushPacket.Connect }:
                isJoined = true;
                pause = FirstPause;
                eventConnected?.Invoke();
                break;
            case { SocketIOEvent: PushPacket.Disconnect }: Lose(); break;
            case { SocketIOEvent: PushPacket.Error }: zv.traceError(Tag, packet.Payload); break;
            // Remove takes the callback out before it is called, so a second answer with the same
            // number finds nothing and is ignored.
            case { SocketIOEvent: PushPacket.Ack or PushPacket.BinaryAck, Content: [JsonObject answer, ..] }
                when answers.Remove(packet.Id, out var callback):
                callback(answer);
                break;
            case { SocketIOEvent: PushPacket.Event or PushPacket.BinaryEvent, Content: [{ } name, ..] content }:
                Guarded(name.GetValue<string>(), content);
                break;
        }
    }

    /// <summary>One event that can't be worked in must not end the others.</summary>
    void Guarded(string name, JsonArray content)
    {
        try
        {
            // The first entry is the name and the second the data; if that is missing or is no
            // object, OnEvent gets an empty one and can still read the whole content.
            OnEvent(name, content.Count > 1 ? content[1] as JsonObject ?? [] : [], content);
        }
        catch (Exception error)
        {
            zv.traceError(Tag, name, error);
        }
    }

    /// <summary>Dropped while the line is closed.</summary>
    public void Emit(string eventName, JSONObject data)
    {
        if (isJoined)
            Send(PushPacket.Event, -1, eventName, data);
    }

    public void EmitWithAckCallback(string eventName, JSONObject data, Action<JSONObject> callback)
    {
        if (!isJoined)
            return;
        // Stored before sending, so the answer finds its callback. The number goes on counting
        // over reconnects, and while the channel is not joined the callback is neither stored nor
        // called.
        answers[++lastNumber] = callback;
        Send(PushPacket.Event, lastNumber, eventName, data);
    }

    void Send(int kind, int id = -1, string name = "", params object[] arguments)
    {
        var (frame, attachments) = SocketIOJsonParser.CreatePacket(Channel, kind, id, name, arguments);
        // The text frame has to go first, since Socket.IO announces there the binary parts that
        // follow it.
        line?.Send(frame);
        foreach (var part in attachments)
            line?.Send(part);
    }

    /// <summary>For good: nothing opens it again in this scene.</summary>
    public void Disconnect()
    {
        reconnects = false;
        CloseLine();
    }
}
