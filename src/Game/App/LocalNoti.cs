namespace Orvantis.Game;

/// <summary>Notifications outside the game.</summary>
public static class LocalNoti
{
    public static void CancelAllNotis() => Notices.CancelAll();
}
