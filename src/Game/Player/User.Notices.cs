/*
 * Holds the ticker's notices, the pop-up notices and the players blocked in chat, and raises an
 * event when one of them changes. Both ticker setters end in ShowTicker, which needs a list that
 * is not null, so each makes sure of one first.
 */
namespace Orvantis.Game;

// Announcements, the ticker, and players whose chat stays hidden.
public sealed partial class User
{
    public List<NoticeInfo> popNotices = [];

    /// <summary>Stays at the front of the ticker once it has come.</summary>
    public QELNotice? maintenanceNotice;

    public void SetNewNotices(List<QELNotice>? notices)
    {
        userInfo.notices = notices ?? [];
        ShowTicker();
    }

    public void SetMaintenanceNotice(QELNotice notice)
    {
        // The former notice has to go first, or the ticker would show both.
        if (maintenanceNotice is not null)
            userInfo.notices?.Remove(maintenanceNotice);
        maintenanceNotice = notice;
        userInfo.notices ??= [];
        ShowTicker();
    }

    void ShowTicker()
    {
        // A list fresh from the server may lack the notice, so it is put back in front; the test
        // keeps it from being added twice.
        if (maintenanceNotice is not null && !userInfo.notices.Contains(maintenanceNotice))
            userInfo.notices.Insert(0, maintenanceNotice);
        Raise(ref eventNotice, userInfo.notices);
    }

    public void SetPopNotices(List<NoticeInfo> popNotices)
    {
        this.popNotices = popNotices;
        Raise(ref eventChangePopNotices);
    }

    public void DeleteNotice(int noticeIdx)
    {
        if (popNotices.Find(notice => notice.idx == noticeIdx) is not { } found)
            return;
        popNotices.Remove(found);
        Raise(ref eventChangePopNotices);
    }

    public void AddChatBlockUser(int userIdx, string userNickName)
    {
        // Blocking a player again just renews the name.
        userInfo.chatBlockUsers[userIdx] = userNickName;
        Raise(ref eventChangeChatBlockUser);
    }

    public void RemoveChatBlockUser(int userIdx)
    {
        userInfo.chatBlockUsers.Remove(userIdx);
        Raise(ref eventChangeChatBlockUser);
    }
}
