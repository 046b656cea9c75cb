namespace Orvantis.Game;

/// <summary>A satellite that can be challenged and then equipped: its skill, its stats, and what opens it.</summary>
public sealed class SatelliteCsvData
{
    /// <summary>Satellite number n stands at n - 1.</summary>
    public static List<SatelliteCsvData> list = [];

    public int num;
    public string name = "", skillId = "";
    public string desc1 = "", desc2 = "";
    public AttributeType stat1, stat2;
    public double stat1Value, stat2Value;

    /// <summary>Factor of the first stat for each further level.</summary>
    public double stat1UpgradeValue;
    public ValueType stat1ValueType, stat2ValueType;

    /// <summary>The challenge uses the monster level of this stage.</summary>
    public int needChapter;

    /// <summary>Grades that have to be owned; 0 asks for nothing.</summary>
    public int allEquipments, amplifier, drone;

    /// <summary>Levels that have to be reached.</summary>
    public int mainUpgrades, liberation, quantumJump;

    /// <summary>More of these resources.</summary>
    public double cpu, powerCoin, quantum, abilityCoin, darkMatter;
    public SkillCsvData skillCsvData;

    [AtLoad]
    public static void StaticInit() => list = [];

    public static async Task<bool> Load()
    {
        list.Clear();
        (var success, list) = await CsvReader.ReadListAsync<SatelliteCsvData>("Tables/Orvantis - Satellite");
        foreach (var satellite in list)
        {
            satellite.name = satellite.name.LC();
            satellite.skillCsvData = SkillCsvData.dict[satellite.skillId];
        }
        return success;
    }
}
