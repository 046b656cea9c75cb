namespace Orvantis.Game;

/// <summary>Windows that all kinds of summon share.</summary>
public sealed class SummonPopups
{
    public readonly PopupSummonResult result;
    public readonly PopupSummonReward reward;
    public readonly PopupSummonRateInfo rates;
    public readonly PopupSummonSkillRateInfo skillRates;
    public readonly PopupSummonHistory history;

    /// <summary>To be put above the main frames.</summary>
    public readonly SceneObject[] objects;

    public SummonPopups() => objects =
    [
        PopupSummonReward.Build(out reward), PopupSummonRateInfo.Build(out rates), PopupSummonSkillRateInfo.Build(out skillRates),
        PopupSummonHistory.Build(out history),
        PopupSummonResult.Build(out result),
    ];
}
