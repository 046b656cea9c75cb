namespace Orvantis.Game;

/// <summary>
/// Moves the figure of somebody who walks through the side view. It sits on a child of him, its skeleton view on a child of its own,
/// and a child "Shadow" is his shadow. Whatever way he looks, the same side of the figure faces the camera.
/// </summary>
public abstract partial class SkeletonFigure : Component
{
    protected const string MoveAni = "Move";

    public string idle = "Idle";

    /// <summary>Degrees a second, to look at him from all sides; 0 is off.</summary>
    public float rotationTestDeg;

    protected SkeletonView? skeletonAnimation;
    protected SpriteView? shadow;
    protected Mover? mover;
    protected bool isRunning;

    SceneObject? parentObjectForRotation;
    bool _reverse;

    protected Skeleton? Figure => skeletonAnimation.Alive()?.Skeleton;

    /// <summary>Degrees that the drawing leans back.</summary>
    protected abstract float Lean { get; }

    public override void OnCreate()
    {
        skeletonAnimation = SceneObject.GetBelow<SkeletonView>();
        if (skeletonAnimation is not null)
            skeletonAnimation.SceneObject.LocalAngles = skeletonAnimation.SceneObject.LocalAngles with { X = -Lean };
        shadow = SceneObject.Find("Shadow")?.Get<SpriteView>();

        mover = SceneObject.Parent?.Get<Mover>();
        if (mover is null)
            return;

        mover.eventStart += OnStartMove;
        mover.eventEnd += OnEndMove;
        mover.eventChangeSpeed += OnChangeMoveSpeed;
        parentObjectForRotation = new("ParentObjectForRotation") { LocalPosition = LocalPosition };
        mover.SceneObject.Children.Add(parentObjectForRotation);
        parentObjectForRotation.Children.Add(SceneObject);
        (SceneObject.LocalPosition, SceneObject.LocalRotation) = (default, Quaternion.Identity);
        SceneObject.SaveTransform();
    }

    public override void OnDestroy()
    {
        if (mover is null)
            return;

        mover.eventStart -= OnStartMove;
        mover.eventEnd -= OnEndMove;
        mover.eventChangeSpeed -= OnChangeMoveSpeed;
    }

    /// <summary>The drawing always faces the camera; only its mirroring tells where he looks.</summary>
    public void SetRotationAndModPosition()
    {
        if (Figure is not { } figure || mover.Alive()?.SceneObject is not { } owner)
            return;

        if (rotationTestDeg != 0)
            owner.Angles += new Vector3(0, rotationTestDeg * Clock.Delta, 0);

        var heading = owner.Angles.Y;
        if (IsTurnedRight(heading) is { } right)
            figure.Scale = figure.Scale with { X = right != _reverse ? -1 : 1 };
        if (parentObjectForRotation.Alive() is { } turned)
            turned.LocalAngles = new(0, 180 - heading, 0);
    }

    /// <summary>Null leaves him as he was.</summary>
    protected virtual bool? IsTurnedRight(float heading) => heading < 180;

    /// <summary>As the player sees it.</summary>
    internal bool LooksLeft => Figure is { } figure && Vector3.Transform(new(figure.Scale.X, 0, 0), skeletonAnimation!.SceneObject.Rotation).X < 0;

    public void SetReversePlayAnimation(bool reverse) => _reverse = reverse;

    /// <summary>As if he had just come.</summary>
    public virtual void OnReset()
    {
        SetRotationAndModPosition();
        if (skeletonAnimation.Alive() is { Skeleton: { } figure } view)
        {
            StandStill(figure);
            view.ClearTracks();
            view.Play(idle, loop: true);
            view.Refresh();
        }
        (isRunning, remainFadeOutTime) = (false, 0);
    }

    protected static void StandStill(Skeleton figure)
    {
        figure.BonesToRest();
        figure.SlotsToRest();
    }

    protected void Play(string animation, bool loop, float speed, float? blend = null)
    {
        if (skeletonAnimation.Alive() is not { } view)
            return;

        view.Speed = speed;
        view.Play(animation, loop, blend);
    }

    protected static float PaceOf(Mover? mover) => mover is { oriSpeed: > 0 } ? mover.currentSpeed / mover.oriSpeed : 1;

    protected void SetPace(float pace)
    {
        if (skeletonAnimation.Alive() is { } view)
            view.Speed = pace;
    }

    protected virtual string WalkAni => MoveAni;

    public void OnStartMove(Mover mover)
    {
        if (mover.useCustomAnimation)
            return;

        Play(WalkAni, true, PaceOf(mover));
        isRunning = true;
    }

    public void OnChangeMoveSpeed(Mover mover)
    {
        if (isRunning)
            SetPace(PaceOf(mover));
    }

    public virtual void OnEndMove(Mover mover)
    {
        if (!isRunning)
            return;

        Play(idle, true, 1);
        isRunning = false;
    }
}
