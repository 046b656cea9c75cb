namespace Orvantis.Server;

/// <summary>Each device signs in with a key of its own; the ten that a player has used last are valid.</summary>
public static class LoginKeys
{
    const int Kept = 10;

    /// <summary>0 for a key that opens nothing.</summary>
    public static int Owner(Connection data, string key) =>
        (int)data.Value<long>($"select user_idx from login_key where key_hash = {Secret.Hash(key)}");

    public static bool Fits(Connection data, int user, string key) => user > 0 && Owner(data, key) == user;

    /// <summary>For a device that signs in: its own key goes on as the newest. One that has none gets one.</summary>
    public static string Renew(Connection data, int user, string key, long now)
    {
        if (!Fits(data, user, key))
            key = Secret.New();
        Keep(data, user, key, now);
        return key;
    }

    public static void Keep(Connection data, int user, string key, long now)
    {
        data.Run($"insert or replace into login_key values ({Secret.Hash(key)}, {user}, {now})");
        data.Run($"""
            delete from login_key where user_idx = {user} and key_hash not in
                (select key_hash from login_key where user_idx = {user} order by made_at desc, key_hash limit {Kept})
            """);
    }
}
