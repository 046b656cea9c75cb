/*
 * Listens to the moments that a SkeletonView below this object reports, and raises
 * OnAnimationEvent with DeathToFloor on "fall"; other moments are ignored, and without a view
 * nothing is hooked up.
 */
namespace Orvantis.Game;

public enum AnimationEventName { DeathToFloor }

/// <summary>Passes on what happens in the animations of a model.</summary>
public sealed class HandleAnimationEvent : Component
{
    public event Action<AnimationEventName>? OnAnimationEvent;

    public void AnimationEvent_DeathToFloor() => OnAnimationEvent?.Invoke(AnimationEventName.DeathToFloor);

    public override void OnCreate()
    {
        if (SceneObject.GetBelow<SkeletonView>() is { } view)
            view.Happened += OnMoment;
    }

    void OnMoment(string moment)
    {
        if (moment == "fall")
            AnimationEvent_DeathToFloor();
    }
}
