using System.Text.RegularExpressions;
using Orvantis.Server;

namespace Orvantis.Game.Tests;

/// <summary>A player on his device, and the real server; the test turns both clocks.</summary>
sealed class PlayWorld : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("play").FullName;
    ServerHost server;
    Host? host;

    public PlayWorld() => server = StartServer();

    /// <summary>How far the device's clock is ahead of the server's.</summary>
    public TimeSpan DeviceAhead { get; set; }

    public User User => User.instance;
    public UserInfo Record => User.userInfo;

    ServerHost StartServer() =>
        ServerHost.Start(Settings.Inside(folder, FindContent()) with { SeededPlayers = 0 }, new DeviceClock(() => DeviceAhead)).GetAwaiter().GetResult();

    /// <param name="meanwhile">Gets the file of the database.</param>
    public void RestartServer(Action<string> meanwhile)
    {
        EndServer();
        meanwhile(Path.Combine(folder, "server", "game.db"));
        server = StartServer();
    }

    void EndServer() => server.DisposeAsync().AsTask().GetAwaiter().GetResult();

    /// <summary>Starts the game at a moment of server time, and signs in.</summary>
    public void Start(DateTimeOffset moment, Action? prepare = null)
    {
        host = new Host(new HostOptions { SaveFolder = Path.Combine(folder, "phone"), Device = moment + DeviceAhead, Seed = 7 });
        TestTables.Fill();
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = HttpNetworkManager.httpServerUrl = server.Address;
        ZvCrypto.UseKey(server.PayloadKey);
        Scene.Current.Add(new SceneObject("Player") { Components = { new HttpNetworkManager(), new GameSaveDataManager(), new LevelManager(), new User() } });
        prepare?.Invoke();
        User.LoadGame(false);
        host.RunUntil(() => User.started, 20);
    }

    public void Play(float seconds) => host!.Run(seconds);

    /// <summary>The player closes the game.</summary>
    public void Quit()
    {
        App.Quit();
        Play(0.1f);
        Assert.Empty(host!.Errors);
        End();
    }

    /// <summary>The program is gone from one moment to the next: nothing more is sent.</summary>
    public void Kill()
    {
        HttpNetworkManager.instance.isFinishedNetwork = true;

        // What is on its way arrives, and nobody hears the answer.
        Thread.Sleep(100);
        End();
    }

    /// <summary>The data lay on a stick that was pulled out, or on a drive that can't be reached.</summary>
    public void TakeFolderAway() => Directory.Move(Path.Combine(folder, "phone"), Path.Combine(folder, "away"));

    public void GiveFolderBack()
    {
        var phone = new DirectoryInfo(Path.Combine(folder, "phone"));
        if (phone.Exists)
            phone.Delete(recursive: true);
        Directory.Move(Path.Combine(folder, "away"), phone.FullName);
    }

    /// <summary>From now on the server alone knows.</summary>
    public void ForgetUnsaved()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(folder, "phone"), "unsaved*"))
            File.Delete(file);
    }

    /// <summary>The journal as it was written before it named them.</summary>
    public void ForgetSessions()
    {
        var journal = Directory.GetFiles(Path.Combine(folder, "phone"), "unsaved*").Single();
        File.WriteAllText(journal, Regex.Replace(File.ReadAllText(journal), "\"sessions\":\"[^\"]*\",", ""));
    }

    void End()
    {
        host?.Dispose();
        host = null;
    }

    public void Dispose()
    {
        End();
        EndServer();
        Directory.Delete(folder, recursive: true);
    }

    static string FindContent()
    {
        var place = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(place, "content", "World")))
            place = Path.GetDirectoryName(place) ?? throw new DirectoryNotFoundException("content");
        return Path.Combine(place, "content");
    }
}
