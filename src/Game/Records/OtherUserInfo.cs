/*
 * Carries what is shown of another player, profile, gear and skills, as plain public fields with
 * no logic; the nullable ones may be absent, so check them before use.
 */
namespace Orvantis.Game;

/// <summary>What others may see of a player.</summary>
public sealed class OtherUserInfo
{
    public int userIdx;
    public string? userId;
    public string? userNickName;
    public string? calledTitleKey;
    public string? guildName;
    public int? guildMarkIdx;
    public double power;

    // Below 0 for an empty slot.
    public int equippedEquipmentSubIdx1, equippedEquipmentSubIdx2, equippedEquipmentSubIdx3, equippedEquipmentSubIdx4;
    public int equippedEquipmentSubIdx5, equippedEquipmentSubIdx6, equippedEquipmentSubIdx7;
    public int equippedDroneIdx;
    public int equippedSatellite;
    public string?[]? equippedCostumes;
    /// <summary>
    /// The array, a list in it and a key in a list may each be null.
    /// </summary>
    public List<string?>?[]? equippedSkills;
    public int currentSkillSlotIdx;
    public int clearedChapterNum;
    public Dictionary<string, SkillInfo>? skills;
}
