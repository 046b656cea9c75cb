namespace Orvantis.Game;

/// <summary>A stage of the side view and its monsters; nothing loads its tables so far.</summary>
public sealed partial class StageCsvData
{
    public enum Type { stage, dungeon, mine, boss, pvp }

    /// <summary>Rows of each stage, in the order of the table.</summary>
    public static Dictionary<string, List<StageCsvData>> dict = [];
    public static List<StageCsvData> dungeonList = [], raidList = [];

    /// <summary>Every row of every stage, by level.</summary>
    public static List<StageCsvData> mainStageList = [];

    /// <summary>All stages of the glassland share these.</summary>
    public static List<GradeData>? spiritMonsters, spiritBossMonsters;

    public string uniqueId = "", title = "";
    public int level;
    public Type type;
    public string backgroundId = "";
    public string monsterId1 = "", monsterId2 = "", monsterId3 = "";
    public float monsterGrade1, monsterGrade2, monsterGrade3;
    public string bossId1 = "", bossId2 = "", bossId3 = "";

    /// <summary>Place in its group or list.</summary>
    public int idx;
    public List<GradeData> runMonsters = [], runBossMonsters = [];
    public Dictionary<int, bool>? weaklyDict;
    public Dictionary<string, int> rewardDict = [];

    /// <summary>All floors of the tower share one title.</summary>
    public string GetTitle() => uniqueId == "tower" ? title : $"{title} Lv.{level}";
    public string GetDesc() => "";
}
