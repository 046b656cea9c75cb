/*
 * Decides in each frame which state an animator plays, and moves it on. Advance lets Choose pick a
 * state, enters it if it is a new one or has a start time, then advances time, motion and views,
 * and ends it when its length is over. The indices current, asked and held, with -1 for none, are
 * shared with Play and Restart, as is the set of fired triggers with Fire.
 */
namespace Orvantis.Engine;

public sealed partial class Animator
{
    /// <summary>States that ended while their condition still holds: they wait until it has been false.</summary>
    readonly HashSet<int> spent = [];
    Tween? motion;
    int current = -1;

    /// <summary>The state that Play wants next, and the one that Play or a trigger keeps until its end.</summary>
    int asked = -1, held = -1;
    float askedAt;
    bool isNew;

    internal void Advance()
    {
        if (States.Count == 0)
            return;

        var (next, at) = Choose();
        if (next != current || at >= 0)
            Enter(next, MathF.Max(at, 0));

        var state = States[current];
        // The first frame of a state shows its start time, without the delta.
        if (!isNew)
            Time += (Real ? Clock.RealDelta : Clock.Delta) * Speed;
        isNew = false;
        motion?.Seek(Time);
        state.OnFrame(this);
        ForViews(SceneObject, this, static (view, animator) => view.Follow(animator));

        var hasEnd = !state.Loop && (state.Animation != null || state.Motion != null || state.Trigger != null);
        // OnFrame may have restarted the animator or changed its states, so both are compared
        // again. While the state is marked as spent, Add returns false and Ended is not called
        // again. A trigger state with neither animation nor motion has length 0 and ends in its
        // first frame.
        if (hasEnd && Time >= Length && current >= 0 && ReferenceEquals(States[current], state) && spent.Add(current))
            End(state);
    }

    void End(AnimatorState state)
    {
        if (held == current && !state.Stays)
            held = -1;
        state.Ended?.Invoke(SceneObject);
    }

    /// <summary>The state to play, and where to start it; below 0 it just goes on.</summary>
    (int State, float At) Choose()
    {
        // The order of the list is the priority. If state 1 is held and the condition of state 0
        // becomes true, 0 is returned and Enter drops the hold. A trigger or a Play further down
        // stays pending until the search gets that far.
        for (var i = 0; i < States.Count; i++)
        {
            var state = States[i];
            if (state.Trigger != null && fired.Contains(state.Trigger) && state.When?.Invoke(this) != false)
            {
                fired.Remove(state.Trigger);
                held = i;
                return (i, 0);
            }
            if (asked == i)
            {
                (held, asked) = (i, -1);
                return (i, askedAt);
            }
            if (held == i)
                return (i, -1);
            if (state.Trigger != null)
                continue;

            // Without a condition this is never false, so such a state, once spent, is passed over
            // until it is entered anew.
            if (state.When?.Invoke(this) == false)
                spent.Remove(i);
            else if (state.Stays || !spent.Contains(i))
                return (i, -1);
        }
        return (States.Count - 1, -1);
    }

    void Enter(int next, float at)
    {
        // Drops only the hold of the state being left; one that Choose has just given to the next
        // state remains.
        if (next != current && held == current)
            held = -1;
        Exit();
        current = next;
        spent.Remove(next);

        var state = States[next];
        (Time, Length, isNew) = (at, 0, true);
        if (state.Animation != null)
            ForViews(SceneObject, this, static (view, animator) => animator.Show(view));
        if (state.Motion?.Invoke(SceneObject) is { } made)
        {
            motion = state.Loop ? made.Loop() : made;
            motion.Drive();
            Length = MathF.Max(Length, (float)motion.Span);
        }
    }

    void Exit()
    {
        motion?.Kill();
        motion = null;
        // The list may have been replaced by a shorter one since this state was entered.
        if (current >= 0 && current < States.Count)
            States[current].OnExit(this);
    }

    void Show(SkeletonView view)
    {
        var state = States[current];
        view.Play(state.Animation!, state.Loop);
        if (Time > 0)
            view.JumpTo(Time);
        Length = MathF.Max(Length, view.Data?.LengthOf(state.Animation!) ?? 0);
    }

    static void ForViews(SceneObject owner, Animator animator, Action<SkeletonView, Animator> call)
    {
        foreach (var component in owner.Components)
            if (component is SkeletonView view)
                call(view, animator);
        foreach (var child in owner.Children)
            ForViews(child, animator, call);
    }
}
