/*
 * Builds the rows of the equipment lists and the buttons they share. Build by type picks the row
 * class, and the protected overloads assemble cell, texts, buttons and actions and store the parts
 * in the item's fields. The button helpers fill their own fields, so a row without one of these
 * buttons leaves those fields unset. HeightOf gives a list the height for a type without building
 * a row.
 */
namespace Orvantis.Game;

public partial class EquipmentItem
{
    protected const float ButtonWidth = 132;
    const float LineHeight = 22, Face = 12, BesideCheck = 36, WithoutButtons = 46;
    const float RowHeight = 106;

    /// <summary>Copies that melt into the next better one.</summary>
    public Label? textCombinePrice;
    public Item Cell;
    public Label? textUpgradeLock;

    /// <summary>Sparks when it has grown.</summary>
    public SceneObject fxUpgrade;

    /// <summary>The row of that kind; its upgrade says so while an amplifier is missing.</summary>
    public static SceneObject Build(EquipmentCsvData.Type type)
    {
        // Only the default row wraps its upgrade button in Lockable. The special rows come without
        // that cover, and their classes decide themselves what an upgrade needs.
        switch (type)
        {
            case EquipmentCsvData.Type.drone:
                return EquipmentDroneItem.Build();
            case EquipmentCsvData.Type.nanoMachine:
                return EquipmentNanoItem.Build();
            case EquipmentCsvData.Type.computer:
                return EquipmentComputerItem.Build();
            case EquipmentCsvData.Type.amplifier:
                var amplifier = new EquipmentAmplifierItem();
                return Build(amplifier, [Text(out amplifier.textDescUpgrade, 13, Palette.Second)], [CombineButton(amplifier), UpgradeButton(amplifier)]);
            default:
                var item = new EquipmentItem();
                return Build(item, [], [EquipButton(item), CombineButton(item), Lockable(item, UpgradeButton(item))]);
        }
    }

    /// <summary>
    /// The first arm relies on the enum's order. An amplifier gives 106 + 22 = 128 and a computer
    /// 106 + 22 - 46 + 16 = 98, as in Build below, so a change to one calculation needs the other.
    /// </summary>
    public static float HeightOf(EquipmentCsvData.Type type) => type switch
    {
        <= EquipmentCsvData.Type.equipmentSub7 => RowHeight,
        EquipmentCsvData.Type.drone => RowHeight + 2 * LineHeight + 4,
        EquipmentCsvData.Type.computer => RowHeight + LineHeight - WithoutButtons + 16,
        _ => RowHeight + LineHeight,
    };

    /// <summary>Buttons stand below the texts, actions at the right end.</summary>
    protected static SceneObject Build(EquipmentItem item, SceneObject[] lines, SceneObject[] buttons, params SceneObject[] actions) =>
        Build(item, [Text(out item.textTitle, 17), Text(out item.textDesc, 14, Palette.Second), .. lines], lines.Length, buttons, actions);

    /// <param name="more">Lines beside name and effect.</param>
    protected static SceneObject Build(EquipmentItem item, SceneObject[] texts, int more, SceneObject[] buttons, SceneObject[] actions)
    {
        // Each extra line adds 22, and a row without buttons is 46 - 16 = 30 lower. For a
        // computer, with one line and no buttons, that makes 106 + 22 - 30 = 98.
        var height = RowHeight + more * LineHeight - (buttons.Length > 0 ? 0 : WithoutButtons - 16);
        // The cell's parts are also stored in the item's own fields, so that code working on the
        // row reaches them without going through Cell.
        var cell = Widgets.Cell(out item.Cell, 82).Under(CharacterUpgradePanel.Sparks(18, 1.6f, 0.22f).As(out item.fxUpgrade));
        (item.imageFrame, item.icon) = (item.Cell.imageFrame, item.Cell.imageIcon);
        (item.textCount, item.textSubRank) = (item.Cell.textCount, item.Cell.textSubRank);
        item.locked = item.Cell.imageLock!.SceneObject;
        // The buttons join the texts as their last entry, which puts them below. Their line is 49
        // high when there are extra lines and 44 otherwise.
        if (buttons.Length > 0)
            texts = [.. texts, Row(new UiRect { Size = new(100, more > 0 ? 49 : 44) }, buttons).Spaced(10).Named("Buttons")];
        return Row("EquipmentItem", item, height, cell, texts, actions);
    }

    protected static SceneObject EquipButton(EquipmentItem item)
    {
        var button = Button(out item.buttonEquip!, out item.textEquip!, "장착", width: ButtonWidth);
        // Starts hidden, like the badge below, until the row's state calls for it.
        button.Children.Add(Picture("UI/check", 22).At(14, 4, Align.Left).Named("EquipOn").Hidden());
        return button.Under(LowBadge().As(out item.iconNoticeEquip!).Hidden());
    }

    protected static SceneObject CombineButton(EquipmentItem item)
    {
        var button = PriceLine(out item.buttonCombine!, out item.textCombinePrice!, "합성", ButtonWidth);
        button.Need<ButtonLook>().kind = ButtonKind.Other;
        // The number of copies is the same constant for each row, so it is written once here and
        // not on refresh.
        item.textCombinePrice.Text = GameConst.EquipmentCombineCount.ToString();
        return button.Under(LowBadge().As(out item.iconNoticeCombine!).Hidden());
    }

    /// <summary>
    /// Stores button, price label and badge in the item. An upgrade button made in another way,
    /// like the computer's, has to fill buttonUpgrade and iconNoticeUpgrade itself.
    /// </summary>
    protected static SceneObject UpgradeButton(EquipmentItem item, string caption = "강화") =>
        PriceLine(out item.buttonUpgrade!, out item.textUpgradePrice!, caption, ButtonWidth).Under(LowBadge().As(out item.iconNoticeUpgrade!).Hidden());

    /// <summary>
    /// The message is a function because csvData is not yet set when the row is built; it is read
    /// only when the reason is asked for. The cover from Closed fills the whole button and has a
    /// Button of its own, so a press meets the cover and its reason. It starts hidden, and
    /// objectUpgradeLock is the handle to show it.
    /// </summary>
    static SceneObject Lockable(EquipmentItem item, SceneObject button) => button.Under(Closed("UpgradeLock",
        Text(out item.textUpgradeLock, 14, Palette.OnGrey, Align.Center, ink: true).Filling(new(32, 8, 3, 10)),
        new()
        {
            tell = () => LocalizeString.Format("{0} 증폭기가 있어야 강화할 수 있습니다.".LC(), GameConst.SubRankStrs[item.csvData.idx]),
            leads = item.GoToAmplifier,
        }).As(out item.objectUpgradeLock!).Hidden());

    /// <summary>Lies over a button for as long as it cannot be used, and tells why.</summary>
    protected static SceneObject Closed(string name, SceneObject text, Reason reason) => new(name)
    {
        UiRect = UiRect.Fill(),
        Components = [new Image { Sprite = Assets.Get<Sprite>("UI/button-disabled"), Beyond = new(0, 0, 0, 4) }, new Button(), reason],
        Children = [Picture("UI/lock", 24).At(10, 3, Align.Left), text],
    };
}
