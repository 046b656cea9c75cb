namespace Orvantis.Engine;

/// <summary>Shows and plays a figure, in the world or on a canvas.</summary>
public sealed partial class SkeletonView : Drawable
{
    SkeletonData? data;
    SkeletonView? lowerHalf, upperHalf;
    readonly Action<string> tell;

    public SkeletonView() => tell = Tell;

    public SkeletonData? Data
    {
        get => data;
        set
        {
            if (ReferenceEquals(value, data))
                return;

            data = value;
            Skeleton = value == null ? null : new(value);
            pose = new BonePose[value?.BoneInfos.Count ?? 0];
            ClearTracks();
            isBlinking = false;
        }
    }

    /// <summary>There as soon as Data is set.</summary>
    public Skeleton? Skeleton { get; private set; }

    /// <summary>Its lower half follows that view, so that legs and arms can differ.</summary>
    public SkeletonView? LowerHalf
    {
        get => lowerHalf;
        set
        {
            if (lowerHalf is not null)
                lowerHalf.upperHalf = null;
            lowerHalf = value;
            if (value is not null)
                value.upperHalf = this;
        }
    }

    public float Speed { get; set; } = 1;

    /// <summary>Pace of all but walking, and width of its movement: small ones are quick, large ones slow.</summary>
    public float Tempo { get; set; } = 1;
    public float Swing { get; set; } = 1;

    /// <summary>World units a second that its owner walks: the feet keep step; 0 walks as drawn.</summary>
    public float GroundSpeed { get; set; }

    /// <summary>Named moments of the animation, such as "hit" and "step".</summary>
    public event Action<string>? Happened;

    internal override void Join()
    {
        base.Join();
        AnimationSystem.Views.Add(this);
    }

    internal override void Leave()
    {
        base.Leave();
        AnimationSystem.Views.Remove(this);
    }

    /// <summary>Steps are heard from the legs, all else from the arms.</summary>
    void Tell(string moment)
    {
        var isStep = moment is "step" or "land";
        if (isStep ? lowerHalf is null : upperHalf is null)
            Happened?.Invoke(moment);
    }
}
