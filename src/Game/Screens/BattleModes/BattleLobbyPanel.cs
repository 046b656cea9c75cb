namespace Orvantis.Game;

/// <summary>What the lobbies of all battle modes have in common: the news that they hear, and the cover until a stage is cleared.</summary>
public abstract class BattleLobbyPanel : Component
{
    public Button buttonStart;
    public Button? buttonComplete;
    public PopupBattleSweep? popupBattleSweep;
    public StagePicture picture;
    public BattleLoadout loadout;
    public Label? textTicket;

    /// <summary>Stage that has to be cleared; 0 for none.</summary>
    public int needChapterNum;
    public ChapterLockPanel? chapterLockPanel;

    protected static User Player => User.instance;
    protected abstract BattlePanel.Type ModeType { get; }
    protected abstract int MaxTickets { get; }
    private protected BattleMode Mode => BattleMode.Of(ModeType);

    public override void OnCreate()
    {
        buttonStart.Clicked.Add(OnClickStart);
        buttonComplete?.Clicked.Add(OnClickComplete);
        popupBattleSweep?.eventComplteSweep.Add(OnCompleteSweep);
        Player.eventAttendance += OnAttendance;
        Player.eventClearedChapter += SetChapterLock;
        Player.eventChangeAbilityFromCS += OnShow;
        Player.eventChangePatternFromCS += OnShow;
        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        ShowTickets();
    }

    public override void OnEnable() => OnShow();

    public override void OnDisable()
    {
        if (chapterLockPanel != null)
            chapterLockPanel.SetVisible(false, "");
    }

    public abstract void OnClickStart();
    public abstract void OnClickComplete();
    public abstract void RefreshInfo();

    // What its choice of abilities and patterns can do.
    public void OnClickAbility(int page) => loadout.OnClickAbility(page);
    public void OnClickPattern(int page) => loadout.OnClickPattern(page);
    public void OnClickChangeAP() => loadout.OnClickChangeAP();
    public void SetSelectedAbilityOrPattern() => loadout.SetSelectedAbilityOrPattern();
    public void RefreshScrollAbilityOrPattern() => loadout.RefreshScrollAbilityOrPattern();

    /// <summary>What a lobby sets before it shows itself.</summary>
    protected abstract void Prepare();

    /// <summary>The lobby has come into sight, or what it shows has changed.</summary>
    protected void OnShow()
    {
        if (!InPlay || Player is not { started: true })
            return;

        Prepare();
        loadout.RefreshScrollAbilityOrPattern();
        RefreshInfo();
        SetChapterLock();
    }

    public void SetChapterLock()
    {
        if (chapterLockPanel != null && InPlay)
            chapterLockPanel.SetVisible(ChapterLock.IsClosed(needChapterNum), ChapterLock.TextOf(needChapterNum));
    }

    protected virtual void OnUpdateUserInfoInt(string key, int value)
    {
        if (key == Mode.Ticket)
            ShowTickets();
    }

    void OnAttendance()
    {
        if (InPlay)
            RefreshInfo();
    }

    void OnCompleteSweep(BattlePanel.Type swept)
    {
        if (swept == ModeType)
            RefreshInfo();
    }

    void ShowTickets()
    {
        if (textTicket != null)
            textTicket.Text = $"{Mode.Tickets}/{MaxTickets}";
    }
}
