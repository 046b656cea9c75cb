/*
 * Publishes whether the local player is away and keeps the room's master role with someone who is
 * present. OnPause is the entry: it writes the Paused property, then hands the role on when the
 * player goes, or tries to take it after a delay of zero when he returns. EqualsPlayerProperty
 * supplies the answer about every candidate, so the role follows what members have written about
 * themselves. Nothing here acts while checkPing is set.
 */
namespace Orvantis.Game;

// Who is away shows it, and does not decide for the others.
public sealed partial class PhotonNetworkManager
{
    public void SetPauseState(bool paused)
    {
        if (checkPing || !RoomService.IsConnected)
            return;
        var me = RoomService.LocalPlayer;
        SetPlayerProperty(me, PlayerProp.Paused, paused);
        // The position matters only during an absence, so the return removes it. Without a living
        // hero none is written.
        if (!paused)
            RemovePlayerProperty(me, PlayerProp.PausedPosition);
        else if (Character.GetHumanByPhotonPlayer(me).Alive() is { } hero)
            SetPlayerProperty(me, PlayerProp.PausedPosition, hero.SceneObject.Position);
        // Pushed out at once, because a paused app may run no further frame to send it.
        RoomService.SendAllOutgoingCommands();
    }

    public bool GetPauseState() => !checkPing && RoomService.IsConnected && EqualsPlayerProperty(RoomService.LocalPlayer, PlayerProp.Paused, true);

    public override void OnPause(bool paused)
    {
        if (checkPing)
            return;
        // The direction of the change is not asked: going away and coming back both end the
        // connection here, before any property is written.
        if (Level is { currentChapterData.chapter: Modes.Dungeon } && User.IsMulti && User.instance is { forceDisconnect: false })
        {
            RoomService.Disconnect();
            return;
        }
        SetPauseState(paused);
        if (paused)
            SwitchMasterToOtherOrWait();
        else
            zv.delayCallIgnoreTimeScale(0, CheckAndSwitchMasterToMe);
    }

    /// <summary>To the first who is there.</summary>
    public void SwitchMasterToOtherOrWait()
    {
        if (!InJoinedRoom || !RoomService.IsMasterClient)
            return;
        // A member counts as present only if he has written Paused as false, as OnJoinedRoom does;
        // a missing property does not match. With no such member the role stays here.
        if (RoomService.PlayerListOthers.FirstOrDefault(player => EqualsPlayerProperty(player, PlayerProp.Paused, false)) is { } other)
            RoomService.SetMasterClient(other);
        RoomService.SendAllOutgoingCommands();
    }

    /// <summary>From one who is away.</summary>
    public void CheckAndSwitchMasterToMe()
    {
        // A master who never wrote Paused keeps the role.
        if (InJoinedRoom && !RoomService.IsMasterClient
            && (RoomService.MasterClient is not { } master || EqualsPlayerProperty(master, PlayerProp.Paused, true)))
            RoomService.SetMasterClient(RoomService.LocalPlayer);
    }

    public void ForceSwitchMasterToMe()
    {
        if (InJoinedRoom && !RoomService.IsMasterClient)
            RoomService.SetMasterClient(RoomService.LocalPlayer);
    }

    public void ForceSwitchMasterToPlayer(RoomPlayer player)
    {
        if (InJoinedRoom && !player.IsLocal)
            RoomService.SetMasterClient(player);
    }

    void IRoomListener.OnMasterClientSwitched(RoomPlayer? master)
    {
        if (checkPing)
            return;
        Level?.UpdateModeIndicatorText();
        Level?.OnMasterSwitched();
    }
}
