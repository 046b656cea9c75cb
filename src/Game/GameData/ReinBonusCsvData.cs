/*
 * Reads bonus rows into dict, where each group number leads to the list of its rows. Load then
 * turns the bonusSub text of each row into the enum list bonusSubs. TableBatches neither loads nor
 * clears this table.
 */
namespace Orvantis.Game;

/// <summary>A bonus of rebirths in an earlier game; nothing loads it here.</summary>
public sealed class ReinBonusCsvData
{
    public enum Bonus
    {
        rewardUp, statUp, speedUp, equipmentUp, priceBonus, feverBonus, expLotto, reinBonus, rewardLotto,
        randomElement, randomSoul, randomEquipment, levelUp, soulStatUp, enchant,
    }

    public enum BonusSub
    {
        normal, boss, infinity, fever, reinLevel, reinStone, life, physicalAttack, magicalAttack, physicalArmor, magicalArmor, moveSpeedRate,
        clothing, leather, heavy, sword, staff, bow, dagger, purchaseItem, upgradeShopLevel, time, water, fire, nature, dark, light,
        equipment, weapon, helmet, armor, guntlet, accessory, soul_tanker, soul_magical, soul_physical, soul_healer, soul_buffer,
        purchaseCount, purchaseFree, sameElement, diffElement, sameRank, diffRank, perfectEquipment, reinLevelBonus, gold, exp, enchantRank,
    }

    public static Dictionary<int, List<ReinBonusCsvData>> dict = [];

    public int group, idx;
    public string groupTitle = "", title = "", desc = "", icon = "";
    public Bonus bonus;
    /// <summary>
    /// Names of BonusSub members with commas between them; Load parses them into bonusSubs.
    /// </summary>
    public string bonusSub = "";
    public double addValue, multiplyValue, descMultiplyValue;
    public int maxLevel, openLevel, openStageNum;
    public float upgradeTime, multiplyUpgradeTime, maxUpgradeTime;
    public List<BonusSub> bonusSubs = [];

    [AtLoad]
    public static void StaticInit() => dict = [];

    public static async Task<bool> Load()
    {
        (var success, dict) = await CsvReader.ReadIntListObjectAsync<ReinBonusCsvData>("group", "Tables/Kestrune - ReinBonus");
        // "sword,staff" gives two entries. Enum.Parse heeds upper and lower case and throws on an
        // unknown name or an empty text, so each row has to name at least one member, and renaming
        // a member of BonusSub means changing the table too.
        foreach (var row in dict.Values.SelectMany(rows => rows))
            row.bonusSubs = [.. row.bonusSub.Split(',').Select(Enum.Parse<BonusSub>)];
        return success;
    }
}
