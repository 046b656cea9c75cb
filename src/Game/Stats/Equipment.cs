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
public sealed class Equipment
{
    static readonly double[] oneSubStatModifiers = [1, 1.1, 1.2, 1.35, 1.5];
    static readonly double[] subStatModifiers = [1, 3, 5, 8, 11];

    public Dictionary<AttributeType, double> statValues = [];
    public EquipmentInfoDep? equipmentInfo;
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
        if (equipmentInfo is { characterIdx: > 0 } info && User.instance.Alive()?.GetAttrByCharacterIdx(info.characterIdx) is { } wearer)
            wearer.ResetEquipmentValues(this);
        else
            SetValues();
    }

    public float GetItemLevel() => equipmentInfo is { } info ? info.level + info.buffLevel : 0;

    /// <summary>Rank of a roll of quality from 0 to 1.</summary>
    public static int GetRank(float value) => value switch
    {
        > 0.99f => 4,
        > 0.749f => 3,
        > 0.499f => 2,
        > 0.249f => 1,
        _ => 0,
    };

    public static double GetRankModifierForOneSubStat(int rank) => rank is >= 0 and < 5 ? oneSubStatModifiers[rank] : 0;
    public static double GetRankModifierForSubStat(int rank) => rank is >= 0 and < 5 ? subStatModifiers[rank] : 0;
}
