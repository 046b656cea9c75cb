/*
 * Starts a list of effects with one call and keeps track of how long they last. Play goes through
 * the active ones, starts those without delay at once and leaves the others to routines that wait.
 * Each effect pushes out the end on its own clock, game or real, and IsPlaying compares these ends
 * with the time instead of asking the effects. Stop clears the ends and the waiting routines and
 * hands the effects the position of the last Play.
 */
using System.Numerics;

namespace Orvantis.Engine;

/// <summary>Plays sparkles, sounds, particles and jolts together.</summary>
public sealed class FeedbackPlayer : Component
{
    readonly List<Routine> delayed = [];
    double gameEnd, realEnd;
    Vector3 lastPosition;

    public List<Feedback> Feedbacks { get; init; } = [];
    public bool IsPlaying => Clock.Now < gameEnd || Clock.RealNow < realEnd;

    public void Initialization(SceneObject owner)
    {
        foreach (var feedback in Feedbacks)
        {
            feedback.Owner = owner;
            feedback.CustomInitialization(owner);
        }
    }

    public void Play(Vector3 position, float intensity = 1)
    {
        lastPosition = position;
        // Routines that have run out are dropped here, so repeated plays don't pile them up.
        delayed.RemoveAll(static routine => !routine.IsRunning);
        foreach (var feedback in Feedbacks)
        {
            if (!feedback.Active)
                continue;

            // An owner set by Initialization stays; without one the player's own object steps in.
            feedback.Owner ??= SceneObject;
            var delay = feedback.Delay * feedback.TimeMultiplier;
            // The multiplier stretches delay and duration alike: delay 0.5, duration 1 and
            // multiplier 2 wait 1 second and end after 3.
            var length = delay + feedback.FeedbackDuration * feedback.TimeMultiplier;
            if (feedback.Real)
                realEnd = Math.Max(realEnd, Clock.RealNow + length);
            else
                gameEnd = Math.Max(gameEnd, Clock.Now + length);

            if (delay > 0)
                delayed.Add(Run(PlayLater(feedback, delay, position, intensity)));
            else
                PlayNow(feedback, position, intensity);
        }
    }

    void PlayNow(Feedback feedback, Vector3 position, float intensity)
    {
        // An effect that throws is logged, and the loop in Play goes on with the next.
        try
        {
            feedback.CustomPlayFeedback(position, intensity);
        }
        catch (Exception error)
        {
            Log.Error(error, this);
        }
    }

    public void Stop()
    {
        (gameEnd, realEnd) = (0, 0);
        // Without this, an effect still waiting for its delay would start after the stop.
        delayed.ForEach(static routine => routine.Stop());
        delayed.Clear();
        foreach (var feedback in Feedbacks)
            if (feedback.Active)
                Guard.Run(() => feedback.CustomStopFeedback(lastPosition));
    }

    /// <summary>Back to how it was before the first play.</summary>
    public void Reset() => Feedbacks.ForEach(static feedback => feedback.CustomReset());

    static IEnumerator<Wait> PlayLater(Feedback feedback, float delay, Vector3 position, float intensity)
    {
        // Waits on the same clock that Play used for the end time.
        yield return feedback.Real ? Wait.RealSeconds(delay) : Wait.Seconds(delay);
        feedback.CustomPlayFeedback(position, intensity);
    }
}

/// <summary>One effect of a feedback player.</summary>
public abstract class Feedback : IOwnedState
{
    public SceneObject? Owner { get; internal set; }
    public bool Active { get; set; } = true;

    /// <summary>Seconds before it starts.</summary>
    public float Delay { get; set; }

    /// <summary>Real instead of game time.</summary>
    public bool Real { get; set; }
    public float TimeMultiplier { get; set; } = 1;
    public virtual float FeedbackDuration { get; set; }
    public virtual void CustomInitialization(SceneObject owner) { }
    public abstract void CustomPlayFeedback(Vector3 position, float feedbacksIntensity = 1);
    public virtual void CustomStopFeedback(Vector3 position, float feedbacksIntensity = 1) { }
    public virtual void CustomReset() { }
}
