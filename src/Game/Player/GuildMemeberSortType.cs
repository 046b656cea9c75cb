namespace Orvantis.Game;

public enum GuildMemeberSortType { SortByPoint, SortByRank, SortByPower, SortByLastTime, SortByJoinDate }

public sealed partial class GuildMemberInfo
{
    /// <summary>Seconds since the last visit.</summary>
    public float GetLastTime() => (float)(User.instance.modServerTime - lastTime).TotalSeconds;

    /// <summary>Seconds since the last visit, 0 while online.</summary>
    public float GetLastTimeOrIsLogin() => isLogin > 0 ? 0 : GetLastTime();
}
