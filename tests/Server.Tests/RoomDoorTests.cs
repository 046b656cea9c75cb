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

        // Whoever sends what nobody foresaw leaves no ghost behind.
        Assert.Empty(await first.Ask("""[["join",null,{}]]"""));
        for (var tries = 0; Json.Write(await second.Ask("""[["lobby"]]""")) != """["rooms",[]]"""; tries++)
            Assert.True(tries < 50);

        async Task<Line> Enter()
        {
            var player = await server.NewPlayer();
            var socket = new ClientWebSocket();
            await socket.ConnectAsync(new(server.Host.Address.Replace("http", "ws") + "/door/rooms"), default);
            var line = new Line(socket);
            Assert.Equal("""["welcome","kr"]""", Json.Write(await line.Ask($"""[["hello",{player.Idx},"{player.Token}"]]""")));
            return line;
        }
    }

    sealed class Line(ClientWebSocket socket)
    {
        /// <summary>The first command of the next frame; nothing when the line was closed.</summary>
        public async Task<JsonArray> Ask(string frame)
        {
            using var patience = new CancellationTokenSource(5000);
            await socket.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, patience.Token);
            var part = new byte[65536];
            var piece = await socket.ReceiveAsync(part, patience.Token);
            return piece.Count == 0 ? [] : (JsonArray)JsonNode.Parse(part.AsSpan(0, piece.Count))![0]!;
        }
    }
}
