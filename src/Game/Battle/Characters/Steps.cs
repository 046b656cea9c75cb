namespace Orvantis.Game;

/// <summary>A hero's steps are heard, softly, and stir up dust where he runs.</summary>
public sealed class Steps : Component
{
    const float BesideFeet = 0.42f;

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

    void OnMoment(string moment)
    {
        // A jump lands when it is over, which may be sooner than drawn.
        if (moment == "step")
            Tread(view.Playing() is "run" or "dash" ? [0] : []);
        else if (moment == "land" && view.Playing() != "jump")
            Land();
    }

    /// <summary>Dust flies to both sides.</summary>
    public void Land() => Tread([-BesideFeet, BesideFeet]);

    void Tread(ReadOnlySpan<float> dustAt)
    {
        if (!BattleFx.IsShown || LevelManager.Instance?.currentChapterData is not { } place)
            return;

        BattleFx.Sound(MapLook.Of(place).IsPaved ? onStone : onGrass, Position);
        foreach (var aside in dustAt)
            Effect.Spawn(dust, Position + new Vector3(aside, 0, 0), Quaternion.Identity, null);
    }
}
