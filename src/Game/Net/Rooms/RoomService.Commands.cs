/*
 * Carries the commands of the room line in both directions. Send gathers them in outgoing until
 * SendAllOutgoingCommands packs them into one frame; Step, run once per frame, takes frames from
 * the line, splits them into incoming and passes each command through Guarded to Receive or
 * ReceiveInRoom. These first bring state, players and CurrentRoom up to date and then tell the
 * Listener, so its methods see the new situation. Step also sends the beats and ends a connection
 * that is closed or silent.
 */
using System.Diagnostics;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

// A frame of the line is a list of commands, each a list that begins with its word.
public static partial class RoomService
{
    const float BetweenSends = 1 / 30f;
    static readonly TimeSpan LongestHold = TimeSpan.FromSeconds(1);

    /// <summary>What others make happen here takes no more of a frame than this; the rest comes with the next ones.</summary>
    static readonly TimeSpan LongestTurn = TimeSpan.FromMilliseconds(8);

    const int MostFaults = 50;
    static readonly HashSet<string> faults = [];

    static readonly Queue<JsonArray> incoming = [];
    static readonly List<string> outgoing = [];
    static float untilSend, untilBeat;
    static double beatSentAt;

    /// <summary>
    /// Turned into text at once, so later changes to the objects don't reach the message. A node
    /// that already has a parent can't be put into this list, so callers pass new nodes or clones.
    /// </summary>
    static void Send(params JsonNode?[] command) => outgoing.Add(new JsonArray(command).ToJsonString());

    /// <summary>Sends what waits for the next turn.</summary>
    public static void SendAllOutgoingCommands()
    {
        if (outgoing.Count == 0)
            return;
        // The waiting texts are finished JSON lists, so joining them with commas gives one list of
        // commands. Without a line they are discarded.
        var answer = line?.Ask($"[{string.Join(',', outgoing)}]");
        outgoing.Clear();

        // On the way into a room the server has the word, and a game without a window would run ahead of it.
        if (answer is not null && !InRoom)
            Clock.HoldFor(Task.WhenAny(answer, Task.Delay(LongestHold)));
    }

    /// <summary>Every frame: hears what came, sends what waits.</summary>
    internal static void Step(float seconds)
    {
        if (line is not { } current)
            return;

        var started = Stopwatch.GetTimestamp();
        // Commands left from the last frame come before new ones, which keeps the order. An empty
        // frame adds nothing to the queue, hence the second check by TryDequeue. The time is
        // checked between commands, so a single slow one can still run past the limit.
        while (line == current && (incoming.Count > 0 || TryReceive(current)) && Stopwatch.GetElapsedTime(started) < LongestTurn)
            if (incoming.TryDequeue(out var command))
                Guarded(command);
        // A handler may have ended the connection or opened another; the checks below would then
        // judge the wrong line.
        if (line != current)
            return;
        // What was queued before the line closed is worked in first, and the end is told after
        // that. Outside a room the time since the last change of state counts too, because each
        // assignment to state restarts stepAt.
        if (current.IsOver && incoming.Count == 0)
            End(current.WasClosed ? DisconnectCause.DisconnectByServerLogic : DisconnectCause.Exception);
        else if (current.SecondsSinceHeard > LongestSilence || !InRoom && Stopwatch.GetElapsedTime(stepAt).TotalSeconds > longestStep)
            End(DisconnectCause.ClientTimeout);
        else
            SendInTurn(seconds);
    }

    static bool TryReceive(SocketLine current)
    {
        if (!current.TryReceive(out var frame))
            return false;
        foreach (var command in JsonNode.Parse(frame)!.AsArray())
            incoming.Enqueue(command!.AsArray());
        return true;
    }

    static void SendInTurn(float seconds)
    {
        SendPlaces(seconds);
        // Only a beat is answered, so one who talks all the time still has to ask whether he is heard, and how fast.
        if (IsConnected && (untilBeat -= seconds) <= 0)
        {
            (untilBeat, beatSentAt) = (BetweenBeats, Clock.RealNow);
            // An empty list is the beat. It goes straight to the line instead of through outgoing,
            // so beatSentAt holds the real moment of sending and Ping doesn't include the wait for
            // the next turn.
            line!.Send("[]");
        }
        if ((untilSend -= seconds) > 0)
            return;
        untilSend = BetweenSends;
        SendAllOutgoingCommands();
    }

    static void Guarded(JsonArray command)
    {
        try
        {
            Receive((string)command[0]!, command);
        }
        catch (Exception error)
        {
            TellOnce(error);
        }
    }

    /// <summary>A stranger may send the same nonsense for ever: of each kind the log hears once.</summary>
    internal static void TellOnce(Exception error)
    {
        // The key is the exception's type and its topmost stack line, so the same fault with
        // another message counts once. After 50 kinds, new ones are not logged until StaticInit
        // clears the set.
        if (faults.Count < MostFaults && faults.Add($"{error.GetType()} {error.StackTrace?.Split('\n')[0]}"))
            Log.Error(error);
    }

    static void Receive(string kind, JsonArray command)
    {
        switch (kind)
        {
            case "beat": Ping = (int)Math.Round((Clock.RealNow - beatSentAt) * 1000); break;
            // The state must change before the listener is told, since JoinLobby and
            // JoinOrCreateRoom do nothing in another state.
            case "welcome":
                (state, CloudRegion) = (State.Lobby, (string)command[1]!);
                Listener?.OnConnectedToMaster();
                break;
            case "left":
                LeaveCurrentRoom();
                Listener?.OnConnectedToMaster();
                break;
            case "rooms" when state == State.Lobby: Listener?.OnRoomListUpdate([.. command[1]!.AsArray().Select(room => ReadRoom(room!.AsArray()))]); break;
            case "joined": EnterRoom(command); break;
            case "refused":
                state = State.Lobby;
                Listener?.OnJoinRoomFailed((int)command[1]!);
                break;
            default:
                // While leaving, commands of the room still count, as the member list and objects
                // stay until "left" arrives. In other states they are ignored.
                if (state is State.Joined or State.Leaving)
                    ReceiveInRoom(kind, command);
                break;
        }
    }

    static void ReceiveInRoom(string kind, JsonArray command)
    {
        switch (kind)
        {
            case "entered":
                var newcomer = ReadPlayer(command[1]!.AsArray());
                players.Add(newcomer);
                CurrentRoom!.PlayerCount = players.Count;
                Listener?.OnPlayerEnteredRoom(newcomer);
                // Comes after the newcomer is in the list. It makes the owners of objects forget
                // the place they last told, so the next SendPlaces reports it even for things that
                // stand still.
                TellOwners(newcomer);
                break;
            case "exit" when Find((int)command[1]!) is { } leaver:
                players.Remove(leaver);
                CurrentRoom!.PlayerCount = players.Count;
                // Compares owners by reference, so it needs the very object that Find returned.
                // Objects of the room have no owner and stay.
                RemoveObjectsOf(leaver);
                Listener?.OnPlayerLeftRoom(leaver);
                break;
            case "master":
                masterNumber = (int)command[1]!;
                Listener?.OnMasterClientSwitched(MasterClient);
                break;
            case "room":
                Merge(CurrentRoom!.CustomProperties, command[1]!.AsObject());
                // The listener gets just the changes, with null for a deleted key; the full set is
                // already in CurrentRoom.
                Listener?.OnRoomPropertiesUpdate(command[1]!.AsObject());
                break;
            case "me" when Find((int)command[1]!) is { } player:
                Merge(player.CustomProperties, command[2]!.AsObject());
                Listener?.OnPlayerPropertiesUpdate(player, command[2]!.AsObject());
                break;
            case "name" when Find((int)command[1]!) is { } player: player.NickName = (string)command[2]!; break;
            case "new": MakeShared(command); break;
            case "gone": RemoveShared((int)command[1]!); break;
            case "at": RoomView.Find((int)command[1]!)?.ReceivePlace(command[2]!.AsArray()); break;
            // An incoming call has its view at 2 and its message at 3, one place later than
            // SendCall writes them. A view that is not found here drops the call.
            case "call": RoomView.Find((int)command[2]!)?.Hear((string)command[3]!, command[4]!.AsArray()); break;
        }
    }

    static void EnterRoom(JsonArray command)
    {
        // The command holds the own number, the master's number, the members and the room's
        // properties. Members are read first because LocalPlayer is then looked up among them; it
        // becomes a new object, so a reference kept from before the join is out of date. The state
        // comes last, so InRoom is not true before everything is filled.
        players.Clear();
        foreach (var member in command[3]!.AsArray())
            players.Add(ReadPlayer(member!.AsArray(), me: (int)command[1]!));
        LocalPlayer = Find((int)command[1]!)!;
        masterNumber = (int)command[2]!;
        CurrentRoom = new() { Name = joiningName, PlayerCount = players.Count, CustomProperties = (JsonObject)command[4]!.DeepClone() };
        state = State.Joined;
        Listener?.OnJoinedRoom();
    }

    static void LeaveCurrentRoom()
    {
        // LocalPlayer is kept, so its properties can go along with the next join.
        RemoveSharedObjects();
        players.Clear();
        (state, CurrentRoom) = (State.Lobby, null);
    }

    static RoomPlayer ReadPlayer(JsonArray member, int me = 0) => new()
    {
        ActorNumber = (int)member[0]!,
        NickName = (string)member[1]!,
        CustomProperties = (JsonObject)member[2]!.DeepClone(),
        UserIdx = (int)member[3]!,
        IsLocal = (int)member[0]! == me,
    };

    static Room ReadRoom(JsonArray room) => new()
    {
        Name = (string)room[0]!,
        PlayerCount = (int)room[1]!,
        MaxPlayers = (int)room[2]!,
        CustomProperties = (JsonObject)room[3]!.DeepClone(),
    };

    /// <summary>A null deletes.</summary>
    static void Merge(JsonObject properties, JsonObject changes)
    {
        // Goes one level deep: {a:1, b:2} with {b:null, c:3} becomes {a:1, c:3}, and a nested
        // object is replaced whole. Values are cloned because they still belong to the changes.
        foreach (var (key, value) in changes)
            if (value is null)
                properties.Remove(key);
            else
                properties[key] = value.DeepClone();
    }

    /// <summary>
    /// CurrentRoom is not touched here; it changes when a "room" command comes in.
    /// </summary>
    internal static void SetRoomProperty(string key, JsonNode? value) => Send("room", new JsonObject { [key] = value });

    /// <summary>The own side knows at once; outside a room it goes along with the next join.</summary>
    internal static void SetPlayerProperty(RoomPlayer player, string key, JsonNode? value)
    {
        if (!player.IsLocal)
            return;
        var changes = new JsonObject { [key] = value };
        Merge(player.CustomProperties, changes);
        Send("me", changes);
    }

    internal static void SetNickName(string nickname)
    {
        LocalPlayer.NickName = nickname;
        if (InRoom)
            Send("name", nickname);
    }
}
