namespace Orvantis.Game;

// What makes a bare figure the hero, a drone or a monster.
public partial class Character
{
    /// <summary>Recorded way of a stranger's hero: seconds, x, y.</summary>
    public List<Vector3>? moveInfos;

    /// <summary>0 has more life, 1 is faster, 2 plain; counts where goals are defended.</summary>
    public int _defenseMobType;
    public int _defensePathIndex;

    public void InitPlayerAttr() => throw null!;

    [RoomMessage] public void InitPlayer_(bool isAi) => throw null!;
    [RoomMessage] public void PlayerSkills_(Dictionary<string, int> skillLevels, int equippedSatellite) => throw null!;

    public void InitAIPlayer(BattleUserInfo battleUserInfo, int autoType, string moveInfoStrs) => throw null!;
    public void InitDrone(EquipmentCsvData? row) { }
    public void InitAIDrone(EquipmentCsvData row, Character targetPlayer) => throw null!;
    public void InitMonsterAttr(int monsterSpawnIdx) => throw null!;
    public void SetDefensePathIndex(int idx) => throw null!;
}
