/*
 * Keeps the operators' settings in memory, so that a request can be turned away without a query.
 * Read builds a new State from the tables setting and address_block, and the other members answer
 * from it until the next Read. Refuse is the check for each request: first the address, then
 * maintenance, then the client's build.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What operators have written into the database, read again every ten seconds: closed addresses, maintenance, the oldest client.</summary>
public sealed class Gates(Clock clock, Settings settings)
{
    /// <summary>
    /// Loaded once with the object; Read only merges these addresses in again.
    /// </summary>
    readonly List<(string Name, string Address)> pages = Csv.ReadWorld(settings, "Pages", static row => (row.Needed("name"), row.WebPage("address")));

    sealed record State(Dictionary<string, (long Until, string Message)> Addresses, JsonObject? Maintenance, double MinimumBuild, JsonObject RemoteConfig);

    /// <summary>
    /// Holds until the first Read: no address closed, no maintenance and no minimum build.
    /// </summary>
    State state = new([], null, 0, []);

    /// <summary>Always all keys: the client sets a missing one back to its default.</summary>
    public JsonObject RemoteConfig => (JsonObject)state.RemoteConfig.DeepClone();

    /// <summary>
    /// A number outside 1 to 255 falls back to the fixed one: 0 or 300 for the village gives 20.
    /// </summary>
    public int Seats(bool village) => state.RemoteConfig.Int(village ? "photonVillageMaxPlayers" : "photonBattleMaxPlayers") is > 0 and <= 255 and var seats
        ? seats : village ? 20 : 5;

    /// <summary>True when the configuration has changed.</summary>
    public bool Read(Connection data)
    {
        var settings = data.All($"select key, value from setting", row => (Key: row.GetString(0), Value: row.GetString(1)))
            .ToDictionary(row => row.Key, row => Json.Parse(row.Value));
        // Three layers, of which the later wins: the defaults, the pages, then what operators have
        // set.
        var remoteConfig = DefaultRemoteConfig();
        foreach (var (name, address) in pages)
            remoteConfig[name] = address;
        foreach (var (key, value) in settings.GetValueOrDefault("remoteConfig") as JsonObject ?? [])
            remoteConfig[key] = value?.DeepClone();

        // Has to be compared before the new state replaces the old one. The first Read reports a
        // change, since the configuration starts out empty.
        var changed = !JsonNode.DeepEquals(remoteConfig, state.RemoteConfig);
        // Assigned only when all parts are built, so a query that throws leaves the earlier state
        // in force.
        state = new(
            data.All($"select address, until_at, message from address_block", row => (row.GetString(0), (row.GetInt64(1), row.GetString(2)))).ToDictionary(),
            settings.GetValueOrDefault("maintenance") as JsonObject,
            settings.GetValueOrDefault("minimumBuild").AsNumber() ?? 0,
            remoteConfig);
        return changed;
    }

    /// <summary>
    /// An end of 0 means no end. Others are compared with the clock, so a block runs out without
    /// another Read.
    /// </summary>
    public bool IsClosed(string address) => state.Addresses.TryGetValue(address, out var block) && (block.Until == 0 || block.Until > clock.Now);

    /// <summary>Without an end it lasts until it is deleted; with one that no calendar has it doesn't begin, or a slip would shut all out.</summary>
    public bool InMaintenance => state.Maintenance is { } notice && (!notice.ContainsKey("toDate") || Moments.Parse(notice.Text("toDate")) > clock.Now);

    public Reply? Refuse(JsonObject body, string address)
    {
        var now = state;
        if (IsClosed(address))
        {
            var (until, message) = now.Addresses[address];
            return Reply.Refuse(Refusal.IpBanned).With("message", message.Length > 0 ? message : null)
                .With("untilBlock", until > 0 ? Moments.Text(until) : null);
        }
        if (InMaintenance)
        {
            // The notice in the state serves all requests, so the time is added to a copy.
            var message = (JsonObject)now.Maintenance!.DeepClone();
            message["serverTime"] = Moments.Text(clock.Now);
            return Reply.Refuse(Refusal.Maintenance).With("message", message);
        }
        // A missing build number counts as 0 and is refused as soon as a minimum above 0 is set.
        return (body.Number("buildNum") ?? 0) < now.MinimumBuild
            ? Reply.Refuse(Refusal.NeedUpdate).With("marketAppUrl", now.RemoteConfig["marketAppUrl"]?.DeepClone())
            : null;
    }

    static JsonObject DefaultRemoteConfig() => new()
    {
        ["photonVillageMaxPlayers"] = 20,
        ["photonBattleMaxPlayers"] = 5,
        ["remainReqCheckTimeNormal"] = 4,
        ["villageBallCount"] = 1,
        ["useSystemMessageDefenseRank"] = true,
        ["systemMessageDefenseRank"] = 100,
        ["powerSavingFrameRate"] = 15,
        ["bugMonsterRestartCount"] = 3,
        ["resetBallPositionTime"] = 180,
        ["guildBattleIncreaseLevel"] = 8,
        ["guildBattleDayAddMinute"] = -25,
        ["showGuildBattle"] = true,
        ["showRewardAdFailedToLoaded"] = false,
        ["showRewardAdFailedToShow"] = false,
        ["checkPingTimeout"] = 30,
        ["defenseDayWeekDay"] = 4,
        ["liberationExtend"] = true,
        ["fpsLow"] = 30,
        ["fpsMedium"] = 60,
        ["fpsHigh"] = 120,
        ["replaceLocalizeCSVCompressedB64"] = "",
    };
}
