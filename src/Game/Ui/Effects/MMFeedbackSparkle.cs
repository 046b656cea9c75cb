/*
 * Plays a flash and squash on a target as one step of a feedback. CustomPlayFeedback restarts the
 * sequences held in sparkles if it may, and otherwise has Play make new ones and stores them
 * there. CustomStopFeedback kills them, except when they are recycled.
 */
namespace Orvantis.Game;

/// <summary>Flashes and squashes its target; with Recycle the same tweens start again each time.</summary>
public sealed class MMFeedbackSparkle : Feedback
{
    public bool useDescendantsAndSelf;
    public SparkleMode sparkleMode;
    public float duration = 0.2f, scale = 1.15f, flashAmount = 1, maxScale = 1.15f;
    public Color sparkleColor = Color.White;
    public SquashOption squashOption;
    public Ease ease = Ease.OutCubic;
    public SceneObject? targetSceneObject;
    public bool recycle;

    List<Sequence>? sparkles;

    public override float FeedbackDuration { get => duration; set => duration = value; }

    public override void CustomPlayFeedback(Vector3 position, float feedbacksIntensity = 1)
    {
        if (!Active || targetSceneObject == null)
            return;

        // All held sequences must still be active; a single dead one means that the whole set is
        // made anew. The count is checked because TrueForAll is also true for an empty list.
        if (recycle && sparkles is { Count: > 0 } && sparkles.TrueForAll(static sparkle => sparkle.IsActive))
        {
            foreach (var sparkle in sparkles)
                sparkle.Restart();
            return;
        }

        sparkles = Play(targetSceneObject);
        if (recycle)
            sparkles?.ForEach(static sparkle => sparkle.Keep());
    }

    public override void CustomStopFeedback(Vector3 position, float feedbacksIntensity = 1)
    {
        // Recycled sequences are spared, as the next play could not restart them once killed.
        if (!recycle)
            sparkles?.ForEach(static sparkle => sparkle.SafeKill());
    }

    // Power saving gives none.
    List<Sequence>? Play(SceneObject target)
    {
        // Descendants have one method for the shader flash and one for all other modes; a single
        // target passes its mode on instead.
        if (useDescendantsAndSelf)
            return sparkleMode == SparkleMode.FlashShader
                ? target.DOSparkleDescendantsAndSelf(duration, scale, squashOption, sparkleColor, flashAmount, ease, 0, Real, maxScale)
                : target.DOSparkleColorAddDescendantsAndSelf(duration, scale, squashOption, sparkleColor, flashAmount, ease, 0, Real, maxScale);

        // Wrapped in a list so that play and stop treat one sequence like many; null stays null.
        var one = target.DOSparkle(duration, scale, squashOption, sparkleColor, flashAmount, ease, 0, sparkleMode, Real, maxScale);
        return one is null ? null : [one];
    }
}
