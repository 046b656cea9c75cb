namespace Orvantis.Game;

/// <summary>Anything of the hero that can be raised level by level: what a step costs, and what it gives.</summary>
public sealed class CharacterUpgradeCsvData
{
    /// <summary>The screen that the line belongs to.</summary>
    public enum Type { normal, liberation, quantumJump, monster, setMonster, ability, special, pattern }

    const int LevelsPerCustomJump = 500;
    const double FirstAttackPrice = 5;

    public static Dictionary<string, CharacterUpgradeCsvData> dict = [];
    public static Dictionary<Type, List<CharacterUpgradeCsvData>> typeListDict = [];

    public string uniqueId = "", uniqueIdStr = "";
    public bool isAttack;
    public string name = "";
    public Type type;
    public string desc = "", descGreenColored = "", descRedColored = "";
    public string icon = "";
    public int unlockLevel;

    /// <summary>Below 1: no limit.</summary>
    public int maxUpgrade;

    /// <summary>First price; what a level adds; how that grows, once in so many levels.</summary>
    public double upgradePrice, addPrice, increasePrice, jumpLevel;
    public AttributeType stat;
    public double upgradeRate;
    public ValueType valueType;
    public CalcType calcType;
    public double value;

    /// <summary>Above 0: every 500 levels a level gives one value more.</summary>
    public double customJumpValue;
    public double minValue, maxValue;

    /// <summary>Stage that must be reached first; below 1: none.</summary>
    public int needChapter;
    public string patternNum = "";

    [AtLoad]
    public static void StaticInit() => (dict, typeListDict) = ([], []);

    public static async Task<bool> Load()
    {
        typeListDict.Clear();
        (var success, dict) = await CsvReader.ReadObjectAsync<CharacterUpgradeCsvData>("uniqueId", "Tables/Orvantis - Upgrade");
        if (!success)
            return false;

        foreach (var row in dict.Values)
        {
            row.uniqueIdStr = row.uniqueId;
            row.isAttack = row.uniqueId == "attack";
            row.name = row.name.LC();
            row.desc = row.desc.LC();
            row.descGreenColored = DescText.Mark(row.desc, "{0}", DescText.Green);
            row.descRedColored = DescText.Mark(row.desc, "{0}", DescText.Red);
            typeListDict.GetOrAddDefault(row.type, static () => []).Add(row);
        }
        return true;
    }

    /// <summary>Price of the next step, or of one that many steps ahead.</summary>
    public double GetPrice(int addUpgrade)
    {
        var level = addUpgrade + User.instance.userInfo.GetUpgrade(uniqueIdStr);
        return level == 0 && isAttack ? FirstAttackPrice
            : upgradePrice + Math.Floor(addPrice * Math.Pow(increasePrice, Math.Floor(level / jumpLevel)) * level);
    }

    public double GetUpgradeValue(int level)
    {
        if (customJumpValue <= 0)
            return value * level;

        double jumps = level / LevelsPerCustomJump, rest = level % LevelsPerCustomJump;
        return value * (rest * (jumps + 1) + LevelsPerCustomJump * jumps * (jumps + 1) / 2);
    }

    /// <summary>What the step from that level gives.</summary>
    public double GetUpgradeAddValue(int level) => customJumpValue > 0 ? value * (level / LevelsPerCustomJump + 1) : value;
}
