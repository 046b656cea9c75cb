namespace Orvantis.Game;

/// <summary>Told whether the player really went to another room.</summary>
public delegate void LeaveAndJoinCallback(bool realLeaveAndJoin);

/// <summary>Brings the player into a room that fits his map, and guards every message to it.</summary>
public sealed partial class PhotonNetworkManager : Component, IRoomListener
{
    [Manager]
    public static PhotonNetworkManager instance;
    public static float checkPingTimeout = 30;
    public static int photonVillageMaxPlayers = 20;
    public static int photonBattleMaxPlayers = 5;

    /// <summary>The next lobby is the first of a connection.</summary>
    public bool _firstConnect = true;

    public event Action? eventConnect;
    public event Action? eventLeftRoom;
    public event Action? eventJoinRoomFirstConnect;
    public event Action? eventJoinRoom;
    public event Action? eventReconnectAndJoinRoom;
    public event Action<RoomPlayer>? eventPlayerEnteredRoom;
    public event Action<RoomPlayer>? eventPlayerLeftRoom;
    public event Action<DisconnectCause>? eventDisconnect;

    [AtLoad]
    static void StaticInit() => (checkPingTimeout, photonVillageMaxPlayers, photonBattleMaxPlayers) = (30, 20, 5);

    public override void OnCreate() => RoomService.Listener = this;

    public override void OnFrame() => RoomService.Step(Clock.RealDelta);

    public override void OnDestroy()
    {
        RoomService.Listener = null;
        RoomService.Disconnect();
    }

    public void Connect()
    {
        if (!checkPing)
            RoomService.Connect();
    }

    /// <summary>Also closes the push channel: for the end of play.</summary>
    public void Disconnect()
    {
        if (checkPing)
            return;
        RoomService.Disconnect();
        SocketIOManager.instance?.Disconnect();
    }

    public void LeaveRoom()
    {
        if (!checkPing)
            RoomService.LeaveRoom();
    }

    /// <summary>Calls a method marked as a room message on that view's object; "All" runs here before this returns. Dropped outside a room.</summary>
    public void RPCForRoom(RoomView photonView, string methodName, RoomTarget target, params object?[] parameters)
    {
        if (!InJoinedRoom)
            return;
        var arguments = RoomMessages.Write(parameters);
        if (target == RoomTarget.All || target == RoomTarget.MasterClient && RoomService.IsMasterClient)
            photonView.Hear(methodName, arguments);
        if (target != RoomTarget.MasterClient || !RoomService.IsMasterClient)
            RoomService.SendCall(photonView.ViewID, methodName, target == RoomTarget.MasterClient ? -1 : 0, arguments);
    }

    /// <summary>Calls such a method on one member's side alone.</summary>
    public void RPCForRoom(RoomView photonView, string methodName, RoomPlayer targetPlayer, params object?[] parameters)
    {
        if (!InJoinedRoom)
            return;
        if (targetPlayer.IsLocal)
            photonView.Hear(methodName, RoomMessages.Write(parameters));
        else
            RoomService.SendCall(photonView.ViewID, methodName, targetPlayer.ActorNumber, RoomMessages.Write(parameters));
    }

    bool InJoinedRoom => !checkPing && RoomService.InRoom;

    void IRoomListener.OnPlayerEnteredRoom(RoomPlayer player)
    {
        if (checkPing)
            return;
        Level?.UpdateModeIndicatorText();
        Level?.OnPlayerEnteredRoom(player);
        eventPlayerEnteredRoom?.Invoke(player);
    }

    void IRoomListener.OnPlayerLeftRoom(RoomPlayer player)
    {
        if (checkPing)
            return;
        Level?.UpdateModeIndicatorText();
        Level?.OnPlayerLeftRoom(player);
        eventPlayerLeftRoom?.Invoke(player);
    }

    static LevelManager? Level => LevelManager.Instance;
}
