/*
 * Builds the table of everything that can be raised: main and critical stats, liberation and
 * quantum jumps, research on monsters, specials, and rolled abilities and patterns. Make goes
 * through these groups in order; AddResearch and AddRolled work out the values of their kind and
 * hand them to Add, which writes the row. Add starts from a full set of default columns, and what
 * callers pass after them replaces single defaults. All methods write to the one sheet held by the
 * object.
 */
namespace Orvantis.Tables;

/// <summary>Every line that can be raised. Prices: first, added a level, growth, levels between two steps of growth.</summary>
public sealed class UpgradeRecipe : Recipe
{
    const int CriticalLimit = 320, JumpLimit = 500, ResearchLimit = 200, SpecialLimit = 100, LevelsBetweenSpecials = 10;

    /// <summary>What a theme's monsters teach, by their place.</summary>
    static readonly string[] research = ["attack", "ep", "armor", "regenEp", "regenLife", "life"];

    /// <summary>Damage and defence that grow without limit first, chances and energy behind them.</summary>
    static readonly (string Stat, double Value, string Name, string Text)[] specials =
    [
        ("aoeAttackDamage", 5, "넓고 강하게", "광역 초능력 피해 +{0}%"),
        ("life30ReceivedDamage", 0.5, "벼랑 끝 근성", "생명력 30% 이하일 때 받는 피해 -{0}%"),
        ("basicEpDamage", 2, "손끝의 EP", "기본 초능력에 EP의 {0}% 피해 추가"),
        ("killLifeBonus", 0.25, "한 입 간식", "처치할 때 {0}% 확률로 생명력 5% 회복"),
        ("surviveEpDamage", 2, "도망치며 한 방", "생존 초능력에 EP 피해 +{0}%"),
        ("hittedEpBonus", 0.5, "맞으면 각성", "맞을 때 잠시 공격력 +{0}%"),
        ("coolLucky", 0.5, "빨리 감기", "{0}% 확률로 쿨타임 10% 감소"),
        ("basicHitEpRegen", 0.25, "재활용", "기본 초능력이 맞을 때 {0}% 확률로 EP 1% 회복"),
        ("skillBalanceBonus", 0.5, "골고루 먹기", "네 종류의 초능력을 모두 장착하면 주능력치 +{0}%"),
        ("revive50", 0.5, "아직 안 끝났다", "쓰러질 때 생명력 {0}%로 버팀 (60초마다 한 번)"),
        ("criticalEp", 0.25, "짜릿한 손맛", "치명타가 나면 {0}% 확률로 EP 1% 회복"),
        ("life25Critical", 0.25, "궁지의 눈빛", "생명력 25% 미만인 적에게 치명타 확률 +{0}%"),
        ("epLucky", 0.25, "번뜩임", "맞힐 때 {0}% 확률로 치명타 효과 +100%"),
        ("surviveEp", 0.0625, "아껴 쓰기", "생존 초능력을 쓰면 EP {0}% 회복"),
        ("buffEpBonus", 0.0625, "기합 환급", "버프 초능력을 쓰면 EP {0}% 회복"),
        ("suriveNextBonus", 2, "되받아치기", "생존 초능력 뒤의 기본 초능력 피해 +{0}%"),
        ("regenLifeArmor", 0.25, "굳은살", "생명력 회복의 {0}%만큼 방어력 증가"),
        ("regenEpLifeBonus", 0.5, "머리가 맑으면", "EP를 얻으면 그 {0}%만큼 생명력 회복"),
        ("life50RegenLife", 1, "위기의 숨고르기", "생명력 50% 이하일 때 회복 속도 +{0}%"),
        ("hittedCoolBonus", 0.0625, "정신이 번쩍", "맞을 때 {0}% 확률로 모든 쿨타임 10% 감소"),
    ];

    /// <summary>Rolled lines that add; the main stats join them as factors.</summary>
    static readonly (string Stat, double Low, double High, string Text)[] abilities =
    [
        ("criticalRatePoint", 1, 5, "치명타 확률 +{0}%"), ("criticalValue", 10, 50, "치명타 효과 +{0}%"), ("criticalResist", 1, 5, "치명타 저항 +{0}%"),
        ("goldUp", 10, 50, "골드 획득량 +{0}%"), ("equipmentDropUp", 10, 50, "장비 획득량 +{0}%"), ("materialDropUp", 10, 50, "재료 획득량 +{0}%"),
        ("arcadeDropUp", 3, 15, "지하 상가 보상 +{0}%"), ("vrDropUp", 3, 15, "가상 공간 보상 +{0}%"), ("dungeonDropUp", 3, 15, "던전 보상 +{0}%"),
        ("defenseDropUp", 3, 15, "방어전 보상 +{0}%"), ("bossDropUp", 3, 15, "월드 보스 보상 +{0}%"),
    ];

    /// <summary>
    /// Lives as long as the recipe, so Make is meant to run once for each object: a second run
    /// would add its rows to the same sheet.
    /// </summary>
    readonly Sheet sheet = new();

    public override string Name => "Upgrade";

    public override Sheet Make()
    {
        // The bare stat is the id here; abilities and patterns of the same stat are kept apart by
        // their prefix, as in ability_attack and pattern_attack.
        foreach (var stat in Grades.MainStats)
            Add(stat, "normal", Grades.NameOf(stat) + " +{0}", "현재 +{0}", stat, Grades.UnitOf(stat), [8, 3, 1.1, 100], new { customJumpValue = 1 });
        // At the limit of 320 levels, steps of 0.125 add up to 40 percent and steps of 1 to 320
        // percent.
        foreach (var (stat, value, name) in new[] { ("criticalRatePoint", 0.125, "치명타 확률"), ("criticalValue", 1, "치명타 효과"),
            ("criticalResist", 0.125, "치명타 저항") })
            Add(stat, "normal", name + " +{0}%", "현재 +{0}%", stat, value, [100, 20, 1.3, 10], new { maxUpgrade = CriticalLimit });

        // Replaces the defaults "Base" and "add", as these three lines multiply the main stats
        // instead of adding to them. The second quantum jump costs five times the first: 1250 and
        // 125 against 250 and 25.
        var factor = new { valueType = "Multiply1Fix", calcType = "multiply" };
        Add("liberation", "liberation", "해탈", "주능력치 x{0}", "mainStats", 1.1, [250, 30, 1.05, 50], factor);
        Add("quantumJump", "quantumJump", "퀀텀 점프", "주능력치 x{0}", "mainStats", 1.1, [250, 25, 1.05, 50], factor, new { maxUpgrade = JumpLimit });
        Add("quantumJump2", "quantumJump", "퀀텀 점프 2", "주능력치 x{0}", "mainStats", 1.1, [1250, 125, 1.05, 50], factor, new { maxUpgrade = JumpLimit });

        // The monster's own id becomes the id of its research, so it must not equal a stat name or
        // another id in this table.
        foreach (var monster in Bestiary.All)
            AddResearch(monster);
        // The place sets the unlock level: the first special opens at 0, the second at 10, the
        // twentieth at 190. An entry put in between moves all later ones back by 10.
        foreach (var (i, (stat, value, name, text)) in specials.Index())
            Add("special_" + stat, "special", name, text, stat, value, [0, 0, 1, 1],
                new { maxUpgrade = SpecialLimit, unlockLevel = LevelsBetweenSpecials * i });
        foreach (var (stat, low, high, text) in abilities)
            AddRolled("ability", stat, text, low, high, "Base");
        // A factor on cooldown, so the low end, 0.90, is the better roll, unlike in the other
        // rolled lines.
        AddRolled("ability", "coolBonusRate", "쿨타임 x{0}", 0.90, 0.98, "Multiply1Fix");
        foreach (var stat in Grades.MainStats)
            AddRolled("ability", stat, Grades.NameOf(stat) + " x{0}", 1.05, 1.25, "Multiply1Fix");
        // Patterns are numbered from 1 in the order of Grades.MainStats, so reordering the stats
        // there changes which pattern holds which.
        foreach (var (i, stat) in Grades.MainStats.Index())
            AddRolled("pattern", stat, Grades.NameOf(stat) + " x{0}", 1.02, 1.10, "Multiply1Fix", new { patternNum = i + 1 });
        return sheet;
    }

    /// <summary>Opens with the boss of the theme before.</summary>
    void AddResearch(Monster monster)
    {
        // Place picks the stat, so it has to lie between 0 and 5; a larger one would run past the
        // array.
        var (stat, before) = (research[monster.Place], monster.Theme - 1);
        // The value grows with the fourth power of the theme: 1 unit in theme 1, 16 in theme 2, 81
        // in theme 3. Theme 1 has none before it and is open from the start; theme 3 needs 20000 +
        // 100 * Stages.LastOf(2). The price stays at 10 for every level.
        Add(monster.Id, "monster", monster.Name, $"{Grades.NameOf(stat)} +{{0}}", stat, Grades.UnitOf(stat) * Math.Pow(monster.Theme, 4), [10, 0, 1, 1],
            new { maxUpgrade = ResearchLimit, needChapter = before == 0 ? 0 : before * 10000 + Stages.LastOf(before) * 100 });
    }

    /// <summary>
    /// The value stays 0, because the range from minValue to maxValue carries the strength. The way
    /// of reckoning follows from the layer: "Base" adds, anything else multiplies. Without extra
    /// columns an empty object is passed, which adds nothing.
    /// </summary>
    void AddRolled(string type, string stat, string text, double low, double high, string layer, object? more = null) =>
        Add($"{type}_{stat}", type, text, text, stat, 0, [0, 0, 1, 1],
            new { valueType = layer, calcType = layer == "Base" ? "add" : "multiply", minValue = low, maxValue = high }, more ?? new { });

    /// <summary>
    /// Needs exactly the four prices in the order first, added, growth, step. The extra objects
    /// must come after the defaults, or the defaults would win; their property names must match the
    /// columns they replace.
    /// </summary>
    void Add(string id, string type, string name, string desc, string stat, double value, double[] prices, params object[] more) => sheet.Add(
    [
        new
        {
            uniqueId = id,
            type,
            name,
            desc,
            icon = id,
            unlockLevel = 0,
            maxUpgrade = 0,
            upgradePrice = prices[0],
            addPrice = prices[1],
            increasePrice = prices[2],
            jumpLevel = prices[3],
            stat,
            upgradeRate = 0,
            valueType = "Base",
            calcType = "add",
            value,
            customJumpValue = 0,
            minValue = 0,
            maxValue = 0,
            needChapter = 0,
            patternNum = "",
        },
        .. more,
    ]);
}
