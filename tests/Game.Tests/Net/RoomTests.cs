/*
 * Tests shared rooms between the real game and a Neighbour who can send whatever he likes. They
 * cover which calls and changes of another member take effect, how the master is handed over, how
 * senseless messages are dropped, and how a lost connection is taken up again. Room tests register
 * a template and a chapter first, then sign in and connect, since the room's name comes from the
 * chapter. Greeter records the calls that reach it, so its list shows what got through.
 */
using System.Reflection;
using System.Text.Json.Nodes;

namespace Orvantis.Game.Tests.Net;

public class RoomTests
{
    sealed class Greeter : Component
    {
        public readonly List<string> Greetings = [];

        [RoomMessage]
        void Greet_(string name, int times, double warmth) => Greetings.Add($"{name} {times} {warmth}");

        [RoomMessage]
        void _Stun(float seconds) => Greetings.Add($"stunned {seconds}");

        /// <summary>
        /// Public but without the RoomMessage mark, so a call by this name from the room must not
        /// run it.
        /// </summary>
        public void Secret() => Greetings.Add("never");
    }

    [Fact]
    public void Players_meet_in_the_village_share_objects_and_hand_over_the_master()
    {
        using var online = new Online();
        Templates.Add("Characters/Greeter", () => new SceneObject("Greeter") { Components = [new Greeter(), new RoomView()] });
        ChapterCsvData.chapterNumDict[100] = new() { uniqueId = "Village1", chapterNum = 100 };
        using var neighbour = new Neighbour(online);
        neighbour.Hear("welcome");
        neighbour.Say("lobby");
        // Takes the first list of rooms out of the way, so that the wait further down finds a
        // later one with exactly one room.
        neighbour.Hear("rooms");

        online.SignIn();
        online.User.userInfo.currentChapterNum = 100;
        PhotonNetworkManager.instance.Connect();
        online.Until(() => User.IsMulti);

        var room = neighbour.Hear("rooms", list => list[1]!.AsArray().Count == 1)[1]![0]!;
        Assert.StartsWith("dev-Village1_+", (string)room[0]!);
        var own = ZvPunPool.InstantiateObject("Characters/Greeter", new(1, 2, 0), Quaternion.Identity, roomObject: false)!;
        neighbour.Say("join", room[0]!.DeepClone(), new JsonObject { ["GuildName"] = "stolen" });
        var joined = neighbour.Hear("joined");
        // The name sent along with the join was "stolen", but the member's entry comes back with
        // an empty one: a player cannot claim a guild this way.
        Assert.Equal("", (string)joined[3]![1]![2]!["GuildName"]!);
        // The object was made before the neighbour joined, so he is told of it on arrival. Its
        // number is what he needs for his calls below.
        var view = (int)neighbour.Hear("new")[1]!;
        online.Until(() => RoomService.PlayerList.Count == 2);

        // What is marked can be called, by the owner alone; a hit also by the master.
        PhotonNetworkManager.instance.RPCForRoom(own.Need<RoomView>(), "Greet_", RoomTarget.All, "me", 2, 0.5);
        // The game has not been turned since the call, so the caller's own copy must have run the
        // method at once.
        Assert.Equal(["me 2 0.5"], own.Need<Greeter>().Greetings);
        Assert.Equal("Greet_", (string)neighbour.Hear("call")[3]!);
        // The neighbour is neither owner nor master yet, so neither this call nor the room
        // property after it may take effect.
        neighbour.Say("call", view, "Greet_", 0, new JsonArray("thief", 1, 1));
        neighbour.Say("room", new JsonObject { ["WaveIdx"] = 3 });
        neighbour.Say("me", new JsonObject { ["pNr"] = 1 });
        // His own change coming back shows that the server has worked through the two messages
        // sent before it, while the game was still master.
        neighbour.Hear("me", command => command[2]!["pNr"] is not null);

        PhotonNetworkManager.instance.ForceSwitchMasterToPlayer(RoomService.PlayerListOthers[0]);
        own.Position = new(3, 4, 0);
        // The game has given up the master but still owns the object, so its movement must go on
        // reaching the others.
        neighbour.Hear("at", command => (int)command[1]! == view && (float)command[2]![0]! == 3);
        neighbour.Hear("master", command => (int)command[1]! == (int)joined[1]!);
        online.Until(() => !RoomService.IsMasterClient);
        // Still 0 and not the 3 that the neighbour sent before he was master.
        Assert.Equal(0, PhotonNetworkManager.instance.GetMyRoomProperty<int>(RoomProp.WaveIdx));
        // Now he is master, yet moving, removing and greeting another player's object stay
        // forbidden. Of these five messages _Stun alone may work, and it goes last, so its arrival
        // shows that the others have been dealt with.
        neighbour.Say("at", view, new JsonArray(9, 9, 9, 0, 0, 0));
        neighbour.Say("gone", view);
        neighbour.Say("call", view, "Secret", 0, new JsonArray());
        neighbour.Say("call", view, "Greet_", 0, new JsonArray("master", 1, 1));
        neighbour.Say("call", view, "_Stun", 0, new JsonArray(2));
        online.Until(() => own.Need<Greeter>().Greetings.Count > 1);
        Assert.Equal(["me 2 0.5", "stunned 2"], own.Need<Greeter>().Greetings);
        Assert.Equal(new(3, 4, 0), own.Position);

        neighbour.Dispose();
        online.Until(() => RoomService.IsMasterClient && RoomService.PlayerList.Count == 1);
        Assert.Empty(online.Host.Errors);
    }

    [Fact]
    public void The_server_knows_the_messages_of_hits_by_their_names_here()
    {
        var messages = typeof(RoomView).Assembly.GetTypes()
            .SelectMany(static type => type.GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic))
            .Where(static method => method.IsDefined(typeof(RoomMessageAttribute))).Select(static method => method.Name).ToHashSet();
        // The check runs one way: a name known to the server must exist here, while a message here
        // that the server does not know is no failure.
        Assert.Empty(Server.Room.KnownMessages.Except(messages));
    }

    [Fact]
    public void What_another_member_sends_without_sense_is_dropped_and_told_once()
    {
        using var online = new Online();
        Templates.Add("Characters/Greeter", () => new SceneObject("Greeter") { Components = [new Greeter(), new RoomView()] });
        ChapterCsvData.chapterNumDict[100] = new() { uniqueId = "Village1", chapterNum = 100 };
        online.SignIn();
        online.User.userInfo.currentChapterNum = 100;
        PhotonNetworkManager.instance.Connect();
        online.Until(() => User.IsMulti);

        using var neighbour = new Neighbour(online);
        neighbour.Say("join", "dev-Village1_+1", new JsonObject());
        // Objects are numbered from their maker's number: member 2 starts at 2001.
        var view = (int)neighbour.Hear("joined")[1]! * 1000 + 1;
        JsonArray Place(params float[] numbers) => new([.. numbers.Select(number => (JsonNode)number)]);
        neighbour.Say("new", view, "Characters/Greeter", Place(1, 2, 0), Place(0, 0, 0, 1), false);
        // This object must never appear; the lookup of view + 1 below expects null.
        neighbour.Say("new", view + 1, "SkillEffect/Shield", Place(1, 2, 0), Place(0, 0, 0, 1), false);
        for (var i = 0; i < 20; i++)
        {
            neighbour.Say("at", view, Place(1e30f, 0, 0, 0, 0, 0));
            neighbour.Say("call", view, "Greet_", 0, new JsonArray("nobody", 1, "NaN"));
        }
        // The one sensible call follows forty bad messages, so once it is heard they have all been
        // handled.
        neighbour.Say("call", view, "Greet_", 0, new JsonArray("friend", 1, 0.5));

        online.Until(() => RoomView.Find(view)?.Get<Greeter>() is { Greetings.Count: > 0 });
        Assert.Equal(["friend 1 0.5"], RoomView.Find(view)!.Need<Greeter>().Greetings);
        Assert.Equal((new(1, 2, 0), null), (RoomView.Find(view)!.Position, RoomView.Find(view + 1)));
        // Forty-one messages made no sense, the refused object included, and they leave two
        // errors: repeats are not reported again.
        Assert.Equal(2, online.Host.Errors.Count());
    }

    [Fact]
    public void A_lost_room_can_be_found_again_once_the_server_is_back()
    {
        using var online = new Online();
        online.SignIn();
        online.User.forceDisconnect = true;
        var causes = new List<DisconnectCause>();
        PhotonNetworkManager.instance.eventDisconnect += causes.Add;
        PhotonNetworkManager.instance.Connect();
        online.Until(() => RoomService.InRoom);

        // The callback runs after the old server is gone and before the new one starts, so
        // whatever is tried inside must fail.
        online.RestartServer(meanwhile: () =>
        {
            PhotonNetworkManager.instance.LeaveAndJoinRoom("dev-Elsewhere_", null);
            online.Until(() => causes.Count == 1);
            // The failed change of rooms must not leave its flag set.
            Assert.False(PhotonNetworkManager.instance._leaveAndJoin);
            // Reconnect returns true because the attempt has begun. It then fails for want of a
            // server, and that gives the second cause, from which there is no recovery.
            Assert.True(User.CanRecoverFromDisconnect(causes[0]) && RoomService.Reconnect());
            online.Until(() => causes.Count == 2);
            Assert.False(User.CanRecoverFromDisconnect(causes[1]));
        });
        Assert.True(RoomService.Reconnect());
        online.Until(() => RoomService.InRoom);
        PhotonNetworkManager.instance.Disconnect();
        // Nothing turns the game between the disconnect and this line, so the third cause has to
        // be reported within the call itself.
        Assert.Equal(DisconnectCause.DisconnectByClientLogic, causes[2]);
    }
}
