namespace Orvantis.Game;

/// <summary>Makes the objects that all members of a room see, their counterparts of single play, and pooled ones of this side alone.</summary>
public static class ZvPunPool
{
    public static void Init() { }

    public static SceneObject? InstantiateObject(string templateId, Vector3 position, Quaternion rotation, bool roomObject) => throw null!;
    public static void PrepareTemplatePoolForClient(SceneObject template, int objectCount) => throw null!;
    public static SceneObject? InstantiateObjectByTemplateForClient(SceneObject template, Vector3 position, Quaternion rotation) => throw null!;
    public static void DestroyObjectByTemplateForClient(SceneObject? sceneObject) => throw null!;
    public static void DestroyObject(SceneObject sceneObject, float delay = 0, Func<bool>? multiDestroyCondition = null) => throw null!;
}
