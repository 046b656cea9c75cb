namespace Orvantis.Game;

/// <summary>Leads a new player through his main quests: it darkens the screen around the next control to press.</summary>
public sealed partial class GuideManager : Component
{
    [Manager]
    public static GuideManager instance = null!;

    /// <summary>The side menu's button, which shows targets.</summary>
    public Button menuButton;

    /// <summary>On during the battle of a mode, in which every lesson waits.</summary>
    public SceneObject? objectForBattleCheck;

    /// <summary>One for a quest; without any the player finds his own way.</summary>
    public GuideComponent[] guideComponents = [];
    public List<QuestCsvData>? csvDataList;
    public int mainQuestIdx = -1;
    public QuestCsvData? currentCsvData;
    public GuideComponent? currentGuide;

    /// <summary>The hero is on his way to another map.</summary>
    public bool ingTeleport;

    bool _started;

    public override void OnFrame()
    {
        if (!_started && Initializer.Instance is not { loadResult: false })
            Begin();
    }

    void Begin()
    {
        _started = true;
        csvDataList = QuestCsvData.typeListDict.GetValueOrDefault(QuestCsvData.Type.main) ?? [];
        buttonHighlight = imageHighlight.Need<Button>();
        buttonHighlightCircle = imageHighlightCircle.Need<Button>();
        buttonHighlight.Clicked.Add(OnClickButtonHighlight);
        buttonHighlightCircle.Clicked.Add(OnClickButtonHighlightCircle);
        menuButton.Clicked.Add(RefreshIfGuided);
        BackButtonManager.instance?.eventChangeStack.Add(RefreshIfGuided);
        var (user, level) = (User.instance, LevelManager.Instance);
        user.EventChangeMyQuest += OnChangeMyQuest;
        user.eventCheckStartOffLineReward += OnCheckStartOffLineReward;
        user.EventChangeEquipments += OnChangeEquipments;
        user.eventChangeMyDateTimes += OnChangeMyDateTimes;
        user.eventOneSecondTime += OnOneSecondTime;
        level.eventTeleportStart_FadeStart += OnStartTeleport;
        level.eventTeleportEnd_FadeEnd += OnEndTeleport;
    }

    public override void OnDestroy()
    {
        if (!_started)
            return;

        menuButton.Clicked.Remove(RefreshIfGuided);
        BackButtonManager.instance?.eventChangeStack.Remove(RefreshIfGuided);
    }

    void RefreshIfGuided()
    {
        if (currentCsvData != null)
            RefreshGuide();
    }

    void OnChangeMyQuest(QuestCsvData.Type type, int idx)
    {
        if (type == QuestCsvData.Type.main)
            Choose();
        else if (type == QuestCsvData.Type.normal && currentCsvData?.uniqueIdStr == "main_clearChapter_10100"
            && QuestCsvData.typeListDict[type][idx].mission == QuestCsvData.Mission.killMonster)
            RefreshGuide();
    }

    void OnCheckStartOffLineReward()
    {
        Choose();
        LevelManager.Instance.eventStartChapterOrBattle += RefreshIfGuided;
    }

    void OnStartTeleport()
    {
        ingTeleport = true;
        RefreshIfGuided();
    }

    void OnEndTeleport()
    {
        ingTeleport = false;
        RefreshIfGuided();
    }

    void OnChangeEquipments(EquipmentCsvData.Type type, int idx)
    {
        if (type == EquipmentCsvData.Type.material && currentCsvData?.mission is QuestCsvData.Mission.createNano or QuestCsvData.Mission.monster)
            RefreshGuide();
    }

    /// <summary>What the steps need, such as gold, comes and goes at any time.</summary>
    void OnOneSecondTime()
    {
        if (currentCsvData != null && CanStep() != couldStep)
            RefreshGuide();
    }

    void OnChangeMyDateTimes(string key)
    {
        if (currentCsvData?.mission == QuestCsvData.Mission.getBuff4)
            RefreshGuide();
    }
}
