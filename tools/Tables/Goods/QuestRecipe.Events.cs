/*
 * Yields the quests of the two passes, of the two event seasons and of the first seven days, and
 * those that award titles. Most come from tuples of mission, count and prize, with the season, day
 * or title added by the loop around them. A quest's id is put together from these pieces, so each
 * list has to keep them distinct, and changing a piece makes it a different quest for records that
 * go by the id.
 */
namespace Orvantis.Tables;

// Quests of seasons, of a player's first week, and titles.
public sealed partial class QuestRecipe
{
    /// <summary>Thirty steps of 100 coins: two thirds from the days, one from what is done once.</summary>
    static IEnumerable<Quest> PassMissions() =>
        from pass in new[] { (Event: "battlePass", Coin: "missionCoin"), (Event: "battlePass2", Coin: "missionCoin2") }
        from quest in new[]
        {
            ("killMonster", 1000, 20, true), ("summon", 34, 20, true), ("clearBattle", 5, 20, true), ("rewardAttendance", 1, 10, true), ("buyRandom", 1, 10, true),
            ("killMonster", 30000, 200, false), ("summonEquipment", 1000, 150, false), ("summonDrone", 1000, 150, false), ("upgradeSkill", 50, 150, false),
            ("monster", 100, 150, false), ("combineEquipment", 300, 100, false), ("enterBoss", 20, 100, false), ("playTime", 1000, 100, false),
        }
        let times = quest.Item4 ? "day" : "season"
        select new Quest($"{pass.Event}_{times}_{quest.Item1}", "battlePass", quest.Item1, quest.Item2, new(pass.Coin, quest.Item3))
        {
            // Daily quests bring 80 coins a day, 2240 in 28 days, and the season's own bring 1100:
            // 3340 against the 3000 that thirty steps take, so a player can miss about four days.
            // "day" or "season" in the id keeps apart the two quests of killMonster.
            Event = pass.Event,
            IsDaily = quest.Item4,
        };

    /// <summary>Coins of the exchange, and a turn at the game of the season.</summary>
    static IEnumerable<Quest> EventMissions() =>
        from season in new[]
        {
            (Event: "missionEvent", Coin: "eventCoin", Unit: 1, Toy: new Prize("dice", 5), Play: "diceRotate", Laps: 5, Costume: "Tail_Ember"),
            (Event: "missionEvent2", Coin: "moonTicket", Unit: 50, Toy: new("rouletteTicket", 20), Play: "roulette", Laps: 300, Costume: "Balloon_Leaf"),
        }
        from quest in new[]
        {
            ("killMonster", 1000, new Prize(season.Coin, 30), true), ("upgradeAny", 100, new(season.Coin, 20), true), ("clearBattle", 3, new(season.Coin, 30), true),
            ("playTime", 30, new(season.Coin, 20), true), ("summon", 34, season.Toy, true),
            ("killMonster", 20000, new(season.Coin, 200), false), ("summon", 2000, new(season.Coin, 200), false), ("monster", 100, new(season.Coin, 200), false),
            (season.Play, season.Laps, new(season.Coin, 200), false), ("rewardEAttendance", 14, new(season.Coin, 200), false),
            ("completeMissionEvent", 60, new("costumeTicket", 30), false), ("clearBattle", 150, Prize.Costume(season.Costume), false),
        }
        let times = quest.Item4 ? "day" : "season"
        let prize = quest.Item3.Type == season.Coin ? quest.Item3 with { Amount = season.Unit * quest.Item3.Amount } : quest.Item3
        select new Quest($"{season.Event}_{times}_{quest.Item1}", "missionEvent", quest.Item1, quest.Item2, prize)
        {
            // The amounts are written for a coin of Unit 1 and scaled by the let above: 30 stays
            // 30 eventCoin but becomes 1500 moonTicket. Only prizes in the season's coin are
            // scaled; dice, roulette tickets, costume tickets and costumes stay as written. A
            // mission may appear once as daily and once for the season, but not twice in the same
            // kind.
            Event = season.Event,
            IsDaily = quest.Item4,
        };

    /// <summary>Seven days, each about something else.</summary>
    static IEnumerable<Quest> FirstWeek()
    {
        (string Mission, int Count, Prize Prize)[][] days =
        [
            [("killMonster", 1000, Prize.Gems(100)), ("attack", 100, Prize.Cube(11, "Equipment")), ("summonEquipment", 34, Prize.Gems(100))],
            [("monster", 20, Prize.Item("Journal", 50)), ("clearArcade", 5, new("arcadeTicket", 3)), ("summonDrone", 34, Prize.Gems(100))],
            [("upgradeSkill", 10, Prize.Cube(34, "Skill")), ("clearVr", 5, new("vrTicket", 3)), ("startLiberation", 5, new("powerCoin", 200))],
            [("combineEquipment", 50, Prize.Cube(34, "Equipment")), ("clearDungeon", 4, new("dungeonTicket", 3)), ("tryQuantumJump", 10, new("quantum", 200))],
            [("useCpu", 10, new("cpu", 500)), ("clearDefense", 3, new("defenseTicket", 3)), ("ability", 1, new("abilityCoin", 200))],
            [("setBonus", 5, Prize.Gems(200)), ("enterBoss", 3, new("bossTicket", 2)), ("summonAmplifier", 68, Prize.Cube(34, "Amplifier"))],
            [("killMonster", 20000, Prize.Cube(34, "Drone", 2)), ("clearBattle", 50, new("costumeTicket", 20)), ("rewardAttendance", 7, Prize.Gems(500))],
        ];
        // Index counts from 0, hence i + 1 for the day. The day is part of the id because
        // killMonster comes on both the first and the seventh: sevenDay_1_killMonster and
        // sevenDay_7_killMonster.
        foreach (var (i, quests) in days.Index())
            foreach (var (mission, count, prize) in quests)
                yield return new($"sevenDay_{i + 1}_{mission}", "sevenDay", mission, count, prize) { SubType = $"day{i + 1}", Day = i + 1 };

        // Listed under the seventh day by its SubType, but tied to the event "hundred" and its day
        // 7; Day itself stays 0.
        yield return new("sevenDay2_7_special", "sevenDay", "special", 10, Prize.Gems(200)) { SubType = "day7", Event = "hundred", HundredDay = 7 };
    }

    /// <summary>A title for each boss makes the hero stronger; the others are for the proud.</summary>
    static IEnumerable<Quest> Titles()
    {
        // The place in this list is the chapter, from 1 to 18: a title put in the middle would
        // hand all later ones to another boss.
        string[] ofBosses =
        [
            "불시착한 신입", "상점가 단골", "지옥 온천 회원", "야광 버섯 감별사", "모래 위의 서퍼", "냉동고 관리인", "계단 혐오자", "로딩 중인 사람", "균열의 문지기",
            "노을 수집가", "심야의 단골", "야근하는 용사", "달빛 산책자", "별똥별 청소부", "오로라 배달부", "불 끄는 사람", "재부팅 전문가", "균열 너머를 본 자",
        ];
        foreach (var (i, title) in ofBosses.Index())
        {
            // The same form as in MainQuestRecipe.Clear: if the last stage of chapter 3 were 50,
            // this would be 35000.
            var stage = (i + 1) * 10000 + Stages.LastOf(i + 1) * 100;
            // The stage is part of the id, so giving a chapter another last stage also gives its
            // title a new id. Num must be set, as clearChapter has no text without a number.
            yield return new($"title_clearChapter_{stage}", "title", "clearChapter", 1, Prize.Gems(100))
            {
                Num = stage,
                IsDerived = true,
                Title = title,
                TitleText = "주능력치 x{0}",
                TitleStat = "mainStats",
                TitleValue = 1.05,
                TitleLayer = "Multiply1Fix",
            };
        }

        // These leave IsDerived off, so their count is not taken from progress at sign-in. The id
        // holds only the mission, so a mission can have one title across this list and the next.
        foreach (var (mission, count, title) in new[]
        {
            ("killMonster", 100000, "슬라임의 악몽"), ("summon", 10000, "큐브 중독자"), ("playTime", 6000, "집에 안 가는 사람"), ("enterBoss", 100, "용의 술래잡기 친구"),
            ("combineEquipment", 1000, "본드 없는 공예가"), ("getSecret", 1, "쉿!"), ("buyRandom", 100, "충동구매 요정"), ("diceRotate", 30, "주사위판 마라토너"),
        })
            yield return new($"title_{mission}", "title", mission, count, Prize.Gems(300))
            {
                Title = title,
                TitleText = "골드 획득량 +{0}%",
                TitleStat = "goldUp",
                TitleValue = 5,
            };

        // Missions with "Guild" in their name are the ones not read from the player's progress;
        // the check minds upper and lower case, so a new guild mission needs that spelling.
        // allEquipments and setEquipment carry their grade as num and have only a text with a
        // number: with 0 there, AddTo would find none and throw.
        foreach (var (mission, count, num, title) in new[]
        {
            ("attendanceDay", 100, 0, "개근상 수상자"), ("getTitle", 10, 0, "명함이 긴 사람"), ("getCostume", 20, 0, "옷장이 무너진 사람"),
            ("allEquipments", 1, 16, "머리부터 발끝까지"), ("setEquipment", 1, 24, "깔맞춤의 달인"),
            ("voteGuildBenefit2", 1000, 0, "소중한 한 표"), ("clearGuildBattle", 50, 0, "길드 회식 참석자"), ("clearGuildDefense", 30, 0, "길드 정문 지킴이"),
        })
            yield return new($"title_{mission}", "title", mission, count, Prize.Gems(300))
            {
                Num = num,
                IsDerived = !mission.Contains("Guild"),
                Title = title,
                TitleText = "장비 획득량 +{0}%",
                TitleStat = "equipmentDropUp",
                TitleValue = 5,
            };
    }
}
