/*
 * Lets the player put a skill into one of six slots. SetCsvData stores the skill and opens the
 * window, and a press on a slot leads to Equip, which equips it, closes the window and sets a
 * short time until the next save. The slot buttons belong to a SkillUsePanel built into the
 * window.
 */
namespace Orvantis.Game;

/// <summary>Asks which slot of the page in use a skill shall take.</summary>
public sealed class PopupEquipSkill : BaseFrame
{
    const int Slots = 6;
    const float SaveWithin = 1;

    [Manager]
    public static PopupEquipSkill? instance;

    public Button[] skillButtons = new Button[Slots];
    public SkillCsvData? csvData;

    /// <summary>Its buttons are those of a bar, so they show what cools down.</summary>
    public static SceneObject Build(out PopupEquipSkill popup)
    {
        popup = new();
        var bar = new SkillUsePanel { skillButtons = new SkillButton[Slots] };
        var slots = Row(new UiRect { Size = new(612, 110) }).Spaced(16).Centered();
        for (var i = 0; i < Slots; i++)
        {
            slots.Children.Add(SkillSlot(out bar.skillButtons[i], (i + 1).ToString(), 84));
            popup.skillButtons[i] = bar.skillButtons[i].button;
        }
        return Popup("PopupEquipSkill", popup, "장착할 슬롯 선택", 660, slots.With(bar));
    }

    public override void OnStart()
    {
        base.OnStart();
        for (var i = 0; i < Slots; i++)
        {
            // Each handler needs its own copy; with i captured, all would pass 6 after the loop.
            var slot = i;
            skillButtons[i].Clicked.Add(() => Equip(slot));
        }
    }

    public void SetCsvData(SkillCsvData csvData)
    {
        this.csvData = csvData;
        SetOn();
    }

    void Equip(int slot)
    {
        // A visible countdown text on the slot counts as cooling down: the skill in it stays and
        // the window remains open.
        if (skillButtons[slot].Get<SkillButton>() is { textRemainCoolTime.SceneObject.Active: true })
        {
            AlertUI.instance?.ShowAlert(SkillUsePanel.CoolingDown.LC());
            return;
        }

        User.instance.EquipSkill(csvData!, slot);
        AudioClips.PlayForUI(AudioClips.Instance?.equipSound);
        SetOff();
        GameSaveDataManager.instance?.SetRemainSaveTime(SaveWithin);
    }
}
