namespace Orvantis.Game;

public enum ButtonStates { Off, ButtonDown, ButtonPressed, ButtonUp }

/// <summary>A button of the input manager; keys, screen buttons and the game itself press it alike.</summary>
public sealed class InputButton
{
    int changedIn;
    bool isSeen = true, wantsUp;

    public StateMachine<ButtonStates> State { get; } = new();
    public bool IsDown => State.CurrentState == ButtonStates.ButtonDown;
    public bool IsHeld => State.CurrentState is ButtonStates.ButtonDown or ButtonStates.ButtonPressed;
    public bool IsUp => State.CurrentState == ButtonStates.ButtonUp;

    /// <summary>The player has pressed it, perhaps too early: its turn is still to come.</summary>
    public bool IsWanted { get; set; }

    public void TriggerButtonDown()
    {
        wantsUp = false;
        Change(ButtonStates.ButtonDown);
    }

    public void TriggerButtonPressed() => State.ChangeState(ButtonStates.ButtonPressed);

    /// <summary>A tap shorter than a fixed step still counts: its end waits.</summary>
    public void TriggerButtonUp()
    {
        if (IsHeld && !isSeen)
            wantsUp = true;
        else
            Change(ButtonStates.ButtonUp);
    }

    /// <summary>A tap that came too early is made now.</summary>
    public void Repeat()
    {
        if (IsHeld)
            return;

        TriggerButtonDown();
        TriggerButtonUp();
    }

    void Change(ButtonStates state)
    {
        State.ChangeState(state);
        (changedIn, isSeen) = (Clock.Frame, false);
    }

    /// <summary>A fixed step passes.</summary>
    internal void See() => isSeen = true;

    /// <summary>Down and up stay until every frame and step has had its look.</summary>
    internal void Settle()
    {
        if (!isSeen || Clock.Frame <= changedIn + 1)
            return;

        if (wantsUp)
        {
            wantsUp = false;
            Change(ButtonStates.ButtonUp);
        }
        else if (IsDown)
            TriggerButtonPressed();
        else if (IsUp)
            State.ChangeState(ButtonStates.Off);
    }
}
