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

    public int Owner(Connection data) => (int)data.Value<long>($"select user_idx from account where cloud_id = {Id}");

    public void Link(Connection data, int user)
    {
        var profile = new JsonObject
        {
            ["_FBUser_DisplayName"] = Words.Clean(Token.Text("displayName"), 100),
            ["_FBUser_Email"] = Words.Clean(Token.Text("email"), 200),
            ["_FBUser_ProviderId"] = Words.Clean(Token.Text("providerId"), 100),
            ["_FBUser_UserId"] = Id,
        };
        data.Run($"update account set cloud_id = {Id}, cloud_profile = {Json.Write(profile)} where user_idx = {user}");
    }
}
