using Orvantis.Server;

namespace Orvantis.Game.Tests.Net;

/// <summary>The game's own connection in a run without a window, and a real server on this machine.</summary>
sealed class Online : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("online").FullName;
    readonly QuietMorning morning = new();

    public Host Host { get; private set; }
    public ServerHost Server { get; private set; }
    public HttpNetworkManager Http => HttpNetworkManager.instance;
    public User User => User.instance;

    readonly int seededPlayers;

    /// <param name="seededPlayers">With them come the guilds, rankings and rewards of the real world.</param>
    public Online(int seededPlayers = 0)
    {
        this.seededPlayers = seededPlayers;
        Server = Start();
        Host = null!;
        StartGame();
    }

    /// <summary>As by the button of the window.</summary>
    public void Quit()
    {
        App.Quit();
        Host.Run(0.1f);
    }

    /// <summary>The program begins anew, with what it left on the disk.</summary>
    public void StartGame()
    {
        Host?.Dispose();
        Host = new(new() { SaveFolder = Path.Combine(folder, "save"), Device = morning.GetUtcNow() });
        EnterScene();
    }

    public ServerHost Start(string address = "http://127.0.0.1:0")
    {
        var server = ServerHost.Start(new()
        {
            Address = address,
            Database = Path.Combine(folder, "game.db"),
            SeededPlayers = seededPlayers,
            Content = seededPlayers > 0 ? Path.Combine(Tables.Repository.Root, "content") : "",
            PayloadKey = Server?.PayloadKey ?? "",
        }, morning).Result;
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = server.Address;
        ZvCrypto.UseKey(server.PayloadKey);
        return server;
    }

    void EnterScene()
    {
        var managers = new SceneObject("Managers");
        managers.Add(new User());
        managers.Add(new GameSaveDataManager());
        managers.Add(new HttpNetworkManager());
        managers.Add(new SocketIOManager());
        managers.Add(new PhotonNetworkManager());
        managers.Add(new ChatDatabase());
        Scene.Current.Add(managers);
    }

    /// <summary>From the tap on start to play.</summary>
    public void SignIn()
    {
        User.LoadGame(false);
        Host.RunUntil(() => User.started);
    }

    /// <summary>Turns the game beside the real time in which open lines live.</summary>
    public void Until(Func<bool> holds)
    {
        for (var end = DateTime.UtcNow.AddSeconds(10); !holds(); Thread.Sleep(2))
        {
            Assert.True(DateTime.UtcNow < end, "Nothing came of it. " + string.Join('\n', Host.Errors));
            Host.Run(1 / 60f);
        }
    }

    /// <summary>The answer of one action.</summary>
    public JSONObject Ask(string path, JSONObject? body = null)
    {
        JSONObject? answer = null;
        Http.ReqInfo(path, body)!.Then(reply => answer = reply).Done();
        Host.RunUntil(() => answer is not null);
        return answer!;
    }

    /// <summary>As an operator works: straight in the database.</summary>
    public void Database(Action<Connection> work)
    {
        using var connection = new Connection(Path.Combine(folder, "game.db"), readOnly: false);
        work(connection);
    }

    /// <summary>The server goes away; another one takes over its database and its address.</summary>
    public void RestartServer(Action meanwhile)
    {
        var address = Server.Address;
        Server.DisposeAsync().AsTask().Wait();
        meanwhile();
        Server = Start(address);
    }

    public void Dispose()
    {
        Host.Dispose();
        Server.DisposeAsync().AsTask().Wait();
        Directory.Delete(folder, recursive: true);
    }
}
