/*
 * Answers the client's ranking requests by choosing a Board and turning its places into JSON rows.
 * Show builds the usual answer, a list and the caller's own row, while PlayerRow and GuildRow fill
 * in whom a place belongs to. The owner passed along must fit the board: a user index for players,
 * a guild index for guilds, with 0 for a caller who has no guild. Stored times are negative, so
 * the defense actions turn the sign back before answering.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>The lists that players compare themselves in.</summary>
public static class Rankings
{
    [Action("/bossRanking", Who.Player)]
    static Reply BossRanking(Call call)
    {
        // The guild battle ranks guilds, so the caller is looked up by his guild; without one the
        // owner is 0 and Show leaves out his row.
        if (call.Body.Text("type") == "Guild")
            return Show(call, Board.OfGuildBattle(call, Calendar.GuildWeek(call.Now)), call.Seat?.GuildIdx ?? 0, place => GuildRow(call, place, "damage"));

        var board = Board.OfBoss(call, Calendar.Boss.Of(call.Now));
        // Within numbers the members anew from 1, so rank 40 among all players can be rank 1 here.
        // Without a guild the query looks for index 0.
        if (call.Body.Text("type") == "GuildMember")
            board = board.Within(call.Data.All($"select user_idx from guild_member where guild_idx = {call.Seat?.GuildIdx ?? 0}", row => row.GetInt32(0))
                .ToHashSet());
        return Show(call, board, call.UserIdx, place => PlayerRow(call, place).With("damage", place.Value));
    }

    [Action("/defenseRanking", Who.Player)]
    static Reply DefenseRanking(Call call) => Show(call, Board.OfDefense(call, call.Body.Int("defenseNum"), Calendar.GuildWeek(call.Now)), call.UserIdx,
        place => PlayerRow(call, place).With("recordTime", -place.Value));

    [Action("/chapterRanking", Who.Player)]
    static Reply ChapterRanking(Call call) => Show(call, Board.OfChapters(call), call.UserIdx,
        place => PlayerRow(call, place).With("chapterNum", (int)place.Value).With("equippedCostumes", Profiles.Costumes(call, place.Owner)));

    /// <summary>
    /// Unlike Show, this treats only rankType 0 as the first page; other values give the page
    /// around the caller's guild. Rows carry no experience, as no value field is named.
    /// </summary>
    [Action("/guildRanking", Who.Player)]
    static Reply GuildRanking(Call call)
    {
        var board = Board.OfGuilds(call);
        var own = call.Seat is { } seat ? GuildRow(call, board.Of(seat.GuildIdx), null) : null;
        var rows = call.Body.Int("rankType") == 0 ? board.FirstPage : board.Show(2, call.Seat?.GuildIdx ?? 0);
        return Reply.Ok().With("rankings", new JsonArray([.. rows.Select(place => (JsonNode?)GuildRow(call, place, null))])).With("myRank", own);
    }

    /// <summary>Here the client asks for a record.</summary>
    [Action("/getMyChapterRank", Who.Player)]
    static Reply GetMyChapterRank(Call call)
    {
        // A player without a place still gets a row, with rank -1, power -1 and chapter 0.
        var place = Board.OfChapters(call).Of(call.UserIdx);
        return Reply.Ok().With("myRank", PlayerRow(call, place).With("chapterNum", (int)place.Value)
            .With("equippedCostumes", Profiles.Costumes(call, call.UserIdx)));
    }

    /// <summary>And in these two for a number, 0 without a place.</summary>
    [Action("/bossMyRank", Who.Player)]
    static Reply BossMyRank(Call call)
    {
        var place = call.Body.Text("type") == "Guild"
            ? Board.OfGuildBattle(call, Calendar.GuildWeek(call.Now)).Of(call.Seat?.GuildIdx ?? 0)
            : Board.OfBoss(call, Calendar.Boss.Of(call.Now)).Of(call.UserIdx);
        // The board says -1 for no place, and the client expects 0 here.
        return Reply.Ok().With("myRank", Math.Max(0, place.Rank));
    }

    [Action("/defenseMyRank", Who.Player)]
    static Reply DefenseMyRank(Call call)
    {
        var place = Board.OfDefense(call, call.Body.Int("defenseNum"), Calendar.GuildWeek(call.Now)).Of(call.UserIdx);
        return Reply.Ok().With("recordTime", -place.Value).With("myRank", Math.Max(0, place.Rank));
    }

    /// <summary>Nothing opens battles between players yet.</summary>
    [Action("/pvpRanking", Who.Player)]
    static Reply PvpRanking(Call call) => Reply.Ok().With("rankings", new JsonArray());

    [Action("/pvpHistory", Who.Player)]
    static Reply PvpHistory(Call call) => Reply.Ok().With("histories", new JsonArray());

    /// <summary>
    /// Owner 0 means no guild, so there is no own row; Reply.With drops the null and the field is
    /// missing from the answer.
    /// </summary>
    static Reply Show(Call call, Board board, int owner, Func<Place, JsonObject?> row) => Reply.Ok()
        .With("rankings", new JsonArray([.. board.Show(call.Body.Int("rankType"), owner).Select(place => (JsonNode?)row(place))]))
        .With("myRank", owner == 0 ? null : row(board.Of(owner)));

    static JsonObject PlayerRow(Call call, Place place)
    {
        var row = Profiles.Card(call, place.Owner);
        row["rank"] = place.Rank;
        row["power"] = place.Power;
        return row;
    }

    /// <summary>
    /// Null when no guild is found for the index. In a list that leaves a null element in its
    /// position, while as the caller's own row it is left out.
    /// </summary>
    static JsonObject? GuildRow(Call call, Place place, string? value)
    {
        if (GuildPages.Info(call, place.Owner) is not { } guild)
            return null;
        guild["rank"] = place.Rank;
        return value is null ? guild : guild.With(value, place.Value);
    }

    /// <summary>
    /// Unlike Reply.With, this writes a null into the row instead of leaving the field out.
    /// </summary>
    static JsonObject With(this JsonObject row, string field, JsonNode? value)
    {
        row[field] = value;
        return row;
    }
}
