namespace Orvantis.Game;

/// <summary>Told whether the player really went to another room.</summary>
public delegate void LeaveAndJoinCallback(bool realLeaveAndJoin);

/// <summary>Brings the player into a room that fits his map, and guards every message to it.</summary>
public sealed partial class PhotonNetworkManager : Component
{
    public static PhotonNetworkManager instance;
    public static float checkPingTimeout = 30;
    public static int photonVillageMaxPlayers = 20;
    public static int photonBattleMaxPlayers = 5;

    /// <summary>The next lobby is the first of a connection.</summary>
    public bool _firstConnect = true;

    /// <summary>A change of rooms is under way.</summary>
    public bool _leaveAndJoin;
    public bool checkPing;

    public event Action? eventConnect { add { } remove { } }
    public event Action? eventLeftRoom { add { } remove { } }
    public event Action? eventJoinRoomFirstConnect { add { } remove { } }
    public event Action? eventJoinRoom { add { } remove { } }
    public event Action? eventReconnectAndJoinRoom { add { } remove { } }
    public event Action? eventCheckPingEnd { add { } remove { } }
    public event Action<RoomPlayer>? eventPlayerEnteredRoom { add { } remove { } }
    public event Action<RoomPlayer>? eventPlayerLeftRoom { add { } remove { } }
    public event Action<DisconnectCause>? eventDisconnect { add { } remove { } }
    public event Action<Room, RoomProp, object?>? eventRoomPropertiesChanged { add { } remove { } }
    public event Action<RoomPlayer, PlayerProp, object?>? eventPlayerPropertiesChanged { add { } remove { } }

    public void Connect() => throw null!;

    /// <summary>Also closes the push channel: for the end of play.</summary>
    public void Disconnect() => throw null!;
    public void LeaveRoom() => throw null!;

    /// <summary>"none" while it is not known.</summary>
    public string GetRegion() => throw null!;

    /// <summary>Now, or once the search for the best region is over.</summary>
    public static void CheckPingWrapFunc(Action callback) => throw null!;
    public void CheckBestRegionForInit() => throw null!;
    public void CheckBestRegion() => throw null!;

    public void LeaveAndJoinRoom(string joinChapterKey, LeaveAndJoinCallback? leaveAndJoinCallback, bool forceLeaveAndJoin = false) => throw null!;

    /// <summary>Calls a method marked as a room message on that view's object; "All" runs here before this returns. Dropped outside a room.</summary>
    public void RPCForRoom(RoomView photonView, string methodName, RoomTarget target, params object?[] parameters) => throw null!;

    /// <summary>The same to one member.</summary>
    public void RPCForRoom(RoomView photonView, string methodName, RoomPlayer targetPlayer, params object?[] parameters) => throw null!;
}
