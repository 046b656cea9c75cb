namespace Orvantis.Game;

/// <summary>The numbers of one use of a skill.</summary>
public partial class SkillUseInfo
{
    public int rank;
}
