/*
 * Checks the caller's guild seat or developer grade against what an action asks for, and answers a
 * refusal or null to let it go on.
 */
namespace Orvantis.Server;

/// <summary>Whether the caller is who an action asks for.</summary>
public static class Rights
{
    /// <summary>
    /// The order matters: a missing seat is caught first, so the arms below can read it.
    /// </summary>
    public static Reply? Refuse(Call call, Who who) => who switch
    {
        Who.Member or Who.Officer or Who.Master when call.Seat is null => Reply.Refuse(Refusal.Guild),
        Who.Officer when !call.Seat!.IsOfficer => Reply.Refuse(Refusal.Rights),
        Who.Master when call.Seat!.Rank != GuildSeat.Master => Reply.Refuse(Refusal.Rights),
        Who.Developer when call.Data.Value<long>($"select dev_grade from account where user_idx = {call.UserIdx}") <= 0 => Reply.Refuse(Refusal.Rights),
        _ => null,
    };
}
