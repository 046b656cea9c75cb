using System.Text.Json.Nodes;

namespace Orvantis.Server.Tests;

public class AccountTests
{
    static JsonObject Cloud(string secret) => new()
    {
        ["firebaseId"] = Convert.ToHexStringLower(Secret.Hash(secret)),
        ["idToken"] = new JsonObject
        {
            ["secret"] = secret,
            ["displayName"] = "Kim",
            ["email"] = "kim@example.com",
            ["providerId"] = "google.com",
        }.ToJsonString(),
    };

    [Fact]
    public async Task A_cloud_sign_in_leads_to_its_account_only_with_its_proof()
    {
        await using var server = await TestServer.Start();
        var (player, other) = (await server.NewPlayer(), await server.NewPlayer());
        Assert.True((bool)(await player.Send("/linkFirebaseIdSetting", Cloud("mine")))["success"]!);
        Assert.Equal(Refusal.Linked, (string?)(await other.Send("/linkFirebaseIdSetting", Cloud("mine")))["failReason"]);
        Assert.Equal(Refusal.Linked, (string?)(await player.Send("/linkFirebaseIdSetting", Cloud("another")))["failReason"]);

        var found = await other.Send("/checkFirebaseId", Cloud("mine"));
        Assert.Equal((player.UserId, "Kim"), ((string)found["userId"]!, (string)found["_FBUser_DisplayName"]!));
        Assert.False((bool)(await other.Send("/checkFirebaseId", Cloud("nobody")))["accountExist"]!);
        var idAlone = Cloud("mine");
        idAlone["idToken"] = "{}";
        Assert.Equal(Refusal.Login, (string?)(await other.Send("/checkFirebaseId", idAlone))["failReason"]);
        Assert.Equal(Refusal.Login, (string?)(await other.Send("/getFirebaseUser", new() { ["userId"] = player.UserId }))["failReason"]);
    }

    [Fact]
    public async Task A_transfer_key_opens_the_account_on_another_device_until_the_next_key()
    {
        await using var server = await TestServer.Start();
        var (player, device) = (await server.NewPlayer(), await server.NewPlayer());
        var old = (string)(await player.Send("/getAuthKey"))["authKey"]!;
        var key = (string)(await player.Send("/getAuthKey"))["authKey"]!;
        Assert.Equal(Refusal.TransferKey, (string?)(await device.Send("/loadData", new() { ["authKey"] = old }))["failReason"]);
        var loaded = await device.Send("/loadData", new() { ["authKey"] = " " + key.ToLowerInvariant() });
        Assert.Equal(player.UserId, (string?)loaded["userId"]);
        Assert.True((bool)(await device.Send("/newLogin", new() { ["userId"] = player.UserId, ["loginKey"] = (string)loaded["loginKey"]! }))["success"]!);

        // No secret lies in the database as it is.
        server.Database(data => Assert.DoesNotContain(
            data.All($"select last_answer from session where last_answer is not null", row => row.GetString(0)), text => text.Contains(key)));
    }

    [Fact]
    public async Task Guests_go_at_once_and_others_may_come_back_for_a_month()
    {
        await using var server = await TestServer.Start();
        var (guest, linked) = (await server.NewPlayer(), await server.NewPlayer());
        await linked.Send("/linkFirebaseIdSetting", Cloud("mine"));
        foreach (var player in new[] { guest, linked })
            await player.Send("/removeAccount", new() { ["removeFlag"] = true, ["guestLogined"] = true, ["gdpr"] = false });
        Assert.Equal(1, (int)(await linked.SignIn())["userInfo"]!["removeAccountState"]!);

        server.Clock.Time = server.Clock.Time.AddHours(2);
        await server.Host.Server.Look();
        Assert.Equal("duplicateConnect", (string?)(await guest.Send("/checkUpdate"))["failReason"]);
        Assert.True((bool)(await linked.Send("/restoreAccount"))["success"]!);
        Assert.False((bool)(await linked.Send("/restoreAccount"))["success"]!);

        await linked.Send("/removeAccount", new() { ["removeFlag"] = true });
        server.Clock.Time = server.Clock.Time.AddDays(31);
        await server.Host.Server.Look();
        Assert.Equal("duplicateConnect", (string?)(await linked.Send("/checkUpdate"))["failReason"]);
    }
}
