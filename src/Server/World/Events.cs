using System.Text.Json.Nodes;
using Orvantis.Game;

namespace Orvantis.Server;

/// <summary>Seasons, events and hot times: all of them follow from the clock.</summary>
public sealed class Events
{
    static readonly string[] OddSeason = ["missionEvent", "changeEvent", "attendance", "dice", "battlePass"];
    static readonly string[] EvenSeason = ["missionEvent2", "changeEvent2", "roulette", "attendance2", "battlePass2"];

    /// <summary>What a buff may double.</summary>
    static readonly string[] Doubled = [.. Enum.GetNames<HotTimeInfo.Drop>(), .. Enum.GetNames<BattlePanel.Type>()];

    /// <summary>As the client reads them, but for their dates.</summary>
    readonly List<JsonObject> hotTimes = [];

    /// <summary>In minutes of the day.</summary>
    readonly List<(int From, int To, JsonArray Rewards)> rewardWindows = [];

    public Events(Settings settings, GameTables tables)
    {
        foreach (var row in Csv.ReadWorld(settings, "HotTimes"))
            AddHotTime(row, tables);
    }

    void AddHotTime(CsvRow row, GameTables tables)
    {
        var type = row.OneOf("type", Enum.GetNames<HotTimeInfo.Type>());
        var hotTime = new JsonObject { ["type"] = type, ["buffs"] = null, ["buffs2"] = null };
        foreach (var days in new[] { "buff135", "buff246", "buff0" })
            hotTime[days] = row.SomeOf(days, Doubled).ToArray() is { Length: > 0 } buffs ? new JsonArray([.. buffs]) : null;

        foreach (var window in new[] { "", "2" })
        {
            var hours = row.Hours("fromTime" + window, "toTime" + window);
            var rewards = Rewards.Read(row, "rewards" + window, tables);
            hotTime["fromTime" + window] = Text(hours?.From);
            hotTime["toTime" + window] = Text(hours?.To);
            hotTime["rewards" + window] = rewards.Count > 0 ? Scaled(rewards) : null;
            if (hours is var (from, to) && type == nameof(HotTimeInfo.Type.reward))
                rewardWindows.Add((from, to, rewards));
        }
        hotTimes.Add(hotTime);
    }

    static string Text(int? minute) => minute is { } given ? $"{given / 60:00}:{given % 60:00}:00" : "";

    static JsonArray Scaled(JsonArray rewards)
    {
        var scaled = (JsonArray)rewards.DeepClone();
        foreach (var reward in scaled)
            reward!["scale"] = 1;
        return scaled;
    }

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
        var midnight = Moments.StartOfDay(Moments.DayOf(now));
        var minute = (now - midnight) / Moments.Minute;
        foreach (var (from, to, rewards) in rewardWindows)
            if (from <= minute && minute < to)
                return (midnight + from * Moments.Minute, (JsonArray)rewards.DeepClone());
        return null;
    }
}
