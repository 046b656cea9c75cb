/*
 * Runs several tweens as one, each from its own start on a common line of time. Insert keeps the
 * parts sorted by start and stretches the length to the latest end. Show turns the eased place
 * into a time on that line, and MoveTo passes it to the parts, less their start.
 */
namespace Orvantis.Engine;

/// <summary>Tweens on one line of time; options on the whole act on top of their own.</summary>
public sealed class Sequence : Tween
{
    readonly List<(double Start, Tween Tween)> parts = [];
    double length, position;
    int shownRun;

    internal override double Length => length;
    private protected override Ease DefaultEase => Engine.Ease.Linear;

    /// <summary>Behind what is there.</summary>
    public Sequence Then(Tween tween) => Insert(length, tween);

    /// <summary>A pause behind what is there.</summary>
    public Sequence Then(float seconds)
    {
        length += Math.Max(0, seconds);
        return this;
    }

    public Sequence At(float seconds, Tween tween) => Insert(Math.Max(0, seconds), tween);

    Sequence Insert(double start, Tween tween)
    {
        tween.Drive();
        var place = parts.Count;
        // Stops at an equal start, so parts that begin together keep the order in which they were
        // added.
        while (place > 0 && parts[place - 1].Start > start)
            place--;
        parts.Insert(place, (start, tween));
        length = Math.Max(length, start + tween.Span);
        return this;
    }

    private protected override void Begin() { }

    private protected override void Show(float place, int run)
    {
        // Runs that passed since the last call are first played to their end, so none of their
        // parts is skipped. When swinging, odd runs end at 0.
        for (; shownRun < run && IsActive; shownRun++)
        {
            MoveTo(SwingsBack && shownRun % 2 == 1 ? 0 : length);
            if (!SwingsBack)
                RewindParts();
        }
        MoveTo(Math.Clamp(place, 0, 1) * length);
    }

    void MoveTo(double to)
    {
        // Backwards the parts go last to first, and those that end at or before the new time are
        // left alone.
        var isForward = to >= position;
        position = to;
        if (isForward)
            for (var i = 0; i < parts.Count && parts[i].Start <= to && IsActive; i++)
                parts[i].Tween.FollowForward(to - parts[i].Start);
        else
            for (var i = parts.Count - 1; i >= 0 && IsActive; i--)
                if (to < parts[i].Start + parts[i].Tween.Span)
                    parts[i].Tween.FollowBack(to - parts[i].Start);
    }

    internal override void Rewind()
    {
        RewindParts();
        shownRun = 0;
        base.Rewind();
    }

    void RewindParts()
    {
        for (var i = parts.Count - 1; i >= 0; i--)
            parts[i].Tween.Rewind();
        // Makes the next move count as forward.
        position = 0;
    }

    private protected override void OnKilled()
    {
        foreach (var part in parts)
            part.Tween.Kill();
    }
}
