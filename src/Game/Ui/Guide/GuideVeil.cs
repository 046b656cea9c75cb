namespace Orvantis.Game;

/// <summary>The dark around the next control: a new step darkens once, then the fight shines through and all controls work again.</summary>
sealed class GuideVeil : Component
{
    const float Dark = 0.6f, Clear = 0.05f, Stays = 1.2f, Fades = 0.6f;

    (string? Quest, int Step) seen;
    double since;

    public override void OnEnable()
    {
        var now = (GuideManager.instance.currentCsvData?.uniqueIdStr, GuideManager.instance.currentShowGuideItemIdx);
        since = now == seen ? double.MinValue : Clock.RealNow;
        seen = now;
        Show();
    }

    public override void OnLateFrame() => Show();

    /// <summary>Who presses beside the hole has seen it and wants to go on.</summary>
    public override void OnPointerDown(PointerEvent? pointer) => since = double.MinValue;

    void Show()
    {
        var (guide, gone) = (GuideManager.instance, Math.Clamp((float)(Clock.RealNow - since - Stays) / Fades, 0, 1));
        if (guide.IsWaiting)
            gone = 0;
        guide.shade.Color = guide.shade.Color with { A = Dark + (Clear - Dark) * gone };
        guide.shade.TakesPointer = gone < 1;
    }
}
