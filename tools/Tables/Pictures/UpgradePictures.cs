namespace Orvantis.Tables;

/// <summary>Upgrades show their stat, monster research the monster, specials the deed.</summary>
public sealed class UpgradePictures : PictureList
{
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
        ["criticalValue"] = "UI/stat-crit",
        ["criticalResist"] = "UI/stat-armor",
    };

    static readonly (string Word, string Motif, string Element)[] deeds =
    [
        ("cool", "clock", "time"), ("crit", "eye", "impact"), ("revive", "heart", "fire"), ("kill", "moon", "dark"), ("ep", "fork", "mind"),
        ("life", "heart", "life"), ("balance", "chain", "space"), ("armor", "guard", "mind"), ("aoe", "burst", "fire"), ("basic", "fist", "impact"),
        ("drop", "orb", "light"), ("gold", "sun", "light"), ("haste", "wings", "space"), ("", "up", "fire"),
    ];

    public override string Folder => "UI/Icon";
    protected override string File => "recipes-upgrades.txt";

    public override IEnumerable<(string Name, string Layers)> Make()
    {
        var monsters = new MonsterPictures().Make().ToDictionary(picture => picture.Name, picture => picture.Layers);
        foreach (var row in Rows("Upgrade"))
        {
            var id = row["uniqueId"];
            var stat = row["stat"];
            yield return (id, monsters.GetValueOrDefault(id) ?? (row["type"] switch
            {
                "liberation" => "UI/orb-dark",
                "quantumJump" => "UI/coin-quantum",
                "special" => Deed(id),
                _ => stats.GetValueOrDefault(stat) ?? Deed(stat),
            }));
        }
        for (var number = 0; number < 10; number++)
            yield return ($"ui_icon_pattern_{number}", "Icons/stone-rune");
        yield return ("store_Cloth", "Icons/item-clothes-mythic~from-uncommon,from-rare,from-epic,from-legend,from-legend-behind,from-mythic");
        yield return ("store_Cloth_T", "Icons/item-clothes-mythic");
        yield return ("store_Headset", "Icons/item-headset-mythic");
    }

    static string Deed(string name)
    {
        var (_, motif, element) = deeds.First(deed => name.Contains(deed.Word, StringComparison.OrdinalIgnoreCase));
        return SkillPictures.Motif(motif, element);
    }
}
