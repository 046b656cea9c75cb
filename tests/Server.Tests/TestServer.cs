using System.Text;
using System.Text.Json.Nodes;

namespace Orvantis.Server.Tests;

/// <summary>A clock that a test turns by hand.</summary>
sealed class HandClock(DateTimeOffset start) : TimeProvider
{
    public DateTimeOffset Time { get; set; } = start;
    public override DateTimeOffset GetUtcNow() => Time;
}

/// <summary>A real server on a free port with a database of its own.</summary>
sealed class TestServer : IAsyncDisposable
{
    public readonly string Folder = Directory.CreateTempSubdirectory("server").FullName;

    /// <summary>A Tuesday afternoon in Korea.</summary>
    public readonly HandClock Clock = new(new(2026, 3, 10, 15, 0, 0, Moments.Offset));
    public ServerHost Host { get; private set; } = null!;

    public static readonly string Content = FindContent();

    /// <param name="tables">Instead of the game's own: name and lines.</param>
    public static async Task<TestServer> Start(int seededPlayers = 0, params (string Name, string[] Lines)[] tables)
    {
        var server = new TestServer();
        var content = Path.Combine(server.Folder, "content", "Tables");
        Directory.CreateDirectory(content);
        foreach (var (name, lines) in tables)
            File.WriteAllLines(Path.Combine(content, $"Orvantis - {name}.csv"), lines);
        server.Host = await ServerHost.Start(server.Settings(seededPlayers) with { Content = tables.Length == 0 ? Content : Path.GetDirectoryName(content)! },
            server.Clock);
        return server;
    }

    public Settings Settings(int seededPlayers = 0) =>
        Orvantis.Server.Settings.Inside(Folder, Content) with { SeededPlayers = seededPlayers, ServerId = "dev" };

    public async Task<Player> NewPlayer()
    {
        var player = new Player(Host.Address, Host.PayloadKey);
        await player.SignIn();
        return player;
    }

    public void Database(Action<Connection> work)
    {
        using var connection = new Connection(Settings().Database, readOnly: false);
        work(connection);
    }

    static string FindContent()
    {
        var folder = AppContext.BaseDirectory;
        while (!Directory.Exists(Path.Combine(folder, "content", "World")))
            folder = Path.GetDirectoryName(folder) ?? throw new DirectoryNotFoundException("content");
        return Path.Combine(folder, "content");
    }

    public async ValueTask DisposeAsync()
    {
        await Host.DisposeAsync();
        Directory.Delete(Folder, recursive: true);
    }
}

/// <summary>A player who speaks to the server as a client does, request by request.</summary>
sealed class Player(string address, string key, string seenFrom = "")
{
    static readonly HttpClient Http = new();
    readonly Cipher cipher = new(key);

    public int Idx { get; private set; }
    public string Token { get; set; } = "";
    public string UserId { get; private set; } = "";
    public string LoginKey { get; private set; } = "";
    public long Number { get; set; } = 1000;
    public JsonObject Info { get; private set; } = [];

    /// <summary>The server is somewhere else now.</summary>
    public void Move(string newAddress) => address = newAddress;

    public async Task<JsonObject> SignIn()
    {
        var answer = await Send("/newLogin", new() { ["userId"] = UserId, ["loginKey"] = LoginKey, ["language"] = "KO", ["once"] = Guid.NewGuid().ToString() });
        Info = (JsonObject)answer["userInfo"]!;
        (Idx, Token, UserId, LoginKey) = ((int)Info["userIdx"]!, (string)Info["httpToken"]!, (string)Info["userId"]!, (string)Info["loginKey"]!);
        return answer;
    }

    public Task<JsonObject> Send(string path, JsonObject? body = null) => Send(path, body, ++Number);

    public async Task<JsonObject> Send(string path, JsonObject? body, long number)
    {
        body = (JsonObject?)body?.DeepClone() ?? [];
        (body["userIdx"], body["httpToken"], body["buildNum"], body["requestNo"]) = (Idx, Token, 1, number);
        var answer = await Post(path, cipher.Seal(Encoding.UTF8.GetBytes(body.ToJsonString())));
        return (JsonObject)JsonNode.Parse(cipher.Open(Encoding.ASCII.GetBytes(answer)))!;
    }

    public async Task<string> Post(string path, string text)
    {
        using var content = new StringContent(text);
        content.Headers.Add("X-Forwarded-For", seenFrom);
        using var answer = await Http.PostAsync(address + path, content);
        answer.EnsureSuccessStatusCode();
        return await answer.Content.ReadAsStringAsync();
    }
}
