/*
 * Picks other players as allies and sends their builds. The start type in the body chooses the
 * way: one of the best runs of a defense level, random members of the caller's guild, or somebody
 * of similar power for every other value. All three leave the caller himself out and draw at
 * random, so the same request can bring different allies. Nothing is written.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Other players whom the device fields as allies, each as he once fought.</summary>
public static class Allies
{
    const int BestRuns = 10, MostAllies = 4;

    [Action("/getBattleUserInfo", Who.Player)]
    static Reply GetBattleUserInfo(Call call) => call.Body.Text("battleStartType") switch
    {
        "WithRanker" => Ranker(call),
        "Guild" => FellowMembers(call),
        _ => Equal(call),
    };

    static Reply Ranker(Call call)
    {
        var level = call.Body.Int("defenseNum");
        // The ten are taken after the caller has been left out, so his own run does not use up a
        // place.
        var best = Board.OfDefense(call, level, Calendar.GuildWeek(call.Now)).FirstPage.Where(place => place.Owner != call.UserIdx).Take(BestRuns).ToList();
        if (best.Count == 0)
            return Reply.Refuse(Refusal.Gone);

        var ally = best[Random.Shared.Next(best.Count)].Owner;
        var run = call.Data.First($"select loadout, track from defense_run where defense_num = {level} and user_idx = {ally}",
            row => (Loadout: row.GetString(0), Track: row.GetString(1)));
        // The build stored with the run goes first, as it belongs to the recorded track. If there
        // is none or it does not parse, the player's build from Builds.Of takes its place.
        return Reply.Ok()
            .With("battleUserInfo", run.Loadout is { } loadout && Json.Parse(loadout) is { } build ? build : Builds.Of(call, ally))
            .With("moveInfos", run.Track ?? "");
    }

    /// <summary>A guild of one has nobody to send, and that is no refusal.</summary>
    static Reply FellowMembers(Call call)
    {
        // Without a seat the guild index is 0, which stands for no guild, and the list stays
        // empty.
        var members = call.Data.All(
            $"select user_idx from guild_member where guild_idx = {call.Seat?.GuildIdx ?? 0} and user_idx <> {call.UserIdx}",
            row => row.GetInt32(0)).ToArray();
        Random.Shared.Shuffle(members);
        // Asking for 0 gives 1 and asking for 9 gives 4; a small guild sends fewer. As the members
        // are shuffled first, taking from the front is a random choice without repeats.
        var count = Math.Clamp(call.Body.Int("numOfAIPlayers"), 1, MostAllies);
        return Reply.Ok().With("battleUserInfos", new JsonArray([.. members.Take(count).Select(user => (JsonNode)Builds.Of(call, user))]));
    }

    /// <summary>Somebody of about his power.</summary>
    static Reply Equal(Call call)
    {
        var power = call.Record.Number("power1");
        // Names that the device does not want to meet; a missing or different value gives an empty
        // set.
        var except = (call.Body["exceptTargetUserNickNames"] as JsonArray ?? []).Select(name => name?.ToString()).ToHashSet();
        // Up to ten players from his power upwards and ten below it. Each half is a select of its
        // own, because in a union an order and limit would apply to the whole result.
        var real = call.Data.All($"""
            select user_idx, power, nickname from (select * from player where seed_pace is null and power >= {power} order by power limit 10)
            union select user_idx, power, nickname from (select * from player where seed_pace is null and power < {power} order by power desc limit 10)
            """, row => (User: row.GetInt32(0), Power: row.GetDouble(1), Name: row.GetString(2)));
        // Players of the Population join with the power they have at this moment, worked out and
        // not read from the table.
        var near = call.Server.Population.Players.Values
            .Select(player => (User: player.UserIdx, player.At(call.Server.Progress, call.Now).Power, player.Name))
            .Concat(real)
            .Where(player => player.User != call.UserIdx && !except.Contains(player.Name))
            .OrderBy(player => Math.Abs(Math.Log((player.Power + 1) / (power + 1))))
            .Take(5).ToList();
        // One of the five nearest at random, so the closest player is not the answer each time.
        return near.Count == 0 ? Reply.Refuse(Refusal.Gone)
            : Reply.Ok().With("battleUserInfo", Builds.Of(call, near[Random.Shared.Next(near.Count)].User));
    }
}
