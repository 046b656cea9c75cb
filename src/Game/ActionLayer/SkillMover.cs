namespace Orvantis.Game;

/// <summary>One movement of a skill's owner, and what it creates on its way; runs while it is enabled.</summary>
public sealed partial class SkillMover : Component
{
    /// <summary>Those that create on their way do so only in dashes to front and back.</summary>
    public enum CreateType { Arrive, Start, During, Collision, None }

    public CreateType createType;
    public SoundSource[] audioStarts = [];

    /// <summary>Seen while he moves.</summary>
    public SceneObject[] durationEffects = [];

    /// <summary>Factor on his speed.</summary>
    public float speedMod = 1;

    /// <summary>Seconds until he moves, and how long he does.</summary>
    public float startTime, endTime = float.PositiveInfinity;
    public string animationName = "";
    public bool loopAnimation;

    /// <summary>Seconds between two creations on the way; the first may come at once.</summary>
    public float duringTick;
    public bool duringStartApply;

    /// <summary>Seconds until a collision may strike the same ones again.</summary>
    public float targetResetPeriod = float.PositiveInfinity;

    public event Action<SkillMover>? eventStartMove, eventTargetArrive, eventEndMove;

    Skill skill;
    Mover mover;
    SceneObject owner;
    SceneObject? target;
    List<SceneObject>? applyedTargets;

    bool isWaiting, isMoving;
    float remainStartTime, remainEndTime, remainDuringTick, remainTargetResetTime;

    /// <summary>Creations of this movement, and its place among those of the skill.</summary>
    int createCount, skillMoverIdx;

    public override void OnCreate()
    {
        (skill, owner) = (Need<Skill>(), SceneObject.Parent!);
        mover = owner.Need<Mover>();
        mover.eventArrive += OnArrive;
        if (createType == CreateType.Collision)
            applyedTargets = [];
    }

    public override void OnEnable()
    {
        isMoving = false;
        if (type == Type.ToBack)
            TurnBack();
        Face();
        if (animationName.Length > 0)
            skill.ChangeSkillAni(animationName, loopAnimation);
    }

    public override void OnDisable()
    {
        isWaiting = false;
        EndMove();
    }

    public override void OnDestroy() => mover.eventArrive -= OnArrive;

    /// <summary>One whose turn has not come yet begins once it is enabled.</summary>
    public void Init(int idx, SceneObject? target)
    {
        (skillMoverIdx, this.target) = (idx, target);
        (isWaiting, isMoving, remainStartTime) = (true, false, startTime);
        if (startTime == 0 && Enabled)
            StartMove();
    }

    public override void OnFixedStep()
    {
        if (isWaiting)
        {
            if ((remainStartTime -= Clock.Step) <= 0)
                StartMove();
            return;
        }
        if (!isMoving)
            return;

        remainEndTime -= Clock.Step;
        GoOn();

        // What it created may have ended it already.
        if (isMoving && remainEndTime <= 0)
            EndByTime();
    }

    void StartMove()
    {
        isWaiting = false;
        Forget();
        remainTargetResetTime = targetResetPeriod;
        if (NeedsTarget && target == null)
        {
            skill.CancelSkill(false);
            return;
        }
        if (createType == CreateType.Start || createType == CreateType.During && duringStartApply)
            Create();
        if (!Enabled)
            return;
        if (type == Type.ToTarget && IsClose)
        {
            Arrive();
            return;
        }

        Face();
        (isMoving, remainEndTime) = (true, endTime);
        mover.MultiplySpeed(speedMod);
        mover.isSkillMoving = true;
        SceneObjectCreator.PlayVaried(audioStarts);
        ShowEffects(true);
        eventStartMove?.Invoke(this);
        if (isMoving)
            Go();
        if (isMoving && endTime == 0)
            EndByTime();
    }

    /// <summary>Who has not reached his target by then breaks off.</summary>
    void EndByTime()
    {
        var isThere = type switch
        {
            Type.ToTarget or Type.ToTargetTime => target != null && IsClose,
            Type.ToTargetBackTime => target != null && IsBehind,
            _ => true,
        };
        EndMove();
        if (isThere)
            Arrive();
        else
            skill.CancelSkill(false);
    }

    void OnArrive(Mover mover)
    {
        if (!isMoving || type != Type.ToTarget)
            return;

        EndMove();
        Arrive();
    }

    void Arrive()
    {
        eventTargetArrive?.Invoke(this);
        if (createType == CreateType.Arrive)
            Create();
        Forget();
    }

    void EndMove()
    {
        if (!isMoving)
            return;

        isMoving = false;
        mover.DivideSpeed(speedMod);
        mover.Enabled = false;
        target = null;
        ShowEffects(false);
        applyedTargets?.Clear();
        eventEndMove?.Invoke(this);
        mover.isSkillMoving = false;
    }

    void Create() => skill.Create(createCount++, skillMoverIdx, applyedTargets);

    void Forget()
    {
        (createCount, remainDuringTick) = (0, duringTick);
        applyedTargets?.Clear();
    }

    void ShowEffects(bool shown)
    {
        foreach (var effect in durationEffects)
            effect.Active = shown;
    }
}
