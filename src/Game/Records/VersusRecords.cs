namespace Orvantis.Game;

/// <summary>A player in the ranking of versus battles.</summary>
public sealed class BattleRankingInfo
{
    /// <summary>-1 for none.</summary>
    public int rank;
    public string? profileImageId;
    public string? userNickName;
    public int pvpPoint;

    /// <summary>Keys of the heroes that he sends into battle.</summary>
    public List<string>? characters;
    public int victory;
    public int defeat;
}

/// <summary>A versus battle that the player has fought.</summary>
public sealed class BattlePVPHistoryInfo
{
    public const int Victory = 1, Attack = 0;

    public int rank;
    public int result;
    public int pvpPoint;
    public int type;

    /// <summary>The other player.</summary>
    public string? userNickName;
    public string? profileImageId;
    public int otherPvpPoint;
}
