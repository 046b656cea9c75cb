/*
 * Holds the state of one quest row and keeps it in step with the player's progress. SetQuest binds
 * the quest; from then on events of Player lead to RefreshText, which reads level and count, marks
 * the texts for writing and works out at once whether something can be claimed. The texts follow
 * in OnLateFrame, so several changes in a frame cost one write. QuestPanel drives the rows and
 * listens to their notices, while the claiming and the wording live in the other parts of this
 * class.
 */
using Type = Orvantis.Game.QuestCsvData.Type;

namespace Orvantis.Game;

/// <summary>A row of a quest list: how far the quest is, what it pays, and the way to its work.</summary>
public partial class QuestItem : Component
{
    const float StillTime = 0.2f, BarTime = 0.3f, Dimmed = 0.3f;

    public Button buttonGet;
    public Button? buttonGoto;
    public Label? buttonGetTextTitle, buttonGetTextConfirm, buttonGotoText;
    public Item rewardItem;
    public Label textProgress;
    public Label? textTitle;
    public Label textDesc;
    public Label? textGet;
    public Image progressBar;
    public NoticeChild? noticeChild;

    /// <summary>Keeps the place of a button, so that states and gauges of all rows stand below each other.</summary>
    public SceneObject? noAction;

    /// <summary>None for a main quest line that is finished.</summary>
    public QuestCsvData? csvData;
    public int currentCount, currentLevel;

    /// <summary>Taken off every target.</summary>
    public int offCountForDailyComplete;

    /// <summary>A reward can be taken; or once more, for an advertisement.</summary>
    public bool _isNotice, _isAdNotice, _buttonGet_Interactable;
    public readonly EngineEvent<QuestItem> eventChangeButtonInteractable = new();
    public readonly EngineEvent<bool> eventChangeNotice = new();
    public readonly EngineEvent eventGetReward = new();

    /// <summary>
    /// addEvent and addEventTool guard against subscribing twice; showed allows the gauge to glide,
    /// and starts over each time the row is enabled.
    /// </summary>
    bool addEvent, addEventTool, _reserveRefreshText, showed;
    float showedThresholdTime;

    protected static User Player => User.instance;

    public override void OnCreate()
    {
        buttonGet.Clicked.Add(OnClickGet);
        buttonGet.SceneObject.Add(new SimpleUIButton());
        buttonGoto?.Clicked.Add(OnClickGoto);
        Listen();
    }

    public override void OnEnable()
    {
        (showed, showedThresholdTime) = (false, StillTime);
        Shine();
    }

    public override void OnDisable()
    {
        (showed, showedThresholdTime) = (false, 0);
        Shine(false);
    }

    /// <summary>However often it changed in this frame, it is written once.</summary>
    public override void OnLateFrame()
    {
        if (_reserveRefreshText)
        {
            _reserveRefreshText = false;
            _RefreshText();
        }
        // Runs after the texts, so a gauge written in the frame where the time runs out still
        // jumps to its value.
        if (showedThresholdTime > 0 && (showedThresholdTime -= Clock.RealDelta) <= 0)
            showed = true;
    }

    public virtual void SetQuest(QuestCsvData? csvData)
    {
        this.csvData = csvData;
        // Titles pay with the title itself and not with an item, so their cell gets null, as does
        // a row without a quest.
        rewardItem.SetReward(csvData is { type: not Type.title } ? csvData.reward : null, "");
        RefreshText();
        Listen();
        // Only a main quest passes, or a null one, which stands for the finished main line; both
        // must hear when mainQuestIdx is changed.
        if (addEventTool || csvData is { type: not Type.main })
            return;

        addEventTool = true;
        Player.EventUpdateUserInfoInt += OnChangeMainQuestIdxByTool;
    }

    public void RefreshText()
    {
        // Progress is read before the notice is worked out, because RefreshNotice compares the
        // fields and does not read Player's progress for them.
        ReadProgress();
        _reserveRefreshText = true;
        RefreshNotice();
    }

    /// <summary>
    /// Shows the given numbers as they are: neither Player's progress is read nor the notice flags
    /// and buttons refreshed.
    /// </summary>
    public void RefreshText(int level, int currentCount) => (currentLevel, this.currentCount, _reserveRefreshText) = (level, currentCount, true);

    /// <summary>
    /// With a count of 8 and 2 quests still locked, the target is 6. Without a quest it is 0.
    /// </summary>
    public int GetTargetCount(int nextLevel) => csvData is null ? 0 : csvData.GetCount(nextLevel) - offCountForDailyComplete;

    public void SetOffCount(int value)
    {
        offCountForDailyComplete = value;
        RefreshText();
    }

    public void SubtractOffCount(int value) => SetOffCount(offCountForDailyComplete - value);

    public void OnChangeMyQuest(Type type, int typeIdx)
    {
        // Battle pass rows also follow any missionPass change, whatever its index; other rows
        // react only to their own type and index.
        if (csvData is not null && (type == csvData.type && typeIdx == csvData.typeIdx || type == Type.missionPass && csvData.type == Type.battlePass))
            RefreshText();
    }

    public void OnChangeMainQuestIdxByTool(string key, int value)
    {
        if (key == "mainQuestIdx")
            RefreshText();
    }

    public void RefreshNotice()
    {
        // A completed pass switches off every claim and dims the button's words, and returns
        // before either change event is raised.
        if (IsPassComplete)
        {
            _isNotice = _isAdNotice = _buttonGet_Interactable = buttonGet.Interactable = false;
            Dim(buttonGetTextTitle, true);
            Dim(buttonGetTextConfirm, true);
            noticeChild?.SetNotice(false);
            buttonGoto?.SceneObject.Active = false; // nothing is left to do there
            noAction?.Active = !buttonGet.SceneObject.Active;
            return;
        }

        // The old values are kept so that the events below report changes only: one whenever the
        // button goes live or dead, the other only when a reward newly appears.
        var (wasNotice, wasLive) = (_isNotice, _buttonGet_Interactable);
        var isReached = csvData is not null && currentCount >= GetTargetCount(NextLevel);
        // With maxLevel 1, level 0 makes NextLevel 1 and allows the normal reward. Level 1 leaves
        // NextLevel at 1, which allows a daily's extra one. At level 2 neither condition holds.
        _isNotice = isReached && currentLevel < NextLevel && IsOpen(csvData!);
        _isAdNotice = isReached && currentLevel == NextLevel && csvData!.type == Type.daily;
        _buttonGet_Interactable = _isNotice || _isAdNotice;
        DressButtons();
        noticeChild?.SetNotice(_buttonGet_Interactable);
        if (_buttonGet_Interactable != wasLive)
            eventChangeButtonInteractable.Raise(this);
        if (_isNotice && !wasNotice)
            eventChangeNotice.Raise(true);
    }

    /// <summary>Stays at the last level of a quest that has one.</summary>
    protected int NextLevel => csvData is { maxLevel: >= 1 } ? Math.Min(csvData.maxLevel, currentLevel + 1) : currentLevel + 1;

    protected bool IsPassComplete => csvData is { type: Type.battlePass } && Player.IsCompleteBattlePass(csvData.needEvent);

    /// <summary>
    /// Without a record of the hundred days, the first day is assumed.
    /// </summary>
    static int DaysOfHundred => Player.GetQuestInfo("hundredDay")?.count ?? 1;

    static bool IsOpen(QuestCsvData quest) =>
        (quest.needEvent == ServerEvent.Type.none || Player.IsServerEvent(quest.needEvent))
        && (quest.needRewardDay < 1 || DaysOfHundred >= quest.needRewardDay);

    void Listen()
    {
        // OnCreate and SetQuest both come here, in either order; a second subscription would make
        // each change refresh the row twice.
        if (addEvent)
            return;

        addEvent = true;
        Player.EventChangeMyQuest += OnChangeMyQuest;
        Player.eventChangeServerEvent += RefreshNotice; // ways open and close with the events
    }

    void ReadProgress()
    {
        // A quest without a record yet starts at level 0 with count 0.
        var progress = csvData is null ? null : Player.GetQuestInfo(csvData.uniqueIdStr);
        (currentLevel, currentCount) = (progress?.level ?? 0, progress?.count ?? 0);
    }

    void DressButtons()
    {
        var isLive = _buttonGet_Interactable;
        Dim(buttonGetTextTitle, false);
        Dim(buttonGetTextConfirm, false);
        // Without a separate goto button this one has to stay clickable, because OnClickGet then
        // also leads to the quest's work.
        buttonGet.Interactable = isLive || buttonGoto is null;
        if (buttonGoto is not null)
        {
            // One of the three is active at a time: claim, goto, or the blank that holds their
            // place.
            buttonGet.SceneObject.Active = isLive;
            buttonGoto.SceneObject.Active = buttonGoto.Interactable = !isLive && csvData is not null && currentLevel < NextLevel && QuestWay.Leads(csvData);
            noAction?.Active = !isLive && !buttonGoto.SceneObject.Active;
        }
        if (buttonGet.Get<ButtonLook>() is { } look)
            look.Kind = _isAdNotice ? ButtonKind.Ad : ButtonKind.Aim;
    }

    static void Dim(Label? label, bool on)
    {
        if (label != null)
            label.Color = label.Color with { A = on ? Dimmed : 1 };
    }
}
