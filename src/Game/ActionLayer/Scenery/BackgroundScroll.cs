namespace Orvantis.Game;

/// <summary>One background of the side view: three copies of a tile, side by side.</summary>
public sealed partial class BackgroundScroll : Component
{
    const float TileY = 3.5f;

    /// <summary>Left, middle and right tile.</summary>
    public SceneObject[] backgrounds = [];

    /// <summary>A decoration that keeps its colours.</summary>
    public SceneObject? customProp;
    public float backgroundWidth = 20.85f;

    /// <summary>Where the middle tile came to lie last.</summary>
    public float prevX;

    readonly Dictionary<SpriteView, Color> spriteOriColors = [];

    public SpriteView[] backgroundSpriteRenderers { get; set; } = [];

    public override void OnCreate()
    {
        backgrounds = [.. SceneObject.Children.Take(3)];
        backgroundSpriteRenderers = [.. SceneObject.GetAllBelow<SpriteView>(activeOnly: true).Where(view => view.SceneObject != customProp)];
        foreach (var view in backgroundSpriteRenderers)
            spriteOriColors[view] = view.Color;
    }

    public override void OnDisable()
    {
        foreach (var view in backgroundSpriteRenderers)
            Tween.KillOf(view);

        // A fire that is going out has to be gone in the end.
        EndFades(complete: !showedBonFire);
    }

    public void InitPos()
    {
        prevX = 0;
        for (var i = 0; i < backgrounds.Length; i++)
            backgrounds[i].Position = new((i - 1) * backgroundWidth, TileY, 0);
    }

    internal Color ColorOf(SpriteView view) => spriteOriColors.GetValueOrDefault(view, Color.White);

    /// <summary>The last tile becomes the first on the side to which the camera went: 1 is right, -1 left.</summary>
    internal void Recycle(int side)
    {
        var (left, middle, right) = (backgrounds[0], backgrounds[1], backgrounds[2]);
        backgrounds = side > 0 ? [middle, right, left] : [right, left, middle];
        prevX = backgrounds[1].Position.X;
        backgrounds[1 + side].Position = new(prevX + side * backgroundWidth, TileY, 0);
    }
}
