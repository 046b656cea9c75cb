namespace Orvantis.Engine;

public abstract partial class Tween
{
    /// <summary>Sums of seconds may miss an end by this much.</summary>
    const double Slack = 1e-6;

    double time;
    int run, bornIn = Clock.Frame;
    bool hasBegun, ended, isDriven;

    /// <summary>Seconds of one run, without the delay.</summary>
    internal abstract double Length { get; }

    /// <summary>Seconds until its end; an endless one counts as one run.</summary>
    internal double Span => delay + Length * Math.Max(1, loops);

    private protected bool SwingsBack => back;
    private protected virtual Ease DefaultEase => Engine.Ease.OutQuad;

    /// <summary>Reads what it starts from.</summary>
    private protected abstract void Begin();

    /// <summary>Shows an eased place, 0 to 1, of a run.</summary>
    private protected abstract void Show(float place, int run);
    private protected virtual void OnKilled() { }

    /// <summary>From now on a sequence or an animator turns its time.</summary>
    internal void Drive()
    {
        isDriven = true;
        TweenLoop.Remove(this);
    }

    /// <summary>Its time starts in the frame after the one that made it.</summary>
    internal void Advance(float delta)
    {
        if (paused || ended)
            return;

        var isNew = !IsFixed && bornIn == Clock.Frame;
        Seek(time + (isNew ? 0 : delta), canEnd: !isNew);
        EndIfOver();
    }

    void EndIfOver()
    {
        if (ended && !IsKept && !isDriven)
            Kill();
    }

    /// <summary>Goes to a moment, counted from the beginning of the delay; on the way back it calls nobody.</summary>
    internal void Seek(double to, bool canEnd = true, int? lastRun = null)
    {
        var isForward = to >= time;
        time = to;
        var inside = to - delay;
        if (inside < 0 && !hasBegun)
            return;

        if (!hasBegun)
        {
            hasBegun = true;
            Begin();
            started?.Invoke();
        }

        var last = lastRun ?? loops;
        var isOver = canEnd && last >= 0 && inside >= Length * last - Slack;
        var runs = Length > 0 ? Math.Max(0, inside / Length) : 0;
        run = isOver ? last - 1 : (int)Math.Min(runs, last < 0 ? int.MaxValue : last - 1);
        var place = isOver ? 1 : (float)Math.Clamp(runs - run, 0, 1);
        Show(Eased(back && run % 2 == 1 ? 1 - place : place), run);

        var hasEnded = isOver && !ended;
        ended = isOver;
        if (isForward && IsActive)
            updated?.Invoke();
        if (isForward && IsActive && hasEnded)
            completed?.Invoke();
    }

    /// <summary>Its part of a sequence that runs forward; once over it stays so until that rewinds.</summary>
    internal void FollowForward(double to)
    {
        if (IsActive && !ended)
            Seek(to);
    }

    internal void FollowBack(double to)
    {
        if (IsActive && hasBegun)
            Seek(Math.Max(0, to));
    }

    /// <summary>Back to its start value, with its delay before it.</summary>
    internal virtual void Rewind()
    {
        if (hasBegun)
            Show(Eased(0), 0);
        time = run = 0;
        ended = false;
    }

    float Eased(float place) => curve?.At(place) ?? Easing.At(ease == default ? DefaultEase : ease, place);
}
