namespace Orvantis.Game;

/// <summary>A trail that grows thinner and ends.</summary>
public sealed class TrailController : Component
{
    public float baseWidth = 1;

    /// <summary>Seconds until it begins to thin, and until it is gone.</summary>
    public float startWidthReduceTime, endWidthReduceTime;

    Trail _trailRenderer;
    float _remainStartWidthReduceTime, _remainEndWidthReduceTime, width;

    public override void OnCreate()
    {
        _trailRenderer = Need<Trail>();
        width = _trailRenderer.Width;
    }

    public override void OnEnable()
    {
        _trailRenderer.Clear();
        _trailRenderer.Width = width * baseWidth;
        _remainStartWidthReduceTime = startWidthReduceTime;
        _remainEndWidthReduceTime = endWidthReduceTime - startWidthReduceTime;
    }

    public override void OnFrame()
    {
        if (_remainStartWidthReduceTime > 0)
            _remainStartWidthReduceTime -= Clock.Delta;
        else if (_remainEndWidthReduceTime > 0)
            _trailRenderer.Width = width * MathF.Max(0, (_remainEndWidthReduceTime -= Clock.Delta) / endWidthReduceTime);
    }
}

/// <summary>Keeps a trail from being drawn on the way from the pool to its new place.</summary>
public sealed class TrailHelper : Component
{
    public Trail trailRenderer;

    bool waits;

    public override void OnCreate() => trailRenderer = Need<Trail>();
    public override void OnEnable() => (trailRenderer.Enabled, waits) = (false, true);

    public override void OnLateFrame()
    {
        if (waits)
            (trailRenderer.Enabled, waits) = (true, false);
    }
}
