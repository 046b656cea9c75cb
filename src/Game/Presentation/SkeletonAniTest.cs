namespace Orvantis.Game;

/// <summary>For whoever draws figures: plays an animation with its particles, and again whenever one of the settings changes.</summary>
public sealed class SkeletonAniTest : Component
{
    public SkeletonView? skeletonAnimation;
    public string aniName = "";
    public bool loop;

    /// <summary>Changing it plays once more.</summary>
    public bool test;

    /// <summary>Seconds until the particles start.</summary>
    public float particleTime;

    Particles[]? particleSystems;
    (string, bool, bool, float) applied;
    float remainParticleTime;

    (string, bool, bool, float) Settings => (aniName, loop, test, particleTime);

    public override void OnEnable()
    {
        skeletonAnimation ??= SceneObject.GetBelow<SkeletonView>();
        particleSystems ??= [.. SceneObject.GetAllBelow<Particles>()];
        Play();
    }

    public override void OnLateFrame()
    {
        if (applied != Settings)
        {
            skeletonAnimation.Alive()?.Skeleton?.BonesToRest();
            skeletonAnimation.Alive()?.Skeleton?.SlotsToRest();
            skeletonAnimation.Alive()?.ClearTracks();
            Play();
        }
        if (remainParticleTime <= 0 || (remainParticleTime -= Clock.Delta) > 0)
            return;

        remainParticleTime = 0;
        Show(true);
    }

    void Play()
    {
        (applied, remainParticleTime) = (Settings, particleTime);
        Show(false);
        if (particleTime <= 0)
            Show(true);
        skeletonAnimation.Alive()?.Play(aniName, loop);
    }

    /// <summary>Particles start anew each time they come into play.</summary>
    void Show(bool on)
    {
        foreach (var particles in particleSystems!)
            particles.Enabled = on;
    }
}
