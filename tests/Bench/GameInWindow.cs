using Orvantis.Engine;
using Orvantis.Game;
using Orvantis.Game.Tests.Battle;
using Orvantis.Server;

namespace Orvantis.Bench;

/// <summary>The game as a new player has it: in a window, with its server inside. It stands at the title.</summary>
sealed class GameInWindow : IDisposable
{
    readonly ServerHost server;

    public GameInWindow(string data)
    {
        Host = new(new() { Window = true, SaveFolder = data });
        server = ServerHost.Start(Settings.Inside(data, App.ContentFolder)).Result;
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = server.Address;
        ZvCrypto.UseKey(server.PayloadKey);
        Preferences.Set("__rule__", 1);
        Preferences.Set("__userId__", "new");
        Scene.Load("LoadingScene");
        Host.RunUntil(static () => Initializer.Instance is { buttonStart.Interactable: true }, 60);
    }

    public Host Host { get; }

    /// <summary>The hero fights alone, and no lesson holds him up.</summary>
    public void EnterField()
    {
        GuideManager.instance!.guideComponents = [];
        Initializer.Instance!.buttonStart.Clicked.Raise();
        Host.RunUntil(static () => Initializer.Instance is null, 60);
        Preferences.Set("_autoNext_", 0);
        Playthrough.LearnToFightByHimself();
    }

    public void Dispose()
    {
        Host.Dispose();
        server.DisposeAsync().AsTask().Wait();
    }
}
