/*
 * Arrows and outside code alike change the number through Value, which clamps it, redraws, and
 * raises eventChange only if it really changed. A later change of min or max shows only once Value
 * is set again.
 */
namespace Orvantis.Game;

/// <summary>A whole number that two arrows change.</summary>
public sealed class Stepper : Component
{
    public Button buttonPrev, buttonNext;
    public Label textValue;
    public int min, max;

    /// <summary>Text around the value, in Korean.</summary>
    public string format = "{0}";
    public readonly EngineEvent<int> eventChange = new();

    int value;

    public int Value
    {
        get => value;
        set
        {
            var old = this.value;
            // The inner Max keeps Clamp from throwing when max is below min: 1 and 0 give 1.
            this.value = Math.Clamp(value, min, Math.Max(min, max));
            Show();
            if (this.value != old)
                eventChange.Raise(this.value);
        }
    }

    public override void OnCreate()
    {
        buttonPrev.Clicked.Add(() => Value--);
        buttonNext.Clicked.Add(() => Value++);
        // Writes the field, so that the first clamp raises no event.
        value = Math.Clamp(value, min, Math.Max(min, max));
        Show();
    }

    void Show()
    {
        if (textValue == null)
            return;

        textValue.Text = string.Format(format.LC(), value);
        buttonPrev.Interactable = value > min;
        buttonNext.Interactable = value < max;
    }
}
