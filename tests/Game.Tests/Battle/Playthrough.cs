using Orvantis.Engine;
using Orvantis.Server;

namespace Orvantis.Game.Tests.Battle;

/// <summary>A new guest in the real game on a real server, from the first kill on; without a window an hour takes seconds.</summary>
sealed class Playthrough : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("field").FullName;
    readonly ServerHost server;

    public Host Host { get; }
    public LevelManager Level => LevelManager.Instance;
    public UserInfo Record => User.instance.userInfo;
    public Character Hero => Level.curPlayer!;

    public Playthrough(int frameRate = 60)
    {
        server = ServerHost.Start(new() { Address = "http://127.0.0.1:0", Database = Path.Combine(folder, "game.db"), Content = "", SeededPlayers = 0 }, new DeviceClock()).Result;
        Orvantis.Runtime.RandomMT.seed = 3;
        Host = new(new() { SaveFolder = Path.Combine(folder, "save"), Device = QuietMorning.Start, Seed = 3, FrameRate = frameRate });
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = server.Address;
        ZvCrypto.UseKey(server.PayloadKey);
        Preferences.Set("__language__", "KO");
        Scene.Load("LoadingScene");
        Host.RunUntil(static () => Scene.First<PopupRule>(activeOnly: true) is { InPlay: true });
        Scene.First<PopupRule>()!.SceneObject.Active = false;
        GuideManager.instance!.guideComponents = [];
        User.instance.LoadGame(false);
        Host.RunUntil(() => User.instance.started && Level.curPlayer is not null && !Level.banTeleport);
        LearnToFightByHimself();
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
