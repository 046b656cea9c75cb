namespace Orvantis.Game;

/// <summary>Why a room connection ended.</summary>
public enum DisconnectCause { None = 0, Exception = 4, ServerTimeout = 5, ClientTimeout = 6, DisconnectByServerLogic = 7, DisconnectByServerReasonUnknown = 8, DisconnectByClientLogic = 15 }

/// <summary>Who gets a room message.</summary>
public enum RoomTarget { All, Others, MasterClient }

/// <summary>The real-time service where players meet: rooms, members, properties, messages and shared objects.</summary>
public static partial class RoomService
{
    public static bool IsConnected => throw null!;

    /// <summary>Signed in, and not on the way between lobby and room.</summary>
    public static bool IsConnectedAndReady => throw null!;
    public static bool InRoom => throw null!;

    /// <summary>This client decides for the room; true outside a room.</summary>
    public static bool IsMasterClient => throw null!;
    public static Room? CurrentRoom => throw null!;
    public static RoomPlayer LocalPlayer => throw null!;
    public static RoomPlayer? MasterClient => throw null!;

    /// <summary>In the order in which they came.</summary>
    public static IReadOnlyList<RoomPlayer> PlayerList => throw null!;
    public static IReadOnlyList<RoomPlayer> PlayerListOthers => throw null!;
    public static string? CloudRegion => throw null!;

    public static void Connect() => throw null!;

    /// <summary>After a loss; false when there was no connection to renew.</summary>
    public static bool Reconnect() => throw null!;
    public static void Disconnect() => throw null!;
    public static void JoinLobby() => throw null!;
    public static void JoinOrCreateRoom(string name, int maxPlayers) => throw null!;
    public static void LeaveRoom() => throw null!;
    public static void SetMasterClient(RoomPlayer player) => throw null!;

    /// <summary>Sends what waits for the next turn.</summary>
    public static void SendAllOutgoingCommands() => throw null!;

    /// <summary>A copy of the template on every member's side.</summary>
    /// <param name="roomObject">Belongs to the room and outlives its maker; master only.</param>
    public static SceneObject Instantiate(string template, Vector3 position, Quaternion rotation, bool roomObject) => throw null!;
    public static void Destroy(SceneObject shared) => throw null!;
}
