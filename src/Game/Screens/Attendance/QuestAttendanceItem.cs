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
    public NoticeChild noticeChild;
    public Image frame;

    public int itemDay;

    static readonly Color Waiting = Color.White, Rest = new(1, 1, 1, 0.7f);

    public static SceneObject Build(out QuestAttendanceItem item, bool withMembership)
    {
        item = new() { frame = new() { Sprite = Assets.Get<Sprite>("UI/row"), TakesPointer = false }, noticeChild = new() };
        var made = new SceneObject("Day")
        {
            UiRect = new(),
            Components = [item.frame, item, item.noticeChild],
            Children =
            [
                Text(out item.textDay, 14, Palette.Second, Align.Center).In(UiRect.At(0, 6, 96, 20, Align.Top)),
                Cell(out item.rewardItem, 60).At(0, 30, Align.Top),
                Picture("UI/check", 48).At(0, 36, Align.Top).As(out item.objectComplete),
            ],
        };
        if (withMembership)
        {
            made.Children.Add(Cell(out item.rewardCashItem!, 44).At(0, 8, Align.Bottom));
            made.Children.Add(Picture("UI/check", 32).At(0, 14, Align.Bottom).As(out item.objectCashCheck!));
        }
        return made.Under(Badge().As(out item.noticeChild.iconNotice).Hidden());
    }

    public void SetAttendance(QuestAttendancePanel.Type type, int day, QELReward reward, QELReward cashReward)
    {
        itemDay = day;
        textDay.Text = string.Format("{0}일차".LC(), day);
        rewardItem.SetReward(reward, "");
        rewardCashItem?.SetReward(cashReward, "");

        var player = User.instance;
        var (claimed, open) = player.GetQuestInfo(type.ToString()) is { } progress ? (progress.level, progress.count) : (0, 0);
        var member = player.GetQuestInfo(GameConst.ShopMembershipId)?.level ?? 0;
        var isMember = type == QuestAttendancePanel.Type.attendance && player.IsPurchasedMembership(day);
        objectComplete.Active = claimed >= day;
        if (objectCashCheck != null)
            objectCashCheck.Active = member >= day;

        // The day comes first, then what the membership adds to it, then the next day.
        var canMember = isMember && member < claimed && day == member + 1 && member < open;
        var canClaim = day == claimed + 1 && !canMember && claimed < open && (!isMember || member >= claimed) && QuestAttendancePanel.IsRunning(type);
        noticeChild.SetNotice(canClaim || canMember);
        frame.Sprite = Assets.Get<Sprite>(canClaim || canMember ? "UI/row-selected" : "UI/row");
        frame.Color = canClaim || canMember ? Waiting : Rest;
    }
}
