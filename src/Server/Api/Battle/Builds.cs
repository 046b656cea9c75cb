/*
 * Puts together the JSON that describes a player's equipment, skills and guild for others. A
 * seeded player's build is computed for the moment of the call, any other's is picked from his
 * stored record, and then the profile card overrides name, title and guild in both.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What makes a player strong, for those who meet him as a computer-played ally.</summary>
public static class Builds
{
    /// <summary>
    /// Only these fields of a stored record get into a build; one that the record lacks is left out
    /// and not set to null.
    /// </summary>
    static readonly string[] Fields =
    [
        "calledTitleKey", "equippedAbilityIdx", "myAbilities", "equippedPatternIdx", "myPatterns", "battleEquippedPatterns",
        "equipmentSubs1", "equipmentSubs2", "equipmentSubs3", "equipmentSubs4", "equipmentSubs5", "equipmentSubs6", "equipmentSubs7",
        "drones", "nanoMachines", "amplifiers",
        "equippedEquipmentSubIdx1", "equippedEquipmentSubIdx2", "equippedEquipmentSubIdx3", "equippedEquipmentSubIdx4",
        "equippedEquipmentSubIdx5", "equippedEquipmentSubIdx6", "equippedEquipmentSubIdx7", "equippedDroneIdx", "equippedNanoMachineIdx",
        "equippedSatellite", "satellites", "myUpgrades", "mySetBonuses", "mySkills", "myEquippedCostumes", "myEquippedSkills",
        "battleEquippedAbilities", "battleEquippedSkills",
    ];

    public static JsonObject Of(Call call, int user)
    {
        var build = call.Server.Population.Players.TryGetValue(user, out var seeded)
            ? call.Server.Looks.Build(seeded, seeded.At(call.Server.Progress, call.Now))
            : Stored(call, user);
        var card = Profiles.Card(call, user);
        foreach (var field in new[] { "userIdx", "userNickName", "calledTitleKey", "guildName", "guildMarkIdx" })
            build[field] = card[field]?.DeepClone();
        // The guild's number is taken off the card only to work out the level from its experience;
        // without a guild the level is 0.
        build["guildLevel"] = card.Remove("guildIdx", out var guild) && (int)guild! > 0
            ? GuildPages.LevelOf(GuildPages.Experience(call, (int)guild!)).Level : 0;
        // Not among Fields, so a stored player gets the empty list here.
        build["titleQuests"] ??= new JsonArray();
        return build;
    }

    static JsonObject Stored(Call call, int user)
    {
        var record = new Record(call.Data, user).Read();
        return new(Fields.Where(record.ContainsKey).Select(field => KeyValuePair.Create(field, record[field]?.DeepClone())));
    }
}
