using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>What operators tell all players: announcements that pop up, and lines of the ticker.</summary>
public static class Notices
{
    public static JsonArray Announcements(Connection data, long now) => new([.. data.All($"""
        select idx, title_kr, title_en, message_kr, message_en, url_kr, url_en, from_at, until_at from notice
        where kind = 'pop' and from_at <= {now} and until_at > {now} order by idx desc
        """, row => (JsonNode)new JsonObject
    {
        ["idx"] = row.GetInt64(0),
        ["title_kr"] = row.GetString(1), ["title_en"] = row.GetString(2),
        ["message_kr"] = row.GetString(3).ReplaceLineEndings("\n"), ["message_en"] = row.GetString(4).ReplaceLineEndings("\n"),
        ["url_kr"] = row.GetString(5), ["url_en"] = row.GetString(6),
        ["fromDate"] = Moments.TextWithZone(row.GetInt64(7)), ["toDate"] = Moments.TextWithZone(row.GetInt64(8)),
    })]);

    public static JsonArray Tickers(Connection data, long now) => new([.. data.All($"""
        select message_kr, message_en, frequency, until_at from notice where kind = 'ticker' and from_at <= {now} and until_at > {now} order by idx
        """, row => (JsonNode)new JsonObject
    {
        ["message"] = OneLine(row.GetString(0)), ["message_en"] = OneLine(row.GetString(1)),
        ["frequency"] = row.GetDouble(2), ["untilDate"] = Moments.Text(row.GetInt64(3)),
    })]);

    /// <summary>For the ticker the client makes line breaks of a backslash and an n.</summary>
    static string OneLine(string text) => text.ReplaceLineEndings("\\n");
}
