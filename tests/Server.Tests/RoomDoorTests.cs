/*
 * Talks to the room door over real WebSockets and checks who gets in, what a member can do to
 * others and who is thrown out. A frame is a JSON array of commands, each an array that begins
 * with its kind. EnterLobby opens a connection and says hello, and the Line it returns sends
 * frames and reads them back. Ask takes the very next frame as its answer, so frames sent unasked
 * must be read before it is used.
 */
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json.Nodes;

namespace Orvantis.Server.Tests;

public class RoomDoorTests
{
    [Fact]
    public async Task Rooms_take_in_only_those_they_are_for()
    {
        await using var server = await TestServer.Start(0, ("Chapter", ["uniqueId,chapter", "GuildBattle,105", "Defense,103"]));
        // Each name is tried for player 7 in the given guild. A room named for 7 admits him and
        // one for 8 doesn't; guild 4's battle admits guild 4 but not 5, and 0, being without a
        // guild, fails even where the name says 0.
        foreach (var (name, guild, enters) in new[]
        {
            ("dev-Village1_+5", 0, true), ("dev1-Village1_+5", 0, false), ("dev-7-Defense_3_+5", 0, true), ("dev-8-Defense_3_+5", 0, false),
            ("dev-GuildBattle_4_7_key_+5", 4, true), ("dev-GuildBattle_4_7_key_+5", 5, false), ("dev-GuildBattle_0_7_key_+5", 0, false),
            ("dev-" + new string('x', 300), 0, false),
        })
            Assert.Equal((name, enters), (name, RoomNames.MayEnter(server.Host.Server, name, 7, guild)));

        var (first, second) = (await Enter(), await Enter());
        Assert.Equal("joined", (string?)(await first.Ask("""[["join","dev-Defense_3_+1",{}]]"""))[0]);
        Assert.Equal("room", (string?)(await first.Ask("""[["room",{"WaveIdx":1}]]"""))[0]);
        Assert.Equal("""["refused",1]""", Json.Write(await second.Ask("""[["join","dev-Defense_3_+1",{}]]""")));
        Assert.Equal("""["rooms",[["dev-Defense_3_+1",1,5,{"WaveIdx":1}]]]""", Json.Write(await second.Ask("""[["lobby"]]""")));

        // Whoever is cut off leaves no ghost behind.
        first.Cut();
        // The server notices a cut connection in its own time, so the lobby is asked again and
        // again, and after 500 tries the test fails instead of running for ever.
        for (var tries = 0; Json.Write(await second.Ask("""[["lobby"]]""")) != """["rooms",[]]"""; tries++)
        {
            Assert.True(tries < 500);
            await Task.Delay(1);
        }

        Task<Line> Enter() => EnterLobby(server);
    }

    [Fact]
    public async Task A_member_without_rules_closes_the_room_to_nobody()
    {
        await using var server = await TestServer.Start(0, ("Chapter", ["uniqueId,chapter"]));
        var (stranger, guest) = (await EnterLobby(server), await EnterLobby(server));
        // The depth is chosen to pass on the way in only: frame, command and object add 3 levels,
        // making 63 of the 64 that System.Text.Json reads by default. Sent on in a list of rooms
        // or members it would sit under 5 levels, making 65, and the receivers could not read it.
        var deep = new string('[', 60) + new string(']', 60);
        var endless = new string('x', 100_000);
        await stranger.Ask("""[["join","dev-Village1_+1",{}]]""");
        // Besides depth and length, these try half a surrogate pair, a key given twice, empty and
        // null commands, broken JSON and a number too large for a double.
        foreach (var odd in new[]
        {
            $$"""[["room",{"WaveIdx":{{deep}}}]]""", $$"""[["me",{"x":{{deep}}}]]""", $$"""[["me",{"x":"{{endless}}"}]]""", """[["me",{"x":"\ud800"}]]""",
            """[["me",{"x":1,"x":2}]]""", $"""[["new",1001,"{endless}",[0,0,0],[0,0,0,1],false]]""", "[[]]", "[null]", "{", "[1e999]",
        })
            await stranger.Say(odd);
        await stranger.Say("[" + string.Join(',', Enumerable.Range(1001, 100).Select(view => $"""["new",{view},"Hero",[0,0,0],[0,0,0,1],false]""")) + "]");
        // As Ask takes the next frame whatever it is, this also shows that none of the odd frames
        // before it was answered.
        Assert.Equal("refused", (string?)(await stranger.Ask("""[["join",null,{}]]"""))[0]);
        await stranger.Ask("""[["me",{"done":1}]]""");

        // The empty object shows that the deep WaveIdx was not kept in the room.
        Assert.Equal("""["rooms",[["dev-Village1_+1",1,20,{}]]]""", Json.Write(await guest.Ask("""[["lobby"]]""")));
        var joined = await guest.Ask("""[["join","dev-Village1_+1",{}]]""");
        // A JsonNode can have only one parent, so the parts must be cloned before they go into a
        // new array.
        Assert.Equal("""["joined",2,1]""", Json.Write(new JsonArray([.. joined.Take(3).Select(part => part!.DeepClone())])));
        Assert.Equal("""{"done":1}""", Json.Write(joined[3]![0]![2]));
    }

    /// <summary>Anybody may become the master, and he decides what monsters do to heroes.</summary>
    [Fact]
    public async Task Nobody_changes_anothers_hero_but_by_what_a_hit_does()
    {
        await using var server = await TestServer.Start(0, ("Chapter", ["uniqueId,chapter"]));
        var (owner, stranger) = (await EnterLobby(server), await EnterLobby(server));
        await owner.Ask("""[["join","dev-Village1_+1",{}]]""");
        await owner.Ask("""[["new",1001,"Hero",[0,0,0],[0,0,0,1],false],["new",1002,"Slime",[0,0,0],[0,0,0,1],true],["me",{"x":1}]]""");
        await stranger.Ask("""[["join","dev-Village1_+1",{}]]""");

        // Of these calls the owner may hear only SkillStart on the stranger's own hero.
        // CreateNewEff is held back even there, and so is Kill_ on the hero of another.
        await stranger.Say($"""[["new",2001,"Hero",[0,0,0],[0,0,0,1],false],{Call(2001, "CreateNewEff")},{Call(2001, "SkillStart")},{Call(1001, "Kill_")}]""");
        await stranger.Say($"[{Call(1002, "Revive_")}]");
        // From here the stranger is master, which lets the messages in `ofHits` through to the
        // owner's hero, but none of those in `others`.
        await stranger.Say("""[["master",2]]""");
        string[] ofHits = ["SetCurHp_", "Kill_", "_Stun", "_Stiff", "CreateNewEff", "EndEff", "ShowDamage_"];
        string[] others = ["Revive_", "LieDead_", "InitPlayer_", "InitAIPlayer_", "SyncStat_", "SetMaxHp_", "SetCurEp_", "CreateEff", "InitSkill", "RefCostume"];
        await stranger.Say($"[{string.Join(',', others.Concat(ofHits).Select(message => Call(1001, message)))}]");
        await stranger.Say("""[["call",1001,"ShowDamage_",0,[1e300,false,true,1001]]]"""); // as a blow at a boss it would count for his record
        // Mastery is given back first, yet one Kill_ still passes, while the EndEff after it does
        // not.
        await stranger.Say($"""[["master",1],{Call(1001, "Kill_")},{Call(1001, "EndEff")}]"""); // his hit has crossed with the news
        // Of these four, only the Kill_ and a single Revive_ on the monster 1002 are expected to
        // arrive.
        await stranger.Say($"[{Call(1001, "Revive_")},{Call(1002, "Kill_")},{Call(1002, "Revive_")},{Call(1002, "Revive_")}]"); // it stands on his side again
        // Marks the end for the loop below. Should it never arrive, Hear gives up after five
        // seconds and the test fails.
        await stranger.Say($"[{Call(2001, "Last")}]");

        List<string> heard = [];
        while (heard.LastOrDefault() != "Last")
            foreach (var command in await owner.Hear())
                if ((string?)command![0] == "call")
                    heard.Add((string)command[3]!);
        Assert.Equal(["SkillStart", .. ofHits, "Kill_", "Kill_", "Revive_", "Last"], heard);

        static string Call(int view, string message) => $"""["call",{view},"{message}",0,[0]]""";
    }

    /// <summary>As much as four may say at once, to one whose line is slow and to one who never reads.</summary>
    [Fact]
    public async Task Long_messages_throw_out_nobody_who_reads_them()
    {
        await using var server = await TestServer.Start(0, ("Chapter", ["uniqueId,chapter"]));
        var members = new List<Line>();
        for (var i = 0; i < 6; i++)
        {
            members.Add(await EnterLobby(server, buffer: 10_000));
            await members[i].Ask("""[["join","dev-Village1_+1",{}]]""");
        }
        var (slow, deaf) = (members[4], members[5]);
        // Sixty of these make a frame of about 475,000 bytes, and twelve such frames from four
        // members come to some 5.7 million, far more than the 10,000 byte buffers hold.
        var call = $"""["call",1,"_Stun",0,["{new string('x', 7900)}"]]""";
        foreach (var loud in members.Take(4))
            for (var i = 0; i < 3; i++)
                await loud.Say($"[{string.Join(',', Enumerable.Repeat(call, 60))}]");
        // Gives the messages time to pile up while `slow` reads nothing.
        await Task.Delay(500);
        await members[0].Say("""[["me",{"done":1}]]""");
        await slow.HearUntil("me");

        // A binary frame gets the deaf member thrown out. His exit has to come after "me", because
        // HearUntil drops the frames it passes and would have swallowed an earlier one.
        await deaf.SayOddly();
        await slow.HearUntil("exit");
    }

    /// <param name="buffer">Bytes that his system takes in before he reads them; 0 for as many as it likes.</param>
    static async Task<Line> EnterLobby(TestServer server, int buffer = 0)
    {
        var player = await server.NewPlayer();
        var socket = new ClientWebSocket();
        // The invoker is disposed when this method ends, but the socket lives on, so the handler
        // must not go with it.
        using var road = new HttpMessageInvoker(new SocketsHttpHandler
        {
            ConnectCallback = async (target, end) =>
            {
                var line = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
                // Has to be set before connecting, since TCP settles the scale of its receive
                // window in the handshake.
                if (buffer > 0)
                    line.ReceiveBufferSize = buffer;
                await line.ConnectAsync(target.DnsEndPoint, end);
                return new NetworkStream(line, ownsSocket: true);
            },
        }, disposeHandler: false);
        await socket.ConnectAsync(new(server.Host.Address.Replace("http", "ws") + "/door/rooms"), road, default);
        var line = new Line(socket);
        Assert.Equal("""["welcome","kr"]""", Json.Write(await line.Ask($"""[["hello",{player.Idx},"{player.Token}"]]""")));
        return line;
    }

    sealed class Line(ClientWebSocket socket)
    {
        public Task Say(string frame) => socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, default);
        public Task SayOddly() => socket.SendAsync(new byte[1], WebSocketMessageType.Binary, true, default);
        public void Cut() => socket.Abort();

        /// <summary>The first command of the next frame.</summary>
        public async Task<JsonArray> Ask(string frame)
        {
            await Say(frame);
            return (JsonArray)(await Hear())[0]!;
        }

        public async Task<JsonArray> Hear()
        {
            // Five seconds for each frame, not for the whole test; when they run out, the receive
            // throws.
            using var patience = new CancellationTokenSource(5000);
            var frame = new MemoryStream();
            // A frame may be larger than the array and arrive in pieces. A close from the server
            // counts as an empty, finished message, and parsing that throws, so a member thrown
            // out fails his test here.
            for (var part = new byte[65536]; ;)
            {
                var piece = await socket.ReceiveAsync(part, patience.Token);
                frame.Write(part, 0, piece.Count);
                if (piece.EndOfMessage)
                    return (JsonArray)JsonNode.Parse(frame.ToArray())!;
            }
        }

        public async Task HearUntil(string kind)
        {
            while (!(await Hear()).Any(command => (string?)command![0] == kind))
                continue;
        }
    }
}
