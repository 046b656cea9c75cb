namespace Orvantis.Game;

/// <summary>The lobby of a race for damage: the world boss, or the boss of a guild battle.</summary>
public sealed partial class BattleBossPanel : Component
{
    public enum Type { Boss, Guild }

    /// <summary>First member and key of the guild's room, once its battle starts.</summary>
    public static string guildBattleRoomKey = "";

    /// <summary>The others wait no longer.</summary>
    public static bool roomStarted;

    public Type type;
    public Button buttonStart, buttonRanking;
    public Button? buttonComplete;
    public PopupBattleSweep? popupBattleSweep;
    public PopupBattleStart popupBattleStart;
    public PopupBattleRanking popupRanking;
    public Label textMyRank, textLimitTime, textTodayDamage, textBestDamage, textBestReward;
    public StagePicture picture;
    public BattleLoadout loadout;

    public Label? textTicket;

    /// <summary>Stage that has to be cleared; 0 for none.</summary>
    public int needChapterNum;
    public ChapterLockPanel? chapterLockPanel;

    static User Player => User.instance;
    (double Today, double Best) Damage => type == Type.Boss
        ? (Player.userInfo.bossTodayDamage, Player.userInfo.bossBestDamage)
        : (Player.userInfo.guildWeekDamage, Player.userInfo.guildBestDamage);

    public BattlePanel.Type GetBattlePanelType() => type == Type.Boss ? BattlePanel.Type.Boss : BattlePanel.Type.Guild;

    public override void OnCreate()
    {
        buttonStart.Clicked.Add(OnClickStart);
        buttonRanking.Clicked.Add(OnClickRanking);
        buttonComplete?.Clicked.Add(OnClickComplete);
        popupBattleSweep?.eventComplteSweep.Add(OnCompleteSweep);
        if (Player == null)
            return;

        Player.eventAttendance += OnAttendance;
        Player.eventClearedChapter += SetChapterLock;
        Player.eventChangeAbilityFromCS += OnShow;
        Player.eventChangePatternFromCS += OnShow;
        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        Player.EventUpdateUserInfoDouble += OnUpdateUserInfoDouble;
        FindWaysOut();
        ShowTickets();
    }

    public override void OnEnable()
    {
        OnShow();
        if (type == Type.Guild)
            EnterWaitingRoom();
    }

    public override void OnDisable()
    {
        if (chapterLockPanel != null)
            chapterLockPanel.SetVisible(false, "");
        if (type == Type.Guild)
            LeaveWaitingRoom();
    }

    void OnShow()
    {
        if (!InPlay || Player is not { started: true })
            return;

        loadout.RefreshScrollAbilityOrPattern();
        RefreshInfo();
        SetChapterLock();
        roomStarted = false;
    }

    public void RefreshInfo()
    {
        var (today, best) = Damage;
        if (today > 0)
            RankingLook.Ask("/bossMyRank", new JSONObject { ["type"] = type.ToString() }, ShowRank);
        else
            textMyRank.Text = "미등록".LC();
        textLimitTime.Text = BattlePanel.Seconds(type == Type.Boss ? GameConst.BattleBossTime : GameConst.BattleGuildTime);
        (textTodayDamage.Text, textBestDamage.Text) = (NumberHelper.GetNumString(today), NumberHelper.GetNumString(best));
        textBestReward.Text = Player.GetBattleBestReward(type.ToString()).ToString(LocalizeString.Culture);
        picture.Show(ChapterCsvData.dict[type.ToString()].chapter, BattleMode.Of(GetBattlePanelType()).Faces);
        loadout.RefreshInfo();
    }

    void ShowRank(JSONObject reply)
    {
        if (reply.ContainsKey("myRank"))
            textMyRank.Text = reply.GetFieldInt("myRank") is >= 1 and var rank && Damage.Today > 0 ? LocalizeString.Format("{0}위".LC(), rank) : "미등록".LC();
    }

    public void SetChapterLock()
    {
        if (chapterLockPanel != null && InPlay)
            chapterLockPanel.SetVisible(ChapterLock.IsClosed(needChapterNum), ChapterLock.TextOf(needChapterNum));
    }

    public void OnClickStart()
    {
        if (!BattleMode.IsDoorOpen())
            return;

        if (type == Type.Guild)
            AskForSeat();
        else
            popupBattleStart.SetOn(false);
    }

    public void OnClickComplete()
    {
        if (Damage.Best > 0)
            popupBattleSweep?.SetType(GetBattlePanelType());
        else
            AlertUI.instance?.ShowAlert("최소 한 번이상 보스에게 피해를 입혀야 소탕할 수 있습니다.".LC());
    }

    public void OnClickRanking() => popupRanking.SetOn(false);

    void OnAttendance()
    {
        if (InPlay)
            RefreshInfo();
    }

    void OnCompleteSweep(BattlePanel.Type swept)
    {
        if (swept == GetBattlePanelType())
            RefreshInfo();
    }

    void OnUpdateUserInfoInt(string key, int value)
    {
        if (key is "bossBestReward" or "bossDayCount")
            OnShow();
        if (key == "guildBattleTicket")
            ShowTickets();
    }

    void OnUpdateUserInfoDouble(string key, double value)
    {
        if (key is "bossTodayDamage" or "bossBestDamage")
            OnShow();
    }
}
