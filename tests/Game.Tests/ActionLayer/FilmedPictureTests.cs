/*
 * Checks a character that is filmed by its own camera into a sprite, and the shadow that the
 * sprite casts. Filmed builds the character as a tree of figure, camera and picture; adding it to
 * the scene is what starts the filming. The tests then switch the picture off, or move a fire and
 * run the host, and look at what has changed.
 */
namespace Orvantis.Game.Tests;

public sealed class FilmedPictureTests : IDisposable
{
    readonly Host host = new(new() { Seed = 7 });

    /// <summary>
    /// The figure starts on layer 9 and the camera inactive, so that a test can tell both the
    /// switch to filming and the return to the earlier state.
    /// </summary>
    static (SkeletonView Figure, SceneObject Picture, Camera Camera) Filmed(float x)
    {
        var (figure, camera) = (new SkeletonView(), new Camera());
        var picture = new SceneObject("Picture") { Components = [new SpriteView(), new SpriteFromRenderTexture()] };
        Scene.Current.Add(new("Character")
        {
            LocalPosition = new(x, 0, 0),
            Children =
            [
                new("Figure") { Layer = 9, Components = [figure] },
                new("Camera") { Active = false, Components = [camera] },
                new("Holder") { Children = [picture] },
            ],
        });
        return (figure, picture, camera);
    }

    [Fact]
    public void A_filmed_character_is_hidden_from_ordinary_cameras_until_the_picture_goes()
    {
        var (figure, picture, camera) = Filmed(0);
        Assert.Equal((Layers.Of(BattleLayers.Hide), true), (figure.SceneObject.Layer, camera.InPlay));
        Assert.Equal(256, camera.Target?.Height);

        // Deactivating the picture undoes the filming at once, without a step of the host.
        picture.Active = false;
        Assert.Equal((9, false), (figure.SceneObject.Layer, camera.InPlay));
        // Asking for the sprite while the picture is off must leave none behind.
        picture.Get<SpriteFromRenderTexture>()!.RenderTextureToSprite();
        Assert.Null(picture.Get<SpriteView>()!.Sprite);
    }

    [Fact]
    public void The_shadow_of_a_picture_leans_away_from_the_bonfire()
    {
        // The fire stands at the origin first, 2.402 to the right of the character, and later at
        // -4.804, as far to the left. The shadow's offset changes sign but is not mirrored: 0.1
        // becomes -0.3.
        var (figure, picture, _) = Filmed(-2.402f);
        figure.Data = Assets.Get<SkeletonData>("Rig/hero");
        figure.Skeleton!.Scale = new(-1, 1);
        picture.Add(new SpriteMimic { isStatic = false });
        var fire = Scene.Current.Add(new("Fire"));
        var background = Scene.Current.Add(new("Town")).Add(new BackgroundScroll { bonFire = fire });
        Scene.Current.Add(new("Manager") { Components = [new BackgroundScrollManager { currentBackground = background }] });

        host.Run(0.1f);
        // The shadow is a child named "Mimic" that exists only after SpriteMimic has been added;
        // its Y scale of -1 turns it upside down.
        var shadow = picture.Find("Mimic")!;
        Assert.Equal((0.1f, -1), (MathF.Round(shadow.LocalPosition.X, 4), shadow.LocalScale.Y));
        fire.Position = new(-4.804f, 0, 0);
        host.Run(0.1f);
        Assert.Equal(-0.3f, shadow.LocalPosition.X, 4);
    }

    public void Dispose() => host.EndClean();
}
