/*
 * Moves by fixed steps and draws in between: OnFixedStep advances fixedUpdatePosition, while
 * OnFrame starts from it afresh and changes only what is shown. Both ask Go, which puts force
 * before all else, sends characters through Walk and flies shots itself. When Go finds the goal
 * within reach, the step ends in Arrive, which disables the mover and tells the listeners.
 */
namespace Orvantis.Game;

public sealed partial class Mover
{
    public override void OnFixedStep()
    {
        var place = fixedUpdatePosition;
        if (Go(ref place, place, Clock.Step))
        {
            Arrive();
            return;
        }

        SetPosition(place);
        TellMove();
    }

    void TellMove()
    {
        // While set, MoveAtOnce does nothing, so a listener that sets a new goal can't start a
        // step within the step; the finally clears it even if a listener throws.
        isTellingMove = true;
        try
        {
            eventMove?.Invoke(this);
        }
        finally
        {
            isTellingMove = false;
        }
    }

    void Arrive()
    {
        // Kept first, since what runs on disabling may change targetPosition. The mover is off
        // before eventArrive, so a listener can enable it for the next goal.
        var goal = targetPosition;
        Enabled = false;
        SetPosition(goal);
        targetCollider = null;
        TellMove();
        eventArrive?.Invoke(this);
        eventArriveEngine.Raise(this);
    }

    /// <summary>Shows it on its way to the next step; nobody hears of that.</summary>
    public override void OnFrame()
    {
        if (PowerSaving.isPowerSaving)
            return;

        updatePosition = fixedUpdatePosition;
        if (Go(ref updatePosition, Position, StageSystem.instance?.diffTime ?? Clock.Delta))
            updatePosition = targetPosition;
        else if (!isCharacter && force == default)
            direction = updatePosition - fixedUpdatePosition;
        Position = updatePosition;
    }

    /// <summary>True when it would be there.</summary>
    /// <param name="seen">From where a shot looks for its goal.</param>
    bool Go(ref Vector3 place, Vector3 seen, float seconds)
    {
        if (force.LengthSquared() > 0)
        {
            place += force * seconds;
            return false;
        }
        if (isCharacter)
            return Walk(ref place, currentSpeed * seconds * FeverFactor);
        if (float.IsPositiveInfinity(currentSpeed) || targetCollider.Alive()?.Bounds.Contains(Position) == true)
            return true;

        // At speed 10 over 0.1 seconds the step is 1, so a goal 0.8 away is reached now and not
        // overshot.
        var step = currentSpeed * seconds;
        direction = targetPosition - seen;
        if (direction.LengthSquared() <= step * step)
            return true;

        place += Stride(direction, step);
        return false;
    }

    bool Walk(ref Vector3 place, float step)
    {
        // A walk along a direction has no goal, so it never answers true.
        var isFree = !targetDirection.IsNear(default);
        direction = isFree ? targetDirection : targetPosition - place;
        if (direction.LengthSquared() > TurnsFrom)
            SceneObject.Rotation = Geometry.LookAlong(isFree ? -direction : direction);
        if (!isFree && direction.LengthSquared() <= step * step)
            return true;

        direction = Stride(direction, step);
        place = ClampWorldPos(place + direction);
        return false;
    }

    /// <summary>
    /// The rise comes on top: a step of 2 with shotAngle 0.5 gives 2 along the way and 1 up. The
    /// way must not have zero length, as it could not be normalized.
    /// </summary>
    Vector3 Stride(Vector3 way, float step) => Vector3.Normalize(way) * step + new Vector3(0, step * shotAngle, 0);

    /// <summary>In fever he is never slower, and catches up with a camera that has left him behind.</summary>
    float FeverFactor => ownerAttr is not null && StageSystem.instance is { } stage && stage.IsFeverAttr(ownerAttr)
        ? MathF.Max(1, User.instance.GetFeverSpeed()) * (stage.mainCameraOriginPos.X - Position.X > FallenBehind ? 2 : 1)
        : 1;
}
