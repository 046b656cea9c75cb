/*
 * Ties the player to the room connection and decides what a lost one means. ListenToRooms hooks
 * three handlers to the network manager, and ConnectToRooms starts the connection or, with no
 * manager, the game itself. After a loss OnEventDisconnect ignores it, starts play alone, tries to
 * return, or changes to single play. A successful return arrives in StartGameByReconnect. The
 * flags shared by these methods decide which way is taken, so they must be set before the
 * connection is touched.
 */
namespace Orvantis.Game;

// The village and shared battles are played in rooms; without a connection play goes on alone.
public sealed partial class User
{
    /// <summary>The first connection failed, and play has begun without it.</summary>
    public static bool startedSingleByDisconnect;

    /// <summary>Play goes on alone after a loss; new connections are dropped.</summary>
    public bool singleGameByDisconnect;

    /// <summary>The game has closed the connection for good.</summary>
    public bool forceDisconnect;
    /// <summary>
    /// Set when an attempt to return has begun, cleared once the room is joined again.
    /// </summary>
    public bool reconnecting;
    /// <summary>
    /// Keeps a second ListenToRooms from hooking the handlers twice, which would run StartGame
    /// twice for one join.
    /// </summary>
    bool photonEventAdded;

    /// <summary>Together with others in a room.</summary>
    public static bool IsMulti => HasRooms && RoomService.IsConnectedAndReady && RoomService.InRoom;

    static bool HasRooms => PhotonNetworkManager.instance is not null;
    static bool IsConnectedToRooms => HasRooms && RoomService.IsConnected;

    public static bool CanRecoverFromDisconnect(DisconnectCause cause) => cause
        is DisconnectCause.Exception or DisconnectCause.ServerTimeout or DisconnectCause.ClientTimeout
        or DisconnectCause.DisconnectByServerLogic or DisconnectCause.DisconnectByServerReasonUnknown;

    void ListenToRooms()
    {
        if (photonEventAdded || !HasRooms)
            return;

        photonEventAdded = true;
        var rooms = PhotonNetworkManager.instance;
        rooms.eventJoinRoomFirstConnect += StartGame;
        rooms.eventReconnectAndJoinRoom += StartGameByReconnect;
        rooms.eventDisconnect += OnEventDisconnect;
    }

    void ForgetRooms()
    {
        if (!photonEventAdded || !HasRooms)
            return;

        photonEventAdded = false;
        var rooms = PhotonNetworkManager.instance;
        rooms.eventJoinRoomFirstConnect -= StartGame;
        rooms.eventReconnectAndJoinRoom -= StartGameByReconnect;
        rooms.eventDisconnect -= OnEventDisconnect;
    }

    void ConnectToRooms()
    {
        // With no manager no join event could ever start the game, so it starts right here.
        if (!HasRooms)
        {
            startedSingleByDisconnect = true;
            StartGame();
            return;
        }
        PhotonNetworkManager.instance._firstConnect = true;
        PhotonNetworkManager.instance.Connect();
    }

    public void OnEventDisconnect(DisconnectCause cause)
    {
        if (singleGameByDisconnect || forceDisconnect)
            return;

        // Before play has begun, a loss matters only once the player has tapped start; until then
        // nothing happens.
        if (!started)
        {
            if (Initializer.Instance is { isClickStart: true })
            {
                startedSingleByDisconnect = true;
                StartGame();
            }
            return;
        }

        LevelManager.Instance?.StopFollowingHero();
        // Reconnect stands last because it acts: it is called only when the device is online, the
        // cause allows a return and the level permits it. Its own false also leads to single play.
        reconnecting = App.IsOnline && CanRecoverFromDisconnect(cause) && MayReturnToRoom() && RoomService.Reconnect();
        if (reconnecting)
        {
            LevelManager.Instance?.BeginJourney(); // back to where he stood
            return;
        }

        // A disconnect that the client itself asked for needs no alert, but play still goes on
        // alone.
        if (cause != DisconnectCause.DisconnectByClientLogic)
            AlertUI.instance?.ShowAlert("네트워크 접속이 끊겼습니다.".LC(), 3);
        ChangeToSingleGameByDisconnect();
    }

    /// <summary>
    /// With no level loaded nothing forbids the return; otherwise a teleport ban or a room battle
    /// does.
    /// </summary>
    static bool MayReturnToRoom() =>
        LevelManager.Instance is not { } level || !level.banTeleport && !IsRoomBattle(level.currentChapterData);

    public void StartGameByReconnect()
    {
        reconnecting = false;
        AlertUI.instance?.ShowAlert("재접속 되었습니다.".LC(), 3);

        var level = LevelManager.Instance;
        // A position still at its default, (0, 0), means that none was noted; the teleport then
        // gets null.
        var place = level.lastCurPlayerPosition == default ? (Vector2?)null : level.lastCurPlayerPosition;
        level.TeleportByUI(level.currentChapterData, level.currentBattleNum, false, true, place, PopupBattleStart.Type.Challenge);
        ShowMap(level);
        level.ShowTeleportEffectAni(true, TeleportFade);
    }

    /// <summary>Back to the first screen.</summary>
    public void ForceGotoTitle()
    {
        if (HttpNetworkManager.instance?.darkPanelForGameClose is { } panel)
            panel.Active = true;
        Run(LoadTitle());

        static IEnumerator<Wait> LoadTitle()
        {
            // One frame passes before the load, so the dark panel can appear first.
            yield return Wait.Frame;
            Scene.Load("LoadingScene");
        }
    }

    public void ForceDisconnect()
    {
        // Set before Disconnect, so that OnEventDisconnect returns at once instead of switching to
        // single play.
        forceDisconnect = true;
        if (HasRooms)
            PhotonNetworkManager.instance.Disconnect();
    }
}
