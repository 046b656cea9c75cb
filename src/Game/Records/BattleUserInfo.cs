/*
 * Keeps a player's equipment, skills, upgrades, looks and guild as plain fields, and answers
 * questions about his strength from them. The level lookups count a missing map or key as level 0,
 * so a record with gaps still gives an answer. The best skill is found by handing the chosen skill
 * page and the level lookup to SkillCsvData.Best. The two classes at the end describe heroes of a
 * line-up, with and without power.
 */
namespace Orvantis.Game;

/// <summary>A player as others meet him in battle: what makes him strong, and how he looks.</summary>
public sealed partial class BattleUserInfo
{
    public string? userNickName;
    public string? calledTitleKey;
    public int userIdx;
    public int equippedAbilityIdx;
    public List<Dictionary<string, double>> myAbilities = [];
    public int equippedPatternIdx;
    public List<List<List<string>>> myPatterns = [];
    /// <summary>
    /// Has no initial value, as the maps and arrays below, so it is null until filled; readers have
    /// to allow for that.
    /// </summary>
    public List<int> battleEquippedPatterns;
    public Dictionary<string, EquipmentInfo> equipmentSubs1, equipmentSubs2, equipmentSubs3, equipmentSubs4, equipmentSubs5, equipmentSubs6, equipmentSubs7;
    public Dictionary<string, EquipmentDroneInfo> drones;
    public Dictionary<string, EquipmentInfo> nanoMachines;
    public Dictionary<string, EquipmentInfo> amplifiers;
    public int equippedEquipmentSubIdx1, equippedEquipmentSubIdx2, equippedEquipmentSubIdx3, equippedEquipmentSubIdx4;
    public int equippedEquipmentSubIdx5, equippedEquipmentSubIdx6, equippedEquipmentSubIdx7;
    public int equippedDroneIdx;
    public int equippedNanoMachineIdx;
    public int equippedSatellite;
    public int[] satellites;
    public Dictionary<string, UpgradeInfo> myUpgrades;
    public Dictionary<string, Dictionary<string, int>> mySetBonuses;
    public Dictionary<string, SkillInfo> mySkills;
    public string?[] myEquippedCostumes;
    public List<string?>[] myEquippedSkills;

    /// <summary>Titles that the player has reached.</summary>
    public string[] titleQuests;
    public int guildLevel;
    public string? guildName;
    public int? guildMarkIdx;
    public List<int> battleEquippedAbilities;
    public List<int> battleEquippedSkills;

    /// <summary>
    /// Position in battleEquippedSkills, whose entry is in turn a position in myEquippedSkills.
    /// With [0, 0, 1, 2] page 2 is taken; a list of fewer than four entries leads to page 0, and a
    /// page that does not exist gives an empty list.
    /// </summary>
    const int DefenseMode = 3;

    /// <summary>The page that strangers meet: that of the defense mode.</summary>
    internal List<string?> SkillPage => myEquippedSkills?.ElementAtOrDefault(battleEquippedSkills?.ElementAtOrDefault(DefenseMode) ?? 0) ?? [];

    public int GetUpgrade(string key) => myUpgrades?.GetValueOrDefault(key)?.level ?? 0;

    public int GetSkillLevel(string uniqueId) => mySkills?.GetValueOrDefault(uniqueId)?.level ?? 0;

    /// <summary>
    /// Rows without an upgrade add 0, so levels 3, none and 2 make 5.
    /// </summary>
    public int GetTotalSpecialLevel() => User.specialCsvList.Sum(row => GetUpgrade(row.uniqueIdStr));

    /// <inheritdoc cref="User.GetEquippedBestSkillInfo"/>
    public (double GradePoint, SkillCsvData? Skill) GetEquippedBestSkillInfo() => SkillCsvData.Best(SkillPage, GetSkillLevel);
}

/// <summary>A hero of a line-up.</summary>
public sealed class BattleCharacterInfo
{
    public long characterIdx;
    public string? uniqueId;
    public int level;
    public int grade;
    public double power;
}

public sealed class BattleCharacterSimpleInfo
{
    public long characterIdx;
    public string? uniqueId;
    public int level;
    public int grade;
}
