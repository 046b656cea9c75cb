/*
 * Carries the optional parts of a decrypted answer over to the player and leaves absent ones
 * alone. Receive calls ApplySharedFields before it looks for a refusal and resolves the promise,
 * so a refused answer changes the player too. If hands on a nested object, while IfRecord first
 * turns the JSON into a typed record. An exception from here ends in Receive, which drops the
 * queue and stops the game.
 */
namespace Orvantis.Game;

// Any answer may also change the player's state; this happens before the caller hears of it, always in this order.
public sealed partial class HttpNetworkManager
{
    void ApplySharedFields(JSONObject answer)
    {
        if (User.instance is not { } user)
            return;

        if (answer.HasField("heard"))
            Saves?.Hear(answer.GetFieldString("heard"));
        // Overwriting comes before adding: a field sent as 100 with 20 to add ends at 120, while
        // the other order would lose the 20.
        If("updateUserInfo", OnUpdateUserInfo);
        If("addValues", AddValues);
        if (answer["allMails"] is { } mailbox)
            user.SetMails(mailbox.ToJsonString());
        IfRecord<List<MailInfo>>("mails", user.AddMails);
        IfRecord<MailInfo>("mail", user.AddMail);
        if (answer.GetFieldRecords<GuildMemberInfo>("guildMemberInfos") is { } members)
            user.SetGuildMemberInfos(members);
        if (answer.GetFieldRecord<GuildInfo>("guildInfo") is { } guild)
            user.SetGuildInfo(guild);
        if (answer["notices"] is { } notices)
        {
            // Most answers only repeat them, and a new list would start the ticker over.
            var list = FJson.Deserialize<List<QELNotice>>(WithLineBreaks(notices)) ?? [];
            // The player's list may also hold the maintenance notice, which did not come with this
            // field, so it is left out of the comparison.
            if (FJson.Serialize(list) != FJson.Serialize(user.userInfo.notices?.Where(notice => notice != user.maintenanceNotice).ToList()))
                user.SetNewNotices(list);
        }
        else if (answer["maintenanceNotice"] is { } notice)
            user.SetMaintenanceNotice(FJson.Deserialize<QELNotice>(WithLineBreaks(notice))!);
        IfRecord<List<NoticeInfo>>("popNotices", user.SetPopNotices);
        IfRecord<List<ServerEvent>>("serverEvents", events =>
        {
            if (FJson.Serialize(events) != FJson.Serialize(user.userInfo.serverEvents))
                user.SetServerEvents(events);
        });
        IfRecord<HotTimeInfo[]>("hotTimes", hotTimes =>
        {
            // Converted before the comparison, because the player's own list was stored after the
            // same conversion.
            foreach (var hotTime in hotTimes)
                (hotTime.fromDate, hotTime.toDate) = (hotTime.fromDate.InServerTime(), hotTime.toDate.InServerTime());
            if (FJson.Serialize(hotTimes) != FJson.Serialize(user.userInfo.hotTimes))
                user.SetHotTimes(hotTimes);
        });
        If("myDateTime", OnMyDateTime);
        IfRecord<Dictionary<string, string>>("reservedGuildInfos", OnReservedGuildInfos);

        void If(string field, Action<JSONObject> apply)
        {
            // A field that is not an object is passed over here; IfRecord tries to deserialize
            // whatever is not null.
            if (answer.GetFieldObject(field) is { } value)
                apply(value);
        }

        void IfRecord<T>(string field, Action<T> apply)
        {
            if (answer[field] is { } value)
                apply(FJson.Deserialize<T>(value.ToJsonString())!);
        }
    }

    /// <summary>Notices write a line break as a backslash and an n, which JSON has escaped once more.</summary>
    static string WithLineBreaks(System.Text.Json.Nodes.JsonNode notice) => notice.ToJsonString().Replace("\\\\n", "\\n");

    /// <summary>On top of what the player has; the totals go into the next save.</summary>
    static void AddValues(JSONObject addValues)
    {
        // Whole and real numbers both go through Gain as a double. A field of another type is only
        // logged, and a name that UserInfo lacks is skipped silently.
        foreach (var (name, _) in addValues)
            if (RecordFields.Doubles.ContainsKey(name) || RecordFields.Ints.ContainsKey(name))
                User.instance.Gain(name, addValues.GetFieldDouble(name));
            else if (typeof(UserInfo).GetField(name) is { } other)
                Log.Error("Not support type : " + other.FieldType.Name);
    }

    public void OnMyDateTime(JSONObject dateTimeInfo)
    {
        // A value that gives no date leaves the player's present one in place.
        foreach (var (key, _) in dateTimeInfo)
            if (dateTimeInfo.GetFieldDate(key) is { } date)
                User.instance.SetMyDateTime(key, date);
    }
}
