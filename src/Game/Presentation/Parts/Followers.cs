/*
 * Copies movement or size from a leading object in OnLateFrame, writing only on a real change; the
 * leaders must be set before enabling.
 */
namespace Orvantis.Game;

/// <summary>Goes every way that another object goes.</summary>
public sealed class PositionFollower : Component
{
    const float Still = 1e-10f;

    public SceneObject target;
    public Vector3 targetPos;

    public override void OnEnable() => targetPos = target.Position;

    public override void OnLateFrame()
    {
        var way = target.Position - targetPos;
        // Leaves targetPos as it was, so that tiny steps add up until they count.
        if (way.LengthSquared() < Still)
            return;

        Position += way;
        targetPos = target.Position;
    }
}

/// <summary>Keeps a rectangle as large as another one, and somewhat more.</summary>
public sealed class SizeFollower : Component
{
    const float Still = 1e-10f;

    public UiRect leader, follwer;
    public Vector2 sizeOffset, sizeDelta;

    public override void OnEnable() => Follow();

    public override void OnLateFrame()
    {
        // Compares with the size last copied, so a new sizeOffset alone waits for the leader's
        // next change.
        if ((leader.Size - sizeDelta).LengthSquared() >= Still)
            Follow();
    }

    void Follow()
    {
        sizeDelta = leader.Size;
        follwer.Size = sizeDelta + sizeOffset;
    }
}
