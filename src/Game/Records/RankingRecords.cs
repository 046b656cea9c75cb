/*
 * Holds one row for each of four rankings: boss, defence, chapter and guild battle. The rows are
 * plain fields with no logic and share no base type, so a field meant for all four has to be added
 * to each.
 */
namespace Orvantis.Game;

public sealed class BossRankingInfo
{
    public int rank;
    public string? userNickName;
    public string? calledTitleKey;
    public string? guildName;
    public double damage;
    public double power;
    public int? guildMarkIdx;
    public int userIdx;
    public int guildIdx;
}

public sealed class DefenseRankingInfo
{
    public int rank;
    public string? userNickName;
    public string? calledTitleKey;
    public string? guildName;

    /// <summary>Seconds of the fastest clear.</summary>
    public float recordTime;
    public double power;
    public int? guildMarkIdx;
    public int userIdx;
    public int guildIdx;
}

public sealed class ChapterRankingInfo
{
    public int rank;
    public string? userNickName;
    public string? calledTitleKey;
    public string? guildName;
    public int chapterNum;
    public double power;
    /// <summary>
    /// Both the array and an entry in it may be null.
    /// </summary>
    public string?[]? equippedCostumes;
    public int? guildMarkIdx;
    public int userIdx;
    public int guildIdx;
}

/// <summary>
/// Stands for a whole guild, so unlike the other rows it has no player index or nickname.
/// </summary>
public sealed class GuildBattleRankingInfo
{
    public int rank;
    public string? guildName;
    public double damage;
    public int level;
    public int humanNum;
    public int? guildMarkIdx;
    public int guildIdx;
}
