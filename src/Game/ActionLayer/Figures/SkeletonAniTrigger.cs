namespace Orvantis.Game;

/// <summary>
/// Moves the figure of a character of the side view. It sits on a child of him, its skeleton view on a child of its own,
/// and a child "Shadow" is his shadow. Whatever way he looks, the same side of the figure faces the camera.
/// </summary>
public sealed partial class SkeletonAniTrigger : Component
{
    const float Lean = -45;

    public string idle = "Idle";

    /// <summary>Degrees a second, to look at him from all sides; 0 is off.</summary>
    public float rotationTestDeg;

    SkeletonView? skeletonAnimation;
    SpriteView? shadow;
    AttributeContainer? ownerAttr;
    SceneObject? parentObjectForRotation;
    bool _reverse, isDead, isRunning, isGoingSkill;

    Skeleton? Figure => skeletonAnimation.Alive()?.Skeleton;
    SceneObject? Owner => ownerAttr.Alive()?.SceneObject;
    bool IsFever => ownerAttr.Alive() is { } owner && StageSystem.instance.Alive()?.IsFeverAttr(owner) == true;

    public override void OnCreate()
    {
        skeletonAnimation = SceneObject.GetBelow<SkeletonView>();
        if (skeletonAnimation is not null)
            skeletonAnimation.SceneObject.LocalAngles = skeletonAnimation.SceneObject.LocalAngles with { X = Lean };
        shadow = SceneObject.Find("Shadow")?.Get<SpriteView>();

        if (SceneObject.Parent is not { } owner || owner.Get<Mover>() is null)
            return;

        ownerAttr = owner.Need<AttributeContainer>();
        Listen(ownerAttr);
        parentObjectForRotation = new("ParentObjectForRotation") { LocalPosition = LocalPosition };
        owner.Children.Add(parentObjectForRotation);
        parentObjectForRotation.Children.Add(SceneObject);
        (SceneObject.LocalPosition, SceneObject.LocalRotation) = (default, Quaternion.Identity);
        SceneObject.SaveTransform();
    }

    public override void OnEnable()
    {
        isDead = isRunning = false;
        SetRotationAndModPosition();
        initCount = 2;
        if (Figure is null)
            return;

        SetFadeOut(0);
        if (CanBlink)
        {
            StopEyeBlinkMode();
            StartEyeBlinkMode();
        }
        if (IsEnemy)
            WearElement();
    }

    public override void OnLateFrame()
    {
        if (initCount > 0)
        {
            initCount--;
            if (initCount > 0)
            {
                SetFadeOut(0);
                SetRotationAndModPosition();
                return;
            }
            SetFadeIn();
        }
        SetRotationAndModPosition();
        GoOnFadingOut();
    }

    public override void OnDisable()
    {
        StopShake();
        OnReset();
        StopEyeBlinkMode();
    }

    public override void OnDestroy()
    {
        if (ownerAttr is not null)
            StopListening(ownerAttr);
        StopShake();
        CancelBlink();
        Tween.KillOf(this);
    }

    public void OnReset()
    {
        SetRotationAndModPosition();
        if (skeletonAnimation.Alive() is { Skeleton: { } figure } view)
        {
            StandStill(figure);
            view.ClearTracks();
            view.Play(idle, loop: true);
            view.Refresh();
        }
        isGoingSkill = isDead = isRunning = false;
        remainFadeOutTime = 0;
        EndLevelUp();
    }

    /// <summary>The drawing always faces the camera; only its mirroring tells where he looks.</summary>
    public void SetRotationAndModPosition()
    {
        if (Figure is not { } figure || Owner is not { } owner)
            return;

        if (rotationTestDeg != 0)
            owner.Angles += new Vector3(0, rotationTestDeg * Clock.Delta, 0);

        var heading = owner.Angles.Y;
        var side = MathF.Sin(heading * MathF.PI / 180);
        if (MathF.Abs(side) > 0.0001f)
            figure.Scale = figure.Scale with { X = side > 0 != _reverse ? -1 : 1 };
        if (parentObjectForRotation.Alive() is { } turned)
            turned.LocalAngles = new(0, 180 - heading, 0);
    }

    /// <summary>As the player sees it.</summary>
    internal bool LooksLeft => Figure is { } figure && Vector3.Transform(new(figure.Scale.X, 0, 0), skeletonAnimation!.SceneObject.Rotation).X < 0;

    public void SetReversePlayAnimation(bool reverse) => _reverse = reverse;

    static void StandStill(Skeleton figure)
    {
        figure.BonesToRest();
        figure.SlotsToRest();
    }

    void Listen(AttributeContainer owner)
    {
        owner.eventReset += OnReset;
        owner.eventChangeLevel += OnChangeLevel;
        if (owner.Get<Mover>() is { } mover)
        {
            mover.eventStart += OnStartMove;
            mover.eventEnd += OnEndMove;
            mover.eventChangeSpeed += OnChangeMoveSpeed;
        }
        if (owner.Get<SkillUser>() is { } user)
        {
            user.eventStartSkill += OnStartSkill;
            user.eventChangeSkillAni += OnChangeSkillAni;
            user.eventEndRecoverSkill += OnEndRecover;
            user.eventCompleteSkill += OnEndRecover;
            user.eventDamagedSkill.Add(OnDamagedSkill);
        }
        if (owner.Get<Life>() is { } life)
        {
            life.eventDie += OnDie;
            life.eventResurrect += OnResurrect;
        }
        if (owner.Get<Forcer>() is { } forcer)
        {
            forcer.eventStartKnockBack += OnStartKnockBack;
            forcer.eventEndKnockBack += OnEndKnockBack;
            forcer.eventStartStun += OnStartStun;
            forcer.eventEndStun += OnEndStun;
            forcer.eventStartFreeze += OnStartFreeze;
            forcer.eventEndFreeze += OnEndFreeze;
        }
        if (StageSystem.instance.Alive() is { } stage)
        {
            stage.eventStartFever.Add(OnStartFever);
            stage.eventEndFever.Add(OnEndFever);
        }
    }

    void StopListening(AttributeContainer owner)
    {
        owner.eventReset -= OnReset;
        owner.eventChangeLevel -= OnChangeLevel;
        if (owner.Get<Mover>() is { } mover)
        {
            mover.eventStart -= OnStartMove;
            mover.eventEnd -= OnEndMove;
            mover.eventChangeSpeed -= OnChangeMoveSpeed;
        }
        if (owner.Get<SkillUser>() is { } user)
        {
            user.eventStartSkill -= OnStartSkill;
            user.eventChangeSkillAni -= OnChangeSkillAni;
            user.eventEndRecoverSkill -= OnEndRecover;
            user.eventCompleteSkill -= OnEndRecover;
            user.eventDamagedSkill.Remove(OnDamagedSkill);
        }
        if (owner.Get<Life>() is { } life)
        {
            life.eventDie -= OnDie;
            life.eventResurrect -= OnResurrect;
        }
        if (owner.Get<Forcer>() is { } forcer)
        {
            forcer.eventStartKnockBack -= OnStartKnockBack;
            forcer.eventEndKnockBack -= OnEndKnockBack;
            forcer.eventStartStun -= OnStartStun;
            forcer.eventEndStun -= OnEndStun;
            forcer.eventStartFreeze -= OnStartFreeze;
            forcer.eventEndFreeze -= OnEndFreeze;
        }
        if (StageSystem.instance.Alive() is { } stage)
        {
            stage.eventStartFever.Remove(OnStartFever);
            stage.eventEndFever.Remove(OnEndFever);
        }
    }
}
