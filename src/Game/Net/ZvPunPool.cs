namespace Orvantis.Game;

/// <summary>Makes the objects that all members of a room see, their counterparts of single play, and pooled ones of this side alone.</summary>
public static class ZvPunPool
{
    const int CopiesWithoutPreparation = 5;

    static readonly Dictionary<SceneObject, ZvObjectPool> _zvObjectPoolsForClient = [];

    [AtLoad]
    static void StaticInit() => Init();

    /// <summary>A new scene has no pools yet.</summary>
    public static void Init() => _zvObjectPoolsForClient.Clear();

    /// <summary>In a room on every side, else here alone.</summary>
    /// <param name="templateId">Path of the template, such as "Characters/Human".</param>
    /// <param name="roomObject">Belongs to the room, not to this player.</param>
    public static SceneObject? InstantiateObject(string templateId, Vector3 position, Quaternion rotation, bool roomObject)
    {
        var made = User.IsMulti ? RoomService.Instantiate(templateId, position, rotation, roomObject) : PlaceLocal(templateId, position, rotation);
        made?.Get<Character>()?.RespawnAtCustomPos(position);
        return made;
    }

    static SceneObject? PlaceLocal(string templateId, Vector3 position, Quaternion rotation)
    {
        if (CheckCache(templateId) is not { } template)
            return null;
        var copy = template.Copy();
        (copy.Position, copy.Rotation) = (position, rotation);
        return Scene.Current.Add(copy);
    }

    /// <summary>An inactive copy; the room service shows it once it has its number and its owner.</summary>
    internal static SceneObject? Instantiate(string templateId, Vector3 position, Quaternion rotation)
    {
        if (CheckCache(templateId)?.Copy() is not { } copy)
            return null;
        (copy.Active, copy.Position, copy.Rotation) = (false, position, rotation);
        return copy;
    }

    internal static void Destroy(SceneObject shared) => shared.Alive()?.Destroy();

    /// <summary>A missing template is looked for again the next time.</summary>
    static SceneObject? CheckCache(string templateId)
    {
        var template = Templates.Get(templateId);
        if (template is null)
            Log.Error($"Nobody builds the template {templateId}.");
        return template;
    }

    public static void PrepareTemplatePoolForClient(SceneObject template, int objectCount) => CheckTemplatePoolForClient(template, objectCount);

    public static SceneObject? InstantiateObjectByTemplateForClient(SceneObject template, Vector3 position, Quaternion rotation) =>
        CheckTemplatePoolForClient(template, CopiesWithoutPreparation).TryGetNextObject(position, rotation, out var copy) ? copy : null;

    /// <summary>Switched off, it goes back into its pool.</summary>
    public static void DestroyObjectByTemplateForClient(SceneObject? sceneObject)
    {
        if (sceneObject != null)
            sceneObject.Active = false;
    }

    /// <summary>A pool ends with its scene; the next wish makes a new one.</summary>
    static ZvObjectPool CheckTemplatePoolForClient(SceneObject template, int objectCount)
    {
        if (_zvObjectPoolsForClient.TryGetValue(template, out var pool) && pool != null)
            return pool;
        return _zvObjectPoolsForClient[template] = ZvObjectPool.CreateObjectPool(template, template.Name + " Pool", objectCount);
    }

    /// <summary>In a room on every side, unless the condition says no.</summary>
    public static void DestroyObject(SceneObject sceneObject, float delay = 0, Func<bool>? multiDestroyCondition = null)
    {
        var isShared = User.IsMulti;
        if (isShared && multiDestroyCondition?.Invoke() == false)
            return;
        if (delay > 0)
            zv.delayCall(delay, End);
        else
            End();

        void End()
        {
            if (isShared)
                RoomService.Destroy(sceneObject);
            else
                sceneObject.Alive()?.Destroy();
        }
    }
}
