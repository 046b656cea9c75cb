/*
 * Gives each grade its name and its colours, by Rank or by plain number. The int overloads cast
 * and hand on to the Rank ones, whose default case is common, so a number outside 0 to 5 gives
 * white. GetLocalString falls back in the same way through a range check.
 */
namespace Orvantis.Game;

/// <summary>Names and colours of the grades.</summary>
public static class RankHelper
{
    static readonly string[] names = ["일반 등급", "고급", "희귀", "영웅", "전설", "신화"];

    /// <summary>
    /// The light tones further down are these plus 0.3 in each part, held at 1: uncommon turns from
    /// 0.6666, 0.8588, 0 into 0.9666, 1, 0.3.
    /// </summary>
    public static readonly Color
        common = Color.White,
        uncommon = new(0.6666f, 0.8588f, 0),
        rare = new(0.2392f, 0.6588f, 1),
        epic = new(0.7098f, 0.2392f, 1),
        legend = new(0.8784f, 0.5686f, 0.1451f),
        mythic = new(0.9843f, 0.349f, 0.349f);

    /// <summary>
    /// The same tones as bytes, 255 times the fraction: 0.8588 gives 219. Nothing derives one from
    /// the other, so a new tone has to be entered here and in GetHexColor as well.
    /// </summary>
    public static readonly Color32
        common32 = new(255, 255, 255, 255),
        uncommon32 = new(170, 219, 0, 255),
        rare32 = new(61, 168, 255, 255),
        epic32 = new(181, 61, 255, 255),
        legend32 = new(224, 145, 37, 255),
        mythic32 = new(251, 89, 89, 255);

    /// <summary>Light tones of the same.</summary>
    public static readonly Color
        commonTop = Color.White,
        uncommonTop = new(0.9666f, 1, 0.3f),
        rareTop = new(0.5392f, 0.9588f, 1),
        epicTop = new(1, 0.5392f, 1),
        legendTop = new(1, 0.8686f, 0.4451f),
        mythicTop = new(1, 0.649f, 0.649f);

    public static Color GetColor(int rank) => GetColor((Rank)rank);
    public static string GetHexColor(int rank) => GetHexColor((Rank)rank);

    public static Color GetColor(Rank rank) => rank switch
    {
        Rank.uncommon => uncommon,
        Rank.rare => rare,
        Rank.epic => epic,
        Rank.legend => legend,
        Rank.mythic => mythic,
        _ => common,
    };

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
    /// 4 gives "전설", while -1 and 6 give the name at 0. The bound 6 is the length of names and has
    /// to grow with it.
    /// </summary>
    public static string GetLocalString(int rank) => names[rank is > 0 and < 6 ? rank : 0].LC();
}
