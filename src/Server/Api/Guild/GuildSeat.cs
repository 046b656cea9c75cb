/*
 * Reads a player's guild and rank from guild_member, or null when he has no row there; a lower
 * rank number stands higher.
 */
namespace Orvantis.Server;

/// <summary>A player's place in his guild.</summary>
public sealed record GuildSeat(int GuildIdx, int Rank)
{
    public const int Master = 0, SubMaster = 1, Member = 2;

    public bool IsOfficer => Rank <= SubMaster;

    public static GuildSeat? Of(Connection data, int userIdx) =>
        data.First($"select guild_idx, rank from guild_member where user_idx = {userIdx}", row => new GuildSeat(row.GetInt32(0), row.GetInt32(1)));
}
