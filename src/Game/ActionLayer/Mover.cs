namespace Orvantis.Game;

/// <summary>Carries a character or a shot of the side view.</summary>
public sealed partial class Mover : ActionBehaviour
{
    public Vector3 targetPosition, force;
    public bool isSkillMoving;

    /// <summary>Places of the frame and of the last step.</summary>
    Vector3 updatePosition, fixedUpdatePosition;

    public void SetDestination(Vector3 position) => targetPosition = position;

    public void SetPosition(Vector3 position) => Position = updatePosition = fixedUpdatePosition = position;
}
