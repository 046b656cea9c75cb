using System.Diagnostics;

namespace Orvantis.Game;

/// <summary>Why a room connection ended.</summary>
public enum DisconnectCause
{
    None = 0,
    ExceptionOnConnect = 1,
    Exception = 4,
    ServerTimeout = 5,
    ClientTimeout = 6,
    DisconnectByServerLogic = 7,
    DisconnectByServerReasonUnknown = 8,
    DisconnectByClientLogic = 15,
}

/// <summary>Who gets a room message.</summary>
public enum RoomTarget { All, Others, MasterClient }

/// <summary>The real-time service where players meet: rooms, members, properties, messages and shared objects.</summary>
public static partial class RoomService
{
    const float BetweenBeats = 5, LongestSilence = 15;

    /// <summary>Real seconds for each step on the way into a room: a server that talks, but does not answer, must not keep a hero on his way.</summary>
    internal static float longestStep = LongestSilence;

    enum State { Off, Connecting, Lobby, Joining, Joined, Leaving }

    static State state { get; set => (field, stepAt) = (value, Stopwatch.GetTimestamp()); }
    static long stepAt;
    internal static SocketLine? line;
    static bool wasConnected;

    public static bool IsConnected => state is not (State.Off or State.Connecting);

    /// <summary>Signed in, and not on the way between lobby and room.</summary>
    public static bool IsConnectedAndReady => state is State.Lobby or State.Joined;
    public static bool InRoom => state == State.Joined;

    /// <summary>This client decides for the room; true outside a room.</summary>
    public static bool IsMasterClient => !InRoom || masterNumber == LocalPlayer.ActorNumber;
    public static Room? CurrentRoom { get; private set; }
    public static RoomPlayer LocalPlayer { get; private set; } = new() { IsLocal = true };
    public static RoomPlayer? MasterClient => InRoom ? Find(masterNumber) : null;

    /// <summary>In the order in which they came.</summary>
    public static IReadOnlyList<RoomPlayer> PlayerList => players;
    public static IReadOnlyList<RoomPlayer> PlayerListOthers => [.. players.Where(player => !player.IsLocal)];
    public static string? CloudRegion { get; private set; }

    /// <summary>Milliseconds there and back, by the last beat that was answered.</summary>
    public static int Ping { get; private set; }

    static readonly List<RoomPlayer> players = [];
    static int masterNumber;
    static string joiningName = "";

    /// <summary>Who hears what happens; set by the manager of the scene.</summary>
    internal static IRoomListener? Listener { get; set; }

    [AtLoad]
    static void StaticInit()
    {
        line?.Dispose();
        (line, Listener, wasConnected) = (null, null, false);
        ForgetConnection();
        LocalPlayer = new() { IsLocal = true };
        (CloudRegion, longestStep) = (null, LongestSilence);
        faults.Clear();
    }

    public static void Connect()
    {
        if (state != State.Off || HttpNetworkManager.instance?.BaseAddress is not { Length: > 4 } server)
            return;
        var record = User.instance.userInfo;
        (state, wasConnected) = (State.Connecting, true);
        line = new(SocketLine.AddressOf(server, "/door/rooms"));
        Send("hello", record.userIdx, record.httpToken);
        SendAllOutgoingCommands();
    }

    /// <summary>After a loss; false when there was no connection to renew.</summary>
    public static bool Reconnect()
    {
        if (!wasConnected || state != State.Off)
            return false;
        Connect();
        return state == State.Connecting;
    }

    public static void Disconnect() => End(DisconnectCause.DisconnectByClientLogic);

    public static void JoinLobby()
    {
        if (state != State.Lobby)
            return;
        Listener?.OnJoinedLobby();
        Send("lobby");
    }

    /// <param name="maxPlayers">Seats of a new room; the server gives no more than its own configuration allows.</param>
    public static void JoinOrCreateRoom(string name, int maxPlayers)
    {
        if (state != State.Lobby)
            return;
        (state, joiningName) = (State.Joining, name);
        Send("join", name, LocalPlayer.CustomProperties.DeepClone(), maxPlayers);
    }

    public static void LeaveRoom()
    {
        if (state != State.Joined)
            return;
        state = State.Leaving;
        Send("leave");
    }

    public static void SetMasterClient(RoomPlayer player)
    {
        if (InRoom)
            Send("master", player.ActorNumber);
    }

    static RoomPlayer? Find(int number) => players.Find(player => player.ActorNumber == number);

    static void End(DisconnectCause cause)
    {
        if (state == State.Off)
            return;
        SendAllOutgoingCommands();
        if (state == State.Connecting && cause != DisconnectCause.DisconnectByClientLogic)
            cause = DisconnectCause.ExceptionOnConnect;
        line?.Close();
        line = null;
        RemoveSharedObjects();
        ForgetConnection();
        Listener?.OnDisconnected(cause);
    }

    static void ForgetConnection()
    {
        (state, CurrentRoom, masterNumber, Ping, untilBeat) = (State.Off, null, 0, 0, 0);
        players.Clear();
        incoming.Clear();
        outgoing.Clear();
        views.Clear();
    }
}
