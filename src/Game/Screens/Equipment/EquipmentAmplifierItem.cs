namespace Orvantis.Game;

/// <summary>Amplifiers open the upgrades of all that is worn in their place of the lists.</summary>
public sealed class EquipmentAmplifierItem : EquipmentItem
{
    public Label textDescUpgrade;

    public override void SetEquipment(EquipmentCsvData csvData)
    {
        base.SetEquipment(csvData);
        textDescUpgrade.Text = LocalizeString.Format("강화1당 추가 {0}".LC(), LocalizeString.Format(csvData.desc, csvData.stat1Value));
    }
}
