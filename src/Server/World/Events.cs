using System.Text.Json.Nodes;
using Orvantis.Game;

namespace Orvantis.Server;

/// <summary>Seasons, events and hot times: all of them follow from the clock.</summary>
public sealed class Events(Settings settings, GameTables tables)
{
    static readonly string[] OddSeason = ["missionEvent", "changeEvent", "attendance", "dice", "battlePass"];
    static readonly string[] EvenSeason = ["missionEvent2", "changeEvent2", "roulette", "attendance2", "battlePass2"];

    /// <summary>As the client reads them, but for their dates.</summary>
    readonly List<JsonObject> hotTimes = Csv.ReadWorld(settings, "HotTimes", row => new JsonObject
    {
        ["rewards"] = Scaled(Rewards.Read(row, "rewards", tables)),
        ["rewards2"] = Scaled(Rewards.Read(row, "rewards2", tables)),
        ["type"] = $"{row.OneOf<HotTimeInfo.Type>("type")}",
        ["fromTime"] = Time(row, "fromTime"),
        ["toTime"] = Time(row, "toTime"),
        ["fromTime2"] = Time(row, "fromTime2"),
        ["toTime2"] = Time(row, "toTime2"),
        ["buff135"] = Names(row.Text("buff135")),
        ["buff246"] = Names(row.Text("buff246")),
        ["buff0"] = Names(row.Text("buff0")),
        ["buffs"] = null,
        ["buffs2"] = null,
    });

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
        return new([.. hotTimes.Select(hotTime =>
        {
            var told = hotTime.DeepClone();
            told["fromDate"] = Moments.Text(month.ToUnixTimeSeconds());
            told["toDate"] = Moments.Text(month.AddMonths(1).AddDays(-1).ToUnixTimeSeconds());
            return told;
        })]);
    }

    /// <summary>What the reward window that is open now pays, and when it opened; null outside of all.</summary>
    public (long Opened, JsonArray Rewards)? OpenReward(long now)
    {
        foreach (var hotTime in hotTimes.Where(static hotTime => hotTime.Text("type") == nameof(HotTimeInfo.Type.reward)))
            foreach (var (from, to, rewards) in new[] { ("fromTime", "toTime", "rewards"), ("fromTime2", "toTime2", "rewards2") })
                if (MomentToday(now, hotTime.Text(from)) is { } opened && MomentToday(now, hotTime.Text(to)) is { } closes && now >= opened && now < closes)
                    return (opened, (JsonArray?)hotTime[rewards]?.DeepClone() ?? []);
        return null;
    }

    /// <summary>In hours and minutes as the client reads them, so that a day may end at 24:00.</summary>
    static long? MomentToday(long now, string time) =>
        time.Split(':') is [var hours, var minutes, ..] && int.TryParse(hours, out var hour) && int.TryParse(minutes, out var minute)
            ? Moments.StartOfDay(Moments.DayOf(now)) + hour * Moments.Hour + minute * Moments.Minute : null;

    /// <summary>May be empty. The client shows it without its seconds, so it always has them.</summary>
    static string Time(CsvRow row, string column) => row.Text(column) is var text && (text.Length == 0 || MomentToday(0, text) is not null)
        ? text.Count(':'.Equals) == 1 ? text + ":00" : text : throw row.Fault($"\"{text}\" is no time. It looks like 12:00.");

    static JsonArray? Scaled(JsonArray rewards)
    {
        foreach (var reward in rewards)
            reward!["scale"] = 1;
        return rewards.Count > 0 ? rewards : null;
    }

    static JsonArray? Names(string names) => names.Length == 0 ? null : new([.. names.Split(' ').Select(name => (JsonNode)name)]);
}
