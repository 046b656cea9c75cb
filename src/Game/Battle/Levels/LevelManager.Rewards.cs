/*
 * Holds the rewards of a battle and the formulas for their size. GetBattleOneReward gives the
 * worth of a kill or wave, and GetBattleRewardAmount multiplies it by what was achieved or turns
 * boss damage into pay; PayMain uses both. The fields are filled during the battle and at its end,
 * and have to be reset before the next one.
 */
namespace Orvantis.Game;

// What a battle mode pays.
public partial class LevelManager
{
    /// <summary>Of the last battle, in the order of payment; the next one refills them.</summary>
    public readonly List<QELReward> battleRewards = [], battleBasicRewards = [], battleBonusRewards = [];
    /// <summary>
    /// These objects are kept for good and only their amounts change, so whoever holds one sees the
    /// current value.
    /// </summary>
    public readonly QELReward battleEventCoinReward = new(QELReward.Type.moonTicket, 0), battleDiaReward = new(QELReward.Type.dia, 0),
        battlePatternCoinReward = new(QELReward.Type.patternCoin, 0);
    public readonly List<string> battleTreasureBoxIds = [];

    /// <summary>Gold up to the clear, and after it.</summary>
    public double battleBasicGoldReward, battleBonusGoldReward;

    /// <summary>Gold that has not been shown yet.</summary>
    public readonly List<double> battleGoldRewardList = [];

    /// <summary>Damage dealt to the boss.</summary>
    public double bossTotalDamage;

    /// <summary>
    /// Leaves out the three reward lists, which GetBattleRewards empties itself, and
    /// bossTotalDamage.
    /// </summary>
    void ResetBattleRewards()
    {
        (battleBasicGoldReward, battleBonusGoldReward) = (0, 0);
        battleGoldRewardList.Clear();
        battleTreasureBoxIds.Clear();
        battleEventCoinReward.amount = battleDiaReward.amount = battlePatternCoinReward.amount = 0;
    }

    /// <summary>
    /// Battle 1 pays 255 and battle 5 pays 295, before hot time multiplies it.
    /// </summary>
    public int GetGuildDefenseReward(int battleNum) => HotTimeOfMode * (battleNum * 10 + 245);

    static int HotTimeOf(string? uniqueId) => uniqueId is null ? 1 : GetHotTimeRewardMultiply(uniqueId);
    int HotTimeOfMode => HotTimeOf(currentChapterData?.uniqueId);

    /// <summary>For one kill, or for one wave.</summary>
    public int GetBattleOneReward(int battleNum) => currentChapterData?.uniqueId switch
    {
        "Arcade" or "Vr" or "Dungeon" => WorthOfKill(battleNum),
        "Defense" => 10 * WorthOfKill(battleNum),
        "GuildDefense" => GetGuildDefenseReward(battleNum),
        _ => 0,
    };

    /// <summary>
    /// Needs a current chapter whose mode has BattleMode rules; GetBattleOneReward makes sure of it
    /// by asking for three or four known modes.
    /// </summary>
    int WorthOfKill(int battleNum) => HotTimeOfMode * User.instance.GetBattleMonsterReward(battleNum, BattleMode.Find(currentChapterData!.uniqueId)!.DropUp);

    /// <summary>
    /// Nothing is paid before the clear. Damage of 1024 is worth 5 * 10 - 6.61, cut to 43, and a
    /// bossDropUp of 20 makes it 1.2 * 43 = 51.6, cut to 51. Small damage is still worth 10.
    /// </summary>
    public int GetBattleRewardAmount(int battleNum)
    {
        if (!IsClearBattle())
            return 0;

        return currentChapterData?.uniqueId switch
        {
            "Arcade" or "Vr" or "Dungeon" => killedBattleMonsterCount * GetBattleOneReward(battleNum),
            "Defense" => defenseInfo.waveIdx * GetBattleOneReward(battleNum),
            "Guild" => WorthOfDamage() * HotTimeOfMode,
            "Boss" => (int)((1 + (curPlayer?.attributeContainer?.GetStatValue(AttributeType.bossDropUp) ?? 0) * 0.01) * WorthOfDamage() * HotTimeOfMode),
            "GuildDefense" => GetGuildDefenseReward(battleNum),
            _ => 0,
        };
    }

    /// <summary>Twice the damage is worth five more.</summary>
    int WorthOfDamage() => bossTotalDamage <= 0 ? 0 : Math.Max(10, (int)(5 * Math.Log2(bossTotalDamage) - 6.60964047));

    public void AddBossDamage(double damage)
    {
        // A total of 0 marks the first hit, which brings the clear rewards, so the test must come
        // before the damage is added.
        if (bossTotalDamage == 0)
        {
            BattleClearReward(false);
            if (currentChapterData is { chapter: Modes.Boss })
                BattleClearReward(true);
        }
        bossTotalDamage += damage;
        // After the sum, so that the clear state is judged with this hit included.
        RefreshClearState();
    }

    /// <summary>Once a day each mode gives one.</summary>
    public void AddBoxItem(string? checkQuestId, string uniqueId)
    {
        if (checkQuestId is not null && User.instance.GetQuestCount(checkQuestId) < 1)
            battleTreasureBoxIds.Add(uniqueId);
    }
}
