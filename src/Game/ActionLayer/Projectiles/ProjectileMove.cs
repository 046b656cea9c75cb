namespace Orvantis.Game.ActionLayer;

/// <summary>One stage of a flight: where it leads, what it creates on the way and at its end.</summary>
public sealed partial class ProjectileMove : Component
{
    /// <summary>How the value of what it creates changes each time that it may strike everybody anew.</summary>
    public enum ValueApplyType { One, Increase, Decrease }

    static readonly Vector3 arriveEffectPos = new(0, 0.5f, -0.25f);

    public ValueApplyType valueApplyType;
    public float valueApplyTypeRate = 1;

    /// <summary>Against the speed of the shot; the other grows it with every step.</summary>
    public float speedRate = 1, accel;

    /// <summary>Seconds until it is over wherever it is, and until it may strike the same ones again.</summary>
    public float moveTime = float.PositiveInfinity, targetResetPeriod = float.PositiveInfinity;

    /// <summary>Over once it touches the ground.</summary>
    public bool isArriveGround;
    public SceneObjectCreators moveCreators = new(), arriveCreators = new();
    public Effect[] arriveEffectTemplates = [];
    public SoundClip? startSound;

    public event Action? eventEndMove;

    Mover mover;
    Projectile projectile;
    SceneObject? creator, target;

    /// <summary>Whom it struck since the last reset; null for one that only strikes at its goal.</summary>
    List<SceneObject>? applyedTargets;
    int applyedResetCount;
    float remainMoveTime, remainTargetResetTime;

    public override void OnCreate()
    {
        isHoming &= type is Type.ToTarget or Type.ToCreator;
        (mover, projectile) = (Need<Mover>(), Need<Projectile>());
        applyedTargets = isHoming && moveCreators.creators.Length == 0 ? null : [];
    }

    public override void OnEnable()
    {
        (applyedResetCount, remainTargetResetTime) = (0, targetResetPeriod);
        if (isHoming || type is Type.ToDirection or Type.ToDirectionFromCreator or Type.ToLookDirectionFromCreator or Type.Wait)
            mover.eventMove += UpdateTargetPosition;
        if (type != Type.Wait)
            mover.eventArrive += OnArriveMover;
        mover.currentSpeed = speedRate * mover.oriSpeed;
        if (startSound is { } sound && !PowerSaving.isPowerSaving && creator.Alive()?.Get<SoundSource>() is { } voice)
        {
            voice.Clip = sound;
            voice.Play();
        }
    }

    public override void OnDisable()
    {
        mover.eventMove -= UpdateTargetPosition;
        mover.eventArrive -= OnArriveMover;
        mover.currentSpeed = mover.oriSpeed;
        applyedTargets?.Clear();
    }

    public void Init(SceneObject creator, SceneObject? target)
    {
        (this.creator, this.target) = (creator, type == Type.ToCreator && target != null ? creator : target);
        if (this.target == null && NeedsTarget)
        {
            projectile.End();
            return;
        }

        targetPositionOffSet = DrawOffset();
        Aim();
        remainMoveTime = moveTime;
        UpdateTargetPosition(mover);
        mover.shotAngle = projectile.createInfo.shotAngle;
        mover.Enabled = true;
    }

    public override void OnFixedStep()
    {
        if (accel != 0)
            mover.AddSpeed(accel);
        if (remainMoveTime > 0 && float.IsFinite(remainMoveTime))
        {
            if ((remainMoveTime -= Clock.Step) <= 0)
            {
                Arrive();
                return;
            }
            if (type == Type.Wait)
                Create(moveCreators);
        }
        if (remainTargetResetTime <= 0 || (remainTargetResetTime -= Clock.Step) > 0)
            return;

        applyedTargets?.Clear();
        applyedResetCount++;
        remainTargetResetTime += targetResetPeriod;
    }

    /// <summary>Moving on from the last stage has set the shot going again: that arrival is not this one's.</summary>
    void OnArriveMover(Mover mover)
    {
        if (!mover.Enabled)
            Arrive();
    }

    void Arrive()
    {
        Create(arriveCreators);
        foreach (var template in arriveEffectTemplates)
            Effect.Spawn(template, Position + arriveEffectPos, template.SceneObject.Rotation, null);
        eventEndMove?.Invoke();
    }

    void Create(SceneObjectCreators creators)
    {
        if (creators.creators.Length == 0 || creator == null)
            return;

        var growth = valueApplyType switch { ValueApplyType.Increase => valueApplyTypeRate, ValueApplyType.Decrease => -valueApplyTypeRate, _ => 0 };
        var use = projectile.createInfo with { valueRate = projectile.createInfo.valueRate + growth * applyedResetCount };
        creators.Create(creator!, isHoming ? target : null, SceneObject, Position, applyedTargets, use);
    }
}
