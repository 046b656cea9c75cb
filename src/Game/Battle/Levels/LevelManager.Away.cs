namespace Orvantis.Game;

// Who stands still in a room for long is away: others see it, and somebody else decides for the room.
public partial class LevelManager
{
    const float _intervalTerm = 30, _intervalCheckTime = 300;

    bool _pausedState;
    float _intervalTotalTime;
    int _CheckPausedStateIntervalCall_Id;

    static bool IsReadyForRooms => PhotonNetworkManager.instance is not null && RoomService.IsConnectedAndReady;

    void _CheckPausedStateIntervalCall()
    {
        if (User.instance is not { started: true } || _pausedState || curPlayer is not { autoType: <= 0 } || !IsReadyForRooms)
            return;

        _intervalTotalTime += _intervalTerm;
        if (_intervalTotalTime <= _intervalCheckTime)
            return;

        _intervalTotalTime = 0;
        if (InputManager.Instance is { timeForZeroMovment: > _intervalCheckTime })
            SetPauseState(true);
    }

    /// <summary>Told to the room only when it changes: skills ask for it every frame.</summary>
    public virtual void SetPauseState(bool state)
    {
        var changes = _pausedState != state;
        _pausedState = state;
        if (changes && IsReadyForRooms && !PhotonNetworkManager.instance._leaveAndJoin)
            PhotonNetworkManager.instance.SetPauseState(state);
        if (!state && InputManager.Instance is { } input)
            input.timeForZeroMovment = 0;
    }
}
