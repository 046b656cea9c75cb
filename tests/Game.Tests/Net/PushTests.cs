/*
 * Tests the push channel from the server to the game at two levels. The first two tests run a real
 * server and game: one writes events into the database's outbox and waits for them in the user's
 * state, the other joins a guild battle room and waits for the acknowledgement and the room event.
 * The rest feed SocketIOJsonParser single frames or have it write them, with no connection at all.
 */
namespace Orvantis.Game.Tests.Net;

public class PushTests
{
    [Fact]
    public void What_the_server_changes_reaches_the_game_at_once_or_at_its_next_start()
    {
        using var online = new Online();
        // The shop entry and the bought count of 1 set below give resetShopDia something to reset;
        // its effect is the count going back to 0.
        ShopCsvData.dict["gems"] = new() { category = ShopCsvData.Category.dia, productId = "gems" };
        online.SignIn();
        var user = online.User;

        // The day's attendance brings the mileage as well, before or after.
        var mileage = 0;
        user.eventChangePackageSkill += () => mileage = Math.Max(mileage, user.userInfo.mileage_skill_r);
        user.userInfo.myQuests["gems"] = new() { count = 1 };
        // Each pair is an event name and one JSON object. The insert wraps the object in brackets,
        // because the outbox stores a list of arguments.
        foreach (var (name, arguments) in new[]
        {
            ("setUserInfo", """{"dia":55,"gold":1e30,"email":"a@b.c","lastGetHotTime":"2026-01-02 03:04:05","myCostumes":{"Hat1":1},"materials":{"7":{"count":3,"level":1}},"myArcades":[{"killNum":4,"bestReward":9}],"nothing":[1],"myDateTimes":{"attack":"2030-01-01 00:00:00"}}"""),
            ("mail", """{"mailIdx":77,"title":"선물","message":"","rewards":[{"type":"dia","amount":5,"doubleAmount":5}],"state":1,"createDate":"2026-01-02 03:04:05","untilDate":""}"""),
            ("reservedGuildInfos", """{"reject":"새벽별"}"""),
            ("setUpgrades", """{"updateUpgrades":{"attack":{"level":9}}}"""),
            ("setEquipments", """{"equipmentName":"equipmentSubs3","infoToUpdate":{"insertEquipments":{"equipmentSubs3":{"4":{"count":2,"level":1}}}}}"""),
            ("setQuests", """{"mainQuestIdx":3}"""),
            ("changeMileageSkill", """{"mileage_skill_r":2}"""),
            ("remoteConfig", """{"remoteConfig":{"photonVillageMaxPlayers":7}}"""),
            ("resetShopDia", "{}"),
        })
            online.Database(data => data.Run($"insert into outbox (user_idx, event, arguments) values ({user.userInfo.userIdx}, {name}, {$"[{arguments}]"})"));

        // resetShopDia is inserted last, so its effect serves as the sign that the events before
        // it have come too. Put new events ahead of it, or the asserts below may run too early.
        online.Until(() => user.userInfo.myQuests["gems"].count == 0);
        var info = user.userInfo;
        Assert.Equal((55, 1e30, "a@b.c", 3, 2), (info.dia, info.gold, info.email, info.mainQuestIdx, mileage));
        // The text carries no zone and is read as nine hours ahead of UTC, so 03:04:05 on the 2nd
        // is 18:04:05 UTC on the 1st.
        Assert.Equal(new DateTimeOffset(2026, 1, 2, 3, 4, 5, TimeSpan.FromHours(9)), info.lastGetHotTime);
        Assert.Equal((3, 9, 2), (info.materials["7"].count, info.GetUpgrade("attack"), info.equipmentSubs3["4"].count));
        Assert.Equal(7, PhotonNetworkManager.photonVillageMaxPlayers);
        Assert.Empty(online.Host.Errors);
    }

    [Fact]
    public void Members_of_a_guild_gather_for_its_battle()
    {
        using var online = new Online();
        online.SignIn();
        online.Until(() => SocketIOManager.instance.IsConnected);
        // Null means that no acknowledgement has come yet, which keeps a refusal apart from
        // silence.
        bool? admitted = null;
        JSONObject? room = null;
        // The room's members come as an event of their own beside the acknowledgement, so the
        // handler has to be in place before joining.
        SocketIOManager.instance.eventGuildBattleRoomInfo += info => room = info;
        SocketIOManager.instance.EmitWithAckCallback("joinGuildBattleRoom", new() { ["region"] = "kr" }, answer => admitted = answer.GetFieldBool("success"));
        online.Until(() => admitted is not null);
        // Without a guild the player is turned away. The same call is repeated below once he has
        // founded one.
        Assert.False(admitted);

        online.User.InvokeEventUpdateUserInfoInt("dia", 5000, true);
        online.Ask("/setUpGuild", new() { ["guildName"] = "새벽별" });
        Assert.Equal("새벽별", online.User.GetGuildName());
        SocketIOManager.instance.EmitWithAckCallback("joinGuildBattleRoom", new() { ["region"] = "kr" }, answer => admitted = answer.GetFieldBool("success"));
        // admitted still holds false from the first try, so the wait asks for true, and for the
        // room as well, whichever comes first.
        online.Until(() => admitted == true && room is not null);
        Assert.Equal(online.User.userInfo.userIdx, room!.GetFieldArray("members")![0].GetFieldInt("userIdx"));
    }

    /// <summary>
    /// In 43/game,12[...] the digits give transport 4 and kind 3, then come the channel /game and
    /// the id 12. A missing kind or id reads as -1 and a missing channel as "/".
    /// </summary>
    [Theory]
    [InlineData("0", 0, -1, "/", -1)]
    [InlineData("40/game,", 4, 0, "/game", -1)]
    [InlineData("""42/game,["mail",{"a":1}]""", 4, 2, "/game", -1)]
    [InlineData("""43/game,12[{"success":true}]""", 4, 3, "/game", 12)]
    public void Frames_are_read_by_their_digits(string frame, int transport, int kind, string channel, int id)
    {
        var packet = new SocketIOJsonParser().ParseText(frame)!;
        Assert.Equal((transport, kind, channel, id), (packet.TransportEvent, packet.SocketIOEvent, packet.Namespace, packet.Id));
    }

    [Fact]
    public void Binary_parts_come_after_their_frame()
    {
        var parser = new SocketIOJsonParser();
        // In 452- the 5 is the kind and the 2 the number of binary parts to come. The parser holds
        // the packet back and returns null until both are there, so one parser must see the text
        // and its parts in order.
        Assert.Null(parser.ParseText("""452-/game,["two",{"_placeholder":true,"num":0},{"_placeholder":true,"num":1}]"""));
        Assert.Null(parser.ParseBinary([1]));
        // The parts take the places of their placeholders as Base64: byte 1 becomes AQ== and byte
        // 2 becomes Ag==.
        Assert.Equal("""["two","AQ==","Ag=="]""", parser.ParseBinary([2])!.Content!.ToJsonString());
    }

    [Fact]
    public void Packets_are_written_in_the_form_of_their_kind()
    {
        var answer = new JSONObject { ["a"] = 1 };
        Assert.Equal("40/game", SocketIOJsonParser.CreatePacket("/game", PushPacket.Connect).Frame);
        Assert.Equal("""42["leave"]""", SocketIOJsonParser.CreatePacket("/", PushPacket.Event, name: "leave").Frame);
        // An event carries the object as a string, with its quotes escaped, whereas the
        // acknowledgement below carries it as plain JSON.
        Assert.Equal("""42/game,7["leave","{\u0022a\u0022:1}"]""", SocketIOJsonParser.CreatePacket("/game", PushPacket.Event, 7, "leave", answer).Frame);
        Assert.Equal("""43/game,7[{"a":1}]""", SocketIOJsonParser.CreatePacket("/game", PushPacket.Ack, 7, "", answer).Frame);
        // An attachment turns kind 3 into 6 and adds its count, giving 461-. The bytes leave the
        // frame, which keeps a numbered placeholder, and are returned beside it.
        var (frame, attachments) = SocketIOJsonParser.CreatePacket("/game", PushPacket.Ack, 7, "", answer, new byte[] { 1 });
        Assert.Equal("""461-/game,7[{"a":1},{"_placeholder":true,"num":0}]""", frame);
        Assert.Equal([1], Assert.Single(attachments));
    }
}
