/*
 * Follows a player's game through linking, signing out, moving to another device and removal,
 * always by way of the title and settings screens. Road starts and quits the game under a device
 * name, and the same name finds the same saved state again. A test remembers the user id from
 * PlayAsGuest and compares it after each return, which tells whether he got his own game back.
 * Link, SignOut and Remove each open the settings first, so they need a game that is running.
 * SignOut and Remove end at the title, from where the game has to be started anew.
 */
namespace Orvantis.Game.Tests.Start;

public sealed class AccountTests : IDisposable
{
    readonly Road road = new();

    Host Host => road.Host;
    static SettingFrame Settings => SettingFrame.Instance!;

    public void Dispose() => road.Dispose();

    [Fact]
    public void A_linked_game_follows_its_account_to_another_device_in_place_of_a_guests_game()
    {
        var first = PlayAsGuest("first");
        Link();
        Assert.Equal(LoginAccountType.GoogleId, FirebaseManager.instance!.GetLoginAccountType());
        road.Quit();

        // The same device again, without linking anew: the account must bring back the same user.
        road.StartGame("first");
        road.Start();
        Assert.Equal(first, Road.Record.userId);
        road.Quit();

        Assert.NotEqual(first, PlayAsGuest("second"));
        // The account exists by now, so its password is typed once. This device has a guest's game
        // of its own, and the popup asks before the linked one takes its place.
        Link("tuning fork");
        Host.RunUntil(() => PopupConfirm.instance is { InPlay: true });
        Host.Run(0.3f);
        road.Click(PopupConfirm.instance!.buttonConfirm!);
        Host.Run(1);
        road.Start();
        Assert.Equal(first, Road.Record.userId);

        SignOut();
        Assert.True(Road.IsShown("TitleLoginMenu"));
        Assert.Empty(Host.Errors);
    }

    [Fact]
    public void A_slip_in_the_password_costs_nobody_his_game()
    {
        var first = PlayAsGuest("first");
        // The second password differs from the first, so the pair is refused; the last two agree
        // and make the account.
        Link("tuning fork", "tuning frok", "tuning fork", "tuning fork");
        Assert.Equal(LoginAccountType.GoogleId, FirebaseManager.instance!.GetLoginAccountType());
        // Turned off here so that the check after signing in can tell a setting that was kept from
        // the default.
        Settings.toggleFx.On = false;
        PopupSimpleConfirm.instance!.SetOff(false);
        GetOn("main_clearChapter_10200");
        SignOut();

        var menu = Scene.First<TitleLoginMenu>()!;
        road.Click(menu.googleIdLoginButton);
        Type("nova@example.com", "tuning forks");
        Assert.True(menu.InPlay && menu.googleIdLoginButton.Interactable);
        Assert.Equal("Wrong password. Type the one for this game,\nor use another e-mail.", AlertUI.instance!.textAlert!.Text);

        road.Click(menu.googleIdLoginButton);
        // No e-mail is typed this time, so the menu must still hold the one from the failed try.
        Type("", "tuning fork");
        Host.Click("ButtonStart");
        Host.RunUntil(() => User.instance.started, 30);
        Assert.Equal(first, Road.Record.userId);
        var hud = BattleHud.instance!;
        // The default given is 1, so 0 can only come from a stored value.
        Assert.Equal((true, true, 0), (hud.buttonAuto!.IsFullAutoOn(), hud.buttonAutoNext!.IsAutoNextOn(), Preferences.GetInt("__fx__", 1)));
        Assert.Empty(Host.Errors);
    }

    [Fact]
    public void A_key_brings_the_game_to_another_device()
    {
        var first = PlayAsGuest("first");
        OpenSettings();
        road.Click(Settings.buttonAccount);
        Host.Run(0.3f);
        road.Click(Settings.accountFrame.buttonGetNewAuthKey);
        // The text stays empty until the key has been handed out, and it must be read before the
        // game quits.
        Host.RunUntil(() => Settings.accountFrame.textAuthKey.Text.Length > 0);
        var key = Settings.accountFrame.textAuthKey.Text;
        road.Quit();

        road.StartGame("second");
        road.WaitForTitle();
        Host.Click("ButtonLoadGame");
        Host.Run(0.3f);
        var load = Scene.First<LoadGameFrame>()!;
        road.Click(load.inputField);
        Host.Type(key);
        road.Click(load.buttonLoad);
        // Loading a game leads back to the title, and the user of the key is in force from the
        // next start.
        road.ReturnToTitle();
        road.Start();
        Assert.Equal(first, Road.Record.userId);
        Assert.Empty(Host.Errors);
    }

    [Fact]
    public void A_linked_account_can_be_taken_back_from_its_removal_and_a_guest_is_gone_at_once()
    {
        var first = PlayAsGuest("first");
        Link();
        Remove();
        Host.RunUntil(() => Road.CanStart, 30);
        Host.Click("ButtonStart");
        var restore = Initializer.Instance!.popupAccountRestore;
        // An account marked for removal opens this popup at the start instead of the game.
        Host.RunUntil(() => restore.InPlay, 30);
        Host.Run(0.3f);
        // The fourth word from the end holds the days left; only its beginning is compared.
        Assert.StartsWith("D-3", restore.textCompleteDate.Text.Split(' ')[^4]);
        road.Click(restore.buttonConfirm!);
        road.ReturnToTitle();
        road.Start();
        Assert.Equal(first, Road.Record.userId);
        road.Quit();

        var second = PlayAsGuest("second");
        Remove();
        // For a guest no popup comes between: the start goes through and makes a new user.
        road.Play();
        Assert.NotEqual(second, Road.Record.userId);
    }

    string PlayAsGuest(string device)
    {
        road.StartGame(device);
        road.Play();
        return Road.Record.userId!;
    }

    void OpenSettings()
    {
        Settings.SetOn();
        Host.Run(0.3f);
    }

    void Link() => Link("tuning fork", "tuning fork");

    /// <param name="passwords">That of a new account is asked for until it has come twice in a row.</param>
    void Link(params string[] passwords)
    {
        OpenSettings();
        // For a guest this button opens the login menu; for a linked account, as in SignOut, it
        // opens a confirmation.
        road.Click(Settings.buttonLogout);
        Host.Run(0.3f);
        road.Click(Settings.popupIngameLoginMenu.googleIdLoginButton);
        Type("nova@example.com", passwords);
    }

    void Type(string email, params string[] passwords)
    {
        // Gives the form time to open and take the keys. Tab then leads from the e-mail to the
        // password.
        Host.Run(0.3f);
        if (email != "")
        {
            Host.Type(email);
            Host.Press(Key.Tab);
        }
        foreach (var password in passwords)
        {
            Host.Type(password);
            Host.Press(Key.Enter);
            // Time for the answer to one password before the next is typed.
            Host.Run(1);
        }
    }

    void SignOut()
    {
        OpenSettings();
        road.Click(Settings.buttonLogout);
        Host.Run(0.3f);
        road.Click(PopupConfirm.instance!.buttonConfirm!);
        Host.Run(1);
        road.WaitForTitle();
    }

    /// <summary>To that place of the main line, where he has learned what comes before.</summary>
    static void GetOn(string quest)
    {
        // One past the quest, so that it counts as done: with a typeIdx of 4 the player stands at
        // 5.
        User.instance.SetUserInfoInt("mainQuestIdx", QuestCsvData.dict[quest].typeIdx + 1);
        User.instance.SetQuestLevel("main_killMonster", 1);
    }

    /// <summary>The button opens once the phrase is typed.</summary>
    void Remove()
    {
        OpenSettings();
        road.Click(Settings.buttonAccountRemoval);
        Host.Run(0.3f);
        var popup = Settings.popupAccountRemoval;
        Assert.False(popup.buttonConfirm!.Interactable);
        road.Click(popup.inputField);
        // The phrase is read from the hint, so the test doesn't depend on its wording or language.
        Host.Type(popup.inputField.Hint!.Text);
        road.Click(popup.buttonConfirm);
        road.ReturnToTitle();
    }
}
