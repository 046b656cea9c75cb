/*
 * Holds the prices, limits and chances by which skills, the hero, monsters and equipment grow. The
 * arrays are read by position, so a new or moved entry shifts the meaning of those behind it. The
 * first use of a static array runs the static constructor and with it ConstInit, whereas constants
 * are compiled into their users and start nothing. The order of field initialisers across the
 * files of a partial class isn't fixed, so an array here must not be built from one in another
 * file.
 */
namespace Orvantis.Game;

public static partial class GameConst
{
    // Skills, by rank. The price steps up once in so many levels.
    public static readonly double[] SkillGradeBasePoints = [1, 1.3, 2.32, 8.12, 21.84, 43.6], SkillGradeUpgradePoints = [1, 1, 1, 1, 1, 1];
    public const int SkillUpgradeMaxLevel = 10000, SkillUpgradeCount = 1;
    public static readonly int[] SkillUpgradePrices = [40, 35, 25, 3, 2, 1], SkillUpgradePriceIncreaseLevels = [500, 440, 315, 110, 55, 32];

    // The hero.
    public const int CharacterMaxEquipmentSlot = 5;
    public const double LevelIncreaseRate = 1.25, ShopPriceRate = 1.6438, EquipmentIncreaseRate = 1.2, EquipmentPriceRate = 1.6224;
    public const double BaseCriticalValue = 1.5, BaseSplashRadius = 3, BaseSplashDamageRate = 0.25;

    // Special abilities.
    public const double SpecialLevelIncrease = 1.01, CharacterSpecialUpgradePrice = 10, CharacterSpecialUpgradeIncrease = 1.5;
    public const int CharacterSpecialResetPrice = 1000, CharacterSpecialTotalMaxLevel = 2000;

    // Liberation takes longer with each level.
    public const float LiberationMaxTime = 21600, LiberationBaseTime = 90, LiberationMultiplyTime = 2;
    public const double Liberation12PriceRate = 0.5, Liberation24PriceRate = 0.1;

    // Quantum jumps: chance by step.
    public static readonly float[] QuanumJumpRates = [1, 0.75f, 0.6f, 0.54f, 0.4914f, 0.452088f, 0.420442f, 0.395215f, 0.375454f, 0.360436f, 0.349623f];
    public const int QuanumJump2UnlockLevel = 120, QuanumPointUnlockLevel = 100;

    // Research of monsters.
    public static readonly int[] MonsterUpgradePrices = [10, 20, 50, 100, 200, 300, 500, 750];
    public const int MonsterUpgradeMaxLevel = 200;

    // Rolled lines: prices by their count, factors by how many are locked, chances by rank.
    public static readonly int[] AbilityPrices = [100, 100, 300, 600, 1200, 2400], AbilityLockedPriceMod = [1, 2, 6, 18, 64, 128, 0];
    public static readonly int[] PatternPrices = [100, 100, 200, 400, 600, 1000], PatternLockedPriceMod = [1, 2, 4, 6, 8, 10, 0];
    /// <summary>
    /// Fractions of 1, so 0.05f is 5 percent, while the rates of EquipmentRateCsvData are written
    /// in percent.
    /// </summary>
    public static readonly float[] AbilityRankUpRates = [1, 0.05f, 0.02f, 0.005f, 0.0001f], PatternDiaRankUpRates = [1, 0.1f, 0.04f, 0.01f, 0.0004f];

    // Equipment.
    public const int EquipmentUpgradeCount = 5, EquipmentCombineCount = 5, DroneUpgradeMaxLevel = 100, AmplifierUpgradeMaxLevel = 100;
    public const double SatellitePriceUpgradeRate = 0.5;

    /// <summary>Names of the 32 grades.</summary>
    public static readonly string[] SubRankStrs =
    [
        "D", "DD", "DDD", "DDD+", "C", "CC", "CCC", "CCC+", "B", "BB", "BBB", "BBB+", "A", "AA", "AAA", "AAA+",
        "S", "SS", "SSS", "SSS+", "R", "RR", "RRR", "RRR+", "U", "UU", "UUU", "UUU+", "L", "LL", "LLL", "LLL+",
    ];

    /// <summary>
    /// Runs beside SubRankStrs and must keep its length, 8 + 8 + 4 * 4 = 32. Place 12, "A", is
    /// uncommon, and place 16, "S", is rare.
    /// </summary>
    public static readonly Rank[] SubRankRanks =
    [
        .. Enumerable.Repeat(Rank.common, 8), .. Enumerable.Repeat(Rank.uncommon, 8), .. Enumerable.Repeat(Rank.rare, 4),
        .. Enumerable.Repeat(Rank.epic, 4), .. Enumerable.Repeat(Rank.legend, 4), .. Enumerable.Repeat(Rank.mythic, 4),
    ];
}
