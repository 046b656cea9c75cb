namespace Orvantis.Game;

/// <summary>Knows how long its button is held.</summary>
public abstract class HeldButton : Component
{
    public float pressTime = 0.5f, remainPressCheckTime;
    public readonly EngineEvent eventStartLongPress = new(), eventEndLongPress = new();
    public bool isPointerDown, longPressTriggered;
    public Button button;

    public override void OnCreate() => button = Need<Button>();

    public override void OnPointerDown(PointerEvent? pointer) => (isPointerDown, longPressTriggered, remainPressCheckTime) = (true, false, pressTime);
    public override void OnPointerUp(PointerEvent? pointer) => End();
    public override void OnPointerExit(PointerEvent? pointer) => End();

    /// <summary>Once a frame while it is held; true in the one in which the press becomes a long one.</summary>
    protected bool BecomesLong()
    {
        if (longPressTriggered || (remainPressCheckTime -= Clock.RealDelta) > 0)
            return false;

        longPressTriggered = true;
        eventStartLongPress.Raise();
        return true;
    }

    /// <summary>What it was held for is done; it waits for the next press.</summary>
    public void End()
    {
        isPointerDown = false;
        if (longPressTriggered)
            eventEndLongPress.Raise();
        longPressTriggered = false;
    }
}
