/*
 * Puts balls into a shared village and opens the reward popup of the well. CheckAndGenerateBall,
 * which StartGame calls, acts only for a player who is alone in the room, so later arrivals add no
 * more balls.
 */
namespace Orvantis.Game;

// The village has a ball, and a well that grants wishes.
public partial class LevelManager
{
    const float BallSpread = 0.3f;

    public void OnVillageRewardWellZoneActivation() => hud.popupVillageReward.Alive()?.SetOn(false);

    /// <summary>Whoever comes first brings it along.</summary>
    public void CheckAndGenerateBall()
    {
        if (!IsVillage || !User.IsMulti || RoomService.PlayerList.Count != 1)
            return;

        var place = currentBackground.Alive()?.Find("Checkpoints/BallPos")?.Position ?? HeroPlace;
        for (var i = 0; i < villageBallCount; i++)
            GenerateBall(place);
    }

    public void GenerateBall(Vector3 spawnPos)
    {
        // Asks for the master's role first and then looks again: without it no ball is made.
        if (User.IsMulti && !RoomService.IsMasterClient)
            PhotonNetworkManager.instance.ForceSwitchMasterToMe();
        if (User.IsMulti && !RoomService.IsMasterClient)
            return;

        if (ZvPunPool.InstantiateObject("Etc/Ball", spawnPos, Quaternion.Identity, true) is { } ball)
            PlaceObjectInRadius(ball, spawnPos, BallSpread);
    }
}
