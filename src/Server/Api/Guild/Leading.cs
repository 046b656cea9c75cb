/*
 * Handles a guild's founding, settings, ranks, expulsions, end and buff votes. The Who in each
 * Action names the seat a caller needs, and the handlers lean on it where they read call.Seat
 * without a null check. A handler makes its refusals before its first write, then changes the
 * tables and hands the news to GuildNews where others should hear of it. Replies that show the
 * guild are built after the writes, so they carry the new state. RefuseName and Mark hold the
 * rules that founding and editing share.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Founding a guild, and what its officers decide. The client pays the gems; we only look whether he has them.</summary>
public static class Leading
{
    const int Price = 5000;
    /// <summary>
    /// SaveGuildMember indexes this by rank number, so the order has to follow GuildSeat's ranks
    /// from Master to Member.
    /// </summary>
    static readonly string[] ranks = ["길드 마스터", "부길드 마스터", "일반 길드원"];
    public const int LongestName = 16;
    const int LongestText = 60, MostMarks = 1000;

    [Action("/setUpGuild", Who.Player, Changes = true)]
    static Reply SetUpGuild(Call call)
    {
        var (data, body) = (call.Data, call.Body);
        if (call.Seat is not null)
            return Reply.Refuse(Refusal.Rights);
        if (RefuseName(call, body.Text("guildName")) is { } refusal)
            return refusal;

        // An odd joinType is bent into range, not refused: 7 becomes 2, and a missing one reads as
        // 0.
        var guild = data.Insert($"""
            insert into guild (name, description, join_type, mark_idx, created_at)
            values ({body.Text("guildName")}, {Words.Clean(body.Text("guildDesc"), LongestText)}, {Math.Clamp(body.Int("joinType"), 0, 2)}, {Mark(body)}, {call.Now})
            """);
        // The seat needs the number that the insert has just given, so the founder enters only
        // now.
        Joining.Enter(call, call.UserIdx, guild, GuildSeat.Master);
        return GuildPages.Show(call, Reply.Ok(), guild);
    }

    [Action("/saveGuildInfo", Who.Officer, Changes = true)]
    static Reply SaveGuildInfo(Call call)
    {
        var (data, body, guild) = (call.Data, call.Body, call.Seat!.GuildIdx);
        // Text and Int read a missing field as "" and 0, so without these ContainsKey checks a
        // partial save would wipe what it doesn't mention.
        if (body.ContainsKey("guildName"))
        {
            if (call.Seat.Rank != GuildSeat.Master)
                return Reply.Refuse(Refusal.Rights);
            // Comes before the first write, so a refused name also leaves the other fields of the
            // request unsaved. Renaming asks for the same gems as founding.
            if (RefuseName(call, body.Text("guildName")) is { } refusal)
                return refusal;
            data.Run($"update guild set name = {body.Text("guildName")} where guild_idx = {guild}");
            GuildNews.Say(call, guild, call.UserIdx, "{0}님이 길드 이름을 {1}로 변경하였습니다.", [Joining.PlayerName(call, call.UserIdx), body.Text("guildName")]);
        }
        if (body.ContainsKey("guildMarkIdx"))
            data.Run($"update guild set mark_idx = {Mark(body)} where guild_idx = {guild}");
        if (body.ContainsKey("guildDesc"))
            data.Run($"update guild set description = {Words.Clean(body.Text("guildDesc"), LongestText)} where guild_idx = {guild}");
        if (body.ContainsKey("notice"))
            data.Run($"update guild set notice = {Words.Clean(body.Text("notice"), LongestText)} where guild_idx = {guild}");
        if (body.ContainsKey("joinType"))
            data.Run($"update guild set join_type = {Math.Clamp(body.Int("joinType"), 0, 2)} where guild_idx = {guild}");
        GuildNews.ShowChange(call, guild);
        return Reply.Ok().With("guildInfo", GuildPages.Info(call, guild));
    }

    [Action("/saveGuildMember", Who.Master, Changes = true)]
    static Reply SaveGuildMember(Call call)
    {
        var (data, other, rank, guild) = (call.Data, call.Body.Int("otherUserIdx"), call.Body.Int("rank"), call.Seat!.GuildIdx);
        // A master can't change his own rank, so he steps down only by naming a successor. A
        // player without a seat gives null here, which differs from any guild and is refused too.
        if (other == call.UserIdx || GuildSeat.Of(data, other)?.GuildIdx != guild || rank is < GuildSeat.Master or > GuildSeat.Member)
            return Reply.Refuse(Refusal.Gone);

        // Handing over the guild takes two updates: the caller drops to SubMaster, then the other
        // one rises, so the guild keeps a single master.
        if (rank == GuildSeat.Master)
            data.Run($"update guild_member set rank = {GuildSeat.SubMaster} where user_idx = {call.UserIdx}");
        data.Run($"update guild_member set rank = {rank} where user_idx = {other}");
        GuildNews.ChangedRank(call, other, rank);
        GuildNews.Say(call, guild, other, "{0}님이 {1}이 되었습니다.", [Joining.PlayerName(call, other), ranks[rank]], translated: 1);
        return GuildPages.Show(call, Reply.Ok(), guild);
    }

    [Action("/kickOutGuildMember", Who.Officer, Changes = true)]
    static Reply KickOutGuildMember(Call call)
    {
        var (other, guild) = (call.Body.Int("otherUserIdx"), call.Seat!.GuildIdx);
        if (other == call.UserIdx || GuildSeat.Of(call.Data, other) is not { } seat || seat.GuildIdx != guild)
            return Reply.Refuse(Refusal.Gone);
        // A SubMaster may expel plain members only; the master passes whatever the other's rank
        // is.
        if (call.Seat.Rank == GuildSeat.SubMaster && seat.Rank != GuildSeat.Member)
            return Reply.Refuse(Refusal.Rights);

        call.Data.Run($"delete from guild_member where user_idx = {other}");
        GuildNews.Send(call, other, "kickOut", Joining.NameOf(call, guild));
        GuildNews.Say(call, guild, other, "{0}님이 길드에서 추방되었습니다.", [Joining.PlayerName(call, other)]);
        GuildNews.ShowChange(call, guild);
        return GuildPages.Show(call, Reply.Ok(), guild);
    }

    [Action("/destroyGuild", Who.Master, Changes = true)]
    static Reply DestroyGuild(Call call)
    {
        var guild = call.Seat!.GuildIdx;
        // The master counts himself, so 1 means that he is alone; with 2 or more the guild stays.
        if (call.Data.Value<long>($"select count(*) from guild_member where guild_idx = {guild}") > 1)
            return Reply.Refuse(Refusal.Rights);
        call.Data.Run($"delete from guild where guild_idx = {guild}");
        return Reply.Ok();
    }

    /// <summary>Each vote costs a guild coin, counts for the whole guild, and gives the voter the buff for a minute.</summary>
    [Action("/voteGuildBuff", Who.Member, Changes = true)]
    static Reply VoteGuildBuff(Call call)
    {
        var (buff, count, guild) = (call.Body.Int("buffIdx"), call.Body.Int("count"), call.Seat!.GuildIdx);
        var level = GuildPages.LevelOf(GuildPages.Experience(call, guild)).Level;
        // The range of buff is tested first, as the last test uses it as an index. The table holds
        // the guild level from which each buff may be voted for.
        if (buff < 0 || buff >= call.Server.Tables.GuildBuffLevels.Count || count < 1 || level < call.Server.Tables.GuildBuffLevels[buff])
            return Reply.Refuse(Refusal.Gone);

        var votes = GuildPages.Votes(call, call.Data.Value<string>($"select buffs from guild where guild_idx = {guild}") ?? "[]");
        // Added as long, since a count near the top of int would wrap to a negative total and slip
        // under the limit below.
        var total = (int)votes[buff]! + (long)count;
        if (total > GuildPages.MostVotes(buff) || call.Record.Int("guildCoin") < count)
            return Reply.Refuse(Refusal.Votes);

        votes[buff] = total;
        call.Data.Run($"update guild set buffs = {Json.Write(votes)} where guild_idx = {guild}");
        // Earn adds the points to the guild's experience, so it has to run before Info reads the
        // guild for the reply.
        var reply = Points.Earn(call, count * Points.Vote, Reply.Ok());
        var key = "gbuff_" + buff;
        // Votes lengthen a buff that still runs: with 30 seconds left, 2 votes make it end in two
        // and a half minutes. One that is over or was never set starts from now.
        var until = Math.Max(call.Now, call.Record.Moment("myDateTimes", key) ?? 0) + count * Moments.Minute;
        call.Record.Set("myDateTimes", until, key);
        GuildNews.Tell(call, guild, new JsonObject { ["changeGuildBuff"] = $"{buff},{total}" });
        return reply.With("guildInfo", GuildPages.Info(call, guild)).Deadline(key, until);
    }

    /// <summary>
    /// Null means that the name may be used. The form is checked first, then whether it is taken,
    /// then the gems, so a poor player with a taken name hears of the name.
    /// </summary>
    static Reply? RefuseName(Call call, string name)
    {
        if (!Words.IsTitle(name, LongestName))
            return Reply.Refuse(Refusal.Name);
        // His own guild may only write itself in other letters.
        if (call.Data.Any($"select 1 from guild where name = {name} and (guild_idx <> {call.Seat?.GuildIdx ?? 0} or name = {name} collate binary)"))
            return Reply.Refuse(Refusal.Taken);
        return call.Record.Gems() < Price ? Reply.Refuse(Refusal.Gems) : null;
    }

    /// <summary>
    /// 999 passes and 1000 gives null, which is stored as no mark. A missing field reads as 0,
    /// which is a valid mark.
    /// </summary>
    static int? Mark(JsonObject body) => body.Int("guildMarkIdx") is >= 0 and < MostMarks and var mark ? mark : null;
}
