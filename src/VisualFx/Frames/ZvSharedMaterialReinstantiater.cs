namespace Orvantis.VisualFx;

/// <summary>Gives its drawable a copy of the material, the same for all that had the same one; once in its life.</summary>
public sealed class ZvSharedMaterialReinstantiater : Component
{
    static readonly Dictionary<Material, Material> cachedMaterials = [], cachedMaterialsReverse = [];

    Drawable _target;
    bool reinstantiated;

    [AtLoad]
    static void StaticInit()
    {
        cachedMaterials.Clear();
        cachedMaterialsReverse.Clear();
    }

    public override void OnCreate()
    {
        _target = Need<Drawable>();
        Reinstantiate();
        reinstantiated = true;
    }

    public override void OnDisable()
    {
        if (reinstantiated && cachedMaterialsReverse.TryGetValue(_target.Material, out var source))
            _target.Material = source;
    }

    public void Reinstantiate()
    {
        var source = _target.Material;
        if (!cachedMaterials.TryGetValue(source, out var copy))
        {
            cachedMaterials[source] = copy = source.Copy();
            cachedMaterialsReverse[copy] = source;
        }
        _target.Material = copy;
    }
}

/// <summary>Places of bones in the space of their skeleton.</summary>
public static class ZvSkeletonExtensions
{
    public static Vector2 TrasformWorldToParentLocal(this Bone bone, Vector2 worldPos) => bone.Parent!.ToLocal(worldPos);
    public static void SetWorldPos(this Bone bone, Vector2 worldPos) => bone.WorldPosition = worldPos;

    /// <summary>The engine keeps both poses in step by itself.</summary>
    public static void UpdateLocalPosFromUpdateWorld(this Bone bone) => bone.Position = bone.Parent?.ToLocal(bone.WorldPosition) ?? bone.WorldPosition;
}
