/*
 * Checks the chat line: who may listen, which frames a listener gets, and how written text is
 * cleaned and stored. The tests over a socket call Open, which connects and says hello, then Say
 * to send a frame and Hear to take the next one. Frames are read strictly in turn, so a test must
 * take off the answer to its listen before it waits for news. Two tests leave the socket out and
 * work on ChatLines and the database directly.
 */
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;

namespace Orvantis.Server.Tests;

public class ChatDoorTests
{
    [Fact]
    public async Task Who_is_expelled_hears_the_guild_no_more()
    {
        await using var server = await TestServer.Start();
        var (master, member) = (await server.NewPlayer(), await server.NewPlayer());
        var guild = await Found(master);
        await member.Send("/joinGuild", new() { ["guildIdx"] = guild });

        using var line = await Open(server, member);
        await Say(line, $"""["listen",1,"chat/dev/guild/{guild}","time",30]""");
        Assert.Equal(1, (int)(await Hear(line))[1]!);

        await master.Send("/kickOutGuildMember", new() { ["otherUserIdx"] = member.Idx });
        // The line itself stays open after the expulsion. Frames come in order, so if the answer
        // to request 2 is the next one, no guild news was sent in between, and the test needs no
        // waiting time to prove it.
        await Say(line, """["listen",2,"chat/dev/KO/normal","time",30]""");
        Assert.Equal(2, (int)(await Hear(line))[1]!);
    }

    [Fact]
    public async Task News_for_every_language_reach_the_guild_whole_but_bring_no_strange_tags()
    {
        await using var server = await TestServer.Start();
        var master = await server.NewPlayer();
        var channel = $"chat/dev/guild/{await Found(master)}";
        using var line = await Open(server, master);
        await Say(line, $"""["listen",1,"{channel}","time",1]""");
        await Hear(line);

        // The colour tag is one that may stay. The size tag in the format and the bold tag inside
        // the argument must both be gone from what the listeners get, while the JSON around them
        // stays readable.
        var news = new JsonObject { ["type"] = "guild", ["format"] = "<color=#3EA8FF>{0}</color>님<size=900>", ["args"] = new JsonArray("Nova<b>") };
        var said = new JsonObject { ["userNickName"] = "", ["message"] = "<localize>-" + news.ToJsonString() };
        await Say(line, new JsonArray("push", channel, said).ToJsonString());
        var message = (string)(await Hear(line))[2]!.AsObject().Single().Value!["message"]!;
        Assert.StartsWith("<localize>-", message);
        var told = JsonNode.Parse(message["<localize>-".Length..])!;
        Assert.Equal(("<color=#3EA8FF>{0}</color>님", "Nova"), ((string)told["format"]!, (string)told["args"]![0]!));
    }

    [Fact]
    public async Task Who_keeps_what_he_has_hears_each_line_once_and_in_order()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        using var line = await Open(server, player);
        // With the fifth element the client says that it keeps what it has: later frames are
        // headed "more" and bring new lines instead of the whole list.
        await Say(line, """["listen",1,"chat/dev/KO/normal","time",30,"more"]""");
        Assert.Equal("""["value",1,{}]""", (await Hear(line)).ToJsonString());

        var channel = ChatPaths.Find("chat/dev/KO/normal", "dev")!;
        var game = server.Host.Server;
        var said = Enumerable.Range(0, 25).Select(static i => $"line {i}").ToList();
        foreach (var text in said)
            game.Change("chat", data => ChatLines.Add(data, game, channel, player.Idx, text, false, 1), () => game.Chat.Tell(channel.Name));
        var heard = new List<string>();
        // One frame may carry several lines, so they are gathered until 25 are there. A line heard
        // twice would fill the count too early and show as a difference; a lost one runs into the
        // timeout of Hear.
        while (heard.Count < said.Count)
        {
            var news = await Hear(line);
            Assert.Equal("more", (string?)news[0]);
            heard.AddRange(news[2]!.AsObject().Select(static more => (string)more.Value!["message"]!));
        }
        Assert.Equal(said, heard);
    }

    [Fact]
    public async Task A_line_that_comes_once_more_is_not_written_again_and_costs_the_next_one_nothing()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        using var line = await Open(server, player);
        await Say(line, """["listen",1,"chat/dev/KO/normal","time",30]""");
        await Hear(line);

        await player.Send("/chat", new() { ["chatType"] = 1, ["message"] = "first" });
        await Push("first");
        await Hear(line);
        // Two /chat calls stand against three pushes. The repeated "first" must neither be stored
        // again nor use up the leave meant for "second", or the list below would differ.
        await player.Send("/chat", new() { ["chatType"] = 1, ["message"] = "second" });
        await Push("first");
        await Push("second");
        Assert.Equal(["first", "second"], (await Hear(line))[2]!.AsObject().Select(static said => (string)said.Value!["message"]!));

        Task Push(string text) => Say(line, $$"""["push","chat/dev/KO/normal",{"userNickName":"me","message":"{{text}}"}]""");
    }

    [Fact]
    public async Task Lines_of_a_clock_that_was_ahead_keep_their_order_and_come_back_with_it()
    {
        await using var server = await TestServer.Start();
        var now = server.Clock.Time.ToUnixTimeSeconds();
        server.Database(data =>
        {
            for (var i = 0; i < 3; i++)
            {
                var time = ChatLines.TicksOf(server.Clock.Time.AddDays(31)) + i;
                data.Run($"insert into chat_line values ('dev/KO/system', {time}, {ChatLines.Make(-1, "", "", -1, "line " + i, 1, time).ToJsonString()})");
            }
            AheadClock.SetRight(data, now);
            var lines = ChatLines.Last(data, "dev/KO/system", 30);
            Assert.Equal(["line 0", "line 1", "line 2"], lines.Select(line => (string)line.Line["message"]!));
            // The newest line lands exactly on the present and the others keep their order before
            // it. The time inside the stored JSON has to move together with the one in the row.
            Assert.Equal(ChatLines.TicksOf(server.Clock.Time), lines[^1].Time);
            Assert.All(lines, line => Assert.Equal(line.Time, (long)line.Line["time"]!));
        });
    }

    [Theory]
    [InlineData("<color=#FFFFFF><<b>size=400>hi", "<color=#FFFFFF>hi")]
    [InlineData("""<localize>-{"format":"{0,999999}","args":["a"]}""", "")]
    [InlineData("""<localize>-{"format":"{{0}","args":["a"]}""", "")]
    [InlineData("""<localize>-{"format":"{0}{1}","args":["a"]}""", "")]
    public void A_line_never_grows_in_the_eyes_of_its_readers(string written, string stored)
    {
        Assert.Equal(stored, ChatLines.CleanEvent(written));
        // Text that is too long is dropped, not cut.
        Assert.Equal("", ChatLines.CleanEvent(written + new string('W', 900)));
    }

    static async Task<int> Found(Player master)
    {
        await master.Send("/saveGameData", new() { ["dia"] = 5000 });
        return (int)(await master.Send("/setUpGuild", new() { ["guildName"] = "새벽별" }))["guildInfo"]!["guildIdx"]!;
    }

    static async Task<ClientWebSocket> Open(TestServer server, Player player)
    {
        var line = new ClientWebSocket();
        await line.ConnectAsync(new($"{server.Host.Address.Replace("http", "ws")}/door/chat"), default);
        // The hello gets no frame in return, so the first Hear belongs to what is sent next.
        await Say(line, $"""["hello",{player.Idx},"{player.Token}"]""");
        return line;
    }

    static Task Say(ClientWebSocket line, string frame) => line.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, default);

    static async Task<JsonArray> Hear(ClientWebSocket line)
    {
        // Gives up after five seconds by throwing. A closed line yields zero bytes, which are no
        // JSON and throw as well.
        using var patience = new CancellationTokenSource(5000);
        var part = new byte[65536];
        var piece = await line.ReceiveAsync(part, patience.Token);
        return JsonNode.Parse(part.AsSpan(0, piece.Count))!.AsArray();
    }
}
