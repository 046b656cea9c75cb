/*
 * Builds ordered rankings and answers places from them. Each factory gathers entries from stored
 * scores, player rows or guild experience, adds computed entries for seeded players where the
 * board has them, and leaves order and rank to the constructor. The factories go through
 * LongBoards.Find, which may hand one board to many callers within a minute, so a board must stay
 * unchanged once built. Owner is a user index on the player boards and a guild index on the guild
 * boards; callers must look up with the matching kind.
 */
namespace Orvantis.Server;

/// <param name="Rank">From 1; -1 without a place.</param>
/// <param name="Power">-1 when unknown.</param>
public readonly record struct Place(int Rank, int Owner, double Value, double Power);

/// <summary>A ranking of real players and the seeded ones between them.</summary>
public sealed class Board
{
    /// <summary>
    /// The page around a player starts half a page before his rank. Among 200 places, rank 100
    /// skips 75 and shows 76 to 125; rank 190 would skip 165 but is held at 150, so the page stays
    /// full. Without a place the rank is -1, which is clamped to 0 and gives the first page.
    /// </summary>
    const int Top = 3, Page = 50;

    readonly List<Place> places;

    /// <summary>
    /// Ranks that come in are overwritten. Equal values go by greater power, then by lower owner
    /// index, so places never share a rank: values 10, 10 and 7 become ranks 1, 2 and 3.
    /// </summary>
    Board(IEnumerable<Place> entries)
    {
        places = [.. entries.OrderByDescending(entry => entry.Value).ThenByDescending(entry => entry.Power).ThenBy(entry => entry.Owner)];
        for (var i = 0; i < places.Count; i++)
            places[i] = places[i] with { Rank = i + 1 };
    }

    public static Board OfBoss(Call call, long day) => OfScores(call, Scores.Boss, Moments.Number(day), call.UserIdx, real => real
        .Concat(Seeded(call).Select(player =>
            new Place(0, player.UserIdx, player.BossDamage(call.Server.Progress, call.Now, day), player.At(call.Server.Progress, call.Now).Power))));

    /// <summary>
    /// Times are negated so that the descending order puts the fastest first: -80 stands before
    /// -95. A seeded player without a time for this level is left out.
    /// </summary>
    public static Board OfDefense(Call call, int level, int week) => OfScores(call, Scores.Defense(level), week, call.UserIdx, real => real
        .Concat(from player in Seeded(call)
                let time = player.DefenseTime(call.Server.Progress, call.Now, level, week)
                where time is not null
                select new Place(0, player.UserIdx, -time.Value, player.At(call.Server.Progress, call.Now).Power)));

    /// <summary>
    /// This board comes from the player rows, not from the score table. The query skips rows with a
    /// seed_pace because those players are added from the population with their standing at this
    /// moment; without that they could appear twice.
    /// </summary>
    public static Board OfChapters(Call call) => call.Server.LongBoards.Find("chapter", 0, call.UserIdx,
        () => call.Data.Any($"select 1 from player where user_idx = {call.UserIdx} and cleared_chapter_num > 0"),
        () => new(call.Data
            .All($"select user_idx, cleared_chapter_num, power from player where seed_pace is null and cleared_chapter_num > 0",
                row => new Place(0, row.GetInt32(0), row.GetDouble(1), row.GetDouble(2)))
            .Concat(Seeded(call).Select(player => player.At(call.Server.Progress, call.Now) is var standing
                ? new Place(0, player.UserIdx, standing.ChapterNum, standing.Power) : default))));

    /// <summary>Damage of a guild's members; the seeded ones fight every day.</summary>
    public static Board OfGuildBattle(Call call, int week) => OfScores(call, Scores.Guild, week, call.Seat?.GuildIdx ?? 0, scores =>
    {
        var real = scores.ToDictionary(place => place.Owner);
        // The running week counts only the days begun, a past one all seven: day number 16 gives
        // 16 % 7 + 1 = 3.
        var days = week == Calendar.GuildWeek(call.Now) ? Calendar.Guild.Of(call.Now) % 7 + 1 : 7;
        foreach (var (guild, user) in call.Data.All($"select guild_idx, user_idx from guild_member join player using (user_idx) where seed_pace is not null",
            row => (row.GetInt32(0), row.GetInt32(1))))
            if (call.Server.Population.Players.TryGetValue(user, out var player))
            {
                // One day's damage, taken at the day number week * 7, stands for every day
                // counted.
                var damage = player.BossDamage(call.Server.Progress, call.Now, week * 7L) * days;
                // A guild without a score row starts from the default place, whose value is 0.
                // Several seeded members of one guild add up here.
                real[guild] = new(0, guild, real.GetValueOrDefault(guild).Value + damage, 0);
            }
        return real.Values;
    });

    /// <summary>Members of the caller's guild, by what they did to the boss today.</summary>
    public Board Within(IReadOnlySet<int> owners) => new(places.Where(place => owners.Contains(place.Owner)));

    /// <summary>
    /// Power is 0 throughout, so guilds with equal experience are ordered by index alone.
    /// </summary>
    public static Board OfGuilds(Call call) => call.Server.LongBoards.Find("guilds", 0, call.Seat?.GuildIdx ?? 0, () => call.Seat is not null,
        () => new(call.Data.All($"select guild_idx from guild", row => row.GetInt32(0))
            .Select(guild => new Place(0, guild, GuildPages.Experience(call, guild), 0))));

    public int Length => places.Count;

    /// <summary>
    /// When nothing matches, Find gives a default place with rank 0, which no real place has; the
    /// pattern tells the two apart.
    /// </summary>
    public Place Of(int owner) => places.Find(place => place.Owner == owner) is { Rank: > 0 } place ? place : new(-1, owner, 0, -1);

    /// <summary>0 the best three, 1 the first page, 2 the page around him.</summary>
    public IEnumerable<Place> Show(int rankType, int owner) => rankType switch
    {
        0 => places.Take(Top),
        1 => places.Take(Page),
        _ => places.Skip(Math.Clamp(Of(owner).Rank - Page / 2, 0, Math.Max(0, places.Count - Page))).Take(Page),
    };

    public IEnumerable<Place> FirstPage => places.Take(Page);

    static IEnumerable<SeededPlayer> Seeded(Call call) => call.Server.Population.Players.Values;

    /// <param name="merge">Adds the seeded ones.</param>
    static Board OfScores(Call call, string board, long period, int owner, Func<IEnumerable<Place>, IEnumerable<Place>> merge) => call.Server.LongBoards.Find(
        board, period, owner,
        () => call.Data.Any($"select 1 from score where board = {board} and period = {period} and owner_idx = {owner}"),
        () => new(merge(call.Data.All($"select owner_idx, min(value, {Scores.Most}), power from score where board = {board} and period = {period}",
            row => new Place(0, row.GetInt32(0), row.GetDouble(1), row.GetDouble(2))))));
}
