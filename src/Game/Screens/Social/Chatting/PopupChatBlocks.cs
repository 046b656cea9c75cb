/*
 * Lets the player block and unblock others in chat, with two lists side by side. ChatBlockRows
 * draws the rows and sends the request; its two subclasses supply who is listed, what the button
 * does and when it may be pressed. Both read the same dictionary of blocked players and redraw on
 * eventChangeChatBlockUser, so a player who is blocked leaves the left list and appears in the
 * right one.
 */
namespace Orvantis.Game;

/// <summary>Whose lines are not shown: at the left who has just spoken, at the right who is blocked.</summary>
public sealed class PopupChatBlocks : BaseFrame
{
    [Manager]
    public static PopupChatBlocks? instance;

    public static SceneObject Build() => Popup("PopupChatBlocks", new PopupChatBlocks(), "채팅 차단", 860,
        new SceneObject("Lists")
        {
            UiRect = new() { Size = new(812, 420) },
            Children =
            [
                Half(new ChatBlockUserPanel(), "최근 대화한 이용자", "차단할 이용자가 없습니다.").At(0, 0),
                Half(new ChatBlockedPanel(), "차단한 이용자", "차단한 이용자가 없습니다.").At(0, 0, Align.TopRight),
            ],
        });

    /// <summary>
    /// Writes the count label and the list's parent into the panel, which needs both before its
    /// first refresh.
    /// </summary>
    static SceneObject Half(ChatBlockRows panel, string title, string emptyText) => new("Half")
    {
        UiRect = new() { Size = new(398, 420) },
        Components = [panel],
        Children =
        [
            Text(title, 16, Palette.Second).In(UiRect.At(4, 4, 280, 24)),
            Text(out panel.textMaxChatBlockNum, 16, Palette.Value, Align.Right).In(UiRect.At(4, 4, 90, 24, Align.TopRight)),
            ListOf(out panel.itemParent, emptyText: emptyText, emptyIcon: "UI/tool-players", gap: 6).In(UiRect.Fill(new(0, 0, 36, 0))),
        ],
    };

    public override void OnCreate() => RefreshSetup();
}

/// <summary>Rows of players with one button each.</summary>
public abstract class ChatBlockRows : Component
{
    public Label textMaxChatBlockNum;
    public SceneObject itemParent;

    /// <summary>
    /// Name by user number, read anew at each use.
    /// </summary>
    protected static Dictionary<int, string> Blocked => User.instance.userInfo.chatBlockUsers;

    /// <summary>Action, field of its body, caption of the button, what the player reads afterwards, and the log when it fails.</summary>
    protected abstract (string Path, string Field, string Caption, string Done, string Failed) Deed { get; }
    /// <summary>
    /// Evaluated at each refresh, so it follows the current chat and block list.
    /// </summary>
    protected abstract IEnumerable<ChatBlockInfo> Rows { get; }
    protected abstract bool MayAct { get; }
    protected abstract void Act(ChatBlockInfo player);

    public override void OnCreate() => User.instance.eventChangeChatBlockUser += RefreshInfos;

    /// <summary>
    /// Changes that came while the popup was hidden were skipped by RefreshInfos and are caught up
    /// here.
    /// </summary>
    public override void OnEnable() => RefreshInfos();

    public void RefreshInfos()
    {
        if (!SceneObject.InPlay)
            return;

        textMaxChatBlockNum.Text = $"{Blocked.Count}/{GameConst.MaxChatBlockNum}";
        // Loops over a copy, so that removing children does not disturb the loop.
        foreach (var old in itemParent.Children.ToArray())
            old.Destroy();
        // The rows are rebuilt from nothing, which also renews whether each button may be pressed.
        foreach (var player in Rows.ToArray())
            itemParent.Children.Add(BuildRow(player));
    }

    SceneObject BuildRow(ChatBlockInfo player)
    {
        var row = new SceneObject("Player")
        {
            UiRect = new() { Size = new(370, 56) },
            Components = [new Image { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }],
            Children =
            [
                Text(out var name, 16).In(UiRect.At(14, 0, 220, 30, Align.Left)),
                Button(out var button, Deed.Caption, width: 104).At(8, 0, Align.Right),
            ],
        };
        (name.Rich, name.Text) = (false, player.userNickName ?? "");
        button.Clicked.Add(() => Ask(player, button));
        // Set once for each row; when the limit is reached, a refresh builds all the block buttons
        // switched off.
        button.Interactable = MayAct;
        return row;
    }

    void Ask(ChatBlockInfo player, Button button)
    {
        // Off until the answer, so that one press sends one request.
        button.Interactable = false;
        SocialRequest.Send(Deed.Path, new() { [Deed.Field] = player.blockUserIdx }, _ =>
        {
            // The local list changes only in the callback that takes the reply, not at the press.
            Act(player);
            AlertUI.instance?.ShowAlert($"{Deed.Done.LC()}\n[{GuildTexts.Plain(player.userNickName)}]");
        }, answered: () =>
        {
            // The row may have been destroyed by a refresh in the meantime, and its button with
            // it.
            if (button != null)
                button.Interactable = true;
        }, failure: Deed.Failed);
    }
}

/// <summary>Who has spoken lately and is not blocked yet.</summary>
public sealed class ChatBlockUserPanel : ChatBlockRows
{
    const int MostShown = 20;

    protected override (string, string, string, string, string) Deed => ("/chatBlockUser", "blockUserIdx", "차단", "차단 완료되었습니다.", "채팅 차단 실패.");
    /// <summary>
    /// At the limit nobody more can be blocked until someone is unblocked.
    /// </summary>
    protected override bool MayAct => Blocked.Count < GameConst.MaxChatBlockNum;
    /// <summary>
    /// Stores an empty name when the line had none.
    /// </summary>
    protected override void Act(ChatBlockInfo player) => User.instance.AddChatBlockUser(player.blockUserIdx, player.userNickName ?? "");

    /// <summary>
    /// Newest speaker first, from the normal channel only, without the player himself. AsEnumerable
    /// is needed because the list's own Reverse would turn the channel's lines round in place.
    /// Repeated names go before the limit is applied, so 20 means different names: lines by A, B,
    /// A, C give C, A, B.
    /// </summary>
    protected override IEnumerable<ChatBlockInfo> Rows => FirebaseManager.instance is not { } channels ? []
        : channels.chats[(int)ChatType.normal].AsEnumerable().Reverse()
            .Where(static line => line.userIdx != User.instance.userInfo.userIdx && !Blocked.ContainsKey(line.userIdx))
            .DistinctBy(static line => line.userNickName)
            .Take(MostShown)
            .Select(static line => new ChatBlockInfo(line.userNickName, line.userIdx));
}

/// <summary>
/// Lists the blocked players, each with a button that lifts the block.
/// </summary>
public sealed class ChatBlockedPanel : ChatBlockRows
{
    protected override (string, string, string, string, string) Deed => ("/chatUnblockUser", "unblockUserIdx", "차단 해제", "차단 해제되었습니다.", "채팅 차단 해제 실패.");
    /// <summary>
    /// Unblocking has no limit, so it works with a full list too.
    /// </summary>
    protected override bool MayAct => true;
    protected override void Act(ChatBlockInfo player) => User.instance.RemoveChatBlockUser(player.blockUserIdx);
    /// <summary>
    /// The dictionary holds the number as key and the name as value, while ChatBlockInfo takes the
    /// name first.
    /// </summary>
    protected override IEnumerable<ChatBlockInfo> Rows =>
        Blocked.Select(static player => new ChatBlockInfo(player.Value, player.Key));
}
