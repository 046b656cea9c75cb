namespace Orvantis.Game;

public sealed partial class PhotonNetworkManager
{
    public bool HasRoomProperty(Room roomInfo, RoomProp key) => throw null!;
    public T? GetRoomProperty<T>(Room roomInfo, RoomProp key) => throw null!;
    public bool EqualsRoomProperty<T>(Room roomInfo, RoomProp key, T value) => throw null!;
    public bool HasMyRoomProperty(RoomProp key) => throw null!;
    public T? GetMyRoomProperty<T>(RoomProp key) => throw null!;
    public void SetMyRoomProperty(RoomProp key, object? value) => throw null!;
    public bool EqualsMyRoomProperty<T>(RoomProp key, T value) => throw null!;
    public void RemoveMyRoomProperty(RoomProp key) => throw null!;

    public bool HasPlayerProperty(RoomPlayer player, PlayerProp key) => throw null!;
    public T? GetPlayerProperty<T>(RoomPlayer player, PlayerProp key) => throw null!;
    public bool EqualsPlayerProperty<T>(RoomPlayer player, PlayerProp key, T value) => throw null!;
    public void SetPlayerProperty<T>(RoomPlayer player, PlayerProp key, T value) => throw null!;
    public void RemovePlayerProperty(RoomPlayer player, PlayerProp key) => throw null!;

    /// <summary>Shows one property on that member's hero.</summary>
    public void ProcessPlayerProp(RoomPlayer player, PlayerProp propKey, object? value) => throw null!;
    public void SetupFromAllCustomProps(bool exceptMe) => throw null!;
    public void SetupFromAllCustomProps_Me() => throw null!;
}
