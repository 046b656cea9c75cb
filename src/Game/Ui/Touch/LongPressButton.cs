/*
 * HeldButton counts down the press; OnFrame clicks when it becomes long and then after each
 * funcTick.
 */
namespace Orvantis.Game;

/// <summary>Holding the button repeats its click.</summary>
public sealed class LongPressButton : HeldButton
{
    public float funcTick = 0.05f, remainPressTick;

    /// <summary>
    /// Kept apart from longPressTriggered, which End clears, so the release can still tell.
    /// </summary>
    bool hasRepeated;

    public override void OnPointerDown(PointerEvent? pointer)
    {
        hasRepeated = false;
        base.OnPointerDown(pointer);
    }

    /// <summary>Who lets go wants no further click.</summary>
    public override void OnPointerUp(PointerEvent? pointer)
    {
        pointer?.IsClick &= !hasRepeated;
        base.OnPointerUp(pointer);
    }

    public override void OnDisable() => End();

    public override void OnFrame()
    {
        if (!isPointerDown || !button.Interactable)
            return;

        if (BecomesLong())
        {
            hasRepeated = true;
            Click();
            remainPressTick = funcTick;
        }
        if (longPressTriggered && (remainPressTick -= Clock.RealDelta) <= 0)
        {
            Click();
            // Adding keeps the overshoot: 0.05 less a frame of 0.06 leaves -0.01, so the next wait
            // is 0.04.
            remainPressTick += funcTick;
        }
    }

    void Click()
    {
        button.Clicked.Raise();
        // Holding counts as activity and restarts the idle clock.
        InputSystem.instance?.SetTouch(new(Input.Pointer, 0));
    }
}
