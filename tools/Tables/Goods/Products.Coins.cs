/*
 * Lists what mileage and guild coins buy, and the entries in tab "none" that carry a price and
 * limits but no prizes. All calls each of these methods once and joins their results with the rest
 * of the shop. Skill offers, exchange offers and random slots are worked out from Skills.Drawable,
 * ChangeEventRecipe.Offers and randomSlots, so a change in those lists adds, drops or reprices
 * products here.
 */
namespace Orvantis.Tables;

// What other coins buy, and products that only keep count for other screens.
public static partial class Products
{
    /// <summary>
    /// Serves as the product's id and as the id of the service it grants, so both change together.
    /// </summary>
    public const string MissionPass = "mission_pass";

    /// <summary>
    /// Ids get a prefix that keeps them apart from the same goods sold for gems, as
    /// mileage_cubeDrone from normal_cubeDrone. The costumes are the exception: their product id is
    /// the bare costume id.
    /// </summary>
    static IEnumerable<Product> ForMileage() =>
    [
        .. new[]
        {
            ("Equipment", "장비 34회 소환 큐브", 300), ("Drone", "드론 34회 소환 큐브", 300),
            ("Skill", "초능력 34회 소환 큐브", 600), ("Amplifier", "증폭기 34회 소환 큐브", 600),
        }.Select(cube =>
            new Product($"mileage_cube{cube.Item1}", "mileage", cube.Item2, "mileage", cube.Item3) { Prizes = [Prize.Cube(34, cube.Item1)] }),
        .. new[]
        {
            ("arcadeTicket", "지하 상가 열쇠"), ("vrTicket", "가상 공간 열쇠"), ("dungeonTicket", "던전 열쇠"),
            ("defenseTicket", "방어전 열쇠"), ("bossTicket", "월드 보스 열쇠"),
        }.Select(key =>
            new Product($"mileage_{key.Item1}", "mileage", key.Item2, "mileage", 200) { Daily = 3, Prizes = [new(key.Item1, 1)] }),
        .. new[] { ("Cloth_Psi", "초능력 영업부 정장", 5000), ("Weapon_Sign", "뽑아 온 표지판", 4000), ("Balloon_Night", "밤하늘 풍선", 3000) }.Select(costume =>
            new Product(costume.Item1, "mileage", costume.Item2, "mileage", costume.Item3) { Limit = 1, Prizes = [Prize.Costume(costume.Item1)] }),
        new("mileage_secret", "mileage", "이건 파는 게 아닙니다", "mileage", 777) { Limit = 1, Text = "…정 그러시다면.", Prizes = [Prize.Item("treasureBox_49")] },
        .. from skill in Skills.Drawable
           where skill.Rank >= 3 && skill.SubRank != "LL"
           let offer = skill.Rank switch { 3 => (Group: "r", Price: 3000), 4 => (Group: "u", Price: 9000), _ => (Group: "l", Price: 30000) }
           select new Product($"mileage_skill_{offer.Group}_{skill.Id}", "mileage", skill.Name, "mileage", offer.Price)
           {
               // Each rank takes turns in a group of its own, with its own price: a skill of rank
               // 4 becomes mileage_skill_u_ and its id, for 9000, in the group mileage_skill_u.
               // Ranks above 4 fall into the last case, "l" for 30000.
               Group = "mileage_skill_" + offer.Group, Weekly = 1, Text = "월요일마다 다른 초능력이 들어옵니다.", Prizes = [Prize.Skill(skill.Id, 1)],
           },
    ];

    /// <summary>
    /// The limits hold the coins' worth in check: five equipment cubes a week take 1500 coins, two
    /// skill cubes 1200. A NeedChapter of 54100 reads as chapter 5, stage 41, that is 5 * 10000 +
    /// 41 * 100.
    /// </summary>
    static IEnumerable<Product> ForGuildCoins() =>
    [
        new("guild_cubeEquipment", "guild", "장비 34회 소환 큐브", "guildCoin", 300) { Weekly = 5, Prizes = [Prize.Cube(34, "Equipment")] },
        new("guild_cubeDrone", "guild", "드론 34회 소환 큐브", "guildCoin", 300) { Weekly = 5, Prizes = [Prize.Cube(34, "Drone")] },
        new("guild_cubeSkill", "guild", "초능력 34회 소환 큐브", "guildCoin", 600) { Weekly = 2, Prizes = [Prize.Cube(34, "Skill")] },
        new("guild_cubeAmplifier", "guild", "증폭기 34회 소환 큐브", "guildCoin", 600) { Weekly = 2, Prizes = [Prize.Cube(34, "Amplifier")] },
        new("guild_key", "guild", "열쇠 꾸러미", "guildCoin", 200) { Daily = 1, Prizes = [Prize.Item("treasureBox_32")] },
        new("guild_journal", "guild", "몬스터 연구 일지", "guildCoin", 100) { Daily = 3, Prizes = [Prize.Item("Journal", 100)] },
        new("guild_nano", "guild", "나노 입자A", "guildCoin", 100) { Daily = 3, Prizes = [Prize.Item("NanoA", 100)] },
        new("guild_pattern", "guild", "문양석", "guildCoin", 150) { Daily = 2, NeedChapter = 54100, Prizes = [new("patternCoin", 100)] },
        new("guild_costume", "guild", "꾸미기 교환권 {0}장", "guildCoin", 500) { NameNum = "10", Weekly = 1, Prizes = [new("costumeTicket", 10)] },
    ];

    /// <summary>Other screens hand out what these stand for; here only their limits count.</summary>
    static IEnumerable<Product> CountedElsewhere() =>
    [
        new("random_shop", "none", "랜덤", "ad", 0) { Daily = 3 },
        new("dice_ad", "none", "주사위", "ad", 0) { Daily = 3 },
        new("roulette_ad", "none", "룰렛", "ad", 0) { Daily = 4 },
        new("starter", "none", "출석", "dia", 200) { Daily = 1 },
        new("starter2", "none", "출석", "dia", 200) { Daily = 1 },
        .. from offer in ChangeEventRecipe.Offers
           where offer.Product.Length > 0
           select new Product(offer.Product, "none", "교환", "dia", 0) { Daily = offer.DayLimit, Limit = Math.Max(0, offer.Limit) },
    ];

    /// <summary>The random shop draws an entry for each of its six slots.</summary>
    static readonly (int Entries, int Price)[] randomSlots = [(5, 0), (9, 300), (9, 500), (10, 1000), (10, 3000), (32, 10000)];

    /// <summary>The last four of the last slot are the rarest skills.</summary>
    const int RarestFrom = 28, RarestPrice = 25000;

    /// <summary>
    /// Makes 75 products, from random0_0 to random5_31. The test for the rarest looks at the entry
    /// alone; it singles out the last slot because no other has more than 28 entries, so 28 to 31
    /// there cost 25000 and its others 10000. A slot that grew past 28 would get that price too.
    /// All is filled from this query, so randomSlots must hold its value by then.
    /// </summary>
    static IEnumerable<Product> RandomOffers() =>
        from slot in Enumerable.Range(0, randomSlots.Length)
        from entry in Enumerable.Range(0, randomSlots[slot].Entries)
        select new Product($"random{slot}_{entry}", "none", "랜덤", "dia", entry >= RarestFrom ? RarestPrice : randomSlots[slot].Price) { Daily = 1 };
}
