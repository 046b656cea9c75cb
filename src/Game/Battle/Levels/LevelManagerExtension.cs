/*
 * Lets static helpers of LevelManager be called on an instance, as in level.GetTeleportNum(name).
 * Each method hands its arguments unchanged to the static one of the same name, so a change of
 * behaviour belongs there.
 */
namespace Orvantis.Game;

/// <summary>Answers that are the same on every map, asked of the level.</summary>
public static class LevelManagerExtension
{
    /// <summary>
    /// The level itself is never read, so the answer does not depend on which one is asked.
    /// </summary>
    extension(LevelManager level)
    {
        public int GetTeleportNum(string teleportName) => LevelManager.GetTeleportNum(teleportName);
        public string? GetKoStr(string? uniqueId) => LevelManager.GetKoStr(uniqueId);
        public Vector3 PlaceObjectInBox(SceneObject obj, Vector3 placePos, Vector2 boxOffset) => LevelManager.PlaceObjectInBox(obj, placePos, boxOffset);
        public Vector3 PlaceObjectInRadius(SceneObject obj, Vector3 placePos, float radius) => LevelManager.PlaceObjectInRadius(obj, placePos, radius);
        public int GetHotTimeRewardMultiply(string uniqueId) => LevelManager.GetHotTimeRewardMultiply(uniqueId);
        public int GetDefenseWaveMonsterCount(int waveIdx) => LevelManager.GetDefenseWaveMonsterCount(waveIdx);
    }
}
