/*
 * Brings the player from the lobby into a room whose name begins with the key of his map, and
 * later moves him from one room to another. On a first connection OnConnectedToMaster enters the
 * lobby, OnJoinedLobby works out _joinChapterKey and sets _reserveJoin, and the next room list
 * picks a room or has one created. LeaveAndJoinRoom sets the key itself and leaves; the lobby
 * after that only reserves the join. OnJoinedRoom closes either journey. A running region search
 * or StaysAlone cuts the chain short.
 */
namespace Orvantis.Game;

// From the lobby into a room: one that fits and has a seat, else a new one.
public sealed partial class PhotonNetworkManager
{
    /// <summary>
    /// Two failures in a row are each followed by another try; the third gives up.
    /// </summary>
    const int MostFailures = 2;

    /// <summary>Answers after which another try makes no sense.</summary>
    static readonly int[] Hopeless = [32758, 32746, 32748, 32752];

    /// <summary>A change of rooms is under way.</summary>
    public bool _leaveAndJoin;
    /// <summary>
    /// Held until the next room is joined, and dropped unheard if the connection ends first.
    /// </summary>
    LeaveAndJoinCallback? _leaveAndJoinCallback;

    /// <summary>The next list of rooms decides.</summary>
    bool _reserveJoin;
    /// <summary>
    /// The beginning that the names of all fitting rooms share; JoinNewRoom adds a random number to
    /// it.
    /// </summary>
    string _joinChapterKey = "";
    int failCount;

    /// <summary>The last join found a room in the list.</summary>
    public bool joinExistingRoom { get; private set; }

    static bool StaysAlone => User.instance is { singleGameByDisconnect: true };

    void IRoomListener.OnConnectedToMaster()
    {
        // Reaching the server is all the region search needs. The region is kept unless the time
        // limit has passed, and the disconnect then ends the search in OnDisconnected.
        if (checkPing)
        {
            if (!checkPingFailed)
                KeepRegion();
            RoomService.Disconnect();
        }
        else if (StaysAlone)
            RoomService.Disconnect();
        else
        {
            joinExistingRoom = false;
            KeepRegion();
            RoomService.JoinLobby();
        }
    }

    void IRoomListener.OnDisconnected(DisconnectCause cause)
    {
        // The end of a search is not reported as a lost connection: eventDisconnect stays silent
        // and the callbacks waiting for the search run instead.
        if (checkPing)
        {
            EndCheckPing();
            return;
        }
        // A change of rooms ends with the connection, or no later journey could begin.
        (_leaveAndJoin, _leaveAndJoinCallback) = (false, null);
        eventDisconnect?.Invoke(cause);
    }

    void IRoomListener.OnJoinedLobby()
    {
        if (checkPing)
            return;
        // After the first connection the key is already set, so this lobby only lets the next room
        // list decide.
        if (!_firstConnect)
        {
            _reserveJoin = true;
            eventLeftRoom?.Invoke();
            return;
        }

        var (user, level) = (User.instance, Level);
        RoomService.SetNickName(user.userInfo.userNickName ?? "");
        SetPlayerProperty(RoomService.LocalPlayer, PlayerProp.CalledTitleKey, user.userInfo.calledTitleKey);
        SetPlayerProperty(RoomService.LocalPlayer, PlayerProp.GuildName, user.GetGuildName());
        SetPlayerProperty(RoomService.LocalPlayer, PlayerProp.GuildMarkIdx, user.GetGuildMarkIdx());
        // By default the player goes to his current chapter, with -1 for no particular battle. A
        // forced change to multiplayer takes its own target if it names a chapter, and otherwise
        // the chapter, battle and start type of the running level.
        var here = ChapterCsvData.chapterNumDict.GetValueOrDefault(user.userInfo.currentChapterNum);
        var target = (Chapter: here, BattleNum: -1, StartType: PopupBattleStart.Type.Challenge);
        if (user.forceChangeToMulti)
            target = user.forceChangeTargetChapterData is { } forced
                ? (forced, user.forceChangeTargetBattleNum, user.forceChangeBattleStartType)
                : (level?.currentChapterData, level?.currentBattleNum ?? -1, level?.battleStartType ?? PopupBattleStart.Type.Challenge);
        _joinChapterKey = GetPhotonJoinChapterKey(target.Chapter, target.BattleNum, target.StartType);
        _reserveJoin = true;
        eventConnect?.Invoke();
    }

    void IRoomListener.OnRoomListUpdate(IReadOnlyList<Room> rooms)
    {
        if (checkPing)
            return;
        if (StaysAlone)
        {
            RoomService.Disconnect();
            return;
        }
        if (!_reserveJoin)
            return;

        // Cleared before the join, so that a further list arriving meanwhile cannot start a second
        // one.
        _reserveJoin = false;
        if (rooms.FirstOrDefault(room => IsMatchRoom(room, _joinChapterKey) && room.PlayerCount < room.MaxPlayers) is { } found)
        {
            joinExistingRoom = true;
            MarkTitle(".");
            RoomService.JoinOrCreateRoom(found.Name, found.MaxPlayers);
        }
        else
            JoinNewRoom("..");
    }

    void JoinNewRoom(string mark)
    {
        MarkTitle(mark);
        // The seats are cast to a byte, so both limits must stay at 255 or below.
        var seats = _joinChapterKey.Contains("Village") ? photonVillageMaxPlayers : photonBattleMaxPlayers;
        // The number keeps rooms of one key apart, while the shared beginning still lets
        // IsMatchRoom find them.
        RoomService.JoinOrCreateRoom($"{_joinChapterKey}+{RandomMT.Range(0, 2100000000)}", (byte)seats);
    }

    /// <summary>A shared battle whose waves have begun takes nobody in.</summary>
    static bool IsMatchRoom(Room room, string joinChapterKey) =>
        room.Name.StartsWith(joinChapterKey, StringComparison.Ordinal) && room.CustomProperties.GetFieldInt(nameof(RoomProp.WaveIdx)) == 0;

    void IRoomListener.OnJoinRoomFailed(int returnCode)
    {
        if (checkPing)
            return;
        if (StaysAlone)
        {
            RoomService.Disconnect();
            return;
        }
        failCount++;
        // A hopeless code gives up at once, whatever the count. Giving up resets the count, and
        // disconnects only if no room list is awaited that could still decide.
        if (Hopeless.Contains(returnCode) || failCount > MostFailures)
        {
            failCount = 0;
            if (!_reserveJoin)
                RoomService.Disconnect();
        }
        else if (!_reserveJoin && _joinChapterKey.Length > 0)
            JoinNewRoom("!");
    }

    void IRoomListener.OnJoinedRoom()
    {
        if (checkPing)
            return;
        if (StaysAlone)
        {
            RoomService.Disconnect();
            return;
        }

        failCount = 0;
        // The event is raised while _firstConnect is still true, so its handlers can see which
        // kind of join this is.
        if (_firstConnect)
        {
            eventJoinRoomFirstConnect?.Invoke();
            _firstConnect = false;
        }
        else
            EndChangeOfRooms();
        // False is written outright rather than left out, because SwitchMasterToOtherOrWait passes
        // over members who lack the property.
        SetPlayerProperty(RoomService.LocalPlayer, PlayerProp.Paused, false);
        RemovePlayerProperty(RoomService.LocalPlayer, PlayerProp.PausedPosition);
        CheckAndSwitchMasterToMe();
        zv.delayCallIgnoreTimeScale(0, () => SetupFromAllCustomProps(exceptMe: true));
        Level?.UpdateModeIndicatorText();
    }

    void EndChangeOfRooms()
    {
        if (_leaveAndJoin)
        {
            _leaveAndJoin = false;
            // The fields are emptied before the call, so that the callback may itself begin
            // another change of rooms. Cleared afterwards, they would block that request or wipe
            // it.
            var callback = _leaveAndJoinCallback;
            _leaveAndJoinCallback = null;
            callback?.Invoke(true);
        }
        eventJoinRoom?.Invoke();
        if (User.instance is { reconnecting: true })
            eventReconnectAndJoinRoom?.Invoke();
    }

    /// <summary>To a room of that map; the callback hears on the next frame when the player is in one already.</summary>
    public void LeaveAndJoinRoom(string joinChapterKey, LeaveAndJoinCallback? leaveAndJoinCallback, bool forceLeaveAndJoin = false)
    {
        if (checkPing)
            return;
        // A player outside any room does not move either, even when forced; his callback hears
        // false.
        var moves = RoomService.InRoom && (forceLeaveAndJoin || !RoomService.CurrentRoom!.Name.StartsWith(joinChapterKey, StringComparison.Ordinal));
        if (!moves)
        {
            this.ZvDelayCallIgnoreTimescale(0, () => leaveAndJoinCallback?.Invoke(false), true);
            return;
        }
        // A second request during a change is dropped together with its callback, and the first
        // one keeps its target.
        if (_leaveAndJoin)
            return;
        (_leaveAndJoin, _joinChapterKey, _leaveAndJoinCallback) = (true, joinChapterKey, leaveAndJoinCallback);
        LeaveRoom();
    }

    /// <summary>Who plays which map together: server, sometimes the player alone, the map, its level or the guild.</summary>
    public static string GetPhotonJoinChapterKey(ChapterCsvData? chapterData, int battleNum, PopupBattleStart.Type battleStartType)
    {
        // With server 1, map M and battle 4 the usual key is "1-M_4_", and for user 7 playing
        // alone it is "1-7-M_4_". The closing underscore matters because keys are compared as
        // beginnings: without it battle 4 would also match battle 41.
        var (user, map, chapter) = (User.instance, chapterData?.uniqueId ?? "", chapterData?.chapter ?? 0);
        var body = chapter switch
        {
            < Modes.First => $"{map}_",
            Modes.Guild => $"{map}_{user.userInfo.guildIdx}_{BattleBossPanel.guildBattleRoomKey}_",
            _ => $"{map}_{battleNum}_",
        };
        // The start type is asked for both Defense and Boss, since the pattern's "or" binds before
        // "&&".
        var isAlone = chapter is Modes.Defense or Modes.Boss && battleStartType is (PopupBattleStart.Type.Challenge or PopupBattleStart.Type.WithRanker);
        return isAlone ? $"{user.serverId}-{user.userInfo.userIdx}-{body}" : $"{user.serverId}-{body}";
    }

    /// <summary>Shows how the search goes on.</summary>
    static void MarkTitle(string mark)
    {
        // Marks add up in the title: one dot for a room found, two for a new room, an exclamation
        // mark for a retry after a failure.
        if (Level?.mapTitleForUI is { } title && title != null)
            title.Text += mark;
    }
}
