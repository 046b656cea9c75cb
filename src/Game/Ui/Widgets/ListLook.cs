namespace Orvantis.Game;

/// <summary>Tells an empty list from one whose rows are on their way.</summary>
public sealed class ListLook : Component
{
    // A short wait shows nothing, so that quick answers don't flash.
    const double RingAfter = 0.4;

    public SceneObject content, bar, thumb, empty, loading;

    double waitsSince = -1;

    /// <summary>Old rows stay in sight meanwhile.</summary>
    public void SetLoading(bool on) => waitsSince = on ? Clock.RealNow : -1;

    public override void OnLateFrame()
    {
        var waits = waitsSince >= 0;
        loading.Active = waits && Clock.RealNow - waitsSince >= RingAfter;
        empty.Active = !waits && !HasRows();
        bar.Active = thumb.Active;
    }

    bool HasRows()
    {
        foreach (var row in content.Children)
            if (row.Active)
                return true;

        return false;
    }
}
