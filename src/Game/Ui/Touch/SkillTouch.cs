namespace Orvantis.Game;

/// <summary>Presses the hero's skill as long as its button is held; an empty slot leads to where it is filled.</summary>
public sealed class SkillTouch : Component
{
    /// <summary>1 to 7.</summary>
    public int number;

    const int SatelliteSlot = 7;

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
        if (pointer?.Id != -2)
            LevelManager.Instance.Alive()?.SimulateSkillButtonDownFromUI(number);
    }

    public override void OnPointerUp(PointerEvent? pointer)
    {
        if (pointer?.Id != -2)
            LevelManager.Instance.Alive()?.SimulateSkillButtonUpFromUI(number);
    }
}
