namespace Orvantis.Game;

public partial class EquipmentSubPanel
{
    /// <summary>Particles that no nano machine needs become research journals.</summary>
    const int ParticlesForJournal = 2;

    /// <summary>Fills its frame; the buttons for all at once stand in the frame's head.</summary>
    public static SceneObject Build(EquipmentCsvData.Type type, NoticeChild badge, EquipmentPopups popups, float top)
    {
        var panel = new EquipmentSubPanel { type = type, noticeChild = badge, popupCombineAll = popups.combine, popupUpgradeAll = popups.upgrade };
        if (type == EquipmentCsvData.Type.nanoMachine)
            return Board("EquipmentSubPanel", panel, ChangeItem.Build("Journal", ParticlesForJournal).OnBoard(974, 98), panel.List(top));

        return Board("EquipmentSubPanel", panel,
            Button(out panel.buttonCombineAll!, "일괄 합성").OnBoard(878, 98).WithBadge(out panel.iconNoticeCombineAll!),
            Button(out panel.buttonUpgradeAll!, "일괄 강화", ButtonKind.Aim).OnBoard(1022, 98).WithBadge(out panel.iconNoticeUpgradeAll!),
            panel.List(top));
    }

    protected SceneObject List(float top)
    {
        var list = ListOf(out equipmentItemParent, columns: 2, EquipmentItem.HeightOf(type)).OnBoardDown(84, top, 1112, 679 - top);
        equipmentScrollRect = list.Need<ScrollView>();
        return list;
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
