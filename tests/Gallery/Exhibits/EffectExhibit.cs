namespace Orvantis.Gallery;

/// <summary>One effect on a picture of the interface, a sprite in the world and a figure, again and again.</summary>
public abstract class EffectExhibit : Exhibit
{
    /// <summary>Starts the effect once on the object that bears the drawable.</summary>
    protected abstract void Play(SceneObject thing, Drawable drawable);

    protected virtual float Pause => 1.2f;

    public override SceneObject Build()
    {
        var sprite = new SpriteView { Sprite = Assets.Get<Sprite>("Icons/treasure-box") };
        var figure = new SkeletonView { Data = Assets.Get<SkeletonData>("Rig/slime") };
        figure.Play("idle", loop: true);
        return new(Name)
        {
            Components = [new Repeat { call = PlayAll, pause = Pause }],
            Children =
            [
                new("Canvas")
                {
                    Components = [new Canvas()],
                    Children = [new("Picture") { UiRect = UiRect.OnBoard(330, 310, 100, 100),
                        Components = [new Image { Sprite = Assets.Get<Sprite>("Icons/gem") }] }],
                },
                new("Sprite") { LocalPosition = new(0.7f, 0, 0), Components = [sprite] },
                new("Figure") { LocalPosition = new(4.5f, -0.7f, 0), Components = [figure] },
            ],
        };
    }

    void PlayAll(SceneObject all)
    {
        foreach (var drawable in all.GetAllBelow<Drawable>())
            Play(drawable.SceneObject, drawable);
    }

    sealed class Repeat : Component
    {
        public Action<SceneObject> call = null!;
        public float pause;

        public override void OnStart() => Run(Steps());

        IEnumerator<Wait> Steps()
        {
            while (true)
            {
                yield return Wait.Seconds(0.3f);
                call(SceneObject);
                yield return Wait.Seconds(pause);
            }
        }
    }
}
