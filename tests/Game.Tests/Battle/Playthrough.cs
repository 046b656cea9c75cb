using Orvantis.Engine;
using Orvantis.Server;

namespace Orvantis.Game.Tests.Battle;

/// <summary>A new guest in the real game on a real server, from the first kill on; without a window an hour takes seconds.</summary>
sealed class Playthrough : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("field").FullName;
    readonly ServerHost server;
    readonly int seed, frameRate;

    public Host Host { get; private set; } = null!;
    public LevelManager Level => LevelManager.Instance;
    public UserInfo Record => User.instance.userInfo;
    public Character Hero => Level.curPlayer!;

    public Playthrough(int frameRate = 60, int seed = 3)
    {
        (this.seed, this.frameRate) = (seed, frameRate);
        var settings = new Settings
        {
            Address = "http://127.0.0.1:0",
            Database = Path.Combine(folder, "game.db"),
            Content = App.FindContent(),
            SeededPlayers = 0,
        };
        server = ServerHost.Start(settings, new DeviceClock()).Result;
        StartProgram(QuietMorning.Start);
        Host.RunUntil(static () => Scene.First<PopupRule>(activeOnly: true) is { InPlay: true });
        Scene.First<PopupRule>()!.SceneObject.Active = false;
        Play();
        LearnToFightByHimself();
    }

    void StartProgram(DateTimeOffset moment)
    {
        Orvantis.Runtime.RandomMT.seed = seed;
        Host = new(new() { SaveFolder = Path.Combine(folder, "save"), Device = moment, Seed = seed, FrameRate = frameRate });
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = server.Address;
        ZvCrypto.UseKey(server.PayloadKey);
        Preferences.Set("__language__", "KO");
        Scene.Load("LoadingScene");
    }

    void Play()
    {
        GuideManager.instance!.guideComponents = [];
        User.instance.LoadGame(false);
        Host.RunUntil(() => User.instance.started && Level.curPlayer is not null && !Level.banTeleport);
    }

    /// <summary>What the guide has a newcomer switch on: his hero fights and goes on alone.</summary>
    internal static void LearnToFightByHimself()
    {
        foreach (var choice in (string[])["_auto_", "_autoNext_"])
            if (!Preferences.Has(choice))
                Preferences.Set(choice, 1);
        BattleHud.instance!.buttonAuto?.RefreshInfo();
        BattleHud.instance!.buttonAutoNext?.RefreshInfo();
    }

    /// <summary>The player quits, and plays again when that time has passed.</summary>
    /// <param name="prepare">Before he signs in: whoever wants to hear what his absence brought.</param>
    public void StayAway(TimeSpan absence, Action? prepare = null)
    {
        GameSaveDataManager.instance.SaveToServerNow();
        Host.Run(3);
        App.Quit();
        Host.Run(0.2f);
        var back = Orvantis.Engine.Clock.Device + absence;
        Host.Dispose();

        StartProgram(back);
        Host.RunUntil(static () => Initializer.Instance is { buttonStart.Interactable: true }, 60);
        prepare?.Invoke();
        Play();
    }

    /// <summary>Until the hero stands on the next map and may move on.</summary>
    public void Travel(Action begin)
    {
        begin();
        Host.RunUntil(() => !Level.teleporting && !Level.banTeleport);
    }

    public void Dispose()
    {
        Host.Dispose();
        server.DisposeAsync().AsTask().Wait();
        Directory.Delete(folder, recursive: true);
    }
}
