namespace Orvantis.Game;

public partial class LevelManager
{
    public Character? curPlayer;
    public ChapterCsvData? prevChapterData;

    /// <summary>What the hero takes along to the next map.</summary>
    public readonly List<ApplyedDurationEffectInfo> applyedDurationEffectInfos = [];
    public readonly float[] skillCoolTimes = new float[7];

    public virtual void ReceiveDefenseInfo(string defenseInfoStr, bool monsterDead, Vector2 deathPlace) { }
}
