namespace Orvantis.Game;

/// <summary>A place where the hero can be: the village, a stage of a field chapter, or a stage of a battle mode.</summary>
public sealed partial class ChapterCsvData
{
    public static Dictionary<string, ChapterCsvData> dict = [];
    public static Dictionary<int, ChapterCsvData> chapterNumDict = [];

    /// <summary>Rows of each chapter.</summary>
    public static Dictionary<int, List<ChapterCsvData>> dictList = [];

    /// <summary>How many chapters the field has; the last has this number.</summary>
    public static int FieldChapters => dictList.Keys.Count(static chapter => chapter is > 0 and < Modes.First);

    public string uniqueId = "";

    /// <summary>0 the village, then the field, and from <see cref="Modes.First"/> on the battle modes.</summary>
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
    public bool IsChapterField() => chapter is not 0 and < Modes.First;
    public bool IsChapterBossField() => chapter == 1 ? num == 11 : chapter >= 2 && num == 41;
    public bool IsChapterBattle() => chapter >= Modes.First;
    public bool IsChapterArcade() => chapter == Modes.Arcade;
    public bool IsChapterVr() => chapter == Modes.Vr;
    public bool IsChapterDungeon() => chapter == Modes.Dungeon;
    public bool IsChapterDefense() => chapter == Modes.Defense;
    public bool IsChapterWorldBoss() => chapter == Modes.Boss;
    public bool IsChapterGuild() => chapter == Modes.Guild;
    public bool IsChapterSatellite() => chapter == Modes.Satellite;
    public bool IsChapterGuildDefense() => chapter == Modes.GuildDefense;
    public bool IsChapterSemiAuto() => chapter is Modes.Defense or Modes.Boss or Modes.Guild or Modes.GuildDefense;
    public bool IsChapterNonAuto() => IsChapterVillage() || IsChapterSemiAuto();
    public bool IsChapterBattleForMulti() => chapter is >= Modes.Dungeon and <= Modes.Guild;
    public bool IsChapterForMulti() => IsChapterVillage() || IsChapterBattleForMulti();
}

/// <summary>Where a portal of the map leads.</summary>
public sealed class TeleportData(string teleportId, int teleportNum)
{
    public string teleportId = teleportId;
    public int teleportNum = teleportNum;
}
