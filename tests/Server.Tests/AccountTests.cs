/*
 * Tests sign-in, linking, transfer and removal of accounts against a running server. Players send
 * requests to paths such as /checkFirebaseId and the tests read success, failReason or userId from
 * the answers. Cloud builds the sign-in part of a request, and most tests first link "mine" to a
 * player. Where time matters the server's clock is moved by hand, so days pass at once. Each test
 * starts its own server and disposes it at the end.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server.Tests;

public class AccountTests
{
    /// <summary>
    /// The id is the hash of the secret, and the token carries the secret itself as JSON text. The
    /// id is thus a mere claim, and the token is its proof.
    /// </summary>
    static JsonObject Cloud(string secret, string email = "kim@example.com", string provider = "google.com") => new()
    {
        ["firebaseId"] = Convert.ToHexStringLower(Secret.Hash(secret)),
        ["idToken"] = new JsonObject
        {
            ["secret"] = secret,
            ["displayName"] = "Kim",
            ["email"] = email,
            ["providerId"] = provider,
        }.ToJsonString(),
    };

    [Fact]
    public async Task A_cloud_sign_in_leads_to_its_account_only_with_its_proof()
    {
        await using var server = await TestServer.Start();
        var (player, other) = (await server.NewPlayer(), await server.NewPlayer());
        Assert.True((bool)(await player.Send("/linkFirebaseIdSetting", Cloud("mine")))["success"]!);
        // A sign-in belongs to one account, and an account has one sign-in: the next two requests
        // break one rule each.
        Assert.Equal(Refusal.Linked, (string?)(await other.Send("/linkFirebaseIdSetting", Cloud("mine")))["failReason"]);
        Assert.Equal(Refusal.Linked, (string?)(await player.Send("/linkFirebaseIdSetting", Cloud("another", "lee@example.com")))["failReason"]);

        var found = await other.Send("/checkFirebaseId", Cloud("mine"));
        Assert.Equal((player.UserId, "Kim"), ((string)found["userId"]!, (string)found["_FBUser_DisplayName"]!));
        Assert.False((bool)(await other.Send("/checkFirebaseId", Cloud("nobody", "lee@example.com")))["accountExist"]!);
        // The id is right, but without the secret in the token it is refused.
        var idAlone = Cloud("mine");
        idAlone["idToken"] = "{}";
        Assert.Equal(Refusal.Login, (string?)(await other.Send("/checkFirebaseId", idAlone))["failReason"]);
        // Naming another player's userId without a login key for that account is not enough to
        // read its data.
        Assert.Equal(Refusal.Login, (string?)(await other.Send("/getFirebaseUser", new() { ["userId"] = player.UserId }))["failReason"]);
    }

    [Fact]
    public async Task Another_password_for_a_known_email_is_refused_whatever_it_is_sent_to()
    {
        await using var server = await TestServer.Start();
        var (player, other) = (await server.NewPlayer(), await server.NewPlayer());
        await player.Send("/linkFirebaseIdSetting", Cloud("mine"));
        // The email differs from the linked one in upper case alone and must still count as known.
        // The answer is compared as whole text, so its wording and field order are part of the
        // test.
        foreach (var path in new[] { "/checkFirebaseId", "/linkFirebaseIdSetting", "/newLogin" })
            Assert.Equal("""{"success":false,"failReason":"비밀번호가 올바르지 않습니다. 이 게임 전용 비밀번호나 다른 이메일을 입력해주세요.","wrongLogin":true}""",
                Json.Write(await other.Send(path, Cloud("mime", "Kim@Example.com"))));
        // The same email under another provider is a different sign-in, so this is an unknown
        // account and not a wrong password.
        Assert.False((bool)(await other.Send("/checkFirebaseId", Cloud("mime", provider: "apple.com")))["accountExist"]!);

        // Such a slip once made a second account: both go on.
        server.Database(data => data.Run($"""
            update account set cloud_id = {Convert.ToHexStringLower(Secret.Hash("mime"))},
                cloud_profile = (select cloud_profile from account where user_idx = {player.Idx})
            where user_idx = {other.Idx}
            """));
        // Both accounts now share a profile with the same email, and the secret decides which one
        // is opened.
        Assert.Equal(other.UserId, (string?)(await other.Send("/checkFirebaseId", Cloud("mime")))["userId"]);
        Assert.Equal(player.UserId, (string?)(await other.Send("/checkFirebaseId", Cloud("mine")))["userId"]);
    }

    [Fact]
    public async Task Five_wrong_passwords_close_an_address_but_not_to_a_device_that_plays_the_account()
    {
        await using var server = await TestServer.Start();
        // Behind a proxy the address is the one the request reports, which seenFrom sets for this
        // player. The second host shares the server's clock, so moving that clock also ends the
        // block.
        await using var proxied = await ServerHost.Start(server.Settings() with { BehindProxy = true }, server.Clock);
        var player = new Player(proxied.Address, proxied.PayloadKey, seenFrom: "203.0.113.7");
        await player.SignIn();
        await player.Send("/linkFirebaseIdSetting", Cloud("mine"));
        for (var guess = 0; guess < 5; guess++)
            Assert.Equal(Refusal.Password, await Try("guess " + guess));
        // After five wrong guesses the right password gets the same answer as a wrong one, so the
        // refusal does not tell which is right.
        Assert.Equal((Refusal.Later, Refusal.Later), (await Try("guess"), await Try("mine")));

        var known = Cloud("mine");
        // The login key shows that this device already plays the account, which lets it through
        // while the block lasts.
        known["loginKey"] = player.LoginKey;
        Assert.True((bool)(await player.Send("/checkFirebaseId", known))["accountExist"]!);
        server.Clock.Time = server.Clock.Time.AddMinutes(10);
        Assert.Equal("", await Try("mine"));

        // An accepted request has no failReason and gives an empty text.
        async Task<string> Try(string secret) => (string?)(await player.Send("/checkFirebaseId", Cloud(secret)))["failReason"] ?? "";
    }

    [Theory]
    [InlineData("/checkFirebaseId", "someone@else.org", "google.com")]
    [InlineData("/checkFirebaseId", "kim@example.com", "apple.com")]
    [InlineData("/newLogin", "someone@else.org", "google.com")]
    public async Task A_password_with_another_email_beside_it_opens_nothing_and_tells_nothing(string path, string email, string provider)
    {
        await using var server = await TestServer.Start();
        var (player, guesser) = (await server.NewPlayer(), await server.NewPlayer());
        await player.Send("/linkFirebaseIdSetting", Cloud("mine"));
        var right = await guesser.Send(path, Cloud("mine", email, provider));
        // The two paths put the userId in different places: at the top or inside userInfo.
        Assert.NotEqual(player.UserId, (string?)(right["userId"] ?? right["userInfo"]?["userId"]));

        // The comparison is a wrong password beside an unrelated email. Both answers must agree in
        // success and accountExist, or the difference would reveal that the password exists. A
        // missing field becomes empty text, so it can be compared too.
        var wrong = await (await server.NewPlayer()).Send(path, Cloud("guess", "another@else.org", provider));
        Assert.Equal($"{wrong["success"]} {wrong["accountExist"]}", $"{right["success"]} {right["accountExist"]}");
    }

    [Fact]
    public async Task A_first_sign_in_whose_answer_is_lost_leads_to_the_same_account()
    {
        await using var server = await TestServer.Start();
        var device = new Player(server.Host.Address, server.Host.PayloadKey);
        var accounts = new HashSet<string>();
        for (var start = 0; start < 2; start++)
        {
            // The device repeats its first sign-in with the same login key and still no userId, as
            // it would if the answer never came. The once value changes from 0 to 1, so the
            // account has to be found by the key.
            var login = await device.Send("/newLogin", new() { ["userId"] = "", ["loginKey"] = new string('a', 64), ["once"] = start.ToString() });
            Assert.True((bool)login["first"]!);
            accounts.Add((string)login["userInfo"]!["userId"]!);
        }
        Assert.Single(accounts);
    }

    [Fact]
    public async Task A_transfer_key_opens_the_account_on_another_device_until_the_next_key()
    {
        await using var server = await TestServer.Start();
        var (player, device) = (await server.NewPlayer(), await server.NewPlayer());
        // A new transfer key replaces the one before, which is why the first of the two is refused
        // below.
        var old = (string)(await player.Send("/getAuthKey"))["authKey"]!;
        var key = (string)(await player.Send("/getAuthKey"))["authKey"]!;
        Assert.Equal(Refusal.TransferKey, (string?)(await device.Send("/loadData", new() { ["authKey"] = old }))["failReason"]);
        // A leading space and lower case letters are forgiven, as happens when a key is typed by
        // hand.
        var loaded = await device.Send("/loadData", new() { ["authKey"] = " " + key.ToLowerInvariant() });
        Assert.Equal(player.UserId, (string?)loaded["userId"]);
        // The login key from the transfer has to work for a normal sign-in as well.
        Assert.True((bool)(await device.Send("/newLogin", new() { ["userId"] = player.UserId, ["loginKey"] = (string)loaded["loginKey"]! }))["success"]!);

        // No secret lies in the database as it is.
        server.Database(data => Assert.DoesNotContain(
            data.All($"select last_answer from session where last_answer is not null", row => row.GetString(0)), text => text.Contains(key)));
    }

    [Fact]
    public async Task However_often_one_device_signs_in_the_others_keep_their_key()
    {
        await using var server = await TestServer.Start();
        var player = await server.NewPlayer();
        await player.Send("/linkFirebaseIdSetting", Cloud("mine"));
        var key = (string)(await player.Send("/getAuthKey"))["authKey"]!;
        var laptop = (string)(await player.Send("/loadData", new() { ["authKey"] = key }))["loginKey"]!;

        var (phone, start) = (player.LoginKey, Cloud("mine"));
        // Each day sends along the key from the last answer. If every sign-in took a new place
        // among the account's devices, twelve of them would push out the laptop, which rests all
        // the while.
        for (var day = 0; day < 12; day++)
        {
            server.Clock.Time = server.Clock.Time.AddDays(1);
            start["loginKey"] = phone;
            phone = (string)(await player.Send("/checkFirebaseId", start))["loginKey"]!;
            await player.SignIn();
        }
        Assert.True((bool)(await player.Send("/getFirebaseUser", new() { ["userId"] = player.UserId, ["loginKey"] = laptop }))["success"]!);

        // Ten newer devices push out those that rest, not the one that plays.
        for (var device = 0; device < 12; device++)
        {
            server.Clock.Time = server.Clock.Time.AddDays(1);
            await player.Send("/loadData", new() { ["authKey"] = key });
            // Signing in daily keeps the phone among the recently used devices while each transfer
            // adds another one.
            await player.SignIn();
        }
        Assert.Equal(phone, player.LoginKey);
        Assert.False((bool)(await player.Send("/getFirebaseUser", new() { ["userId"] = player.UserId, ["loginKey"] = laptop }))["success"]!);
    }

    [Fact]
    public async Task Guests_go_at_once_and_others_may_come_back_for_a_month()
    {
        await using var server = await TestServer.Start();
        var (guest, linked) = (await server.NewPlayer(), await server.NewPlayer());
        await linked.Send("/linkFirebaseIdSetting", Cloud("mine"));
        // Both players send the same flags, guestLogined included, so the different outcome comes
        // from the link and not from the request.
        foreach (var player in new[] { guest, linked })
            await player.Send("/removeAccount", new() { ["removeFlag"] = true, ["guestLogined"] = true, ["gdpr"] = false });
        // Signing in during the waiting time works and reports the state 1, but does not itself
        // take back the removal.
        Assert.Equal(1, (int)(await linked.SignIn())["userInfo"]!["removeAccountState"]!);

        server.Clock.Time = server.Clock.Time.AddHours(2);
        // Look carries out the removals that are due, so it is called after each move of the
        // clock.
        await server.Host.Server.Look();
        Assert.Equal("duplicateConnect", (string?)(await guest.Send("/checkUpdate"))["failReason"]);
        Assert.True((bool)(await linked.Send("/restoreAccount"))["success"]!);
        // With nothing left to restore, a second attempt is refused.
        Assert.False((bool)(await linked.Send("/restoreAccount"))["success"]!);

        await linked.Send("/removeAccount", new() { ["removeFlag"] = true });
        // The removal was asked for anew, so the month counts from here, and 31 days are past it.
        server.Clock.Time = server.Clock.Time.AddDays(31);
        await server.Host.Server.Look();
        Assert.Equal("duplicateConnect", (string?)(await linked.Send("/checkUpdate"))["failReason"]);
    }
}
