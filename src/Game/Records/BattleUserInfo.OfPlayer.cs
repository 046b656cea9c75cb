/*
 * Builds the battle form of the player by copying his own record field by field. Numbers and texts
 * are fixed at the time of the call, while maps, lists and arrays stay the very objects of the
 * record. The title list is made anew from the quests, and the guild values come from User instead
 * of the record. A field added to the class has to be added here too, or it silently keeps its
 * default.
 */
namespace Orvantis.Game;

public sealed partial class BattleUserInfo
{
    /// <summary>The player as he stands now; lists are shared with his record, so write it at once.</summary>
    public static BattleUserInfo OfPlayer()
    {
        // Both are needed: the record fills most fields, and User answers for quests and guild.
        // User.instance and its userInfo must be set before the call, or it throws.
        var (user, own) = (User.instance, User.instance.userInfo);
        // Titles are the title quests with a level above 0: of three with level 0, level 2 and no
        // info, just the second stays. No title quests at all give an empty array, and a player
        // without a guild gets level 0 and a null name.
        return new()
        {
            userNickName = own.userNickName,
            calledTitleKey = own.calledTitleKey,
            userIdx = own.userIdx,
            equippedAbilityIdx = own.equippedAbilityIdx,
            myAbilities = own.myAbilities,
            equippedPatternIdx = own.equippedPatternIdx,
            myPatterns = own.myPatterns,
            battleEquippedPatterns = own.battleEquippedPatterns,
            equipmentSubs1 = own.equipmentSubs1,
            equipmentSubs2 = own.equipmentSubs2,
            equipmentSubs3 = own.equipmentSubs3,
            equipmentSubs4 = own.equipmentSubs4,
            equipmentSubs5 = own.equipmentSubs5,
            equipmentSubs6 = own.equipmentSubs6,
            equipmentSubs7 = own.equipmentSubs7,
            nanoMachines = own.nanoMachines,
            amplifiers = own.amplifiers,
            drones = own.drones,
            equippedEquipmentSubIdx1 = own.equippedEquipmentSubIdx1,
            equippedEquipmentSubIdx2 = own.equippedEquipmentSubIdx2,
            equippedEquipmentSubIdx3 = own.equippedEquipmentSubIdx3,
            equippedEquipmentSubIdx4 = own.equippedEquipmentSubIdx4,
            equippedEquipmentSubIdx5 = own.equippedEquipmentSubIdx5,
            equippedEquipmentSubIdx6 = own.equippedEquipmentSubIdx6,
            equippedEquipmentSubIdx7 = own.equippedEquipmentSubIdx7,
            equippedDroneIdx = own.equippedDroneIdx,
            equippedNanoMachineIdx = own.equippedNanoMachineIdx,
            equippedSatellite = own.equippedSatellite,
            satellites = own.satellites,
            myUpgrades = own.myUpgrades,
            mySetBonuses = own.mySetBonuses,
            mySkills = own.mySkills,
            myEquippedCostumes = own.myEquippedCostumes,
            myEquippedSkills = own.myEquippedSkills,
            titleQuests = [.. (QuestCsvData.typeListDict.GetValueOrDefault(QuestCsvData.Type.title) ?? []).Select(static title => title.uniqueIdStr)
                .Where(id => user.GetQuestInfo(id) is { level: > 0 })],
            guildLevel = user.guildInfo?.level ?? 0,
            guildName = user.guildInfo?.guildName,
            guildMarkIdx = user.GetGuildMarkIdx(),
            battleEquippedAbilities = own.battleEquippedAbilities,
            battleEquippedSkills = own.battleEquippedSkills,
        };
    }
}
