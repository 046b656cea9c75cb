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
        await master.Send("/saveGameData", new() { ["dia"] = 5000 });
        var guild = (int)(await master.Send("/setUpGuild", new() { ["guildName"] = "새벽별" }))["guildInfo"]!["guildIdx"]!;
        await member.Send("/joinGuild", new() { ["guildIdx"] = guild });

        using var line = new ClientWebSocket();
        await line.ConnectAsync(new($"{server.Host.Address.Replace("http", "ws")}/door/chat"), default);
        await Say($"""["hello",{member.Idx},"{member.Token}"]""");
        await Say($"""["listen",1,"chat/dev/guild/{guild}","time",30]""");
        Assert.Equal(1, await Hear());

        await master.Send("/kickOutGuildMember", new() { ["otherUserIdx"] = member.Idx });
        await Say("""["listen",2,"chat/dev/KO/normal","time",30]""");
        Assert.Equal(2, await Hear());

        Task Say(string frame) => line.SendAsync(Encoding.UTF8.GetBytes(frame), WebSocketMessageType.Text, true, default);

        async Task<int> Hear()
        {
            using var patience = new CancellationTokenSource(5000);
            var part = new byte[65536];
            var piece = await line.ReceiveAsync(part, patience.Token);
            return (int)JsonNode.Parse(part.AsSpan(0, piece.Count))![1]!;
        }
    }
}
