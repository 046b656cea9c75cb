/*
 * Plays guild and ranking rules through as a game client would: each test starts its own server,
 * sends requests as one or more players and checks the replies. Where a reply can't show or bring
 * about a state, the test reads or writes the tables directly through server.Database. Ask boils a
 * reply down to its refusal, so an expected "" means that the step went through. Steps build on
 * one another, as ranks, requests and names left by one line decide the answer to the next, so
 * they can't be reordered freely.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server.Tests;

public class GuildTests
{
    [Fact]
    public async Task A_guild_is_founded_joined_led_and_left_by_its_rules()
    {
        await using var server = await TestServer.Start();
        var (master, second, third) = (await server.NewPlayer(), await server.NewPlayer(), await server.NewPlayer());
        // The name is acceptable, so only the missing gems can stop him. The next line gives him
        // 5000, without which the bad names below would not be sure to reach the name check.
        Assert.Equal(Refusal.Gems, await Ask(master, "/setUpGuild", new() { ["guildName"] = "새벽별", ["joinType"] = 1 }));
        await master.Send("/saveGameData", new() { ["dia"] = 5000 });
        // In turn: empty, markup, a leading space, an invisible zero-width space inside, two
        // Hangul fillers that look blank, a lone variation selector, and 17 letters.
        foreach (var name in new[] { "", "<b>", " 별", "새벽\u200b별", "\u3164\u3164", "\ufe0f", new string('별', 17) })
            Assert.Equal(Refusal.Name, await Ask(master, "/setUpGuild", new() { ["guildName"] = name, ["joinType"] = 1 }));
        // An inner space and a punctuation mark are allowed in a name. The description is accepted
        // too, but loses its tags and keeps the text between them.
        var founded = await master.Send("/setUpGuild", new() { ["guildName"] = "새벽 별!", ["joinType"] = 1, ["guildDesc"] = "<size=90>큰</size> 길드" });
        Assert.Equal("큰 길드", (string)founded["guildInfo"]!["guildDesc"]!);
        var guild = (int)founded["guildInfo"]!["guildIdx"]!;

        // A guild founded with joinType 1 can't be joined directly; the same players get through
        // with a request instead.
        Assert.Equal(Refusal.Gone, await Ask(second, "/joinGuild", new() { ["guildIdx"] = guild }));
        foreach (var player in new[] { second, third })
            Assert.Equal("", await Ask(player, "/requestGuild", new() { ["guildIdx"] = guild }));
        // He has only asked to join, so he belongs to no guild in which he could approve anybody.
        // The count of 2 on the next line shows that the failed try used up neither request.
        Assert.Equal(Refusal.Guild, await Ask(second, "/approveMember", new() { ["otherUserIdx"] = second.Idx }));
        Assert.Equal(2, ((JsonArray)(await master.Send("/getRequestMembers"))["requestMembers"]!).Count);
        var approved = await master.Send("/approveMember", new() { ["otherUserIdx"] = second.Idx });
        Assert.Equal([master.Idx, second.Idx], ((JsonArray)approved["guildMemberInfos"]!).Select(member => (int)member!["userIdx"]!));
        Assert.Equal("", await Ask(master, "/approveMember", new() { ["otherUserIdx"] = third.Idx }));
        // Approval consumes the request, so the second approval of the same player finds nothing.
        Assert.Equal(Refusal.Gone, await Ask(master, "/approveMember", new() { ["otherUserIdx"] = third.Idx }));

        // A plain member may not expel. Rank 1 then lets him expel the third player, but neither
        // the master nor a change of the guild's name comes within his reach.
        Assert.Equal(Refusal.Rights, await Ask(second, "/kickOutGuildMember", new() { ["otherUserIdx"] = third.Idx }));
        Assert.Equal("", await Ask(master, "/saveGuildMember", new() { ["otherUserIdx"] = second.Idx, ["rank"] = 1 }));
        Assert.Equal(Refusal.Rights, await Ask(second, "/kickOutGuildMember", new() { ["otherUserIdx"] = master.Idx }));
        Assert.Equal("", await Ask(second, "/kickOutGuildMember", new() { ["otherUserIdx"] = third.Idx }));
        Assert.Equal(Refusal.Rights, await Ask(second, "/saveGuildInfo", new() { ["guildName"] = "내길드" }));
        // The master can't leave while he leads. The same request succeeds further down, once rank
        // 0 has made the second player master.
        Assert.Equal(Refusal.Rights, await Ask(master, "/outGuild"));

        // Its own name in other letters is free, the very same one is not.
        foreach (var (name, answer) in new[] { ("dusk", ""), ("Dusk", ""), ("Dusk", Refusal.Taken) })
            Assert.Equal(answer, await Ask(master, "/saveGuildInfo", new() { ["guildName"] = name }));
        Assert.Equal("", await Ask(master, "/saveGuildMember", new() { ["otherUserIdx"] = second.Idx, ["rank"] = 0 }));
        Assert.Equal("", await Ask(master, "/outGuild"));
        // Chat and outbox are read after this, so their rows must outlive the guild. Eight chat
        // lines are expected: two joinings, the promotion, the expulsion, two renamings, the
        // handover and the leaving. Refused steps leave none.
        Assert.Equal("", await Ask(second, "/destroyGuild"));

        // The guild's chat tells of it all.
        server.Database(data => Assert.Equal(
            ["{0}님이 길드에 가입하였습니다.", "{0}님이 길드에 가입하였습니다.", "{0}님이 {1}이 되었습니다.", "{0}님이 길드에서 추방되었습니다.",
                "{0}님이 길드 이름을 {1}로 변경하였습니다.", "{0}님이 길드 이름을 {1}로 변경하였습니다.", "{0}님이 {1}이 되었습니다.", "{0}님이 길드에서 탈퇴하였습니다."],
            data.All($"select line from chat_line where channel = {$"dev/guild/{guild}"} order by time",
                row => (string)JsonNode.Parse(((string)JsonNode.Parse(row.GetString(0))!["message"]!)["<localize>-".Length..])!["format"]!)));

        // The news for those who were away wait for them.
        server.Database(data => Assert.Equal(["approve", "kickOut"], data.All($"select arguments from outbox where user_idx = {third.Idx} order by id",
            row => ((JsonObject)JsonNode.Parse(row.GetString(0))![0]!).First().Key)));
    }

    /// <summary>
    /// Starts just short of a level, so that two equal fights show both cases: the first reply must
    /// carry no guild news, the second must name level 2, as a string.
    /// </summary>
    [Fact]
    public async Task Who_lifts_his_guild_to_a_level_hears_of_it_in_his_reply()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        await player.Send("/saveGameData", new() { ["dia"] = 5000 });
        await player.Send("/setUpGuild", new() { ["guildName"] = "새벽별" });
        // There is no where clause, so the value goes to every guild in the table.
        server.Database(data => data.Run($"update guild set exp = 985"));
        Assert.Null((await Fight())["reservedGuildInfos"]);
        Assert.Equal("2", (string?)(await Fight())["reservedGuildInfos"]!["changeLevel"]);

        Task<JsonObject> Fight() => player.Send("/addGuildDamage", new() { ["damage"] = 1 });
    }

    /// <summary>
    /// Puts the largest numbers into one player's data and then asks mostly as another member,
    /// because a value that can't be added up or written out would spoil the replies of others too.
    /// </summary>
    [Fact]
    public async Task Numbers_without_end_shut_nobody_out_of_guild_and_rankings()
    {
        await using var server = await TestServer.Start();
        var (master, member) = (await server.NewPlayer(), await server.NewPlayer());
        await master.Send("/saveGameData", new()
        {
            ["dia"] = 5000,
            ["guildCoin"] = int.MaxValue,
            ["clearedChapterNum"] = 10300,
            ["myEquippedCostumes"] = """[{"a":1},"hat_1",7]""",
        });
        var guild = (int)(await master.Send("/setUpGuild", new() { ["guildName"] = "새벽별" }))["guildInfo"]!["guildIdx"]!;
        await member.Send("/joinGuild", new() { ["guildIdx"] = guild });
        server.Database(data => data.Run($"update guild set exp = 10000000"));

        Assert.Equal("", await Ask(master, "/voteGuildBuff", new() { ["buffIdx"] = 0, ["count"] = 1 }));
        // One vote is already there. Added as 32-bit integers, 1 + 2147483647 wraps round to
        // -2147483648, which would slip under any upper limit; the vote must be refused and the
        // tally stay at 1.
        Assert.Equal(Refusal.Votes, await Ask(master, "/voteGuildBuff", new() { ["buffIdx"] = 0, ["count"] = int.MaxValue }));
        // One blow of 1e308 still fits a double, but two add up to 2e308, beyond its maximum of
        // about 1.8e308. A plain sum would be infinity, which System.Text.Json by default refuses
        // to write as a number.
        for (var i = 0; i < 2; i++)
            await master.Send("/addGuildDamage", new() { ["damage"] = 1e308 });
        // Five thousand million is more than an int holds, and the reply must cap it at
        // int.MaxValue.
        server.Database(data => data.Run($"update guild_member set point = 5000000000, week_point = 5000000000 where user_idx = {master.Idx}"));

        var seen = await member.Send("/checkEventAndNotice");
        Assert.Equal(int.MaxValue, (int)seen["guildMemberInfos"]![0]!["point"]!);
        Assert.Equal([1, 0], ((JsonArray)seen["guildInfo"]!["buffs"]!).Take(2).Select(votes => (int)votes!));
        Assert.Single((JsonArray)(await member.Send("/bossRanking", new() { ["type"] = "Guild" }))["rankings"]!);
        var first = (await member.Send("/chapterRanking"))["rankings"]![0]!;
        // The saved costumes were an object, a string and a number. Only the string survives, in
        // its own place, and the list is filled up with null to eight entries.
        Assert.Equal("""[null,"hat_1",null,null,null,null,null,null]""", first["equippedCostumes"]!.ToJsonString());
    }

    [Fact]
    public async Task An_empty_world_is_alive_on_every_day_and_writes_nothing()
    {
        await using var server = await TestServer.Start(seededPlayers: 240);
        var player = await server.NewPlayer();
        await player.Send("/saveGameData", new() { ["clearedChapterNum"] = 10300, ["power1"] = 300 });
        // Taken after the player has saved, so that only lookups lie between this count and the
        // one at the end.
        var rows = Count(server);
        var powers = new List<double>();
        foreach (var day in new[] { 1, 30, 100 })
        {
            server.Clock.Time = new DateTimeOffset(2026, 3, 10, 15, 0, 0, Moments.Offset).AddDays(day);
            var ranking = (JsonArray)(await player.Send("/chapterRanking", new() { ["rankType"] = 1 }))["rankings"]!;
            Assert.Equal(50, ranking.Count);
            powers.Add((double)ranking[0]!["power"]!);
            Assert.Equal(12, ((JsonArray)(await player.Send("/guildRanking", new() { ["rankType"] = 0 }))["rankings"]!).Count);
            // Rank 1 is ruled out: with a power of 300 he must find somebody above him on each of
            // the days.
            Assert.InRange((int)(await player.Send("/getMyChapterRank"))["myRank"]!["rank"]!, 2, 240);
            Assert.NotEmpty((JsonArray)(await player.Send("/bossRanking", new() { ["type"] = "Boss", ["rankType"] = 0 }))["rankings"]!);
            var ally = (await player.Send("/getBattleUserInfo", new() { ["battleStartType"] = "WithRanker", ["defenseNum"] = 1 }))["battleUserInfo"]!;
            Assert.NotEqual(player.Idx, (int)ally["userIdx"]!);
        }
        // The leader's power may stay level or rise from day 1 to 30 to 100, but not fall.
        Assert.Equal(powers.Order(), powers);
        Assert.Equal(rows, Count(server));
    }

    [Fact]
    public async Task A_seeded_master_takes_in_whoever_asks()
    {
        await using var server = await TestServer.Start(seededPlayers: 40);
        var player = await server.NewPlayer();
        var guild = (await player.Send("/getGuildsForJoin", new() { ["joinType"] = 1 }))["guildInfos"]![0]!;
        Assert.Equal("", await Ask(player, "/requestGuild", new() { ["guildIdx"] = (int)guild["guildIdx"]! }));
        // Membership is checked only after Look has run; calling it here fixes that moment instead
        // of leaving it to time.
        await server.Host.Server.Look();
        var joined = await player.Send("/getGuildInfo");
        Assert.Equal((string)guild["guildName"]!, (string)joined["guildInfo"]!["guildName"]!);
        Assert.Contains((JsonArray)joined["guildMemberInfos"]!, member => (int)member!["userIdx"]! == player.Idx);
    }

    /// <summary>
    /// Packs three table counts into one number: 241 players, 2 scores and 3 chat lines give
    /// 241002003. A change in one table alone always shows, but 1000 more chat lines would cancel
    /// out one score less.
    /// </summary>
    static long Count(TestServer server)
    {
        var rows = 0L;
        server.Database(data => rows = data.Value<long>($"""
            select (select count(*) from player) * 1000000 + (select count(*) from score) * 1000 + (select count(*) from chat_line)
            """));
        return rows;
    }

    /// <summary>
    /// A reply without failReason yields "", which therefore stands for success in the comparisons
    /// above.
    /// </summary>
    static async Task<string> Ask(Player player, string path, JsonObject? body = null) => (string?)(await player.Send(path, body))["failReason"] ?? "";
}
