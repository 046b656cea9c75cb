/*
 * Checks that what the server tells of other players, guilds and chat can be read into the game's
 * own records. The tests start a real server with sixty seeded players, sign the game in and ask
 * through Online. The local helpers Read and Rows carry the first test: Read asks and converts one
 * field of the answer, and Rows adds a check on each row of a ranking.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game.Tests.Net;

public class OthersTests
{
    /// <summary>Whatever the server tells of other players and guilds must arrive as the record that the screens show.</summary>
    [Fact]
    public void What_others_have_done_reads_as_the_records_of_the_game()
    {
        using var online = new Online(seededPlayers: 60);
        online.SignIn();
        // The player needs a chapter, boss damage and a guild of his own before the rankings are
        // asked for, since some of the questions below are about himself.
        online.User.InvokeEventUpdateUserInfoInt("clearedChapterNum", 10300, true);
        online.User.InvokeEventUpdateUserInfoDouble("bossTodayDamage", 500, true);
        online.User.InvokeEventUpdateUserInfoInt("dia", 5000, true);
        online.Ask("/setUpGuild", new() { ["guildName"] = "새벽별" });

        foreach (var type in new[] { "Boss", "GuildMember" })
            Rows<BossRankingInfo>("/bossRanking", new() { ["type"] = type, ["rankType"] = 1 }, row => row is { damage: > 0, userNickName.Length: > 0 });
        Rows<GuildBattleRankingInfo>("/bossRanking", new() { ["type"] = "Guild", ["rankType"] = 0 },
            row => row is { damage: > 0, humanNum: > 0, guildName.Length: > 0 });
        Rows<DefenseRankingInfo>("/defenseRanking", new() { ["defenseNum"] = 1, ["rankType"] = 1 }, row => row.recordTime > 0);
        Rows<ChapterRankingInfo>("/chapterRanking", new() { ["rankType"] = 2 }, row => row is { chapterNum: >= 10100, equippedCostumes.Length: 8 });
        Rows<GuildRankingInfo>("/guildRanking", new() { ["rankType"] = 0 }, row => row is { level: > 0, masterName.Length: > 0 });
        Assert.Equal(online.User.userInfo.userIdx, Read<ChapterRankingInfo>("/getMyChapterRank", [], "myRank").userIdx);

        // The first ranked player is looked up again by his index, so the ranking and the profile,
        // two separate answers, must agree on name and chapter.
        var other = Read<List<ChapterRankingInfo>>("/chapterRanking", new() { ["rankType"] = 0 }, "rankings")[0];
        var profile = Read<OtherUserInfo>("/getOtherUserInfo", new() { ["otherUserIdx"] = other.userIdx }, "otherUserInfo");
        Assert.Equal((other.userNickName, other.chapterNum), (profile.userNickName, profile.clearedChapterNum));
        Assert.NotEmpty(profile.skills!);
        var guild = Read<List<GuildInfo>>("/getGuildsForJoin", new() { ["joinType"] = 1 }, "guildInfos")[0];
        Assert.Equal(guild.guildName, Read<GuildInfo>("/getOtherGuildInfo", new() { ["otherGuildIdx"] = guild.guildIdx }, "otherGuildInfo").guildName);
        foreach (var start in new[] { "Normal", "WithRanker" })
            Assert.NotEmpty(Read<BattleUserInfo>("/getBattleUserInfo", new() { ["battleStartType"] = start, ["defenseNum"] = 1 }, "battleUserInfo").mySkills);
        // An empty history must still arrive as a collection, because Assert.Empty fails on null.
        Assert.Empty(Read<SummonHistoryInfos>("/getSummonHistory", new() { ["type"] = "today" }, "summonHistoryInfos").skill!);

        void Rows<T>(string path, JSONObject body, Func<T, bool> isWhole)
        {
            var rows = Read<List<T>>(path, body, "rankings");
            // Assert.All passes on an empty list, so emptiness has to be ruled out first.
            Assert.NotEmpty(rows);
            Assert.All(rows, row => Assert.True(isWhole(row), FJson.Serialize(row)));
        }

        T Read<T>(string path, JSONObject body, string field)
        {
            var answer = online.Ask(path, body);
            // A refused action stops here with its path and whole answer in the message, before a
            // missing field could hide the reason.
            Assert.True(answer.GetFieldBool("success"), path + answer.ToJsonString());
            return RecordJson.Read<T>(answer[field]!.ToJsonString())!;
        }
    }

    [Fact]
    public void A_damaged_row_is_missing_from_a_list_and_no_other()
    {
        // Of five entries, the second has an object among its costumes, the third is null and the
        // fourth a bare number. Those three drop out, and ranks 1 and 3 remain in order.
        var reply = (JSONObject)JsonNode.Parse("""{"rankings":[{"rank":1},{"rank":2,"equippedCostumes":[{"a":1}]},null,5,{"rank":3}]}""")!;
        Assert.Equal([1, 3], reply.GetFieldRecords<ChapterRankingInfo>("rankings")!.Select(static row => row.rank));
    }

    [Theory]
    [InlineData("EN", false)]
    [InlineData("KO", true)]
    public void An_empty_world_talks_in_the_players_language(string language, bool inHangul)
    {
        using var online = new Online(seededPlayers: 60);
        online.SignIn();
        JSONObject lines = [];
        ChatDatabase.instance!.Open();
        // The callback replaces lines as a whole, so the wait below ends with the first value that
        // has any entries.
        ChatDatabase.instance.Listen($"chat/dev/{language}/normal", "time", 30, value => lines = value);
        online.Until(() => lines.Count > 0);
        var talk = string.Concat(lines.Select(line => ((JsonObject)line.Value!).GetFieldString("message")));
        // The range runs from the first to the last Hangul syllable of Unicode. One such letter in
        // any message makes the talk Korean, so the English channel must hold none.
        Assert.Equal(inHangul, talk.Any(letter => letter is >= '가' and <= '힣'));
    }
}
