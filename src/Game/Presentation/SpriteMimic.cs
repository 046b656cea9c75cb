namespace Orvantis.Game;

/// <summary>Lays a narrow, turned copy of a picture beside it, like a shadow; a moving one leans away from the bonfire.</summary>
public sealed class SpriteMimic : Component
{
    const float Width = 0.18f;

    /// <summary>Half the way beside the fire on which the shadow still shifts.</summary>
    const float FireReach = 2.402f;

    public Material? mimicMaterial;

    /// <summary>Null is the picture of this object.</summary>
    public SpriteView? originalRenderer;

    /// <summary>Keeps picture and place for good.</summary>
    public bool isStatic = true;

    SpriteView? mimicRenderer;
    SceneObject? _mainObj;
    SkeletonView? skeletonAnimation;

    public override void OnStart()
    {
        originalRenderer ??= Get<SpriteView>();
        mimicRenderer = new() { Sprite = originalRenderer?.Sprite };
        if (mimicMaterial is not null)
            mimicRenderer.Material = mimicMaterial;
        SceneObject.Children.Add(new("Mimic")
        {
            LocalPosition = new(0.3f, -0.45f, 0),
            LocalAngles = new(0, 0, 90),
            LocalScale = new(Width, 1, 1),
            Components = [mimicRenderer],
        });
        if (isStatic)
        {
            Remove();
            return;
        }

        _mainObj = SceneObject.Parent?.Parent;
        skeletonAnimation = _mainObj?.GetBelow<SkeletonView>();
    }

    public override void OnLateFrame()
    {
        if (mimicRenderer.Alive() is not { } mimic)
            return;

        mimic.Sprite = originalRenderer.Alive()?.Sprite;
        mimic.SceneObject.LocalScale = new(-Width, skeletonAnimation.Alive()?.Skeleton?.Scale.X < 0 ? -1 : 1, 1);
        if (_mainObj.Alive() is { } character && BackgroundScrollManager.Instance?.currentBackground.Alive()?.bonFire.Alive() is { } fire)
            mimic.LocalPosition = mimic.LocalPosition with { X = 0.1f - (character.Position.X - fire.Position.X + FireReach) / (2 * FireReach) * 0.4f };
    }
}
