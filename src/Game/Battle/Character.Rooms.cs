namespace Orvantis.Game;

// One character stands on every member's side; his owner decides.
public partial class Character
{
    RoomView? View => Get<RoomView>();

    /// <summary>This side decides about him; true outside a room.</summary>
    public bool IsMine => !User.IsMulti || View is not { } view || view.IsMine;

    /// <summary>The hero of that member, never a computer-played one.</summary>
    public static Character? GetHumanByPhotonPlayer(RoomPlayer? player) => Find(allHumans, player);
    public static Character? GetDroneByPhotonPlayer(RoomPlayer? player) => Find(allDrones, player);

    static Character? Find(List<Character> among, RoomPlayer? player)
    {
        foreach (var character in among)
            if (player is not null && !character.isAi && character.View?.Owner is { } owner && owner.ActorNumber == player.ActorNumber)
                return character;
        return null;
    }

    void SendToAll(string message, params object?[] values) => PhotonNetworkManager.instance.RPCForRoom(Need<RoomView>(), message, RoomTarget.All, values);
    void SendTo(RoomPlayer player, string message, params object?[] values) => PhotonNetworkManager.instance.RPCForRoom(Need<RoomView>(), message, player, values);

    void SendOrCall<T>(string message, T value, Action<Character, T> call)
    {
        if (User.IsMulti)
            SendToAll(message, value);
        else
            call(this, value);
    }

    public void OnPlayerEnteredRoom(RoomPlayer newPlayer) => throw null!;
}
