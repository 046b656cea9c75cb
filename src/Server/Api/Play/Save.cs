using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What happened on the player's device: believed, but bounded.</summary>
public static class Save
{
    /// <summary>Asked for with a 1, as the clock is ours.</summary>
    static readonly string[] Stamps = ["savedDateTime", "savedCombatDateTime"];

    static readonly HashSet<string> NotFields = ["userIdx", "httpToken", "buildNum", "subBuildStr", "platform", "requestNo", "logout", "mails", "heard",
        "lastAttendanceClientDate", .. Stamps];

    /// <summary>The session that has saved last: what another one couldn't deliver before counts no more.</summary>
    public const string SavedBy = "savedBy";

    /// <summary>How often the player has been saved: what a device wrote down before a save that it doesn't know of counts no more.</summary>
    public const string SaveCount = "saveCount";

    /// <summary>More than a record has fields and entries.</summary>
    const int MostFields = 3000, MostNamed = 10;

    [Action("/saveGameData", Who.Player, Changes = true, MustSucceed = true)]
    static Reply SaveGameData(Call call)
    {
        var (record, body) = (call.Record, call.Body);
        var skipped = body.Take(MostFields).Where(field => !NotFields.Contains(field.Key) && !Store(call, field.Key, field.Value)).ToList();
        if (skipped.Count > 0)
            call.Server.Log.Skipped(call.UserIdx, skipped.Take(MostNamed).Select(static field => field.Key));

        if (body.ContainsKey("mails"))
            Mails.Take(call.Data, call.UserIdx, Json.Parse(body.Text("mails")));
        if (body.ContainsKey("lastAttendanceClientDate") && record.Moment("lastAttendanceDate") is { } settled)
            record.Set("lastAttendanceClientDate", settled);
        if (body.Text("heard") is { Length: > 0 } heard)
            Unheard.Forget(call.Data, call.UserIdx, heard);

        // The last save of a session holds all that its device has written down, so none of that counts any more.
        record.Set(SavedBy, Session.NameOf(body.Text("httpToken")) + (body.Flag("logout") ? "-" : ""));
        CopyForOthers(call);
        var reply = Reply.Ok().With(SaveCount, record.Count(SaveCount));
        foreach (var stamp in Stamps.Where(body.ContainsKey))
        {
            var moment = MomentOf(body.Text(stamp), record.Moment(stamp) ?? 0, call.Now);
            record.Set(stamp, moment);
            reply.With(stamp, Moments.Text(moment));
        }
        return reply;
    }

    /// <summary>A reward for absence names the moment up to which it was paid, as the save may come much later.</summary>
    static long MomentOf(string named, long last, long now) =>
        Moments.Parse(Json.Parse(named)?.ToString()) is { } moment ? Math.Clamp(moment, Math.Min(last, now), now) : now;

    /// <summary>False for a value that can't be meant: it is left out, since a refused save would stop the game.</summary>
    internal static bool Store(Call call, string key, JsonNode? value)
    {
        if (StoredFields.Find(key) is not var (field, entry))
            return false;

        if (value is null && field.Kind == FieldKind.Text)
            call.Record.Remove(field.Name);
        else if (SavedValue.Check(field.Kind, value) is not { } checkedValue)
            return false;
        else if (entry.Length > 0 && SavedValue.IsDeleted(checkedValue))
            call.Record.Remove(field.Name, entry);
        else if (entry.Length > 0 && !call.Record.HasRoom(field.Name, entry))
            return false;
        else if (!call.Server.RecordRoom.Takes(call.Record, field.Name, entry, checkedValue))
            return false;
        else
            call.Record.Set(field.Name, checkedValue, entry);
        return true;
    }

    /// <summary>Rankings read what the save has brought; boss damage counts for the day that the player has settled last.</summary>
    static void CopyForOthers(Call call)
    {
        var (data, body, user) = (call.Data, call.Body, call.UserIdx);
        if (body.ContainsKey("power1") || body.ContainsKey("clearedChapterNum"))
            data.Run($"""
                update player set power = {call.Record.Number("power1")}, cleared_chapter_num = {call.Record.Int("clearedChapterNum")} where user_idx = {user}
                """);
        if (body.ContainsKey("bossTodayDamage") && call.Record.Number("bossTodayDamage") is > 0 and var damage)
            Scores.Set(data, Scores.Boss, call.Record.Int("bossDayNum"), user, damage, call.Record.Number("power1"));
    }
}
