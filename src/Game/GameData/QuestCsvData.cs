namespace Orvantis.Game;

/// <summary>A quest: what it counts, what it gives, and when it is open.</summary>
public sealed class QuestCsvData
{
    public enum Type { main, daily, normal, special, missionPass, attendance, battlePass, missionEvent, sevenDay, title, none }
    public enum SubType { none, battle, upgrade, summon, make, day1, day2, day3, day4, day5, day6, day7 }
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
    public static Dictionary<Type, List<QuestCsvData>> typeListDict = [];
    public static Dictionary<Mission, List<QuestCsvData>> missionListDict = [];

    public string uniqueId, uniqueIdStr, desc, title, missionId, needQuest;
    public Type type;
    public SubType subType;
    public Mission mission;
    public int typeIdx, count, maxLevel, missionNum, missionSubNum, modStartCount, needSevenDayNum, needRewardDay;
    public ServerEvent.Type needEvent;
    public bool dayReset, checkLogin;
    public QELReward reward;

    public int GetCount(int level) => modStartCount + level * count;
    public static void ReloadDesc() { }
}
