/*
 * Walks whole sessions from the title to play and back, through Road, with a real server behind
 * them. Between sessions a test may quit, stop the server or change its database, and then checks
 * what the next start makes of it. StartGame replaces the host but keeps the device's save folder,
 * so a second start is a return of the same player. Game time moves only while the host runs,
 * whereas the server and rooms answer in real time; hence the waits for a condition.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class RoadTests : IDisposable
{
    readonly Road road = new();

    Host Host => road.Host;

    public void Dispose() => road.Dispose();

    [Fact]
    public void A_new_player_accepts_the_terms_and_plays_as_a_guest_and_is_known_the_next_time()
    {
        road.StartGame(language: "KO");
        Host.RunUntil(() => Road.IsShown("PopupRule/Frame"));
        var rule = Scene.First<PopupRule>()!;
        // Nothing is ticked yet, so the terms cannot be confirmed; both toggles are set before the
        // click.
        Assert.False(rule.buttonConfirm!.Interactable);
        road.Click(rule.toggleGame);
        road.Click(rule.togglePrivacy);
        road.Click(rule.buttonConfirm);
        road.Play();
        var player = Road.Record.userId;
        road.Quit();

        // The same device name leads to the same save folder, which holds the guest's login. The
        // Korean chosen before stays too, as StartGame sets a language only where none is saved.
        road.StartGame();
        road.Start();
        Assert.Equal(player, Road.Record.userId);
        Assert.Empty(Host.Errors);
    }

    [Fact]
    public void Another_language_is_chosen_at_the_title_and_in_the_settings()
    {
        road.StartGame();
        road.WaitForTitle();
        Assert.Equal("Play as guest", Scene.First<TitleLoginMenu>()!.guestIdLoginButtonText.Text);
        Host.Click("ButtonLanguage");
        Choose(Scene.First<LanguageButton>()!.picker, LocalizeCsvData.Type.DE);
        Host.Run(0.5f);
        // The choice loads the title anew, so the menu has to be looked up again.
        road.WaitForTitle();
        Assert.Equal("Als Gast spielen", Scene.First<TitleLoginMenu>()!.guestIdLoginButtonText.Text);

        road.Play();
        Host.Run(20);
        SettingFrame.Instance!.SetOn();
        Host.Run(0.3f);

        // What the window covers is not drawn meanwhile.
        Assert.True(Camera.Main!.IsResting);
        Assert.True(Road.IsShown("CanvasStill"));
        SettingFrame.Instance.SetOff();
        Host.Run(0.3f);
        Assert.False(Camera.Main.IsResting || Road.IsShown("CanvasStill"));
        SettingFrame.Instance.SetOn();
        Host.Run(0.3f);
        road.Click(SettingFrame.Instance.buttonLanguage);
        Host.Run(0.3f);
        var picker = SettingFrame.Instance.popupLanguage;
        road.Click(picker.buttons[(int)LocalizeCsvData.Type.FR]);
        // French was clicked but not confirmed, so the picker must open again on German, the
        // language in force.
        picker.SetOff(); // he thinks better of it
        Host.Run(0.3f);
        road.Click(SettingFrame.Instance.buttonLanguage);
        Assert.Equal(LocalizeCsvData.Type.DE, picker.selectedType);
        Choose(picker, LocalizeCsvData.Type.KO);
        // In the settings the change needs a second confirmation, after which play starts over
        // from the title.
        road.Click(PopupConfirm.instance!.buttonConfirm!);
        Host.RunUntil(() => LocalizeManager.instance!.IsKorean());
        Host.Run(0.5f);
        road.Start();
        Assert.Equal("KO", Preferences.GetText("__language__"));

        // The fight of the first scene has left nothing behind that troubles this one.
        Host.Run(20);
        Assert.Empty(Host.Errors);

        void Choose(PopupLanguage picker, LocalizeCsvData.Type type)
        {
            Host.Run(0.3f);
            road.Click(picker.buttons[(int)type]);
            road.Click(picker.buttonConfirm!);
            Host.Run(0.3f);
        }
    }

    [Fact]
    public void Nothing_keeps_the_scenes_that_were_left()
    {
        road.StartGame();
        // Four rounds, each with 20 seconds of play, so that a scene held only from one round to
        // the next shows as well.
        var left = Enumerable.Range(0, 4).Select(_ => PlayAndLeave()).ToArray();
        road.WaitForTitle();
        Host.Run(5);
        // The first collection finds objects with finalizers, the wait lets those run, and the
        // second frees what they still held.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        GC.Collect();
        Assert.DoesNotContain(left, static scene => scene.IsAlive);

        // Only a weak reference leaves this method, so the test itself does not keep the scene
        // alive.
        WeakReference PlayAndLeave()
        {
            road.Play();
            Host.Run(20);
            var scene = new WeakReference(Scene.Current);
            User.instance.ForceGotoTitle();
            Host.RunUntil(() => scene.Target != Scene.Current);
            return scene;
        }
    }

    [Fact]
    public void Who_stops_in_the_village_begins_there_and_is_paid_for_his_absence_when_he_leaves_it()
    {
        road.StartGame();
        road.Play();
        User.instance.ClearChapter(ChapterCsvData.chapterNumDict[10300]);
        road.Rest();
        road.Quit();
        // Moves the last saved fight back by 3600 seconds, an hour of absence without waiting.
        // Operate stops the server for this, so the change is read at its next start.
        road.Operate(data => data.Run($"update record set value = value - 3600 where field = 'savedCombatDateTime'"));

        road.StartGame();
        road.Start();
        var level = LevelManager.Instance;
        var away = new List<float>();
        // Subscribed after the start, since the user of this session exists only then, and before
        // the hero leaves the village, where payment is due.
        User.instance.EventOffLineReward += (_, seconds, _, _) => away.Add(seconds);
        road.Host.RunUntil(() => !level.banTeleport);
        Assert.Equal((true, 0), (level.currentChapterData!.IsChapterVillage(), away.Count));
        level.TeleportByUI(ChapterCsvData.chapterNumDict[10200]);
        road.Host.RunUntil(() => away.Count > 0);
        // The tolerance of 0.01 hours leaves 36 seconds for the time that the restart itself
        // takes.
        Assert.Equal(1, away[0] / 3600, 0.01f);

        // Who has fought meanwhile was not away, however long the answer to a save takes.
        road.Host.RunUntil(() => !level.banTeleport);
        road.Host.Run(1);
        // Five minutes without a saved fight look like an absence, but he has just fought, so the
        // list must keep its single entry.
        Road.Record.savedCombatDateTime = User.instance.modServerTime.AddMinutes(-5);
        level.TeleportByUI(ChapterCsvData.chapterNumDict[10100]);
        road.Host.RunUntil(() => !level.banTeleport);
        road.Host.Run(1);
        Assert.Single(away);
    }

    [Fact]
    public void Time_away_that_ended_in_the_village_is_paid_alike_wherever_the_hero_goes_next()
    {
        road.StartGame();
        road.Play();
        User.instance.ClearChapter(ChapterCsvData.chapterNumDict[10300]);
        var paid = new List<double>();
        // Each round ages the record by an hour and starts anew, then leaves the village for
        // another kind of place.
        foreach (var place in (string[])["Chapter1_3", "Chapter1_1", "Arcade", "Dungeon", "Defense", "Boss"])
        {
            road.Rest();
            road.Quit();
            road.Operate(data => data.Run($"update record set value = value - 3600 where field = 'savedCombatDateTime'"));
            road.StartGame();
            road.Start();
            // Gold per second is compared, not gold, because the measured absence differs a little
            // from round to round.
            User.instance.EventOffLineReward += (_, seconds, gold, _) => paid.Add(gold / seconds);
            var level = LevelManager.Instance;
            road.Host.RunUntil(() => !level.banTeleport);
            level.TeleportByUI(ChapterCsvData.dict[place], 1);
            // Up to 1000 tries give at least 5 real seconds and 20 seconds of game time. If no
            // payment comes, the loop just ends and the count below fails.
            for (var (before, tries) = (paid.Count, 0); paid.Count == before && tries < 1000; tries++, Thread.Sleep(5))
                road.Host.Run(0.02f); // rooms answer in real time
        }
        Assert.Equal(6, paid.Count);
        Assert.All(paid, gold => Assert.Equal(1, gold / paid[0], 0.001));
    }

    [Fact]
    public void A_stopped_server_is_told_and_waited_for()
    {
        road.StartGame();
        road.Play();
        // The first session only makes the account, so the next start has a login and shows the
        // start button at once.
        road.Quit();
        road.StartGame();
        Host.RunUntil(() => Road.CanStart, 30);
        road.StopServer();
        Host.Click("ButtonStart");
        Host.RunUntil(() => Road.IsShown("NetworkLoading"), 30);

        // The server comes back at its former address, so the waiting game reaches it without
        // another click.
        road.StartServer();
        Host.RunUntil(() => User.instance.started, 30);
        Host.Run(1);
        Assert.False(Road.IsShown("NetworkLoading"));
    }

    [Fact]
    public void A_server_at_fault_leaves_the_account_and_another_try()
    {
        road.StartGame();
        road.Play();
        var player = Road.Record.userId;
        road.Quit();

        road.StartGame();
        Host.RunUntil(() => Road.CanStart, 30);
        // Set before the table goes missing, or Dispose would fail the test over the errors that
        // the server logs.
        road.serverMayFail = true;
        road.Operate(data => data.Run($"alter table session rename to lost"));
        Host.Click("ButtonStart");
        Host.RunUntil(() => Initializer.Instance!.textLogin.Text.StartsWith("Sign-in failed"), 30);
        Host.Run(0.5f);
        // A fault of the server must not bring up the popup that leads to a new account, as a
        // login that no longer fits does.
        Assert.False(PopupConfirm.instance!.InPlay);

        // With the table back, the same session signs in on a second try and must find the same
        // player.
        road.Operate(data => data.Run($"alter table lost rename to session"));
        road.Start();
        Assert.Equal(player, Road.Record.userId);
    }

    [Fact]
    public void A_login_that_no_longer_fits_leaves_a_way_to_begin_anew()
    {
        road.StartGame();
        road.Play();
        var lost = Road.Record.userId;
        road.Quit();

        road.StartGame();
        // Comes after StartGame, so that it overwrites the key of this device, and before the
        // click that sends it.
        Secrets.Set("__loginKey__", "wrong");
        Host.RunUntil(() => Road.CanStart, 30);
        Host.Click("ButtonStart");
        Host.RunUntil(() => PopupConfirm.instance is { InPlay: true }, 30);
        // The start button stays usable behind the question; only the confirmation below gives up
        // the old login.
        Assert.True(Road.CanStart);
        Host.Run(0.3f);
        road.Click(PopupConfirm.instance!.buttonConfirm!);
        Host.Run(0.3f);

        road.Play();
        // A different id shows that a new account was made and the lost one was not reopened.
        Assert.NotEqual(lost, Road.Record.userId);
    }
}
