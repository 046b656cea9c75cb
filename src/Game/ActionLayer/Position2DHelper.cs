/*
 * Points or mirrors its object by the last direction of a mover on its parent or grandparent, on
 * enabling and late in each frame; without a mover it does nothing.
 */
namespace Orvantis.Game;

/// <summary>Turns or mirrors a picture the way its bearer moves; depth counts a little as height.</summary>
public sealed class Position2DHelper : Component
{
    const float DepthAsHeight = 0.25f;

    public bool useRotate = true, useFlip;

    Mover? mover;
    float baseLocalScaleX;

    public override void OnCreate()
    {
        mover = SceneObject.Parent?.Get<Mover>() ?? SceneObject.Parent?.Parent?.Get<Mover>();
        baseLocalScaleX = SceneObject.LocalScale.X;
    }

    public override void OnEnable() => Turn();
    public override void OnLateFrame() => Turn();

    void Turn()
    {
        if (mover == null)
            return;

        var way = mover!.direction;
        // A way of (1, 0, 2) becomes (1, 0.5, 0).
        way = new(way.X, way.Y + DepthAsHeight * way.Z, 0);
        // Starts from the width kept at creation, so repeated turns don't flip it back.
        if (useFlip)
            SceneObject.LocalScale = SceneObject.LocalScale with { X = way.X < 0 ? -baseLocalScaleX : baseLocalScaleX };
        if (useRotate)
            SceneObject.Rotation = Geometry.LookAlong(way);
    }
}
