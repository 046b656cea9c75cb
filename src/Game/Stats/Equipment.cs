namespace Orvantis.Game;

/// <summary>Record of one piece of the older equipment model.</summary>
public sealed class EquipmentInfoDep
{
    public string uniqueId;

    /// <summary>Hero who wears it; 0 or less when nobody does.</summary>
    public long characterIdx;
    public int level, buffLevel;
    public double exp;
    public int rank;
    public Element element;
}

/// <summary>A piece of the older equipment model, with the stats that it gives its wearer.</summary>
public sealed partial class Equipment
{
    public Dictionary<AttributeType, double> statValues = [];
    public EquipmentInfoDep? equipmentInfo;
    public EquipmentCsvDataDep? csvData;
    public int[] enchantRank = new int[4];
    public int applyedBuffLevel;

    public event Action<Equipment>? eventChangeBuffLevel;

    public Equipment(EquipmentInfoDep? info)
    {
        equipmentInfo = info;
        SetValues();
    }

    public void SetValues()
    {
        statValues.Clear();
        if (equipmentInfo is null)
            return;

        equipmentInfo.buffLevel = 0;
        csvData = EquipmentCsvDataDep.dict.GetValueOrDefault(equipmentInfo.uniqueId ?? "");
        if (applyedBuffLevel == 0)
            return;

        applyedBuffLevel = 0;
        eventChangeBuffLevel?.Invoke(this);
    }

    public void SetLevel(int value)
    {
        if (equipmentInfo is null)
            return;

        equipmentInfo.level = value;
        ResetValues();
    }

    /// <summary>A worn piece is taken out of its wearer's stats meanwhile.</summary>
    public void ResetValues()
    {
        if (equipmentInfo is { characterIdx: > 0 } info && User.instance?.GetAttrByCharacterIdx(info.characterIdx) is { } wearer)
            wearer.ResetEquipmentValues(this);
        else
            SetValues();
    }

    public float GetItemLevel() => equipmentInfo is { } info ? info.level + info.buffLevel : 0;
}
