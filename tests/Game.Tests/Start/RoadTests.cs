using Orvantis.Server;

namespace Orvantis.Game.Tests.Start;

/// <summary>From the start of the program to play, as a player walks it: with the real scenes and a real server.</summary>
public sealed class RoadTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("road").FullName;
    readonly ServerHost server;
    Host host = null!;

    public RoadTests() => server = ServerHost.Start(new() { Address = "http://127.0.0.1:0", Database = Path.Combine(folder, "game.db"), SeededPlayers = 0 }).Result;

    public void Dispose()
    {
        host.Dispose();
        server.DisposeAsync().AsTask().Wait();
        Directory.Delete(folder, recursive: true);
    }

    void StartGame(string? language = null)
    {
        host?.Dispose();
        host = new(new() { SaveFolder = Path.Combine(folder, "save"), Device = DateTimeOffset.UtcNow });
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = server.Address;
        ZvCrypto.UseKey(server.PayloadKey);
        if (language is not null)
            Preferences.Set("__language__", language);
        Scene.Load("LoadingScene");
    }

    static bool IsShown(string path) => Scene.Find(path, activeOnly: true) is { InPlay: true };
    static bool CanStart => Initializer.Instance is { buttonStart.Interactable: true };

    void Play()
    {
        host.RunUntil(() => CanStart);
        host.Click("ButtonStart");
        host.RunUntil(() => User.instance is { started: true } && Initializer.Instance.Alive() is null);
    }

    [Fact]
    public void A_new_player_accepts_the_terms_and_plays_as_a_guest_and_is_known_the_next_time()
    {
        StartGame("KO");
        host.RunUntil(() => IsShown("PopupRule/Frame"));
        var rule = Scene.First<PopupRule>()!;
        Assert.False(rule.buttonConfirm!.Interactable);
        host.Click(rule.toggleGame.SceneObject);
        host.Click(rule.togglePrivacy.SceneObject);
        host.Click(rule.buttonConfirm.SceneObject);

        host.RunUntil(() => IsShown("TitleLoginMenu"));
        host.Click(Scene.First<TitleLoginMenu>()!.guestIdLoginButton.SceneObject);
        Play();
        var player = User.instance.userInfo.userId;

        App.Quit();
        host.Run(0.1f);
        Assert.Empty(host.Errors);

        StartGame();
        Play();
        Assert.Equal(player, User.instance.userInfo.userId);
        Assert.Empty(host.Errors);
    }
}
