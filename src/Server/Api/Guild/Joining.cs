/*
 * Moves players between the tables guild_request and guild_member. A guild is joined either at
 * once or by a request that an officer approves or rejects, and both ways in go through Enter. The
 * actions check first, then write, then report, so that the chat line and the guild's new page
 * already show the change.
 */
namespace Orvantis.Server;

/// <summary>Ways into a guild and out of it.</summary>
public static class Joining
{
    /// <summary>
    /// A guild with any other join type takes neither way in.
    /// </summary>
    const int AtOnce = 0, AfterApproval = 1;
    const int MostRequests = 10;
    const string Joined = "{0}님이 길드에 가입하였습니다.";

    [Action("/joinGuild", Who.Player, Changes = true)]
    static Reply JoinGuild(Call call)
    {
        var guild = call.Body.Int("guildIdx");
        // A guild that doesn't exist has the join type null, which differs from AtOnce, so it is
        // refused here as well.
        if (call.Seat is not null || JoinType(call, guild) != AtOnce)
            return Reply.Refuse(Refusal.Gone);
        if (!GuildPages.HasSeat(call, guild))
            return Reply.Refuse(Refusal.GuildFull);
        Enter(call, call.UserIdx, guild, GuildSeat.Member);
        GuildNews.Say(call, guild, call.UserIdx, Joined, [PlayerName(call, call.UserIdx)]);
        GuildNews.ShowChange(call, guild);
        return GuildPages.Show(call, Reply.Ok(), guild);
    }

    [Action("/requestGuild", Who.Player, Changes = true)]
    static Reply RequestGuild(Call call)
    {
        var guild = call.Body.Int("guildIdx");
        if (call.Seat is not null || JoinType(call, guild) != AfterApproval)
            return Reply.Refuse(Refusal.Gone);
        if (!GuildPages.HasSeat(call, guild))
            return Reply.Refuse(Refusal.GuildFull);
        // Counted before the insert: with nine open requests a tenth is taken, with ten no more.
        if (call.Data.Value<long>($"select count(*) from guild_request where user_idx = {call.UserIdx}") >= MostRequests)
            return Reply.Refuse(Refusal.Later);
        // Asking the same guild again keeps the first request and its time, and still succeeds.
        call.Data.Run($"insert or ignore into guild_request values ({call.UserIdx}, {guild}, {call.Now})");
        return Reply.Ok();
    }

    [Action("/cancelRequestGuild", Who.Player, Changes = true)]
    static Reply CancelRequestGuild(Call call)
    {
        call.Data.Run($"delete from guild_request where user_idx = {call.UserIdx} and guild_idx = {call.Body.Int("guildIdx")}");
        return Reply.Ok();
    }

    [Action("/approveMember", Who.Officer, Changes = true)]
    public static Reply ApproveMember(Call call)
    {
        var (other, guild) = (call.Body.Int("otherUserIdx"), call.Seat!.GuildIdx);
        // Both are looked up anew, because the request may be withdrawn or the player in a guild
        // by the time the officer decides.
        if (!HasAsked(call, other, guild) || GuildSeat.Of(call.Data, other) is not null)
            return Reply.Refuse(Refusal.Gone);
        if (!GuildPages.HasSeat(call, guild))
            return Reply.Refuse(Refusal.GuildFull);
        Enter(call, other, guild, GuildSeat.Member);
        GuildNews.Say(call, guild, other, Joined, [PlayerName(call, other)]);
        GuildNews.Send(call, other, "approve", NameOf(call, guild));
        // The new member is already in guild_member, so he is among those who get the changed
        // guild.
        GuildNews.ShowChange(call, guild);
        return GuildPages.Show(call, Reply.Ok(), guild);
    }

    [Action("/rejectMember", Who.Officer, Changes = true)]
    static Reply RejectMember(Call call)
    {
        var (other, guild) = (call.Body.Int("otherUserIdx"), call.Seat!.GuildIdx);
        if (!HasAsked(call, other, guild))
            return Reply.Refuse(Refusal.Gone);
        call.Data.Run($"delete from guild_request where user_idx = {other} and guild_idx = {guild}");
        // The request is deleted in any case, but a player who has a guild by now is not told of
        // the rejection.
        if (GuildSeat.Of(call.Data, other) is null)
            GuildNews.Send(call, other, "reject", NameOf(call, guild));
        return Reply.Ok();
    }

    [Action("/outGuild", Who.Member, Changes = true)]
    static Reply OutGuild(Call call)
    {
        // The master has to stay, or the guild would have no member of rank 0.
        if (call.Seat!.Rank == GuildSeat.Master)
            return Reply.Refuse(Refusal.Rights);
        // Seat was read above and is cached in the call, so the guild's number is still at hand
        // below although the row is gone.
        call.Data.Run($"delete from guild_member where user_idx = {call.UserIdx}");
        GuildNews.Say(call, call.Seat.GuildIdx, call.UserIdx, "{0}님이 길드에서 탈퇴하였습니다.", [PlayerName(call, call.UserIdx)]);
        GuildNews.ShowChange(call, call.Seat.GuildIdx);
        return Reply.Ok();
    }

    /// <summary>All other requests of the player end with it.</summary>
    public static void Enter(Call call, int user, int guild, int rank)
    {
        // Checks nothing itself: callers make sure beforehand that the player has no guild and
        // that a seat is free.
        call.Data.Run($"insert into guild_member (user_idx, guild_idx, rank, joined_at) values ({user}, {guild}, {rank}, {call.Now})");
        call.Data.Run($"delete from guild_request where user_idx = {user}");
    }

    /// <summary>
    /// The cast to a nullable keeps a missing guild apart from join type 0, which is AtOnce.
    /// </summary>
    static long? JoinType(Call call, int guild) => call.Data.First($"select join_type from guild where guild_idx = {guild}", row => (long?)row.GetInt64(0));
    static bool HasAsked(Call call, int user, int guild) => call.Data.Any($"select 1 from guild_request where user_idx = {user} and guild_idx = {guild}");
    public static string PlayerName(Call call, int user) => call.Data.Value<string>($"select nickname from player where user_idx = {user}") ?? "";
    public static string NameOf(Call call, int guild) => call.Data.Value<string>($"select name from guild where guild_idx = {guild}") ?? "";
}
