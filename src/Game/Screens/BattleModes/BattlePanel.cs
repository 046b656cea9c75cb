namespace Orvantis.Game;

/// <summary>The lobby of a battle mode with levels: what a level asks and pays, and what the hero takes along.</summary>
public sealed partial class BattlePanel : Component
{
    /// <summary>The battle modes; each has its place in the lists of the record, and its chapter is named like it.</summary>
    public enum Type { Arcade, Vr, Dungeon, Defense, Boss, Guild, Satellite, GuildDefense }

    const int WavePay = 10;

    public Type type;
    public Button buttonPrev, buttonNext, buttonStart;
    public Button? buttonComplete, buttonRanking;
    public PopupBattleSweep? popupBattleSweep;
    public PopupBattleStart? popupBattleStart;
    public PopupBattleRanking? popupRanking;
    public Label textNeedPower, textBattleNum, textLimitTime, textKillReward;

    /// <summary>A guild's defense keeps no record.</summary>
    public Label? textKillNum, textBestReward;
    public Label? textTicket, textMyRank, textRankRecord;
    public StagePicture picture;
    public BattleLoadout loadout;

    /// <summary>Stage that has to be cleared; 0 for none.</summary>
    public int needChapterNum;
    public ChapterLockPanel? chapterLockPanel;
    public int currentNum = 1;

    static User Player => User.instance;
    BattleMode Mode => BattleMode.Of(type);
    string ChosenLevel => $"current{type}Num";

    public override void OnCreate()
    {
        buttonPrev.Clicked.Add(OnClickPrev);
        buttonNext.Clicked.Add(OnClickNext);
        buttonStart.Clicked.Add(OnClickStart);
        buttonComplete?.Clicked.Add(OnClickComplete);
        buttonRanking?.Clicked.Add(OnClickRanking);
        popupBattleSweep?.eventComplteSweep.Add(OnCompleteSweep);
        if (Player == null)
            return;

        Player.eventAttendance += OnAttendance;
        Player.eventClearedChapter += SetChapterLock;
        Player.eventChangeAbilityFromCS += OnShow;
        Player.eventChangePatternFromCS += OnShow;
        Player.EventUpdateUserInfoInt += OnUpdateUserInfoInt;
        Player.eventChangeBattleInfosFromCS += OnChangeBattleInfos;
        ShowTickets();
    }

    public override void OnEnable() => OnShow();

    public override void OnDisable()
    {
        if (chapterLockPanel != null)
            chapterLockPanel.SetVisible(false, "");
    }

    /// <summary>Chooses a level, as far as the player has come; 0 leaves it.</summary>
    public void GotoNum(int battleNum)
    {
        if (battleNum > 0)
            currentNum = type == Type.GuildDefense ? 1 : Math.Min(Mode.BestNum + 1, battleNum);
        RefreshInfo();
    }

    /// <summary>Turns to the level that was chosen last, or to the next one after a victory.</summary>
    void OnShow()
    {
        if (!InPlay || Player is not { started: true })
            return;

        var farthest = Mode.BestNum + 1;
        currentNum = type == Type.GuildDefense ? farthest : Preferences.GetInt(ChosenLevel, 1);
        if (currentNum > farthest)
            Preferences.Set(ChosenLevel, currentNum = farthest);
        loadout.RefreshScrollAbilityOrPattern();
        RefreshInfo();
        SetChapterLock();
    }

    public void RefreshInfo()
    {
        if (type == Type.Defense)
            AskRank();
        textBattleNum.Text = LocalizeString.Format("{0}단계".LC(), currentNum.ToStringLC("N0"));
        (buttonPrev.Interactable, buttonNext.Interactable) = (currentNum > 1, Mode.BestNum >= currentNum);

        var need = NeedPower(currentNum);
        textNeedPower.Text = LocalizeString.Format((need > HeroPower
            ? "<color=#3fc6f7>입장 가능 전투력 :</color><color=#ff2a2a> {0}</color>"
            : "<color=#3fc6f7>입장 가능 전투력 :</color><color=#acff2a> {0}</color>").LC(), NumberHelper.GetNumString(need));
        textLimitTime.Text = type switch
        {
            Type.Arcade => Seconds(GameConst.BattleArcadeTime),
            Type.Vr => Seconds(GameConst.BattleVrTime),
            Type.Dungeon => Seconds(GameConst.BattleDungeonTime),
            _ => LocalizeString.Format("{0}웨이브".LC(), GameConst.BattleDefenseMaxWave),
        };
        if (textKillNum != null)
            textKillNum.Text = LocalizeString.Format((type == Type.Defense ? "{0}웨이브" : "{0}마리").LC(),
                (Player.BattleInfosOf(type.ToString())?.ElementAtOrDefault(currentNum - 1)?.killNum ?? 0).ToStringLC("N0"));
        textKillReward.Text = RewardOf(currentNum).ToStringLC("N0");
        if (textBestReward != null)
            textBestReward.Text = Player.GetBattleBestReward(type.ToString()).ToString(LocalizeString.Culture);
        picture.Show(ChapterCsvData.dict[type.ToString()].chapter, type is Type.Arcade or Type.Vr ? Mode.Faces
            : string.Join(' ', Enumerable.Range(0, 4).Select(wave => GetMonsterTemplateName(currentNum + (type == Type.Dungeon ? wave : 0), wave)).Distinct().Take(3)));
        loadout.RefreshInfo();
    }

    public void SetChapterLock()
    {
        if (chapterLockPanel != null && InPlay)
            chapterLockPanel.SetVisible(ChapterLock.IsClosed(needChapterNum), ChapterLock.TextOf(needChapterNum));
    }

    public void OnClickPrev() => Choose(Math.Max(1, currentNum - 1));
    public void OnClickNext() => Choose(currentNum + 1);

    void Choose(int level)
    {
        Preferences.Set(ChosenLevel, currentNum = level);
        RefreshInfo();
    }

    void OnAttendance()
    {
        if (InPlay)
            RefreshInfo();
    }

    void OnCompleteSweep(Type swept)
    {
        if (swept == type)
            RefreshInfo();
    }

    void OnChangeBattleInfos(string list)
    {
        if (list == $"my{type}s")
            OnShow();
    }

    void OnUpdateUserInfoInt(string key, int value)
    {
        if (key == Mode.Num)
            OnShow();
        if (key == Mode.Ticket)
            ShowTickets();
    }

    void ShowTickets()
    {
        if (textTicket != null)
            textTicket.Text = $"{Mode.Tickets}/{GameConst.GuildDefenseMaxTicket}";
    }

    /// <summary>For one kill, or one wave.</summary>
    int RewardOf(int level) => type switch
    {
        Type.GuildDefense => LevelManager.Instance.GetGuildDefenseReward(level),
        Type.Defense => WavePay * Player.GetBattleMonsterReward(level, Mode.DropUp),
        _ => Player.GetBattleMonsterReward(level, Mode.DropUp),
    };

    internal static string Seconds(float time) => LocalizeString.Format("{0}초".LC(), time.ToStringLC("0.##"));
}
