/*
 * Takes a device from the proof it has to a session and the full state of its player. NewLogin
 * keeps a fixed order: stop password guessing, find or create the player, link the cloud identity,
 * refuse a closed account, and only then renew the login key, store the device and start the
 * session. Find decides who is signing in, and StoreDevice takes over what the device says of
 * itself. Open lines are ended only after the commit, at sign-in as at logout.
 */
namespace Orvantis.Server;

/// <summary>From nobody to a player with a session.</summary>
public static class SignIn
{
    /// <summary>A new device makes its key itself, so that it finds its account again if the first answer is lost.</summary>
    const int ShortestKey = 32;

    static readonly string[] Consents = ["adPushAgree", "nightPushAgree", "gdprAgree"];

    [Action("/newLogin", Who.All, Changes = true)]
    static Reply NewLogin(Call call)
    {
        var (data, body) = (call.Data, call.Body);
        var loginKey = body.Text("loginKey");
        var cloud = CloudIdentity.Of(body);
        // Without a proven cloud identity cloud is null, and the sign-in goes on with the user id
        // and the login key.
        if (cloud?.RefuseGuess(call) is { } wrong)
            return wrong;
        var user = Find(call, loginKey, cloud);
        if (user < 0)
            return Reply.RefuseLogin();

        // His device hears of it for the first time, though its first answer may have been lost.
        var first = user == 0 || body.Text("userId").Length == 0;
        if (user == 0)
        {
            // Asked only when an account is really needed, so players who are found never meet
            // this limit.
            if (!call.Server.Limits.AllowNewAccount(call.Address))
                return Reply.Refuse(Refusal.Later);
            user = NewPlayer.Create(call, Languages.Known(body.Text("language")));
            // Must come before Renew below, which then finds the key valid and returns the same
            // one. A shorter key is not stored, so Renew replaces it with a new secret.
            if (loginKey.Length >= ShortestKey)
                LoginKeys.Keep(data, user, loginKey, call.Now);
            call.Server.Population.MakeRoom(call);
        }
        // The result is not looked at: an account that has a cloud id already stays as it is and
        // the sign-in goes on.
        if (first)
            cloud?.Link(data, user);
        // Needs the player found above, and stands before the key and the session so that a closed
        // account gets neither.
        if (Blocks.Refuse(data, user, call.Now) is { } refusal)
            return refusal;
        loginKey = LoginKeys.Renew(data, user, loginKey, call.Now);

        StoreDevice(call, user);
        Unheard.TakeBack(data, user, body.Text("heard"));
        AheadClock.SetRight(data, user, call.Now);
        var token = Session.Start(data, user, call.Now);
        data.Run($"update player set seen_at = {call.Now} where user_idx = {user}");
        // Waits for the commit, so that a sign-in that fails to be stored does not throw out the
        // device that is playing.
        call.AfterCommit(() =>
        {
            call.Server.Turns.Forget(user);
            call.Server.EndLines(user, Refusal.DuplicateConnect);
        });

        // Read only after StoreDevice, so the answer holds the consents and the language that came
        // with this request.
        var info = PlayerInfo.Read(call, user);
        info["httpToken"] = token;
        info["session"] = Session.NameOf(token);
        info["savedBy"] = new Record(data, user).Text(Save.SavedBy) ?? "";
        info["saveCount"] = new Record(data, user).Int(Save.SaveCount);
        info["loginKey"] = loginKey;
        return Reply.Ok()
            .With("first", first)
            .With("userInfo", info)
            .With("serverTime", Moments.Text(call.Now))
            .With("serverId", call.Server.Settings.ServerId)
            .With("pvpNum", 0)
            .With("remoteConfig", call.Server.Gates.RemoteConfig)
            .With("showNaverLounge", false);
    }

    /// <summary>Asked before a token is known, and only to hear that play may begin.</summary>
    [Action("/getEmergencyLuaScript", Who.All)]
    static Reply GetEmergencyLuaScript(Call call) => Reply.Ok();

    [Action("/logout", Who.Player, Changes = true)]
    static Reply Logout(Call call)
    {
        Session.End(call.Data, call.UserIdx);
        call.AfterCommit(() => call.Server.EndLines(call.UserIdx, null));
        return Reply.Ok();
    }

    /// <summary>The player, 0 for a new one, -1 when nothing proves that he is who he says.</summary>
    static int Find(Call call, string loginKey, CloudIdentity? cloud)
    {
        // A proven cloud account wins over the user id and key in the body. Next comes the user
        // id, which needs a fitting key: a wrong one is counted and gives -1. If the id is unknown
        // the key alone decides, and a key that opens nothing gives 0, hence a new account.
        if (cloud?.Owner(call.Data) is > 0 and var owner)
            return owner;
        var user = (int)call.Data.Value<long>($"select user_idx from account where user_id = {call.Body.Text("userId")}");
        if (user == 0)
            return LoginKeys.Owner(call.Data, loginKey);
        if (LoginKeys.Fits(call.Data, user, loginKey))
            return user;
        call.Server.Limits.CountWrongKey(call.Address);
        return -1;
    }

    static void StoreDevice(Call call, int user)
    {
        var (data, body) = (call.Data, call.Body);
        var record = new Record(data, user);
        // A consent missing from the body keeps its stored value; only those sent are set, as 0 or
        // 1.
        foreach (var consent in Consents.Where(body.ContainsKey))
            record.Set(consent, body.Int(consent) > 0 ? 1 : 0);
        data.Run($"update account set language = {Languages.Known(body.Text("language"))} where user_idx = {user}");
        // Tokens of 1 to 4095 characters are stored. Any other length is passed over without
        // refusing the sign-in.
        if (body.Text("fcm_token") is { Length: > 0 and < 4096 } token)
            data.Run($"insert or replace into push_token values ({token}, {user})");
    }
}
