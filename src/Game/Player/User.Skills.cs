/*
 * Keeps the player's skill cards in userInfo.mySkills, where each id has a level and a count of
 * spare cards. PickSkill adds cards, UpgradeSkill turns them into levels, and SetSkillsFromCS
 * makes the map match the one that the server sent. All three end up in SaveSkills and raise
 * EventChangeMySkill with the id that changed. Level 0 means not owned even when an entry exists,
 * so readers should go through GetSkillInfo or GetSkillLevel and not test for the key.
 */
namespace Orvantis.Game;

// Skills are collected as cards: spare ones pay for levels.
public sealed partial class User
{
    /// <summary>Where a good card is worth a row in the log.</summary>
    static readonly HashSet<string> CardSources = ["상자 사용", "드랍템", "소환보상", "챕터클리어", "소환"];

    public void PickSkill(SkillCsvData row, int count, string? cause, string? resourceType = null, double resource = 0, double resourceDelta = 0,
        string? result = null) =>
        PickSkill(row.type, row.uniqueIdStr, count, cause, resourceType, resource, resourceDelta, result);

    public void PickSkill(SkillCsvData.Type type, string uniqueId, int count, string? cause, string? resourceType = null, double resource = 0,
        double resourceDelta = 0, string? result = null)
    {
        var row = SkillCsvData.dict[uniqueId];
        var added = count;
        if (!userInfo.mySkills.TryGetValue(uniqueId, out var skill))
            userInfo.mySkills[uniqueId] = skill = new SkillInfo();

        // Level 0 covers an entry made just above as well as an old one that was never unlocked.
        // MayHold is asked only for a skill that is already owned.
        if (skill.level == 0)
        {
            // The first card becomes the skill itself.
            skill.level = 1;
            // One card is used up by the unlock: picking 3 of a new skill gives level 1 and 2
            // spare cards, and the log row below also says 2.
            added--;
        }
        else if (!MayHold(skill.count, count, row.name))
            return;

        skill.count += added;
        SaveSkills();
        Raise(ref EventChangeMySkill, uniqueId);
        // Only ranks above rare are logged, and only for the listed causes; a null cause keeps a
        // pick out of the log.
        if (row.rank > Rank.rare && cause is not null && CardSources.Contains(cause))
            Note("초능력", GetSkillTypeKoStr(row.type), cause, row.name, resourceType, resource, added, skill.level, skill.count, result: result);
    }

    /// <summary>Cards for the next level.</summary>
    public int GetSkillUpgradePrice(int rank, int level) => GameConst.SkillUpgradePrices[rank] * (level / GameConst.SkillUpgradePriceIncreaseLevels[rank] + 1);

    /// <param name="targetAddLevel">-1 for as many levels as the cards pay for.</param>
    public void UpgradeSkill(SkillCsvData row, int targetAddLevel)
    {
        // A skill at level 0 cannot be upgraded, however many cards are there; PickSkill has to
        // unlock it first.
        if (GetSkillInfo(row) is not { } skill)
            return;

        var firstPrice = GetSkillUpgradePrice((int)row.rank, skill.level);
        var levels = 0;
        // The price is read again for every level because it climbs in steps. With a base price of
        // 2 and a step of 10 levels, level 9 costs 2 * (0 + 1) = 2 and level 10 costs 2 * (1 + 1)
        // = 4. A target of -1 never equals levels, so only a lack of cards ends the loop.
        while (levels != targetAddLevel && GetSkillUpgradePrice((int)row.rank, skill.level) is var price && skill.count >= price)
        {
            skill.count -= price;
            skill.level++;
            levels++;
        }

        SaveSkills();
        Raise(ref EventChangeMySkill, row.uniqueIdStr);
        // The hero's stats are worked out again only when the skill sits in a slot.
        if (GetEquippedSkillIdx(row) >= 0)
            RecalcHero();
        Note("초능력", GetSkillTypeKoStr(row.type), "강화", row.name, null, 0, -(levels * firstPrice), skill.level, skill.count);
    }

    /// <summary>The server's list takes the place of ours.</summary>
    public void SetSkillsFromCS(Dictionary<string, EquipmentInfo> dict)
    {
        var owned = userInfo.mySkills;
        foreach (var (id, sent) in dict)
        {
            // Entries that already agree are passed over, so listeners hear only of real changes.
            if (owned.TryGetValue(id, out var skill) && skill.count == sent.count && skill.level == sent.level)
                continue;
            // A new object takes the old one's place, so a SkillInfo fetched before this call no
            // longer shows the player's state.
            owned[id] = new SkillInfo(sent.count, sent.level);
            Raise(ref EventChangeMySkill, id);
        }
        // What the server did not send is no longer owned. The ids are copied to an array first,
        // so that the loop does not walk the map it removes from.
        foreach (var id in owned.Keys.Except(dict.Keys).ToArray())
        {
            owned.Remove(id);
            Raise(ref EventChangeMySkill, id);
        }
        // Done once after both loops, when the map is complete, and not for each id.
        RecalcHero();
        SaveSkills();
    }

    public void SaveSkills() => Save("mySkills", userInfo.mySkills);

    /// <summary>Null unless it is owned.</summary>
    public SkillInfo? GetSkillInfo(string uniqueId) => userInfo.mySkills.TryGetValue(uniqueId, out var skill) && skill.level != 0 ? skill : null;
    public SkillInfo? GetSkillInfo(SkillCsvData row) => GetSkillInfo(row.uniqueIdStr);
    public int GetSkillLevel(string uniqueId) => userInfo.mySkills.GetValueOrDefault(uniqueId)?.level ?? 0;

    public static string GetSkillTypeKoStr(SkillCsvData.Type type) => type switch
    {
        SkillCsvData.Type.basic => "기본",
        SkillCsvData.Type.survive => "생존&유틸",
        SkillCsvData.Type.aoe => "광역",
        SkillCsvData.Type.buff => "강화",
        _ => "",
    };
}
