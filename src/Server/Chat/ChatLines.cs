using System.Text.Json.Nodes;
using System.Text.RegularExpressions;

namespace Orvantis.Server;

/// <summary>Stored chat lines. Whoever writes one decides only its text: name, guild and rank are ours.</summary>
public static partial class ChatLines
{
    const int Kept = 200, LongestLine = 1000, MostLetters = 200;
    const string ForEveryLanguage = "<localize>-";

    /// <summary>By key, oldest first.</summary>
    public static List<(long Time, JsonNode Line)> Last(Connection data, string channel, int count)
    {
        var lines = data.All($"select time, line from chat_line where channel = {channel} order by time desc limit {count}",
            row => (row.GetInt64(0), Json.Parse(row.GetString(1))!));
        lines.Reverse();
        return lines;
    }

    public static void Add(Connection data, GameServer server, ChatChannel channel, int user, string message, bool isSystem, int rank)
    {
        var author = data.First($"""
            select nickname, coalesce(name, ''), coalesce(mark_idx, -1) from player left join guild_member using (user_idx) left join guild using (guild_idx) where user_idx = {user}
            """, row => (Name: row.GetString(0), Guild: row.GetString(1), Mark: row.GetInt32(2)));
        var time = Math.Max(TicksOf(server.Clock.KoreanNow), data.Value<long>($"select max(time) from chat_line where channel = {channel.Name}") + 1);
        var showsGuild = !isSystem || channel.Guild > 0;
        var line = Make(isSystem ? -1 : rank, isSystem ? "" : author.Name, showsGuild ? author.Guild : "", showsGuild ? author.Mark : -1, message, user, time);
        data.Run($"insert into chat_line values ({channel.Name}, {time}, {Json.Write(line)})");
        data.Run($"""
            delete from chat_line where channel = {channel.Name} and time < (select min(time) from (select time from chat_line where channel = {channel.Name} order by time desc limit {Kept}))
            """);
    }

    public static JsonObject Make(int rank, string name, string guild, int mark, string message, int user, long time) => new()
    {
        ["myRank"] = rank,
        ["userNickName"] = name,
        ["guildName"] = guild,
        ["guildMarkIdx"] = mark,
        ["message"] = message,
        ["userIdx"] = user,
        ["time"] = time,
    };

    /// <summary>Hundreds of nanoseconds on the Korean clock since the year 1.</summary>
    public static long TicksOf(DateTimeOffset korean) => korean.DateTime.Ticks;

    /// <summary>News of a guild, which each reader sees in his language.</summary>
    /// <param name="translated">The argument that is a text of the game and no name.</param>
    public static string News(string format, IEnumerable<string> names, int? translated = null) => ForEveryLanguage + Json.Write(new JsonObject
    {
        ["type"] = "guild",
        ["format"] = format,
        ["args"] = new JsonArray([.. names.Select(static name => (JsonNode)name)]),
        ["localizeRequiredArgIdxs"] = translated is { } place ? new JsonArray(place) : new JsonArray(),
    });

    /// <summary>A line that a player's game tells of an event; the texts inside of news are looked at like any other.</summary>
    public static string CleanEvent(string text)
    {
        if (!text.StartsWith(ForEveryLanguage, StringComparison.Ordinal))
            return KeepKnownTags(text) is var line && WithoutTags(line).Length <= MostLetters ? line : "";
        if (text.Length > LongestLine || Json.Parse(text[ForEveryLanguage.Length..]) is not JsonObject news)
            return "";

        var format = KeepKnownTags(news.Text("format"));
        var names = (news["args"] as JsonArray ?? []).Select(static name => KeepKnownTags(name?.ToString() ?? "")).ToList();
        return IsPlain(format, names) ? News(format, names) : "";
    }

    /// <summary>Every reader fills the names in, so none may have a width, or stand there so often that the line grows without end.</summary>
    static bool IsPlain(string format, List<string> names) =>
        Hole().Replace(format, "").IndexOfAny(['{', '}']) < 0
        && WithoutTags(Hole().Replace(format, hole => names.ElementAtOrDefault(hole.Value[1] - '0') ?? new('?', LongestLine))).Length <= MostLetters;

    /// <summary>Only colours and guild marks pass; what is left of a tag in a tag may be one again.</summary>
    public static string KeepKnownTags(string text)
    {
        var before = "";
        for (text = text.Length > LongestLine ? text[..LongestLine] : text; text != before;)
            (before, text) = (text, AnyTag().Replace(text, static tag => KnownTag().IsMatch(tag.Value) ? tag.Value : ""));
        return text;
    }

    public static string WithoutTags(string text) => AnyTag().Replace(text, "");

    [GeneratedRegex("{[0-9]}")]
    private static partial Regex Hole();

    [GeneratedRegex("<[^<>]*>")]
    private static partial Regex AnyTag();

    [GeneratedRegex("""^(<color=#[0-9A-Fa-f]{6,8}>|</color>|<sprite name="?GuildMarks_\d+"?>)$""")]
    private static partial Regex KnownTag();
}
