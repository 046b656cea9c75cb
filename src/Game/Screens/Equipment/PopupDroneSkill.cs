/*
 * Lets the player spend kits on a drone, mount a skill on it and roll its stats. SetDrone picks
 * the drone and draws everything; the handlers then change the stack, raise the change event, save
 * and redraw. The kit number in the stack is the count of open slots and drives the whole flow:
 * the first kit opens skill selection, the first skill brings the first roll, and that roll lets
 * further slots open in order. Rolls go through _Modify, whose result may arrive later than the
 * press.
 */
namespace Orvantis.Game;

/// <summary>Kits open a drone for one skill and for stats that are rolled.</summary>
public sealed partial class PopupDroneSkill : BaseFrame
{
    const int Slots = 3;
    /// <summary>
    /// Compared with a skill's id in RefreshDroneSkill, which keeps its cell from being chosen.
    /// </summary>
    const string NeverMounted = "Blink";

    /// <summary>
    /// Indexed by slot, so it needs as many names as there are Slots.
    /// </summary>
    static readonly string[] statNames = ["공격력", "생명력", "방어력"];

    [Manager]
    public static PopupDroneSkill? instance;

    public SceneObject skillParent, objectHint;
    public Label textTitle, textFirstUnlockPrice;
    public Item droneIconItem;
    public Item[] skillItems = [];
    public readonly Label[] textStats = new Label[Slots];
    public readonly PopupDroneSkillModify[] modifyItems = new PopupDroneSkillModify[Slots];
    public Button buttonFirstUnlock;
    public EquipmentDroneItem currentDroneItem;

    static User Player => User.instance;
    EquipmentCsvData Drone => currentDroneItem.csvData;
    /// <summary>
    /// Null when the drone is not owned, or when its stack is of another class; the handlers then
    /// do nothing.
    /// </summary>
    EquipmentDroneInfo? Stack => Player.GetEquipmentInfo(Drone) as EquipmentDroneInfo;
    static int Kits => Player.GetEquipmentInfo(EquipmentSubPanel.DroneKit)?.count ?? 0;

    /// <summary>0 for what has not been rolled yet.</summary>
    public static double ValueOf(EquipmentDroneInfo? stack, int slot) =>
        (slot == 0 ? stack?.stat1Value : stack?.statValues?.ElementAtOrDefault(slot - 1)) ?? 0;

    /// <summary>
    /// Null for a value of 0 lets the caller write its own text for an empty slot. Slot 1 with 1.25
    /// gives "생명력 x1.25".
    /// </summary>
    public static string? TextOf(int slot, double value) =>
        value == 0 ? null : LocalizeString.Format("{0} x{1}".LC(), statNames[slot].LC(), value.ToStringLC("F2"));

    public override void OnStart()
    {
        base.OnStart();
        buttonFirstUnlock.Clicked.Add(OnClickFirstUnlock);
        // Each pass has its own i, so each handler keeps the number of its slot.
        foreach (var (i, slot) in modifyItems.Index())
        {
            slot.buttonUnlock.Clicked.Add(() => OnClickUnlock(i));
            slot.buttonModify.Clicked.Add(() => OnClickModify(i));
        }
    }

    IEnumerable<Button> OwnButtons => [buttonFirstUnlock, .. modifyItems.SelectMany(static slot => new[] { slot.buttonUnlock, slot.buttonModify })];

    /// <summary>
    /// Handed to ServerGate in _Modify as well, so the popup's own buttons must be covered here
    /// along with those of the base.
    /// </summary>
    public override void SetButtonsInteractable(bool value)
    {
        base.SetButtonsInteractable(value);
        foreach (var button in OwnButtons)
            button.Interactable = value;
    }

    public void SetDrone(EquipmentDroneItem droneItem)
    {
        // Goes first, as Drone and Stack are read through it. Init must also run before
        // RefreshDroneSkill, which walks the cells it makes.
        currentDroneItem = droneItem;
        Init();
        textTitle.Text = Drone.name;
        droneIconItem.SetEquipmentCsvData(Drone, 0);
        // A minimum of 0 marks a drone whose stats can't be rolled.
        foreach (var (i, slot) in modifyItems.Index())
            slot.textModifyInfo.Text = Drone.modifyMinValue > 0
                ? LocalizeString.Format("{0} x{1} ~ {2}", statNames[i].LC(), Drone.modifyMinValue, Drone.modifyMaxValue)
                : "없음".LC();
        RefreshDroneInfo();
        RefreshDroneSkill();
        SetOn();
    }

    /// <summary>Satellites stand at the end of the list; theirs can't be mounted.</summary>
    public void Init()
    {
        // The cells are made once and used for all drones; RefreshDroneSkill adapts them to the
        // current one.
        if (skillItems.Length > 0)
            return;

        // Stops at the first satellite, so a skill placed after one in the list would get no cell.
        skillItems = [.. SkillCsvData.list.TakeWhile(static skill => skill.type != SkillCsvData.Type.satellite).Select(skill =>
        {
            skillParent.Children.Add(Cell(out var cell, SkillSize, choosable: true));
            cell.SetSkillCsvData(skill, 0, 0);
            cell.eventSelectItem.Add(SelectSkillItem);
            return cell;
        })];
    }

    public void RefreshDroneInfo()
    {
        var (stack, kits) = (Stack, Drone.materialCount1);
        var open = stack?.kit ?? 0;
        // With 0 kits this button is the way in. With 1 kit slot 0 is open, and slot 1 offers its
        // unlock once stat 0 has a value; with 3 kits no slot is left to open.
        buttonFirstUnlock.SceneObject.Active = open < 1;
        buttonFirstUnlock.Need<PriceLook>().Show(kits.ToStringLC("N0"), Kits >= kits);
        objectHint.Active = open > 0;
        foreach (var (i, slot) in modifyItems.Index())
        {
            var value = ValueOf(stack, i);
            (textStats[i].Text, textStats[i].Color) = TextOf(i, value) is { } text ? (text, Palette.Good) : ("없음".LC(), Palette.Faded);
            // Asks for a value in slot 0, so a second kit can't be spent before a skill is mounted
            // and the first roll has succeeded.
            slot.buttonUnlock.SceneObject.Active = i == open && ValueOf(stack, 0) > 0;
            slot.buttonUnlock.Need<PriceLook>().Show(kits.ToStringLC("N0"), Kits >= kits);
            // An open slot means at least one kit, so the stack is not null here. Without a
            // mounted skill there is no rolling.
            slot.buttonModify.SceneObject.Active = i < open && Drone.modifyPrice >= 1 && !string.IsNullOrEmpty(stack!.skillId);
            // Matches OnClickModify, which charges nothing while the stat is 0.
            if (value == 0)
                slot.buttonModify.Need<PriceLook>().ShowFree();
            else
                slot.buttonModify.Need<PriceLook>().Show(Drone.modifyPrice.ToStringLC("N0"), Player.userInfo.allDia >= Drone.modifyPrice);
        }
    }

    public void RefreshDroneSkill()
    {
        var stack = Stack;
        foreach (var cell in skillItems)
        {
            var skill = cell.skillCsvData!;
            var level = Player.GetSkillLevel(skill.uniqueIdStr);
            cell.SetSkillCsvData(skill, 0, level);
            cell.imageSelected!.Active = skill.uniqueIdStr == stack?.skillId;
            // Needs a kit in the drone, a learned skill and a drone of at least the skill's rank.
            cell.button.Interactable = stack is { kit: > 0 } && level >= 1 && Drone.rank >= skill.rank && skill.uniqueIdStr != NeverMounted;
            if (cell.button.Interactable)
                cell.SetNormalColor();
            else
                cell.SetDisabledColor();
        }
    }

    public void OnClickFirstUnlock() => OnClickUnlock(0);

    /// <summary>Stats open in their order; each is rolled once for free.</summary>
    public void OnClickUnlock(int slot)
    {
        // Only the next slot in turn can open: with 1 kit used that is slot 1. A repeated press
        // for a slot just opened ends here, before a kit is taken.
        if (Stack is not { } stack || slot != stack.kit)
            return;
        if (Kits < Drone.materialCount1)
        {
            AlertUI.instance?.ShowAlert("드론 강화 키트가 부족합니다.".LC());
            return;
        }

        stack.kit++;
        Player.EventChangeEquipment(Drone);
        Player.PickEquipment(EquipmentSubPanel.DroneKit, -Drone.materialCount1);
        // Slot 0 is not rolled here but when its first skill is chosen, in SelectSkillItem.
        if (slot > 0)
            _Modify(0, slot);
        // Follows both the opening and the payment, so that they are saved together.
        GameSaveDataManager.instance?.SaveToServerNow(false);
        RefreshDroneInfo();
        RefreshDroneSkill();
        currentDroneItem.RefreshDroneSkillInfo();
        AudioClips.PlayForUI(AudioClips.Instance?.upgradeSound);
    }

    public void SelectSkillItem(Item cell)
    {
        if (Stack is not { } stack)
            return;

        var isFlying = Drone.idx == Player.userInfo.equippedDroneIdx;
        // Changing the skill of the drone in flight is refused while that skill is not ready;
        // otherwise a swap could get round the waiting time. With no living drone the change goes
        // through.
        if (isFlying && LevelManager.Instance?.curDrone.Alive() is { IsSkillReady: false })
        {
            AlertUI.instance?.ShowAlert(SkillUsePanel.CoolingDown.LC());
            return;
        }

        stack.skillId = cell.skillCsvData!.uniqueIdStr;
        Player.EventChangeEquipment(Drone);
        // The drone in flight has to be told, as the stack alone holds just the id.
        if (isFlying)
            Player.EquipDroneSkill(cell.skillCsvData);
        // The first skill brings the first free roll. Later changes of skill leave the value as it
        // is.
        if (Drone.modifyPrice > 0 && stack.stat1Value == 0)
            _Modify(0, 0);
        GameSaveDataManager.instance?.SetRemainSaveTime(EquipmentItem.SaveWithin);
        currentDroneItem.RefreshDroneSkillInfo();
        RefreshDroneInfo();
        RefreshDroneSkill();
        AudioClips.PlayForUI(AudioClips.Instance?.equipSound);
    }

    /// <summary>Free as long as the stat has no value: its first roll may have been refused.</summary>
    public void OnClickModify(int slot)
    {
        if (Drone.modifyPrice >= 1)
            _Modify(ValueOf(Stack, slot) == 0 ? 0 : Drone.modifyPrice, slot);
    }

    void _Modify(int price, int slot)
    {
        // Both are kept for the callback, because the popup may show another drone by the time it
        // runs. The stack is looked up again inside for the same reason.
        var (droneItem, drone) = (currentDroneItem, Drone);
        ServerGate.Pass(SetButtonsInteractable, "드론 재설정 실패.", () =>
        {
            if (Player.GetEquipmentInfo(drone) is not EquipmentDroneInfo stack)
                return;

            // Rolled in whole hundredths, with 1 added so that the maximum can come up: 1.1 to 1.5
            // gives 110 to 150, then 1.10 to 1.50.
            var value = Chance.Range(Hundredths(drone.modifyMinValue), Hundredths(drone.modifyMaxValue) + 1) / 100.0;
            // Stored before the stats are worked out anew, and the gems are taken in the same
            // pass, so a refused roll neither changes the stat nor costs anything.
            Store(stack, slot, value);
            Player.EventChangeEquipment(drone);
            Player.attrList[0].RecalcStatWithUpgradeEvent();
            Player.userInfo.SubtractDia(price, "장비", "드론", "재설정", drone.name, level: slot, result: value.ToStringLC("F2"));
            RefreshDroneInfo();
            GameSaveDataManager.instance?.SaveToServerNow(false);
            droneItem.RefreshDroneSkillInfo();
            AudioClips.PlayForUI(AudioClips.Instance?.abilityModifySound);
        }, () => Player.userInfo.allDia < price ? "보석이 부족합니다." : null);
    }

    /// <summary>
    /// The cast cuts off decimals, so the small addition saves products that fall just short:
    /// 114.99999 becomes 115 and not 114.
    /// </summary>
    static int Hundredths(float value) => (int)(value * 100 + 0.01f);

    /// <summary>
    /// Slot 0 has a field of its own; slots 1 and 2 go to places 0 and 1 of statValues, as ValueOf
    /// reads them.
    /// </summary>
    static void Store(EquipmentDroneInfo stack, int slot, double value)
    {
        if (slot == 0)
        {
            stack.stat1Value = value;
            return;
        }

        var values = stack.statValues ?? [];
        // Brings a missing or shorter array to two places and keeps the values in it. Resizing may
        // make a new array, so it is assigned back below.
        Array.Resize(ref values, Slots - 1);
        values[slot - 1] = value;
        stack.statValues = values;
    }
}
