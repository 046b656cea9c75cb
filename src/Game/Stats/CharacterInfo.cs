namespace Orvantis.Game;

/// <summary>One hero: owned, spawned or built for a battle.</summary>
public sealed class CharacterInfo
{
    public long characterIdx;
    public string uniqueId;
    public int level = 1;
    public int grade;
    public double exp;

    /// <summary>The hero's row of the table, found by his id.</summary>
    public CharacterCsvData? csvData;
    public Dictionary<string, int> upgrades = [];

    public CharacterInfo() { }

    public CharacterInfo(CharacterCsvData row, int level) =>
        (uniqueId, csvData, this.level, grade) = (row.uniqueId, row, level, 1);

    public CharacterInfo(string uniqueId, int level) =>
        (this.uniqueId, csvData, this.level, grade) = (uniqueId, CharacterCsvData.dict.GetValueOrDefault(uniqueId), level, 1);

    public CharacterInfo(BattleCharacterInfo hero) : this(hero.uniqueId ?? "", hero.level) =>
        (characterIdx, grade) = (hero.characterIdx, hero.grade);

    /// <summary>For a clone, which begins its own experience.</summary>
    public CharacterInfo(CharacterInfo other) : this(other.uniqueId, other.level) =>
        (characterIdx, grade) = (other.characterIdx, other.grade);
}

/// <summary>A hero's place and power, for sorting.</summary>
public sealed class PowerInfo(int idx, double power)
{
    public int myCharacterIdx = idx;
    public double power = power;
}

public sealed class AttributeItem
{
    public AttributeType attributeType;
    public float currentAmount;
}
