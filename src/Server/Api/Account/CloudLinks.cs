/*
 * Finds an account by a cloud sign-in, a login key or a transfer key, and ties a cloud identity to
 * an existing account. The cloud paths first have the identity proven by CloudIdentity.Of, then
 * let RefuseGuess stop password guessing, and only after that show or link an account. ShowAccount
 * answers a device that has proven its right and hands it a login key, while getFirebaseUser only
 * adds the profile for a device that holds a valid key already.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Accounts found by a cloud sign-in or a key, and tied to one.</summary>
public static class CloudLinks
{
    [Action("/checkFirebaseId", Who.All, Changes = true)]
    static Reply CheckFirebaseId(Call call)
    {
        if (CloudIdentity.Of(call.Body) is not { } cloud)
            return Reply.RefuseLogin();
        if (cloud.RefuseGuess(call) is { } refusal)
            return refusal;
        // A proven identity without an account is no refusal: Owner gives 0 and the client hears
        // that there is none.
        return cloud.Owner(call.Data) is > 0 and var user ? ShowAccount(call, user) : Reply.Ok().With("accountExist", false);
    }

    [Action("/getFirebaseUser", Who.All)]
    static Reply GetFirebaseUser(Call call)
    {
        // A user id that is not found comes back as 0, so 0 stands for no account here and in the
        // other look-ups.
        var user = (int)call.Data.Value<long>($"select user_idx from account where user_id = {call.Body.Text("userId")}");
        if (user == 0)
            return Reply.Ok().With("accountExist", false);
        if (!LoginKeys.Fits(call.Data, user, call.Body.Text("loginKey")))
            return Reply.RefuseLogin();
        return AddProfile(call, user, Reply.Ok().With("accountExist", true));
    }

    [Action("/linkFirebaseIdTitle", Who.All, Changes = true)]
    static Reply LinkFirebaseIdTitle(Call call)
    {
        var user = (int)call.Data.Value<long>($"select user_idx from account where user_id = {call.Body.Text("userId")}");
        return user > 0 && LoginKeys.Fits(call.Data, user, call.Body.Text("loginKey")) ? Link(call, user) : Reply.RefuseLogin();
    }

    [Action("/linkFirebaseIdSetting", Who.Player, Changes = true)]
    static Reply LinkFirebaseIdSetting(Call call) => Link(call, call.UserIdx);

    static Reply Link(Call call, int user)
    {
        if (CloudIdentity.Of(call.Body) is not { } cloud)
            return Reply.RefuseLogin();
        if (cloud.RefuseGuess(call) is { } refusal)
            return refusal;
        // The update touches only an account whose cloud id is still null, so linking a second
        // time is refused as Linked, even with the same identity.
        return cloud.Link(call.Data, user) ? Reply.Ok() : Reply.Refuse(Refusal.Linked);
    }

    /// <summary>A new transfer key ends the old one.</summary>
    [Action("/getAuthKey", Who.Player, Changes = true, KeepsNoAnswer = true)]
    static Reply GetAuthKey(Call call)
    {
        var key = Secret.NewForTyping();
        // Only the hash is stored. The plain key exists in this one answer, which is why the
        // action keeps none for a repeated request.
        call.Data.Run($"update account set transfer_hash = {Secret.Hash(key)} where user_idx = {call.UserIdx}");
        return Reply.Ok().With("authKey", key).Update("authKey", key);
    }

    [Action("/loadData", Who.All, Changes = true)]
    static Reply LoadData(Call call)
    {
        if (!call.Server.Limits.MayTryKey(call.Address))
            return Reply.Refuse(Refusal.Later);
        // Brings a typed key into the form that was hashed: " ab12 " is looked up as "AB12".
        var key = call.Body.Text("authKey").Trim().ToUpperInvariant();
        var user = (int)call.Data.Value<long>($"select user_idx from account where transfer_hash = {Secret.Hash(key)}");
        if (user > 0)
            return ShowAccount(call, user);
        call.Server.Limits.CountWrongKey(call.Address);
        return Reply.Refuse(Refusal.TransferKey);
    }

    /// <summary>
    /// Renew writes to login_key, so an action that ends here needs Changes = true. A key that fits
    /// the account already is returned as it was; otherwise the device gets a new one.
    /// </summary>
    static Reply ShowAccount(Call call, int user) => AddProfile(call, user, Reply.Ok()
        .With("accountExist", true)
        .With("userId", call.Data.Value<string>($"select user_id from account where user_idx = {user}"))
        .With("userIdx", user)
        .With("loginKey", LoginKeys.Renew(call.Data, user, call.Body.Text("loginKey"), call.Now)));

    static Reply AddProfile(Call call, int user, Reply reply)
    {
        call.Data.First($"select nickname, cloud_id, cloud_profile from account join player using (user_idx) where user_idx = {user}", row =>
        {
            reply.With("userNickName", row.GetString(0)).With("firebaseId", row.IsDBNull(1) ? "" : row.GetString(1));
            var profile = row.IsDBNull(2) ? null : Json.Parse(row.GetString(2)) as JsonObject;
            // All four fields are sent even without a stored profile, then as empty strings, so
            // the client need not tell a missing field from an empty one.
            foreach (var field in new[] { "_FBUser_DisplayName", "_FBUser_Email", "_FBUser_ProviderId", "_FBUser_UserId" })
                reply.With(field, profile?.Text(field) ?? "");
            return true;
        });
        return reply;
    }
}
