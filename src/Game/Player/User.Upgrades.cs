/*
 * Changes upgrade levels and satellites in the player's record, saves them and tells listeners.
 * AddUpgrade and SetUpgrades both store through SetUpgradeForLiberationType, which leaves
 * recalculation and events to its caller. The satellite methods write their own fields, and only
 * equipping one recalculates the hero.
 */
namespace Orvantis.Game;

// Levels of growth, and the satellites.
public sealed partial class User
{
    /// <summary>
    /// A table without special rows gives an empty list, so the total below is then 0.
    /// </summary>
    public static List<CharacterUpgradeCsvData> specialCsvList =>
        CharacterUpgradeCsvData.typeListDict.GetValueOrDefault(CharacterUpgradeCsvData.Type.special) ?? [];

    public void AddUpgrade(string uniqueId, int addLevel)
    {
        var level = userInfo.GetUpgrade(uniqueId) + addLevel;
        SetUpgradeForLiberationType(uniqueId, level);
        // The stats are renewed before the event, so its listeners read values that include the
        // new level.
        RecalcHero();
        Raise(ref eventChangeUpgrade, uniqueId, level);
    }

    /// <summary>Stores a level and nothing else: whoever calls recalculates.</summary>
    public void SetUpgradeForLiberationType(string uniqueId, int level)
    {
        // An existing entry is changed in place, so references to it see the new level.
        if (userInfo.myUpgrades.TryGetValue(uniqueId, out var upgrade))
            upgrade.level = level;
        else
            userInfo.myUpgrades[uniqueId] = new UpgradeInfo(level);
        GameSaveDataManager.instance?.SetInt("upgrade_" + uniqueId, level);
    }

    /// <summary>Levels that the server has changed.</summary>
    public void SetUpgrades(Dictionary<string, int> upgrades)
    {
        foreach (var (id, level) in upgrades)
        {
            if (userInfo.myUpgrades.TryGetValue(id, out var upgrade) && upgrade.level == level)
                continue;
            SetUpgradeForLiberationType(id, level);
            Raise(ref eventChangeUpgrade, id, level);
        }
        // One recalculation serves the whole batch. Listeners of the events above therefore run
        // before the stats are renewed, unlike in AddUpgrade.
        RecalcHero();
    }

    public int GetTotalSpecialLevel() => specialCsvList.Sum(row => userInfo.GetUpgrade(row.uniqueIdStr));

    public void AddSatellite(int satelliteIdx, int value)
    {
        userInfo.satellites[satelliteIdx] += value;
        Save("satellites", userInfo.satellites);
        // The quest counts one per call, whatever the value, and numbers satellites from 1 where
        // the index starts at 0.
        AddQuestCount(QuestCsvData.Mission.attackSatellite, satelliteIdx + 1, 1);
        Raise(ref eventChangeSatellite, satelliteIdx);
    }

    public void EquipSatellite(int satelliteIdx)
    {
        SetUserInfoInt("equippedSatellite", satelliteIdx);
        RecalcHero();
        Raise(ref eventEquipSatellite, satelliteIdx);
    }
}
