using System.Diagnostics.CodeAnalysis;

namespace Orvantis.Runtime;

/// <summary>
/// Ready copies of one template. Switch a copy off to give it back, and never destroy one: a dead copy blocks every later take.
/// Give copies back before you hide their parent, else they count as given back while they are still on.
/// </summary>
public sealed partial class ZvObjectPool : Component
{
    public static readonly Dictionary<string, ZvObjectPool> SharedPools = [];

    /// <summary>Holds the pools made by code; a change of scene ends it together with them.</summary>
    public static SceneObject? Marker;

    public SceneObject? Template;
    public string PoolName = "";

    /// <summary>Every copy, in the order in which they were made.</summary>
    public List<SceneObject> ObjectList = [];

    /// <summary>Makes a new copy when none is left.</summary>
    public bool AutoResize;
    public int PoolSize = 10;
    public bool InstantiateOnAwake;
    public bool Shared;

    /// <summary>Whether a copy stays where it is in the world when it gets another parent.</summary>
    public bool WorldPositionStays = true;

    List<SceneObject> AvailableObjects = [];

    /// <summary>A shared pool is made once and then found by its name, whatever else is asked for.</summary>
    public static ZvObjectPool CreateObjectPool(
        SceneObject template, string name = "Default Object Pool", int size = 10, bool autoResize = true,
        bool instantiateImmediate = true, bool shared = false, bool worldPositionStays = true)
    {
        EnsureMarker();
        if (shared && SharedPools.TryGetValue(name, out var known))
            return known;

        var pool = new ZvObjectPool();
        pool.SetProperties(template, size, name, autoResize, worldPositionStays);
        var holder = new SceneObject(name);
        holder.Add(pool);
        Marker.Children.Add(holder);
        if (shared)
            SharedPools[name] = pool;
        if (instantiateImmediate)
            pool.InstantiatePool();
        return pool;
    }

    /// <summary>Earlier copies are forgotten, not destroyed.</summary>
    public void SetProperties(SceneObject? objectTemplate, int size, string name, bool autoResize, bool worldPositionStays)
    {
        Template = objectTemplate;
        PoolSize = size;
        PoolName = name;
        AutoResize = autoResize;
        WorldPositionStays = worldPositionStays;
        ObjectList = new(size);
        AvailableObjects = new(size);
    }

    public override void OnCreate()
    {
        EnsureMarker();
        if (InstantiateOnAwake)
        {
            ObjectList = new(PoolSize);
            AvailableObjects = new(PoolSize);
            InstantiatePool();
        }
        if (Shared)
            SharedPools.Add(PoolName, this);
    }

    public void InstantiatePool()
    {
        if (Template == null)
        {
            Log.Error($"ZvObject Pool: {Name}: Template SceneObject is null! Make sure you assigned a template either in the inspector or in your scripts.",
                this);
            return;
        }
        ClearPool();
        for (var i = 0; i < PoolSize; i++)
        {
            var copy = NewActiveObject(WorldPositionStays);
            ObjectList.Add(copy);
            copy.Active = false;
        }
    }

    /// <summary>A new copy below the pool, as active as its template, and on no list yet.</summary>
    public SceneObject NewActiveObject(bool? _worldPositionStays = true)
    {
        var copy = Template!.Copy();
        copy.GetOrAdd<ZvPooledObject>().ParentPool = this;
        MoveTo(copy, SceneObject, _worldPositionStays ?? WorldPositionStays);
        return copy;
    }

    public int ActiveObjectCount() => ObjectList.Count - AvailableObjects.Count;
    public int AvailableObjectCount() => AvailableObjects.Count;

    public void ReturnObject(SceneObject obj)
    {
        obj.AttachTo(SceneObject);
        obj.Active = false;
    }

    public void ReturnObjectAll()
    {
        // By place: what ends may take a new copy at once.
        for (var i = 0; i < ObjectList.Count; i++)
            if (ObjectList[i].Active)
                ObjectList[i].Active = false;
    }

    public void AddToAvailableObjects(SceneObject obj) => AvailableObjects.Add(obj);

    public void ClearPool()
    {
        for (var i = 0; i < ObjectList.Count; i++)
            ObjectList[i].Destroy();
        ObjectList.Clear();
        AvailableObjects.Clear();
    }

    public void DeletePool(bool deleteActiveObjects)
    {
        for (var i = 0; i < ObjectList.Count; i++)
            if (!ObjectList[i].InPlay || deleteActiveObjects)
                ObjectList[i].Destroy();
    }

    [MemberNotNull(nameof(Marker))]
    static void EnsureMarker()
    {
        if (Marker != null)
            return;
        Marker = Scene.Current.Add(new("ZvObjectPools Container"));
        SharedPools.Clear();
    }

    static void MoveTo(SceneObject obj, SceneObject parent, bool staysInWorld)
    {
        if (staysInWorld)
            obj.AttachTo(parent);
        else
            parent.Children.Add(obj);
    }
}
