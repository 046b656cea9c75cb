/*
 * Brings in heroes and drones that the game plays, and removes them again. For a defence the
 * server is asked through AskForAllies. Its reply handler passes the partner to
 * InstantiateAIPlayer, which creates the hero, places him and then gives him his drone. In a
 * multiplayer game creation is left to the master client. Removal goes through the room or through
 * this side's own scene, depending on who holds the object.
 */
using System.Text.Json.Nodes;

namespace Orvantis.Game;

// Heroes of other players whom the game plays: partners where a goal is defended.
public partial class LevelManager
{
    const float RemovalOfFallen = 3;

    /// <summary>Everybody of the map, those who fight and those who rest in pools.</summary>
    IEnumerable<Character> AllAllies()
    {
        // The children are walked lazily while the caller iterates, so a loop that destroys allies
        // should take a copy first, as DestroyAIPlayerAll does.
        if (levelItemsParent.Alive() is not { } level)
            yield break;

        foreach (var child in level.Children)
            if (child.Tag == "Player" && child.Get<Character>() is { IsAiCharacter: true } ally)
                yield return ally;
    }

    public IEnumerable<Character> AIPlayersOrDrones => AllAllies().Where(static ally => ally.IsHuman || ally.IsDrone);
    public IEnumerable<Character> AIPlayers => AllAllies().Where(static ally => ally.IsHuman);
    public IEnumerable<Character> AIDrones => AllAllies().Where(static ally => ally.IsDrone);

    public void InstantiateAIPlayer(BattleUserInfo battleUserInfo, int autoType, Vector3 spawnPos, float raduis, string? moveInfoStrs)
    {
        // The role is tested before the pool is asked, so a client that is not master creates
        // nothing. If the pool gives no character, the call ends quietly.
        if (User.IsMulti && !RoomService.IsMasterClient
            || ZvPunPool.InstantiateObject(HeroTemplate, default, Quaternion.Identity, true)?.Get<Character>() is not { } ally)
            return;

        ally.isAi = true;
        ally.InitAIPlayer(battleUserInfo, autoType, moveInfoStrs ?? "");
        // Placing comes before the drone, because the drone is created at the hero's Position plus
        // DroneOffSet.
        PlaceObjectInRadius(ally.SceneObject, spawnPos, raduis);
        InitializeAIDrone(ally, battleUserInfo.equippedDroneIdx);
    }

    public void InitializeAIDrone(Character targetPlayer, int equippedDroneIdx)
    {
        // An index without a drone row ends here, so such a hero simply stays without a drone.
        if (DroneRow(equippedDroneIdx) is not { } row || User.IsMulti && !RoomService.IsMasterClient
            || ZvPunPool.InstantiateObject(DroneTemplate, targetPlayer.Position + GameConst.DroneOffSet, Quaternion.Identity, true)
                ?.Get<Character>() is not { } drone)
            return;

        drone.isAi = true;
        drone.InitAIDrone(row, targetPlayer);
    }

    /// <summary>A defence that is no challenge is never fought alone.</summary>
    public void CheckAIUserForDefense()
    {
        if (battleStartType == PopupBattleStart.Type.Challenge)
            return;
        // With a count other than one nobody is asked for. The master also clears the heroes
        // already standing there, through the room when the game is multiplayer.
        if (RoomService.PlayerList.Count != 1)
        {
            if (RoomService.IsMasterClient)
                DestroyAIPlayerAll(false);
            return;
        }

        AskForAllies(new() { ["battleStartType"] = battleStartType.ToString(), ["defenseNum"] = currentBattleNum }, reply =>
        {
            if (RoomService.PlayerList.Count != 1 || FJson.Deserialize<BattleUserInfo>(reply["battleUserInfo"]!.ToJsonString()) is not { } partner)
                return; // somebody has come meanwhile

            // An empty track becomes null here, and InstantiateAIPlayer turns null back into an
            // empty string for InitAIPlayer.
            var track = reply.GetFieldString("moveInfos");
            InstantiateAIPlayer(partner, 2, PlaceOf("Checkpoints/InitialSpawn (1)"), 1, track.Length > 0 ? track : null);
        });
    }

    public void CheckAIUserForGuildDefense()
    {
        if (User.instance.guildInfo is null)
            return;

        AskForAllies(new() { ["battleStartType"] = "Guild", ["numOfAIPlayers"] = 4 }, reply =>
        {
            // The number rises just for records that can be read. If the second of three is
            // unreadable, the third takes point 2 and no spawn point is skipped.
            var number = 0;
            foreach (var record in reply["battleUserInfos"] as JsonArray ?? [])
                if (FJson.Deserialize<BattleUserInfo>(record!.ToJsonString()) is { } member)
                    InstantiateAIPlayer(member, 2, PlaceOf($"Checkpoints/InitialSpawn ({++number})"), 1, null);
        });
    }

    /// <summary>
    /// Without a background, or without that point in it, the ally starts at HeroPlace.
    /// </summary>
    Vector3 PlaceOf(string point) => currentBackground.Alive()?.Find(point)?.Position ?? HeroPlace;

    void AskForAllies(JSONObject body, Action<JSONObject> found) =>
        HttpNetworkManager.instance.ReqInfo("/getBattleUserInfo", body)?.Then(reply =>
        {
            if (!startedDefense)
                return; // he has left it

            if (reply.GetFieldBool("success"))
                found(reply);
            else
                AlertUI.instance?.ShowAlert("지금은 입장할 수 없습니다.".LC());
        }).Catch(error => zv.traceError(error));

    /// <param name="remainRoomObjAI">What belongs to the room stays; only copies of this side go.</param>
    public void DestroyAIPlayerAll(bool remainRoomObjAI)
    {
        // A copy is walked, because destroying children changes the list underneath.
        foreach (var child in levelItemsParent.Alive()?.Children.ToArray() ?? [])
        {
            if (child.Tag != "Player" || child.Get<Character>() is not { } ally)
                continue;

            // In single play the flag makes no difference, since the else branch runs either way.
            // The braces around the inner test matter: without them the else would belong to that
            // test.
            if (User.IsMulti && !remainRoomObjAI)
            {
                if (ally.IsAiCharacter)
                    RoomService.Destroy(child);
            }
            else if (ally.isAi)
                child.Destroy();
        }
    }

    public void DestroyAIPlayer(Character? aiPlayer, float delay)
    {
        if (aiPlayer is not { isAi: true })
            return;

        // The drone is found through the hero it follows, so it is looked up while he is still
        // there. Both leave after the same delay.
        if (AIDrones.FirstOrDefault(drone => drone.Get<IDroneMind>()?.Followed == aiPlayer) is { } served)
            ZvPunPool.DestroyObject(served.SceneObject, delay);
        ZvPunPool.DestroyObject(aiPlayer.SceneObject, delay);
    }

    /// <summary>A real partner takes the place of the one whom the game plays.</summary>
    public virtual void OnPlayerEnteredRoom(RoomPlayer newPlayer)
    {
        if (currentChapterData is { chapter: Modes.Defense } && RoomService.IsMasterClient)
            DestroyAIPlayerAll(false);
        // Sent on every entry, whatever the mode or role. The false and the zeros mean that no
        // monster's death goes with it.
        SendDefenseInfoMasterToOthers(false, 0, 0);
    }

    public virtual void OnPlayerLeftRoom(RoomPlayer otherPlayer) { }
}
