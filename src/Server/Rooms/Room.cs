using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Server;

/// <summary>Players on one map. One lock makes one order: all members see everything in the same one.</summary>
public sealed class Room(string name, int seats, bool isListed)
{
    /// <summary>Each member numbers his objects in a range of his own; below the first lie those of the map.</summary>
    const int ViewsOfMember = 1000;
    const int MostObjects = 500, MostOwnObjects = 20, MostProperties = 10;

    /// <summary>What a hit does. Bosses belong to nobody: whoever hits one tells of it. Heroes are hit where the master is.</summary>
    static readonly HashSet<string> Hits = [Fallen, "SetCurHp_", "_Stun", "_Stiff", ShownDamage];
    const string ShownDamage = "ShowDamage_";

    /// <summary>The master tells what a hit leaves on whom, in the name of the one who hit, and which shield is used up by it.</summary>
    const string EffectOfHit = "CreateNewEff", UsedUp = "EndEff";

    /// <summary>The master brings a fallen monster back. To a hero only his owner gives life.</summary>
    const string Fallen = "Kill_", Returned = "Revive_";

    /// <summary>A whole hero, and the way that he once went.</summary>
    const string LongMessage = "InitAIPlayer_";
    const int LongestMessage = 8000;

    /// <summary>Methods of the game that have rules of their own here.</summary>
    public static IEnumerable<string> KnownMessages => [.. Hits, EffectOfHit, UsedUp, Returned, LongMessage];

    sealed record SharedObject(int Owner, byte[] Command)
    {
        public bool LiesDead { get; set; }
    }

    readonly List<RoomMember> members = [];
    readonly Dictionary<int, SharedObject> objects = [];
    readonly JsonObject properties = [];
    int lastNumber;
    int master;

    /// <summary>When the word changes hands, their last messages are still on their way, and on their own side have come true.</summary>
    readonly HashSet<int> formerMasters = [];

    public string Name => name;
    public bool IsListed => isListed;
    public bool IsEmpty => members.Count == 0;
    bool IsFull => members.Count >= seats;

    /// <summary>A battle whose waves have begun takes nobody in.</summary>
    bool HasBegun => (properties["WaveIdx"] as JsonValue)?.ToString() is { } wave && wave != "0";

    /// <summary>It has players, and a seat for another.</summary>
    public bool IsOpen
    {
        get
        {
            lock (members)
                return !IsEmpty && !IsFull && !HasBegun;
        }
    }

    public JsonArray Describe()
    {
        lock (members)
            return new(name, members.Count, seats, HasWaves() ? new JsonObject { ["WaveIdx"] = properties["WaveIdx"]!.DeepClone() } : new JsonObject());
    }

    bool HasWaves() => properties["WaveIdx"] is not null;

    /// <summary>False when it is too late for this room.</summary>
    public bool Enter(RoomMember member)
    {
        lock (members)
        {
            if (IsFull || HasBegun || lastNumber > 0 && IsEmpty)
                return false;
            (member.Number, member.Room, member.IsInLobby) = (++lastNumber, this, false);
            members.Add(member);
            if (members.Count == 1)
                master = member.Number;

            member.Send("joined", member.Number, master, new JsonArray([.. members.Select(other => (JsonNode)other.Describe())]),
                properties.DeepClone(), new JsonArray());
            foreach (var shared in objects.Values)
                member.Send(shared.Command);
            Tell(Command("entered", member.Describe()), except: member);
            return true;
        }
    }

    public void Leave(RoomMember member)
    {
        lock (members)
        {
            if (!members.Remove(member))
                return;
            member.Room = null;
            foreach (var (view, shared) in objects.ToList())
                if (shared.Owner == member.Number)
                    objects.Remove(view);
            Tell(Command("exit", member.Number));
            if (master == member.Number && members.Count > 0)
                MakeMaster((members.Find(other => !other.IsPaused) ?? members[0]).Number);
        }
    }

    /// <summary>A message, a place or an object of a member; dropped when it is not his to move.</summary>
    public void Receive(RoomMember member, string kind, JsonElement command)
    {
        lock (members)
        {
            if (member.Room != this)
                return;
            switch (kind)
            {
                case "call": Call(member, command); break;
                case "at" when Moves(member, command[1].GetInt32()):
                    Tell(Raw($"[\"at\",{command[1].GetInt32()},{command[2].GetRawText()}]"), except: member);
                    break;
                case "new": Add(member, command); break;
                case "gone" when Moves(member, command[1].GetInt32()) && objects.Remove(command[1].GetInt32()):
                    Tell(Raw($"[\"gone\",{command[1].GetInt32()}]"), except: member);
                    break;
                case "master" when members.Exists(other => other.Number == command[1].GetInt32()): MakeMaster(command[1].GetInt32()); break;
            }
        }
    }

    /// <summary>False when only the master may, and he is another.</summary>
    public bool SetProperties(RoomMember member, JsonObject changes)
    {
        lock (members)
        {
            if (member.Room != this || member.Number != master)
                return false;
            Merge(properties, changes);
            Tell(Command("room", changes.DeepClone()));
            return true;
        }
    }

    public void SetMember(RoomMember member, JsonObject changes)
    {
        lock (members)
        {
            Merge(member.Properties, changes);
            Tell(Command("me", member.Number, changes.DeepClone()));
        }
    }

    public void Rename(RoomMember member, string nickname)
    {
        lock (members)
        {
            member.Name = nickname;
            Tell(Command("name", member.Number, nickname));
        }
    }

    public static void Merge(JsonObject properties, JsonObject changes)
    {
        foreach (var (key, value) in changes)
            if (value is null)
                properties.Remove(key);
            else if (properties.Count < MostProperties || properties.ContainsKey(key))
                properties[key] = value.DeepClone();
    }

    void Call(RoomMember member, JsonElement command)
    {
        var (view, message, to) = (command[1].GetInt32(), command[2].GetString()!, command[3].GetInt32());
        if (!MayCall(member, view, message) || message == ShownDamage && CountsForRecord(command[4]))
            return;
        var text = Raw($"[\"call\",{member.Number},{view},{command[2].GetRawText()},{command[4].GetRawText()}]");
        if (text.Length > LongestMessage && message != LongMessage)
            return;
        if (message is Fallen or Returned && objects.TryGetValue(view, out var shared))
            shared.LiesDead = message == Fallen;
        if (to == 0)
            Tell(text, except: member);
        else
            members.Find(other => other.Number == (to < 0 ? master : to))?.Send(text);
    }

    /// <summary>Anybody may become the master, so even he changes nothing of another's hero but by a hit.</summary>
    bool MayCall(RoomMember member, int view, string message)
    {
        var (isMaster, wasMaster) = (member.Number == master, formerMasters.Contains(member.Number));
        if (message == EffectOfHit)
            return isMaster;
        return Moves(member, view) || isMaster && message == UsedUp
            || wasMaster && message == Returned && objects.GetValueOrDefault(view) is { Owner: 0, LiesDead: true }
            || Hits.Contains(message) && (isMaster || wasMaster || OwnerOf(view) == 0);
    }

    /// <summary>What a player has done to a boss only his own side knows.</summary>
    static bool CountsForRecord(JsonElement arguments) => arguments.GetArrayLength() > 2 && arguments[2].ValueKind == JsonValueKind.True;

    void Add(RoomMember member, JsonElement command)
    {
        var (view, isRoomOwned) = (command[1].GetInt32(), command[5].GetBoolean());
        if (view / ViewsOfMember != member.Number || isRoomOwned && member.Number != master || objects.Count >= MostObjects || objects.ContainsKey(view))
            return;
        var owner = isRoomOwned ? 0 : member.Number;
        if (!isRoomOwned && objects.Values.Count(shared => shared.Owner == owner) >= MostOwnObjects)
            return;
        var text = Raw($"[\"new\",{view},{command[2].GetRawText()},{command[3].GetRawText()},{command[4].GetRawText()},{owner}]");
        objects[view] = new(owner, text);
        Tell(text, except: member);
    }

    /// <summary>Everybody his own objects, and the master those of the room and of the map.</summary>
    bool Moves(RoomMember member, int view) => OwnerOf(view) is var owner && (owner == 0 ? master : owner) == member.Number;

    int OwnerOf(int view) => objects.GetValueOrDefault(view)?.Owner ?? 0;

    void MakeMaster(int number)
    {
        formerMasters.Add(master);
        master = number;
        Tell(Command("master", number));
    }

    void Tell(byte[] command, RoomMember? except = null)
    {
        foreach (var member in members)
            if (member != except)
                member.Send(command);
    }

    static byte[] Raw(string text) => Encoding.UTF8.GetBytes(text);
    static byte[] Command(params JsonNode?[] command) => Raw(Json.Write(new JsonArray(command)));
}
