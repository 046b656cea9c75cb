namespace Orvantis.Game;

public sealed class GuildInfo
{
    public string? guildName;
    public string? guildDesc;
    public string? notice;
    public string? masterName;
    public int level;
    public int guildIdx;
    public double exp;

    /// <summary>0 at once, 1 after approval, 2 nobody.</summary>
    public int joinType;
    public int humanNum;

    /// <summary>Votes for each guild bonus.</summary>
    public int[]? buffs;
    public DateTimeOffset createDate;
    public int? guildMarkIdx;
}

public sealed partial class GuildMemberInfo
{
    public string? userNickName;
    public int userIdx;
    public double power;
    public int point;
    public int weekPoint;

    /// <summary>0 master, 1 sub-master, 2 member.</summary>
    public int rank;

    /// <summary>Above 0 while online.</summary>
    public int isLogin;
    public DateTimeOffset lastTime;
}

public sealed class GuildRankingInfo
{
    /// <summary>-1 without a place.</summary>
    public int rank;
    public int guildIdx;
    public string? guildName;
    public string? masterName;
    public int level;
    public double exp;
    public int humanNum;
    public int? guildMarkIdx;
}

/// <summary>Who waits for a guild battle to begin.</summary>
public sealed class GuildBattleRoomInfo
{
    public List<GuildBattlememberInfo> members = [];
}

public sealed class GuildBattlememberInfo
{
    public string? userNickName;
    public int userIdx;
}
