namespace Orvantis.Game;

/// <summary>What the room service tells, always between two frames.</summary>
interface IRoomListener
{
    /// <summary>Signed in, or back from a room.</summary>
    void OnConnectedToMaster();
    void OnDisconnected(DisconnectCause cause);
    void OnJoinedLobby();
    void OnRoomListUpdate(IReadOnlyList<Room> rooms);
    void OnJoinedRoom();
    void OnJoinRoomFailed(int returnCode);
    void OnPlayerEnteredRoom(RoomPlayer player);
    void OnPlayerLeftRoom(RoomPlayer player);
    void OnRoomPropertiesUpdate(System.Text.Json.Nodes.JsonObject changes);
    void OnPlayerPropertiesUpdate(RoomPlayer player, System.Text.Json.Nodes.JsonObject changes);
    void OnMasterClientSwitched(RoomPlayer? master);
}
