namespace Orvantis.Game;

/// <summary>Tells once that a button is held.</summary>
public sealed class LongPressInvoke : HeldButton
{
    public override void OnFrame()
    {
        if (isPointerDown && button.Interactable && BecomesLong())
            InputSystem.instance?.SetTouch(new(Input.Pointer, 0));
    }
}
