namespace Orvantis.Game;

public sealed partial class PhotonNetworkManager
{
    public void SetPauseState(bool paused) => throw null!;
    public bool GetPauseState() => throw null!;
    public void ForceSwitchMasterToMe() => throw null!;
    public void ForceSwitchMasterToPlayer(RoomPlayer player) => throw null!;
}
