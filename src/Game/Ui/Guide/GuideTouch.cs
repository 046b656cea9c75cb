namespace Orvantis.Game;

/// <summary>The guide's frame lies over the button that it shows: whoever holds the frame holds the button.</summary>
sealed class GuideTouch : Component
{
    HeldButton? held;

    /// <summary>A frame that came while the pointer was down would take the release from the button below.</summary>
    public override void OnEnable() => Need<Image>().TakesPointer = !Input.PointerHeld();

    public override void OnFrame()
    {
        if (!Input.PointerHeld())
            Need<Image>().TakesPointer = true;
    }

    public override void OnPointerDown(PointerEvent? pointer)
    {
        held = GuideManager.instance.currentGuildItem?.buttonTarget?.Get<HeldButton>();
        held?.OnPointerDown(pointer);
    }

    public override void OnPointerUp(PointerEvent? pointer) => LetGo(pointer);
    public override void OnPointerExit(PointerEvent? pointer) => held?.OnPointerExit(pointer);
    public override void OnDisable() => LetGo();

    void LetGo(PointerEvent? pointer = null)
    {
        held?.OnPointerUp(pointer);
        held = null;
    }
}
