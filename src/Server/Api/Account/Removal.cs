/*
 * Marks accounts for removal, lets players take that back in time, and deletes what has fallen
 * due. The two actions only set or clear dates on the account; the deleting is done by Clean
 * alone.
 */
namespace Orvantis.Server;

/// <summary>Accounts that their players want gone: at once for a guest, else after a time to think again.</summary>
public static class Removal
{
    const int Days = 31, DaysInEurope = 8;

    [Action("/removeAccount", Who.Player, Changes = true)]
    static Reply RemoveAccount(Call call)
    {
        var isLinked = call.Data.Value<string>($"select cloud_id from account where user_idx = {call.UserIdx}") is not null;
        // A linked account, or a request with the gdpr flag, waits until the start of the 8th or
        // 31st day after today, so a little less than that many full days. Any other is due now:
        // the next Clean takes it, and restoreAccount, which wants remove_at after now, refuses.
        var due = isLinked || call.Body.Flag("gdpr")
            ? Moments.StartOfDay(call.Today + (call.Record.Int("gdprAgree") > 0 ? DaysInEurope : Days))
            : call.Now;
        call.Data.Run($"update account set remove_asked_at = {call.Now}, remove_at = {due} where user_idx = {call.UserIdx}");
        return Reply.Ok();
    }

    [Action("/restoreAccount", Who.Player, Changes = true)]
    static Reply RestoreAccount(Call call) =>
        call.Data.Run($"update account set remove_asked_at = null, remove_at = null where user_idx = {call.UserIdx} and remove_at > {call.Now}") > 0
            ? Reply.Ok() : Reply.Refuse(Refusal.Gone);

    /// <summary>Once an hour. A guild does not lose its master that way.</summary>
    public static void Clean(Connection data, long now)
    {
        foreach (var user in data.All($"select user_idx from account where remove_at <= {now}", row => row.GetInt32(0)))
        {
            // Read while the player still exists, because the guild index is needed after the
            // delete to hand the guild over.
            var seat = GuildSeat.Of(data, user);
            data.Run($"delete from player where user_idx = {user}");
            if (seat is { Rank: GuildSeat.Master })
                Population.HandOver(data, seat.GuildIdx);
        }
        var old = now - 30 * Moments.Day;
        // Periods of the boss board are day numbers and those of the other boards guild weeks, so
        // the same age of 30 days needs two conversions.
        data.Run($"delete from score where board = {Scores.Boss} and period < {Moments.Number(Moments.DayOf(old))}");
        data.Run($"delete from score where board <> {Scores.Boss} and period < {Calendar.GuildWeek(old)}");
        data.Run($"delete from summon where day < {Moments.Number(Moments.DayOf(old))}");
    }
}
