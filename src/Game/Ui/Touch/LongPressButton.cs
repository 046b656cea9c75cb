namespace Orvantis.Game;

/// <summary>Holding the button repeats its click.</summary>
public sealed class LongPressButton : Component
{
    public float pressTime = 0.5f, funcTick = 0.05f;
    public readonly EngineEvent eventStartLongPress = new(), eventEndLongPress = new();
    public bool isPointerDown, longPressTriggered;
    public float remainPressCheckTime, remainPressTick;
    public Button button;

    public override void OnCreate() => button = Need<Button>();

    public override void OnPointerDown(PointerEvent? pointer) => (isPointerDown, longPressTriggered, remainPressCheckTime) = (true, false, pressTime);
    public override void OnPointerUp(PointerEvent? pointer) => End();
    public override void OnPointerExit(PointerEvent? pointer) => End();
    public override void OnDisable() => End();

    public override void OnFrame()
    {
        if (!isPointerDown || !button.Interactable)
            return;

        if (!longPressTriggered && (remainPressCheckTime -= Clock.RealDelta) <= 0)
        {
            longPressTriggered = true;
            eventStartLongPress.Raise();
            Click();
            remainPressTick = funcTick;
        }
        if (longPressTriggered && (remainPressTick -= Clock.RealDelta) <= 0)
        {
            Click();
            remainPressTick += funcTick;
        }
    }

    void Click()
    {
        button.Clicked.Raise();
        InputSystem.instance?.SetTouch(new(Input.Pointer, 0));
    }

    void End()
    {
        isPointerDown = false;
        if (longPressTriggered)
            eventEndLongPress.Raise();
        longPressTriggered = false;
    }
}

/// <summary>Tells once that a button is held.</summary>
public sealed class LongPressInvoke : Component
{
    public float pressTime = 0.5f;
    public readonly EngineEvent eventStartLongPress = new(), eventEndLongPress = new();
    public bool isPointerDown, longPressTriggered;
    public float remainPressCheckTime;
    public Button button;

    public override void OnCreate() => button = Need<Button>();

    public override void OnPointerDown(PointerEvent? pointer) => (isPointerDown, longPressTriggered, remainPressCheckTime) = (true, false, pressTime);
    public override void OnPointerUp(PointerEvent? pointer) => End();
    public override void OnPointerExit(PointerEvent? pointer) => End();

    public override void OnFrame()
    {
        if (!isPointerDown || longPressTriggered || !button.Interactable || (remainPressCheckTime -= Clock.RealDelta) > 0)
            return;

        longPressTriggered = true;
        eventStartLongPress.Raise();
        InputSystem.instance?.SetTouch(new(Input.Pointer, 0));
    }

    void End()
    {
        isPointerDown = false;
        if (longPressTriggered)
            eventEndLongPress.Raise();
        longPressTriggered = false;
    }
}
