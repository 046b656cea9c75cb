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

        road.StartGame("first");
        road.Start();
        Assert.Equal(first, Road.Record.userId);
        road.Quit();

        Assert.NotEqual(first, PlayAsGuest("second"));
        Link();
        Host.RunUntil(() => PopupConfirm.instance is { InPlay: true });
        Host.Run(0.3f);
        road.Click(PopupConfirm.instance!.buttonConfirm!);
        Host.Run(1);
        road.Start();
        Assert.Equal(first, Road.Record.userId);

        OpenSettings();
        road.Click(Settings.buttonLogout);
        Host.Run(0.3f);
        road.Click(PopupConfirm.instance!.buttonConfirm!);
        Host.Run(1);
        road.WaitForTitle();
        Assert.True(Road.IsShown("TitleLoginMenu"));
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
        Host.RunUntil(() => restore.InPlay, 30);
        Host.Run(0.3f);
        Assert.StartsWith("D-3", restore.textCompleteDate.Text.Split(' ')[^4]);
        road.Click(restore.buttonConfirm!);
        road.ReturnToTitle();
        road.Start();
        Assert.Equal(first, Road.Record.userId);
        road.Quit();

        var second = PlayAsGuest("second");
        Remove();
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

    void Link()
    {
        OpenSettings();
        road.Click(Settings.buttonLogout);
        Host.Run(0.3f);
        road.Click(Settings.popupIngameLoginMenu.googleIdLoginButton);
        Host.Run(0.3f);
        Host.Type("nova@example.com");
        Host.Press(Key.Tab);
        Host.Type("tuning fork");
        Host.Press(Key.Enter);
        Host.Run(1);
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
        Host.Type(popup.inputField.Hint!.Text);
        road.Click(popup.buttonConfirm);
        road.ReturnToTitle();
    }
}
