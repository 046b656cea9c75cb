/*
 * Gathers guild members into rooms, shows everyone in a room who has joined, and sends the start
 * when a countdown ends. Events from the push door change the rooms, a timer counts them down each
 * second, and a line that closes leaves them. All of this happens under one lock on the dictionary
 * of rooms, which the private methods expect to be held already. Lobby holds all who watch a room,
 * and Joined those of them who have a seat.
 */
using System.Security.Cryptography;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Where members of a guild gather before its battle: a room for each guild and region, counting down from the first who joins.</summary>
public sealed class WaitingRooms
{
    const int Seats = 5, Seconds = 10;

    sealed class WaitingRoom
    {
        public readonly HashSet<PushLine> Lobby = [];
        public readonly List<(PushLine Line, string Name)> Joined = [];
        /// <summary>
        /// Seconds until the start; it has a meaning only while somebody has joined.
        /// </summary>
        public int Left;
    }

    readonly GameServer server;
    readonly Dictionary<(int Guild, string Region), WaitingRoom> rooms = [];
    readonly ITimer seconds;

    public WaitingRooms(GameServer server)
    {
        this.server = server;
        server.Push.Received += Receive;
        server.Push.Left += line => { lock (rooms) Leave(line, lobbyToo: true); };
        seconds = server.Clock.EachSecond(() => { lock (rooms) CountDown(); });
    }

    public void End() => seconds.Dispose();

    void Receive(PushLine line, string name, JsonObject body, Action<JsonObject> answer)
    {
        if (!name.Contains("GuildBattle"))
            return;
        // Read before the lock is taken, so that a slow database does not hold up the countdown.
        // Guild 0 stands for no guild, and opens no room.
        var (guild, nickname) = server.Database.Read(data => (GuildSeat.Of(data, line.UserIdx)?.GuildIdx ?? 0,
            data.Value<string>($"select nickname from player where user_idx = {line.UserIdx}") ?? ""));
        lock (rooms)
            switch (name)
            {
                case "joinGuildBattlePanel" or "reqGuildBattleRoom" when guild > 0:
                    var room = Find(line, guild, body.Text("region"));
                    room.Lobby.Add(line);
                    line.Send("guildBattleRoomInfo", Describe(room));
                    break;
                case "joinGuildBattleRoom": answer(new() { ["success"] = guild > 0 && Join(Find(line, guild, body.Text("region")), line, nickname) }); break;
                case "leaveGuildBattleRoom": Leave(line, lobbyToo: false); break;
                case "leaveGuildBattlePanel": Leave(line, lobbyToo: true); break;
            }
    }

    /// <summary>Whoever comes to one has left any other.</summary>
    WaitingRoom Find(PushLine line, int guild, string region)
    {
        // The client chooses this text, so the key takes at most 20 characters of it; longer names
        // with the same beginning share a room.
        var key = (guild, region.Length > 20 ? region[..20] : region);
        // One who is already here keeps his seat, since Leave is not reached.
        if (rooms.TryGetValue(key, out var room) && room.Lobby.Contains(line))
            return room;
        Leave(line, lobbyToo: true);
        return rooms.TryGetValue(key, out room) ? room : rooms[key] = new();
    }

    static bool Join(WaitingRoom room, PushLine line, string nickname)
    {
        // Joining twice succeeds without a second seat or a new countdown.
        if (room.Joined.Exists(member => member.Line == line))
            return true;
        if (room.Joined.Count >= Seats)
            return false;
        // Only the first sets the countdown; later members join what is left of it. It also starts
        // anew when all had left and somebody joins again.
        if (room.Joined.Count == 0)
            room.Left = Seconds;
        room.Lobby.Add(line);
        room.Joined.Add((line, nickname));
        Tell(room);
        return true;
    }

    void Leave(PushLine line, bool lobbyToo)
    {
        // Goes through a copy, because empty rooms are removed on the way.
        foreach (var (key, room) in rooms.ToList())
        {
            var changed = room.Joined.RemoveAll(member => member.Line == line) > 0;
            if (lobbyToo)
                room.Lobby.Remove(line);
            if (changed)
                Tell(room);
            // Someone who gives up only his seat is still in the lobby, so his room stays.
            if (room.Lobby.Count == 0 && room.Joined.Count == 0)
                rooms.Remove(key);
        }
    }

    void CountDown()
    {
        foreach (var room in rooms.Values.Where(room => room.Joined.Count > 0))
        {
            // From 10, the first tick sends 9 and the tenth sends 0, and the start follows in that
            // same tick.
            room.Left--;
            foreach (var (line, _) in room.Joined)
                line.Send("guildBattleRoomCountDown", Math.Max(0, room.Left));
            if (room.Left > 0)
                continue;
            // Chosen once for the room, so all its members get the same player and the same key.
            // The player is the one who joined earliest among those still here.
            var (first, key) = (room.Joined[0].Line.UserIdx, RandomNumberGenerator.GetString("abcdefghijkmnpqrstuvwxyz23456789", 8));
            foreach (var (line, _) in room.Joined)
                line.Send("guildBattleRoomStart", first, key);
            // Frees the seats but leaves the lobby as it is: the same players can join for another
            // round without coming to the room again.
            room.Joined.Clear();
            Tell(room);
        }
    }

    static void Tell(WaitingRoom room)
    {
        // Described anew for each line, since a JSON node cannot be put into two messages.
        foreach (var line in room.Lobby)
            line.Send("guildBattleRoomInfo", Describe(room));
    }

    static JsonObject Describe(WaitingRoom room) => new()
    {
        ["members"] = new JsonArray([.. room.Joined.Select(member => (JsonNode)new JsonObject { ["userNickName"] = member.Name,
            ["userIdx"] = member.Line.UserIdx })]),
    };
}
