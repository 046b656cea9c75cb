/*
 * Hands out copies from the pool. The public overloads only settle the place and the parenting and
 * pass on to Take, which picks the last available copy or, with AutoResize, makes one. A copy that
 * is taken leaves AvailableObjects but stays in ObjectList; ZvPooledObject.OnDisable puts it back
 * on the available list.
 */
using System.Diagnostics.CodeAnalysis;

namespace Orvantis.Runtime;

public sealed partial class ZvObjectPool
{
    /// <summary>The copy given back last, at that place in the world and then below the parent; false when none is left.</summary>
    public bool TryGetNextObject(
        Vector3 pos, Quaternion rot, [NotNullWhen(true)] out SceneObject? obj, SceneObject? parent = null,
        bool? _worldPositionStays = null, bool active = true) =>
        Take((pos, rot), out obj, parent, _worldPositionStays ?? WorldPositionStays, active);

    /// <summary>As above, where it lies.</summary>
    public bool TryGetNextObject(
        [NotNullWhen(true)] out SceneObject? obj, SceneObject? parent = null, bool? _worldPositionStays = true, bool active = true) =>
        Take(null, out obj, parent, _worldPositionStays ?? WorldPositionStays, active);

    /// <summary>
    /// The caller gets neither the copy nor word of a failed take; the copy can still be reached
    /// through ObjectList, as ReturnObjectAll does.
    /// </summary>
    public void TryGetNextObject(Vector3 pos, Quaternion rot, bool? _worldPositionStays = true, bool active = true) =>
        Take((pos, rot), out _, null, _worldPositionStays ?? WorldPositionStays, active);

    bool Take(
        (Vector3 Position, Quaternion Rotation)? place, [NotNullWhen(true)] out SceneObject? obj, SceneObject? parent, bool staysInWorld, bool active)
    {
        obj = null;
        // This only reports: with AutoResize the take goes on and makes the first copy.
        if (ObjectList.Count == 0)
            Log.Error($"ZvObject Pool {PoolName}, the pool has not been instantiated but you are trying to retrieve an object!", this);

        if (AvailableObjects.Count == 0)
        {
            if (!AutoResize)
                return false;
            obj = NewActiveObject(staysInWorld);
            Place(obj, place);
            ObjectList.Add(obj);
        }
        else
        {
            var last = AvailableObjects[^1];
            if (last == null)
            {
                Log.Error($"ZvObjectPool {PoolName} has missing objects in its pool! "
                    + "Are you accidentally destroying any SceneObjects retrieved from the pool?", this);
                return false;
            }

            // Off the list first: its own hooks may take from this pool.
            AvailableObjects.RemoveAt(AvailableObjects.Count - 1);
            obj = last;
            // Placed before it is switched on, so hooks that run on activation find it there
            // already.
            Place(obj, place);
            obj.Active = active;
        }

        // Comes after the placing, so the position given holds in the world only with
        // staysInWorld.
        if (parent != null)
            MoveTo(obj, parent, staysInWorld);
        return true;
    }

    /// <summary>
    /// Without a place nothing is set, and a copy that was given back lies where
    /// ZvPooledObject.OnDisable put it, at the default Position.
    /// </summary>
    static void Place(SceneObject obj, (Vector3 Position, Quaternion Rotation)? place)
    {
        if (place is not { } to)
            return;
        obj.Position = to.Position;
        obj.Rotation = to.Rotation;
    }
}
