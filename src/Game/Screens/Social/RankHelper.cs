/*
 * Turns a grade into a colour or a localized name, with white and the ordinary name for grades it
 * doesn't list.
 */
namespace Orvantis.Game;

/// <summary>Names and colours of the grades.</summary>
public static class RankHelper
{
    static readonly string[] names = ["일반 등급", "고급", "희귀", "영웅", "전설", "신화"];

    public static string GetHexColor(Rank rank) => rank switch
    {
        Rank.uncommon => "#AADB00",
        Rank.rare => "#3EA8FF",
        Rank.epic => "#B53EFF",
        Rank.legend => "#E09225",
        Rank.mythic => "#FA5959",
        _ => "#FFFFFF",
    };

    /// <summary>
    /// Only 1 to 5 pick their own name; -1 or 6 fall back to index 0.
    /// </summary>
    public static string GetLocalString(int rank) => names[rank is > 0 and < 6 ? rank : 0].LC();
}
