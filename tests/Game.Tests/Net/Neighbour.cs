/*
 * Plays a second player without a second game, by speaking to the server directly: encrypted HTTP
 * for actions and a socket line for rooms. The constructor logs in, keeps the index and token,
 * opens the line and says hello. After that Say sends commands, while Hear turns the real game
 * through the until callback and gathers incoming commands in heard.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game.Tests.Net;

/// <summary>Another player on another device, who speaks to the same server frame by frame.</summary>
sealed class Neighbour : IDisposable
{
    static readonly HttpClient Http = new();

    readonly string address;
    readonly Action<Func<bool>> until;
    readonly SocketLine rooms;
    readonly List<JsonArray> heard = [];
    long number = DateTimeOffset.UtcNow.ToUnixTimeMilliseconds() * 1000;

    public int Idx { get; }
    public string Token { get; }

    public Neighbour(Online online, string userId = "", string loginKey = "") : this(online.Server.Address, online.Until, userId, loginKey) { }

    /// <param name="until">Lets the game go on until something has come.</param>
    public Neighbour(string address, Action<Func<bool>> until, string userId = "", string loginKey = "")
    {
        (this.address, this.until) = (address, until);
        // Ask runs here before Idx and Token are set, so the login itself carries index 0 and a
        // null token.
        var info = (JSONObject)Ask("/newLogin",
            new() { ["userId"] = userId, ["loginKey"] = loginKey, ["language"] = "KO", ["once"] = Guid.NewGuid().ToString() })["userInfo"]!;
        (Idx, Token) = ((int)info["userIdx"]!, (string)info["httpToken"]!);
        rooms = new(SocketLine.AddressOf(address, "/door/rooms"));
        Say("hello", Idx, Token);
    }

    public JSONObject Ask(string path, JSONObject body)
    {
        (body["userIdx"], body["httpToken"], body["buildNum"], body["requestNo"]) = (Idx, Token, 1, ++number);
        var answer = Http.PostAsync(address + path, new StringContent(ZvCrypto.Encrypt(body.ToJsonString())!)).Result.Content.ReadAsStringAsync().Result;
        return JsonNode.Parse(ZvCrypto.Decrypt(answer)!)!.AsObject();
    }

    /// <summary>
    /// A frame is a list of commands, so Say("lobby") sends [["lobby"]].
    /// </summary>
    public void Say(params JsonNode?[] command) => rooms.Send(new JsonArray(new JsonArray(command)).ToJsonString());

    /// <summary>The game goes on until this has come.</summary>
    public JsonArray Hear(string kind, Func<JsonArray, bool>? which = null)
    {
        JsonArray? found = null;
        until(() =>
        {
            while (rooms.TryReceive(out var frame))
                heard.AddRange(JsonNode.Parse(frame)!.AsArray().Select(command => command!.AsArray()));
            // The oldest match wins. Commands that do not match stay in heard for a later Hear, so
            // tests may ask for kinds in another order than they came.
            return (found = heard.Find(command => (string)command[0]! == kind && which?.Invoke(command) != false)) is not null;
        });
        heard.Remove(found!);
        return found!;
    }

    /// <summary>
    /// Looks through what an earlier Hear has drained from the line and does not read the line
    /// itself.
    /// </summary>
    public bool HasHeard(string kind) => heard.Exists(command => (string)command[0]! == kind);

    public void Dispose() => rooms.Dispose();
}
