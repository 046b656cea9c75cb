/*
 * Plays the part of one signed-in game client towards a server. SignIn creates the player and
 * stores the index and token from the answer; after that each Send puts them into its body, seals
 * it, posts it and opens the sealed answer. So a player comes from SignIn, not from the
 * constructor alone.
 */
using System.Text;
using System.Text.Json.Nodes;
using Orvantis.Server;

namespace Orvantis.Bench;

/// <summary>Speaks to a server as a game does, request by request.</summary>
sealed class OnlinePlayer(string address, Cipher cipher)
{
    /// <summary>
    /// All players share one client, so its connection limit must leave room for thousands of
    /// requests at once.
    /// </summary>
    static readonly HttpClient Http = new(new SocketsHttpHandler { MaxConnectionsPerServer = 10000 });
    long number = 1000;

    public int Idx { get; private set; }
    public string Token { get; private set; } = "";

    public static async Task<OnlinePlayer> SignIn(string address, string payloadKey)
    {
        var player = new OnlinePlayer(address, new(payloadKey));
        // This first request goes out with index 0 and an empty token, as the answer brings the
        // real ones.
        var info = (await player.Send("/newLogin", new() { ["once"] = Guid.NewGuid().ToString() }))["userInfo"]!;
        (player.Idx, player.Token) = ((int)info["userIdx"]!, (string)info["httpToken"]!);
        return player;
    }

    /// <summary>
    /// Most fields follow from value, so a caller that counts upwards sends a changed record each
    /// time.
    /// </summary>
    public Task Save(int value) => Send("/saveGameData", new()
    {
        ["savedDateTime"] = 1,
        ["gold"] = value * 1.5,
        ["dia"] = value,
        ["mileage"] = value,
        ["cpu"] = value,
        ["power1"] = 5.5e20 + value,
        ["chapterKilledCount"] = value,
        ["upgrade_attack"] = value,
        ["upgrade_life"] = value,
        ["quest_daily_1"] = """{"level":0,"count":7}""",
        ["equipmentSubs1_4"] = """{"count":3,"level":2}""",
        ["materials_12"] = """{"count":30,"level":0}""",
        ["mySkills"] = """{"FireBall":{"count":2,"level":3}}""",
    });

    /// <summary>
    /// Writes three fields into the caller's own body. The number rises atomically, from 1001 on,
    /// so that requests sent side by side don't share one.
    /// </summary>
    public async Task<JsonObject> Send(string path, JsonObject body)
    {
        (body["userIdx"], body["httpToken"], body["requestNo"]) = (Idx, Token, Interlocked.Increment(ref number));
        using var answer = await Http.PostAsync(address + path, new StringContent(cipher.Seal(Encoding.UTF8.GetBytes(body.ToJsonString()))));
        return (JsonObject)JsonNode.Parse(cipher.Open(await answer.Content.ReadAsByteArrayAsync()))!;
    }
}
