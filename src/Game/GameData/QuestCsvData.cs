/*
 * Describes one quest and holds the loaded quests in three static collections. dict finds a quest
 * by its id, while typeListDict and missionListDict group the same objects, so a change to a quest
 * shows whichever way it is found. Load fills all three, and StaticInit swaps in empty ones. The
 * fields ending in Ori keep the text of the table, from which title and desc are made again when
 * the language changes.
 */
namespace Orvantis.Game;

/// <summary>A quest: what it counts, what it gives, and when it is open.</summary>
public sealed partial class QuestCsvData
{
    /// <summary>
    /// The first member is 0, so a quest whose type is never set counts as main, not as none.
    /// </summary>
    public enum Type { main, daily, normal, special, missionPass, attendance, battlePass, missionEvent, sevenDay, title, none }
    public enum SubType { none, battle, upgrade, summon, make, day1, day2, day3, day4, day5, day6, day7 }
    /// <summary>
    /// Here too none stands last, and an unset mission is killMonster. A member put in between
    /// shifts the numbers of those behind it.
    /// </summary>
    public enum Mission
    {
        killMonster, summon, upgradeSkill, useTreasure, clearChapter, clearArcade, clearVr, clearDungeon, clearDefense,
        enterBoss, playTime, completeDaily, createNano, createAI, summonEquipment, summonSkill, summonDrone, summonAmplifier,
        attack, life, armor, ep, regenEp, regenLife, criticalRatePoint, criticalValue, criticalResist, liberation, quantumJump,
        special, damageBoss, createComputer, setBonus, ability, monster, combineEquipment, combineDrone, combineAmplifier,
        upgradeDrone, upgradeComputer, upgradeAmplifier, equipEquipment, moveChapter, equipSkill, equipDrone, equipNano,
        completeBattlePass, attendance, completeMissionEvent, getBuff4, upgradeAny, summonEquipmentSub1, summonEquipmentSub2,
        summonEquipmentSub3, summonEquipmentSub4, summonEquipmentSub5, summonEquipmentSub6, summonEquipmentSub7, roulette,
        adRemove, rewardAttendance, diceRotate, rewardEAttendance, clearBattle, getSecret, useGuildCoin, clearGuildBattle,
        useCpu, startLiberation, makeUncommonCom, setMonster, setSkill, attackSatellite, buyRandom, buyGuildShop,
        voteGuildBenefit2, tryQuantumJump, mainStat, completeDay, getCostume, allEquipments, attendanceDay, clearGuildDefense,
        setEquipment, getTitle, equipEquipmentMore, abilityRank, upgradeEquipment, completeMissionExceptDaily, completeDailyAll,
        none,
    }

    public static Dictionary<string, QuestCsvData> dict = [];
    /// <summary>
    /// Within a type the quests stand in the order of dict, and typeIdx is the position in that
    /// list.
    /// </summary>
    public static Dictionary<Type, List<QuestCsvData>> typeListDict = [];
    public static Dictionary<Mission, List<QuestCsvData>> missionListDict = [];

    public string uniqueId = "", uniqueIdStr = "";
    public string desc = "", descOri = "";
    public Type type;
    public SubType subType;
    public Mission mission;
    public int targetValue;

    /// <summary>Count of the first level, and what each further one adds.</summary>
    public int modStartCount, count;
    public QELReward.Type rewardType;
    public int amount;
    public string rewardId = "";

    /// <summary>The title that the quest gives, and its stat.</summary>
    public string title = "", titleOri = "";
    public string statDesc1 = "";
    public AttributeType stat1;
    public double stat1Value;
    public ValueType stat1ValueType;
    public int maxLevel;

    /// <summary>A stage, a grade or a rank, as the mission has it.</summary>
    public int missionNum;
    public int missionSubNum;
    public string missionId = "";
    public int needChapterNum;
    public int rewardTime;
    public string needQuest = "";
    public ServerEvent.Type needEvent;

    /// <summary>Starts over every day.</summary>
    public bool dayReset;
    public int needSevenDayNum;
    public bool checkLogin;
    public int needRewardDay;

    /// <summary>Place among the quests of its kind.</summary>
    public int typeIdx;
    /// <summary>
    /// Built by Load from rewardType, amount, rewardId and rewardTime; ReloadDesc leaves it alone.
    /// </summary>
    public QELReward reward;

    /// <summary>
    /// Levels count from 0: with modStartCount 10 and count 5, level 0 gives 10 and level 2 gives
    /// 20. A count of 0 gives the same number at every level.
    /// </summary>
    public int GetCount(int level) => modStartCount + level * count;
}
