/*
 * Keeps each player's block list in his record: one entry per blocked player, with the time of
 * blocking as its value. The two actions add and remove entries, and Read joins them to the player
 * table for the current nicknames, oldest block first. An entry whose player no longer exists is
 * therefore not listed.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Players whose chat lines somebody does not want to see.</summary>
public static class ChatBlocks
{
    const string Field = "chatBlocks";
    const int Most = 30;

    [Action("/chatBlockUser", Who.Player, Changes = true)]
    static Reply ChatBlockUser(Call call)
    {
        var other = call.Body.Int("blockUserIdx");
        if (other == call.UserIdx || !call.Data.Any($"select 1 from player where user_idx = {other}"))
            return Reply.Refuse(Refusal.Gone);
        // Counted before the write: with 29 entries one more is accepted, with 30 the request is
        // refused.
        if (call.Record.Map(Field).Count >= Most)
            return Reply.Refuse(Refusal.Later);
        call.Record.Set(Field, call.Now, entry: other.ToString());
        return Reply.Ok();
    }

    [Action("/chatUnblockUser", Who.Player, Changes = true)]
    static Reply ChatUnblockUser(Call call)
    {
        call.Record.Remove(Field, entry: call.Body.Int("unblockUserIdx").ToString());
        return Reply.Ok();
    }

    public static JsonArray Read(Connection data, int user) => new([.. data.All($"""
        select nickname, player.user_idx from record join player on player.user_idx = cast(entry as integer)
        where record.user_idx = {user} and field = {Field} order by value
        """, row => (JsonNode)new JsonObject { ["userNickName"] = row.GetString(0), ["blockUserIdx"] = row.GetInt64(1) })]);
}
