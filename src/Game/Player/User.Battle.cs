/*
 * Works out the gold and rewards for kills, and keeps the list of fighters' attributes.
 * GetMonsterRewardGold starts from GetFieldGold, which knows nothing of the chapter, and
 * multiplies by the mode.
 */
namespace Orvantis.Game;

// What a kill is worth, and the stats of those who fight.
public sealed partial class User
{
    public double GetMonsterRewardGold(int level, double baseLife)
    {
        var gold = GetFieldGold(level, baseLife);
        var chapter = LevelManager.Instance?.currentChapterData?.chapter ?? 0;
        if (chapter >= Modes.First)
            gold *= 10;
        // This is no else branch: a chapter that meets both conditions pays 10 * 2 = 20 times the
        // field gold.
        if (chapter == Modes.Defense)
            gold *= 2;
        return gold;
    }

    /// <summary>What the same monster pays in the fields, wherever the hero is now.</summary>
    double GetFieldGold(int level, double baseLife)
    {
        // The second growth factor reaches its cap of 2 at level 71. At level 1 a base life of
        // 1000 is worth 10, so 50 gold before bonuses.
        var worth = Math.Round(Math.Pow(1.1, level - 1) * baseLife * 0.01 * Math.Min(2, Math.Pow(1.01, level - 1)), MidpointRounding.ToEven);
        var gold = worth * 5 * (1 + (Hero?.GetStatValue(AttributeType.goldUp) ?? 0) * 0.01);
        // The item and the running reward time don't add up; either or both double the gold once.
        return HasAdRemoveItem() || GetRemainSeconds("reward", 0) > 0 ? gold * 2 : gold;
    }

    /// <summary>What a level of a battle mode pays.</summary>
    public int GetBattleMonsterReward(int battleNum, AttributeType type) =>
        (int)((1 + (Hero?.GetStatValue(type) ?? 0) * 0.01) * (battleNum + 10));

    public double GetCharacterGoldBonusRate() => 1;
    public double GetCharacterExpBonusRate() => 1;
    public int GetMakePrice(CraftCsvData row) => 99999;

    public AttributeContainer? GetAttrByUniqueId(string uniqueId) => myAttrs.GetValueOrDefault(uniqueId);

    public AttributeContainer? GetAttrByCharacterIdx(long characterIdx) =>
        characterIdx == 0 ? null : myAttrs.Values.FirstOrDefault(attr => attr.characterInfo.characterIdx == characterIdx);

    public void ChangeAttr(AttributeContainer attr, int idx)
    {
        // An idx equal to the count appends; a larger one throws.
        if (idx == attrList.Count)
            attrList.Add(attr);
        else
            attrList[idx] = attr;
        Raise(ref eventChangeAttr, attr);
    }
}
