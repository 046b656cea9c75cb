using System.Text.Json.Nodes;

namespace Orvantis.Game;

/// <summary>Marks a method that other members may call by name; arguments are bool, int, float, double, string or a map of texts to ints.</summary>
[AttributeUsage(AttributeTargets.Method)]
public sealed class RoomMessageAttribute : Attribute;

/// <summary>Told on every component beside a view when a member enters: its owner then sends how things stand.</summary>
public interface IRoomEntryListener
{
    void OnPlayerEnteredRoom(RoomPlayer newPlayer);
}

/// <summary>Makes its object the same object on every member's side.</summary>
public sealed partial class RoomView : Component, IRoomEntryListener
{
    static readonly HashSet<string> unheard = [];

    /// <summary>The same on all sides; 0 outside a room.</summary>
    public int ViewID;

    /// <summary>Null for an object of the room.</summary>
    public RoomPlayer? Owner;

    /// <summary>This side moves it: its owner, or the master for an object of the room. True outside a room.</summary>
    public bool IsMine => ViewID == 0 || (Owner is null ? RoomService.IsMasterClient : Owner.IsLocal);
    public bool IsRoomView => ViewID > 0 && Owner is null;

    public static RoomView? Find(int viewID) => RoomService.views.GetValueOrDefault(viewID).Alive();

    public override void OnDestroy()
    {
        if (ReferenceEquals(RoomService.views.GetValueOrDefault(ViewID), this))
            RoomService.views.Remove(ViewID);
    }

    /// <summary>Calls the marked method on every component of the object that has it; the log tells once of a message that nobody understands.</summary>
    internal void Hear(string message, JsonArray arguments)
    {
        var isHeard = false;
        foreach (var component in SceneObject.Components)
            isHeard |= RoomMessages.Call(component, message, arguments);
        if (!isHeard && unheard.Add(message))
            Log.Warn($"Nothing on {Name} hears the room message {message} with {arguments.Count} arguments.");
    }
}
