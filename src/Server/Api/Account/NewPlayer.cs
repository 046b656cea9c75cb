/*
 * Creates a player and fills his record with the state that a new game starts from. Create inserts
 * the player row first, because the index it yields goes into the name, the account row and the
 * record. FillRecord then stores plain numbers as they are, and lists and objects as JSON text
 * through its local Set.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>A fresh account and what its hero starts with.</summary>
public static class NewPlayer
{
    const int SlotsOfPage = 6;
    const int BattleModes = 8;
    const int FirstChapter = 10100;

    /// <summary>
    /// Returns the new user index. The record is opened for that index and not taken from the call,
    /// whose sender is not yet this player.
    /// </summary>
    public static int Create(Call call, string language)
    {
        var (data, now) = (call.Data, call.Now);
        // The final name contains the index, which is known only after the insert, so a random
        // name holds the place until the next statement.
        var user = data.Insert($"insert into player (nickname, created_at, seen_at) values ({"~" + Secret.New()}, {now}, {now})");
        data.Run($"update player set nickname = {FreeName(data, call.Server.Tables.Localise("용사", language) + user)} where user_idx = {user}");
        data.Run($"insert into account (user_idx, user_id, language) values ({user}, {Guid.NewGuid().ToString("N")}, {language})");
        FillRecord(call, new(data, user));
        return user;
    }

    /// <summary>
    /// Adds "0" until nobody has the name: if "Hero12" is taken it tries "Hero120", then
    /// "Hero1200". That the name is still free when Create stores it relies on writing actions
    /// running one after the other.
    /// </summary>
    static string FreeName(Connection data, string name)
    {
        while (data.Any($"select 1 from player where nickname = {name}"))
            name += "0";
        return name;
    }

    static void FillRecord(Call call, Record record)
    {
        var tables = call.Server.Tables;
        record.Set("currentChapterNum", FirstChapter);
        foreach (var kind in new[] { "Sub1", "Sub2", "Sub3", "Sub4", "Sub5", "Sub6", "Sub7", "Skill", "Drone", "Amplifier" })
            record.Set("summonLevel" + kind, 1);
        for (var slot = 1; slot <= 7; slot++)
            record.Set("equippedEquipmentSubIdx" + slot, -1);
        foreach (var field in new[] { "equippedDroneIdx", "equippedNanoMachineIdx", "equippedSatellite" })
            record.Set(field, -1);

        // Must have SlotsOfPage entries like the empty pages beside it: one skill and five nulls
        // make 6.
        var firstPage = new JsonArray("FireBall", null, null, null, null, null);
        Set("myEquippedSkills", new JsonArray(firstPage, EmptyPage(), EmptyPage()));
        Set("mySkills", new JsonObject { ["FireBall"] = new JsonObject { ["count"] = 1, ["level"] = 1 } });
        Set("myCharacters", new JsonArray(new JsonObject { ["characterIdx"] = 1, ["uniqueId"] = "WarriorR", ["level"] = 1, ["grade"] = 0, ["exp"] = 0 }));

        var worn = tables.FirstCostumes;
        // An entry of FirstCostumes may be null. The owned costumes leave it out, since it cannot
        // be a key, while the equipped list keeps it so that the others stay in their places: "a",
        // null, "b" gives two owned and three equipped entries.
        Set("myCostumes", new JsonObject(worn.Where(costume => costume is not null).Select(costume => KeyValuePair.Create(costume!, (JsonNode?)1))));
        Set("myEquippedCostumes", new JsonArray([.. worn.Select(costume => (JsonNode?)costume)]));

        // One row for each battle mode, so 8 lists of 6 zeros.
        Set("abilityLockedInfos", Zeros(BattleModes, SlotsOfPage));
        Set("patternLockedInfos", Zeros(BattleModes, SlotsOfPage));
        Set("patternDiaCounts", Zeros(BattleModes));
        Set("satellites", Zeros(tables.Satellites));
        foreach (var field in new[] { "battleEquippedAbilities", "battleEquippedSkills", "battleEquippedPatterns" })
            Set(field, Zeros(BattleModes));

        // The three counters start at the current period of their own calendars, which need not
        // change at the same moment.
        record.Set("bossDayNum", Calendar.Boss.Number(call.Now));
        record.Set("chapterDayNum", Calendar.Chapter.Number(call.Now));
        record.Set("guildBattleDayNum", Calendar.Guild.Number(call.Now));
        record.Set("sevenDayNum", -1);
        record.Set("createdDate", call.Now);
        record.Set("lastVillageRewardDate", call.Now - Moments.Day); // one wish is free at once
        record.Set("savedDateTime", call.Now);
        record.Set("savedCombatDateTime", call.Now);
        // The start of yesterday, so that the day of creation does not count as attended already.
        record.Set("lastAttendanceDate", Moments.StartOfDay(call.Today - 1));

        void Set(string field, JsonNode value) => record.Set(field, Json.Write(value));
    }

    /// <summary>
    /// Builds a new array at each call, because a JsonNode can have only one parent: putting the
    /// same page into myEquippedSkills twice would throw.
    /// </summary>
    static JsonArray EmptyPage() => new([.. new JsonNode?[SlotsOfPage]]);
    static JsonArray Zeros(int count) => new([.. Enumerable.Range(0, count).Select(_ => (JsonNode?)0)]);
    static JsonArray Zeros(int rows, int count) => new([.. Enumerable.Range(0, rows).Select(_ => (JsonNode?)Zeros(count))]);
}
