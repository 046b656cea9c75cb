namespace Orvantis.Game;

/// <summary>The chat window, and how its lines read.</summary>
public partial class ChatFrame
{
    /// <summary>A player's place in the ranking, in the colour of its tier.</summary>
    public static string GetRankPrefixStr(int rank)
    {
        var label = rank switch
        {
            < 1 => "-",
            1 => "<sprite name=\"ranks_0\"> 1st",
            2 => "<sprite name=\"ranks_1\"> 2nd",
            3 => "<sprite name=\"ranks_2\"> 3rd",
            _ => rank + "th",
        };
        var color = rank switch { < 1 or > 10000 => "808080", <= 10 => "FB5959", <= 50 => "E09125", <= 100 => "B53DFF", <= 1000 => "3DA8FF", _ => "AADB00" };
        return $"<color=#{color}>[{label}]</color>";
    }
}
