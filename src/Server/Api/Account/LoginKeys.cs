namespace Orvantis.Server;

/// <summary>Each device signs in with a key of its own; the ten newest of a player are valid.</summary>
public static class LoginKeys
{
    const int Kept = 10;

    public static bool Fits(Connection data, int user, string key) =>
        key.Length > 0 && data.Any($"select 1 from login_key where key_hash = {Secret.Hash(key)} and user_idx = {user}");

    public static string Make(Connection data, int user, long now)
    {
        var key = Secret.New();
        data.Run($"insert into login_key values ({Secret.Hash(key)}, {user}, {now})");
        data.Run($"""
            delete from login_key where user_idx = {user} and key_hash not in
                (select key_hash from login_key where user_idx = {user} order by made_at desc, key_hash limit {Kept})
            """);
        return key;
    }
}
