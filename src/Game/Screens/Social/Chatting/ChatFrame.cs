/*
 * Shows one chat channel and sends what the player types. The chosen tab lives in the preferences:
 * OnClickTab stores it, and RefreshTabs reads it back, restyles the window and redraws the lines.
 * New lines arrive through eventChangeChats, and OnChangeChats rebuilds the whole text from the
 * channel's list. Sending goes from Refusal to the server and then to TakeAnswer, which puts an
 * accepted line into the channel.
 */
using System.Globalization;
using System.Text;

namespace Orvantis.Game;

/// <summary>The chat window: the last lines of one channel, and a field to write in.</summary>
public sealed partial class ChatFrame : Component
{
    const string Preference = "__chatType__";
    /// <summary>
    /// At most four accepted lines within CHAT_LIMIT_TIME seconds; a longer message is cut to
    /// LongestLine characters.
    /// </summary>
    const int CHAT_LIMIT_COUNT = 4, LongestLine = 70, FirstChapterToClear = 11100;
    const float CHAT_LIMIT_TIME = 10;
    /// <summary>
    /// Distances from the top edge to the lines, the larger one leaving space for the rolling
    /// notice; HigherTab lifts the label of the chosen tab.
    /// </summary>
    const float LinesBelowTabs = 46, LinesBelowNotice = 74, HigherTab = 3;

    public TextField inputField;
    public Label textArea;
    public Button buttonSend, buttonBlocks;

    /// <summary>One for each channel.</summary>
    public Button[] buttonTabs;
    public Sprite? spriteSelected, spriteUnselected;
    public ChatSimpleFrame chatSimpleFrame;
    public ScrollView scrollRect;

    /// <summary>What the operators announce crosses above the lines of the system channel.</summary>
    public SceneObject rollingNotice;
    public SceneObject nothingSaid;
    public ChatType chatType;

    /// <summary>Seconds for which each of the last lines still counts.</summary>
    readonly List<float> remainChatTimes = [];
    /// <summary>
    /// Reused for each redraw, so it has to be cleared first.
    /// </summary>
    readonly StringBuilder sb = new();

    static FirebaseManager? Channels => FirebaseManager.instance;

    /// <summary>The channel that was chosen last, on this device.</summary>
    public static ChatType Chosen => Enum.TryParse<ChatType>(Preferences.GetText(Preference), out var type) ? type : ChatType.all;

    public override void OnCreate()
    {
        buttonSend.Clicked.Add(OnClickSend);
        buttonBlocks.Clicked.Add(static () => PopupChatBlocks.instance?.SetOn());
        inputField.Presses(buttonSend);
        inputField.KeepPlain();
        for (var i = 0; i < buttonTabs.Length; i++)
        {
            // A copy for each tab: the handlers would otherwise share the loop variable and see
            // its final value. Tabs must stand in the order of ChatType.
            var type = (ChatType)i;
            buttonTabs[i].Clicked.Add(() => OnClickTab(type));
        }
        if (Channels is { } channels)
            channels.eventChangeChats += OnChangeChats;
        // Blocking or unblocking a player changes which old lines may be shown, so the text is
        // rebuilt.
        User.instance.eventChangeChatBlockUser += RefreshChat;
    }

    public override void OnStart() => RefreshTabs();
    public override void OnEnable() => RefreshChat();

    public override void OnFrame()
    {
        // Backwards, because RemoveAt shifts the later entries down and a forward loop would skip
        // one.
        for (var i = remainChatTimes.Count - 1; i >= 0; i--)
            if ((remainChatTimes[i] -= Clock.RealDelta) < 0)
                remainChatTimes.RemoveAt(i);
    }

    /// <summary>
    /// A number outside the enum opens the channel for all.
    /// </summary>
    public void OnClickTab(int idx) => OnClickTab(Enum.IsDefined((ChatType)idx) ? (ChatType)idx : ChatType.all);

    public void OnClickTab(ChatType type)
    {
        if (type == chatType)
            return;
        // Checked before the choice is stored, so a refused tab changes nothing.
        if (type == ChatType.guild && User.instance.guildInfo is null)
        {
            AlertUI.instance?.ShowAlert("먼저 길드에 가입해야 합니다.".LC());
            return;
        }
        // Stored first, since RefreshTabs takes the channel from the preferences and not from an
        // argument.
        Preferences.Set(Preference, type.ToString());
        RefreshTabs();
    }

    public void RefreshTabs()
    {
        chatType = Chosen;
        for (var i = 0; i < buttonTabs.Length; i++)
        {
            // Expects the label to be the first child of the tab's button.
            var (isOn, name) = (i == (int)chatType, buttonTabs[i].SceneObject.Children[0].Need<Label>());
            buttonTabs[i].Need<Image>().Sprite = isOn ? spriteSelected : spriteUnselected;
            name.Color = isOn ? Palette.OnYellow : Palette.Second;
            Widgets.Ink(name, !isOn);
            name.SceneObject.UiRect!.AnchoredPosition = new(name.SceneObject.UiRect.AnchoredPosition.X, isOn ? HigherTab : 0);
        }
        rollingNotice.Active = chatType == ChatType.system;
        var place = scrollRect.SceneObject.UiRect!;
        // The top offset is negative because it reaches down from the upper edge: -74 on the
        // system channel, -46 on the others.
        place.OffsetMax = place.OffsetMax with { Y = rollingNotice.Active ? -LinesBelowNotice : -LinesBelowTabs };
        // The closed view reads the same stored choice and has to follow it.
        chatSimpleFrame.RefreshTabs();
        RefreshChat();
    }

    public void RefreshChat()
    {
        if (Channels is { } channels)
            OnChangeChats(chatType, channels.chats[(int)chatType]);
    }

    public bool IsInputFieldFocused() => inputField.IsFocused;

    void OnChangeChats(ChatType channel, List<Chat> chats)
    {
        // A hidden window skips the work and catches up in OnEnable; news of other channels is
        // dropped here and drawn when their tab is opened.
        if (!SceneObject.InPlay || channel != chatType)
            return;

        sb.Clear();
        // Blocked players are filtered out before the last lines are taken, so their lines do not
        // use up the limit.
        foreach (var line in chats.Where(IsHeard).TakeLast(FirebaseManager.CHAT_SHOW_LIMIT))
            sb.Append(ChatToString(line));
        // Each line brings its own line break; only the one at the end is removed.
        textArea.Text = sb.ToString().TrimEnd('\n');
        nothingSaid.Active = sb.Length == 0;
        this.DONextFrame(() => scrollRect.ScrollPosition = Vector2.Zero);
    }

    /// <summary>Not from a player who is blocked.</summary>
    internal static bool IsHeard(Chat line) => User.instance.userInfo.chatBlockUsers?.ContainsKey(line.userIdx) != true;

    public void OnClickSend()
    {
        var typed = inputField.Text;
        if (Refusal(typed) is { } refusal)
        {
            AlertUI.instance?.ShowAlert(refusal);
            return;
        }

        AudioClips.PlayForUI(AudioClips.Instance?.costumeSelectSound);
        // Reads as (guild tab and no guild) or system tab. The guild case is asked again because
        // the stored tab may be the guild's while the player has none.
        if (chatType == ChatType.guild && User.instance.guildInfo is null || chatType == ChatType.system)
        {
            AlertUI.instance?.ShowAlert((chatType == ChatType.guild ? "먼저 길드에 가입해야 합니다." : "시스템탭에서는 채팅을 보낼 수 없습니다.").LC());
            return;
        }

        var channel = chatType; // another tab may be open when the answer comes
        // Off while the request runs, so a second press does not send the line twice; Finally
        // turns it on after an answer or an error.
        buttonSend.SetInteractableExt(false);
        var body = new JSONObject { ["chatType"] = (int)channel, ["message"] = typed.Length > LongestLine ? typed[..LongestLine] : typed };
        HttpNetworkManager.instance.ReqInfo("/chat", body)?.Then(reply => TakeAnswer(reply, channel)).Catch(error =>
        {
            zv.traceError(error.ToString());
            User.Note("게임오류", "/chat", "예외", error.ToString());
        }).Finally(() => buttonSend.SetInteractableExt(true));
    }

    /// <summary>
    /// Null means the line may go out. The first reason that applies wins: chapter not cleared,
    /// nothing but blanks, then too many lines. After four accepted lines in ten seconds, the next
    /// must wait until the oldest runs out.
    /// </summary>
    string? Refusal(string typed) =>
        User.instance.userInfo.clearedChapterNum < FirstChapterToClear
            ? string.Format("먼저 {0}을 클리어해야 합니다.".LC(), ChapterCsvData.chapterNumDict.GetValueOrDefault(FirstChapterToClear)?.name)
        : typed.Trim().Length == 0 ? "내용을 입력해주세요.".LC()
        : remainChatTimes.Count >= CHAT_LIMIT_COUNT ? "짧은 시간에 너무 많은 채팅을 보내려 하였습니다.\n잠시후 다시 시도해주세요.".LC()
        : null;

    /// <summary>The server has looked at the line; only then it goes into the channel.</summary>
    void TakeAnswer(JSONObject reply, ChatType channel)
    {
        // Cleared on a refusal too; a failed request does not come here and leaves the text in the
        // field.
        inputField.Text = "";
        if (!reply.GetFieldBool("success"))
        {
            TellRefusal(reply);
            return;
        }

        var (player, record) = (User.instance, User.instance.userInfo);
        // Uses the message as the server returned it, not as it was typed; a missing rank becomes
        // -1.
        var line = new Chat(reply.GetFieldInt("myRank", -1), record.userNickName ?? "",
            player.GetGuildName(), player.GetGuildMarkIdx(), reply.GetFieldString("message"), record.userIdx);
        // Goes by the channel remembered when sending, since chatType may have changed meanwhile.
        if (channel == ChatType.guild)
            Channels?.SendGuildMessage(line.myRank, line.userNickName, line.guildName, line.guildMarkIdx, line.message, line.userIdx, record.guildIdx);
        else
            Channels?.SendChat(line.myRank, line.userNickName, line.guildName, line.guildMarkIdx, line.message, line.userIdx);
        // Only accepted lines count towards the limit.
        remainChatTimes.Add(CHAT_LIMIT_TIME);
        LevelManager.Instance?.curPlayer?.ShowSpeechBubble(line, (int)channel);
    }

    static void TellRefusal(JSONObject reply)
    {
        var reason = reply.GetFieldString("failReason");
        // A block is also noted in the player's record and told with its end in local time, or as
        // unlimited when the reply has no date. Other reasons are shown as they came.
        if (reason == "chatBlock")
        {
            User.instance.userInfo.chatBlock = 1;
            var until = reply.GetFieldDate("untilBlock")?.ToLocalTime()
                .ToString("yyyy-MM-dd HH:mm:ss", CultureInfo.InvariantCulture) ?? "무기한".LC();
            reason = string.Format("채팅이 블럭되었습니다.\n~{0}".LC(), until);
        }
        AlertUI.instance?.ShowAlert(reason);
    }
}
