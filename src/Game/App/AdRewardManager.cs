namespace Orvantis.Game;

/// <summary>Advertisements that pay.</summary>
public sealed class AdRewardManager : Component
{
    public static AdRewardManager? instance;

    // What counts when an advertisement can't be loaded or shown.
    public static bool showRewardAdFailedToLoaded;
    public static bool showRewardAdFailedToShow;

    public void ShowRewardAd(Action<bool> callback) => callback(showRewardAdFailedToLoaded);
}
