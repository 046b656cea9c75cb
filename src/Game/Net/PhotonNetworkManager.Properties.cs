/*
 * Stores, reads and announces the custom properties of the room and its members, held as JSON
 * under the names of enum values. Setters pass through Write to RoomService, getters through Get,
 * and null stands for an absent property throughout. Changes come in through the two listener
 * callbacks, which raise the events. Player changes then go to ProcessPlayerProp, which shows them
 * on the hero; the SetupFrom methods replay stored properties along that same path.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Orvantis.Game;

// What all members of a room know about it and about each other.
public sealed partial class PhotonNetworkManager
{
    public event Action<Room, RoomProp, object?>? eventRoomPropertiesChanged;
    public event Action<RoomPlayer, PlayerProp, object?>? eventPlayerPropertiesChanged;

    public bool HasRoomProperty(Room roomInfo, RoomProp key) => RoomService.IsConnectedAndReady && Has(roomInfo.CustomProperties, key);
    public T? GetRoomProperty<T>(Room roomInfo, RoomProp key) => RoomService.IsConnectedAndReady ? Get<T>(roomInfo.CustomProperties, key) : default;
    /// <summary>
    /// Presence comes first, so an absent property equals nothing, not even the default of T.
    /// </summary>
    public bool EqualsRoomProperty<T>(Room roomInfo, RoomProp key, T value) =>
        HasRoomProperty(roomInfo, key) && Equals(GetRoomProperty<T>(roomInfo, key), value);
    /// <summary>
    /// The methods for the player's own room ask InRoom instead of IsConnectedAndReady, because
    /// they go on to use CurrentRoom.
    /// </summary>
    public bool HasMyRoomProperty(RoomProp key) => RoomService.InRoom && Has(RoomService.CurrentRoom!.CustomProperties, key);
    public T? GetMyRoomProperty<T>(RoomProp key) => RoomService.InRoom ? Get<T>(RoomService.CurrentRoom!.CustomProperties, key) : default;
    public bool EqualsMyRoomProperty<T>(RoomProp key, T value) => HasMyRoomProperty(key) && Equals(GetMyRoomProperty<T>(key), value);
    public void RemoveMyRoomProperty(RoomProp key) => SetMyRoomProperty(key, null);

    public void SetMyRoomProperty(RoomProp key, object? value)
    {
        if (RoomService.InRoom)
            RoomService.SetRoomProperty(key.ToString(), Write(value));
    }

    public bool HasPlayerProperty(RoomPlayer player, PlayerProp key) => RoomService.IsConnectedAndReady && Has(player.CustomProperties, key);
    public T? GetPlayerProperty<T>(RoomPlayer player, PlayerProp key) => RoomService.IsConnectedAndReady ? Get<T>(player.CustomProperties, key) : default;
    /// <summary>
    /// With Paused never written, asking for false gives false and asking for true gives false as
    /// well. The choice of a new master relies on this.
    /// </summary>
    public bool EqualsPlayerProperty<T>(RoomPlayer player, PlayerProp key, T value) =>
        HasPlayerProperty(player, key) && Equals(GetPlayerProperty<T>(player, key), value);
    /// <summary>
    /// Removal is a write of null, which Has and Get then treat as absent.
    /// </summary>
    public void RemovePlayerProperty(RoomPlayer player, PlayerProp key) => SetPlayerProperty<object?>(player, key, null);

    /// <summary>Dropped while the player is on his way to playing alone.</summary>
    public void SetPlayerProperty<T>(RoomPlayer player, PlayerProp key, T value)
    {
        if (RoomService.IsConnectedAndReady && User.instance is { forceChangeToSingle: false })
            RoomService.SetPlayerProperty(player, key.ToString(), Write(value));
    }

    void IRoomListener.OnRoomPropertiesUpdate(JsonObject changes)
    {
        if (checkPing)
            return;
        // Names that are no RoomProp are skipped. Handlers get the raw JSON node rather than a
        // typed value, and null when the property was removed.
        foreach (var (name, value) in changes)
            if (Enum.TryParse<RoomProp>(name, ignoreCase: true, out var key))
                eventRoomPropertiesChanged?.Invoke(RoomService.CurrentRoom!, key, value);
    }

    void IRoomListener.OnPlayerPropertiesUpdate(RoomPlayer player, JsonObject changes)
    {
        if (checkPing)
            return;
        foreach (var (name, value) in changes)
            if (Enum.TryParse<PlayerProp>(name, ignoreCase: true, out var key))
            {
                // Subscribers hear of the change before the hero shows it.
                eventPlayerPropertiesChanged?.Invoke(player, key, value);
                ProcessPlayerProp(player, key, value);
            }
    }

    /// <summary>Shows one property on that member's hero.</summary>
    public void ProcessPlayerProp(RoomPlayer player, PlayerProp propKey, object? value)
    {
        if (checkPing)
            return;
        // The single value is wrapped in an object so that Get can convert it just like a stored
        // property. The clone is needed because a JSON node can have only one parent, and this one
        // may still belong to the player's properties.
        var (hero, properties) = (Character.GetHumanByPhotonPlayer(player).Alive(), new JsonObject { [propKey.ToString()] = (value as JsonNode)?.DeepClone() });
        switch (propKey)
        {
            // Runs without a hero too, since the drone is looked up separately. A removed Paused
            // reads as false and ends the busy state.
            case PlayerProp.Paused: ShowPause(player, hero, Get<bool>(properties, propKey)); break;
            // Only other members' heroes are dressed from here; a removed property gives an empty
            // list.
            case PlayerProp.EquippedCostumes when hero is not null && !player.IsLocal:
                hero.SceneObject.GetBelow<CostumeComponent>()?.RefCostume(Get<int[]>(properties, propKey) ?? []);
                break;
            case PlayerProp.GuildName: hero?.ChangeGuildNameFromPlayerPorp(Get<string>(properties, propKey) ?? ""); break;
            case PlayerProp.GuildMarkIdx: hero?.ChangeGuildMarkFromPlayerPorp(Get<int>(properties, propKey)); break;
        }
    }

    void ShowPause(RoomPlayer player, Character? hero, bool paused)
    {
        // Another member's hero that is not yet initialised is set up before it is marked busy.
        if (hero is { _initedHuman: false } && !player.IsLocal)
            hero.InitPlayer_(false);
        hero?.SetBusy(paused);
        Character.GetDroneByPhotonPlayer(player).Alive()?.SetBusy(paused);
        // The place comes from the player's stored properties, because the change being handled
        // carries Paused alone. A default vector means that no place is known, so a hero is never
        // moved to the exact origin.
        if (paused && hero is not null && GetPlayerProperty<Vector3>(player, PlayerProp.PausedPosition) is var place && place != default)
            hero.SceneObject.Position = place;
    }

    public void SetupFromAllCustomProps(bool exceptMe)
    {
        if (!InJoinedRoom)
            return;
        // The copy keeps the loop valid if the list of players changes while their heroes are
        // being set up.
        foreach (var player in RoomService.PlayerList.ToList())
            if (!exceptMe || !player.IsLocal)
                SetupFrom(player);
    }

    public void SetupFromAllCustomProps_Me()
    {
        if (InJoinedRoom)
            SetupFrom(RoomService.LocalPlayer);
    }

    void SetupFrom(RoomPlayer player)
    {
        // Copied for the same reason: a change to the properties during the loop would break the
        // enumeration.
        foreach (var (name, value) in player.CustomProperties.ToList())
            if (Enum.TryParse<PlayerProp>(name, ignoreCase: true, out var key))
                ProcessPlayerProp(player, key, value);
    }

    static bool Has<TKey>(JsonObject properties, TKey key) where TKey : struct, Enum => properties[key.ToString()] is not null;
    /// <summary>
    /// Uses the default comparer of T, so two arrays with the same content do not count as equal.
    /// </summary>
    static bool Equals<T>(T? one, T? other) => EqualityComparer<T>.Default.Equals(one, other);

    /// <summary>
    /// The reverse of Write: [1, 2, 3] becomes the vector (1, 2, 3) when T is Vector3, and
    /// everything else goes through the serializer. The cast by way of object is what lets a
    /// generic method return a Vector3.
    /// </summary>
    static T? Get<T>(JsonObject properties, Enum key) => properties[key.ToString()] switch
    {
        null => default,
        JsonArray place when typeof(T) == typeof(Vector3) => (T)(object)RoomMessages.ReadPlace(place),
        var value => value.Deserialize<T>(),
    };

    /// <summary>
    /// A vector becomes an array of three numbers, the form Get expects. Other values are
    /// serialized by their runtime type, since the declared type here is only object.
    /// </summary>
    static JsonNode? Write(object? value) => value switch
    {
        null => null,
        Vector3 place => new JsonArray(place.X, place.Y, place.Z),
        _ => JsonSerializer.SerializeToNode(value, value.GetType()),
    };
}
