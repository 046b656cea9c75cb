namespace Orvantis.Game;

/// <summary>A point of the map from which monsters come.</summary>
public partial class MonsterSpawn : Component
{
    /// <summary>Its share of the map's monsters, and its place among the points.</summary>
    public int spawnCount = 1, MonsterSpawnIdx;
}
