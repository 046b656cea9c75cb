/*
 * Serves the sockets of players who look for a room or sit in one. Handle accepts a socket and
 * takes frames from Line.Run, which are JSON arrays of commands; Greet must turn the first command
 * into a member before Receive acts on later ones. Join and Leave move a member between rooms and
 * send the new list to the lobby. Connections run side by side and share two collections: members,
 * keyed by user, and rooms, keyed by name and touched only inside lock (rooms).
 */
using System.Collections.Concurrent;
using System.Runtime.InteropServices;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Where players meet: a lobby with its list of rooms, and the rooms.</summary>
public sealed class RoomDoor(GameServer server)
{
    const int TryAnotherRoom = 1, NotAllowed = 32752;

    /// <summary>
    /// Newcomers get the others' objects and properties in one piece, so none of them may be large. How long a call may be depends on its message.
    /// </summary>
    const int LongestCommand = 1500;
    static readonly TimeSpan LongestSilence = TimeSpan.FromSeconds(15);

    readonly ConcurrentDictionary<int, RoomMember> members = new();
    readonly Dictionary<string, Room> rooms = [];

    public void End(int userIdx)
    {
        if (members.TryGetValue(userIdx, out var member))
            member.Close();
    }

    public async Task Handle(HttpContext http)
    {
        using var socket = await http.WebSockets.AcceptWebSocketAsync();
        var line = new Line(socket, server.Ending, joined: true);
        RoomMember? member = null;
        try
        {
            await line.Run(async frame =>
            {
                using var commands = Json.Open(frame);
                // An empty array is a sign of life: it restarts the silence timer in Line.Run as
                // other frames do.
                if (commands.RootElement.GetArrayLength() == 0)
                    member?.Send("beat");
                foreach (var command in commands.RootElement.EnumerateArray())
                {
                    if (member is not null)
                        Receive(member, command);
                    else if ((member = Greet(line, command)) is null)
                        line.Close();
                    // Waiting here stops the reading of this line alone. With unlisted kinds at
                    // 3000, 350 commands at once owe 1,050,000; that is 1,424 above the 1,048,576
                    // a line may owe, so the wait is 1,424 / 262,144 seconds, about 5 ms.
                    await line.Pay(PriceOf(command[0].GetString()));
                }
            }, LongestSilence);
        }
        finally
        {
            if (member is not null)
            {
                Leave(member);
                // Removes the entry just when it still holds this member: after a second login it
                // holds the newer connection, which must stay.
                members.TryRemove(KeyValuePair.Create(member.UserIdx, member));
            }
        }
    }

    /// <summary>By the work that it makes for all who hear of it.</summary>
    static int PriceOf(string? kind) => kind switch { "at" => 40, "call" => 300, "new" or "gone" => 500, _ => 3000 };

    RoomMember? Greet(Line line, JsonElement command)
    {
        var userIdx = command[1].GetInt32();
        if (command[0].GetString() != "hello" || server.Database.Read(data => Session.Of(data, userIdx, command[2].GetString()!)) is null)
            return null;

        var member = new RoomMember(line, userIdx);
        if (members.TryGetValue(userIdx, out var older))
            older.Close();
        members[userIdx] = member;
        member.Send("welcome", server.Settings.Region);
        return member;
    }

    void Receive(RoomMember member, JsonElement command)
    {
        var kind = command[0].GetString() ?? "";
        if (kind != "call" && JsonMarshal.GetRawUtf8Value(command).Length > LongestCommand)
            return;
        switch (kind)
        {
            case "lobby":
                // Leave clears IsInLobby, so the flag must be set after it.
                Leave(member);
                member.IsInLobby = true;
                member.Send(RoomList());
                break;
            case "join":
                Join(member, command[1].GetString() ?? "", Properties(command[2]), command.GetArrayLength() > 3 ? command[3].GetInt32() : int.MaxValue);
                break;
            case "leave":
                Leave(member);
                member.Send("left");
                break;
            // The guard itself applies the change. When SetProperties returns false the case
            // doesn't match, and the command goes on to default and the room's Receive.
            case "room" when member.Room is { } room && room.SetProperties(member, Properties(command[1])): TellLobby(); break;
            case "me": SetProperties(member, Properties(command[1])); break;
            case "name" when member.Room is { } room: room.Rename(member, Card(member.UserIdx).Name); break;
            default: member.Room?.Receive(member, kind, command); break;
        }
    }

    void Join(RoomMember member, string name, JsonObject properties, int seats)
    {
        var card = Card(member.UserIdx);
        if (!RoomNames.MayEnter(server, name, member.UserIdx, card.GuildIdx))
        {
            member.Send("refused", NotAllowed);
            return;
        }
        // Comes after the name check, so a forbidden name leaves the member where he is; when
        // Enter fails later, he has already left his old room. The fresh Properties keep values of
        // the last room out of the next.
        Leave(member);
        (member.Name, member.Properties) = (card.Name, []);
        Room.Merge(member.Properties, Known(properties, card));
        bool entered;
        // Finding, creating and entering are one step under the lock, or Leave could remove an
        // emptied room between the search and Enter.
        lock (rooms)
        {
            // An exact name wins, then an open room of the same map, then a new one. Seats count
            // only for a new room: 0 becomes 1, and a missing number, int.MaxValue, becomes the
            // most that Gates allows.
            var room = rooms.GetValueOrDefault(name) ?? FindSameMap(name)
                ?? (rooms[name] = new(name, Math.Clamp(seats, 1, server.Gates.Seats(village: name.Contains("Village"))),
                    !RoomNames.IsPrivate(name, server.Settings.ServerId)));
            entered = room.Enter(member);
        }
        if (entered)
            TellLobby();
        else
            member.Send("refused", TryAnotherRoom);
    }

    /// <summary>Players who come at the same moment have each seen no room and chosen a new name; they meet all the same.</summary>
    Room? FindSameMap(string name)
    {
        // Keeps all up to the first '+': "dev-Forest+ab" gives "dev-Forest+" and so finds
        // "dev-Forest+cd". Without a '+' IndexOf gives -1 and the prefix is empty, which would
        // match any room, hence the null below.
        var map = name[..(name.IndexOf('+') + 1)];
        return map.Length == 0 ? null : rooms.Values.FirstOrDefault(room => room.Name.StartsWith(map, StringComparison.Ordinal) && room.IsOpen);
    }

    void Leave(RoomMember member)
    {
        member.IsInLobby = false;
        if (member.Room is not { } room)
            return;
        lock (rooms)
        {
            room.Leave(member);
            if (room.IsEmpty)
                rooms.Remove(room.Name);
        }
        TellLobby();
    }

    void SetProperties(RoomMember member, JsonObject changes)
    {
        if (changes.ContainsKey("GuildName") || changes.ContainsKey("GuildMarkIdx"))
            changes = Known(changes, Card(member.UserIdx));
        if (member.Room is { } room)
            room.SetMember(member, changes);
        else
            Room.Merge(member.Properties, changes);
    }

    /// <summary>Nobody decides for himself which guild he is in.</summary>
    static JsonObject Known(JsonObject properties, (string Name, int GuildIdx, string Guild, int Mark) card)
    {
        // Changes the object it is given and adds no key: a GuildMarkIdx of 7 claimed by a player
        // without a guild becomes -1, an absent key stays absent.
        if (properties.ContainsKey("GuildName"))
            properties["GuildName"] = card.Guild;
        if (properties.ContainsKey("GuildMarkIdx"))
            properties["GuildMarkIdx"] = card.Mark;
        return properties;
    }

    (string Name, int GuildIdx, string Guild, int Mark) Card(int userIdx) => server.Database.Read(data => data.First($"""
        select nickname, guild_idx, name, mark_idx from player left join guild_member using (user_idx) left join guild using (guild_idx) where user_idx = {userIdx}
        """, row => (
            row.GetString(0),
            row.IsDBNull(1) ? 0 : row.GetInt32(1),
            row.IsDBNull(2) ? "" : row.GetString(2),
            row.IsDBNull(3) ? -1 : row.GetInt32(3))));

    void TellLobby()
    {
        if (!members.Values.Any(member => member.IsInLobby))
            return;
        var list = RoomList();
        foreach (var member in members.Values)
            if (member.IsInLobby)
                member.Send(list);
    }

    byte[] RoomList()
    {
        lock (rooms)
            return System.Text.Encoding.UTF8.GetBytes(Json.Write(new JsonArray("rooms",
                new JsonArray([.. rooms.Values.Where(room => room.IsListed).Select(room => (JsonNode)room.Describe())]))));
    }

    /// <summary>
    /// The clone outlives the frame's document, which Handle disposes while the properties live on.
    /// Anything but an object counts as no properties.
    /// </summary>
    static JsonObject Properties(JsonElement element) => element.ValueKind == JsonValueKind.Object ? JsonObject.Create(element.Clone())! : [];
}
