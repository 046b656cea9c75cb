/*
 * Decides which badges the list shows and which row it should scroll to. The equip notice is
 * worked out from the player's data, so it is right before any row exists. The notices for melting
 * and upgrading all are gathered from the icons of the rows, so those must be refreshed first, as
 * OnStart and OnChangeEquipment do.
 */
namespace Orvantis.Game;

// What is worth a look.
public partial class EquipmentSubPanel
{
    internal static EquipmentCsvData DroneKit => EquipmentCsvData.dict["DroneKit"];

    void RefreshNotices()
    {
        RefreshNoticeEquip();
        RefreshNoticeCombine();
        RefreshNoticeUpgrade();
    }

    /// <summary>The last one in the list is the best; whoever has it should wear it. Of nano machines any will do.</summary>
    public virtual void RefreshNoticeEquip()
    {
        // Positions in the list are compared with equipped indexes, so the list must be in index
        // order. With 0, 2 and 5 owned and 2 worn, best is 5, the notice opens and the target is
        // row 5.
        var best = csvDataList.FindLastIndex(static row => Player.GetEquipmentInfo(row) != null);
        var worn = best < 0 ? -1 : Player.GetEquippedIdx(csvDataList[best]);
        var isNano = type == EquipmentCsvData.Type.nanoMachine;
        // A nano machine calls for attention when none is worn; other kinds do when the worn one
        // is not the best.
        var isOpen = best >= 0 && IsWorn && (isNano ? worn < 0 : worn != best);
        var takesKit = type == EquipmentCsvData.Type.drone ? RefreshNoticeDroneSkill() : null;
        // For drones a better one to wear comes before one that waits for its kit; -1 means no
        // target.
        targetScrollIdx = isNano ? worn : isOpen ? best : takesKit?.idx ?? best;
        foreach (var (i, item) in equipmentItems.Index())
            if (item.iconNoticeEquip != null)
                item.iconNoticeEquip.Active = isOpen && (i == best || isNano && Player.GetEquipmentInfo(item.csvData) != null);
        noticeChild?.SetNotice(isOpen || takesKit != null);
    }

    public void RefreshNoticeCombine()
    {
        // Without rows this is false, so the badge stays off until the list has been opened.
        if (iconNoticeCombineAll != null)
            iconNoticeCombineAll.Active = equipmentItems.Any(static item => item.iconNoticeCombine is { Active: true });
    }

    public void RefreshNoticeUpgrade()
    {
        if (iconNoticeUpgradeAll == null)
            return;

        iconNoticeUpgradeAll.Active = equipmentItems.Any(static item => item.iconNoticeUpgrade is { Active: true });
        buttonUpgradeAll!.Need<ButtonLook>().Kind = iconNoticeUpgradeAll.Active ? ButtonKind.Aim : ButtonKind.Other;
    }

    /// <summary>Kits go to drones in their order; the next one, when it can take its kit now.</summary>
    EquipmentCsvData? RefreshNoticeDroneSkill()
    {
        // Rows are cast to EquipmentDroneItem, so a drone list may hold no other kind of row.
        var next = EquipmentDroneItem.FindNextForKit();
        var canTake = next != null && Player.GetEquipmentInfo(next) != null && (Player.GetEquipmentInfo(DroneKit)?.count ?? 0) >= next.materialCount1;
        foreach (var item in equipmentItems.Cast<EquipmentDroneItem>())
        {
            item.iconNoticeSkill.Active = canTake && item.csvData == next;
            // Drones behind the next in turn are locked, except those that have a kit already.
            item.SetSkillLocked(next != null && item.csvData.idx > next.idx && !EquipmentDroneItem.HasKit(item.csvData));
        }
        return canTake ? next : null;
    }

    bool IsWorn => type is <= EquipmentCsvData.Type.equipmentSub7 or EquipmentCsvData.Type.drone or EquipmentCsvData.Type.nanoMachine;
}
