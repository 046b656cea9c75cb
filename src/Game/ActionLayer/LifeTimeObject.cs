/*
 * Counts down from lifeTime by frame time after each enabling and destroys its object when the
 * time runs out; 0 or less never counts.
 */
namespace Orvantis.Game;

/// <summary>Is gone after its time.</summary>
public sealed class LifeTimeObject : Component
{
    /// <summary>Seconds; 0 has no end.</summary>
    public float lifeTime;
    public float remainLifeTime;

    public override void OnEnable() => remainLifeTime = lifeTime;

    public override void OnFrame()
    {
        if (remainLifeTime <= 0 || (remainLifeTime -= Clock.Delta) > 0)
            return;

        remainLifeTime = 0;
        SceneObject.Destroy();
    }
}
