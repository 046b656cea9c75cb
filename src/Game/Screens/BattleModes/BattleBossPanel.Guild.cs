/*
 * Runs the guild's waiting room over the socket connection while the panel is enabled.
 * EnterWaitingRoom subscribes to the room events and OnConnected announces the player; AskForSeat
 * then checks time, ticket and ping before it asks the server for a seat. Room messages fill the
 * member rows and the countdown until OnGuildBattleRoomStart stores the shared room key and enters
 * the battle. SeatTaken keeps joinedRoom and the buttons in step, and LeaveWaitingRoom undoes the
 * subscriptions when the panel is disabled.
 */
namespace Orvantis.Game;

// Members of a guild gather in a waiting room, and enter its battle together.
public sealed partial class BattleBossPanel
{
    const int Seats = 5;
    const float OthersFollow = 1, LastNumberStays = 0.1f;

    public GuildBattleMemberItem[] guildBattleMemberItems = new GuildBattleMemberItem[Seats];
    public Label? textCountDown, textWaiting;

    /// <summary>This player has a seat.</summary>
    public bool joinedRoom;
    public int joinedGuildIdx;

    /// <summary>Of the window that the lobby stands in.</summary>
    Button? buttonClose;
    readonly List<Button> tabButtons = [];

    static SocketIOManager? Push => SocketIOManager.instance;

    /// <summary>
    /// Collects the close button and the tabs of the surrounding window so that they can be locked
    /// with the lobby's own buttons. Tabs not interactable at this moment are left out, so a later
    /// unlock does not enable them by mistake.
    /// </summary>
    void FindWaysOut()
    {
        buttonClose = SceneObject.Parent?.Find("ButtonClose")?.Get<Button>();
        if (SceneObject.Parent?.Find("TabButtons")?.Get<TabMenu>() is { } tabs)
            tabButtons.AddRange(tabs.tabItems.Select(static tab => tab.Need<Button>()).Where(static button => button.Interactable));
    }

    public void SetButtonInteractables(bool value)
    {
        foreach (var button in new[] { buttonComplete, buttonStart, buttonRanking, buttonClose }.Concat(tabButtons))
            button.Alive()?.SetInteractableExt(value);
    }

    void EnterWaitingRoom()
    {
        if (Push is not { } push || Player is not { started: true })
            return;

        // Subscribed before OnConnected runs, so that the answer to its room request finds a
        // listener.
        push.eventConnected += OnConnected;
        push.eventDisconnected += OnDisconnected;
        push.eventGuildBattleRoomInfo += OnGuildBattleRoomInfo;
        push.eventGuildBattleRoomCountDown += OnGuildBattleRoomCountDown;
        push.eventGuildBattleRoomStart += OnGuildBattleRoomStart;
        OnConnected();
    }

    void LeaveWaitingRoom()
    {
        if (Push is not { } push || Player is not { started: true })
            return;

        // Must come before SeatTaken, which clears joinedRoom. The guild number remembered on
        // joining is sent, so the message names the room that was entered even if the player's
        // guild has changed since.
        if (joinedRoom)
            push.Emit("leaveGuildBattleRoom", Myself(joinedGuildIdx));
        SeatTaken(false);
        push.eventConnected -= OnConnected;
        push.eventDisconnected -= OnDisconnected;
        push.eventGuildBattleRoomInfo -= OnGuildBattleRoomInfo;
        push.eventGuildBattleRoomCountDown -= OnGuildBattleRoomCountDown;
        push.eventGuildBattleRoomStart -= OnGuildBattleRoomStart;
        push.Emit("leaveGuildBattlePanel", Myself(joinedGuildIdx));
    }

    void OnConnected()
    {
        roomStarted = false;
        var couldStart = buttonStart.Interactable;
        // Start stays off until the ping check calls back, then returns to its former state;
        // OnDisconnected at the end of the callback enables the buttons anyway.
        buttonStart.Interactable = false;
        PhotonNetworkManager.CheckPingWrapFunc(() =>
        {
            // The check answers later, when the panel may be destroyed or closed; announcing the
            // player then would put him into a room he has left.
            if (this == null || !InPlay)
                return;

            buttonStart.Interactable = couldStart;
            joinedGuildIdx = Player.userInfo.guildIdx;
            Push?.Emit("joinGuildBattlePanel", Myself(joinedGuildIdx));
            Push?.Emit("reqGuildBattleRoom", Myself(joinedGuildIdx));
            // Serves here as a plain reset: empty rows, no countdown, no seat, until the room info
            // arrives.
            OnDisconnected();
        });
    }

    void OnDisconnected()
    {
        foreach (var row in guildBattleMemberItems)
            row.SetGuildMember(null, -1, -1);
        ShowCountDown("");
        roomStarted = false;
        SeatTaken(false);
    }

    /// <summary>
    /// The buttons are locked while the server checks the boss time, so a second press cannot send
    /// a second request; both the reply and the failure unlock them. The seat is not assumed:
    /// SeatTaken gets the success field of the server's answer.
    /// </summary>
    void AskForSeat()
    {
        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
        SetButtonInteractables(false);
        HttpNetworkManager.instance.ReqInfo("/checkBossTime", new() { ["type"] = type.ToString() })?.Then(reply =>
        {
            SetButtonInteractables(true);
            if (!reply.GetFieldBool("success"))
                AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"));
            else if (CheckTicket())
                PhotonNetworkManager.CheckPingWrapFunc(() =>
                {
                    if (this != null && InPlay)
                        Push?.EmitWithAckCallback("joinGuildBattleRoom", Myself(Player.userInfo.guildIdx), answer => SeatTaken(answer.GetFieldBool("success")));
                });
        }).Catch(error =>
        {
            SetButtonInteractables(true);
            zv.traceError($"{"보스 전투 시작 실패.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}");
        });
    }

    public bool CheckTicket()
    {
        // A guild battle without a guild is refused before tickets are looked at, so the player
        // reads the real reason.
        if (type != Type.Guild || Player.guildInfo is not null)
            return BattleDoor.CheckTicket(GetBattlePanelType());

        AlertUI.instance?.ShowAlert("먼저 길드에 가입해야 합니다.".LC());
        return false;
    }

    /// <summary>Whoever has a seat waits for the start.</summary>
    void SeatTaken(bool value)
    {
        joinedRoom = value;
        if (value)
            joinedGuildIdx = Player.userInfo.guildIdx;
        // A seated player cannot switch tabs, close the window or press start again.
        SetButtonInteractables(!value);
    }

    void OnGuildBattleRoomInfo(JSONObject info)
    {
        var members = FJson.Deserialize<GuildBattleRoomInfo>(info.ToJsonString())?.members ?? [];
        // Runs over the rows, not the members: with 3 members rows 3 and 4 get null and are
        // emptied, and members beyond the fifth are not shown.
        foreach (var (i, row) in guildBattleMemberItems.Index())
            row.SetGuildMember(members.ElementAtOrDefault(i)?.userNickName, -1, -1);
        // A newcomer may press start with 4 members in the room, but not with 5.
        SetButtonInteractables(!joinedRoom && members.Count < guildBattleMemberItems.Length);
    }

    void OnGuildBattleRoomCountDown(int left)
    {
        ShowCountDown(left.ToString());
        if (left == 0)
            this.ZvDelayCallIgnoreTimescale(LastNumberStays, () => ShowCountDown(""));
    }

    void ShowCountDown(string left) => (textCountDown!.Text, textWaiting!.Text) = (left, left == "" ? "" : "길드원을 기다리는 중".LC());

    /// <summary>The first of the room opens the battle, the others follow.</summary>
    void OnGuildBattleRoomStart(int firstUserIdx, string battleRoomKey)
    {
        // Unsubscribes at once, so a repeated start message cannot enter the battle twice;
        // EnterWaitingRoom subscribes again next time.
        if (Push is { } push)
            push.eventGuildBattleRoomStart -= OnGuildBattleRoomStart;
        if (roomStarted)
            return;

        (roomStarted, guildBattleRoomKey) = (true, $"{firstUserIdx}_{battleRoomKey}");
        // The player named as first enters without delay, the rest one second later, so that the
        // battle is open when they arrive.
        this.ZvDelayCallIgnoreTimescale(firstUserIdx == Player.userInfo.userIdx ? 0 : OthersFollow, () =>
        {
            StartBattle();
            Push?.Emit("leaveGuildBattleRoom", Myself(joinedGuildIdx));
        });
    }

    public void StartBattle()
    {
        // Gives up the seat locally and unlocks the buttons before the window closes. The
        // remembered guild number stays, and the start handler still needs it for its leave
        // message.
        SeatTaken(false);
        BattleDoor.Enter(GetBattlePanelType(), 1, PopupBattleStart.Type.Challenge);
    }

    static JSONObject Myself(int guildIdx) => new()
    {
        ["userIdx"] = Player.userInfo.userIdx,
        ["userNickName"] = Player.userInfo.userNickName,
        ["guildIdx"] = guildIdx,
        ["region"] = PhotonNetworkManager.instance?.GetRegion() ?? "none",
    };
}
