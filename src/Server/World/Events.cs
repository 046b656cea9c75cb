using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Seasons, events and hot times: all of them follow from the clock.</summary>
public sealed class Events(string content)
{
    static readonly string[] OddSeason = ["missionEvent", "changeEvent", "attendance", "dice", "battlePass"];
    static readonly string[] EvenSeason = ["missionEvent2", "changeEvent2", "roulette", "attendance2", "battlePass2"];

    readonly List<CsvRow> hotTimes = Csv.Read(Path.Combine(content, "World", "HotTimes.csv"));

    public static JsonObject Season(long day)
    {
        var season = Calendar.SeasonOf(day);
        return new() { ["season"] = season, ["fromUntilDate"] = new JsonArray(Start(season), Start(season + 1)) };
    }

    public static JsonArray ServerEvents(long day)
    {
        var season = Calendar.SeasonOf(day);
        var types = season % 2 == 1 ? OddSeason : EvenSeason;
        return new([.. types.Select((type, i) => (JsonNode)new JsonObject
        {
            ["idx"] = season * 10 + i, ["type"] = type, ["num"] = season, ["fromDate"] = Start(season), ["toDate"] = Start(season + 1),
            ["fromTime"] = "00:00:00", ["toTime"] = "00:00:00", ["rewards"] = null, ["quests"] = null, ["title"] = "",
        })]);
    }

    static JsonNode Start(int season) => Moments.Text(Moments.StartOfDay(Calendar.StartOfSeason(season)));

    /// <summary>They run all the time; the client is told of the current month.</summary>
    public JsonArray HotTimes(long now)
    {
        var today = Moments.Korean(now);
        var month = new DateTimeOffset(today.Year, today.Month, 1, 0, 0, 0, Moments.Offset);
        return new([.. hotTimes.Select(row => (JsonNode)new JsonObject
        {
            ["rewards"] = Scaled(row.Rewards("rewards")), ["rewards2"] = Scaled(row.Rewards("rewards2")), ["type"] = row.Text("type"),
            ["fromDate"] = Moments.Text(month.ToUnixTimeSeconds()), ["toDate"] = Moments.Text(month.AddMonths(1).AddDays(-1).ToUnixTimeSeconds()),
            ["fromTime"] = row.Text("fromTime"), ["toTime"] = row.Text("toTime"), ["fromTime2"] = row.Text("fromTime2"), ["toTime2"] = row.Text("toTime2"),
            ["buff135"] = Names(row.Text("buff135")), ["buff246"] = Names(row.Text("buff246")), ["buff0"] = Names(row.Text("buff0")),
            ["buffs"] = null, ["buffs2"] = null,
        })]);
    }

    /// <summary>What the reward window that is open now pays, and when it opened; null outside of all.</summary>
    public (long Opened, JsonArray Rewards)? OpenReward(long now)
    {
        foreach (var row in hotTimes.Where(row => row.Text("type") == "reward"))
            foreach (var (from, to, rewards) in new[] { ("fromTime", "toTime", "rewards"), ("fromTime2", "toTime2", "rewards2") })
                if (MomentToday(now, row.Text(from)) is { } opened && MomentToday(now, row.Text(to)) is { } closes && now >= opened && now < closes)
                    return (opened, Rewards.Parse(row.Text(rewards)));
        return null;
    }

    static long? MomentToday(long now, string time) =>
        TimeSpan.TryParse(time, out var span) ? Moments.StartOfDay(Moments.DayOf(now)) + (long)span.TotalSeconds : null;

    static JsonArray? Scaled(string rewards)
    {
        if (rewards.Length == 0)
            return null;
        var list = Rewards.Parse(rewards);
        foreach (var reward in list)
            reward!["scale"] = 1;
        return list;
    }

    static JsonArray? Names(string names) => names.Length == 0 ? null : new([.. names.Split(' ').Select(name => (JsonNode)name)]);
}
