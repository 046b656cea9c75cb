/*
 * Lends out copies of a template and takes them back instead of destroying them. Spawn takes a
 * free copy from the template's pool or has Make create one, and lists it in spawnedObjects.
 * DespawnImmediate takes it off that list, switches it off and frees its index; End, the countdown
 * in OnFrame and DisableAll lead there. StaticInit belongs before the first Spawn of a scene,
 * since it replaces the lists.
 */
namespace Orvantis.Game;

/// <summary>Something spawned so often that its copies are kept and used again; each kind has a pool of its own.</summary>
public abstract class PoolObject<T> : Component where T : PoolObject<T>
{
    /// <summary>All copies of one template; a stack of those that are free.</summary>
    public sealed class PoolObjects
    {
        /// <summary>
        /// Holds copies in use as well as free ones; poolObjectIdx is the place in this list.
        /// </summary>
        public readonly List<T> poolObjects = [];
        public readonly List<int> reusableIdx = [];
    }

    public static SceneObject? poolParent;
    public static Dictionary<T, PoolObjects> allObjects = [];

    /// <summary>Handed out and not yet back, oldest first.</summary>
    public static List<T> spawnedObjects = [];

    public int poolObjectIdx;

    /// <summary>Seconds in use; 0 has no end.</summary>
    public float despawnTime;
    public bool dontDespawn;
    /// <summary>
    /// Counts down only while above zero, so 0 means that no end is set.
    /// </summary>
    public float remainDespawnTime;
    public T? keyTemplate;

    /// <summary>Forgets all copies of an earlier scene.</summary>
    public static void StaticInit(string poolName, SceneObject? parent)
    {
        if (parent == null)
            Scene.Current.Add(parent = new(poolName));
        poolParent = parent;
        allObjects = [];
        spawnedObjects = [];
    }

    public static void Preload(T template, int count, int maxCount)
    {
        // A maxCount of 0 or less sets no limit; otherwise it is checked once, before the whole
        // batch.
        var pool = PoolOf(template);
        if (maxCount > 0 && pool.poolObjects.Count >= maxCount)
            return;

        for (var i = 0; i < count; i++)
        {
            var made = Make(template, pool, default, Quaternion.Identity, null, active: false);
            // Goes straight to the free ones and not into spawnedObjects, as nobody holds it yet.
            pool.reusableIdx.Add(made.poolObjectIdx);
        }
    }

    public static T Spawn(T template) => Spawn(template, default, Quaternion.Identity, null);

    public static T Spawn(T template, Vector3 position, Quaternion rotation, SceneObject? parent)
    {
        var pool = PoolOf(template);
        var spawned = TakeFree(pool);
        if (spawned is null)
            spawned = Make(template, pool, position, rotation, parent, active: true);
        else
        {
            (spawned.SceneObject.Position, spawned.SceneObject.Rotation) = (position, rotation);
            // Without a parent a reused copy stays where DespawnImmediate left it, usually under
            // poolParent.
            if (parent != null)
                spawned.SceneObject.AttachTo(parent);
            spawned.SceneObject.Active = true;
        }
        // Comes after the switching on, so it replaces whatever OnEnable may have set.
        spawned.remainDespawnTime = spawned.despawnTime;
        spawned.SetVisible(true);
        spawnedObjects.Add(spawned);
        return spawned;
    }

    public static void Despawn(T template, T? instance)
    {
        if (instance == null)
            return;
        // With a despawnTime this only restarts the countdown: at 2 seconds, a call 1.5 seconds
        // after the spawn lets the copy live until 3.5.
        if (instance.despawnTime == 0)
            DespawnImmediate(template, instance);
        else
            instance.remainDespawnTime = instance.despawnTime;
    }

    public static void DespawnImmediate(T? template, T? instance)
    {
        // Twice would put one copy into two hands.
        if (instance == null || !spawnedObjects.Remove(instance))
            return;

        // Brought home first, so that the copy does not perish with the parent it was lent to.
        if (instance.SceneObject.Parent is { } parent && parent != poolParent)
            instance.SceneObject.AttachTo(poolParent);
        instance.SceneObject.Active = false;
        instance.remainDespawnTime = 0;
        // The template must be the one it was spawned from, because the index counts in that pool.
        // With no template or an unknown one, the copy is switched off but not offered again.
        if (template is not null && allObjects.TryGetValue(template, out var pool))
            pool.reusableIdx.Add(instance.poolObjectIdx);
    }

    public static void DisableAll()
    {
        for (var i = 0; i < spawnedObjects.Count;)
        {
            var spawned = spawnedObjects[i];
            if (spawned == null)
                spawnedObjects.RemoveAt(i);
            else
            {
                spawned.End();
                // End normally removes the copy and the next one slides into place i, so i stays.
                // It moves on only if an override of End kept the copy listed; otherwise the loop
                // would not finish.
                if (i < spawnedObjects.Count && ReferenceEquals(spawnedObjects[i], spawned))
                    i++;
            }
        }
    }

    public virtual void SetVisible(bool visible) { }

    /// <summary>Back to its pool.</summary>
    public virtual void End() => DespawnImmediate(keyTemplate, (T)this);

    public override void OnFrame()
    {
        // Goes to DespawnImmediate directly, so an override of End does not run when the time is
        // up.
        if (remainDespawnTime > 0 && (remainDespawnTime -= Clock.Delta) <= 0)
            DespawnImmediate(keyTemplate, (T)this);
    }

    public override void OnDestroy() => keyTemplate = null;

    static PoolObjects PoolOf(T template)
    {
        if (!allObjects.TryGetValue(template, out var pool))
            allObjects[template] = pool = new();
        return pool;
    }

    // Whoever destroyed a copy from outside leaves a dead place behind.
    static T? TakeFree(PoolObjects pool)
    {
        while (pool.reusableIdx.Count > 0)
        {
            var free = pool.poolObjects[pool.reusableIdx[^1]];
            // Taken off before the check, so a dead place is dropped for good and the search goes
            // on.
            pool.reusableIdx.RemoveAt(pool.reusableIdx.Count - 1);
            if (free != null)
                return free;
        }
        return null;
    }

    static T Make(T template, PoolObjects pool, Vector3 position, Quaternion rotation, SceneObject? parent, bool active)
    {
        var copy = template.SceneObject.Copy();
        var made = copy.Need<T>();
        (made.keyTemplate, made.poolObjectIdx) = (template, pool.poolObjects.Count);
        // The index was read from Count just before this, so it matches the new place. Entries
        // must not be removed from the list, or later indexes would point to other copies.
        pool.poolObjects.Add(made);
        copy.Active = active;
        (copy.Position, copy.Rotation) = (position, rotation);
        // Falls back to poolParent, and to the root of the scene if that is missing too.
        if ((parent ?? poolParent) is { } home && home != null)
            copy.AttachTo(home);
        else
            Scene.Current.Add(copy);
        return made;
    }
}
