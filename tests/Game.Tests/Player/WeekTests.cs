/*
 * Runs whole weeks against the real server and checks that rewards, costs and attendance come out
 * right despite crashes and wrong clocks. The long test keeps its own book of three currencies:
 * Give, Spend, ClaimKills and the absence handler in Begin enter what they cause, and CheckBook
 * compares it with the record. Each day goes through Begin, some play, and Quit or Kill. At the
 * end the device's record is compared with the one the server gives back.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game.Tests;

public class WeekTests
{
    /// <summary>What the device changes and the server keeps.</summary>
    static readonly string[] Shared =
    [
        "dia", "cashDia", "gold", "powerCoin", "arcadeTicket", "vrTicket", "dungeonTicket", "defenseTicket", "bossTicket", "guildBattleTicket",
        "myQuests", "mySkills", "myUpgrades", "equipmentSubs1", "myEquippedSkills", "equippedEquipmentSubIdx1", "mainQuestIdx",
        "clearedChapterNum", "attendanceDay", "sevenDayNum", "calledTitleKey", "summonLevelSkill", "summonExpSkill",
    ];

    static readonly DateTimeOffset Monday = new(2026, 3, 9, 10, 0, 0, ServerTime.Offset);

    /// <summary>Every reward and cost, as it was given.</summary>
    readonly Dictionary<string, double> book = [];

    [Fact]
    public void After_a_clock_that_was_a_month_ahead_each_evening_is_a_new_day()
    {
        using var world = new PlayWorld();
        var days = new List<int>();
        // The second start lies 31 days ahead and the third is back on day 1. Attendance must
        // still rise by one each time, neither stopping until the month has passed nor starting
        // over.
        foreach (var evening in new[] { 0, 31, 1, 2, 3, 4, 5 })
        {
            world.Start(Monday.AddDays(evening));
            world.User.AddQuestCount(QuestCsvData.Mission.killMonster, 7, null);
            world.Play(20);
            days.Add(world.Record.attendanceDay);
            world.Quit();
        }
        Assert.Equal([1, 2, 3, 4, 5, 6, 7], days);
    }

    [Fact]
    public void After_a_week_of_play_and_crashes_all_books_agree()
    {
        using var world = new PlayWorld();

        // A new guest plays a little and closes the game.
        Begin(world, Monday, isNew: true);
        Give(world, QELReward.Type.dia, 500);
        Give(world, QELReward.Type.gold, 1000);
        ClaimKills(world, 2);
        world.User.ClearChapter(ChapterCsvData.chapterNumDict[10300]);
        world.User.AddUpgrade("attack", 3);
        world.Play(3);
        world.Quit();

        // The night is paid, the daily quest is new, and the program dies before anything is sent.
        Begin(world, Monday.AddDays(1));
        ClaimKills(world, 1);
        world.User.PickEquipment(EquipmentCsvData.dict["phone1"], 2);
        world.User.EquipEquipment(EquipmentCsvData.dict["phone1"]);
        world.Play(0.05f);
        world.Kill();

        // It dies again with a save on its way, whose answer nobody hears.
        Begin(world, Monday.AddDays(2));
        // Nothing of the day before was sent, so the two phones and the equipped index can only
        // come from what the device kept.
        Assert.Equal((2, 1), (world.User.GetEquipmentInfo(EquipmentCsvData.dict["phone1"])!.count, world.Record.equippedEquipmentSubIdx1));
        Spend(world, 120);
        world.User.PickSkill(SkillCsvData.dict["Ice"], 5, "소환");
        world.User.AddSummonExp(SummonPanel.Type.skill, 30);
        GameSaveDataManager.instance.SaveToServerNow();
        world.Kill();

        // The device's clock is hours ahead, and midnight comes during play.
        world.DeviceAhead = TimeSpan.FromHours(5);
        // 10:00 plus 14 hours less 20 seconds is 23:59:40 by the server, and 04:59:40 of the next
        // day on the device.
        Begin(world, Monday.AddDays(3).AddHours(14).AddSeconds(-20));
        ClaimKills(world, 3);
        world.Play(60);
        // Midnight has put the daily quest back from level 3 to 0 and added the fifth attendance,
        // after one for each of the four days begun so far.
        Assert.Equal((0, 5), (world.User.GetQuestLevel("kill"), world.Record.attendanceDay));
        world.Quit();
        world.DeviceAhead = TimeSpan.Zero;

        // A fault stops the game; what was done until then goes along.
        Begin(world, Monday.AddDays(5));
        Give(world, QELReward.Type.powerCoin, 7);
        HttpNetworkManager.instance.SetNeedRestart("test", "", "");
        world.Kill();

        // Sunday: the books are compared.
        Begin(world, Monday.AddDays(6));
        ClaimKills(world, 2);
        world.Play(10);
        // Record leads through the running User, so it is held before Quit ends the game; it is
        // written out only afterwards, with whatever quitting changed.
        var kept = world.Record;
        world.Quit();
        var device = Shared.ToDictionary(key => key, key => JsonNode.Parse(RecordJson.Write(kept))![key]?.ToJsonString());

        world.ForgetUnsaved();
        // Only Begin books absence rewards, so none may be paid here. Forty seconds after Sunday's
        // start, the absence is shorter than the 60 seconds that Begin expects at least.
        world.Start(Monday.AddDays(6).AddSeconds(40));
        var server = JsonNode.Parse(RecordJson.Write(world.Record))!;
        // The key is part of both sides, so that a failure names the field.
        Assert.All(Shared, key => Assert.Equal((key, device[key]), (key, server[key]?.ToJsonString())));
        CheckBook(world);
    }

    /// <summary>
    /// Starts the game, plays two seconds and checks the book. Since each start makes a new User,
    /// the absence handler has to be attached again every time, before those two seconds in which
    /// the reward is expected.
    /// </summary>
    void Begin(PlayWorld world, DateTimeOffset moment, bool isNew = false)
    {
        world.Start(moment);
        if (isNew)
        {
            // Adding both getters spares the test from knowing which number type holds a currency.
            // What a new guest is given at the start becomes the opening balance.
            foreach (var currency in (string[])["gold", "dia", "powerCoin"])
                book[currency] = world.Record.GetDoubleValue(currency) + world.Record.GetIntValue(currency);
        }

        var absences = 0;
        world.User.EventOffLineReward += (_, seconds, gold, finds) =>
        {
            // A paid absence lasts at least a minute and is capped at 12 hours, even when a whole
            // day or two lie between the games.
            Assert.InRange(seconds, 60, 12 * 3600);
            book["gold"] += gold;
            book["dia"] += finds?.Where(find => find.type == QELReward.Type.dia).Sum(find => find.amount) ?? 0;
            absences++;
        };
        world.Play(2);
        // Exactly one reward for each return, also after a crash; a new guest has not been away.
        Assert.Equal(isNew ? 0 : 1, absences);
        // Attendance follows the server's date: on the evening with the fast clock the device is
        // already in the next day.
        Assert.Equal(moment.Date, world.Record.lastAttendanceClientDate.Date);
        CheckBook(world);
    }

    void CheckBook(PlayWorld world) =>
        Assert.All(book, entry => Assert.Equal(
            (entry.Key, entry.Value), (entry.Key, world.Record.GetDoubleValue(entry.Key) + world.Record.GetIntValue(entry.Key))));

    /// <summary>
    /// The name of the type must be a currency that Begin has entered, as adding to an unknown key
    /// throws.
    /// </summary>
    void Give(PlayWorld world, QELReward.Type type, int amount)
    {
        world.User.GetReward(new(type, amount), "퀘스트", null, "완료");
        book[type.ToString()] += amount;
    }

    void Spend(PlayWorld world, int gems)
    {
        world.Record.SubtractDia(gems, "상점", "", "");
        book["dia"] -= gems;
    }

    /// <summary>
    /// Expects the quest at level 0, so it works once per game day, and for three levels at most.
    /// For two levels it adds 20 kills, claims twice and books 2 * 100 gold.
    /// </summary>
    void ClaimKills(PlayWorld world, int levels)
    {
        world.User.AddQuestCount(QuestCsvData.Mission.killMonster, levels * 10, null);
        for (var level = 1; level <= levels; level++)
        {
            world.User.GetQuestReward("kill");
            Assert.Equal(level, world.User.GetQuestLevel("kill"));
        }
        book["gold"] += levels * QuestCsvData.dict["kill"].reward.amount;
    }
}
