namespace Orvantis.Runtime;

/// <summary>On every copy of a pool: leaving play gives the copy back.</summary>
public class ZvPooledObject : Component
{
    public ZvObjectPool? ParentPool;

    public virtual void Disable() => SceneObject.Active = false;

    public override void OnDisable()
    {
        Position = default;
        if (ParentPool != null)
            ParentPool.AddToAvailableObjects(SceneObject);
    }
}
