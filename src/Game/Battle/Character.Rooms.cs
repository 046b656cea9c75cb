namespace Orvantis.Game;

// What other members of a room see of a hero.
public partial class Character
{
    /// <summary>Set up as a player's hero.</summary>
    public bool initedHuman;

    /// <summary>The hero of that member, never a computer-played one.</summary>
    public static Character? GetHumanByPhotonPlayer(RoomPlayer player) => null;
    public static Character? GetDroneByPhotonPlayer(RoomPlayer player) => null;

    public virtual void InitPlayer(bool isAi) => initedHuman = true;

    /// <summary>Marks the name of one who is away.</summary>
    public virtual void SetBusy(bool busy) { }
    public virtual void ChangeGuildNameFromPlayerPorp(string guildName) { }
    public virtual void ChangeGuildMarkFromPlayerPorp(int guildMarkIdx) { }
    public virtual void RespawnAtCustomPos(Vector3 position) { }
}
