using Orvantis.Server;

namespace Orvantis.Game.Tests.Start;

/// <summary>The way from the start of the program to play, as a player walks it: with the real scenes and a real server.</summary>
sealed class Road : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("road").FullName;
    readonly QuietMorning morning = new();
    ServerHost server = null!;

    readonly int seededPlayers;

    /// <summary>The test itself breaks the server.</summary>
    public bool serverMayFail;

    public Road(int seededPlayers = 0)
    {
        this.seededPlayers = seededPlayers;
        StartServer();
    }

    public Host Host { get; private set; } = null!;
    public static bool CanStart => Initializer.Instance is { buttonStart.Interactable: true };
    public static UserInfo Record => User.instance.userInfo;

    public static bool IsShown(string path) => Scene.Find(path, activeOnly: true) is { InPlay: true };

    /// <summary>The program begins, on a device of that name.</summary>
    public void StartGame(string device = "phone", string language = "EN")
    {
        Host?.Dispose();
        Host = new(Watched.Options with { SaveFolder = Path.Combine(folder, device), Device = morning.GetUtcNow() });
        Join();
        if (!Preferences.Has("__language__"))
            Preferences.Set("__language__", language);
        Scene.Load("LoadingScene");
    }

    /// <summary>As a guest, when the device is new; the guide leads whoever has not played before.</summary>
    public void Play(bool guided = false)
    {
        Host.RunUntil(() => CanStart || IsShown("TitleLoginMenu"), 30);
        if (!CanStart)
            Click(Scene.First<TitleLoginMenu>()!.guestIdLoginButton);
        Start(guided);
    }

    public void Start(bool guided = false)
    {
        Host.RunUntil(() => CanStart, 30);
        if (!guided)
            GuideManager.instance!.guideComponents = [];
        Host.Click("ButtonStart");
        Host.RunUntil(() => User.instance is { started: true } or { startMultiGame: true }, 30);
        UntilInRoom(() => User.instance.started && Initializer.Instance is null);
        if (!guided)
            Battle.Playthrough.LearnToFightByHimself();
    }

    /// <summary>Rooms answer in real time, however fast the game is turned and however slow the machine.</summary>
    void UntilInRoom(Func<bool> holds)
    {
        for (var end = DateTime.UtcNow.AddSeconds(30); !holds(); Thread.Sleep(2))
        {
            Assert.True(DateTime.UtcNow < end, "Nothing came of it. " + string.Join('\n', Host.Errors));
            Host.Run(1 / 60f);
        }
    }

    /// <summary>To the village, where no fight pays while a test counts.</summary>
    public void Rest()
    {
        var level = LevelManager.Instance;
        Host.RunUntil(() => !level.teleporting && PhotonNetworkManager.instance is { _leaveAndJoin: false }, 30);
        level.TeleportByUI(ChapterCsvData.dictList[0][0]);
        UntilInRoom(() => !level.teleporting && !level.banTeleport && level.currentChapterData!.IsChapterVillage());
    }

    public void Click(Control control) => Host.Click(control.SceneObject);

    /// <summary>Answers the notice that ends play, and waits for the title.</summary>
    public void ReturnToTitle()
    {
        Host.RunUntil(() => PopupSimpleConfirm.instance is { InPlay: true });
        Host.Run(0.3f);
        Click(PopupSimpleConfirm.instance!.buttonConfirm!);
        WaitForTitle();
    }

    public void WaitForTitle() => Host.RunUntil(() => Initializer.Instance is not null && (CanStart || IsShown("TitleLoginMenu")), 30);

    public void Quit()
    {
        App.Quit();
        Host.Run(0.1f);
        Assert.Empty(Host.Errors);
    }

    /// <summary>As an operator works, between two runs of the server: straight in the database.</summary>
    public void Operate(Action<Connection> work)
    {
        StopServer();
        using (var connection = new Connection(Path.Combine(folder, "game.db"), readOnly: false))
            work(connection);
        StartServer();
    }

    public void StopServer() => server.DisposeAsync().AsTask().Wait();

    public void StartServer()
    {
        server = ServerHost.Start(new()
        {
            Address = server?.Address ?? "http://127.0.0.1:0",
            Database = Path.Combine(folder, "game.db"),
            Content = Path.Combine(Orvantis.Tables.Repository.Root, "content"),
            SeededPlayers = seededPlayers,
            PayloadKey = server?.PayloadKey ?? "",
        }, morning).Result;
        Join();
    }

    void Join()
    {
        HttpNetworkManager.krHttpServerUrl = HttpNetworkManager.glHttpServerUrl = server.Address;
        ZvCrypto.UseKey(server.PayloadKey);
    }

    public void Dispose()
    {
        Host?.Dispose();
        StopServer();
        var logs = Path.Combine(folder, "logs");
        string[] faults = [.. Directory.EnumerateFiles(logs, "errors-*").SelectMany(File.ReadLines)];
        Directory.Delete(folder, recursive: true);
        if (!serverMayFail)
            Assert.Empty(faults); // names a saved field that the server does not know, too
    }
}
