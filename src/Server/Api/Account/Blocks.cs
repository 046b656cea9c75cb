/*
 * Turns the block stored on an account into the refusal that a sign-in gives back, or null when
 * the player may go on.
 */
namespace Orvantis.Server;

/// <summary>Accounts that an operator has closed.</summary>
public static class Blocks
{
    public static Reply? Refuse(Connection data, int user, long now)
    {
        var block = data.First($"select blocked_until, block_message, user_id, nickname from account join player using (user_idx) where user_idx = {user}",
            row => (
                Until: row.IsDBNull(0) ? (long?)null : row.GetInt64(0),
                Message: row.IsDBNull(1) ? null : row.GetString(1),
                Id: row.GetString(2),
                Name: row.GetString(3)));
        // Null in blocked_until means no block and 0 one without end; any other value blocks only
        // while it lies after now, so at until = now the account is open again.
        return block.Until is { } until && (until == 0 || until > now)
            ? Reply.Refuse(Refusal.GameBlock)
                .With("message", block.Message)
                .With("untilBlock", until == 0 ? null : Moments.Text(until))
                .With("userNickName", block.Name)
                .With("userId", block.Id)
            : null;
    }
}
