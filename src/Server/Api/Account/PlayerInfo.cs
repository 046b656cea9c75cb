/*
 * Builds the player's state for the answer to a sign-in. The stored record comes first and the
 * rest is laid over it, so a record field of the same name is replaced. Guild, notices, events and
 * rotations are worked out for the moment or day of the call; SignIn then adds the session and the
 * login key to the same object.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>The record as a sign-in hands it over: the stored fields, and what is kept elsewhere.</summary>
public static class PlayerInfo
{
    public static JsonObject Read(Call call, int user)
    {
        var data = call.Data;
        var info = new Record(data, user).Read();
        data.First($"""
            select user_id, nickname, cloud_id, dev_grade, remove_asked_at from account join player using (user_idx) where user_idx = {user}
            """, row =>
        {
            info["userIdx"] = user;
            info["userId"] = row.GetString(0);
            info["userNickName"] = row.GetString(1);
            info["firebaseId"] = row.IsDBNull(2) ? "" : row.GetString(2);
            info["devGrade"] = row.GetInt64(3);
            // State 1 means that a removal is pending. Only then is a time sent, and it is the
            // moment of asking, not the one when the account goes.
            info["removeAccountState"] = row.IsDBNull(4) ? 0 : 1;
            if (!row.IsDBNull(4))
                info["removeAccountTime"] = Moments.Text(row.GetInt64(4));
            return true;
        });
        // A player without a guild has no seat and gets 0.
        info["guildIdx"] = GuildSeat.Of(data, user)?.GuildIdx ?? 0;
        info["chatBlocks"] = ChatBlocks.Read(data, user);
        info["notices"] = Notices.Tickers(call, Languages.Of(data, user));
        info["passSeason"] = Events.Season(call.Today);
        info["serverEvent"] = Events.Season(call.Today);
        info["serverEvents"] = Events.ServerEvents(call.Today);
        foreach (var group in Rotation.Packages.Concat(Rotation.Mileage))
            info[group] = Rotation.Of(call.Server, group, call.Now);
        info["hotTimes"] = call.Server.Events.HotTimes(call.Now);
        return info;
    }
}
