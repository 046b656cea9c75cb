namespace Orvantis.Runtime;

/// <summary>Gets the timer and how often it has fired since it was made.</summary>
public sealed class ZvTimerEvent : EngineEvent<ZvTimer, int>;

/// <summary>Fires at an interval, so many times or without end.</summary>
public sealed class ZvTimer : Component
{
    CancellationTokenSource? cancelTokenSrc;
    int currentCount;

    /// <summary>Runs whenever it comes into play.</summary>
    public bool autoFire;

    /// <summary>Seconds between two timeouts.</summary>
    public float time = 1;

    /// <summary>-1 is without end.</summary>
    public int count = 1;
    public bool ignoreTimeScale;

    /// <summary>One timeout more, right at the start.</summary>
    public bool firstCall;
    public ZvTimerEvent timeout = new();

    public override void OnEnable()
    {
        if (autoFire)
            Fire();
    }

    /// <summary>An idle timer reports an error here, as Cancel does.</summary>
    public override void OnDisable() => Cancel();

    /// <summary>A second run is refused, unless it may end the first.</summary>
    public void Fire(bool forceCancelAlreadyFired = false) => RunOnce(forceCancelAlreadyFired).Detach();

    public void Cancel()
    {
        var running = cancelTokenSrc ?? throw new InvalidOperationException("Cannot cancel a timer that has not fired");
        cancelTokenSrc = null;
        running.Cancel();
        running.Dispose();
    }

    async Task RunOnce(bool force)
    {
        if (cancelTokenSrc is not null)
        {
            if (!force)
                throw new InvalidOperationException("timer already fired. not finsinhed");
            cancelTokenSrc.Cancel();
        }

        var own = cancelTokenSrc = new();
        var token = own.Token;
        try
        {
            if (firstCall)
            {
                await ZvAsync.WaitForSeconds(0, ignoreTimeScale, cancellationToken: token);
                _InternalCall();
            }
            for (var i = 0; i < count || count == -1; i++)
                await _InternalWait(token);
        }
        finally
        {
            own.Dispose();
            if (cancelTokenSrc == own)
                cancelTokenSrc = null;
        }
    }

    public async Task _InternalWait(CancellationToken token = default)
    {
        await ZvAsync.WaitForSeconds(time, ignoreTimeScale, cancellationToken: token);
        _InternalCall();
    }

    public void _InternalCall()
    {
        currentCount++;
        if (this.Alive() is not null)
            timeout?.Raise(this, currentCount);
    }
}
