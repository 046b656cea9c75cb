namespace Orvantis.Game;

/// <summary>Holding the button repeats its click.</summary>
public sealed class LongPressButton : HeldButton
{
    public float funcTick = 0.05f, remainPressTick;

    public override void OnDisable() => End();

    public override void OnFrame()
    {
        if (!isPointerDown || !button.Interactable)
            return;

        if (BecomesLong())
        {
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
}
