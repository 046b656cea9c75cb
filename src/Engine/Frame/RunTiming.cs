namespace Orvantis.Engine;

/// <summary>Points of a frame at which a wait can end, in this order but for the last two, which come first.</summary>
public enum RunTiming
{
    Initialization, LastInitialization,
    EarlyUpdate, LastEarlyUpdate,
    FixedUpdate, LastFixedUpdate,
    PreUpdate, LastPreUpdate,
    Update, LastUpdate,
    PreLateUpdate, LastPreLateUpdate,
    PostLateUpdate, LastPostLateUpdate,
    TimeUpdate, LastTimeUpdate,
}
