/*
 * Nothing is written to a channel here: the cleaned text goes to the chat's passes, and ChatDoor
 * accepts a line with a name only if it can take such a pass.
 */
namespace Orvantis.Server;

/// <summary>Looks at a line before it may be written into a channel.</summary>
public static class Chatting
{
    const int LongestMessage = 70;

    [Action("/chat", Who.Player)]
    static Reply Chat(Call call)
    {
        var block = call.Data.First($"select chat_blocked_until from account where user_idx = {call.UserIdx}",
            row => row.IsDBNull(0) ? (long?)null : row.GetInt64(0));
        // Null means no block and 0 one without end, answered with a null date; any other time
        // blocks only while it is still ahead.
        if (block is { } until && (until == 0 || until > call.Now))
            return Reply.Refuse(Refusal.ChatBlock).With("untilBlock", until == 0 ? null : Moments.Text(until));

        var message = Words.Clean(call.Body.Text("message"), LongestMessage);
        if (message.Length == 0 || call.Body.Int("chatType") is not (0 or 1 or 3) || !call.Server.Chat.Passes.MaySpeak(call.UserIdx))
            return Reply.Refuse(Refusal.Later);
        var rank = Board.OfChapters(call).Of(call.UserIdx).Rank;
        call.Server.Chat.Passes.Give(call.UserIdx, message, rank);
        return Reply.Ok().With("message", message).With("myRank", rank);
    }
}
