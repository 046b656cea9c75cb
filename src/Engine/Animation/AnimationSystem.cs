/*
 * Moves what is registered in its two lists on by a frame at each Animate. Animators go first,
 * since they choose what the skeleton views play; poses follow once the views have advanced.
 */
namespace Orvantis.Engine;

/// <summary>Moves animators and skeletons.</summary>
internal sealed class AnimationSystem : EngineSystem
{
    public static readonly List<Animator> Animators = [];
    public static readonly List<SkeletonView> Views = [];

    public override void Start(HostOptions options)
    {
        Animators.Clear();
        Views.Clear();
    }

    /// <summary>Hooks and events may add and remove some meanwhile.</summary>
    public override void Animate()
    {
        // Counts by index, since a foreach would throw when a hook changes the list.
        for (var i = 0; i < Animators.Count; i++)
            Try(Animators[i], static animator => animator.Advance());
        for (var i = 0; i < Views.Count; i++)
            Try(Views[i], static view => view.Advance());
        for (var i = 0; i < Views.Count; i++)
            Views[i].Pose();
        Particles.AdvanceAll();
        Trail.AdvanceAll();
    }

    /// <summary>
    /// Logs an error with its component, so the others still move.
    /// </summary>
    static void Try<T>(T one, Action<T> step) where T : Component
    {
        try
        {
            step(one);
        }
        catch (Exception error)
        {
            Log.Error(error, one);
        }
    }
}
