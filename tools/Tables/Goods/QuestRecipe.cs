/*
 * Builds the quest table out of groups of quests, each made by a method of its own. Make chains
 * the groups and lets every quest write itself into one new sheet, so the order of the chain is
 * the order in which quests are added. The groups differ in how they form their ids and in marks
 * such as IsDaily, IsDerived, Event and Levels.
 */
namespace Orvantis.Tables;

/// <summary>Every quest besides the main line.</summary>
public sealed partial class QuestRecipe : Recipe
{
    const int DailyGems = 80, AllDailyGems = 280, DailyCoins = 100;

    public override string Name => "Quest";

    public override Sheet Make()
    {
        var sheet = new Sheet();
        // All groups share one sheet, so an id must differ from those of the other groups too. The
        // prefixes see to that: killMonster is both a daily and an endless mission, and becomes
        // daily_killMonster and normal_killMonster.
        foreach (var quest in Daily().Concat(Endless()).Concat(Records()).Concat(PassMissions()).Concat(EventMissions()).Concat(FirstWeek()).Concat(Titles()))
            quest.AddTo(sheet);
        return sheet;
    }

    /// <summary>The last one asks for all the others.</summary>
    static IEnumerable<Quest> Daily()
    {
        // Four quests of the list pay this prize, so the list and its closing quest bring 4 * 80 +
        // 280 = 600 gems together; the other four pay 100 of a currency each.
        var gems = Prize.Gems(DailyGems);
        (string Mission, int Count, int Opens, Prize Prize)[] quests =
        [
            ("killMonster", 500, 0, gems), ("upgradeAny", 50, 0, gems), ("summon", 11, 10400, gems), ("playTime", 20, 0, gems),
            ("clearArcade", 2, OpensAfter.Arcade, new("cpu", DailyCoins)), ("clearVr", 2, OpensAfter.Vr, new("powerCoin", DailyCoins)),
            ("clearDungeon", 2, OpensAfter.Dungeon, new("quantum", DailyCoins)), ("clearDefense", 1, OpensAfter.Defense, new("abilityCoin", DailyCoins)),
        ];
        // The closing quest takes its count from the length of the list, now 8, so a quest added
        // above raises it too. It stands outside the list and so does not count itself.
        return
        [
            .. quests.Select(quest => new Quest("daily_" + quest.Mission, "daily", quest.Mission, quest.Count, quest.Prize)
            {
                IsDaily = true, NeedChapter = quest.Opens,
            }),
            new("daily_completeDaily", "daily", "completeDaily", quests.Length, Prize.Gems(AllDailyGems)) { IsDaily = true, IsDerived = true },
        ];
    }

    /// <summary>
    /// Of forms the id from the mission alone, so a mission can stand here only once, even under
    /// another sub type. Of has no parameter for IsDerived, hence the copy made by "with".
    /// </summary>
    static IEnumerable<Quest> Endless() =>
    [
        Of("battle", "killMonster", 3000, Prize.Gems(20)),
        Of("battle", "clearBattle", 20, Prize.Gems(20)),
        Of("battle", "enterBoss", 10, Prize.Gems(30)),
        Of("upgrade", "upgradeAny", 500, Prize.Gems(20)),
        Of("upgrade", "monster", 20, Prize.Gems(20)),
        Of("upgrade", "upgradeSkill", 20, Prize.Gems(30)),
        Of("upgrade", "special", 10, Prize.Gems(50)) with { IsDerived = true },
        Of("summon", "summonEquipment", 340, Prize.Gems(30)),
        Of("summon", "summonDrone", 340, Prize.Gems(30)),
        Of("summon", "summonSkill", 170, Prize.Gems(30)),
        Of("summon", "summonAmplifier", 170, Prize.Gems(30)),
        Of("make", "combineEquipment", 100, Prize.Gems(20)),
        Of("make", "useCpu", 20, Prize.Gems(20)),
        Of("make", "createNano", 10, Prize.Gems(30)),
    ];

    /// <summary>
    /// Of("make", "useCpu", 20, ...) gets the id normal_useCpu; the sub type does not enter the id.
    /// </summary>
    static Quest Of(string subType, string mission, int count, Prize prize) =>
        new("normal_" + mission, "normal", mission, count, prize) { SubType = subType, Levels = 0 };

    /// <summary>Calendars, passes and keepsakes whose progress is kept as that of a quest.</summary>
    static IEnumerable<Quest> Records() =>
    [
        new("attendance", "attendance", "attendance", 0, Prize.None) { Levels = 0 },
        new("membership", "attendance", "attendance", 0, Prize.None) { Levels = 0 },
        new("starter", "attendance", "attendance", 0, Prize.None) { Levels = 28, Event = "attendance" },
        new("starter2", "attendance", "attendance", 0, Prize.None) { Levels = 28, Event = "attendance2" },
        new("missionPassFree", "missionPass", "completeBattlePass", 0, Prize.None) { Levels = 0, Event = "battlePass" },
        new("missionPassCash", "missionPass", "completeBattlePass", 0, Prize.None) { Levels = 0, Event = "battlePass" },
        new("missionPass2Free", "missionPass", "completeBattlePass", 0, Prize.None) { Levels = 0, Event = "battlePass2" },
        new("missionPass2Cash", "missionPass", "completeBattlePass", 0, Prize.None) { Levels = 0, Event = "battlePass2" },
        new("battle_pass", "special", "none", 0, Prize.None) { Levels = 0 },
        new("adRemove", "special", "adRemove", 0, Prize.None) { Levels = 0 },
        new("connectingReward", "special", "playTime", 30, Prize.Gems(100)) { Minutes = 30, NeedQuest = "main_summonEquipment", IsDaily = true },
    ];
}
