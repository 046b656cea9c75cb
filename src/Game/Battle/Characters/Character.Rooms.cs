/*
 * Connects a character with his copies on the other members' sides. The sending helpers pass the
 * name of a message method and its values through the character's View, and drop them if he has
 * none. When a member joins, OnPlayerEnteredRoom runs on the owner's side and replays to him the
 * set-up that the others had earlier. The set-up message goes out first, and targets, skills,
 * health or death follow, since they build on it.
 */
namespace Orvantis.Game;

// One character stands on every member's side; his owner decides.
public partial class Character
{
    public RoomView? View { get; private set; }

    /// <summary>This side decides about him; true outside a room.</summary>
    public bool IsMine => !User.IsMulti || View is not { } view || view.IsMine;

    /// <summary>The hero of that member, never a computer-played one.</summary>
    public static Character? GetHumanByPhotonPlayer(RoomPlayer? player) => Find(allHumans, player);
    public static Character? GetDroneByPhotonPlayer(RoomPlayer? player) => Find(allDrones, player);

    /// <summary>
    /// Heroes and drones of the game are passed over, because their view may have the same owner as
    /// a real player's. A null player finds nobody.
    /// </summary>
    static Character? Find(List<Character> among, RoomPlayer? player)
    {
        foreach (var character in among)
            if (player is not null && !character.isAi && character.View?.Owner is { } owner && owner.ActorNumber == player.ActorNumber)
                return character;
        return null;
    }

    void SendToAll(string message, params object?[] values) => Send(RoomTarget.All, message, values);
    void SendToOthers(string message, params object?[] values) => Send(RoomTarget.Others, message, values);

    void Send(RoomTarget target, string message, object?[] values)
    {
        if (View is { } view)
            PhotonNetworkManager.instance.RPCForRoom(view, message, target, values);
    }

    /// <summary>
    /// Unlike Send it needs a View; OnPlayerEnteredRoom makes sure of one before its helpers come
    /// here.
    /// </summary>
    void SendTo(RoomPlayer player, string message, params object?[] values) => PhotonNetworkManager.instance.RPCForRoom(View!, message, player, values);

    /// <summary>
    /// The named message and the call must do the same thing, as one replaces the other. In a room
    /// the sender is among the receivers, so calling here as well would apply the value twice.
    /// </summary>
    void SendOrCall<T>(string message, T value, Action<Character, T> call)
    {
        if (User.IsMulti)
            SendToAll(message, value);
        else
            call(this, value);
    }

    /// <summary>The newcomer sees everybody as he is now.</summary>
    public void OnPlayerEnteredRoom(RoomPlayer newPlayer)
    {
        // Just the owner answers, otherwise the newcomer would get the set-up once from each
        // member.
        if (View is not { IsMine: true })
            return;

        // Type and tag together decide: an AI without the Player tag is a monster, one with it a
        // drone. What is left are heroes, and one played by the game is sent with his whole
        // record.
        if (CharacterType == CharacterTypes.AI && SceneObject.Tag != "Player")
            ShowMonsterTo(newPlayer);
        else if (CharacterType == CharacterTypes.AI)
            ShowDroneTo(newPlayer);
        else if (isAi && attributeContainer?.curBattleUserInfo is { } record)
            SendTo(newPlayer, nameof(InitAIPlayer_), FJson.Serialize(record), autoType, "");
        else if (!isAi)
        {
            SendTo(newPlayer, nameof(InitPlayer_), false);
            // Follows InitPlayer_, which puts him at level 1 with the common hero row; the skills
            // are added to that.
            SendTo(newPlayer, nameof(PlayerSkills_), attributeContainer!.skillLevels, attributeContainer.equippedSatellite);
        }
        attributeContainer?.OnPlayerEnteredRoomByCharacter(newPlayer);
        _health?.OnPlayerEnteredRoomByCharacter(newPlayer);
        // Static, so one character raises it for all.
        needEnteredRoomSync = true;
    }

    void ShowMonsterTo(RoomPlayer newPlayer)
    {
        // Sends the stored level, temper and remaining time instead of rolling anew. A monster
        // without a spawn point goes out as -99 and gets null there.
        SendTo(newPlayer, nameof(InitMob_), monsterSpawn?.MonsterSpawnIdx ?? NoSpawnPoint, attributeContainer?.characterInfo?.level ?? 1,
            attributeContainer?.remainLevelUpTime ?? 0, _defenseMobType);
        SendTo(newPlayer, nameof(SetDefensePathIndex_), _defensePathIndex);
        // Must come after InitMob_, so that the newcomer has a monster with stats before it dies.
        if (_health is { } life && life.IsDead())
            life.KillSync(newPlayer);
    }

    void ShowDroneTo(RoomPlayer newPlayer)
    {
        var followed = Get<IDroneMind>()?.Followed;
        // A drone of the game takes its index from the record of the hero it follows, and -1 if
        // there is none; the player's own takes it from his user data. An index outside the rows
        // ends the method with nothing sent.
        var idx = isAi ? followed?.attributeContainer?.curBattleUserInfo?.equippedDroneIdx ?? -1 : User.instance.userInfo.equippedDroneIdx;
        if (!EquipmentCsvData.typeListDict.TryGetValue(EquipmentCsvData.Type.drone, out var rows) || idx < 0 || idx >= rows.Count)
            return;

        // The drone is set up before it is told whom to follow. If the followed hero has no View,
        // no target is sent.
        SendTo(newPlayer, nameof(InitDrone_), rows[idx].uniqueId, isAi);
        if (followed?.View is not { } view)
            return;

        if (isAi)
            SendTo(newPlayer, nameof(SetTargetObjectForAIDrone_), view.ViewID);
        else
            SendTo(newPlayer, nameof(SetTargetObjectForMultiplayDrone_), view.ViewID, SkillOfDrone());
    }
}
