namespace Orvantis.Game;

/// <summary>A computer in the list of equipment.</summary>
public partial class EquipmentComputerItem : EquipmentItem
{
    const double PriceStep = 0.36;

    /// <summary>Parts that its next level costs.</summary>
    public static double GetComputer(EquipmentCsvData row) => row.price + row.price * (User.instance.GetEquipmentInfo(row)?.level ?? 0) * PriceStep;
}
