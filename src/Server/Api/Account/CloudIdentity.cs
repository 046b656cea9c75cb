using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>A sign-in with a cloud account, proven: its public id is the hash of a secret that only the account's owner has.</summary>
public sealed record CloudIdentity(string Id, JsonObject Token)
{
    /// <summary>Null without one, and for an id whose proof is missing or wrong.</summary>
    public static CloudIdentity? Of(JsonObject body)
    {
        var id = body.Text("firebaseId");
        return id.Length > 0 && Json.Parse(body.Text("idToken")) is JsonObject token
            && Convert.ToHexStringLower(Secret.Hash(token.Text("secret"))) == id.ToLowerInvariant()
            ? new(id.ToLowerInvariant(), token) : null;
    }

    string Provider => Words.Clean(Token.Text("providerId"), 100);
    string Email => Words.Clean(Token.Text("email"), 200).ToLowerInvariant();

    /// <summary>
    /// An e-mail that is known belongs to its first password: another one opens no second account, and counts as a wrong key.
    /// Whoever has tried too many hears nothing more, unless his device has a key to the account.
    /// </summary>
    public Reply? RefuseGuess(Call call)
    {
        var owner = Owner(call.Data);
        if (LoginKeys.Fits(call.Data, owner, call.Body.Text("loginKey")))
            return null;
        if (!call.Server.Limits.MayTryKey(call.Address))
            return Reply.Refuse(Refusal.Later);
        if (owner > 0 || !IsEmailKnown(call.Data))
            return null;
        call.Server.Limits.CountWrongKey(call.Address);
        return Reply.Refuse(Refusal.Password).With("wrongLogin", true);
    }

    bool IsEmailKnown(Connection data) => data.Any($"""
        select 1 from account where cloud_profile is not null
            and json_extract(cloud_profile, '$._FBUser_ProviderId') = {Provider} and json_extract(cloud_profile, '$._FBUser_Email') = {Email}
        """);

    /// <summary>Found by the e-mail as well: with another one beside it, a guessed password would not count.</summary>
    public int Owner(Connection data) => (int)data.Value<long>($"""
        select user_idx from account where cloud_id = {Id}
            and json_extract(cloud_profile, '$._FBUser_ProviderId') = {Provider} and json_extract(cloud_profile, '$._FBUser_Email') = {Email}
        """);

    /// <summary>False when the player has an account already, or the same id stands there with another e-mail.</summary>
    public bool Link(Connection data, int user)
    {
        var profile = new JsonObject
        {
            ["_FBUser_DisplayName"] = Words.Clean(Token.Text("displayName"), 100),
            ["_FBUser_Email"] = Email,
            ["_FBUser_ProviderId"] = Provider,
            ["_FBUser_UserId"] = Id,
        };
        return data.Run($"""
            update or ignore account set cloud_id = {Id}, cloud_profile = {Json.Write(profile)} where user_idx = {user} and cloud_id is null
            """) > 0;
    }
}
