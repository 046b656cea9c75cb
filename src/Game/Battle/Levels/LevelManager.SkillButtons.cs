/*
 * Carries presses of skill buttons 1 to 7 to the input button, which triggers the skill, and to
 * the widget, which shows the effect. The FromUI methods also note the finger's state in
 * _buttonFromUIStates, and HoldSkillButtons moves that state on or repeats the press. The methods
 * without FromUI leave the note alone, so a press made through them is not repeated from here.
 */
namespace Orvantis.Game;

// The one way to the seven skill buttons: fingers and the hero's own mind press them alike.
public partial class LevelManager
{
    readonly ButtonStates[] _buttonFromUIStates = new ButtonStates[7];

    public void SimulateSkillButtonDownFromUI(int buttonNum)
    {
        Remember(buttonNum, ButtonStates.ButtonDown);
        SimulateSkillButtonDown(buttonNum);
        SkillButton(buttonNum)?.IsWanted = true;
    }

    public void SimulateSkillButtonUpFromUI(int buttonNum)
    {
        Remember(buttonNum, ButtonStates.ButtonUp);
        SimulateSkillButtonUp(buttonNum);
    }

    public void SimulateSkillButtonPressedFromUI(int buttonNum)
    {
        SetPauseState(false);
        // The widget has the last word: while it is not held nothing is triggered, though the
        // noted state stays pressed until an up arrives.
        if (Widget(buttonNum) is { isButtonPressed: true })
            SimulateSkillButtonPressed(buttonNum);
    }

    public void SimulateSkillButtonDown(int buttonNum)
    {
        SkillButton(buttonNum)?.TriggerButtonDown();
        Widget(buttonNum)?.ShowButtonDownEffect();
    }

    public void SimulateSkillButtonPressed(int buttonNum) => SkillButton(buttonNum)?.TriggerButtonPressed();

    public void SimulateSkillButtonUp(int buttonNum)
    {
        SkillButton(buttonNum)?.TriggerButtonUp();
        Widget(buttonNum)?.ShowButtonUpEffect();
    }

    void Remember(int buttonNum, ButtonStates state)
    {
        if (buttonNum is >= 1 and <= 7)
            _buttonFromUIStates[buttonNum - 1] = state;
    }

    /// <summary>
    /// Looking a button up also ends a pause, even when the number is out of range and null comes
    /// back.
    /// </summary>
    InputButton? SkillButton(int buttonNum)
    {
        SetPauseState(false);
        return buttonNum is >= 1 and <= 7 ? InputManager.Instance?.SkillButtons[buttonNum - 1] : null;
    }

    SkillButton? Widget(int buttonNum) =>
        hud.inGameSkillUsePanel.Alive()?.skillButtons is { } widgets && buttonNum >= 1 && buttonNum <= widgets.Length ? widgets[buttonNum - 1].Alive() : null;

    /// <summary>A finger that stays holds its skill from the second frame on.</summary>
    void HoldSkillButtons()
    {
        for (var i = 0; i < _buttonFromUIStates.Length; i++)
            switch (_buttonFromUIStates[i])
            {
                case ButtonStates.ButtonDown:
                    // Only the state moves on, because the down was triggered when the finger
                    // landed; the next call sends the first press.
                    _buttonFromUIStates[i] = ButtonStates.ButtonPressed;
                    break;
                case ButtonStates.ButtonUp:
                    _buttonFromUIStates[i] = ButtonStates.Off;
                    break;
                case ButtonStates.ButtonPressed:
                    SimulateSkillButtonPressedFromUI(i + 1);
                    break;
            }
    }
}
