/*
 * Builds one cell of the attendance calendar and works out from the player's saved progress how it
 * looks. Build lays out the reward, the optional membership reward, the check marks and the press
 * area; the panel then calls SetAttendance with a day number and its rewards, which ends in
 * RefreshInfo. RefreshInfo compares the day with the claimed and opened counts and sets two flags,
 * from which the badges, the frame, the press area and the shine follow. The panel reads the same
 * flags to colour its own button and handles the press, so nothing is claimed here.
 */
namespace Orvantis.Game;

/// <summary>One day of a calendar: what it pays, and whether it is claimed or waits.</summary>
public sealed class QuestAttendanceItem : Component
{
    public Item rewardItem;

    /// <summary>What the membership adds.</summary>
    public Item? rewardCashItem;
    public Label textDay;
    public SceneObject objectComplete;
    public SceneObject? objectCashCheck;
    public NoticeChild noticeChildCanComplte;
    public NoticeChild? noticeChildCanCashComplte;
    public Image frame;

    /// <summary>Covers the day while it waits: a press takes what the day pays.</summary>
    public Button buttonTake;

    public QuestAttendancePanel.Type type;
    public int itemDay;
    public bool _canCompleteAttendance, _canCompleteMembership;

    /// <summary>What is taken, and what only members get.</summary>
    const float Closed = 0.55f;

    static readonly Color Plain = new(1, 1, 1, 0.7f);

    bool isGreat;

    /// <param name="isGreat">Pays more than the days before it.</param>
    public static SceneObject Build(out QuestAttendanceItem item, bool withMembership, bool isGreat)
    {
        const float top = 30;
        // A cell with a membership reward below needs room for it, so its main reward is smaller:
        // 60, or 74 on a great day, against 72 and 86 without one.
        var size = (withMembership ? 60 : 72) + (isGreat ? 14 : 0);
        item = new() { frame = new() { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }, noticeChildCanComplte = new(), isGreat = isGreat };
        var made = new SceneObject("Day")
        {
            UiRect = new(),
            Components = [item.frame, item, item.noticeChildCanComplte],
            Children =
            [
                Text(out item.textDay, isGreat ? 16 : 14, isGreat ? Palette.Value : Palette.Second, Align.Center).In(UiRect.At(0, 6, 96, 22, Align.Top)),
                Cell(out item.rewardItem, size).At(0, top, Align.Top).WithBadge(out item.noticeChildCanComplte.iconNotice),
                Picture("UI/check", size * 0.6f).At(0, top + size * 0.16f, Align.Top).As(out item.objectComplete),
            ],
        };
        if (isGreat)
        {
            made.Children.Add(Light(150, 110).At(0, 10, Align.Top));
            // The light was just appended, so the last child is the light; index 0 puts it before
            // the texts and cells instead of over them.
            made.Children[^1].SiblingIndex = 0;
        }
        if (withMembership)
        {
            item.noticeChildCanCashComplte = new();
            made.Children.Add(Cell(out item.rewardCashItem!, 44).At(0, 8, Align.Bottom).WithBadge(out item.noticeChildCanCashComplte.iconNotice));
            made.Children.Add(Picture("UI/check", 26).At(0, 19, Align.Bottom).As(out item.objectCashCheck!));
        }
        // Added after the rest so that the clear image lies on top and catches the press anywhere
        // in the cell; RefreshInfo switches it off while nothing waits.
        made.Children.Add(new("Take") { UiRect = UiRect.Fill(), Components = [new Image { Color = Color.Clear }, item.buttonTake = new()] });
        return item.noticeChildCanCashComplte is { } membership ? made.With(membership) : made;
    }

    /// <summary>
    /// The day is counted from the start of the calendar, not of the visible block, so the second
    /// block passes 31 to 60. Type and day are stored first because RefreshInfo reads them.
    /// </summary>
    public void SetAttendance(QuestAttendancePanel.Type type, int itemDay, QELReward reward, QELReward cashReward)
    {
        (this.type, this.itemDay) = (type, itemDay);
        textDay.Text = string.Format("{0}일차".LC(), itemDay);
        rewardItem.SetReward(reward, "");
        rewardCashItem?.SetReward(cashReward, "");
        RefreshInfo();
    }

    /// <summary>What of the day is claimed, and what waits.</summary>
    public void RefreshInfo()
    {
        var (player, day) = (User.instance, itemDay);
        // The level is the last day claimed and the count is how many days are open; without saved
        // progress both are 0, so no day waits.
        var (claimed, open) = player.GetQuestInfo(type.ToString()) is { } progress ? (progress.level, progress.count) : (0, 0);
        var member = player.GetQuestInfo(GameConst.ShopMembershipId)?.level ?? 0;
        var isMember = type == QuestAttendancePanel.Type.attendance && player.IsPurchasedMembership(day);
        objectComplete.Active = claimed >= day;
        rewardItem.SetAlphaCanvasGroup(claimed >= day ? Closed : 1);
        if (objectCashCheck != null)
            objectCashCheck.Active = member >= day;
        // Dimmed in two cases: the membership does not cover this day, or its reward has been
        // claimed.
        rewardCashItem?.SetAlphaCanvasGroup(isMember && member < day ? 1 : Closed);

        // The day comes first, then what the membership adds to it, then the next day.
        _canCompleteMembership = isMember && member < claimed && day == member + 1 && member < open;
        _canCompleteAttendance = day == claimed + 1 && !_canCompleteMembership && claimed < open
            && (!isMember || member >= claimed)
            && QuestAttendancePanel.IsRunning(type);
        noticeChildCanComplte.SetNotice(_canCompleteAttendance);
        noticeChildCanCashComplte?.SetNotice(_canCompleteMembership);
        var waits = _canCompleteAttendance || _canCompleteMembership;
        buttonTake.SceneObject.Active = waits;
        frame.Sprite = Assets.Get<Sprite>(waits ? "UI/row-selected" : isGreat ? "UI/row-prize" : "UI/row");
        frame.Color = waits || isGreat ? Color.White : Plain;
        // The flags may have changed while the cell is on screen, so the shine is applied again at
        // once; otherwise OnEnable does it when the cell appears.
        if (SceneObject.InPlay)
            OnEnable();
    }

    public override void OnEnable() => Shine(_canCompleteAttendance, _canCompleteMembership);
    public override void OnDisable() => Shine(false, false);

    void Shine(bool day, bool membership)
    {
        rewardItem.SetShine(day);
        rewardCashItem?.SetShine(membership);
    }
}
