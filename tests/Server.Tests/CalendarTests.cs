/*
 * Checks what the game server pays, resets and announces as its clock moves through days, weeks
 * and seasons. Each test starts its own server, makes players, sets server.Clock.Time by hand,
 * sends requests and reads the JSON replies. The clock stands at 2026-03-10 15:00:00, a Tuesday,
 * until a test moves it, and the expected dates and day numbers follow from that. Ranking prizes
 * arrive as mails in the reply, and a reply without mails means that nothing was paid.
 */
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;

namespace Orvantis.Server.Tests;

public class CalendarTests
{
    /// <summary>
    /// Six days on from Tuesday the 10th is Monday the 16th: a new week but the same month, whose
    /// flag is then absent rather than false. Both counters stand at 2 and not at 7, because they
    /// count the days that were settled, not those that went by.
    /// </summary>
    [Fact]
    public async Task A_new_day_is_settled_once_and_ages_what_was_bought()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        var first = await player.Send("/checkAttendance");
        Assert.Equal("2026-03-10 15:00:00", (string)first["updateUserInfo"]!["lastAttendanceDate"]!);
        Assert.Equal(22, (int)first["passSeason"]!["season"]!);
        Assert.False((bool)(await player.Send("/checkAttendance"))["success"]!);

        server.Clock.Time = server.Clock.Time.AddDays(6);
        var monday = await player.Send("/checkAttendance");
        Assert.True((bool)monday["isNewWeek"]!);
        Assert.Null(monday["isNewMonth"]);
        var info = (await player.SignIn())["userInfo"]!;
        Assert.Equal((2, 2), ((int)info["attendanceDay"]!, (int)info["sevenDayNum"]!));
    }

    [Fact]
    public async Task A_new_season_has_its_limited_exchanges_again()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        for (var bought = 0; bought < 3; bought++)
            Assert.True(await Exchange());

        // 19 days on is Sunday the 29th, still in the old season, so a fourth purchase is refused.
        // One day later, on Monday the 30th, the same purchase goes through again.
        server.Clock.Time = server.Clock.Time.AddDays(19);
        await player.Send("/checkAttendance");
        Assert.False(await Exchange());
        server.Clock.Time = server.Clock.Time.AddDays(1);
        await player.Send("/checkAttendance");
        Assert.True(await Exchange());

        async Task<bool> Exchange() => (bool)(await player.Send("/buyProduct", new() { ["productId"] = "change_limit1", ["count"] = 1 }))["success"]!;
    }

    /// <summary>
    /// The number names the day that begins, while the prize is for the one that ended: 20260311
    /// pays for the 10th. At 22:30 the chapter ranking has already turned to the new day and the
    /// boss ranking has not; at 23:01 both have.
    /// </summary>
    [Fact]
    public async Task Days_that_end_at_hours_of_their_own_pay_the_right_place_once()
    {
        await using var server = await TestServer.Start();
        var (best, second) = (await server.NewPlayer(), await server.NewPlayer());
        await best.Send("/saveGameData", new() { ["power1"] = 100, ["clearedChapterNum"] = 20300, ["bossTodayDamage"] = 5000 });
        await second.Send("/saveGameData", new() { ["power1"] = 90, ["clearedChapterNum"] = 20200, ["bossTodayDamage"] = 4000 });

        var tomorrow = new JsonObject { ["bossDayNum"] = 20260311, ["chapterDayNum"] = 20260311 };
        server.Clock.Time = new(2026, 3, 10, 22, 30, 0, Moments.Offset);
        Assert.Equal("2위를 축하드립니다!", Message(await second.Send("/calcChapterRank", tomorrow)));
        var early = await best.Send("/calcDayBoss", tomorrow);
        Assert.Equal((false, "2026-03-10 22:30:00"), ((bool)early["success"]!, (string)early["serverTime"]!));

        server.Clock.Time = server.Clock.Time.AddMinutes(31);
        // Settling sets the winner's damage of the day to 0. The runner-up claims afterwards and
        // must still be second, so places have to rest on the scores of the ended day, not on what
        // the players hold now.
        var settled = await best.Send("/calcDayBoss", tomorrow);
        Assert.Equal("1위를 축하드립니다!", Message(settled));
        Assert.Equal(0, (int)settled["updateUserInfo"]!["bossTodayDamage"]!);
        Assert.Null((await best.Send("/calcDayBoss", tomorrow))["mails"]);
        Assert.Equal("2위를 축하드립니다!", Message(await second.Send("/calcDayBoss", tomorrow)));
    }

    [Fact]
    public async Task Behind_the_thousandth_place_each_has_his_own_and_is_paid_for_it()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        var week = Calendar.GuildWeek(server.Clock.Time.ToUnixTimeSeconds());
        // Makes 1100 rivals with power 1 to 1100 and files that power as boss damage. Their
        // defence scores lie between -1 and 0 and rank ahead of a record time of 99.5. The player
        // stands in the same table and is left out by his index, or he would be given scores too.
        server.Database(data => data.Script($"""
            WITH RECURSIVE better (i) AS (SELECT 1 UNION ALL SELECT i + 1 FROM better WHERE i < 1100)
            INSERT INTO player (nickname, cleared_chapter_num, power, created_at, seen_at) SELECT 'better' || i, 20100, i, 0, 0 FROM better;
            INSERT INTO score SELECT 'boss', 20260310, user_idx, power, 0 FROM player WHERE user_idx <> {player.Idx};
            INSERT INTO score SELECT 'defense_3', {week}, user_idx, -1 / power, 0 FROM player WHERE user_idx <> {player.Idx};
            """));
        Assert.Equal(-1, (int)(await player.Send("/getMyChapterRank"))["myRank"]!["rank"]!);
        // Chapter 10200 is behind the rivals' 20100, and damage 0.5 is below the weakest rival's
        // 1. So the place is 1100 + 1 = 1101 in all three rankings below.
        await player.Send("/saveGameData", new() { ["clearedChapterNum"] = 10200, ["bossTodayDamage"] = 0.5 });
        await player.Send("/saveDefenseInfo", new() { ["defenseNum"] = 3, ["recordTime"] = 99.5, ["userInfo"] = "{}", ["power"] = 7, ["moveInfo"] = "" });

        Assert.Equal(1101, (int)(await player.Send("/bossMyRank", new() { ["type"] = "Boss" }))["myRank"]!);
        Assert.Equal(1101, (int)(await player.Send("/defenseMyRank", new() { ["defenseNum"] = 3 }))["myRank"]!);
        Assert.Equal(1101, (int)(await player.Send("/getMyChapterRank"))["myRank"]!["rank"]!);
        var around = (JsonArray)(await player.Send("/chapterRanking", new() { ["rankType"] = 2 }))["rankings"]!;
        Assert.Equal((50, 1101, player.Idx), (around.Count, (int)around[^1]!["rank"]!, (int)around[^1]!["userIdx"]!));

        // What the last seconds of a day bring counts, though the ranking has just been read.
        server.Clock.Time = new(2026, 3, 10, 22, 59, 40, Moments.Offset);
        Assert.Equal(1101, (int)(await player.Send("/bossMyRank", new() { ["type"] = "Boss" }))["myRank"]!);
        // 600.5 beats the rivals with 1 to 600 and leaves the 500 with 601 to 1100 ahead, hence
        // place 501. The save falls at 22:59:40 and the claim at 23:00:05, on either side of the
        // end of the boss day.
        await player.Send("/saveGameData", new() { ["bossTodayDamage"] = 600.5 });
        server.Clock.Time = server.Clock.Time.AddSeconds(25);
        Assert.Equal("501위를 축하드립니다!", Message(await player.Send("/calcDayBoss", new() { ["bossDayNum"] = 20260311 })));

        // Thursday the 12th, when the guild week pays too. The player has no guild, so the first
        // mail of the guild battle call is the one for his defence record.
        server.Clock.Time = new(2026, 3, 12, 0, 26, 0, Moments.Offset);
        foreach (var (path, day) in new[] { ("/calcChapterRank", "chapterDayNum"), ("/calcGuildBattle", "guildBattleDayNum") })
            Assert.Equal("1101위를 축하드립니다!", Message(await player.Send(path, new() { [day] = 20260312 })));
    }

    [Fact]
    public async Task A_clock_that_goes_ahead_and_back_pays_each_day_once_and_shuts_nobody_out()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        await player.Send("/saveGameData", new() { ["clearedChapterNum"] = 10300 });
        var paid = new List<int>();
        // The first visit to the 11th pays. The steps back to the 10th and the later visits to the
        // 11th bring no mails, and the 12th pays again, which leaves 11 and 12.
        foreach (var day in new[] { 11, 10, 11, 10, 11, 12 })
        {
            server.Clock.Time = new(2026, 3, day, 15, 0, 0, Moments.Offset);
            if ((await player.Send("/calcChapterRank", new() { ["chapterDayNum"] = 20260300 + day }))["mails"] is not null)
                paid.Add(day);
            Assert.True((bool)(await player.Send("/chat", new() { ["message"] = "here" }))["success"]!);
            Assert.True(server.Host.Server.Limits.AllowRequest("203.0.113.7"));
            // Strains the request limit and the chat limit and ignores the answers. If either kept
            // a moment of the later day, the chat line or the first request of the next round,
            // with the clock set back, would be refused.
            for (var i = 0; i < 30; i++)
                server.Host.Server.Limits.AllowRequest("203.0.113.7");
            for (var i = 0; i < 10; i++)
                server.Host.Server.Chat.Passes.MaySpeak(player.Idx);
        }
        Assert.Equal([11, 12], paid);
    }

    [Fact]
    public async Task A_clock_that_was_a_month_ahead_keeps_nobody_from_what_is_daily()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        await player.Send("/saveGameData", new() { ["clearedChapterNum"] = 10300 });
        var tuesday = server.Clock.Time;
        foreach (var ahead in new[] { 31, 32 })
            Assert.Equal("", await Evening(ahead));
        // Begun 32 days ahead, so the stored moments lie in the future once the clock is back in
        // March. By the evening of the 15th both must be open to the player again.
        await player.Send("/startLiberation");
        await player.Send("/getBuff", new() { ["type"] = "attack" });

        foreach (var day in new[] { 1, 2, 3, 4, 5 })
            Assert.Equal("", await Evening(day));
        Assert.True((bool)(await player.Send("/completeLiberation", new() { ["unit"] = 0 }))["success"]!);
        Assert.True((bool)(await player.Send("/getBuff", new() { ["type"] = "attack" }))["success"]!);

        // What is refused that evening.
        async Task<string> Evening(int day)
        {
            // Five hours after 15:00 is 20:00, an hour at which the hot time reward is given.
            server.Clock.Time = tuesday.AddDays(day).AddHours(5);
            await player.SignIn();
            var number = Moments.Number(Moments.DayOf(server.Clock.Time.ToUnixTimeSeconds()));
            // Gathers the paths that were refused, so an empty text means that everything went
            // through and a failed assertion names the culprits.
            var refused = "";
            foreach (var (path, body) in new (string, JsonObject)[]
            {
                ("/checkAttendance", []), ("/processVillageReward", []), ("/getHotTimeReward", []),
                ("/checkDateTime", new() { ["dateTimeId"] = "roulette_ad" }), ("/buyProduct", new() { ["productId"] = "roulette_ad" }),
                ("/calcChapterRank", new() { ["chapterDayNum"] = number }), ("/calcGuildBattle", new() { ["guildBattleDayNum"] = number }),
            })
                refused += (bool)(await player.Send(path, body))["success"]! ? "" : path;
            return refused;
        }
    }

    [Fact]
    public async Task The_guild_week_pays_on_thursday()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        await player.Send("/saveGameData", new() { ["dia"] = 5000 });
        await player.Send("/setUpGuild", new() { ["guildName"] = "새벽별" });
        await player.Send("/addGuildDamage", new() { ["damage"] = 1000 });
        await player.Send("/saveDefenseInfo", new() { ["defenseNum"] = 3, ["recordTime"] = 99.5, ["userInfo"] = "{}", ["power"] = 7, ["moveInfo"] = "" });

        // 00:26 on Wednesday is still inside the guild week and brings no mails. The same minute
        // on Thursday pays the guild's damage and the player's defence record in one reply, the
        // guild first.
        server.Clock.Time = new(2026, 3, 11, 0, 26, 0, Moments.Offset);
        Assert.Null((await player.Send("/calcGuildBattle", new() { ["guildBattleDayNum"] = 20260311 }))["mails"]);
        server.Clock.Time = new(2026, 3, 12, 0, 26, 0, Moments.Offset);
        var reply = await player.Send("/calcGuildBattle", new() { ["guildBattleDayNum"] = 20260312 });
        Assert.Equal(["길드 전투 순위 보상", "방어전 순위 보상"], ((JsonArray)reply["mails"]!).Select(mail => (string)mail!["title"]!));
    }

    [Fact]
    public async Task Absence_and_hot_times_are_paid_once()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        server.Clock.Time = server.Clock.Time.AddHours(5);
        Assert.Equal(5 * 3600, (int)(await player.Send("/getOffLineCombatTime"))["elapsedTime"]!);
        Assert.NotNull((await player.Send("/getHotTimeReward"))["mails"]);
        var again = await player.Send("/getHotTimeReward");
        Assert.Equal((false, "2026-03-10 20:00:00"), ((bool)again["success"]!, (string)again["lastGetHotTime"]!));

        // Until the reward is saved, nothing is paid; a save that comes late says when it was.
        var paidAt = Moments.Text(server.Clock.Time.ToUnixTimeSeconds());
        server.Clock.Time = server.Clock.Time.AddHours(1);
        // Asking does not end the absence: it is still counted from 15:00, so at 21:00 it is six
        // hours.
        Assert.Equal(6 * 3600, (int)(await player.Send("/getOffLineCombatTime"))["elapsedTime"]!);
        // The value is a JSON string within a string, quotes included. It says 20:00 while the
        // clock shows 21:00, so one hour stays unpaid.
        await player.Send("/saveGameData", new() { ["savedCombatDateTime"] = $"\"{paidAt}\"" });
        Assert.Equal(3600, (int)(await player.Send("/getOffLineCombatTime"))["elapsedTime"]!);
        // A value that is no such text, here 1, lets the absence end at the moment of the save.
        await player.Send("/saveGameData", new() { ["savedCombatDateTime"] = 1 });
        Assert.Equal(0, (int)(await player.Send("/getOffLineCombatTime"))["elapsedTime"]!);
    }

    [Fact]
    public async Task At_noon_players_hear_which_skill_package_is_on_sale_now()
    {
        await using var server = await TestServer.Start();
        server.Clock.Time = new(2026, 3, 10, 11, 59, 50, Moments.Offset);
        await server.Host.Server.Look();
        var player = await server.NewPlayer();
        using var push = new ClientWebSocket();
        await push.ConnectAsync(new($"{server.Host.Address.Replace("http", "ws")}/door/push?userIdx={player.Idx}&httpToken={player.Token}"), default);
        await push.SendAsync("40/game"u8.ToArray(), WebSocketMessageType.Text, true, default);
        // Socket.IO framing: the first frame opens the connection, the second confirms the
        // namespace. Both must be taken off the line here, or one of them would later be read as
        // the news.
        Assert.Equal(["0", "40/game,"], [await Hear(), await Hear()]);
        // The confirmation may arrive before the server counts the player as present, and a push
        // sent in that gap would miss him.
        while (!server.Host.Server.Push.IsPresent(player.Idx))
            await Task.Delay(10);

        server.Clock.Time = server.Clock.Time.AddSeconds(10);
        await server.Host.Server.Look();
        // Must be read before the sign-in that follows, because a new session ends the open push
        // line.
        var news = await Hear();
        var package = (int)(await player.SignIn())["userInfo"]!["package_skill"]!;
        Assert.Equal($$"""42/game,["changePackage",{"package_skill":{{package}}}]""", news);

        async Task<string> Hear()
        {
            // A push that does not come within five seconds cancels the receive, which throws and
            // fails the test. One receive is taken for one frame, so a frame must fit into 4096
            // bytes.
            using var patience = new CancellationTokenSource(5000);
            var part = new byte[4096];
            return Encoding.UTF8.GetString(part, 0, (await push.ReceiveAsync(part, patience.Token)).Count);
        }
    }

    /// <summary>
    /// Reads the first mail of a reply; without mails it throws, which fails the test.
    /// </summary>
    static string Message(JsonObject reply) => (string)reply["mails"]![0]!["message"]!;
}
