namespace Orvantis.Game;

/// <summary>A drone needs no amplifier to grow.</summary>
public sealed class EquipmentDroneItem : EquipmentItem
{
    public Label textDescDrone;

    public override void SetEquipment(EquipmentCsvData csvData)
    {
        base.SetEquipment(csvData);
        textDescDrone.Text = LocalizeString.Format("강화1당 추가 {0}".LC(), LocalizeString.Format(csvData.desc, csvData.stat1Value));
    }

    protected override bool CanUpgrade() => HasCopiesForUpgrade;
}
