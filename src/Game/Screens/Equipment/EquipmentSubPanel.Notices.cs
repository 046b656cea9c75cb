namespace Orvantis.Game;

// What is worth a look.
public partial class EquipmentSubPanel
{
    void RefreshNotices()
    {
        RefreshNoticeEquip();
        RefreshNoticeCombine();
        RefreshNoticeUpgrade();
    }

    /// <summary>The last one in the list is the best; whoever has it should wear it.</summary>
    public virtual void RefreshNoticeEquip()
    {
        var best = csvDataList.FindLastIndex(static row => Player.GetEquipmentInfo(row) != null);
        var isOpen = best >= 0 && IsWorn && best != Player.GetEquippedIdx(csvDataList[best]);
        targetScrollIdx = best;
        foreach (var (i, item) in equipmentItems.Index())
            if (item.iconNoticeEquip != null)
                item.iconNoticeEquip.Active = isOpen && i == best;
        noticeChild?.SetNotice(isOpen);
    }

    public void RefreshNoticeCombine()
    {
        if (iconNoticeCombineAll != null)
            iconNoticeCombineAll.Active = equipmentItems.Any(static item => item.iconNoticeCombine is { Active: true });
    }

    public void RefreshNoticeUpgrade()
    {
        if (iconNoticeUpgradeAll != null)
            iconNoticeUpgradeAll.Active = equipmentItems.Any(static item => item.iconNoticeUpgrade is { Active: true });
    }

    bool IsWorn => type is <= EquipmentCsvData.Type.equipmentSub7 or EquipmentCsvData.Type.drone or EquipmentCsvData.Type.nanoMachine;
}
