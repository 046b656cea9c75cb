/*
 * Shows a drone's row with its kit, skill and three stats beside the usual buttons. Build puts the
 * kit button into the head of the row, under a cover that SetSkillLocked shows or hides.
 * RefreshDroneSkillInfo reads the owned drone and decides between offering a kit and managing one.
 * Kits follow the table's order, so FindNextForKit serves the cover's message, its shortcut and
 * the check in OnClickButtonSkill.
 */
namespace Orvantis.Game;

/// <summary>A drone needs no amplifier to grow. With a kit it carries a skill and stats of its own.</summary>
public sealed class EquipmentDroneItem : EquipmentItem
{
    public Label textDescDrone, textUnlockTitle, textUnlockPrice;

    /// <summary>Attack, life and defense of its kit.</summary>
    public readonly Label[] textStats = new Label[3];
    public Button buttonSkill;
    public Item skillItem;
    public SceneObject iconNoticeSkill, objectSkillLock;

    /// <summary>The kit stands beside the name, and what it adds below.</summary>
    public static SceneObject Build()
    {
        var item = new EquipmentDroneItem();
        var stats = Row(new UiRect { Size = new(100, 20) });
        for (var i = 0; i < item.textStats.Length; i++)
            stats.Children.Add(Text(out item.textStats[i], 13, Palette.Good).Growing());
        var manage = PriceLine(out item.buttonSkill, out item.textUnlockPrice, "관리", ButtonWidth);
        // The button's first text is its caption, kept here because it changes between applying a
        // kit and managing it.
        item.textUnlockTitle = manage.Need<ButtonLook>().texts[0];
        manage.Need<ButtonLook>().kind = ButtonKind.Other;
        manage.Under(
            Closed("SkillLock", Text("키트 적용", 14, Palette.OnGrey, Align.Center, ink: true).Filling(new(34, 8, 2, 9)),
                new() { tell = TellOfNext, leads = ShowNext }).As(out item.objectSkillLock).Hidden(),
            Badge().As(out item.iconNoticeSkill).Hidden());
        var head = Row(new UiRect { Size = new(100, 46) },
            Column(100, Text(out item.textTitle, 17), Text(out item.textDesc, 14, Palette.Second)).Spaced(2).Growing(),
            Widgets.Cell(out item.skillItem, 44), manage).Spaced(10);
        return Build(item, [head, Text(out item.textDescDrone, 13, Palette.Second), stats], 2,
            [EquipButton(item), CombineButton(item), UpgradeButton(item)], []);
    }

    /// <summary>
    /// False for a drone not owned as well as for one whose kit is 0.
    /// </summary>
    public static bool HasKit(EquipmentCsvData row) => Player.GetEquipmentInfo(row) is EquipmentDroneInfo { kit: > 0 };

    /// <summary>Kits go to drones in the order of the table.</summary>
    public static EquipmentCsvData? FindNextForKit() => EquipmentCsvData.typeListDict[EquipmentCsvData.Type.drone].Find(static row => !HasKit(row));

    static string TellOfNext() => LocalizeString.Format("먼저 {0}에 키트를 적용해야 합니다.".LC(), FindNextForKit()?.name ?? "");

    static void ShowNext()
    {
        // Searches the list that is open in the equipment tabs. Without a next drone, or if a link
        // of this chain is missing, nothing happens.
        if (FindNextForKit() is { } next)
            GotoUtil.Instance?.equipmentFrame_TabMenu.currentItem?.linkedObject?.Get<EquipmentSubPanel>()?.Show(next);
    }

    public override void OnCreate()
    {
        base.OnCreate();
        buttonEquip!.Clicked.Add(TellOfMissingSkill);
        buttonSkill.Clicked.Add(OnClickButtonSkill);
        // Answers presses while the button is disabled, which is as long as the drone is not
        // owned.
        buttonSkill.Refused.Add(TellWayToFirst);
    }

    public override void SetEquipment(EquipmentCsvData csvData)
    {
        base.SetEquipment(csvData);
        textDescDrone.Text = LocalizeString.Format("강화1당 추가 {0}".LC(), LocalizeString.Format(csvData.desc, csvData.stat1Value));
        textUnlockPrice.Text = csvData.materialCount1.ToStringLC("N0");
    }

    public override void _RefreshInfo()
    {
        base._RefreshInfo();
        buttonSkill.Interactable = Stack != null;
        RefreshDroneSkillInfo();
    }

    /// <summary>Drones before it still lack their kit.</summary>
    public void SetSkillLocked(bool value)
    {
        objectSkillLock.Active = value;
        // The caption's parent holds the button's normal content, which gives way while the cover
        // with its own text lies on top.
        textUnlockTitle.SceneObject.Parent!.Active = !value;
    }

    public void RefreshDroneSkillInfo()
    {
        // Null while the drone is not owned. It then shows the caption for managing, without a
        // price, just as with a kit; only an owned drone with kit 0 offers the kit and its price.
        var stack = (EquipmentDroneInfo?)Stack;
        var takesKit = stack is { kit: 0 };
        textUnlockTitle.Text = (takesKit ? "키트 적용" : "관리").LC();
        textUnlockPrice.SceneObject.Active = takesKit;
        for (var i = 0; i < textStats.Length; i++)
            textStats[i].Text = PopupDroneSkill.TextOf(i, PopupDroneSkill.ValueOf(stack, i)) ?? "";
        // No drone and no skill both end as an empty string here, which hides the skill cell.
        var skill = stack?.skillId ?? "";
        skillItem.SceneObject.Active = skill != "";
        if (skill != "")
            skillItem.SetSkillCsvData(skill, 0, Player.GetSkillLevel(skill));
    }

    /// <summary>Badges lead to the highest drone, which may lack what a lesser one can do.</summary>
    void TellOfMissingSkill()
    {
        // Speaks up only if this drone is worn without a skill while some other owned drone has
        // one.
        if (IsEquipped && !HasSkill(Stack) && Player.userInfo.drones.Values.Any(HasSkill))
            AlertUI.instance?.ShowAlert("이 드론에는 아직 초능력이 없습니다.".LC(), noSound: true);

        static bool HasSkill(EquipmentInfo? drone) => drone is EquipmentDroneInfo { skillId: not (null or "") };
    }

    /// <summary>
    /// Opens for a drone up to the next one in line, for one that has its kit, or once all have
    /// theirs. If the next has idx 3, idx 5 without a kit does nothing, while idx 3 opens the
    /// popup.
    /// </summary>
    public void OnClickButtonSkill()
    {
        if (FindNextForKit() is not { } next || next.idx >= csvData.idx || HasKit(csvData))
            PopupDroneSkill.instance?.SetDrone(this);
    }

    /// <summary>
    /// Asks only for copies, with no condition about an amplifier.
    /// </summary>
    protected override bool CanUpgrade() => HasCopiesForUpgrade;
}
