using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>
/// What operators tell all players: announcements that pop up, and lines of the ticker.
/// The game reads one text in Korean and one in every other language: that is the reader's own where the table of languages knows it, else English.
/// </summary>
public static class Notices
{
    public static JsonArray Announcements(Call call, string language) => new([.. call.Data.All($"""
        select idx, title_kr, title_en, message_kr, message_en, url_kr, url_en, from_at, until_at from notice
        where kind = 'pop' and from_at <= {call.Now} and until_at > {call.Now} order by idx desc
        """, row => (JsonNode)new JsonObject
    {
        ["idx"] = row.GetInt64(0),
        ["title_kr"] = row.GetString(1), ["title_en"] = Abroad(call, language, row.GetString(1), row.GetString(2)),
        ["message_kr"] = row.GetString(3).ReplaceLineEndings("\n"), ["message_en"] = Abroad(call, language, row.GetString(3), row.GetString(4)),
        ["url_kr"] = row.GetString(5), ["url_en"] = row.GetString(6),
        ["fromDate"] = Moments.TextWithZone(row.GetInt64(7)), ["toDate"] = Moments.TextWithZone(row.GetInt64(8)),
    })]);

    public static JsonArray Tickers(Call call, string language) => new([.. call.Data.All($"""
        select message_kr, message_en, frequency, until_at from notice where kind = 'ticker' and from_at <= {call.Now} and until_at > {call.Now} order by idx
        """, row => (JsonNode)new JsonObject
    {
        ["message"] = OneLine(row.GetString(0)), ["message_en"] = OneLine(Abroad(call, language, row.GetString(0), row.GetString(1))),
        ["frequency"] = row.GetDouble(2), ["untilDate"] = Moments.Text(row.GetInt64(3)),
    })]);

    static string Abroad(Call call, string language, string korean, string english)
    {
        var key = korean.ReplaceLineEndings("\\n");
        var own = language == "EN" ? key : call.Server.Tables.Localise(key, language);
        return (own == key ? english : own).ReplaceLineEndings("\n");
    }

    /// <summary>For the ticker the client makes line breaks of a backslash and an n.</summary>
    static string OneLine(string text) => text.ReplaceLineEndings("\\n");
}
