/*
 * Makes, moves and removes the objects that members share, each kept in views under its number.
 * What this side does is queued as "new", "gone" or "at" and carried out here at once; what others
 * do arrives through ReceiveInRoom and ends in the same Place and RemoveShared. An owner of null
 * means that the object belongs to the room.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game;

// Objects that stand on every member's side under one number.
public static partial class RoomService
{
    /// <summary>Each member numbers his own in a range after his own number.</summary>
    const int ViewsOfMember = 1000;
    const float BetweenPlaces = 1 / 15f;

    /// <summary>Templates that can stand on their own.</summary>
    static readonly string[] SharedFolders = ["Characters/", "Etc/"];

    internal static readonly Dictionary<int, RoomView> views = [];
    static int lastView;
    static float untilPlaces;

    /// <summary>A copy of the template on every member's side.</summary>
    /// <param name="roomObject">Belongs to the room and outlives its maker; master only.</param>
    public static SceneObject? Instantiate(string template, Vector3 position, Quaternion rotation, bool roomObject)
    {
        if (!InRoom || roomObject && !IsMasterClient)
            return null;
        int view;
        // Member 3 gets 3001 to 3999, and after 999 the count starts again at 1. Numbers still in
        // use are skipped, so an old object is not replaced by a new one.
        do
            view = LocalPlayer.ActorNumber * ViewsOfMember + (lastView = lastView % (ViewsOfMember - 1) + 1);
        while (views.ContainsKey(view));

        Send("new", view, template, new JsonArray(position.X, position.Y, position.Z),
            new JsonArray(rotation.X, rotation.Y, rotation.Z, rotation.W), roomObject);
        return Place(template, position, rotation, view, roomObject ? null : LocalPlayer);
    }

    /// <summary>On every side.</summary>
    public static void Destroy(SceneObject shared)
    {
        // Does nothing for an object that is gone, has no view or is not this member's.
        if (shared.Alive()?.Get<RoomView>() is not { IsMine: true } view)
            return;
        Send("gone", view.ViewID);
        RemoveShared(view.ViewID);
    }

    static void MakeShared(JsonArray command)
    {
        var template = (string)command[2]!;
        // Names from the line must begin with a shared folder, in exact case. Instantiate has no
        // such check, so a template from elsewhere would appear on its maker's side alone.
        if (!SharedFolders.Any(folder => template.StartsWith(folder, StringComparison.Ordinal)))
            return;
        // The fourth number is W; the first three are read like a place, with the same checks.
        var turn = new Quaternion(RoomMessages.ReadPlace(command[4]), RoomMessages.Finite((float)command[4]![3]!));
        Place(template, RoomMessages.ReadPlace(command[3]), turn, (int)command[1]!, Find((int)command[5]!));
    }

    static SceneObject? Place(string template, Vector3 position, Quaternion rotation, int viewID, RoomPlayer? owner)
    {
        if (ZvPunPool.Instantiate(template, position, rotation) is not { } made)
            return null;
        // Number and owner are set before the object joins the scene and becomes active, so its
        // components find them when they start to run.
        var view = made.GetOrAdd<RoomView>();
        (view.ViewID, view.Owner) = (viewID, owner);
        views[viewID] = view;
        Scene.Current.Add(made);
        made.Active = true;
        return made;
    }

    static void RemoveShared(int viewID)
    {
        // The entry goes even if the object itself is already gone.
        if (views.Remove(viewID, out var view) && view != null)
            ZvPunPool.Destroy(view.SceneObject);
    }

    static void RemoveObjectsOf(RoomPlayer leaver)
    {
        // Walks over a copy, because RemoveShared takes entries out of views.
        foreach (var (viewID, view) in views.ToList())
            if (view.Owner == leaver)
                RemoveShared(viewID);
    }

    static void RemoveSharedObjects()
    {
        foreach (var viewID in views.Keys.ToList())
            RemoveShared(viewID);
    }

    static void TellOwners(RoomPlayer newcomer)
    {
        foreach (var view in views.Values.ToList())
            if (view != null)
                foreach (var component in view.SceneObject.Components)
                    if (component is IRoomEntryListener listener)
                        listener.OnPlayerEnteredRoom(newcomer);
    }

    static void SendPlaces(float seconds)
    {
        if (!InRoom || (untilPlaces -= seconds) > 0)
            return;
        untilPlaces = BetweenPlaces;
        // Needs no copy, as Send just adds to outgoing. ChangedPlace gives null for things that
        // stand still, so those cost no message.
        foreach (var (viewID, view) in views)
            if (view != null && view.IsMine && view.ChangedPlace() is { } place)
                Send("at", viewID, place);
    }

    internal static void SendCall(int viewID, string message, int to, JsonArray arguments) => Send("call", viewID, message, to, arguments);
}
