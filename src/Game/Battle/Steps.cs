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
        if (moment is not ("step" or "land") || !BattleFx.IsShown || LevelManager.Instance.Alive()?.currentChapterData is not { } place)
            return;

        BattleFx.Sound(MapLook.Of(place.chapter).IsPaved ? onStone : onGrass, Position);
        if (view.Playing() is "run" or "dash" || moment == "land")
            Effect.Spawn(dust, Position, Quaternion.Identity, null);
    }
}
