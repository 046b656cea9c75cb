/*
 * Peoples an empty server with seeded players and guilds, and removes one of them each time room
 * is made for a real player. A seeded player is stored with little more than name, pace and birth;
 * SeededPlayer works out power, times and presence from these and the clock. Fill only writes
 * rows, so Load has to run after it before Players shows them. MakeRoom deletes one and loads
 * again after the commit, and HandOver finds the next master for a guild that lost its own.
 */
namespace Orvantis.Server;

/// <summary>A player who fills the world. His rows never change: where he stands follows from his age, his pace and the day.</summary>
public sealed record SeededPlayer(int UserIdx, string Name, double Pace, long BornAt)
{
    const double RunsOfBossDay = 3, HitsOfBossRun = 400;

    /// <summary>
    /// Age in days times pace: ten days at pace 0.5 stand where five days at pace 1 do. A birth
    /// that is still to come counts as age 0.
    /// </summary>
    public Standing At(Progress progress, long now) => progress.At(Math.Max(0, now - BornAt) / (double)Moments.Day * Pace);

    /// <summary>All he does to the boss on a day, by its end.</summary>
    public double BossDamage(Progress progress, long now, long day) => At(progress, now).Power * RunsOfBossDay * HitsOfBossRun * Luck(day, 0.5, 1.5);

    /// <summary>Seconds for his best run of a level, or null when it is beyond him.</summary>
    public double? DefenseTime(Progress progress, long now, int level, int week)
    {
        // Chapter number 50000 at pace 0.8 gives 5 * 2 * 0.8 = level 8.
        var reached = (int)(At(progress, now).ChapterNum / 10000 * 2 * Pace);
        // With 8 reached, level 9 is null and level 6 takes 300 - 24 = 276 seconds, give or take a
        // tenth. From 15 levels below, the base stays at 120.
        return reached < level ? null : Math.Max(120, 300 - 12 * (reached - level)) * Luck(week * 100L + level, 0.9, 1.1);
    }

    /// <summary>He plays one hour in four.</summary>
    public bool IsPresent(long now) => Luck(now / Moments.Hour, 0, 1) < 0.25;

    /// <summary>
    /// When away, he was seen one to seven whole hours ago; the number holds for a day, so the
    /// moment moves along with now.
    /// </summary>
    public long SeenAt(long now) => IsPresent(now) ? now : now - (long)Luck(now / Moments.Day, 1, 8) * Moments.Hour;

    /// <summary>The same for the same day.</summary>
    public double Luck(long day, double from, double to)
    {
        // Depends on nothing but user and day, so a restart changes no result. The products may
        // overflow and are meant to wrap. The top 24 bits divided by 2^24 give a share from 0 to
        // just under 1, so "to" itself is not reached.
        var mixed = (ulong)(UserIdx * 2654435761L + day * 40503L) * 0x9E3779B97F4A7C15;
        return from + (to - from) * ((mixed >> 40) / (double)(1 << 24));
    }
}

/// <summary>The players of an empty world, and what it tells newcomers: written once, at the first start, and making room for real ones.</summary>
public sealed class Population(GameServer server)
{
    const int Guilds = 12;
    const int MembersOfGuild = 12;
    const int OldestDays = 120;
    const int YearsOfNotices = 50;

    /// <summary>
    /// Load swaps in a whole new dictionary and nothing changes it afterwards, so readers on other
    /// threads see the old or the new one, never a half-filled one.
    /// </summary>
    volatile IReadOnlyDictionary<int, SeededPlayer> players = new Dictionary<int, SeededPlayer>();

    public IReadOnlyDictionary<int, SeededPlayer> Players => players;

    public void Load(Connection data) => players = data
        .All($"select user_idx, nickname, seed_pace, created_at from player where seed_pace is not null",
            row => new SeededPlayer(row.GetInt32(0), row.GetString(1), row.GetDouble(2), row.GetInt64(3)))
        .ToDictionary(player => player.UserIdx);

    public void Fill(Connection data)
    {
        // Any player, seeded or real, stops it, so a later start adds nothing twice.
        if (server.Settings.SeededPlayers <= 0 || data.Any($"select 1 from player"))
            return;

        // The fixed seed repeats the same ages and paces; adding or reordering draws below changes
        // everybody after them.
        var dice = new Random(20458);
        var now = server.Clock.Now;
        foreach (var notice in Csv.ReadWorld(server.Settings, "Notices", static row => row))
            data.Run($"""
                insert into notice (kind, title_kr, title_en, message_kr, message_en, from_at, until_at)
                values ('pop', {notice.Text("title_kr")}, {notice.Text("title_en")}, {notice.Text("message_kr")}, {notice.Text("message_en")}, {now}, {now + YearsOfNotices * 365L * Moments.Day})
                """);
        var made = new List<int>();
        foreach (var name in Named("Names").Select(static row => row.Name).Take(server.Settings.SeededPlayers))
        {
            // About one in three is born now, the rest up to 120 days ago.
            var age = dice.Next(3) == 0 ? 0 : (long)(dice.NextDouble() * OldestDays * Moments.Day);
            var pace = 0.3 + dice.NextDouble();
            made.Add(data.Insert($"insert into player (nickname, created_at, seen_at, seed_pace) values ({name}, {now - age}, {now}, {pace})"));
        }

        var guilds = Named("Guilds").Take(Guilds).ToList();
        // Only full guilds are founded: 100 players make eight, and the last four stay without
        // one.
        for (var i = 0; i < guilds.Count && (i + 1) * MembersOfGuild <= made.Count; i++)
        {
            var guild = data.Insert($"""
                insert into guild (name, description, join_type, mark_idx, created_at)
                values ({guilds[i].Name}, {guilds[i].Description}, {i % 2}, {i}, {now - OldestDays * Moments.Day})
                """);
            // Guild i takes the players from i * 12 on. Adding the seat to joined_at makes the
            // order of joining clear, which HandOver relies on.
            for (var seat = 0; seat < MembersOfGuild; seat++)
                data.Run($"""
                    insert into guild_member (user_idx, guild_idx, rank, joined_at)
                    values ({made[i * MembersOfGuild + seat]}, {guild}, {(seat == 0 ? GuildSeat.Master : seat == 1 ? GuildSeat.SubMaster : GuildSeat.Member)}, {now - OldestDays * Moments.Day + seat})
                    """);
        }
    }

    /// <summary>A name counts once.</summary>
    IEnumerable<(string Name, string Description)> Named(string table) =>
        Csv.ReadWorld(server.Settings, table, static row => (Name: row.Needed("name"), Description: row.Text("description")))
            .DistinctBy(static row => row.Name, StringComparer.OrdinalIgnoreCase);

    public bool IsPresent(Call call, int user) => players.TryGetValue(user, out var player) ? player.IsPresent(call.Now) : server.Push.IsPresent(user);

    /// <summary>A real player has come: the last seeded one without a guild to lead goes, then the masters.</summary>
    public void MakeRoom(Call call)
    {
        var data = call.Data;
        // The comparison yields 0 or 1, so those of rank 0 sort last; no guild counts as rank 2.
        // Within both halves the highest user_idx goes first.
        var leaver = data.First($"""
            select player.user_idx, guild_idx, rank from player left join guild_member using (user_idx) where seed_pace is not null
            order by coalesce(rank, 2) = 0, player.user_idx desc limit 1
            """, row => (User: row.GetInt32(0), Guild: row.IsDBNull(1) ? 0 : row.GetInt32(1), Rank: row.IsDBNull(2) ? GuildSeat.Member : row.GetInt32(2)));
        if (leaver.User == 0)
            return;

        // Goes before HandOver, whose join with player then can't choose the leaver as heir.
        data.Run($"delete from player where user_idx = {leaver.User}");
        if (leaver.Rank == GuildSeat.Master && leaver.Guild > 0)
            HandOver(data, leaver.Guild);
        // Waits for the commit, as the fresh read should no longer find the leaver.
        call.AfterCommit(() => server.Database.Read(fresh =>
        {
            Load(fresh);
            return true;
        }));
    }

    /// <summary>Seeded masters take in whoever asks while they have a seat.</summary>
    public async Task AnswerRequests()
    {
        // The list is read first, then each request gets its own turn of the writer, so one long
        // transaction doesn't hold up other writes.
        var asked = server.Database.Read(data => data.All($"""
            select guild_request.user_idx, master.user_idx from guild_request
            join guild_member master on master.guild_idx = guild_request.guild_idx and rank = {GuildSeat.Master}
            join player on player.user_idx = master.user_idx where seed_pace is not null
            """, row => (User: row.GetInt32(0), Master: row.GetInt32(1))));
        foreach (var (user, master) in asked)
        {
            var call = await server.Database.Writer.Do(data =>
            {
                // Acts in the master's name, with the applicant as otherUserIdx, as if the master
                // had approved him.
                var call = new Call(server, data, new() { ["otherUserIdx"] = user }, master, "");
                Joining.ApproveMember(call);
                return call;
            });
            call.Finish();
        }
    }

    /// <summary>To the longest member, real ones first; a guild without members ends.</summary>
    public static void HandOver(Connection data, int guild)
    {
        // "seed_pace is not null" is 0 for real players and sorts them first, even before seeded
        // members who joined earlier. Rank plays no part; 0 means that nobody is left.
        var heir = (int)data.Value<long>($"""
            select user_idx from guild_member join player using (user_idx) where guild_idx = {guild} order by seed_pace is not null, joined_at limit 1
            """);
        if (heir > 0)
            data.Run($"update guild_member set rank = {GuildSeat.Master} where user_idx = {heir}");
        else
            data.Run($"delete from guild where guild_idx = {guild}");
    }
}
