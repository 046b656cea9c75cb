namespace Orvantis.Game;

/// <summary>Names and colours of the grades.</summary>
public static class RankHelper
{
    static readonly string[] names = ["일반 등급", "고급", "희귀", "영웅", "전설", "신화"];

    public static readonly Color
        common = Color.White,
        uncommon = new(0.6666f, 0.8588f, 0),
        rare = new(0.2392f, 0.6588f, 1),
        epic = new(0.7098f, 0.2392f, 1),
        legend = new(0.8784f, 0.5686f, 0.1451f),
        mythic = new(0.9843f, 0.349f, 0.349f);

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

    public static string GetLocalString(int rank) => names[rank is > 0 and < 6 ? rank : 0].LC();
}
