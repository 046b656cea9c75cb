namespace Orvantis.Game;

/// <summary>Shows what the player has just received.</summary>
public class PopupReward : Component
{
    public static PopupReward? instance;

    public override void OnCreate() => instance = this;

    public void SetRewards(List<QELReward> rewards, string prefix, string? title = null, string? rewardTitle = null) { }
}
