/*
 * Turns a value and its range into a share from 0 to 1 and moves two images to it, the front at
 * once and the back after a pause when the share falls.
 */
namespace Orvantis.Game;

/// <summary>A bar that glides to its value; what was lost stays pale for a moment.</summary>
public sealed class ProgressBar : Component
{
    const float GlideTime = 0.15f, PaleDelay = 0.25f, PaleTime = 0.35f;

    public Image front;

    /// <summary>Behind the bar, slower.</summary>
    public Image? back;

    /// <summary>
    /// Below any share, so the first update is not skipped and counts as a rise.
    /// </summary>
    float goal = -1;

    public void UpdateBar(double current, double min, double max)
    {
        var part = max > min ? (float)Math.Clamp((current - min) / (max - min), 0, 1) : 0;
        if (part == goal)
            return;

        var falls = part < goal;
        goal = part;
        Glide(front, GlideTime, 0);
        if (back != null)
            Glide(back, falls ? PaleTime : GlideTime, falls ? PaleDelay : 0);
    }

    void Glide(Image image, float seconds, float delay)
    {
        // The old tween has to go first, or two would write the same fill.
        Tween.KillOf(image);
        if (InPlay)
            Tween.To(() => image.Fill, fill => image.Fill = fill, goal, seconds).After(delay).Real().Target(image).Link(image.SceneObject);
        else
            image.Fill = goal;
    }
}
