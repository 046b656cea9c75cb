namespace Orvantis.Game;

public enum AnimationEventName { DeathToFloor }

/// <summary>Passes on what happens in the animations of a model.</summary>
public sealed class HandleAnimationEvent : Component
{
    SkeletonView? view;

    public event Action<AnimationEventName>? OnAnimationEvent;

    public void AnimationEvent_DeathToFloor() => OnAnimationEvent?.Invoke(AnimationEventName.DeathToFloor);

    public override void OnCreate()
    {
        view = SceneObject.GetBelow<SkeletonView>();
        if (view is not null)
            view.Happened += OnMoment;
    }

    public override void OnDestroy()
    {
        if (view is not null)
            view.Happened -= OnMoment;
    }

    void OnMoment(string moment)
    {
        if (moment == "fall")
            AnimationEvent_DeathToFloor();
    }
}
