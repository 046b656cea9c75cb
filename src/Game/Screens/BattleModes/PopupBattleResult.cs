namespace Orvantis.Game;

/// <summary>How a battle mode ended, and what it paid.</summary>
public partial class PopupBattleResult : BaseFrame
{
    public static PopupBattleResult? instance;

    [AtLoad]
    static void ForgetInstance() => instance = null;

    public override void OnCreate() => instance = this;

    /// <param name="result">1 for a battle that was won.</param>
    public virtual void SetResult(string uniqueId, int result, int time, int kill, double basicGold, double bonusGold,
        List<QELReward>? basicRewards, List<QELReward>? bonusRewards, string prefix, double damage) => SetOn(false);
}
