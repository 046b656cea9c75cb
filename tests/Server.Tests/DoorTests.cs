/*
 * Checks the ways into the server: sessions and rights, sealed requests, open sockets, connection
 * limits, the payload key, notices, and the settings by which operators shut players out. Most
 * tests start a TestServer and talk to it through Player, which seals requests and opens replies,
 * or through raw sockets where the damage has to lie below that. Operator changes are written
 * straight into the database, and Host.Server.Look then makes the server take up changed settings.
 */
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;

namespace Orvantis.Server.Tests;

public class DoorTests
{
    [Fact]
    public async Task Only_a_sign_in_is_open_to_everybody()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        // A player who has not signed in and so has no session. Each action not open to everybody
        // must turn him away before it looks at the body.
        var stranger = new Player(server.Host.Address, server.Host.PayloadKey);
        foreach (var (path, action) in GameAction.FindAll())
            if (action.Rules.Who != Who.All)
                Assert.Equal("duplicateConnect", (string?)(await stranger.Send(path))["failReason"]);

        var old = player.Token;
        // The second sign-in makes the first token worthless. The swap puts the old one into use
        // and keeps the new one in old, from where it is put back after the refusal.
        await player.SignIn();
        (player.Token, old) = (old, player.Token);
        Assert.Equal("duplicateConnect", (string?)(await player.Send("/saveGameData", new() { ["dia"] = 5 }))["failReason"]);
        player.Token = old;
        // With a valid session the refusal is about rights, not about the session, hence the
        // different text.
        Assert.Equal("권한이 없습니다.", (string?)(await player.Send("/cheatResources", new() { ["type"] = "dia" }))["failReason"]);
        Assert.Equal("로그인 정보가 올바르지 않습니다.", (string?)(await stranger.Send("/newLogin",
            new() { ["userId"] = player.UserId, ["loginKey"] = "guess" }))["failReason"]);
    }

    [Theory]
    [InlineData("rooms", """[["hello",{0},"{1}"]]""")]
    [InlineData("chat", """["hello",{0},"{1}"]""")]
    [InlineData("push", "40/game")]
    public async Task An_open_line_needs_the_running_session_and_ends_with_it(string door, string hello)
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        // Signing in replaces player.Token, so the first one is kept to show that it opens nothing
        // later.
        var old = player.Token;
        using (var wrong = await Open("wrong"))
            Assert.True(await Ends(wrong));

        using var line = await Open(player.Token);
        // Reading starts before the new sign-in and must still be waiting after 100 milliseconds,
        // which shows that it is the sign-in that closes the line and not the door itself.
        var ends = Ends(line);
        await Task.Delay(100);
        Assert.False(ends.IsCompleted);
        await player.SignIn();
        Assert.True(await ends);
        using var late = await Open(old);
        Assert.True(await Ends(late));

        async Task<ClientWebSocket> Open(string token)
        {
            var socket = new ClientWebSocket();
            // The push door gets the token from the query alone, as its hello has no place for
            // one; the other two hellos repeat it.
            await socket.ConnectAsync(new($"{server.Host.Address.Replace("http", "ws")}/door/{door}?userIdx={player.Idx}&httpToken={token}"), default);
            var text = hello.Replace("{0}", player.Idx.ToString()).Replace("{1}", token);
            await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, default);
            return socket;
        }
    }

    static async Task<bool> Ends(ClientWebSocket socket)
    {
        // Frames other than a close are passed over. There is no false result: a line that stays
        // open runs into the timeout and throws.
        using var patience = new CancellationTokenSource(5000);
        var part = new byte[65536];
        while (true)
            if ((await socket.ReceiveAsync(part.AsMemory(), patience.Token)).MessageType == WebSocketMessageType.Close)
                return true;
    }

    [Fact]
    public async Task Damaged_requests_change_nothing_and_stop_nothing()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        var cipher = new Cipher(server.Host.PayloadKey);
        // A hundred nested objects, beyond the 64 levels that System.Text.Json reads by default.
        var deep = string.Concat(Enumerable.Repeat("{\"a\":", 100)) + "1" + new string('}', 100);
        // From broken wrapping to broken content: no text, no base 64, too long, sealed but not an
        // object, cut off, too deep, a name given twice, half a surrogate pair, and sealed with a
        // foreign key. The answer is sealed with the server's key in each case, or Open could not
        // read it.
        foreach (var text in new[] { "", "null", "not base 64!", "AAAA", new string('A', 2_000_000), Seal("[1]"), Seal("{"), Seal(deep),
            Seal("{\"a\":1,\"a\":2}"), Seal("{\"a\":\"\\ud83d\"}"), new Cipher(Cipher.NewKey()).Seal("{}"u8.ToArray()) })
            Assert.Equal("badRequest", (string?)JsonNode.Parse(cipher.Open(Encoding.ASCII.GetBytes(await player.Post("/newLogin", text)))!)!["failReason"]);

        // The three paths left out would end or replace the session or the account on which the
        // remaining calls depend. What counts is that a readable reply comes, whether it grants or
        // refuses.
        foreach (var path in GameAction.FindAll().Keys.Where(path => path is not ("/logout" or "/newLogin" or "/removeAccount")))
            Assert.NotNull(await player.Send(path, new()
            {
                ["guildIdx"] = "x",
                ["productId"] = new JsonArray(),
                ["mails"] = 3,
                ["data"] = "{}",
                ["array"] = null,
                ["type"] = -1,
                ["message"] = new JsonObject(),
                ["defenseNum"] = 1e300,
                ["recordTime"] = "soon",
                ["dia"] = 1e99,
                ["gold"] = "much",
                ["quest_"] = "{}",
                ["upgrade_attack"] = 0.5,
                ["count"] = -5,
            }));
        Assert.True((bool)(await player.Send("/checkUpdate"))["success"]!);

        // A fault is told in the language of the player.
        await player.Send("/changeLanguage", new() { ["language"] = "EN" });
        // Without its table the request fails inside the server, which must come back as an
        // ordinary refusal in English.
        server.Database(data => data.Run($"alter table mail rename to lost"));
        Assert.Equal("Please try again in a moment.", (string?)(await player.Send("/getMails"))["failReason"]);

        string Seal(string text) => cipher.Seal(Encoding.UTF8.GetBytes(text));
    }

    [Fact]
    public async Task News_come_in_the_readers_language_or_else_in_english()
    {
        await using var server = await TestServer.Start(seededPlayers: 12);
        server.Database(data => data.Run($"""
            insert into notice (kind, title_kr, title_en, from_at, until_at)
            values ('pop', '점검', 'Repairs', 0, {server.Clock.Time.AddDays(1).ToUnixTimeSeconds()})
            """));
        var player = await server.NewPlayer();
        // The operator's notice has no Japanese or German title, so those readers get the English
        // one. The server's own welcome is translated, and the translation travels in the title_en
        // field whatever the language.
        foreach (var (language, welcome) in new[]
            { ("EN", "Welcome beyond the rift!"), ("JA", "裂け目の向こうへようこそ！"), ("DE", "Willkommen jenseits des Risses!") })
        {
            await player.Send("/changeLanguage", new() { ["language"] = language });
            var news = (await player.Send("/checkEventAndNotice"))["popNotices"]!.AsArray();
            Assert.Equal([("점검", "Repairs"), ("균열 너머에 오신 것을 환영합니다!", welcome)],
                news.Select(static notice => ((string)notice!["title_kr"]!, (string)notice["title_en"]!)));
            var message = (string)news[1]!["message_en"]!;
            Assert.Equal((2, language == "EN"), (message.Count(static letter => letter == '\n'), message.StartsWith("Your hero")));
        }
    }

    [Fact]
    public async Task Who_knocks_at_random_leaves_nothing_on_the_disk()
    {
        await using var server = await TestServer.Start();
        using var stranger = new HttpClient();
        await stranger.GetAsync($"{server.Host.Address}/{new string('x', 7900)}");
        using var broken = new TcpClient("127.0.0.1", new Uri(server.Host.Address).Port);
        // ZZ is no hexadecimal chunk size, so the body breaks while it is being read. Waiting for
        // one byte of the answer makes sure the server has dealt with it.
        await broken.GetStream().WriteAsync("POST /chat HTTP/1.1\r\nHost: a\r\nTransfer-Encoding: chunked\r\n\r\nZZ\r\n"u8.ToArray());
        await broken.GetStream().ReadExactlyAsync(new byte[1]);
        await server.NewPlayer();

        var logs = Path.Combine(server.Folder, "server", "logs");
        // The log is written some time after the reply, so this waits for the line of the sign-in.
        // The long path alone has 7900 letters, so a total of at most 200 shows that it was not
        // logged.
        while (Text() is var text && !text.Contains("/newLogin"))
            await Task.Delay(50);
        Assert.InRange(Text().Length, 1, 200);

        string Text() => string.Concat(Directory.GetFiles(logs).Select(File.ReadAllText));
    }

    [Fact]
    public void No_address_takes_the_places_of_all_others()
    {
        var connections = new Connections(null!, most: 600, behindProxy: false);
        // One address gets 400 of the 600 places, and the next finds the 200 that are left, since
        // nobody leaves in between. Behind a proxy the callers share one address, so there it may
        // take all 600.
        Assert.Equal(400, Let(500, "203.0.113.7"));
        Assert.Equal(200, Let(300, "127.0.0.1"));
        Assert.Equal(600, Let(700, "203.0.113.7", new(null!, most: 600, behindProxy: true)));

        int Let(int count, string address, Connections? into = null) =>
            Enumerable.Range(0, count).Count(_ => (into ?? connections).Enter(IPAddress.Parse(address)));
    }

    [Fact]
    public void An_empty_key_file_is_filled_with_a_key_that_stays()
    {
        var folder = Directory.CreateTempSubdirectory("key").FullName;
        var database = Path.Combine(folder, "game.db");
        File.WriteAllText(PayloadKeyFile.Beside(database), "");
        var key = PayloadKeyFile.ReadOrMake(database);
        // The second call must read the same key back, which shows that the first one wrote it
        // into the empty file.
        Assert.Equal((24, key), (key.Length, PayloadKeyFile.ReadOrMake(database)));
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task Clients_hear_of_the_pages_that_the_operator_names()
    {
        await using var server = await TestServer.Start();
        var content = Directory.CreateDirectory(Path.Combine(server.Folder, "other", "content")).FullName;
        // The second host gets its own content folder and database. It also has its own payload
        // key, so the player below is made with that one.
        var settings = server.Settings() with { Content = content, Database = Path.Combine(content, "game.db") };
        var file = Path.Combine(Directory.CreateDirectory(Path.Combine(content, "World")).FullName, "Pages.csv");
        File.WriteAllText(file, "name,address\nmarketAppUrl,https://example.org/new\nfacebookUrl,example.org");
        await using var other = await ServerHost.Start(settings);
        var player = new Player(other.Address, other.PayloadKey);
        var config = (await player.SignIn())["remoteConfig"]!;
        Assert.Equal(("https://example.org/new", null), ((string?)config["marketAppUrl"], (string?)config["facebookUrl"])); // the second is no address
    }

    [Fact]
    public async Task Operators_close_the_doors()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        var page = """{"marketAppUrl":"https://example.org"}""";
        server.Database(data => data.Run($"insert into setting values ('minimumBuild', '2'), ('remoteConfig', {page})"));
        await server.Host.Server.Look();
        var old = await player.Send("/checkUpdate");
        Assert.Equal(("needUpdate", "https://example.org"), ((string?)old["failReason"], (string?)old["marketAppUrl"]));

        server.Database(data => data.Run($"""insert into setting values ('maintenance', {"""{"title_kr":"점검","toDate":"2026-03-10 16:00:00"}"""})"""));
        // The minimum build is still set, so this also shows that maintenance is told before the
        // need to update.
        await server.Host.Server.Look();
        var refused = await player.Send("/checkUpdate");
        Assert.Equal(("maintenance", "점검"), ((string?)refused["failReason"], (string?)refused["message"]!["title_kr"]));

        // 17:00 is past the toDate of 16:00, so the maintenance ends by itself though its setting
        // is still there.
        server.Clock.Time = server.Clock.Time.AddHours(2);
        server.Database(data => data.Run($"delete from setting where key = 'minimumBuild'"));
        // A blocked_until of 0 does not count as long past but as a block in force. It stops the
        // sign-in, while /checkUpdate still answers.
        server.Database(data => data.Run($"update account set blocked_until = 0, block_message = 'enough' where user_idx = {player.Idx}"));
        await server.Host.Server.Look();
        Assert.True((bool)(await player.Send("/checkUpdate"))["success"]!);
        var blocked = await player.Send("/newLogin", new() { ["userId"] = player.UserId, ["loginKey"] = player.LoginKey });
        Assert.Equal(("gameBlock", "enough"), ((string?)blocked["failReason"], (string?)blocked["message"]));
    }

    [Fact]
    public async Task A_moment_that_an_operator_mistypes_keeps_nobody_out()
    {
        await using var server = await TestServer.Start();
        // Taken as seconds, these moments lie far outside the years that DateTimeOffset can hold,
        // so turning them into a date without a check would throw.
        foreach (var kind in new[] { "pop", "ticker" })
            server.Database(data => data.Run($"insert into notice (kind, from_at, until_at) values ({kind}, {-1_800_000_000_000}, {1_800_000_000_000})"));
        // SQLite answers the misspelt modifier with null, so the toDate is there but empty. That
        // must not close the server.
        server.Database(data => data.Run($"insert into setting values ('maintenance', json_object('toDate', datetime('now', '+60 minuts')))"));
        await server.Host.Server.Look();
        var player = await server.NewPlayer();
        Assert.True((bool)(await player.Send("/checkEventAndNotice"))["success"]!);

        // Without a toDate at all the maintenance has no end, and a year later the door is still
        // shut.
        server.Database(data => data.Run($"insert or replace into setting values ('maintenance', json_object('title_en', 'Closed for good.'))"));
        await server.Host.Server.Look();
        server.Clock.Time = server.Clock.Time.AddYears(1);
        Assert.Equal("maintenance", (string?)(await player.Send("/newLogin"))["failReason"]);
    }
}
