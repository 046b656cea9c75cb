/*
 * Applies the events that the server pushes to the running game. OnEvent chooses by name: some
 * events go straight to HttpNetworkManager, the user or the guild battle events, while larger
 * updates pass through the Set methods. These use Entries to turn nested JSON into ids and values,
 * then hand the result to User.instance, which holds the state. An event with an unknown name, or
 * one whose condition fails, changes nothing.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game;

public sealed partial class SocketIOManager
{
    /// <summary>
    /// The body serves events that carry an object. The content is the whole array with the name at
    /// index 0, so plain arguments such as a countdown number begin at index 1.
    /// </summary>
    void OnEvent(string name, JSONObject body, JsonArray content)
    {
        var (server, user) = (HttpNetworkManager.instance, User.instance);
        switch (name)
        {
            case "duplicateConnect":
                // Cleared before the handler runs, so the flag is already down should the handler
                // close the channel.
                reconnects = false;
                server.OnDuplicateConnect();
                break;
            case "kickForMaintenance":
                reconnects = false;
                server.OnKickForMaintenance();
                break;
            case "gameBlock": server.OnGameBlock(body, false); break;
            case "onetimeBan": server.OnOnetimeBan(body); break;
            case "changePackage":
                user.userInfo.package_skill = body.GetFieldInt("package_skill");
                user.EventChangePackageSkill();
                break;
            case "changeMileageSkill":
                user.userInfo.mileage_skill_r = body.GetFieldInt("mileage_skill_r");
                user.userInfo.mileage_skill_u = body.GetFieldInt("mileage_skill_u");
                user.userInfo.mileage_skill_l = body.GetFieldInt("mileage_skill_l");
                // Raised once, after all three values are in place, so that no listener sees a
                // mixture of old and new.
                user.EventChangePackageSkill();
                break;
            case "resetShopDia": ResetFirstGemPurchases(); break;
            case "reservedGuildInfos": server.OnReservedGuildInfos(FJson.Deserialize<Dictionary<string, string>>(body.ToJsonString())!); break;
            case "mail": user.AddMail(FJson.Deserialize<MailInfo>(body.ToJsonString())!); break;
            case "setUserInfo": server.OnUpdateUserInfo(body); break;
            case "setUpgrades": SetUpgrades(body); break;
            case "setEquipments": SetEquipments(body); break;
            case "setQuests": SetQuests(body); break;
            case "remoteConfig" when body.GetFieldObject("remoteConfig") is { } config: user.SetRemoteConfig(config); break;
            // Ignored while the user has no guild information, as there is nothing to compare the
            // new size with.
            case "guildInfoChanged" when user.guildInfo is not null && body.GetFieldRecord<GuildInfo>("guildInfo") is { } guild:
                // Compared before SetGuildInfo replaces the old record. A change from 12 to 13
                // members asks the server for the list; 12 to 12 does not.
                var isSameSize = guild.humanNum == user.guildInfo.humanNum;
                user.SetGuildInfo(guild);
                // Who came or went stands only in the list of members.
                if (!isSameSize)
                    server.ReqInfo("/getGuildInfo");
                break;
            case "guildBattleRoomInfo": eventGuildBattleRoomInfo?.Invoke(body); break;
            case "guildBattleRoomCountDown": eventGuildBattleRoomCountDown?.Invoke(content[1]!.GetValue<int>()); break;
            case "guildBattleRoomStart": eventGuildBattleRoomStart?.Invoke(content[1]!.GetValue<int>(), content[2]!.GetValue<string>()); break;
        }
    }

    /// <summary>The first purchase of each gem pack counts double again.</summary>
    static void ResetFirstGemPurchases()
    {
        var user = User.instance;
        var changed = false;
        // Packs paid for by watching an ad are left out, and so are those with a count of zero.
        // The quest record filed under the product id is changed in place.
        foreach (var row in ShopCsvData.dict.Values)
            if (row.category == ShopCsvData.Category.dia && row.priceType != ShopCsvData.PriceType.ad
                && user.userInfo.myQuests.GetValueOrDefault(row.productId) is { count: > 0 } quest)
            {
                quest.count = 0;
                changed = true;
            }
        // One event covers all the packs, and none is raised if nothing was reset.
        if (changed)
            user.EventChangePackageSkill();
    }

    static void SetUpgrades(JSONObject body)
    {
        var levels = new Dictionary<string, int>();
        // Updates are read before inserts, so an id found in both takes the inserted level: 3 in
        // the update and 1 in the insert gives 1.
        foreach (var (id, upgrade) in Entries(body, "updateUpgrades").Concat(Entries(body, "insertUpgrades")))
            levels[id] = upgrade.GetFieldInt("level");
        User.instance.SetUpgrades(levels);
    }

    static void SetEquipments(JSONObject body)
    {
        var name = body.GetFieldString("equipmentName");
        // The four names listed here yield no singular, so the parse below fails and the method
        // returns without touching the equipment.
        var singular = name is "drones" or "nanoMachines" or "amplifiers" or "computers" ? "" : HttpNetworkManager.GetPluralToSingular(name);
        if (!Enum.TryParse<EquipmentCsvData.Type>(singular, out var kind) || body.GetFieldObject("infoToUpdate") is not { } info)
            return;

        var stacks = new Dictionary<string, EquipmentInfo>();
        foreach (var (id, stack) in Entries(info.GetFieldObject("updateEquipments") ?? [], name))
        {
            // An update may carry only one of the two fields, and the other keeps its present
            // value. With 4 owned at level 2, an update of count 5 gives 5 at level 2. If the item
            // is not owned or the id is no number, the missing field becomes 0.
            var owned = int.TryParse(id, out var idx) ? User.instance.GetEquipmentInfo(kind, idx) : null;
            stacks[id] = new() { count = stack.GetFieldInt("count", owned?.count ?? 0), level = stack.GetFieldInt("level", owned?.level ?? 0) };
        }
        // Inserts have no owned item to fall back on, and they replace an update with the same id.
        foreach (var (id, stack) in Entries(info.GetFieldObject("insertEquipments") ?? [], name))
            stacks[id] = new() { count = stack.GetFieldInt("count"), level = stack.GetFieldInt("level") };
        // Deletions come as an array of ids rather than an object, so Entries cannot read them. A
        // missing list deletes nothing.
        var deleted = (info.GetFieldObject("deleteEquipments")?[name] as JsonArray ?? []).Select(id => id!.ToString()).ToList();
        User.instance.SetEquipmentsFromCS2(kind, stacks, deleted);
    }

    static void SetQuests(JSONObject body)
    {
        var user = User.instance;
        // Each combination of fields has its own setter, so that a field the server left out is
        // not overwritten. An entry with neither is skipped.
        foreach (var (id, quest) in Entries(body, "updateQuests"))
            switch (quest.HasField("level"), quest.HasField("count"))
            {
                case (true, true): user.SetQuestInfoFromCS(id, quest.GetFieldInt("level"), quest.GetFieldInt("count")); break;
                case (true, false): user.SetQuestLevel(id, quest.GetFieldInt("level")); break;
                case (false, true): user.SetQuestCountFromCS(id, quest.GetFieldInt("count")); break;
            }
        // One field is enough for an insert, unlike an update, because both values are passed on
        // together.
        foreach (var (id, quest) in Entries(body, "insertQuests"))
            if (quest.HasField("level") || quest.HasField("count"))
                user.InsertQuestInfoFromCS(id, quest.GetFieldInt("level"), quest.GetFieldInt("count"));
        // Asked first, since a body without the index would otherwise overwrite the stored one
        // with a fallback value.
        if (body.HasField("mainQuestIdx"))
            user.SetUserInfoInt("mainQuestIdx", body.GetFieldInt("mainQuestIdx"));
    }

    /// <summary>
    /// A missing field gives an empty sequence, and entries whose value is no object are left out,
    /// so callers need no null checks.
    /// </summary>
    static IEnumerable<(string Id, JSONObject Entry)> Entries(JSONObject body, string field) =>
        from entry in body.GetFieldObject(field) ?? []
        where entry.Value is JsonObject
        select (entry.Key, (JsonObject)entry.Value!);
}
