namespace Orvantis.Game;

/// <summary>
/// Shows a character as one flat picture, so that it can take the material of a picture. A camera of its own films the character,
/// who is hidden from all others meanwhile. It sits two levels below the character, beside a sprite view.
/// </summary>
public sealed class SpriteFromRenderTexture : Component
{
    const int Pixels = 256;

    public readonly EngineEvent<SpriteView> eventEnable = new(), eventDisable = new();

    readonly Texture _renderTexture = new(Pixels, Pixels, drawable: true);
    Sprite? _spr;
    SpriteView? _sprRend;
    SkeletonView? originalRenderer;
    Camera? charCam;
    int oriLayer;

    public override void OnCreate()
    {
        var character = SceneObject.Parent?.Parent;
        _sprRend = Get<SpriteView>();
        if (_sprRend is not null)
            _sprRend.Drawing += _ => RenderTextureToSprite();
        originalRenderer = character?.GetBelow<SkeletonView>();
        charCam = character?.GetBelow<Camera>();
        if (charCam is null)
            return;

        charCam.Target = _renderTexture;
        charCam.SceneObject.GetOrAdd<CameraPreRenderProcess>();
    }

    public override void OnEnable()
    {
        if (originalRenderer.Alive() is { } figure)
            (oriLayer, figure.SceneObject.Layer) = (figure.SceneObject.Layer, Layers.Of(BattleLayers.Hide));
        if (charCam.Alive() is { } camera)
            camera.SceneObject.Active = true;
        if (_sprRend.Alive() is not { } picture)
            return;

        picture.Enabled = true;
        eventEnable.Raise(picture);
    }

    public override void OnDisable()
    {
        if (originalRenderer.Alive() is { } figure)
            figure.SceneObject.Layer = oriLayer;
        if (charCam.Alive() is { } camera)
            camera.SceneObject.Active = false;
        if (_sprRend.Alive() is not { } picture)
            return;

        picture.Enabled = false;
        eventDisable.Raise(picture);
    }

    /// <summary>The picture lies over what the camera films, so it is always the latest.</summary>
    public void RenderTextureToSprite()
    {
        if (_sprRend.Alive() is { Enabled: true } picture)
            picture.Sprite = _spr ??= new(_renderTexture);
    }
}
