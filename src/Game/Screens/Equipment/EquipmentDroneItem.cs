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

    public static SceneObject Build()
    {
        var item = new EquipmentDroneItem();
        var stats = Column(new UiRect { Size = new(190, 66) }).Spaced(2);
        for (var i = 0; i < item.textStats.Length; i++)
            stats.Children.Add(Text(out item.textStats[i], 14, Palette.Good));
        var manage = PriceLine(out item.buttonSkill, out item.textUnlockPrice, "관리", 168);
        item.textUnlockTitle = manage.Need<ButtonLook>().texts[0];
        manage.Need<ButtonLook>().kind = ButtonKind.Other;
        return Build(item, [Text(out item.textDescDrone, 13, Palette.Second)], [EquipButton(item), CombineButton(item), UpgradeButton(item)],
            Widgets.Cell(out item.skillItem, 72), stats, manage.Under(
                new SceneObject("SkillLock")
                {
                    UiRect = UiRect.Fill(),
                    Components = [new Image { Sprite = Assets.Get<Sprite>("UI/button-disabled"), Beyond = new(0, 0, 0, 4), TakesPointer = false }],
                    Children = [Picture("UI/lock", 26).In(new() { Size = new(26), AnchoredPosition = new(0, 4) })],
                }.As(out item.objectSkillLock).Hidden(),
                Badge().As(out item.iconNoticeSkill).Hidden()));
    }

    public static bool HasKit(EquipmentCsvData row) => Player.GetEquipmentInfo(row) is EquipmentDroneInfo { kit: > 0 };

    /// <summary>Kits go to drones in the order of the table.</summary>
    public static EquipmentCsvData? FindNextForKit() => EquipmentCsvData.typeListDict[EquipmentCsvData.Type.drone].Find(static row => !HasKit(row));

    public override void OnCreate()
    {
        base.OnCreate();
        buttonSkill.Clicked.Add(OnClickButtonSkill);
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
        textUnlockTitle.SceneObject.Parent!.Active = !value;
    }

    public void RefreshDroneSkillInfo()
    {
        var stack = (EquipmentDroneInfo?)Stack;
        var takesKit = stack is { kit: 0 };
        textUnlockTitle.Text = (takesKit ? "키트 적용" : "관리").LC();
        textUnlockPrice.SceneObject.Active = takesKit;
        for (var i = 0; i < textStats.Length; i++)
            textStats[i].Text = PopupDroneSkill.TextOf(i, PopupDroneSkill.ValueOf(stack, i)) ?? "";
        if (string.IsNullOrEmpty(stack?.skillId))
            skillItem.SetNull();
        else
            skillItem.SetSkillCsvData(stack.skillId, 0, Player.GetSkillLevel(stack.skillId));
    }

    public void OnClickButtonSkill()
    {
        if (FindNextForKit() is not { } next || next.idx >= csvData.idx || HasKit(csvData))
            PopupDroneSkill.instance?.SetDrone(this);
    }

    protected override bool CanUpgrade() => HasCopiesForUpgrade;
}
