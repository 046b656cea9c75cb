/*
 * Builds the research board and its rows, and wires the widgets into the panel's and the items'
 * fields. Build makes the board with an empty list; the panel's OnStart later calls Row for each
 * material and adds the result to that list.
 */
namespace Orvantis.Game;

public sealed partial class CharacterMonsterPanel
{
    const float RowHeight = 88, ButtonWidth = 112;

    /// <summary>
    /// The badge and the result popup live outside the board, so the caller hands them in.
    /// </summary>
    public static SceneObject Build(NoticeChild badge, PopupMonsterResult results)
    {
        var panel = new CharacterMonsterPanel { noticeChild = badge, popupMonsterResult = results };
        return Board("MonsterPanel", panel,
            Button(out panel.buttonDetail, "?", width: 44).OnBoard(808, 98),
            Balance(out panel.textJournalCount, "Equipment/Journal").With(ResourceTooltip.Of("Journal")).OnBoard(864, 104),
            Button(out panel.buttonUpgradeAll, "일괄 강화", ButtonKind.Aim).OnBoard(1022, 98).WithBadge(out panel.iconNoticeUpgradeAll),
            ListOf(out panel.characterMonsterParent, columns: 2, rowHeight: RowHeight).OnBoardDown(84, 162, 1112, 517));
    }

    /// <summary>The picture leads to the monster, the number on it explains what the monster drops.</summary>
    static SceneObject Row(EquipmentCsvData material, out CharacterMonsterItem item)
    {
        item = new();
        var cell = Cell(out var picture, 66);
        (item.imageMonster, item.textResource, item.buttonMonster) = (picture.imageIcon, picture.textCount, picture.button);
        item.textResource.Size = 17; // monsters have their faces low
        item.textResource.SceneObject.UiRect!.AnchoredPosition = new(-4, -4);
        // The number gets a button of its own and takes the pointer, so that a press on it does
        // not go to the picture's button beneath.
        item.textResource.SceneObject.With(new Button(), ResourceTooltip.Of(material.uniqueId)).Need<Image>().TakesPointer = true;
        cell.Under(ToolButton(out item.buttonExchangeMaterial, "UI/tool-loop").Sized(32, 28).At(-7, -7));
        var upgrade = PriceButton(out item.buttonUpgrade, out item.textPrice, "강화", "", ButtonWidth).WithBadge(out item.iconNotice);
        // The price icon is built with an empty name and gets its sprite in SetMaterialData. The
        // path must match the children that PriceButton makes.
        item.imagePriceIcon = upgrade.Find("Price/ImagePriceIcon")!.Need<Image>();
        var journal = PriceButton(out item.buttonUpgradeJournal, out item.textPriceJournal, "일지", "Equipment/Journal", ButtonWidth)
            .WithBadge(out item.iconNoticeJournal);
        // Leaves 100 of the button's 112 for the price.
        foreach (var button in new[] { upgrade, journal })
            button.Find("Price")!.UiRect!.Size = new(ButtonWidth - 12, 22); // Korean amounts are long
        // Qualified because the plain name Row would find this class's own method.
        return Widgets.Row("CharacterMonsterItem", item, RowHeight, cell,
            [Text(out item.textTitle, 16), Text(out item.textCurrentDesc, 14, Palette.Second), Text(out item.textBaseDesc, 13, Palette.Second)],
            upgrade, journal);
    }
}
