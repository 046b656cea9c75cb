using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>An action's answer.</summary>
public sealed class Reply
{
    public JsonObject Json { get; }

    Reply(bool success) => Json = new() { ["success"] = success };

    public static Reply Ok() => new(true);

    public static Reply Refuse(string reason) => new Reply(false).With("failReason", reason);

    /// <summary>Nothing proves that the account is his. The client offers another one then, so no passing fault may answer with this.</summary>
    public static Reply RefuseLogin() => Refuse(Refusal.Login).With("wrongLogin", true);

    public string? FailReason => (string?)Json["failReason"];

    /// <summary>Sets a field; a null leaves it out, since a number of the client can't be null.</summary>
    public Reply With(string field, JsonNode? value)
    {
        if (value is not null)
            Json[field] = value;
        return this;
    }

    /// <summary>Fields of the player's record that change on his side too.</summary>
    public Reply Update(string field, JsonNode? value) => WithIn("updateUserInfo", field, value);

    /// <summary>Changes that the client adds to its own numbers and saves.</summary>
    public Reply Add(string field, double increment) => WithIn("addValues", field, increment);

    /// <summary>A named deadline.</summary>
    public Reply Deadline(string key, long moment) => WithIn("myDateTime", key, Moments.Text(moment));

    Reply WithIn(string group, string field, JsonNode? value)
    {
        if (Json[group] is not JsonObject fields)
            Json[group] = fields = [];
        fields[field] = value;
        return this;
    }
}
