/*
 * Cuts time into slots of 40 seconds and lets a slot's number seed the dice that choose whether a
 * line is said, by whom and which. SpeaksIn picks the channels, HasNews reports a new slot, and
 * Lines rebuilds the recent slots on each call.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Small talk of an empty world: drawn from the clock, never stored, and silent once real players talk.</summary>
public sealed class SeededChat(GameServer server)
{
    const int SecondsOfSlot = 40, SlotsShown = 60, RealLinesToSilence = 10;

    readonly List<CsvRow> texts = Csv.ReadWorld(server.Settings, "Chat", static row => row);
    long newest;

    public static bool SpeaksIn(ChatChannel channel) => channel is { Guild: 0, IsSystem: false };

    public bool HasNews()
    {
        var slot = server.Clock.Now / SecondsOfSlot;
        // The swap is atomic, so of several callers in a new slot one gets true, whatever the
        // channel.
        return Interlocked.Exchange(ref newest, slot) != slot;
    }

    public IEnumerable<(long Time, JsonNode Line)> Lines(Connection data, ChatChannel channel, IReadOnlyCollection<(long Time, JsonNode Line)> real)
    {
        // The name reads server/language/kind; a guild's would give "guild" here.
        var language = channel.Name.Split('/')[1];
        var spoken = texts.Select(text => text.Text(language)).Where(static text => text.Length > 0).ToList();
        var players = server.Population.Players.Values.ToList();
        var hourAgo = ChatLines.TicksOf(server.Clock.KoreanNow.AddHours(-1));
        if (players.Count == 0 || spoken.Count == 0 || real.Count(line => line.Time > hourAgo) >= RealLinesToSilence)
            yield break;

        var call = new Call(server, data, [], 0, "");
        var ranking = Board.OfChapters(call);
        var last = server.Clock.Now / SecondsOfSlot;
        // Both ends count: 61 slots, back to 60 * 40 = 2400 seconds ago.
        for (var slot = last - SlotsShown; slot <= last; slot++)
        {
            // The same seed repeats the same draws, so a line stays the same between calls while
            // players and texts do. Reordering the draws below would change past lines.
            var dice = new Random((int)(slot % int.MaxValue));
            // Only a 0 out of 0, 1 and 2 speaks: about 20 lines in 61 slots.
            if (dice.Next(3) > 0)
                continue;
            var speaker = players[dice.Next(players.Count)];
            var time = ChatLines.TicksOf(Moments.Korean(slot * SecondsOfSlot)) + 1;
            var card = Profiles.Card(call, speaker.UserIdx);
            yield return (time, ChatLines.Make(ranking.Of(speaker.UserIdx).Rank, speaker.Name, card.Text("guildName"),
                card["guildMarkIdx"] is null ? -1 : card.Int("guildMarkIdx"), spoken[dice.Next(spoken.Count)], speaker.UserIdx, time));
        }
    }
}
