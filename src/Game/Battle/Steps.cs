namespace Orvantis.Game;

/// <summary>A hero's steps are heard, softly, and stir up dust where he runs.</summary>
public sealed class Steps : Component
{
    /// <summary>The legs.</summary>
    public SkeletonView view;

    Effect dust = null!;
    SoundClip? onGrass, onStone;

    public override void OnCreate()
    {
        dust = Sights.Of("Step");
        (onGrass, onStone) = (Assets.Get<SoundClip>("Sounds/step-grass"), Assets.Get<SoundClip>("Sounds/step-stone"));
        view.Happened += OnMoment;
    }

    public override void OnDestroy() => view.Happened -= OnMoment;

    void OnMoment(string moment)
    {
        // A jump lands when it is over, which may be sooner than drawn.
        if (moment == "step" || moment == "land" && view.Playing() != "jump")
            Tread(stirsDust: moment == "land" || view.Playing() is "run" or "dash");
    }

    public void Land() => Tread(stirsDust: true);

    void Tread(bool stirsDust)
    {
        if (!BattleFx.IsShown || LevelManager.Instance.Alive()?.currentChapterData is not { } place)
            return;

        BattleFx.Sound(MapLook.Of(place.chapter).IsPaved ? onStone : onGrass, Position);
        if (stirsDust)
            Effect.Spawn(dust, Position, Quaternion.Identity, null);
    }
}
