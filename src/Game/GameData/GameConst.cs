namespace Orvantis.Game;

/// <summary>The numbers that the rules of the game stand on. Times are seconds of real time.</summary>
public static partial class GameConst
{
    // Battle modes and waves.
    public const int MaxBattleDayLimit = 50, RaidBaseLevel = 132;
    public const float BattleArcadeTime = 30, BattleVrTime = 30, BattleDungeonTime = 60, BattleBossTime = 120, BattleGuildTime = 180;
    public const int BattleDefenseMaxWave = 5, BattleDefenseMinClearWave = 3, GuildDefenseMinClearWave = 0, DefenseLife = 10;
    public const int SatelliteClearBossKillCount = 1;

    /// <summary>A timed run pays from this many kills on.</summary>
    public const int BattleMinClearKillCount = 10;
    public const int GuildBattleMaxTicket = 2, GuildDefenseMaxTicket = 1;
    public const float RefillBattleTicketTime = 1800;

    /// <summary>How long a spawned monster waits before it begins to gain levels.</summary>
    public const float BossLevelUpStartTime = 15;

    /// <summary>Way of the side-view stage between two waves.</summary>
    public const float StageWaveTerm = 11;
    public const float MinOffLineRewardTime = 60;

    // Drops; the numbers of materials are their places among the materials.
    public const float NanoDropRate = 0.2f, SkillDropRate = 0.0003f;
    public const int JournalIdx = 54, SatelliteKeyIdx = 55, NanoAIdx = 76;
    public const double FragmentMultiply = 1.6;
    public const int ClearDiaRewardInsteadSkill = 100;

    // Summons: three buttons each.
    public const int MaxCeilingCount = 3000, SummonMaxLevel = 10;
    public static readonly int[] SummonEquipmentPrices = [10, 100, 300], SummonAmplifierPrices = [20, 200, 600], SummonSkillPrices = [20, 200, 600];
    public static readonly int[] SummonExps = [1, 10, 30], SummonRewardMileages1 = [0, 5, 15], SummonRewardMileages2 = [0, 10, 30];

    /// <summary>What each summon level gives: an item's grade, or gems for skills.</summary>
    public static readonly int[] SummonRewardIdxs = [12, 13, 15, 17, 19, 21, 23, 25, 27, 27];
    public static readonly int[] SummonSkillDiaRewards = [100, 150, 200, 250, 300, 350, 400, 450, 500, 500];

    // Quests, passes, attendance and shop.
    public const int MissionLevelUpExp = 100, BattlePassItemOpenPrice = 200, StarterAttendanceOpenPrice = 200, PVPChangeListFee = 10;
    public const string BattlePassQuestId = "battle_pass", BattlePassShopItemId = "mission_pass", ShopMembershipId = "membership";
    public static readonly string[] MissionCoins = ["missionCoin", "missionCoin2"];
    public static readonly string[] MissionPassFrees = ["missionPassFree", "missionPass2Free"], MissionPassCashs = ["missionPassCash", "missionPass2Cash"];

    public const float CheckEventAndNoticeTime = 20, RouletteAdTime = 7200, DiceAdTime = 28800;

    // World and chat.
    public static readonly Vector2 HumanOffSetBoxVillage = new(5, 1.2f);
    public const float HumanOffSetRadius = 0.66f;
    public static readonly Vector3 DroneOffSet = new(-0.8f, 0.55f, 0);
    public const int InGameNormalLayerMask = 256, InGameDeadLayerMask = 512;
    public const int MaxChatBlockNum = 30;
    public const string GuildChatColor = "#ACFFA0", GuildChatColorSpeechBubble = "#3D8033";

    // For developers; the save sends nothing while a test character plays.
    public static CheatInvincibleMode cheatInvincibleMode;
    public static bool cheatUseTestChar;
}

public enum CheatInvincibleMode { None, Both, EnemyAttackZero, OurForceAttackHigh, EnemyAttackHigh, OurForceAttackZero }
