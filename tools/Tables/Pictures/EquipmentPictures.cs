/*
 * Writes the icon recipes of the rows in the Equipment table, then those of the later monsters and
 * of the satellites. Make numbers the rows within each type and rank, and that number, the grade,
 * picks lamps, trims or material colours, so the order of the table decides the look. Item, Box,
 * SignedBox and Material each build a recipe: drawings joined by +, groups to leave out after ~,
 * and colours after a colon. ShopPictures also calls Box and SignOf.
 */
namespace Orvantis.Tables;

/// <summary>One master drawing for each kind; the rank decides which of its parts are there and in which colours.</summary>
public sealed class EquipmentPictures : PictureList
{
    /// <summary>
    /// Lowest first: a rank's place here is its index in shells, firstLamps and boxes, and its name
    /// makes the from- groups of WithoutAbove.
    /// </summary>
    static readonly string[] ranks = ["common", "uncommon", "rare", "epic", "legend", "mythic"];

    /// <summary>
    /// Five colours for each rank. Item uses all of them, Material only the first three.
    /// </summary>
    static readonly string[] shells =
    [
        "F4F6FC B9C3DD 727EA8 8E98BC 5A6490", "E2FBC6 7FD86E 2F9A66 F4F6FC 92B3A6", "D6F4FF 62BBFF 2C63DA F2F5FD 9AA8D8",
        "F6DCFF C583FF 7338D6 FFE9A0 E59A3A", "FFF9CC FFC544 DE6E2A FF9F8A C9374F", "FFE3EC FF6F9C BC2A82 FFD65A D9752A",
    ];

    /// <summary>Grades of one rank differ by their lamps: eight, and no two alike.</summary>
    static readonly string[] lamps =
    [
        "8DF7FF 2A7FE0", "FFF08A F59A2C", "FFB8DC E0488E", "DCFF9A 3FA85A", "DCC4FF 7A4AE0", "FFC0A0 E8553F", "FFFFFF 8A94C8", "8FFFE8 12A69A",
    ];

    /// <summary>The lamp of a rank's first grade, which stands out from its shell.</summary>
    static readonly int[] firstLamps = [0, 1, 1, 7, 0, 0];

    /// <summary>
    /// The middle of the drawing's name for each type that goes to Item; a type without an entry
    /// stops Make with an exception.
    /// </summary>
    static readonly Dictionary<string, string> masters = new()
    {
        ["equipmentSub1"] = "phone",
        ["equipmentSub2"] = "clothes",
        ["equipmentSub3"] = "headset",
        ["equipmentSub4"] = "protector",
        ["equipmentSub5"] = "glove",
        ["equipmentSub6"] = "accessory",
        ["equipmentSub7"] = "chip",
        ["drone"] = "drone",
        ["nanoMachine"] = "nano",
        ["amplifier"] = "amplifier",
        ["computer"] = "computer",
    };

    public override string Folder => "Equipment";

    public override IEnumerable<(string Name, string Layers)> Make()
    {
        var seen = new Dictionary<(string, int), int>();
        // Keyed by monster name, which is also the id of the material that is its sample.
        var monsters = new MonsterPictures().Make().ToDictionary(picture => picture.Name, picture => picture.Layers);
        foreach (var row in Rows("Equipment"))
        {
            // A rank that is not in the list gives -1, which the call of Item raises to 0.
            var (type, rank) = (row["type"], Array.IndexOf(ranks, row["rank"]));
            // The first row of a type and rank gets 0, the next 1. A material counts even if it is
            // drawn as a monster or a particle, so a row put in between shifts the look of those
            // after it.
            var grade = seen[(type, rank)] = seen.GetValueOrDefault((type, rank), -1) + 1;
            // ShopPictures makes a dictionary of these names, so two pictures must not share one.
            var name = row["icon"] is { Length: > 0 } icon ? icon : row["uniqueId"];
            yield return (name, type switch
            {
                "material" => monsters.GetValueOrDefault(row["uniqueId"]) ?? Material(name, grade),
                "treasureBox" => signs.TryGetValue(name, out var sign) ? SignedBox(rank, sign) : Box(rank, grade),
                _ => Item(masters[type], Math.Max(0, rank), grade),
            });
        }

        // The rows above ask for monsters by id; those in later colours are added here, whatever
        // the table holds.
        foreach (var (name, layers) in monsters)
            if (name.EndsWith(MonsterPictures.Later))
                yield return (name, layers);

        // Two of each rank, and each has brought something along.
        var satellites = Rows("Satellite").Select(row => (Number: int.Parse(row["num"]), Gadget: row["skillId"]["Satellite".Length..])).ToList();
        foreach (var (number, gadget) in satellites)
        {
            // The satellites share one drawing of gadgets, so the others' are named after the ~ to
            // leave this one's.
            var others = satellites.Select(other => other.Gadget).Where(other => other != gadget);
            // Numbers 1 and 2 give rank 0, 3 and 4 give rank 1, and 11 and up give rank 5.
            var body = Item("satellite", Math.Min(ranks.Length, (number + 1) / 2) - 1, 0);
            yield return ($"Satellite_{number}", $"{body} + Icons/satellite-gadgets~{string.Join(',', others)}");
        }
    }

    /// <summary>
    /// The mythic drawing serves each rank, less what WithoutAbove takes away. Epic is rank 3, so
    /// its third grade takes lamp (7 + 2) % 8 = 1. Lamps repeat after eight grades, and
    /// Grades.RankOf puts no more than eight in a rank.
    /// </summary>
    static string Item(string master, int rank, int grade) =>
        $"Icons/item-{master}-mythic{WithoutAbove(rank)}:{shells[rank]} {lamps[(firstLamps[rank] + grade) % lamps.Length]}";

    /// <summary>Leaves out what only higher ranks have.</summary>
    static string WithoutAbove(int rank)
    {
        // Epic, rank 3, ends up with ~from-legend,from-mythic,from-legend-behind, while mythic
        // hides nothing and gets no ~ at all.
        var above = ranks.Skip(rank + 1).Select(name => "from-" + name).ToList();
        // Legend's second group does not follow the pattern of the names above, so it is added by
        // hand for the ranks below legend, which is 4.
        if (rank < 4)
            above.Add("from-legend-behind");
        return above.Count > 0 ? "~" + string.Join(',', above) : "";
    }

    /// <summary>A treasure box in the colours of its rank, the higher the richer; further grades have other trims.</summary>
    public static string Box(int rank, int grade = 0)
    {
        // Split makes a new array, so the new trim below does not change the table.
        var colors = boxes[Math.Max(0, rank)].Split(' ');
        // Overwrites the two trim colours and keeps wood and gem: a common box of grade 1 becomes
        // B9C3DD 727EA8 FFF08A F59A2C 9FE8FF.
        if (grade > 0)
            lamps[(firstLamps[rank] + grade) % lamps.Length].Split(' ').CopyTo(colors, 2);
        return $"Icons/treasure-box{WithoutAbove(Math.Max(0, rank))}:{string.Join(' ', colors)}";
    }

    /// <summary>A plain box, and before it what it is for.</summary>
    static string SignedBox(int rank, string sign) =>
        $"Icons/treasure-box{WithoutAbove(0)}:{boxes[rank]} + {Placed(sign, sign.StartsWith("Rig/") ? "38,36,92,92" : "52,50,76,76")}";

    /// <summary>Two colours of the wood, two of the trim, and the gem.</summary>
    static readonly string[] boxes =
    [
        "B9C3DD 727EA8 E8B48A 9A5A48 9FE8FF", "7FD86E 2F9A66 F4F6FC 92B3A6 FFE48A", "62BBFF 2C63DA F2F5FD 9AA8D8 FFF08A",
        "C583FF 7338D6 FFE9A0 E59A3A 8FFFE8", "FFC544 DE6E2A FF9F8A C9374F 8DF7FF", "FF6F9C BC2A82 FFD65A D9752A 7DFFEE",
    ];

    /// <summary>
    /// Keyed by picture name. No sign may hold an @, since Placed returns null for such layers.
    /// SignOf reads the entries that souvenirs lists, so those must stay; with nine of them,
    /// chapter 10 starts over at the slime.
    /// </summary>
    static readonly Dictionary<string, string> signs = new()
    {
        ["treasureBox_32"] = "UI/key-mode",
        ["treasureBox_33"] = "UI/part-cpu",
        ["treasureBox_34"] = "UI/stone-power",
        ["treasureBox_35"] = "UI/coin-quantum",
        ["treasureBox_36"] = "Icons/part-clover",
        ["treasureBox_37"] = "UI/ticket-ability",
        ["treasureBox_38"] = "Icons/gem",
        ["treasureBox_39"] = "UI/orb-dark",
        ["treasureBox_40"] = "Icons/cube-equipment-11",
        ["treasureBox_41"] = "UI/star",
        ["treasureBox_42"] = "Icons/skill-time-stop",
        ["treasureBox_43"] = "Icons/skill-shield",
        ["treasureBox_44"] = "Icons/stone-rune",
        ["treasureBox_45"] = "UI/menu-guild",
        ["treasureBox_46"] = "Rig/monsters/slime",
        ["treasureBox_47"] = "Rig/monsters/outlaw:2F3350 1E2038 FFC93A E08A2A 7DFFEE 22A6C8",
        ["treasureBox_48"] = "Rig/monsters/dragon",
        ["treasureBox_49"] = "UI/lock",
        ["treasureBox_50"] = "Rig/monsters/fire-spirit:FBFFD0 C6F070 4CC070 1B7A72",
        ["treasureBox_51"] = "Rig/monsters/dragon:B8F4FF 38A8E0 2058A8 F2FFF6 A8E4D0 FFF2D8 1F8A86",
        ["treasureBox_52"] = "Rig/monsters/poltergeist:FFFFFF E4F2FF 8FB0DC 5FB8FF",
        ["treasureBox_53"] = "Rig/monsters/cube-golem:FFF0C0 E8B04A B0702A 6E3E30 F070D8 FF6F9C",
        ["treasureBox_54"] = "Rig/monsters/cube:FFE3EC FF6F9C BC2A82 701A60 7DFFEE",
        ["treasureBox_55"] = "Rig/monsters/slime:FFE0FA F070D8 8A2FC0 D8FFFA",
        ["treasureBox_56"] = "UI/menu-event",
        ["treasureBox_57"] = "UI/menu-package",
    };

    /// <summary>Boxes of souvenirs, by the theme that they come from.</summary>
    static readonly int[] souvenirs = [46, 47, 48, 50, 51, 52, 53, 54, 55];

    /// <summary>A creature that stands for a chapter.</summary>
    public static string SignOf(int chapter) => signs[$"treasureBox_{souvenirs[(chapter - 1) % souvenirs.Length]}"];

    /// <summary>
    /// The first five also serve materials whose name holds none of these words, so they must stay
    /// in front; the rest are found by name only.
    /// </summary>
    static readonly string[] parts = ["screw", "cable", "plate", "crystal", "battery", "journal", "key", "nano", "kit"];

    /// <summary>A very small part each: what it is full of, and its colours.</summary>
    static readonly Dictionary<string, (string Sign, string Colors)> particles = new()
    {
        ["Nano1"] = ("sprout", "F2FFD0 7FD85A 2F9A66"),
        ["Nano2"] = ("dew", "E6FBFF 7FD0FF 2C7AD0"),
        ["Nano3"] = ("sign", "FFD8E8 FF6FA8 A8307A"),
        ["Nano4"] = ("gear", "E4EAF8 9AA8C8 56628C"),
        ["Nano5"] = ("ember", "FFE0A8 FF8A3A C03A30"),
        ["Nano6"] = ("coal", "B8A8C8 6A5880 3A2A50"),
        ["Nano7"] = ("spore", "F6DCFF C070E8 7030B0"),
        ["Nano8"] = ("moss", "D8F0B0 5FA85A 2A6A50"),
        ["Nano9"] = ("bubble", "D8FFFA 3FD0D8 1A80A8"),
        ["Nano10"] = ("shell", "FFF0DC FFB08A D0607A"),
        ["Nano11"] = ("flake", "FFFFFF A8D4F8 5080C8"),
        ["Nano12"] = ("icicle", "D8ECFF 5F9CF0 2A4AB0"),
        ["Nano13"] = ("shadow", "C8B0F0 6A48B0 2E1C68"),
        ["Nano14"] = ("brick", "FFD8C0 D07858 8A3A48"),
        ["Nano15"] = ("pixel", "C8FFE8 35D09A 147A78"),
        ["Nano16"] = ("bit", "C8D4FF 5F78F0 2E38A8"),
        ["Nano17"] = ("rift", "FFE0FA F070D8 8A2FC0"),
        ["Nano18"] = ("glass", "F0FFFF 98E8E0 3A98B0"),
        ["Nano19"] = ("gold", "FFF9CC FFC544 DE6E2A"),
        ["Nano20"] = ("luck", "F8FFB0 B8DC3A 5A9A2A"),
        ["NanoA"] = ("any", "FFFFFF D0C8F0 8A70C8"),
    };

    static string Material(string name, int number)
    {
        // Particles go first, because their names contain nano and would otherwise match that part
        // below.
        if (particles.TryGetValue(name, out var particle))
        {
            var others = particles.Values.Select(other => other.Sign).Where(sign => sign != particle.Sign);
            return $"Icons/part-particle:{particle.Colors} + Icons/particle-signs~{string.Join(',', others)}";
        }

        var part = Array.Find(parts, part => name.Contains(part, StringComparison.OrdinalIgnoreCase)) ?? parts[number % 5];
        // Number 7 without a known word gives parts[2], a plate, in the first three colours of
        // shells[1]; after 30 numbers both start over.
        return $"Icons/part-{part}:{string.Join(' ', shells[number / 5 % shells.Length].Split(' ').Take(3))}";
    }
}
