namespace Orvantis.Engine;

public partial class Tween
{
    bool paused;

    /// <summary>Not yet killed; a handle never comes to stand for another tween.</summary>
    public bool IsActive { get; private set; } = true;
    public bool IsPlaying => IsActive && !paused && !ended;

    /// <summary>Completed by code before its time came.</summary>
    public bool EndedEarly { get; private set; }

    public void Play() => paused = false;
    public void Pause() => paused = true;

    /// <summary>From the beginning, delay included.</summary>
    public void Restart()
    {
        if (!IsActive)
            return;

        Rewind();
        paused = EndedEarly = false;
        bornIn = Clock.Frame;
    }

    /// <summary>End value and calls before this returns; an endless one ends too.</summary>
    public void Complete()
    {
        if (!IsActive || ended)
            return;

        EndedEarly = true;
        var runs = loops < 0 ? run + 1 : loops;
        Seek(delay + Length * runs, lastRun: runs);
        EndIfOver();
    }

    public void Kill(bool complete = false)
    {
        if (complete)
            Complete();
        if (!IsActive)
            return;

        IsActive = false;
        OnKilled();
        killed?.Invoke();
    }

    /// <summary>Answers how many there were.</summary>
    public static int KillOf(object target, bool complete = false) => TweenLoop.End(target, complete);

    /// <summary>A new list of those with that id, oldest first, paused ones too.</summary>
    public static List<Tween> WithId(int id) => TweenLoop.WithId(id);
}
