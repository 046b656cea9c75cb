namespace Orvantis.Game;

/// <summary>Names and colours of the grades.</summary>
public static class RankHelper
{
    public static string GetHexColor(Rank rank) => "#FFFFFF";
}
