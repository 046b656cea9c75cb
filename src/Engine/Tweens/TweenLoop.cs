namespace Orvantis.Engine;

/// <summary>Turns the time of all tweens that run by themselves, oldest first.</summary>
static class TweenLoop
{
    static readonly List<Tween> all = [];
    static readonly Action<SceneObject> leave = Leave;
    static bool isAdvancing;

    public static int Count => all.Count;

    public static void Add(Tween tween) => all.Add(tween);

    public static void Watch(SceneObject owner)
    {
        if (owner.HasTweens)
            return;

        owner.HasTweens = true;
        owner.LeftPlay += leave;
    }

    /// <summary>The latest ones leave soonest: a sequence takes them right after they were made.</summary>
    public static void Remove(Tween tween)
    {
        var place = all.LastIndexOf(tween);
        if (place < 0)
            return;

        if (isAdvancing)
            all[place] = null!;
        else
            all.RemoveAt(place);
    }

    public static void Clear() => all.Clear();

    /// <summary>Once a frame, and once in each fixed step for those that move there.</summary>
    public static void Advance(bool isFixed)
    {
        isAdvancing = true;
        var count = all.Count;
        for (var i = 0; i < count && i < all.Count; i++)
            if (all[i] is { IsActive: true } tween && tween.IsFixed == isFixed)
                Advance(tween);
        isAdvancing = false;
        Sweep();
    }

    static void Advance(Tween tween)
    {
        try
        {
            if (tween.Owner is { } owner && owner == null)
                tween.Kill();
            else
                tween.Advance(tween.IsFixed ? Clock.Step : tween.IsReal ? Clock.RealDelta : Clock.Delta);
        }
        catch (Exception error)
        {
            Log.Error(error);
            tween.Kill();
        }
    }

    static void Sweep()
    {
        var kept = 0;
        for (var i = 0; i < all.Count; i++)
            if (all[i] is { IsActive: true } tween)
                all[kept++] = tween;
        all.RemoveRange(kept, all.Count - kept);
    }

    /// <summary>An object left play: what is linked to it ends inside that call.</summary>
    static void Leave(SceneObject owner)
    {
        owner.LeftPlay -= leave;
        owner.HasTweens = false;

        for (var i = all.Count - 1; i >= 0; i--)
            if (i < all.Count && all[i] is { IsActive: true } tween && ReferenceEquals(tween.Owner, owner))
                End(tween, tween.CompletesWithOwner);
    }

    /// <summary>Answers how many there were.</summary>
    public static int End(object target, bool complete)
    {
        var count = 0;
        for (var i = all.Count - 1; i >= 0; i--)
            if (i < all.Count && all[i] is { IsActive: true } tween && target.Equals(tween.TargetObject))
            {
                End(tween, complete);
                count++;
            }
        return count;
    }

    static void End(Tween tween, bool complete)
    {
        try
        {
            tween.Kill(complete);
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
    }

    public static List<Tween> WithId(int id) => all.FindAll(tween => tween is { IsActive: true } && tween.IdNumber == id);
}
