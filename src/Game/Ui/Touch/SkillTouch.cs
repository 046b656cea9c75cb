namespace Orvantis.Game;

/// <summary>Presses the hero's skill as long as its button is held.</summary>
public sealed class SkillTouch : Component
{
    /// <summary>1 to 7.</summary>
    public int number;

    public override void OnPointerDown(PointerEvent? pointer)
    {
        if (pointer?.Id != -2)
            LevelManager.Instance.Alive()?.SimulateSkillButtonDownFromUI(number);
    }

    public override void OnPointerUp(PointerEvent? pointer)
    {
        if (pointer?.Id != -2)
            LevelManager.Instance.Alive()?.SimulateSkillButtonUpFromUI(number);
    }
}
