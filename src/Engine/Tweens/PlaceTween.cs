namespace Orvantis.Engine;

/// <summary>Calls with its eased place, 0 to 1; for movements that keep their own start.</summary>
sealed class PlaceTween(Action begin, Action<float> show, float seconds, Ease ease = default) : Tween
{
    internal override double Length { get; } = Math.Max(0, seconds);
    private protected override Ease DefaultEase => ease;
    private protected override void Begin() => begin();
    private protected override void Show(float place, int run) => show(place);
}
