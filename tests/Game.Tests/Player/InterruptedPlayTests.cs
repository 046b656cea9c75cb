/*
 * Checks that nothing is lost or paid twice when play breaks off: by a kill, a lost request, a
 * refusing disk, a missing folder or a shifted clock. A test starts a PlayWorld at a chosen
 * moment, plays some seconds, causes the break, and usually starts again later to compare the
 * record. The seconds played before a break matter, as they decide what has been saved by then.
 * Several tests change the static httpServerUrl to put a lossy or dead connection between game and
 * server.
 */
using Orvantis.Game.Tests.Net;

namespace Orvantis.Game.Tests;

public class InterruptedPlayTests
{
    /// <summary>
    /// Given in the server's offset, so that days change at the server's midnight, twelve hours
    /// later.
    /// </summary>
    static readonly DateTimeOffset Noon = new(2026, 3, 9, 12, 0, 0, ServerTime.Offset);

    [Fact]
    public void Each_hour_away_is_paid_once_whenever_the_game_dies()
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        world.User.ClearChapter(ChapterCsvData.chapterNumDict[10300]);
        world.Play(1);
        world.Quit();

        // It dies before it hears the answer: the hour stays owed.
        world.Start(Noon.AddHours(1));
        // Asked synchronously and followed by the kill without a frame between, so the server has
        // had the question but the game never pays. The next return must therefore find two hours,
        // from noon to 14:00.
        HttpNetworkManager.instance.ReqInfoSync("/getOffLineCombatTime");
        world.Kill();

        // It dies before the reward is saved: that one must not come again.
        var gold = ComeBack(world, Noon.AddHours(2), hoursAway: 2);
        // ComeBack returns as soon as the reward is announced, so this kill falls before any
        // further frame could save it.
        world.Kill();
        // From 14:00 to 15:00 is one hour. Three would mean that the two hours already announced
        // were owed again.
        ComeBack(world, Noon.AddHours(3), hoursAway: 1);
        Assert.True(world.Record.gold > gold);
        world.Quit();
    }

    [Fact]
    public void Time_away_is_paid_for_where_he_stopped_and_from_the_village_for_his_best_stage()
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        world.User.ClearChapter(ChapterCsvData.chapterNumDict[10300]);
        // He stops in chapter 100, which is not what he is paid for: the payment goes by the
        // cleared stage 10300, while after the return he stands in 10100.
        world.User.SetUserInfoInt("currentChapterNum", 100);
        world.Play(1);
        world.Quit();

        var paid = new List<int>();
        // The listener goes in through Start's callback, so a reward announced before Start
        // returns is not missed.
        world.Start(Noon.AddHours(1), () => world.User.EventOffLineReward += (stage, _, _, _) => paid.Add(stage.chapterNum));
        world.Play(5);
        Assert.Equal((10100, 10300), (world.Record.currentChapterNum, Assert.Single(paid)));
        world.Quit();

        // From the field he is paid for where he stopped, though he has gone on before the server answers.
        paid.Clear();
        world.Start(Noon.AddHours(2), () => world.User.EventOffLineReward += (stage, _, _, _) => paid.Add(stage.chapterNum));
        // Moved before the first frame is played, so the answer finds him in 10300. Payment for
        // 10100 shows that the place where he stopped counts, not the present one.
        LevelManager.Instance.SetChapterDataAndBackground(ChapterCsvData.chapterNumDict[10300]);
        world.Play(5);
        Assert.Equal(10100, Assert.Single(paid));
        world.Quit();
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void An_hour_in_which_the_device_slept_is_paid_like_any_other(int savesLostBefore)
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        // From here on requests pass through the road, which drops as many as RequestsToLose says
        // and hands on the rest.
        using var road = new LossyRoad(HttpNetworkManager.httpServerUrl!);
        HttpNetworkManager.httpServerUrl = road.Address;
        world.User.ClearChapter(ChapterCsvData.chapterNumDict[10300]);
        world.Play(20);
        var away = new List<float>();
        world.User.EventOffLineReward += (_, seconds, _, _) => away.Add(seconds);

        // The connection goes before the device does.
        road.RequestsToLose = savesLostBefore;
        world.User.SetUserInfoInt("mileage", 5);
        GameSaveDataManager.instance.SaveToServerNow();
        world.Play(1);

        // The sleep is played without waiting: the device falls an hour behind the server, and
        // diffTime tells the game the same difference in seconds.
        world.DeviceAhead = TimeSpan.FromHours(-1);
        world.User.diffTime = -3600;
        GameSaveDataManager.instance.SaveToServerNow();
        world.Play(20);
        // Exactly one payment, within 0.01 of an hour, which is 36 seconds. The seconds played
        // around the sleep fit into that.
        Assert.Equal(1, Assert.Single(away) / 3600, 0.01f);
        world.Quit();
    }

    [Fact]
    public void A_day_that_begins_too_early_on_the_device_is_counted_when_it_begins()
    {
        using var world = new PlayWorld();
        // This is 23:59:40 on the 9th, so midnight falls within the play that follows.
        world.Start(Noon.AddHours(12).AddSeconds(-20));
        world.Play(5);
        Assert.Equal(1, world.Record.attendanceDay);

        // The device stands at 23:59:45, which now puts the server at 23:57:45. After 30 seconds
        // the device is past midnight, but the server is at 23:58:15 and the day must not count
        // yet. Another 115 seconds bring the server to 00:00:10 on the 10th, and only then does
        // attendance rise to 2.
        world.DeviceAhead = TimeSpan.FromMinutes(2);
        world.Play(30);
        Assert.Equal((1, 9), (world.Record.attendanceDay, world.User.modServerTime.Day));
        world.Play(115);
        Assert.Equal((2, 10), (world.Record.attendanceDay, world.Record.lastAttendanceClientDate.Day));
        world.Quit();
    }

    [Fact]
    public void A_new_season_begins_though_its_first_answer_is_lost()
    {
        using var world = new PlayWorld();
        var lastDay = new DateTimeOffset(2026, 3, 29, 12, 0, 0, ServerTime.Offset);
        world.Start(lastDay);
        world.Play(1);
        // Coins that a new season must clear, so the reset can be seen as 30 turning to 0.
        world.User.SetUserInfoInt("missionCoin", 30);
        world.Quit();

        world.Start(lastDay.AddDays(1));
        // The server is asked on the 30th, but the game is killed before it takes in the answer:
        // its record still says the 29th.
        HttpNetworkManager.instance.ReqInfoSync("/checkAttendance");
        Assert.Equal(29, world.Record.lastAttendanceDate.Day);
        world.Kill();

        // The server has already been asked on this day, so the reset may not hang on that first
        // answer alone.
        world.Start(lastDay.AddDays(1).AddSeconds(30));
        world.Play(1);
        Assert.Equal((30, 0), (world.Record.lastAttendanceDate.Day, world.Record.missionCoin));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_present_that_was_taken_does_not_come_back_with_a_late_mailbox(bool gameDies)
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        // Changing the name brings the mail with the present that the test claims.
        HttpNetworkManager.instance.ReqInfoChangeNick(new() { ["newNickName"] = "Nova" });
        world.Play(0.5f);
        var (gems, present) = (world.Record.allDia, world.User.mails!.Find(mail => mail.title == "이름 등록 보상")!);

        // The server reads the mailbox before it hears that the present is taken.
        HttpNetworkManager.instance.ReqInfo("/getMails");
        MailFrame.Claim(present);
        // Without the kill the late mailbox arrives in the running game. With it, the claim has to
        // survive into the next start.
        if (gameDies)
        {
            world.Kill();
            world.Start(Noon.AddSeconds(30));
        }
        world.Play(1);
        // Exactly 300 more: no gain would mean a lost present, 600 one paid twice.
        Assert.Equal(gems + 300, world.Record.allDia);
        Assert.DoesNotContain(world.User.mails!, mail => mail.mailIdx == present.mailIdx);
    }

    [Fact]
    public void A_present_that_cant_be_given_brings_none_before_it_back()
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        HttpNetworkManager.instance.ReqInfoChangeNick(new() { ["newNickName"] = "Nova" });
        world.Play(0.5f);
        var (gems, present) = (world.Record.allDia, world.User.mails!.Find(mail => mail.title == "이름 등록 보상")!);
        // No table knows this id, so claiming it throws. It stands behind the good present in the
        // same call, which has been paid by then.
        var unknown = new MailInfo { mailIdx = long.MaxValue, rewards = [new() { type = QELReward.Type.costume, id = "of a newer game" }] };
        Assert.Throws<KeyNotFoundException>(() => MailFrame.Claim(present, unknown));
        world.Play(1);
        // The mailbox is fetched anew, because the server too must know that the first present is
        // gone, although the claim ended in an exception.
        HttpNetworkManager.instance.ReqInfo("/getMails");
        world.Play(1);
        Assert.Equal(gems + 300, world.Record.allDia);
        Assert.DoesNotContain(world.User.mails!, mail => mail.mailIdx == present.mailIdx);
    }

    /// <summary>The second line was claimed before the main line grew, and is not paid once more.</summary>
    [Theory, InlineData(53, 52, false, 53), InlineData(436, 159, true, 442)]
    public void An_unsaved_place_in_the_main_quests_does_not_take_the_player_back(int saved, int unsaved, bool isOlder, int now)
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        world.User.SetUserInfoInt("mainQuestIdx", saved);
        world.Play(20);
        // The first place had 20 seconds to be saved; this lower one gets a tenth of a second
        // before the kill. The mileage changes with it, to show that unsaved changes do come back
        // while the quest does not fall: 53 stays 53, not 52.
        world.User.SetUserInfoInt("mainQuestIdx", unsaved);
        world.User.SetUserInfoInt("mileage", 5);
        world.Play(0.1f);
        world.Kill();
        if (isOlder)
            world.ForgetSessions();

        world.Start(Noon.AddSeconds(30));
        Assert.Equal((now, 5), (world.Record.mainQuestIdx, world.Record.mileage));
    }

    [Fact]
    public void A_disk_that_takes_nothing_does_not_stop_the_game()
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        world.Play(1);
        // A folder with the very name of the file makes each attempt to write that file fail.
        Directory.CreateDirectory(Path.Combine(App.SaveFolder, $"unsaved_{world.Record.userIdx}.json"));
        world.User.SetUserInfoInt("mileage", 5);
        GameSaveDataManager.instance.SaveToServerNow();
        world.Play(1);
        Assert.False(HttpNetworkManager.instance.isFinishedNetwork);
    }

    [Fact]
    public void What_a_disk_refused_lies_there_as_soon_as_it_has_room()
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        world.Play(20);
        // With no server to reach, the disk is the only place left for the changes.
        HttpNetworkManager.httpServerUrl = LossyRoad.Nowhere;
        var full = Directory.CreateDirectory(Path.Combine(App.SaveFolder, $"unsaved_{world.Record.userIdx}.json"));
        world.User.SetUserInfoInt("mileage", 5);
        world.Play(0.1f);
        full.Delete();
        // This change causes another write once the name is free. It has to carry the refused
        // mileage as well, or only the 30 coins would be there after the kill.
        world.User.SetUserInfoInt("missionCoin", 30);
        world.Play(0.1f);
        world.Kill();

        world.Start(Noon.AddMinutes(1));
        Assert.Equal((5, 30), (world.Record.mileage, world.Record.missionCoin));
    }

    [Fact]
    public void What_a_maintenance_has_refused_is_there_after_it()
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        world.Play(20);
        world.User.SetUserInfoInt("mileage", 5);
        // The refusal holds for this block only, and the save falls into it. The mileage must then
        // outlive the kill without the server having taken it.
        using (new OneAnswer { Answer = new() { ["success"] = false, ["failReason"] = "maintenance" } })
        {
            GameSaveDataManager.instance.SaveToServerNow();
            world.Play(1);
        }
        world.Kill();

        world.Start(Noon.AddMinutes(10));
        Assert.Equal(5, world.Record.mileage);
    }

    /// <summary>For seconds or minutes, and also when a save was on its way at that moment.</summary>
    [Theory]
    [InlineData(false, 10)]
    [InlineData(true, 200)]
    public void A_folder_that_was_out_of_reach_takes_nobody_back(bool isSaveOnItsWay, float secondsAway)
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        world.Play(20);
        using var road = new LossyRoad(HttpNetworkManager.httpServerUrl!);
        HttpNetworkManager.httpServerUrl = road.Address;
        if (isSaveOnItsWay)
        {
            // The dropped request carries mileage 1, so a save is still unanswered when the folder
            // disappears.
            road.RequestsToLose = 1;
            world.User.SetUserInfoInt("mileage", 1);
            GameSaveDataManager.instance.SaveToServerNow();
        }
        world.User.SetUserInfoInt("mileage", 2);
        world.Play(0.1f);

        // The folder goes away holding mileage 2, and 3 is set while it is gone. When it comes
        // back it still holds the old 2, which must not win over 3.
        world.TakeFolderAway();
        world.Play(10);
        world.User.SetUserInfoInt("mileage", 3);
        world.Play(secondsAway);
        world.Kill();
        world.GiveFolderBack();
        world.Start(Noon.AddMinutes(10));
        Assert.Equal(3, world.Record.mileage);
    }

    [Fact]
    public void Who_quits_while_the_folder_is_out_of_reach_is_not_taken_back()
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        world.Play(20);
        world.User.SetUserInfoInt("mileage", 1);
        GameSaveDataManager.instance.SaveToServerNow();

        // The connection breaks for a moment, and the second save never arrives.
        var server = HttpNetworkManager.httpServerUrl;
        // Mileage 1 was sent, 2 meets a dead address, and 3 is set only after the folder is gone.
        // So neither the earlier save nor the folder can supply the 3.
        HttpNetworkManager.httpServerUrl = LossyRoad.Nowhere;
        world.User.SetUserInfoInt("mileage", 2);
        GameSaveDataManager.instance.SaveToServerNow();
        world.Play(1);
        HttpNetworkManager.httpServerUrl = server;

        world.TakeFolderAway();
        world.User.SetUserInfoInt("mileage", 3);
        // The kill follows without a frame between, so the game's own quitting must bring the 3 to
        // the server.
        App.Quit();
        world.Kill();
        world.GiveFolderBack();
        world.Start(Noon.AddMinutes(10));
        Assert.Equal(3, world.Record.mileage);
    }

    [Fact]
    public void Back_to_a_copy_of_the_database_nothing_comes_on_top_that_was_won_later()
    {
        using var world = new PlayWorld();
        world.Start(Noon);
        world.User.SetUserInfoInt("mileage", 10);
        world.Play(20);
        world.Kill();
        // The copy holds mileage 10, before anything that follows.
        world.RestartServer(database => File.Copy(database, database + ".copy"));

        world.Start(Noon.AddMinutes(1));
        world.User.SetUserInfoInt("mileage", 20);
        world.Play(20);
        // Played for a tenth of a second only, so this lies on the device as an unsaved change
        // when the older database returns. Laid on top of it, it would give 5 guild coins where 0
        // is right.
        world.User.SetUserInfoInt("guildCoin", 5);
        world.Play(0.1f);
        world.Kill();
        world.RestartServer(database => File.Copy(database + ".copy", database, overwrite: true));

        world.Start(Noon.AddMinutes(2));
        Assert.Equal((10, 0), (world.Record.mileage, world.Record.guildCoin));
    }

    static double ComeBack(PlayWorld world, DateTimeOffset moment, int hoursAway)
    {
        // Whoever hears that play begins may ask for a save.
        world.Start(moment, () => User.instance.eventStartGame += () => GameSaveDataManager.instance.SaveToServerNow());
        var away = new List<float>();
        world.User.EventOffLineReward += (_, seconds, _, _) => away.Add(seconds);
        // Steps of 0.02 seconds, at most about five in all, and stopping in the frame that brings
        // the reward, so the caller can kill the game right then. If none comes, Assert.Single
        // fails.
        for (var waited = 0f; waited < 5 && away.Count == 0; waited += 0.02f)
            world.Play(0.02f);
        Assert.Equal(hoursAway, Assert.Single(away) / 3600, 0.01f);
        return world.Record.gold;
    }
}
