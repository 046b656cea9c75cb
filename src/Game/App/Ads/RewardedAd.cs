namespace Orvantis.Game;

/// <summary>
/// An advertisement that pays: a card of the game's own world, shown for some seconds.
/// Who stays until the end has earned the reward.
/// </summary>
public sealed class RewardedAd
{
    public event Action? Opened, Closed;
    public event Action<string>? FailedToShow;

    bool isSpent;

    public bool CanShowAd() => !isSpent;

    /// <summary>The answer comes on the main thread; it may fail.</summary>
    public static void Load(Action<RewardedAd?, string?> completed) =>
        zv.delayCallIgnoreTimeScale(0, () => completed(new(), null));

    public void Show(Action earned)
    {
        if (isSpent || AdCard.instance is not { } card)
        {
            FailedToShow?.Invoke("There is no place to show it.");
            return;
        }
        isSpent = true;
        Opened?.Invoke();
        card.Show(earned, () => Closed?.Invoke());
    }
}
