/*
 * Stops, restarts and seeks animators, makes a sound source positional, and resizes the point list
 * of a line. The helpers share no state and change the object they are given directly.
 */
namespace Orvantis.VisualFx;

public static class ZvAnimatorExtension
{
    public static bool HasParameter(this Animator animator, string paramName) => animator.Parameters.Contains(paramName);
    public static void ExtStop(this Animator animator) => animator.Enabled = false;

    /// <summary>On again, its state from the beginning.</summary>
    public static void ExtRebind(this Animator animator)
    {
        // The state current on entry is the one played again, so a rebind does not fall back to
        // some other state.
        var state = animator.State;
        animator.Enabled = true;
        animator.Play(state);
    }

    /// <summary>
    /// Keeps the current state and moves only its time; unlike ExtRebind it does not set Enabled
    /// itself.
    /// </summary>
    public static void ExtSetTime(this Animator animator, float time) => animator.Play(animator.State, time);
}

public static class ZvAudioUtil
{
    /// <summary>A sound that comes from its place and is heard only near it.</summary>
    public static void Set3DSound(this SoundSource audioSource)
    {
        audioSource.Spatial = 1;
        audioSource.SpatialOverDistance = new(
            new CurveKey(0, 0), new CurveKey(0.076f, 0.11f, 5, 5), new CurveKey(0.108f, 0.75f, 10, 10), new CurveKey(0.2f, 1), new CurveKey(1, 1))
        {
            PingPong = true,
        };
        // The volume key at 0.2 is already 0, the same place at which the curve above reaches 1.
        audioSource.VolumeOverDistance = new(new CurveKey(0, 1), new CurveKey(0.2f, 0), new CurveKey(1, 0)) { PingPong = true };
        audioSource.Reach = 75;
    }
}

public static class ZvLineRendererExtension
{
    /// <summary>New points lie at the origin of the line.</summary>
    public static void ExtSetPositionCount(this Line line, int count)
    {
        // Points are cut from the end, so the first ones keep their places; going from 2 to 5
        // appends three, and an equal count changes nothing.
        if (line.Points.Count > count)
            line.Points.RemoveRange(count, line.Points.Count - count);
        while (line.Points.Count < count)
            line.Points.Add(default);
    }
}
