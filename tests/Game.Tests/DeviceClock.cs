using Orvantis.Engine;

namespace Orvantis.Game.Tests;

/// <summary>For a server that lives by the clock of the game under test, which the test turns.</summary>
sealed class DeviceClock(Func<TimeSpan>? deviceAhead = null) : TimeProvider
{
    public override DateTimeOffset GetUtcNow() => Clock.Device - (deviceAhead?.Invoke() ?? default);
}
