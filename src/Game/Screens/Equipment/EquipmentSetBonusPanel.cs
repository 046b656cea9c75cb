/*
 * Lists the equipment sets and redraws one when a piece of it changes. It listens to the player's
 * equipment events and takes a piece's index as the position of its set.
 */
namespace Orvantis.Game;

/// <summary>Bonuses for equipment of one grade.</summary>
public sealed class EquipmentSetBonusPanel() : SetBonusPanel<EquipmentSetBonusItem>(SetBonusCsvData.EquipmentSet)
{
    public static SceneObject Build(NoticeChild badge, float top) => new EquipmentSetBonusPanel().Build(badge, top, 679);

    public override void OnCreate()
    {
        base.OnCreate();
        Player.EventChangeEquipments += OnChangeEquipment;
    }

    void OnChangeEquipment(EquipmentCsvData.Type kind, int idx)
    {
        // Relies on the order of the enum: kinds after equipmentSub6 belong to no set.
        if (kind > EquipmentCsvData.Type.equipmentSub6)
            return;

        // An index without a row is passed over, but the notice is still refreshed.
        setBonusItems.ElementAtOrDefault(idx)?.RefreshInfo();
        RefreshNotice();
    }

    /// <summary>Else the first that is still open.</summary>
    protected override EquipmentSetBonusItem? FindNext() =>
        base.FindNext() ?? setBonusItems.FirstOrDefault(static item => !EquipmentSetBonusItem.IsComplete(item.csvData));
}
