/*
 * Looks up the player's best battle results and the price of a satellite challenge, and leaves the
 * record unchanged. A battle id picks a list of runs; the run with the highest reward gives the
 * best reward, and its place in the list, counted from 1, gives the level.
 */
namespace Orvantis.Game;

public sealed partial class User
{
    /// <summary>
    /// Null for an id without a list, "Guild" and "Boss" among them, so their best level is 0.
    /// </summary>
    public List<BattleInfo>? BattleInfosOf(string battleId) => battleId switch
    {
        "Arcade" => userInfo.myArcades,
        "Vr" => userInfo.myVrs,
        "Dungeon" => userInfo.myDungeons,
        "Defense" => userInfo.myDefenses,
        _ => null,
    };

    /// <summary>
    /// These two keep a single number; the others give 0 without runs.
    /// </summary>
    public double GetBattleBestReward(string battleId) => battleId switch
    {
        "Guild" => userInfo.guildBestReward,
        "Boss" => userInfo.bossBestReward,
        _ => Math.Max(0, GetBattleBestInfo(battleId)?.bestReward ?? 0),
    };

    /// <summary>The first of the best runs.</summary>
    public BattleInfo? GetBattleBestInfo(string battleId) => BattleInfosOf(battleId)?.MaxBy(run => run.bestReward);

    /// <summary>Its level, 0 for none.</summary>
    public int GetBattleBestNum(string battleId) => GetBattleBestInfo(battleId) is { } best ? BattleInfosOf(battleId)!.IndexOf(best) + 1 : 0;

    /// <summary>Keys that the next challenge of a satellite costs, counted from 1.</summary>
    public int GetSatelliteChallengePrice(int num) =>
        (int)((1 + GameConst.SatellitePriceUpgradeRate * userInfo.satellites[num - 1]) * (int)(Math.Pow(2, num - 1) * 100));

    public float GetFeverSpeed() => 0;
}
