namespace Orvantis.Game;

/// <summary>A place where the hero can be: the village, a stage of a field chapter, or a stage of a battle mode.</summary>
public sealed partial class ChapterCsvData
{
    public static Dictionary<string, ChapterCsvData> dict = [];
    public static Dictionary<int, ChapterCsvData> chapterNumDict = [];

    /// <summary>Rows of each chapter.</summary>
    public static Dictionary<int, List<ChapterCsvData>> dictList = [];

    public string uniqueId = "";

    /// <summary>0 the village, 1 to 99 the field, from 100 on the battle modes.</summary>
    public int chapter;
    public int num;

    /// <summary>chapter x 10000 + num x 100.</summary>
    public int chapterNum;
    public string name = "";
    public int needClearCount;
    public string rewardSkillId = "";
    public int rewardSkillCount;
    public QELReward.Type rewardType1, rewardType2, rewardType3;
    public string rewardId1 = "", rewardId2 = "", rewardId3 = "";
    public int rewardAmount1, rewardAmount2, rewardAmount3;

    /// <summary>Name of the map.</summary>
    public string template = "";
    public string mobId1 = "", mobId2 = "";
    public int mobLevel;
    public double needPower, recommendPower;

    /// <summary>Grades of the gear that falls here, and how often.</summary>
    public int equipmentIdx1, equipmentIdx2;
    public float equipmentRate1, equipmentRate2;
    public float mobMaterialRateMin, mobMaterialRateMax, dropModRate;
    public string teleportId1 = "", teleportId2 = "", teleportId3 = "", teleportId4 = "";
    public int teleportNum1, teleportNum2, teleportNum3, teleportNum4;

    public List<QELReward> rewards = [];
    public List<int> equipmentDropIdxs = [];
    public List<float> equipmentRates = [];

    /// <summary>Always four, the empty ones too.</summary>
    public TeleportData[] teleportDatas = [];

    /// <summary>What can fall here, to show.</summary>
    public List<QELReward> dropDataLists = [];
    public CharacterCsvData? monsterData1, monsterData2;
    public ChapterCsvData? prevData, nextData;

    public bool IsChapterVillage() => chapter == 0;
    public bool IsChapterField() => chapter is not 0 and < 100;
    public bool IsChapterBossField() => chapter == 1 ? num == 11 : chapter >= 2 && num == 41;
    public bool IsChapterBattle() => chapter > 99;
    public bool IsChapterArcade() => chapter == 100;
    public bool IsChapterVr() => chapter == 101;
    public bool IsChapterDungeon() => chapter == 102;
    public bool IsChapterDefense() => chapter == 103;
    public bool IsChapterWorldBoss() => chapter == 104;
    public bool IsChapterGuild() => chapter == 105;
    public bool IsChapterSatellite() => chapter == 106;
    public bool IsChapterGuildDefense() => chapter == 107;
    public bool IsChapterSemiAuto() => chapter is 103 or 104 or 105 or 107;
    public bool IsChapterNonAuto() => IsChapterVillage() || IsChapterSemiAuto();
    public bool IsChapterBattleForMulti() => chapter is >= 102 and <= 105;
    public bool IsChapterForMulti() => IsChapterVillage() || IsChapterBattleForMulti();
}

/// <summary>Where a portal of the map leads.</summary>
public sealed class TeleportData(string teleportId, int teleportNum)
{
    public string teleportId = teleportId;
    public int teleportNum = teleportNum;
}
