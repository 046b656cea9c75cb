/*
 * Shows a calendar's days and lets the player claim them strictly in order, with progress kept in
 * the user's quest entries rather than here. User events and OnEnable lead to RefreshAttendances,
 * which picks the block of days, creates missing cells, fills them and updates the badge and the
 * get button. A press on a cell or on the get button ends in OnClickGet, which finds the next
 * reward from the progress and passes it to Claim, which refreshes again. Event calendars can also
 * open a further day for gems through OnClickOpen.
 */
namespace Orvantis.Game;

/// <summary>A calendar that pays one reward for each day of play: the endless one, or one of the two that belong to an event.</summary>
public sealed partial class QuestAttendancePanel : Component
{
    /// <summary>Its name is the key of the calendar's progress.</summary>
    public enum Type { attendance, starter, starter2 }

    const int DaysOfBlock = 30, OpenPrice = GameConst.StarterAttendanceOpenPrice;

    public Type type;
    public Button buttonGet;

    /// <summary>Opens the next day of an event for gems.</summary>
    public Button? buttonOpen;
    public SceneObject attendanceParent;
    public NoticeObject noticeObjectChild;
    /// <summary>
    /// The membership text exists on the endless calendar and the date on the event ones;
    /// RefreshAttendances writes to them without a null check and relies on that split.
    /// </summary>
    public Label? textMembershipPrice, textDate;

    readonly List<QuestAttendanceItem> items = [];

    static User Player => User.instance;
    string Key => type.ToString();
    bool IsEvent => type != Type.attendance;
    /// <summary>
    /// An event missing from the quest table has length 0, so no cells are made for it.
    /// </summary>
    int Length => IsEvent ? QuestCsvData.dict.GetValueOrDefault(Key)?.maxLevel ?? 0 : DaysOfBlock;
    /// <summary>
    /// Reading this has a side effect: a missing entry is created and stored, so callers always
    /// have one to read.
    /// </summary>
    QuestInfo Progress => Player.GetQuestInfo(Key) ?? (Player.userInfo.myQuests[Key] = new());

    public static bool IsRunning(Type type) => type switch
    {
        Type.starter => Player.IsServerEvent(ServerEvent.Type.attendance),
        Type.starter2 => Player.IsServerEvent(ServerEvent.Type.attendance2),
        _ => true,
    };

    public override void OnCreate()
    {
        buttonGet.Clicked.Add(OnClickGet);
        buttonOpen?.Clicked.Add(OnClickOpen);
        Player.eventAttendance += RefreshAttendances;
        Player.EventChangeMyQuest += OnChangeMyQuest;
        Player.eventChangeServerEvent += RefreshAttendances;
        Player.eventStartGame += RefreshAttendances;
        // A panel created after the game has started may have missed the start event, so it fills
        // itself now; before the start it waits for that event.
        if (Player.started)
            RefreshAttendances();
    }

    /// <summary>The membership may have been bought meanwhile.</summary>
    public override void OnEnable()
    {
        if (Player is { started: true })
            RefreshAttendances();
    }

    void OnChangeMyQuest(QuestCsvData.Type questType, int typeIdx)
    {
        if (questType == QuestCsvData.Type.attendance)
            RefreshAttendances();
    }

    public void RefrshItemsInfo() => items.ForEach(static item => item.RefreshInfo());

    public void RefreshAttendances()
    {
        var block = 0;
        if (!IsEvent)
        {
            // Who has the membership sees the days that it pays next.
            var member = Player.GetQuestInfo(GameConst.ShopMembershipId)?.level ?? 0;
            var isMember = Player.IsPurchasedMembership(member + 1);
            // Whole blocks of 30: level 29 gives block 0 with days 1 to 30, level 30 gives block 1
            // with days 31 to 60. A member who has claimed day 31 but stands at membership level
            // 29 still sees block 0, where membership day 30 waits.
            block = (isMember ? member : Progress.level) / DaysOfBlock;
            textMembershipPrice!.Text = (isMember ? "구입함" : "멤버십 보상").LC();
        }
        else if (EventDates.Of(type == Type.starter ? ServerEvent.Type.attendance : ServerEvent.Type.attendance2) is { } dates)
            textDate!.Text = dates;

        buttonOpen?.Need<PriceLook>().Show(OpenPrice.ToStringLC("N0"), Player.userInfo.allDia >= OpenPrice, leads: false);

        // Cells are made once and refilled on later calls, so the handlers and badges below are
        // added a single time per cell. AddDay places a cell by the current item count, so the
        // cell must join the list before the next one is made.
        while (items.Count < Length)
        {
            attendanceParent.Children.Add(AddDay(out var item));
            items.Add(item);
            // The handler gets no day number; OnClickGet finds the next one itself, so a cell's
            // press and the get button do the same.
            item.buttonTake.Clicked.Add(OnClickGet);
            noticeObjectChild.noticeChildren.Add(item.noticeChildCanComplte);
            if (item.noticeChildCanCashComplte is { } membership)
                noticeObjectChild.noticeChildren.Add(membership);
        }
        for (var i = 0; i < items.Count; i++)
        {
            var day = block * DaysOfBlock + i + 1;
            items[i].SetAttendance(type, day, GetDayReward(day, false), GetDayReward(day, true));
        }
        noticeObjectChild.Init();
        var waits = items.Any(static item => item._canCompleteAttendance || item._canCompleteMembership);
        buttonGet.Need<ButtonLook>().Kind = waits ? ButtonKind.Aim : ButtonKind.Other;
    }

    public void OnClickGet()
    {
        // Both numbers are the next day to claim. With level 5, membership level 4 and count 6
        // they are 6 and 5, so a member is paid membership day 5 first and day 6 on the next
        // press.
        var (day, count) = (Progress.level + 1, Progress.count);
        var member = (Player.GetQuestInfo(GameConst.ShopMembershipId)?.level ?? 0) + 1;
        if (IsEvent && Length < day)
            AlertUI.instance?.ShowAlert("모든 보상을 다 받았습니다.".LC());
        else if (!IsEvent && Player.IsPurchasedMembership(member) && member < day && member <= count)
            Claim(GameConst.ShopMembershipId, GetDayReward(member, true));
        else if (day <= count)
            Claim(Key, GetDayReward(day, false));
        else
            AlertUI.instance?.ShowAlert("오늘은 더 이상 받을 수 없습니다.".LC());
    }

    void Claim(string key, QELReward reward)
    {
        // The membership may have no entry yet, so one is made before the reward call uses the
        // key.
        Player.userInfo.myQuests.TryAdd(key, new());
        Player.GetMissionAndAttendanceReward(key, reward, false);
        Player.AddQuestCount(IsEvent ? QuestCsvData.Mission.rewardEAttendance : QuestCsvData.Mission.rewardAttendance, 1, null);
        RefreshAttendances();
    }

    public void OnClickOpen()
    {
        // A product missing from the shop table gets limit 0, so the last test below refuses even
        // a first purchase.
        var limit = ShopCsvData.dict.GetValueOrDefault(Key)?.dayLimit ?? 0;
        // The first refusal that applies is shown: no days left to open, then too few gems, then
        // the day's limit.
        var refusal = Progress.count >= Length ? "더 이상 구입할 수 없습니다."
            : Player.userInfo.allDia < OpenPrice ? "보석이 부족합니다."
            : Player.GetPeriodProduct(Key) >= limit ? "오늘은 더 이상 구입할 수 없습니다."
            : null;
        if (refusal is not null)
        {
            AlertUI.instance?.ShowAlert(refusal.LC());
            return;
        }
        PopupConfirm.instance?.SetTitleAndDescAndPrice("안내".LC(), "보석을 소모하여\n다음 출석을 여시겠습니까?\n\n하루 1회만 구입 가능".LC(),
            OpenPrice.ToStringLC("N0"), Assets.Get<Sprite>("Icons/gem"), false, () => ShopItem.PurchaseProduct(Key, 1, Open));

        // Runs as the callback of PurchaseProduct, not when the popup opens. The quest count is
        // added before the gems are subtracted, so the count passed along with the spending is
        // read after that step.
        void Open()
        {
            Player.AddQuestCount(Key, 1);
            Player.userInfo.SubtractDia(OpenPrice, "이벤트", "출석", "열기", Progress.count.ToString(), level: Progress.level, count: Progress.count);
            RefreshAttendances();
        }
    }
}
