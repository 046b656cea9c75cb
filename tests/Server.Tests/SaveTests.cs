/*
 * Checks what /saveGameData keeps, by saving and then reading the player's data back through a new
 * sign-in. The tests cover the forms a key may take, the limit on the size of one record, and
 * requests that arrive twice or late. Time comes from the server's clock, which a test moves by
 * hand.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server.Tests;

public class SaveTests
{
    [Fact]
    public async Task Every_form_of_saved_key_comes_back_at_the_next_sign_in()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();

        // Mixes three sorts of keys: plain ones, prefixed ones that land inside a group, as
        // quest_main_1 becomes main_1 in myQuests, and ones that must not take effect, such as
        // devGrade or a power1 that is no number. The bad ones must not make the save fail as a
        // whole.
        var answer = await player.Send("/saveGameData", new()
        {
            ["gold"] = 1.5e300,
            ["dia"] = 70,
            ["calledTitleKey"] = "title_1",
            ["mySkills"] = """{"FireBall":{"count":2,"level":3}}""",
            ["drones"] = """{"3":{"count":1,"level":2},"4":{"count":-1,"level":0}}""",
            ["quest_main_1"] = """{"level":1,"count":5}""",
            ["upgrade_attack"] = 12,
            ["equipmentSubs3_7"] = """{"count":2,"level":1}""",
            ["materials_12"] = """{"count":-1,"level":0}""",
            ["savedDateTime"] = 1,
            ["userNickName"] = "thief",
            ["devGrade"] = 9,
            ["unknown"] = 1,
            ["power1"] = "many",
            ["satellites"] = "[",
        });
        Assert.True((bool)answer["success"]!);
        // The time is the server's own; the 1 that was sent is ignored.
        Assert.Equal("2026-03-10 15:00:00", (string)answer["savedDateTime"]!);

        var info = (JsonObject)(await player.SignIn())["userInfo"]!;
        Assert.Equal(1.5e300, (double)info["gold"]!);
        Assert.Equal(70, (int)info["dia"]!);
        Assert.Equal("title_1", (string)info["calledTitleKey"]!);
        Assert.Equal(3, (int)info["mySkills"]!["FireBall"]!["level"]!);
        // Drone 4 was sent with a count of -1, which means that there is none, so only drone 3
        // comes back.
        Assert.Equal("3", Assert.Single((JsonObject)info["drones"]!).Key);
        Assert.Equal(5, (int)info["myQuests"]!["main_1"]!["count"]!);
        // A bare number for an upgrade comes back as its level.
        Assert.Equal(12, (int)info["myUpgrades"]!["attack"]!["level"]!);
        Assert.Equal(2, (int)info["equipmentSubs3"]!["7"]!["count"]!);
        Assert.Empty((JsonObject)info["materials"]!);
        Assert.NotEqual("thief", (string)info["userNickName"]!);
        Assert.Equal(0, (int)info["devGrade"]!);

        // An explicit null clears a key, while a key left out of a save keeps its value.
        await player.Send("/saveGameData", new() { ["calledTitleKey"] = null });
        Assert.Null((await player.SignIn())["userInfo"]!["calledTitleKey"]);
    }

    [Fact]
    public async Task A_record_holds_all_that_there_is_and_not_for_ever_more()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        // Seven kinds of 300 entries with about 181 characters each make some 380,000, which must
        // still fit. Kind 7 is checked because it is sent last and would suffer first from a cut.
        await Fill(player, 0, 300);
        var honest = (JsonObject)(await player.SignIn())["userInfo"]!;
        Assert.Equal(300, ((JsonObject)honest["equipmentSubs7"]!).Count);

        // Ten more batches would bring each kind to 2000 entries, over 2.5 million characters in
        // all, so the record has to stop growing on the way.
        for (var first = 300; first < 2000; first += 170)
            await Fill(player, first, 170);
        var greedy = Size();
        Assert.InRange(greedy, 500_000, 530_000);
        // An hour later the last batch is sent again and must add nothing: waiting alone makes no
        // room.
        server.Clock.Time = server.Clock.Time.AddHours(1);
        await Fill(player, 1830, 170);
        Assert.Equal(greedy, Size());

        // What he has goes on: it changes, shrinks, and leaves room for something new.
        await player.Send("/saveGameData", new()
        {
            ["dia"] = 77,
            ["equipmentSubs7_0"] = """{"count":3,"level":1}""",
            ["equipmentSubs7_1"] = """{"count":-1}""",
        });
        server.Clock.Time = server.Clock.Time.AddHours(1);
        // Fits only because the save before it removed entry 1 of kind 7 with a count of -1.
        await player.Send("/saveGameData", new() { ["quest_new"] = """{"level":1,"count":1}""" });
        var info = (await player.SignIn())["userInfo"]!;
        Assert.Equal((77, 3, 1), ((int)info["dia"]!, (int)info["equipmentSubs7"]!["0"]!["count"]!, (int)info["myQuests"]!["new"]!["level"]!));
        Assert.Null(info["equipmentSubs7"]!["1"]);

        long Size()
        {
            var size = 0L;
            server.Database(data => size = new Record(data, player.Idx).Bytes());
            return size;
        }
    }

    /// <summary>As long as entries may be, in each of the seven kinds of gear.</summary>
    static Task Fill(Player player, int first, int count) => player.Send("/saveGameData", new(
        from kind in Enumerable.Range(1, 7)
        from i in Enumerable.Range(first, count)
        select KeyValuePair.Create($"equipmentSubs{kind}_{i}", (JsonNode?)$$"""{"count":1,"level":1,"more":"{{new string('x', 150)}}"}""")));

    /// <summary>
    /// The last argument of Send numbers the request. A repeated number brings back the first reply
    /// word for word without acting again, which the single nickname change proves.
    /// </summary>
    [Fact]
    public async Task A_request_sent_twice_acts_once_and_an_old_copy_never()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        var first = await player.Send("/changeNick", new() { ["newNickName"] = "하늘빛" }, 5000);
        var again = await player.Send("/changeNick", new() { ["newNickName"] = "하늘빛" }, 5000);
        Assert.Equal(first.ToJsonString(), again.ToJsonString());

        await player.Send("/saveGameData", new() { ["dia"] = 10 }, 5001);
        await player.Send("/saveGameData", new() { ["dia"] = 20 }, 5002);
        // Number 5001 arrives once more after 5002. Were it carried out, dia would fall from 20
        // back to 10.
        await player.Send("/saveGameData", new() { ["dia"] = 10 }, 5001);
        var info = (await player.SignIn())["userInfo"]!;
        Assert.Equal(20, (int)info["dia"]!);
        Assert.Equal(1, (int)info["nickChangeCount"]!);
        Assert.Single((JsonArray)(await player.Send("/getMails"))["allMails"]!);
    }
}
