namespace Orvantis.Game;

public static class GameConst
{
    public static bool cheatUseTestChar;
    public static float CheckEventAndNoticeTime = 20, MinOffLineRewardTime = 60, LiberationMaxTime = 21600, LiberationBaseTime = 90, LiberationMultiplyTime = 2;
    public static int GuildBattleMaxTicket = 2, GuildDefenseMaxTicket = 1, MissionLevelUpExp = 100, GuildDailyQuestReward = 20, EquipmentUpgradeCount = 5, EquipmentCombineCount = 5;
    public static int BaseGuildBuffActiveCount = 60000, GuildBaseHumanNum = 30;
    public static string[] GuildRankStrs = ["길드 마스터", "부길드 마스터", "일반 길드원"];
    public static double SatellitePriceUpgradeRate = 0.5;
    public static string BattlePassQuestId = "battle_pass", BattlePassShopItemId = "mission_pass", ShopMembershipId = "membership";
    public static string[] MissionPassFrees = ["missionPassFree", "missionPass2Free"], MissionPassCashs = ["missionPassCash", "missionPass2Cash"];
    public static int[] SkillUpgradePrices = [40, 35, 25, 3, 2, 1], SkillUpgradePriceIncreaseLevels = [500, 440, 315, 110, 55, 32];
}
