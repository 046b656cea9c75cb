namespace Orvantis.Game;

// The one way to the seven skill buttons: fingers and the hero's own mind press them alike.
public partial class LevelManager
{
    /// <summary>The navigation of the map stands.</summary>
    public event Action? eventBuildNavMesh;

    public void RaiseBuildNavMesh() => eventBuildNavMesh?.Invoke();

    public void SimulateSkillButtonDown(int buttonNum) => SkillButton(buttonNum)?.TriggerButtonDown();
    public void SimulateSkillButtonPressed(int buttonNum) => SkillButton(buttonNum)?.TriggerButtonPressed();
    public void SimulateSkillButtonUp(int buttonNum) => SkillButton(buttonNum)?.TriggerButtonUp();

    InputButton? SkillButton(int buttonNum)
    {
        SetPauseState(false);
        return buttonNum is >= 1 and <= 7 ? InputManager.Instance.Alive()?.SkillButtons[buttonNum - 1] : null;
    }
}
