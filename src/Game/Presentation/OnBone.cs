namespace Orvantis.Game;

/// <summary>Keeps its object on a bone of a figure, as hats and signs are worn.</summary>
public sealed class OnBone : Component
{
    public SkeletonView view;
    public string bone;

    /// <summary>From the bone, in world units.</summary>
    public Vector2 place;

    Bone? found;

    public override void OnLateFrame()
    {
        found ??= view.Skeleton?.FindBone(bone);
        if (found is null)
            return;

        var foot = found.ToWorld(place);
        var up = found.ToWorld(place + Vector2.UnitY) - foot;
        LocalPosition = (foot * (SceneObject.GetAbove<Canvas>() is null ? 1 : SpriteView.UnitsPerWorldUnit)).AtZ();
        SceneObject.LocalAngles = new(0, 0, MathF.Atan2(-up.X, up.Y) * 180 / MathF.PI);
    }
}
