namespace Orvantis.Game;

/// <summary>The dark around the next control: a new step darkens once, then the fight shines through. All controls work, but in the first lesson.</summary>
sealed class GuideVeil : Component
{
    public const float Clear = 0.05f;
    const float Dark = 0.6f, Stays = 1.2f, Fades = 0.6f;

    (string? Quest, int Step) seen;
    double since;

    public override void OnEnable()
    {
        var now = (GuideManager.instance.currentCsvData?.uniqueIdStr, GuideManager.instance.currentShowGuideItemIdx);
        since = now == seen ? double.MinValue : Clock.RealNow;
        seen = now;
        Show();
    }

    public override void OnLateFrame()
    {
        if (Input.PointerPressed())
            since = double.MinValue; // who presses anything has seen it
        Show();
    }

    void Show()
    {
        var (guide, gone) = (GuideManager.instance, Math.Clamp((float)(Clock.RealNow - since - Stays) / Fades, 0, 1));
        guide.shade.TakesPointer = guide.IsWaiting;
        if (guide.IsWaiting)
            gone = 0;
        guide.shade.Color = guide.shade.Color with { A = Clear + (Dark - Clear) * (1 - gone) };
    }
}
