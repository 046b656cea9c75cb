namespace Orvantis.Game;

/// <summary>Everything that the server keeps about one player. A field's name is its key in the record and in a save, so names and order stand.</summary>
public sealed partial class UserInfo
{
    /// <summary>Resources that are read and changed by name.</summary>
    public HashSet<string> intKeys;
    public HashSet<string> doubleKeys;

    public int userIdx;
    public string userId;

    /// <summary>Free gems; they are spent before the paid ones.</summary>
    public int dia;
    public int cashDia;

    /// <summary>Computer parts.</summary>
    public double cpu;
    public double abilityCoin;
    public double powerCoin;
    public double darkMatter;
    public double quantum;
    public int quantumCount;
    public int quantumPoint;
    public int quantum2Count;

    /// <summary>Proves the session on every request; never logged.</summary>
    public string httpToken;
    public string firebaseId;
    public int pushAgree;
    public int adPushAgree;
    public int nightPushAgree;
    public int gdprAgree;

    /// <summary>Above 0 once the player has asked for the removal of the account.</summary>
    public int removeAccountState;
    public DateTimeOffset removeAccountTime;

    /// <summary>Above 0 shows the developer's controls.</summary>
    public int devGrade;
    public int battleTicket;
    public int pvpPoint;
    public int pvpLeague;
    public HotTimeInfo[] hotTimes;
    public List<int> buyCounts;
    public string email;
    public string loginKey;
    public string authKey;
    public string userNickName;

    /// <summary>Quest whose title stands before the nickname.</summary>
    public string? calledTitleKey;
    public int nickChangeCount;
    public DateTimeOffset lastRewardAdTime;
    public DateTimeOffset lastGoldAdTime;
    public DateTimeOffset refillBattleTime;
    public DateTimeOffset savedDateTime;

    /// <summary>Last save outside the village: absence is paid from here on.</summary>
    public DateTimeOffset savedCombatDateTime;
    public DateTimeOffset lastGetPresentTime;
    public DateTimeOffset lastGetHotTime;
    public DateTimeOffset createdDate;

    /// <summary>Deadlines by name: buffs, liberation, advertisements, guild votes.</summary>
    public Dictionary<string, DateTimeOffset> myDateTimes;

    // Stacks by the item's index in its kind, as text.
    public Dictionary<string, EquipmentInfo> materials;
    public Dictionary<string, EquipmentInfo> treasureBoxes;
    public Dictionary<string, EquipmentInfo> equipmentSubs1, equipmentSubs2, equipmentSubs3, equipmentSubs4, equipmentSubs5, equipmentSubs6, equipmentSubs7;
    public Dictionary<string, EquipmentDroneInfo> drones;
    public Dictionary<string, EquipmentInfo> nanoMachines;
    public Dictionary<string, EquipmentInfo> amplifiers;
    public Dictionary<string, EquipmentInfo> computers;

    // Index of the worn item, -1 for none.
    public int equippedEquipmentSubIdx1, equippedEquipmentSubIdx2, equippedEquipmentSubIdx3, equippedEquipmentSubIdx4;
    public int equippedEquipmentSubIdx5, equippedEquipmentSubIdx6, equippedEquipmentSubIdx7;
    public int equippedDroneIdx;
    public int equippedNanoMachineIdx;

    // One of each for every kind of summon.
    public int summonLevelSub1, summonLevelSub2, summonLevelSub3, summonLevelSub4, summonLevelSub5, summonLevelSub6, summonLevelSub7;
    public int summonLevelSkill, summonLevelDrone, summonLevelAmplifier;
    public int summonExpSub1, summonExpSub2, summonExpSub3, summonExpSub4, summonExpSub5, summonExpSub6, summonExpSub7;
    public int summonExpSkill, summonExpDrone, summonExpAmplifier;
    public int summonRewardedSub1, summonRewardedSub2, summonRewardedSub3, summonRewardedSub4, summonRewardedSub5, summonRewardedSub6, summonRewardedSub7;
    public int summonRewardedSkill, summonRewardedDrone, summonRewardedAmplifier;

    // Cubes that pay for 11 or 34 pulls.
    public int summonBox11Equipment, summonBox11Skill, summonBox11Drone, summonBox11Amplifier;
    public int summonBox34Equipment, summonBox34Skill, summonBox34Drone, summonBox34Amplifier;

    /// <summary>Pages of ability id and value.</summary>
    public List<Dictionary<string, double>> myAbilities;

    // Highest level cleared, and the best run of each level.
    public int arcadeNum, vrNum, dungeonNum, defenseNum, guildDefenseNum;
    public List<BattleInfo> myArcades, myVrs, myDungeons, myDefenses;

    public double bossTodayDamage;
    public double bossBestDamage;
    public int bossBestReward;

    // Day of the last settlement as yyyyMMdd.
    public int bossDayNum;
    public int chapterDayNum;

    // Page chosen for each battle mode.
    public List<int> battleEquippedAbilities;
    public List<int> battleEquippedSkills;

    /// <summary>Level by set and by row of the set.</summary>
    public Dictionary<string, Dictionary<string, int>> mySetBonuses;
    public Dictionary<string, int> myCostumes;

    /// <summary>Worn costume of each slot; null or empty for none.</summary>
    public string?[] myEquippedCostumes;
    public Dictionary<string, SkillInfo> mySkills;

    /// <summary>Three pages of six slots; a free slot is null or empty.</summary>
    public List<string?>[] myEquippedSkills;
    public int currentSkillSlotIdx;

    public int arcadeTicket, vrTicket, dungeonTicket, defenseTicket, bossTicket, guildBattleTicket, guildDefenseTicket;

    public double guildWeekDamage;
    public double guildBestDamage;
    public int guildBestReward;
    public int guildBattleDayNum;

    /// <summary>Summons since the last sure skill.</summary>
    public int ceilingCount;
    public int sevenDayNum;
    public int mileage;
    public int missionCoin;
    public int missionCoin2;
    public int eventCoin;
    public int rouletteTicket;
    public int costumeTicket;
    public int guildCoin;
    public int dice;
    public int dicePosIdx;
    public int moonTicket;

    /// <summary>Newest announcement that the player has seen.</summary>
    public int popNoticeIdx;
    public int guildIdx;
    public int package_skill;
    public int mileage_skill_r, mileage_skill_u, mileage_skill_l;
    public int equippedAbilityIdx;
    public int equippedPatternIdx;

    /// <summary>Pages of lines; a line is an option and its value.</summary>
    public List<List<List<string>>> myPatterns;
    public List<int> battleEquippedPatterns;
    public int[][] patternLockedInfos;
    public double patternCoin;
    public List<int> patternDiaCounts;
    public int mainQuestIdx;
    public int[] randomShopIdxs;

    /// <summary>The first one is the hero in play.</summary>
    public List<CharacterInfo> myCharacters;
    public Dictionary<string, QuestInfo> myQuests;
    public Dictionary<string, UpgradeInfo> myUpgrades;
    public List<QELNotice> notices;

    /// <summary>Nickname by player; built from the list that follows.</summary>
    public Dictionary<int, string> chatBlockUsers;
    public List<ChatBlockInfo> chatBlocks;
    public List<ServerEvent> serverEvents;
    public ServerEventInfo passSeason;
    public ServerEventInfo serverEvent;
    public Dictionary<ServerEvent.Type, ServerEvent> serverEventDict;

    /// <summary>Chapter times 10000 plus stage times 100; 0 before the first clear.</summary>
    public int clearedChapterNum;
    public int currentChapterNum;
    public int chapterKilledCount;
    public int currentWaveIdx;
    public double gold;

    /// <summary>Combat power at the last save.</summary>
    public double power1;
    public int victory;
    public int defeat;
    public float feverValue;
    public float remainFeverTime;
    public Dictionary<string, int> purchasedProducts;
    public int totalPurchasedCash;
    public Dictionary<string, int> periodProducts;
    public int[][] abilityLockedInfos;
    public int[] satellites;
    public int equippedSatellite;

    /// <summary>1 once the chat has refused a message of a blocked player.</summary>
    public int chatBlock;
    public int attendanceDay;
    public DateTimeOffset lastAttendanceDate;

    /// <summary>The attendance for which this device has turned its day.</summary>
    public DateTimeOffset lastAttendanceClientDate;
    public DateTimeOffset lastVillageRewardDate;
    public Dictionary<string, double[][]> eachCharacterStat;

    /// <summary>By equipment stat, calculation and attribute.</summary>
    public double[][][] characterStat;
}
