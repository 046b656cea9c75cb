namespace Orvantis.Game;

/// <summary>Presses the hero's skill as long as its button is held; an empty slot leads to where it is filled.</summary>
public sealed class SkillTouch : Component
{
    /// <summary>1 to 7.</summary>
    public int number;

    const int SatelliteSlot = 7;

    bool isHeld;

    public override void OnCreate() => Need<SkillButton>().button.Clicked.Add(FillSlot);

    void FillSlot()
    {
        if (Need<SkillButton>().csvData is not null)
            return;

        if (number == SatelliteSlot)
            GotoUtil.Instance?.Goto_EquipmentFrame_Satellite();
        else
            GotoUtil.Instance?.Goto_SkillFrame();
    }

    public override void OnPointerDown(PointerEvent? pointer)
    {
        isHeld = true;
        LevelManager.Instance?.SimulateSkillButtonDownFromUI(number);
    }

    public override void OnPointerUp(PointerEvent? pointer) => LetGo();

    /// <summary>Out of sight it does not hear that the pointer lets go.</summary>
    public override void OnDisable() => LetGo();

    void LetGo()
    {
        if (!isHeld)
            return;

        isHeld = false;
        LevelManager.Instance?.SimulateSkillButtonUpFromUI(number);
    }
}
