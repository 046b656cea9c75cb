/*
 * Makes up the outfit of a seeded player as JSON, without storing it. Build derives one grade from
 * the chapter reached and uses it for drone, gear and skills alike, and Costumes picks clothes by
 * the player's Luck, so the same player gets the same clothes each time.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Gear, skills and clothes of seeded players: what somebody at their stage wears.</summary>
public sealed class Looks(GameTables tables)
{
    const int Slots = 7, SlotsOfPage = 6, Pages = 3, BattleModes = 8, LevelsPerGrade = 25;
    static readonly string[] MainStats = ["attack", "life", "armor", "ep", "regenLife", "regenEp"];

    /// <summary>
    /// Types 0 and 1 are worn whenever the table has any, the others about four times in ten; null
    /// keeps the place of a type. Adding 100 draws the piece independently of whether it is worn.
    /// With five costumes the draw stays below 4.999, so the index ends at 4.
    /// </summary>
    public JsonArray Costumes(SeededPlayer player) => new([.. tables.CostumesByType.Select((costumes, type) =>
        costumes.Count == 0 || type > 1 && player.Luck(type, 0, 1) < 0.6
            ? null
            : (JsonNode?)costumes[(int)player.Luck(type + 100, 0, costumes.Count - 0.001)])]);

    public JsonObject Build(SeededPlayer player, Standing standing)
    {
        // A place of 60 gives 60 / 25 + 1 = grade 3; 31 is the highest.
        var grade = Math.Min(31, Progress.Place(standing.ChapterNum / 10000, standing.ChapterNum / 100 % 100) / LevelsPerGrade + 1);
        // Grade 1 knows four skills and leaves two slots null; grade 3 knows eight and wears the
        // last six.
        var skills = tables.Skills.Take(2 + grade * 2).TakeLast(SlotsOfPage).ToList();
        var build = new JsonObject
        {
            ["equippedAbilityIdx"] = -1,
            ["myAbilities"] = new JsonArray(),
            ["equippedPatternIdx"] = -1,
            ["myPatterns"] = new JsonArray(),
            ["drones"] = new JsonObject { [grade.ToString()] = Item(1) },
            ["nanoMachines"] = new JsonObject(),
            ["amplifiers"] = new JsonObject(),
            ["equippedDroneIdx"] = grade,
            ["equippedNanoMachineIdx"] = -1,
            ["equippedSatellite"] = -1,
            ["satellites"] = Repeat(tables.Satellites, () => 0),
            ["myUpgrades"] = new JsonObject(MainStats.Select(stat => KeyValuePair.Create(stat, (JsonNode?)new JsonObject { ["level"] = standing.Upgrade }))),
            ["mySetBonuses"] = new JsonObject(),
            ["mySkills"] = new JsonObject(skills.Select(skill => KeyValuePair.Create(skill, (JsonNode?)Item(grade + 1)))),
            ["myEquippedCostumes"] = Costumes(player),
            ["myEquippedSkills"] = Repeat(Pages, () =>
                new JsonArray([.. Enumerable.Range(0, SlotsOfPage).Select(slot => (JsonNode?)skills.ElementAtOrDefault(slot))])),
        };
        foreach (var field in new[] { "battleEquippedAbilities", "battleEquippedSkills", "battleEquippedPatterns" })
            build[field] = Repeat(BattleModes, () => 0);
        // The key of each item has to equal the equipped index, as with the drone above.
        for (var slot = 1; slot <= Slots; slot++)
        {
            build["equipmentSubs" + slot] = new JsonObject { [grade.ToString()] = Item(1) };
            build["equippedEquipmentSubIdx" + slot] = grade;
        }
        return build;
    }

    static JsonObject Item(int level) => new() { ["count"] = 1, ["level"] = level };
    /// <summary>
    /// Calls make for each element, because a JsonNode can have only one parent.
    /// </summary>
    static JsonArray Repeat(int count, Func<JsonNode> make) => new([.. Enumerable.Range(0, count).Select(_ => make())]);
}
