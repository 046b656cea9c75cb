/*
 * Stores mails as rows with their rewards as JSON text, and turns them into the objects that
 * replies carry. Send reads its new row back through the same Read as All, so a mail looks alike
 * in the reply that caused it and in the list. Take only deletes; granting the rewards is left to
 * its caller.
 */
using System.Text.Json.Nodes;
using Microsoft.Data.Sqlite;

namespace Orvantis.Server;

/// <summary>Mail with rewards; it goes when they are taken, or when its time is over.</summary>
public static class Mails
{
    const int DaysKept = 30;

    [Action("/getMails", Who.Player, Changes = true)]
    static Reply GetMails(Call call) => Reply.Ok().With("allMails", All(call.Data, call.UserIdx, call.Now));

    public static JsonArray All(Connection data, int user, long now)
    {
        // Expired rows go before the list is read, so none is shown; a null until_at never matches
        // and the mail stays.
        data.Run($"delete from mail where user_idx = {user} and until_at <= {now}");
        return new([.. data.All($"select mail_idx, title, message, rewards, created_at, until_at from mail where user_idx = {user} order by mail_idx desc",
            Read)]);
    }

    /// <summary>Answers the mail for the reply that caused it.</summary>
    public static JsonNode Send(Connection data, int user, long now, string title, string message, JsonArray rewards)
    {
        var until = now + DaysKept * Moments.Day;
        var number = data.Insert($"""
            insert into mail (user_idx, title, message, rewards, created_at, until_at)
            values ({user}, {title}, {message}, {Json.Write(rewards)}, {now}, {until})
            """);
        return data.First($"select mail_idx, title, message, rewards, created_at, until_at from mail where mail_idx = {number}", Read)!;
    }

    /// <summary>Taken mails go in the same change that saves their rewards.</summary>
    public static void Take(Connection data, int user, JsonNode? numbers)
    {
        // Anything but an array deletes nothing, and entries that are not numbers are passed over.
        // The user_idx condition keeps a player from deleting another's mail.
        foreach (var number in numbers as JsonArray ?? [])
            if (number.AsNumber() is { } mail)
                data.Run($"delete from mail where mail_idx = {(long)mail} and user_idx = {user}");
    }

    /// <summary>
    /// The ordinals follow the column order of the selects in All and Send, so all three must
    /// change together.
    /// </summary>
    static JsonNode Read(SqliteDataReader row) => new JsonObject
    {
        ["mailIdx"] = row.GetInt64(0),
        ["rewards"] = Json.Parse(row.GetString(3)),
        ["title"] = row.GetString(1),
        ["message"] = row.GetString(2),
        ["state"] = 1,
        ["createDate"] = Moments.Text(row.GetInt64(4)),
        ["untilDate"] = row.IsDBNull(5) ? "" : Moments.TextWithZone(row.GetInt64(5)),
    };
}
