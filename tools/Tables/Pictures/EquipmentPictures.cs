namespace Orvantis.Tables;

/// <summary>One master drawing for each kind; the rank decides which of its parts are there and in which colours.</summary>
public sealed class EquipmentPictures : PictureList
{
    static readonly string[] ranks = ["common", "uncommon", "rare", "epic", "legend", "mythic"];

    static readonly string[] shells =
    [
        "F4F6FC B9C3DD 727EA8 8E98BC 5A6490", "E2FBC6 7FD86E 2F9A66 F4F6FC 92B3A6", "D6F4FF 62BBFF 2C63DA F2F5FD 9AA8D8",
        "F6DCFF C583FF 7338D6 FFE9A0 E59A3A", "FFF9CC FFC544 DE6E2A FF9F8A C9374F", "FFE3EC FF6F9C BC2A82 FFD65A D9752A",
    ];

    static readonly string[] lamps =
    [
        "9FE8FF 3E7FC4", "FFE48A E58A3A", "FFF08A F59A2C", "8FFFE8 22A6C8", "8DF7FF 2A7FE0", "7DFFEE 2391D6",
    ];

    /// <summary>Grades of one rank differ by their lamps.</summary>
    static readonly string[] gradeLamps =
    [
        "8DF7FF 2A7FE0", "FFF08A F59A2C", "FFB8DC E0488E", "DCFF9A 3FA85A", "DCC4FF 7A4AE0", "FFC0A0 E8553F",
    ];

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
        var monsters = new MonsterPictures().Make().ToDictionary(picture => picture.Name, picture => picture.Layers);
        foreach (var row in Rows("Equipment"))
        {
            var (type, rank) = (row["type"], Array.IndexOf(ranks, row["rank"]));
            var grade = seen[(type, rank)] = seen.GetValueOrDefault((type, rank), -1) + 1;
            var name = row["icon"] is { Length: > 0 } icon ? icon : row["uniqueId"];
            yield return (name, type switch
            {
                "material" => monsters.GetValueOrDefault(row["uniqueId"]) ?? Material(name, grade),
                "treasureBox" => Box(rank),
                _ => Item(masters[type], Math.Max(0, rank), grade),
            });
        }
    }

    /// <summary>Also used for satellites, which are built alike.</summary>
    public static string Item(string master, int rank, int grade)
    {
        var above = ranks.Skip(rank + 1).Select(name => "from-" + name).ToList();
        if (rank < 4)
            above.Add("from-legend-behind");
        var left = above.Count > 0 ? "~" + string.Join(',', above) : "";
        return $"Icons/item-{master}-mythic{left}:{shells[rank]} {(grade == 0 ? lamps[rank] : gradeLamps[(grade - 1) % gradeLamps.Length])}";
    }

    /// <summary>A treasure box in the colours of its rank.</summary>
    public static string Box(int rank) => $"Icons/treasure-box:{string.Join(' ', Boxes[Math.Max(0, rank)])}";

    static readonly string[][] Boxes =
    [
        ["B9C3DD", "727EA8"], ["7FD86E", "2F9A66"], ["62BBFF", "2C63DA"], ["C583FF", "7338D6"], ["FFC544", "DE6E2A"], ["FF6F9C", "BC2A82"],
    ];

    static readonly string[] parts = ["screw", "cable", "plate", "crystal", "battery", "journal", "key", "nano", "kit"];

    static string Material(string name, int number)
    {
        var part = Array.Find(parts, part => name.Contains(part, StringComparison.OrdinalIgnoreCase)) ?? parts[number % 5];
        return $"Icons/part-{part}:{string.Join(' ', shells[number / 5 % shells.Length].Split(' ').Take(3))}";
    }
}
