/*
 * Puts the whole shop together as one list of products, each with its price, limits, conditions
 * and prizes. Every method yields one section, and All runs them once, when the class is
 * initialized, and keeps the result. Series of similar offers are worked out from short tuples, so
 * a new step in a series is one more tuple. Where stages open an offer, they are written as one
 * number, chapter * 10000 + stage * 100, the same form that the quests use.
 */
namespace Orvantis.Tables;

/// <summary>All products, in the order in which the shop shows them.</summary>
public static partial class Products
{
    /// <summary>
    /// The spreads copy each section in turn, so moving one here moves its products in the shop. An
    /// exception in any section, or in a list it reads, keeps the class from initializing at all.
    /// </summary>
    public static IReadOnlyList<Product> All { get; } =
    [
        .. HotAndNew(), .. Packages(), .. SkillPackages(), .. Gems(), .. Wardrobe(), .. Everyday(), .. Conveniences(),
        .. ForMileage(), .. ForGuildCoins(), .. CountedElsewhere(), .. RandomOffers(),
    ];

    /// <summary>What everybody fights with; more are bought.</summary>
    static IEnumerable<Prize> KeysOfDay => [new("arcadeTicket", 5), new("vrTicket", 5), new("dungeonTicket", 4), new("defenseTicket", 3), new("bossTicket", 3)];

    /// <summary>
    /// The hot_power offers share a Set and come one after the other as Power rises. The third
    /// number of a step is its size: twice as many equipment cubes, as many drone cubes, and half
    /// as many skill cubes, rounded up. Size 1 gives 2, 1 and 1; size 9 gives 18, 9 and 5. Ids
    /// count from the position, so a step put in the middle renames those behind it.
    /// </summary>
    static IEnumerable<Product> HotAndNew() =>
    [
        new("hot_gift", "hotNew", "오늘의 덤", "dia", 0)
        {
            // The gems come first and KeysOfDay is spread in behind them, 20 keys in all (5 + 5 +
            // 4 + 3 + 3), so a change of that list changes this gift.
            Text = "공짜입니다. 의심하지 마세요.", Daily = 1, IsNoticed = true, Flag = "hot",
            Prizes = [Prize.Gems(20), .. KeysOfDay],
        },
        new("hot_newcomer", "hotNew", "불시착 생존 키트", "dia", 500)
        {
            Text = "도착 후 일주일 동안만 팝니다.", SaleDays = 7, Limit = 1, Flag = "new",
            Prizes = [Prize.Cube(34, "Equipment", 2), Prize.Cube(34, "Drone"), Prize.Cube(11, "Skill", 2), new("arcadeTicket", 5), new("costumeTicket", 20)],
        },
        new("hot_saturday", "hotNew", "토요일은 늦잠 상자", "dia", 800) { Weekday = 6, Flag = "hot", Prizes = [Prize.Cube(34, "Equipment", 4), Prize.Item("treasureBox_32")] },
        new("hot_sunday", "hotNew", "월요일 대비 상자", "dia", 800) { Weekday = 0, Flag = "hot", Prizes = [Prize.Cube(34, "Drone", 4), Prize.Item("treasureBox_32")] },
        .. new[] { (1e4, 300, 1), (1e6, 500, 2), (1e9, 800, 3), (1e13, 1200, 4), (1e18, 2000, 6), (1e25, 3000, 9), (1e35, 4000, 12) }.Select((step, i) =>
            new Product($"hot_power{i + 1}", "hotNew", "성장통 위로금 {0}호", "dia", step.Item2)
            {
                NameNum = $"{i + 1}", Set = "hot_power", Power = step.Item1, Limit = 1,
                Prizes = [Prize.Cube(34, "Equipment", 2 * step.Item3), Prize.Cube(34, "Drone", step.Item3), Prize.Cube(34, "Skill", (step.Item3 + 1) / 2)],
            }),
    ];

    /// <summary>
    /// A chapter's gift needs that chapter's last stage, with the number worked out as
    /// MainQuestRecipe.Clear does it. The price also sets the equipment cubes, one for each 100
    /// gems: 200 gives 2, 3000 gives 30. The division drops the rest, so prices should stay whole
    /// hundreds. The week's keys open at 11100, chapter 1, stage 11.
    /// </summary>
    static IEnumerable<Product> Packages() =>
    [
        .. new[] { (1, 200), (2, 400), (3, 600), (5, 900), (7, 1200), (9, 1500), (12, 2000), (15, 2500), (18, 3000) }.Select(step =>
            new Product($"package_chapter{step.Item1}", "package", "챕터 {0} 졸업 선물", "dia", step.Item2)
            {
                NameNum = $"{step.Item1}", NeedChapter = step.Item1 * 10000 + Stages.LastOf(step.Item1) * 100, Limit = 1,
                Prizes = [Prize.Cube(34, "Equipment", step.Item2 / 100), Prize.Cube(34, "Amplifier"), new("costumeTicket", 10), new("mileage", 100)],
            }),
        new("package_week", "package", "일주일 치 열쇠", "dia", 2000)
        {
            Weekly = 1, NeedChapter = 11100,
            Prizes = [new("arcadeTicket", 4), new("vrTicket", 4), new("dungeonTicket", 3), new("defenseTicket", 3), new("bossTicket", 2)],
        },
        new("package_month", "package_monthly", "월급날 상자", "dia", 5000)
        {
            Monthly = 1, Text = "통장을 스치기 전에 담으세요.",
            Prizes = [Prize.Cube(34, "Equipment", 10), Prize.Cube(34, "Drone", 10), Prize.Cube(34, "Skill", 4), new("costumeTicket", 30)],
        },
        new("package_holiday", "package_holiday", "연차 소진 상자", "dia", 1500)
        {
            Monthly = 2, Text = "쉬는 것도 실력입니다.",
            Prizes = [Prize.Item("treasureBox_32", 2), Prize.Item("treasureBox_36"), Prize.Cube(34, "Amplifier", 2)],
        },
    ];

    /// <summary>One of them is on sale for half a day.</summary>
    static IEnumerable<Product> SkillPackages() =>
        from skill in Skills.Drawable
        where skill.Rank >= 3 && skill.SubRank != "LL"
        let offer = skill.Rank switch { 3 => (Copies: 3, Price: 2500), 4 => (Copies: 2, Price: 12000), _ => (Copies: 1, Price: 20000) }
        select new Product($"package_skill_{skill.Id}", "package_skill", "오늘의 초능력 과외", "dia", offer.Price)
        {
            // All ranks share this one group, unlike the skills sold for mileage, which take turns
            // rank by rank. Mileage comes back at one for each 50 gems: 2500 gives 50, 12000 gives
            // 240, 20000 gives 400.
            Group = "package_skill",
            Daily = 1,
            Text = "선생님이 반나절마다 바뀝니다.",
            Prizes = [Prize.Skill(skill.Id, offer.Copies), new("mileage", offer.Price / 50)],
        };

    /// <summary>
    /// Packs for cash give "cashDia" and not the "dia" of Prize.Gems, so the two stay apart in the
    /// table. Their mileage is a fiftieth of the price: 1000 brings 20, 50000 brings 1000. The
    /// number in the name is grouped by the culture the tool runs under, as in 15,000.
    /// </summary>
    static IEnumerable<Product> Gems() =>
    [
        new("dia_ad", "dia", "광고 한 편의 보석", "ad", 0) { Daily = 3, Prizes = [Prize.Gems(50)] },
        new("dia_quantum", "dia", "압축한 양자 에너지", "quantum", 5000) { Daily = 1, NeedChapter = OpensAfter.Dungeon, Prizes = [Prize.Gems(100)] },
        new("dia_power", "dia", "내려놓은 해탈석", "powerCoin", 5000) { Daily = 1, NeedChapter = OpensAfter.Vr, Prizes = [Prize.Gems(100)] },
        .. new[] { (1000, 1200), (3000, 4000), (5000, 7000), (10000, 15000), (30000, 48000), (50000, 85000) }.Select((pack, i) =>
            new Product($"dia_{i + 1}", "dia", "보석 {0}개", "cash", pack.Item1)
            {
                NameNum = $"{pack.Item2:N0}", IsHidden = true, Prizes = [new("cashDia", pack.Item2), new("mileage", pack.Item1 / 50)],
            }),
    ];

    /// <summary>Costumes that their own screen doesn't sell.</summary>
    static IEnumerable<Product> Wardrobe() =>
    [
        new("costume_beach", "costume", "해변 없는 해변 세트", "dia", 2500) { Limit = 1, Prizes = [Prize.Costume("Hat_Straw"), Prize.Costume("Balloon_Coral"), new("costumeTicket", 10)] },
        new("costume_freezer", "costume", "냉동고 털이 세트", "dia", 3000) { Limit = 1, Prizes = [Prize.Costume("Weapon_Icicle"), new("costumeTicket", 15)] },
        new("costume_ticket", "costume", "꾸미기 교환권 {0}장", "dia", 500, 700, 900) { NameNum = "10", Daily = 3, Prizes = [new("costumeTicket", 10)] },
    ];

    /// <summary>Keys are never cheaper here than as an offer of the random shop.</summary>
    static IEnumerable<Product> Everyday() =>
    [
        .. new[]
        {
            ("arcadeTicket", "지하 상가 열쇠", OpensAfter.Arcade, 300), ("vrTicket", "가상 공간 열쇠", OpensAfter.Vr, 300),
            ("dungeonTicket", "던전 열쇠", OpensAfter.Dungeon, 500), ("defenseTicket", "방어전 열쇠", OpensAfter.Defense, 500),
            ("bossTicket", "월드 보스 열쇠", OpensAfter.Boss, 600),
        }.Select(key => new Product($"normal_{key.Item1}", "normal", key.Item2, "dia", key.Item4, key.Item4 + 100, key.Item4 + 200)
        {
            Daily = 3, NeedChapter = key.Item3, Prizes = [new(key.Item1, 1)],
        }),
        .. new[]
        {
            ("Equipment", "장비 34회 소환 큐브", 270), ("Drone", "드론 34회 소환 큐브", 270),
            ("Skill", "초능력 34회 소환 큐브", 540), ("Amplifier", "증폭기 34회 소환 큐브", 540),
        }.Select(cube => new Product($"normal_cube{cube.Item1}", "normal", cube.Item2, "dia", cube.Item3)
        {
            Daily = 2, Text = "소환 화면보다 조금 쌉니다.", Prizes = [Prize.Cube(34, cube.Item1)],
        }),
    ];

    /// <summary>
    /// Most of these grant a service that bears the product's own id, so a new id has to be changed
    /// in both places; only the pass takes it from a constant. Removing ads is a prize type of its
    /// own instead. Where mileage is given, it is again a fiftieth of the price.
    /// </summary>
    static IEnumerable<Product> Conveniences() =>
    [
        new(MissionPass, "normal", "배틀 패스", "dia", 3000) { Text = "이번 시즌의 패스 보상을 두 줄로 받습니다.", Weekly = 1, Flag = "hot", Prizes = [Prize.Service(MissionPass), new("costumeTicket", 10)] },
        new("membership", "normal", "단골 회원권", "dia", 5000) { Text = "출석 보상을 30일 동안 한 번 더 받습니다.", Prizes = [Prize.Service("membership"), new("mileage", 100)] },
        new("gold_damageMeter", "normal", "데미지 미터기", "dia", 1000) { Text = "누가 제일 세게 때렸는지 알려 줍니다.", Limit = 1, Prizes = [Prize.Service("gold_damageMeter"), new("mileage", 20)] },
        new("etc_speed2x", "normal", "두 배로 바쁜 시계", "dia", 10000) { Text = "게임 속도가 두 배가 됩니다. 숨은 알아서 쉬세요.", Limit = 1, Prizes = [Prize.Service("etc_speed2x"), new("mileage", 200)] },
        new("etc_adRemove", "normal", "광고 퇴치 부적", "dia", 20000) { Text = "광고가 사라지고 모든 버프가 늘 켜집니다.", Limit = 1, Flag = "hot", Prizes = [new("adRemove", 1), new("mileage", 400)] },
        new("etc_kit", "etc", "드론 강화 키트 {0}개", "dia", 300) { NameNum = "5", Daily = 1, Prizes = [Prize.Item("DroneKit", 5)] },
    ];
}
