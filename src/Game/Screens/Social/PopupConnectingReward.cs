namespace Orvantis.Game;

/// <summary>Rewards for time spent in the game.</summary>
public sealed class PopupConnectingReward : Component
{
    public static PopupConnectingReward? instance;

    public override void OnCreate() => instance = this;

    public void SetRewards(List<QELReward> rewards, string prefix) { }
}
