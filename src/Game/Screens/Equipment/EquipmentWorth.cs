namespace Orvantis.Game;

/// <summary>What a thing gives at its level, and whether it is better than the worn one.</summary>
static class EquipmentWorth
{
    /// <summary>From here on players see the short form.</summary>
    public const double LongNumber = 10000;
    const int Digits = 4;

    static User Player => User.instance;

    static bool Grows(EquipmentCsvData row) =>
        row.type is <= EquipmentCsvData.Type.equipmentSub7 or EquipmentCsvData.Type.drone or EquipmentCsvData.Type.amplifier or EquipmentCsvData.Type.computer;

    public static double ValueOf(EquipmentCsvData row, int level) =>
        row.stat1Value * (row.type == EquipmentCsvData.Type.computer ? 1 + EquipmentComputerItem.StatStep * level : level + 1);

    /// <summary>Without the crumbs that fractions leave.</summary>
    public static object Short(double value) => value < LongNumber ? Math.Round(value, Digits) : NumberHelper.GetNumString(value);

    /// <summary>An arrow and the difference to the worn one of its slot; nothing where there is none to compare with.</summary>
    public static string BesideWorn(EquipmentCsvData row)
    {
        if (row.type > EquipmentCsvData.Type.equipmentSub7 || Player.GetEquipmentInfo(row) is not { } stack
            || Player.GetEquippedIdx(row) is not (>= 0 and var worn) || worn == row.idx || Player.GetEquipmentInfo(row.type, worn) is not { } wornStack)
            return "";

        var more = ValueOf(row, stack.level) - ValueOf(EquipmentCsvData.typeListDict[row.type][worn], wornStack.level);
        return more == 0 ? "" : $" <color=#{(more > 0 ? Palette.Good : Palette.Bad).ToHex()}>{(more > 0 ? "▲" : "▼")}{Short(Math.Abs(more))}%</color>";
    }

    /// <summary>Name, grade, what it gives now and at its next level; null for what has no levels.</summary>
    public static string? Card(EquipmentCsvData row)
    {
        if (!Grows(row) || Player?.userInfo is null)
            return null;

        var level = Player.GetEquipmentInfo(row)?.level ?? 0;
        var color = Palette.Ranks[(int)row.rank].ToHex();
        return $"<size=125%><color=#{color}>{row.name}</color></size>{(level > 0 ? $" <color=#00bbff>+{level}</color>" : "")}\n"
            + LocalizeString.Format("{0}등급".LC(), GameConst.SubRankStrs[row.idx]) + "\n"
            + LocalizeString.Format(row.descGreenColored, Short(ValueOf(row, level))) + BesideWorn(row) + "\n"
            + $"<color=#{Palette.Second.ToHex()}>+{level + 1}: {LocalizeString.Format(row.desc, Short(ValueOf(row, level + 1)))}</color>";
    }
}
