/*
 * Builds the view of one player that others get to see. Card makes the base object from the player
 * and guild tables, and GetOtherUserInfo extends it with costumes, the build and progress. Players
 * found in the server's population are seeded: their costumes and progress are worked out from
 * there, while those of all others come from their saved record.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What one player may see of another.</summary>
public static class Profiles
{
    /// <summary>Name, title and guild, as every list shows them.</summary>
    public static JsonObject Card(Call call, int user)
    {
        var card = new JsonObject { ["userIdx"] = user, ["calledTitleKey"] = new Record(call.Data, user).Text("calledTitleKey") ?? "" };
        // The left joins keep a player without a guild in the result; he gets guild 0, an empty
        // name and a null mark.
        call.Data.First($"""
            select nickname, guild_idx, name, mark_idx from player left join guild_member using (user_idx) left join guild using (guild_idx) where user_idx = {user}
            """, row =>
        {
            card["userNickName"] = row.GetString(0);
            card["guildIdx"] = row.IsDBNull(1) ? 0 : row.GetInt32(1);
            card["guildName"] = row.IsDBNull(2) ? "" : row.GetString(2);
            card["guildMarkIdx"] = row.IsDBNull(3) ? null : row.GetInt32(3);
            return true;
        });
        return card;
    }

    /// <summary>A name or nothing for each place, whatever his own game has saved.</summary>
    public static JsonArray Costumes(Call call, int user)
    {
        if (call.Server.Population.Players.TryGetValue(user, out var seeded))
            return call.Server.Looks.Costumes(seeded);

        // The saved list may be missing, too short or hold something other than texts. Each place
        // without a text of at most LongestName letters becomes null, so the array has exactly
        // CostumePlaces entries.
        var saved = new Record(call.Data, user).Json("myEquippedCostumes") as JsonArray ?? [];
        return new([.. Enumerable.Range(0, GameTables.CostumePlaces)
            .Select(place => saved.ElementAtOrDefault(place).AsText() is { Length: <= SavedValue.LongestName } name ? (JsonNode?)name : null)]);
    }

    [Action("/getOtherUserInfo", Who.Player)]
    static Reply GetOtherUserInfo(Call call)
    {
        var user = call.Body.Int("otherUserIdx");
        if (!call.Data.Any($"select 1 from player where user_idx = {user}"))
            return Reply.Refuse(Refusal.Gone);

        var info = Card(call, user);
        var build = Builds.Of(call, user);
        info["userId"] = null;
        info["equippedCostumes"] = Costumes(call, user);
        // A JsonNode can have only one parent, so the build's nodes are cloned; assigning them
        // directly would throw. Below, -1 stands for a slot with nothing in it.
        info["equippedSkills"] = build["myEquippedSkills"]?.DeepClone();
        info["skills"] = build["mySkills"]?.DeepClone();
        for (var slot = 1; slot <= 7; slot++)
            info["equippedEquipmentSubIdx" + slot] = build["equippedEquipmentSubIdx" + slot]?.DeepClone() ?? -1;
        info["equippedDroneIdx"] = build["equippedDroneIdx"]?.DeepClone() ?? -1;
        info["equippedSatellite"] = build["equippedSatellite"]?.DeepClone() ?? -1;
        info["currentSkillSlotIdx"] = 0;
        if (call.Server.Population.Players.TryGetValue(user, out var seeded))
        {
            // Progress of a seeded player depends on the time of asking; his skill slot stays at
            // the 0 set above, which the other branch overwrites with the saved one.
            var standing = seeded.At(call.Server.Progress, call.Now);
            (info["power"], info["clearedChapterNum"]) = (standing.Power, standing.ChapterNum);
        }
        else
        {
            var record = new Record(call.Data, user);
            (info["power"], info["clearedChapterNum"], info["currentSkillSlotIdx"]) = (record.Number("power1"), record.Int("clearedChapterNum"),
                record.Int("currentSkillSlotIdx"));
        }
        return Reply.Ok().With("otherUserInfo", info);
    }
}
