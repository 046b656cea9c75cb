namespace Orvantis.Game;

/// <summary>Carries a character or a shot of the side view to a place, or a character along a direction. Steps decide, frames only show.</summary>
public sealed partial class Mover : ActionBehaviour
{
    const float TurnsFrom = 0.01f, FallenBehind = 7;

    /// <summary>Units a second; the greatest finite one arrives inside the call.</summary>
    public float currentSpeed;
    public float oriSpeed;
    public Vector3 targetPosition;

    /// <summary>Not zero: a character walks along it until he is stopped.</summary>
    public Vector3 targetDirection;

    /// <summary>The last step.</summary>
    public Vector3 direction;

    /// <summary>Pushes him, whatever he wants.</summary>
    public Vector3 force;
    public bool isCharacter, isSkillMoving, useCustomAnimation;

    /// <summary>How much a shot rises for each unit that it flies.</summary>
    public float shotAngle;

    /// <summary>A shot has arrived once it is in there.</summary>
    public Solid? targetCollider;
    public Life? life;
    public AttributeContainer? ownerAttr;
    public float startZ;

    bool firstSetDestination, isTellingMove;

    /// <summary>Where frames show it, and where it truly is.</summary>
    Vector3 updatePosition, fixedUpdatePosition;

    public event Action<Mover>? eventStart, eventEnd, eventMove, eventArrive, eventChangeSpeed;

    /// <summary>For the scene.</summary>
    public readonly EngineEvent<Mover> eventArriveEngine = new();

    public override void OnCreate()
    {
        (life, ownerAttr) = (Get<Life>(), Get<AttributeContainer>());
        (oriSpeed, targetPosition, startZ, useCustomAnimation) = (currentSpeed, Position, Position.Z, false);
        if (life is null)
            return;

        life.eventDie += OnDie;
        life.eventResurrect += OnResurrect;
    }

    public override void OnEnable()
    {
        eventStart?.Invoke(this);
        updatePosition = fixedUpdatePosition = Position;
    }

    public override void OnDisable()
    {
        eventEnd?.Invoke(this);
        firstSetDestination = useCustomAnimation = false;
    }

    public override void OnDestroy()
    {
        if (life is null)
            return;

        life.eventDie -= OnDie;
        life.eventResurrect -= OnResurrect;
    }

    void OnDie(Life life)
    {
        targetPosition = Position;
        Enabled = false;
    }

    void OnResurrect(Life life) => targetPosition = Position;

    /// <summary>Whoever wants it to go there enables it too.</summary>
    public void SetDestination(Vector3 position)
    {
        targetPosition = position;
        if (!firstSetDestination)
        {
            firstSetDestination = true;
            var step = currentSpeed * Clock.Step;
            direction = position - Position;
            if (direction.LengthSquared() > step * step)
                direction = Stride(direction, step);
        }
        MoveAtOnce();
    }

    public void SetTargetDirection(Vector3 direction)
    {
        (targetDirection, targetPosition) = (direction, Position);
        MoveAtOnce();
    }

    /// <summary>Not while it tells of a move: whoever aims anew at each of them would never come to an end.</summary>
    void MoveAtOnce()
    {
        if (currentSpeed == float.MaxValue && !isTellingMove)
            OnFixedStep();
    }

    public void SetPosition(Vector3 position) => Position = updatePosition = fixedUpdatePosition = position;
    public void SetSpeed(float speed) => currentSpeed = speed;
    public void MultiplySpeed(float value) => ChangeSpeed(currentSpeed * value);
    public void DivideSpeed(float value) => ChangeSpeed(currentSpeed / value);
    public void AddSpeed(float value) => ChangeSpeed(currentSpeed + value);

    void ChangeSpeed(float speed)
    {
        currentSpeed = speed;
        eventChangeSpeed?.Invoke(this);
    }

    public void SetEnable(bool value, bool useCustomAnimation)
    {
        this.useCustomAnimation = useCustomAnimation;
        Enabled = value;
    }

    public void SetForceWithRotation(Vector3 force, Quaternion rotation) => (this.force, SceneObject.Rotation) = (force, rotation);
    public void SetDirectionLeft() => SceneObject.Angles = new(0, 270, 0);
    public void SetDirectionRight() => SceneObject.Angles = new(0, 90, 0);
}
