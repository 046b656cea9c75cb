/*
 * Tests single rules of the player's record without a server: which data is refused or repaired,
 * when timers run out, what a liberation costs, and which stage fits the hero's power. Each test
 * builds its own PlayerScene, sets the record or the server time by hand, calls one rule on User
 * and compares the result. The expected stages, skills and quests rest on the rows that TestTables
 * fills in.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game.Tests;

public class PlayerRulesTests
{
    /// <summary>
    /// The day is fixed because the hot hours depend on the weekday: 10 March 2026 is a Tuesday.
    /// </summary>
    static DateTimeOffset At(string time) => DateTimeOffset.Parse($"2026-03-10T{time}+09:00");

    [Fact]
    public void A_damaged_record_is_refused_whole()
    {
        using var scene = new PlayerScene();
        scene.Record.gold = 5;
        // The valid gold of 9 stands before the broken dia, so a record taken over field by field
        // would show 9 instead of 5.
        Assert.False(scene.User.DeserializeUserInfo(new JsonObject { ["userInfo"] = JsonNode.Parse("""{"gold":9,"dia":"many"}""") }));
        scene.User.SetServerTime("\"soon\"");
        scene.User.SetMails("""[{"mailIdx":""}]""");
        // An update, unlike a whole record, is taken field by field: the unreadable gold is passed
        // over and mileage still becomes 7.
        HttpNetworkManager.instance.OnUpdateUserInfo(JsonNode.Parse("""{"gold":"many","mileage":7}""")!.AsObject());
        Assert.Equal((5, default, null, 7), (scene.Record.gold, scene.User.modServerTime, scene.User.mails, scene.Record.mileage));
    }

    [Fact]
    public void A_login_that_makes_no_sense_leads_back_to_the_title()
    {
        using var scene = new PlayerScene();
        scene.Record.gold = 5;
        var failed = false;
        scene.User.eventStartGameFailed += () => failed = true;
        // InitGame is a routine that needs running time, hence Play before the result is read. The
        // null skill must fail it before the gold of 9 reaches the record.
        scene.User.Run(scene.User.InitGame(new JsonObject { ["userInfo"] = JsonNode.Parse("""{"gold":9,"mySkills":{"Ice":null}}""") }));
        scene.Play(1);
        Assert.Equal((true, 5, false), (failed, scene.Record.gold, scene.User.started));
    }

    [Fact]
    public void An_older_record_gets_its_skill_pages()
    {
        using var scene = new PlayerScene();
        // The old form is one flat list of six slots; it has to become the first of three pages.
        // "Gone" is not in the skill table, so its slot ends up null.
        Assert.True(scene.User.DeserializeUserInfo(new JsonObject
        {
            ["userInfo"] = JsonNode.Parse("""{"myEquippedSkills":["FireBall","Gone",null,null,null,null],"mySkills":{"FireBall":{"count":2,"level":0},"Ice":{"count":2,"level":0}}}"""),
        }));
        Assert.Equal([6, 6, 6], scene.Record.myEquippedSkills.Select(page => page.Count));
        Assert.Equal(["FireBall", null], scene.Record.myEquippedSkills[0].Take(2));
        Assert.Equal((1, 0), (scene.Record.mySkills["FireBall"].level, scene.Record.mySkills["Ice"].count));
    }

    /// <summary>
    /// The wait ends at fixed marks of the clock, not six hours after use: an advertisement seen at
    /// 05:59 is back at 06:00, one seen at 06:00 only at 12:00.
    /// </summary>
    [Theory]
    [InlineData("05:59:00", 60)]
    [InlineData("06:00:00", 6 * 3600)]
    [InlineData("23:59:00", 60)]
    public void Advertisements_come_back_every_six_hours(string used, int seconds)
    {
        using var scene = new PlayerScene();
        scene.User.modServerTime = At(used);
        scene.User.SetLastRewardAdTime(At(used));
        scene.User.SetMyDateTime("roulette_ad", At(used));
        Assert.Equal((seconds, seconds), (scene.User.GetRemainRewardAdTime(), scene.User.GetRemainSeconds("roulette_ad", 0)));
    }

    /// <summary>
    /// The units fit one per full half hour plus one: 21600 / 1800 + 1 = 13. The prices start at 20
    /// and grow by 250 for 12 more units, so 49 units cost 20 + 4 * 250 = 1020.
    /// </summary>
    [Theory]
    [InlineData(3, 0, 720, 1, 20)]
    [InlineData(9, 0, 21600, 13, 270)]
    [InlineData(9, 2, 86400, 49, 1020)]
    public void A_liberation_takes_longer_with_each_level(int level, int kind, float seconds, int units, int price)
    {
        using var scene = new PlayerScene();
        scene.Record.myUpgrades = new() { ["liberation"] = new(level), ["liberationType"] = new(kind) };
        Assert.Equal((seconds, units, price), (scene.User.GetLiberationTime(), scene.User.GetLiberationCompleteNowPriceUnit(),
            scene.User.GetLiberationCompleteNowPrice()));
    }

    [Theory]
    [InlineData("11:59:59", null)]
    [InlineData("12:00:00", "noon")]
    [InlineData("12:59:59", "noon")]
    [InlineData("13:00:00", null)]
    [InlineData("20:30:00", "night")]
    public void Hot_hours_bring_their_buffs(string time, string? buff)
    {
        using var scene = new PlayerScene();
        scene.User.modServerTime = At(time);
        // On a Tuesday, day 2, the first span must take buff246 and the second the set at index 2;
        // "wrong" marks what belongs to other days. The start of a span counts and its end
        // doesn't.
        scene.User.SetHotTimes(
        [
            new()
            {
                type = HotTimeInfo.Type.buff, fromTime = "12:00:00", toTime = "13:00:00", fromTime2 = "20:00", toTime2 = "21:00",
                buff135 = ["wrong"], buff246 = ["noon"],
                buffs2 = [.. Enumerable.Range(0, 7).Select(day => new HashSet<string> { day == 2 ? "night" : "wrong" })],
            },
        ]);
        scene.User.CalcRefillSomethings(1);
        // Single throws on an empty set, so outside the hot hours hotTimeBuffs itself has to be
        // null.
        Assert.Equal(buff, scene.User.hotTimeBuffs?.Single());
    }

    [Fact]
    public void The_hero_goes_as_far_as_his_power_carries()
    {
        using var scene = new PlayerScene();
        scene.Record.clearedChapterNum = 10300;
        scene.Record.power1 = 1600;
        Assert.Equal(10400, scene.User.GetTargetChapterDataWithoutPower()!.chapterNum);
        // Power 1600 covers the needPower of stage 3 (1500) but not of stage 4 (2000), hence
        // 10300. Going by recommendPower it covers only stage 1 (1000), hence 10100.
        Assert.Equal((10300, 10100), (scene.User.GetTargetChapterDataWithPower(false).chapterNum, scene.User.GetTargetChapterDataWithPower(true).chapterNum));
    }
}
