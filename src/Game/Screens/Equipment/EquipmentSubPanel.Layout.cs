namespace Orvantis.Game;

public partial class EquipmentSubPanel
{
    /// <summary>Fills its frame; the buttons for all at once stand in the frame's head.</summary>
    public static SceneObject Build(EquipmentCsvData.Type type, NoticeChild badge, EquipmentPopups popups, float top)
    {
        var panel = new EquipmentSubPanel { type = type, noticeChild = badge, popupCombineAll = popups.combine, popupUpgradeAll = popups.upgrade };
        var hasMore = type is EquipmentCsvData.Type.drone or EquipmentCsvData.Type.amplifier;
        var list = ListOf(out panel.equipmentItemParent, columns: 2, rowHeight: EquipmentItem.RowHeight + (hasMore ? 18 : 0)).OnBoardDown(84, top, 1112, 679 - top);
        panel.equipmentScrollRect = list.Need<ScrollView>();
        return Board("EquipmentSubPanel", panel,
            Button(out panel.buttonCombineAll!, "일괄 합성").OnBoard(878, 98).Under(Badge().As(out panel.iconNoticeCombineAll!).Hidden()),
            Button(out panel.buttonUpgradeAll!, "일괄 강화", ButtonKind.Aim).OnBoard(1022, 98).Under(Badge().As(out panel.iconNoticeUpgradeAll!).Hidden()),
            list);
    }
}

/// <summary>Questions that all lists of equipment share.</summary>
public sealed class EquipmentPopups
{
    public readonly PopupEquipmentAll combine = new PopupCombineEquipmentAll(), upgrade = new PopupUpgradeEquipmentAll();

    /// <summary>To be put above the main frames.</summary>
    public readonly SceneObject[] objects;

    public EquipmentPopups() => objects = [combine.Build("PopupCombineEquipmentAll", "일괄 합성"), upgrade.Build("PopupUpgradeEquipmentAll", "일괄 강화")];
}
