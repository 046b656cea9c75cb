namespace Orvantis.Game;

/// <summary>Notifications outside the game, as far as the player has agreed to them.</summary>
public static class LocalNoti
{
    const int Refused = -1, Morning = 8, LastHourOfDay = 19;

    static bool isStarted;

    [AtLoad]
    static void StaticInit() => isStarted = false;

    /// <summary>Nothing is shown before.</summary>
    public static void Start() => isStarted = true;

    /// <summary>Replaces a pending one with the same id; -1 when the player does not want it. Nobody reads the values that go with it.</summary>
    public static int ScheduleNoti(
        int notificationId, string title, string body, DateTimeOffset deliveryTime, float customDataFloat = 0, int customDataInt = 0)
    {
        if (!isStarted || IsUserNotAllowedPush() || IsUserNotAllowedNightTimePush())
            return Refused;

        Notices.Schedule(new(notificationId, title, body, deliveryTime));
        return notificationId;
    }

    public static void CancelNoti(int notificationId)
    {
        if (isStarted)
            Notices.Cancel(notificationId);
    }

    public static void CancelAllNotis()
    {
        if (isStarted)
            Notices.CancelAll();
    }

    public static void CancelNightTimeNotis()
    {
        foreach (var notice in Notices.Pending.Where(notice => IsNightTime(notice.Due.ToOffset(Clock.Device.Offset))).ToArray())
            CancelNoti(notice.Id);
    }

    public static bool IsUserNotAllowedPush() => User.instance.userInfo.adPushAgree == 0;
    public static bool IsUserNotAllowedNightTimePush() => User.instance.userInfo.nightPushAgree == 0 && IsNightTime(Clock.Device);
    public static bool IsNightTime(DateTimeOffset dateTime) => dateTime.Hour is < Morning or > LastHourOfDay;
}
