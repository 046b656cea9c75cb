namespace Orvantis.Game;

/// <summary>The newest line of the chosen channel, while the chat window is closed.</summary>
public sealed class ChatSimpleFrame : Component
{
    public Label textChatType, simpleText;
    public ChatType chatType;

    public override void OnCreate()
    {
        if (FirebaseManager.instance is { } channels)
            channels.eventChangeChats += OnChangeChats;
        User.instance.eventChangeChatBlockUser += RefreshChat;
        RefreshTabs();
    }

    public override void OnEnable() => RefreshChat();

    public void RefreshTabs()
    {
        chatType = ChatFrame.Chosen;
        textChatType.Text = (chatType switch { ChatType.normal => "일반", ChatType.system => "시스템", ChatType.guild => "길드", _ => "전체" }).LC();
    }

    public void RefreshChat()
    {
        if (FirebaseManager.instance is { } channels)
            OnChangeChats(chatType, channels.chats[(int)chatType]);
    }

    void OnChangeChats(ChatType channel, List<Chat> chats)
    {
        if (!SceneObject.InPlay || channel != chatType)
            return;

        simpleText.Text = chats.FindLast(ChatFrame.IsHeard) is { } newest ? ChatFrame.ChatToString(newest).TrimEnd('\n') : "";
        Shorten();
    }

    /// <summary>What does not fit ends in dots; a colour at the end stays whole.</summary>
    void Shorten()
    {
        var text = simpleText.Text;
        if (text is not [.., not '>'] || Fits())
            return;

        var (fits, tooLong) = (text.LastIndexOf('>') + 1, text.Length);
        while (tooLong - fits > 1)
        {
            var middle = (fits + tooLong) / 2;
            Cut(middle);
            (fits, tooLong) = Fits() ? (middle, tooLong) : (fits, middle);
        }
        Cut(fits);

        bool Fits() => simpleText.PreferredSize.X <= simpleText.SceneObject.UiRect!.Size.X;
        void Cut(int letters) => simpleText.Text = text[..(letters > 0 && char.IsHighSurrogate(text[letters - 1]) ? letters - 1 : letters)].TrimEnd() + "…";
    }
}

/// <summary>Leads from the newest line to the whole window, to no chat, and back; the loot stands above what is shown.</summary>
public sealed class ChatButton : Component
{
    const int Ticker = 0, Window = 1, States = 3;

    // Where the loot stands, from the lower edge of the screen.
    const float OverWindow = 386, OverTools = 48, OverTicker = 92;

    [Manager]
    public static ChatButton? instance;

    public Button buttonChat;
    public SceneObject chatFrame, chatSimpleFrame, loot;
    public int toggleIdx;

    public override void OnCreate() => buttonChat.Clicked.Add(OnClickChat);

    public void OnClickChat() => Show((toggleIdx + 1) % States);

    /// <summary>By the back key; tells whether it was open.</summary>
    public bool CloseWindow()
    {
        if (toggleIdx != Window)
            return false;

        Show(Ticker);
        return true;
    }

    void Show(int state)
    {
        toggleIdx = state;
        chatFrame.Active = state == Window;
        chatSimpleFrame.Active = state == Ticker;
        var (sound, foot) = state switch
        {
            Window => (AudioClips.Instance?.popupUI, OverWindow),
            Ticker => (AudioClips.Instance?.costumeSelectSound, OverTicker),
            _ => (AudioClips.Instance?.closeSound, OverTools),
        };
        AudioClips.PlayForUI(sound);
        loot.UiRect!.AnchoredPosition = loot.UiRect.AnchoredPosition with { Y = foot };
        loot.Need<CombatRewardPanel>().SetOverChat(state == Window);
        Scene.First<CombatBuffPanel>()?.MakeRoom(state == Window);
    }
}
