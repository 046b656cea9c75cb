/*
 * Chooses the layers for each row of the Upgrade table, then adds an icon for each pattern row and
 * three fixed store pictures. Make tries the monster pictures first, by id; only without a match
 * does the row's type decide, and the types without a rule of their own fall through to lookups by
 * id and by stat, with a default at the end. Coloured motifs come from SkillPictures.Motif,
 * pattern stones from Sigil.
 */
namespace Orvantis.Tables;

/// <summary>Upgrades show their stat, monster research the monster, specials the deed.</summary>
public sealed class UpgradePictures : PictureList
{
    /// <summary>
    /// Keyed by the stat column. Sigil indexes it without a fallback, so the stat of a pattern row
    /// must be listed here; other rows may miss.
    /// </summary>
    static readonly Dictionary<string, string> stats = new()
    {
        ["attack"] = "UI/stat-attack",
        ["life"] = "UI/stat-life",
        ["armor"] = "UI/stat-armor",
        ["ep"] = "UI/stat-ep",
        ["regenLife"] = "UI/stat-life-regen",
        ["regenEp"] = "UI/stat-ep-regen",
        ["mainStats"] = "UI/menu-growth",
        ["criticalRatePoint"] = "UI/stat-crit",
        ["criticalValue"] = "UI/stat-crit:7A4FD0 D8FFFA 35E0DC 1B86C9",
        ["criticalResist"] = "UI/stat-armor:FFE0FA F070D8 8A2FC0",
    };

    /// <summary>Each has a deed and an element of its own.</summary>
    static readonly Dictionary<string, (string Motif, string Element)> deeds = new()
    {
        ["special_aoeAttackDamage"] = ("burst", "fire"),
        ["special_life30ReceivedDamage"] = ("guard", "impact"),
        ["special_basicEpDamage"] = ("fist", "mind"),
        ["special_killLifeBonus"] = ("heart", "dark"),
        ["special_surviveEpDamage"] = ("dash", "mind"),
        ["special_hittedEpBonus"] = ("up", "fire"),
        ["special_coolLucky"] = ("clock", "time"),
        ["special_basicHitEpRegen"] = ("rewind", "mind"),
        ["special_skillBalanceBonus"] = ("cross", "light"),
        ["special_revive50"] = ("heart", "fire"),
        ["special_criticalEp"] = ("bolts", "thunder"),
        ["special_life25Critical"] = ("target", "impact"),
        ["special_epLucky"] = ("eye", "light"),
        ["special_surviveEp"] = ("drop", "mind"),
        ["special_buffEpBonus"] = ("fork", "fire"),
        ["special_suriveNextBonus"] = ("mirror", "impact"),
        ["special_regenLifeArmor"] = ("guard", "life"),
        ["special_regenEpLifeBonus"] = ("heart", "mind"),
        ["special_life50RegenLife"] = ("leaf", "life"),
        ["special_hittedCoolBonus"] = ("stun", "time"),
    };

    /// <summary>
    /// Keyed by uniqueId and asked before stats, so these upgrades keep their own picture whatever
    /// their stat is. The last entry calls SkillPictures.Motif while this class initialises.
    /// </summary>
    static readonly Dictionary<string, string> finds = new()
    {
        ["ability_goldUp"] = "Icons/coin-gold",
        ["ability_equipmentDropUp"] = "Icons/item-phone-rare",
        ["ability_materialDropUp"] = "Icons/part-nano",
        ["ability_arcadeDropUp"] = "UI/key-mode",
        ["ability_vrDropUp"] = "UI/key-mode:D8FFFA 35E0DC 1B86C9",
        ["ability_dungeonDropUp"] = "UI/key-mode:FFE0A8 FF9A3A B5561F",
        ["ability_defenseDropUp"] = "UI/key-mode:F2FFD0 5CCB6A 1F8A66",
        ["ability_bossDropUp"] = "UI/key-mode:FFD0DC E8508A 8A1F6A",
        ["ability_coolBonusRate"] = SkillPictures.Motif("clock", "time"),
    };

    public override string Folder => "UI/Icon";
    protected override string File => "recipes-upgrades.txt";

    public override IEnumerable<(string Name, string Layers)> Make()
    {
        // Built once before the loop because each row asks it. ToDictionary throws if two monster
        // pictures share a name.
        var monsters = new MonsterPictures().Make().ToDictionary(picture => picture.Name, picture => picture.Layers);
        foreach (var row in Rows("Upgrade"))
        {
            var id = row["uniqueId"];
            var stat = row["stat"];
            // The switch runs only when no monster has this id. A "special" without an entry in
            // deeds fails its guard and lands in the last arm, which tries finds, then stats, then
            // the "up" motif in fire, so an upgrade not listed anywhere still gets a picture.
            yield return (id, monsters.GetValueOrDefault(id) ?? (row["type"] switch
            {
                "liberation" => "UI/orb-dark",
                "quantumJump" => "UI/coin-quantum",
                "special" when deeds.TryGetValue(id, out var deed) => SkillPictures.Motif(deed.Motif, deed.Element),
                "pattern" => Sigil(stat),
                _ => finds.GetValueOrDefault(id) ?? stats.GetValueOrDefault(stat) ?? SkillPictures.Motif("up", "fire"),
            }));
        }
        // A second pass gives the same stone a second name, made from patternNum: number 3 becomes
        // "ui_icon_pattern_3".
        foreach (var row in Rows("Upgrade").Where(static row => row["type"] == "pattern"))
            yield return ($"ui_icon_pattern_{row["patternNum"]}", Sigil(row["stat"]));
        yield return ("store_Cloth", "Icons/item-clothes-mythic~from-uncommon,from-rare,from-epic,from-legend,from-legend-behind,from-mythic");
        yield return ("store_Cloth_T", "Icons/item-clothes-mythic");
        yield return ("store_Headset", "Icons/item-headset-mythic");
    }

    /// <summary>
    /// For "attack" the stone lies first and what Placed makes of "UI/stat-attack" follows it. A
    /// stat missing from stats throws.
    /// </summary>
    static string Sigil(string stat) => $"Icons/stone-rune + {Placed(stats[stat], "24,24,84,84")}";
}
