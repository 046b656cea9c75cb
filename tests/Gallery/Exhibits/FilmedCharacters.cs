namespace Orvantis.Gallery;

/// <summary>
/// Two characters, each filmed by a camera of its own and shown as a hologram, with a shadow laid beside it;
/// between them one who is not filmed.
/// </summary>
public sealed class FilmedCharacters : Exhibit
{
    /// <summary>A filmed picture is 2.56 units high; shown at twice that size, it is as large as what the camera sees.</summary>
    const float Half = 2.56f, Size = 2;

    public override SceneObject Build() => new("Filmed")
    {
        Components = [new OrdinaryView()],
        Children = [Filmed("hero", -4), new("Free") { LocalPosition = new(0, -1, 0), Components = [Figure("hero")] }, Filmed("slime", 4)],
    };

    static SceneObject Filmed(string name, float x)
    {
        var picture = new SpriteView();
        picture.Values.Set("_HologramBlend", 0.7f);
        picture.Values.Set("_HologramStripeColor", Color.Hex("0A6A8C"));
        var camera = new Camera { HalfHeight = Half, Order = -1, Mask = Layers.Mask(BattleLayers.Hide), Background = Color.Clear };
        return new(name)
        {
            LocalPosition = new(x, -1, 0),
            Children =
            [
                new("Figure") { Components = [Figure(name)] },
                new("Camera") { Active = false, LocalPosition = new(0, 1, -10), Components = [camera] },
                new("Holder")
                {
                    LocalPosition = new(0, 1, 0),
                    Children = [new("Picture") { LocalScale = new(Size),
                        Components = [picture, new SpriteFromRenderTexture(), new SpriteMimic { isStatic = false, mimicMaterial = Shadow }] }],
                },
            ],
        };
    }

    static Material Shadow
    {
        get
        {
            var shadow = Assets.Get<Material>("Sprite")!.Copy();
            shadow.Values.Set("_FlashColor", Color.Black);
            shadow.Values.Set("_FlashAmount", 1);
            shadow.Values.Set("_Alpha", 0.4f);
            return shadow;
        }
    }

    static SkeletonView Figure(string name)
    {
        var view = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/" + name) };
        view.Play("idle", loop: true);
        return view;
    }

    /// <summary>The hall's camera, like every ordinary one, does not see who is filmed.</summary>
    sealed class OrdinaryView : Component
    {
        public override void OnCreate() => Camera.Main!.Mask = ~Layers.Mask(BattleLayers.Hide);
    }
}
