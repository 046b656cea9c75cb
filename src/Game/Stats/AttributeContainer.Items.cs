/*
 * Adds the stats of a single item to the fixed layers or takes them out again, depending on apply.
 * Taking out reverses putting in only while the item's values are unchanged, which sets the order
 * in ResetEquipmentValues.
 */
namespace Orvantis.Game;

// Single items put into the sheet and taken out again.
public partial class AttributeContainer
{
    public void SetEquipmentStats(Equipment equipment, bool apply)
    {
        foreach (var (type, value) in equipment.statValues)
        {
            // These attributes start from 1 and work as factors, so a value of 1.2 is multiplied
            // in and later divided out; the others are plain sums.
            if (IsOneBaseAttribute(type))
            {
                if (apply)
                    MultiplyStatValue(ValueType.Multiply1Fix, type, value);
                else
                    DivideStatValue(ValueType.Multiply1Fix, type, value);
            }
            else if (apply)
                AddStatValue(ValueType.AddFix, type, value);
            else
                SubtractStatValue(ValueType.AddFix, type, value);
        }
    }

    /// <summary>Takes a worn piece out, lets it count anew and puts it back.</summary>
    public void ResetEquipmentValues(Equipment equipment)
    {
        // Has to come before SetValues: had 10 already become 15, 15 would be taken out where 10
        // went in.
        SetEquipmentStats(equipment, apply: false);
        equipment.SetValues();
        SetEquipmentStats(equipment, apply: true);
        eventChangeEquipment?.Invoke();
    }

    public void SetItemAttributes(ItemInfo itemInfo, bool apply)
    {
        var i = 0;
        foreach (var type in itemInfo.attributes.Keys)
        {
            // Types and values are paired by position; with three types and two values the third
            // type is left out.
            if (i >= itemInfo.attributeValues.Count)
                return;

            var value = itemInfo.attributeValues[i++];
            if (apply)
                AddStatValue(ValueType.AddFix, type, value);
            else
                SubtractStatValue(ValueType.AddFix, type, value);
        }
    }
}
