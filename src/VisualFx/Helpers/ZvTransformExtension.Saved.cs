/*
 * Captures the position, rotation and scale of a scene object and puts them back later.
 * SaveTransform builds the pose with GetTransformData and keeps it in a static dictionary, from
 * which RestoreTransform applies it through SetTransformDataFrom. Callers may also hold a pose
 * themselves and use those two helpers without the dictionary.
 */
namespace Orvantis.VisualFx;

/// <summary>The space of a saved position or rotation.</summary>
public enum ZvSavedTransformType { Local, World }

/// <summary>A pose, to be put back later.</summary>
public struct ZvSavedTransformData
{
    /// <summary>
    /// Decides how position is read back: a Local place follows a parent that has moved since, a
    /// World place does not.
    /// </summary>
    public ZvSavedTransformType positionType;
    public Vector3 position;
    public ZvSavedTransformType rotationType;
    public Quaternion rotation;
    public Vector3 localScale;
}

/// <summary>Poses remembered by object.</summary>
public static partial class ZvTransformExtension
{
    /// <summary>
    /// Holds one pose per object and keeps a reference to that object until DisposeAll; restoring
    /// does not remove the entry, so it can be repeated.
    /// </summary>
    static readonly Dictionary<SceneObject, ZvSavedTransformData> _savedTransforms = [];

    [AtLoad]
    public static void StaticInit() => DisposeAll();

    public static void DisposeAll() => _savedTransforms.Clear();

    /// <summary>
    /// A second save for the same object overwrites the first. Both spaces default to Local, the
    /// enum's zero value.
    /// </summary>
    public static ZvSavedTransformData SaveTransform(this SceneObject _this, ZvSavedTransformType posType = default, ZvSavedTransformType rotType = default) =>
        _savedTransforms[_this] = GetTransformData(_this, posType, rotType);

    public static ZvSavedTransformData GetTransformData(this SceneObject _this, ZvSavedTransformType posType = default,
        ZvSavedTransformType rotType = default) => new()
        {
            positionType = posType,
            position = posType switch { ZvSavedTransformType.Local => _this.LocalPosition, ZvSavedTransformType.World => _this.Position, _ => default },
            rotationType = rotType,
            rotation = rotType switch { ZvSavedTransformType.Local => _this.LocalRotation, ZvSavedTransformType.World => _this.Rotation, _ => default },
            localScale = _this.LocalScale,
        };

    public static void RestoreTransform(this SceneObject _this, bool pos = true, bool rot = true, bool scale = true)
    {
        // Without a saved pose the object is left as it is and only a warning is traced.
        if (_savedTransforms.TryGetValue(_this, out var saved))
            SetTransformDataFrom(_this, saved, pos, rot, scale);
        else
            zv.traceWarn("transform is not saved.", _this);
    }

    public static void SetTransformDataFrom(this SceneObject _this, ZvSavedTransformData savedData, bool pos = true, bool rot = true, bool scale = true)
    {
        // The space comes from the pose, not from the caller, and anything other than Local is
        // written as World. A false flag leaves that part untouched.
        if (pos && savedData.positionType == ZvSavedTransformType.Local)
            _this.LocalPosition = savedData.position;
        else if (pos)
            _this.Position = savedData.position;

        if (rot && savedData.rotationType == ZvSavedTransformType.Local)
            _this.LocalRotation = savedData.rotation;
        else if (rot)
            _this.Rotation = savedData.rotation;

        if (scale)
            _this.LocalScale = savedData.localScale;
    }

    /// <summary>
    /// Ask this before applying the result of GetSavedTransform, since applying an empty pose would
    /// set the scale to zero.
    /// </summary>
    public static bool HasSavedTransform(this SceneObject _this) => _savedTransforms.ContainsKey(_this);

    /// <summary>All zero when there is none.</summary>
    public static ZvSavedTransformData GetSavedTransform(this SceneObject _this) => _savedTransforms.GetValueOrDefault(_this);
}
