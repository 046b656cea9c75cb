/*
 * Ties the figure to its fighter's attributes, events and enabled state. OnCreate lets the base
 * find the mover, takes the attributes from it and subscribes; OnDestroy undoes this. OnEnable
 * starts a short hidden phase that OnLateFrame counts down before it fades the figure in. After
 * that, each late frame turns the figure and carries on a running fade.
 */
namespace Orvantis.Game;

/// <summary>The figure of a fighter: appears, walks, strikes, suffers and dies with him.</summary>
public sealed partial class SkeletonAniTrigger : SkeletonFigure, IFighterFigure
{
    AttributeContainer? ownerAttr;
    bool isDead, isGoingSkill;

    protected override float Lean => 45;
    bool IsFever => ownerAttr.Alive() is { } owner && StageSystem.instance?.IsFeverAttr(owner) == true;

    public override void OnCreate()
    {
        base.OnCreate();
        // Without a mover ownerAttr stays null, so nothing is subscribed and IsFever is false.
        if (mover is null)
            return;

        ownerAttr = mover.Need<AttributeContainer>();
        Listen(ownerAttr);
    }

    public override void OnEnable()
    {
        isDead = isRunning = false;
        SetRotationAndModPosition();
        // The first late frame takes this to 1, keeps him hidden and returns; the second takes it
        // to 0 and fades him in.
        initCount = 2;
        if (Figure is null)
            return;

        SetFadeOut(0);
        if (CanBlink)
        {
            // Cancels calls still pending, so that two chains of blinks never run side by side.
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
        // Comes after OnReset, so the eyes end open on the figure that the reset has put to rest.
        StopEyeBlinkMode();
    }

    public override void OnDestroy()
    {
        base.OnDestroy();
        if (ownerAttr is not null)
            StopListening(ownerAttr);
        StopShake();
        // The blink calls are known by their numbers and are cancelled apart from the tweens; the
        // face is not touched any more.
        CancelBlink();
        Tween.KillOf(this);
    }

    public override void OnReset()
    {
        base.OnReset();
        isGoingSkill = isDead = false;
        EndLevelUp();
    }

    /// <summary>Who looks at the camera or away from it keeps the side that he showed.</summary>
    protected override bool? IsTurnedRight(float heading) => MathF.Abs(MathF.Sin(heading * MathF.PI / 180)) > 0.0001f ? heading < 180 : null;

    /// <summary>
    /// Whatever is added here must be removed in StopListening, or the owner and the stage would go
    /// on calling a destroyed figure. A skill user, a forcer and a stage are optional.
    /// </summary>
    void Listen(AttributeContainer owner)
    {
        this.Watch(owner);
        owner.eventChangeLevel += OnChangeLevel;
        if (owner.Get<SkillUser>() is { } user)
        {
            user.eventChangeSkillAni += OnChangeSkillAni;
            user.eventEndRecoverSkill += OnEndRecover;
            user.eventDamagedSkill.Add(OnDamagedSkill);
        }
        if (owner.Get<Forcer>() is { } forcer)
        {
            forcer.eventStartFreeze += OnStartFreeze;
            forcer.eventEndFreeze += OnEndFreeze;
        }
        if (StageSystem.instance is { } stage)
        {
            stage.eventStartFever.Add(OnStartFever);
            stage.eventEndFever.Add(OnEndFever);
        }
    }

    void StopListening(AttributeContainer owner)
    {
        this.StopWatching(owner);
        owner.eventChangeLevel -= OnChangeLevel;
        if (owner.Get<SkillUser>() is { } user)
        {
            user.eventChangeSkillAni -= OnChangeSkillAni;
            user.eventEndRecoverSkill -= OnEndRecover;
            user.eventDamagedSkill.Remove(OnDamagedSkill);
        }
        if (owner.Get<Forcer>() is { } forcer)
        {
            forcer.eventStartFreeze -= OnStartFreeze;
            forcer.eventEndFreeze -= OnEndFreeze;
        }
        if (StageSystem.instance is { } stage)
        {
            stage.eventStartFever.Remove(OnStartFever);
            stage.eventEndFever.Remove(OnEndFever);
        }
    }
}
