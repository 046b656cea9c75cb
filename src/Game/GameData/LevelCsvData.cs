namespace Orvantis.Game;

/// <summary>What a level of the older characters takes; nothing loads its table so far.</summary>
public sealed class LevelCsvData
{
    /// <summary>By level; the first entry is empty.</summary>
    public static List<LevelCsvData> list = [];

    public int level, needExp;
    public double increaseRate, monsterRate;
    public int commanderExp, equipmentExp, bonusStamina;

    /// <summary>Of all levels before this one.</summary>
    public int equipmentTotalExp;

    [AtLoad]
    public static void StaticInit() => list = [];

    public static bool Load()
    {
        list.Add(new());
        if (!CsvReader.ReadList(list, "Tables/캐릭터정보 - Level"))
            return false;
        for (var i = 0; i < list.Count - 1; i++)
            list[i + 1].equipmentTotalExp = list[i].equipmentExp + list[i].equipmentTotalExp;
        return true;
    }
}
