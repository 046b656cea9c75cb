/*
 * Fills the rows of one quest type and keeps the list current. OnCreate gathers the rows, loads
 * the matching quests and subscribes to the events its type needs; the filling waits for
 * OnStartGame, as there is no progress to show before. The main line shows one quest by index,
 * while other types spread their quests over slots in list order. Rows report their notices back,
 * and the claim-all button takes its look from them.
 */
using Type = Orvantis.Game.QuestCsvData.Type;

namespace Orvantis.Game;

/// <summary>The quests of one kind; the main line shows only the quest that is due.</summary>
public sealed partial class QuestPanel : Component
{
    public Type type;

    /// <summary>Other than none, only these are listed.</summary>
    public QuestCsvData.SubType subType;
    public ServerEvent.Type eventType;
    public SceneObject questParent;
    public QuestItem[] questItems = [];
    public NoticeObject? noticeObjectChild;
    public Button? buttonGetAll;
    public SceneObject? noticeGetAll;
    public Label? textDate;
    public List<QuestCsvData> csvDataList = [];
    /// <summary>
    /// Starts at -1, so the first index of 0 or more counts as a change and fills the row.
    /// </summary>
    public int mainQuestIdx = -1;

    static User Player => User.instance;

    public override void OnCreate()
    {
        questItems = [.. questParent.GetAllBelow<QuestItem>()];
        var badges = questParent.GetAllBelow<NoticeChild>();
        if (noticeObjectChild != null)
        {
            noticeObjectChild.noticeChildren = badges;
            noticeObjectChild.Init();
        }
        if (noticeGetAll != null)
            foreach (var badge in badges)
                badge.eventChangeNotice.Add(EventChangeNotice);

        csvDataList = [.. Listed];
        buttonGetAll?.Clicked.Add(OnClickGetAll);
        Player.eventStartGame += OnStartGame;
        if (type == Type.main)
        {
            Player.EventUpdateUserInfoInt += OnChangeMainQuestIdxByTool;
            Player.EventChangeMyQuest += OnChangeMyQuest;
        }
        if (type == Type.title)
            Player.eventChangeCalledTitleKey += OnChangeCalledTitleKey;
        if (type == Type.missionEvent)
            Player.eventChangeServerEvent += OnServerEvents;
        if (type == Type.daily)
            Player.eventClearedChapter += OnClearChapter;
        if (type == Type.sevenDay && eventType == ServerEvent.Type.hundred)
            Player.eventAttendance += OnAttendance;
        // Taking a daily can turn its normal notice into an advertisement notice. The badge's
        // value stays true through that, so the claim itself must prompt a new look at the
        // claim-all button.
        if (type == Type.daily && noticeGetAll != null)
            foreach (var item in questItems)
                item.eventGetReward.Add(OnDailyGetReward);
        // A panel created after the start would miss eventStartGame, so it fills itself at once.
        if (Player.started)
            OnStartGame();
    }

    /// <summary>Opens at what can be claimed.</summary>
    public override void OnEnable() => this.DONextFrame(() => questParent.ScrollToOwn(questItems, static item => item._buttonGet_Interactable));

    // Progress arrives with the sign-in, and the screens stand before it.
    public void OnStartGame()
    {
        if (type == Type.main)
            OnChangeMyQuest(Type.main, -1);
        else if (type == Type.missionEvent)
            OnServerEvents();
        else
            SetQuestItems();
    }

    public void OnChangeMainQuestIdxByTool(string key, int value)
    {
        if (key == "mainQuestIdx")
            OnChangeMyQuest(Type.main, 0);
    }

    /// <summary>The main line moves on.</summary>
    public void OnChangeMyQuest(Type type, int typeIdx)
    {
        // typeIdx plays no part; the index held by Player decides, and an unchanged one leaves the
        // row alone.
        if (type != this.type || mainQuestIdx == Player.GetMainQuestCurrentIdx())
            return;

        mainQuestIdx = Player.GetMainQuestCurrentIdx();
        // Past the end of the list this yields null, which the row shows as a finished main line.
        questItems[0].SetQuest(csvDataList.ElementAtOrDefault(mainQuestIdx));
    }

    public void SetQuestItems()
    {
        var (slot, locked) = (0, 0);
        foreach (var row in csvDataList)
        {
            // Quests of another panel take no slot, unlike locked ones, which keep theirs hidden
            // so that OnClearChapter can find it by index.
            if (BelongsElsewhere(row) || slot >= questItems.Length)
                continue;

            var isLocked = ChapterLock.IsClosed(row.needChapterNum);
            questItems[slot].SceneObject.Active = !isLocked;
            if (isLocked)
                locked++;
            else
                questItems[slot].SetQuest(row);
            slot++;
        }
        for (var i = slot; i < questItems.Length; i++)
            questItems[i].SceneObject.Active = false;

        // The last daily counts the others, but only those that can be seen.
        if (type == Type.daily && questItems.ElementAtOrDefault(csvDataList.Count - 1) is { } all)
            all.SetOffCount(locked);
    }

    public void OnServerEvents()
    {
        // While the event is not running, the rows keep what they last held.
        if (!Player.IsServerEvent(eventType))
            return;

        if (textDate != null && EventDates.Of(eventType) is { } dates)
            textDate.Text = dates;
        SetQuestItems();
    }

    /// <summary>New quests open with the stages.</summary>
    public void OnClearChapter()
    {
        var last = questItems.ElementAtOrDefault(csvDataList.Count - 1);
        for (var i = 0; i < Math.Min(csvDataList.Count, questItems.Length); i++)
        {
            // An active row is already open and is passed over, so each quest lowers the offset
            // once. From an offset of 3, one newly opened quest leaves 2 and raises the last
            // daily's target by 1. Row i must hold quest i, as it does when SetQuestItems skipped
            // none.
            if (questItems[i].SceneObject.Active || ChapterLock.IsClosed(csvDataList[i].needChapterNum))
                continue;

            questItems[i].SceneObject.Active = true;
            questItems[i].SetQuest(csvDataList[i]);
            last?.SubtractOffCount(1);
        }
    }

    public void OnAttendance()
    {
        // The day count decides whether a reward is open, so the notice is worked out again; level
        // and count have not changed.
        foreach (var item in questItems)
            if (item.csvData?.needEvent == eventType)
                item.RefreshNotice();
    }

    public void OnChangeCalledTitleKey(string? key)
    {
        foreach (var item in questItems)
            (item as CalledQuestItem)?.RefreshEquip();
    }

    public void OnDailyGetReward() => EventChangeNotice(false);

    /// <summary>
    /// The value is not used: one row going dark says nothing of the others, so all are asked. Only
    /// normal rewards count, not those for an advertisement.
    /// </summary>
    public void EventChangeNotice(bool value)
    {
        if (noticeGetAll != null)
            noticeGetAll.Active = questItems.Any(item => item._isNotice);
        if (buttonGetAll?.Get<ButtonLook>() is { } look)
            look.Kind = noticeGetAll is { Active: true } ? ButtonKind.Aim : ButtonKind.Other;
    }

    public void OnClickGetAll()
    {
        // Without its own badge the button relies on the panel's common notice.
        if (noticeGetAll != null ? !noticeGetAll.Active : noticeObjectChild?.IsNotice() != true)
        {
            AlertUI.instance?.ShowAlert("받을 수 있는 보상이 없습니다.".LC());
            return;
        }

        Player.GetQuestRewardStart();
        // The conditions run from left to right, so GetQuestRewardIng is reached only for a row
        // with a normal reward, a quest and a progress record. Only a result above 0 has that
        // record stored. The calls must stay between Start and End.
        foreach (var item in questItems)
            if (item._isNotice && item.csvData is { } quest && Player.GetQuestInfo(quest.uniqueIdStr) is { } progress && Player.GetQuestRewardIng(item) > 0)
                GameSaveDataManager.instance?.SetString("quest_" + quest.uniqueIdStr, RecordJson.Write(progress));
        Player.GetQuestRewardEnd();
        EventChangeNotice(false);
    }

    IEnumerable<QuestCsvData> Listed =>
        (QuestCsvData.typeListDict.GetValueOrDefault(type) ?? []).Where(row => subType == QuestCsvData.SubType.none || row.subType == subType);

    /// <summary>
    /// Keeps lists that share a type apart by event. In a battle pass panel for battlePass2, a row
    /// needing battlePass is dropped by the first case, and one needing battlePass2 falls to the
    /// last and stays. Seven-day rows must match the panel's event exactly.
    /// </summary>
    bool BelongsElsewhere(QuestCsvData row) => type switch
    {
        Type.battlePass when row.needEvent == ServerEvent.Type.battlePass => eventType != ServerEvent.Type.battlePass,
        Type.missionEvent when row.needEvent == ServerEvent.Type.missionEvent => eventType != ServerEvent.Type.missionEvent,
        Type.sevenDay => row.needEvent != eventType,
        _ => row.needEvent is ServerEvent.Type.missionEvent2 or ServerEvent.Type.battlePass2 && row.needEvent != eventType,
    };
}
