/*
 * Stores a level for each row of each set and raises it on the client or from the server.
 * CanRaiseSet compares the members with the row's level, AddSetBonusInfo raises it and pays for
 * equipment sets through PaySet, and SetSetBonusInfosFromCS takes over pushed levels without
 * paying. Both ways of change save, refold the hero's stats and raise the change event.
 */
namespace Orvantis.Game;

// Collections of monsters, skills or equipment that give stats once they are complete.
public sealed partial class User
{
    public int GetSetBonusInfo(string setId, SetBonusCsvData row) =>
        userInfo.mySetBonuses.GetValueOrDefault(setId)?.GetValueOrDefault(row.idx.ToString()) ?? 0;

    /// <summary>All its members stand above it.</summary>
    public bool CanRaiseSet(SetBonusCsvData row)
    {
        // At level 2 each member must have 3 or more. Equipment counts as 1 at most, so such a set
        // can only go from 0 to 1.
        var level = GetSetBonusInfo(row.type, row);
        return level < row.MaxLevel && Array.TrueForAll(row.Members, member => GetSetMemberLevel(row, member) > level);
    }

    /// <summary>A skill's level, a monster's research, or whether equipment was ever owned.</summary>
    public int GetSetMemberLevel(SetBonusCsvData row, string member) => row.type switch
    {
        SetBonusCsvData.SkillSet => GetSkillInfo(member)?.level ?? 0,
        SetBonusCsvData.MonsterSet => userInfo.GetUpgrade(member),
        _ => GetEquipmentInfo(EquipmentCsvData.dict[member]) == null ? 0 : 1,
    };

    /// <summary>
    /// Neither MaxLevel nor the members are checked here, so callers ask CanRaiseSet first.
    /// </summary>
    public void AddSetBonusInfo(string setId, SetBonusCsvData row, int addValue)
    {
        var key = row.idx.ToString();
        if (!userInfo.mySetBonuses.TryGetValue(setId, out var levels))
            userInfo.mySetBonuses[setId] = levels = [];
        levels[key] = levels.GetValueOrDefault(key) + addValue;
        Save("mySetBonuses", userInfo.mySetBonuses);

        if (row.type == SetBonusCsvData.EquipmentSet && row.reward is { type: not QELReward.Type.none })
            PaySet(row);
        RecalcHero();
        Raise(ref EventChangeMySetBonuses, setId, key);
    }

    void PaySet(SetBonusCsvData row)
    {
        // GetReward may rewrite type and id, so it works on a new object and the table's row keeps
        // its own.
        var reward = new QELReward(row.reward);
        rewards.Clear();
        GetReward(reward, "장비", "세트효과", "활성화", row.subRank, level: 1);
        rewards.Add(reward);
        PopupReward.instance?.SetRewards(rewards, "");
        AddQuestCount(QuestCsvData.Mission.setBonus, 1, null);
    }

    /// <summary>Levels that the server knows better; others stay.</summary>
    public void SetSetBonusInfosFromCS(Dictionary<string, Dictionary<string, int>> pushed)
    {
        foreach (var (setId, sent) in pushed)
        {
            if (!userInfo.mySetBonuses.TryGetValue(setId, out var levels))
                userInfo.mySetBonuses[setId] = levels = [];
            foreach (var (key, level) in sent)
            {
                // Equal levels raise no event; a different one replaces the known level, even if
                // it is lower.
                if (levels.TryGetValue(key, out var known) && known == level)
                    continue;
                levels[key] = level;
                Raise(ref EventChangeMySetBonuses, setId, key);
            }
        }
        RecalcHero();
        Save("mySetBonuses", userInfo.mySetBonuses);
    }
}
