/*
 * Lists the announcements and keeps the badge in step with them. A change of the user's notices
 * refills the rows and sets the badge by comparing each idx with the stored popNoticeIdx. Opening
 * the frame does the same, then stores the highest idx as seen and puts the badge out.
 */
namespace Orvantis.Game;

/// <summary>The announcements, newest first as the server sends them; its badge tells of those that were never seen.</summary>
public sealed class NoticeFrame : BaseFrame
{
    public SceneObject itemParent;

    /// <summary>Lit while one is newer than the last that was seen.</summary>
    public NoticeChild noticeChild;

    readonly List<NoticeItem> rows = [];

    static List<NoticeInfo> Notices => User.instance.popNotices;

    public static SceneObject Build(out NoticeFrame frame)
    {
        frame = new() { noticeChild = new() { iconNotice = new("Badge") { Active = false } } };
        var list = ListOf(out frame.itemParent, emptyText: "새로운 공지가 없습니다.", emptyIcon: "UI/menu-notice");
        return Window("NoticeFrame", frame, "UI/menu-notice", "공지", list.OnBoardDown(84, 160, 1112, 516).FillingWithFew()).With(frame.noticeChild);
    }

    public override void OnCreate() => User.instance.eventChangePopNotices += OnChangePopNotices;

    public override void OnEnable()
    {
        base.OnEnable();
        OnChangePopNotices();
        if (!noticeChild.IsNotice())
            return;

        // The badge is lit only if some notice is newer, so the list isn't empty and Max has a
        // value to find. With 12 stored and notices 15, 14 and 12, it stores 15.
        User.instance.SetUserInfoInt(nameof(UserInfo.popNoticeIdx), Notices.Max(static notice => notice.idx));
        noticeChild.SetNotice(false);
    }

    void OnChangePopNotices() => SetNoticeInfos(Notices);

    public void SetNoticeInfos(List<NoticeInfo> notices)
    {
        // Rows are reused; the last function makes another when they run short.
        rows.Fill(notices, static (row, notice) => row.SetNoticeInfo(notice), () =>
        {
            itemParent.Children.Add(NoticeItem.Build(out var row));
            return row;
        });
        noticeChild.SetNotice(notices.Any(static notice => notice.idx > User.instance.userInfo.popNoticeIdx));
    }
}
