/*
 * Draws the extras of a swept battle and pays out those of swept and played ones. DrawSweepExtras
 * fills the shared reward records, the two gold sums and the box list, and GrantExtras then reads
 * the same fields, so drawing has to come first. Gold is kept as basic and bonus, split at the
 * point where the mode counts as cleared.
 */
namespace Orvantis.Game;

// What comes on top of a mode's own currency: gold, gems, coins, boxes.
public partial class LevelManager
{
    /// <summary>
    /// Counted in portions of a hundred coins, not in single coins.
    /// </summary>
    const int MostPatternCoins = 100;

    /// <summary>A swept run finds what a played one would.</summary>
    void DrawSweepExtras(string mode, int sweeps)
    {
        var user = User.instance;
        var number = user.GetBattleBestNum(mode);
        var level = GetBattleMonsterLevel(currentChapterData!, number);
        (battleBasicGoldReward, battleBonusGoldReward) = (0, 0);
        // Without a best run there is no kill count to reckon from, and both sums stay at zero.
        if (user.GetBattleBestInfo(mode) is { } best)
            SweepGold(mode, sweeps, number, level, best.killNum);

        // A boss pays double, so three sweeps bring six boxes and twice the rolls for gems and
        // coins.
        var twice = mode == "Boss" ? 2 : 1;
        (battleDiaReward.amount, battleEventCoinReward.amount) = DrawGemsAndCoins(sweeps * GameConst.BattleMinClearKillCount * twice);
        battleTreasureBoxIds.Clear();
        for (var i = 0; i < sweeps * twice; i++)
            battleTreasureBoxIds.Add(DrawTreasureBox(level).uniqueId);
        battleTreasureBoxIds.Sort(static (one, other) => EquipmentCsvData.dict[other].idx.CompareTo(EquipmentCsvData.dict[one].idx)); // the best first
        // Limited by what is left of the allowance. With 98 counted and 5 sweeps, 2 portions
        // remain and the amount is 200; past the limit it is held at zero.
        battlePatternCoinReward.amount = Math.Max(0, Math.Min(MostPatternCoins - user.GetQuestCount("patternCoin"), sweeps)) * 100;
        AddBoxItem(BattleMode.Find(mode)?.DayCounter, "DroneKit");
    }

    void SweepGold(string mode, int sweeps, int number, int level, int kills)
    {
        double GoldOf(int wave)
        {
            var monster = CharacterCsvData.dict[GetMonsterTemplateName(number, wave, 0)];
            return User.instance.GetMonsterRewardGold(level, monster.life) * GetHotTimeRewardMultiply("Gold");
        }

        if (mode == "Defense")
        {
            // For a defence the kill number stands for waves. Each wave is priced by its own
            // monster and size, and those below the minimum clear wave are basic.
            for (var wave = 0; wave < Math.Min(GameConst.BattleDefenseMaxWave, kills); wave++)
                Earn(sweeps * GetDefenseWaveMonsterCount(wave) * GoldOf(wave), wave < GameConst.BattleDefenseMinClearWave);
            return;
        }
        // The remainder starts the count anew with each sweep. With 30 kills and 2 sweeps, kill 30
        // counts as 0 and is basic again. With zero kills the loop never runs, so nothing is
        // divided by zero.
        for (var kill = 0; kill < kills * sweeps; kill++)
            Earn(GoldOf(kills - 1), kill % kills < GameConst.BattleMinClearKillCount);

        void Earn(double gold, bool isBasic)
        {
            if (isBasic)
                battleBasicGoldReward += gold;
            else
                battleBonusGoldReward += gold;
        }
    }

    void GrantExtras(string mode, bool isSweep, int runs)
    {
        var user = User.instance;
        foreach (var extra in new[] { battleEventCoinReward, battleDiaReward, battlePatternCoinReward })
        {
            if (extra.amount < 1)
                continue;

            // The battle's own records are emptied with the next map, while the result still shows them.
            var paid = new QELReward(extra);
            Grant(paid);
            // The inverse of the drawing: an amount of 200 adds 2 counts.
            if (extra == battlePatternCoinReward)
                user.AddQuestCount("patternCoin", extra.amount / 100);
        }

        // Both sums are paid as one, and a total of zero leaves the purse and the panel untouched.
        if (battleBasicGoldReward + battleBonusGoldReward is > 0 and var gold)
        {
            user.Gain(nameof(UserInfo.gold), gold);
            rewardedGold += gold;
            CombatRewardPanel.instance?.SetGold(rewardedGold);
        }

        foreach (var box in battleTreasureBoxIds)
        {
            if (box == "treasureBox_57")
                user.AddQuestCount(box, 1);
            // The kit is counted when it is handed out, under the day counter of its mode. A mode
            // without a counter skips this.
            if (box == "DroneKit" && BattleMode.Find(mode)?.DayCounter is { } counter)
                user.AddQuestCount(counter, 1);
            Grant(new(QELReward.Type.equipment, 1, box));
            // Boxes of epic rank or better are also noted by name. The count is read after Grant,
            // and a played battle passes 0 for the runs.
            if (EquipmentCsvData.dict[box] is { rank: >= Rank.epic } good)
                Note(GetKoStr(mode)!, good.name, user.GetEquipmentInfo(good)?.count ?? 0, 1, isSweep ? runs : 0, null);
        }

        void Grant(QELReward reward)
        {
            // A sweep is booked with battle number 0, a played run with its current one.
            user.GetReward(reward, "전투", GetKoStr(mode), isSweep ? "소탕" : "클리어", null, isSweep ? 0 : currentBattleNum, runs);
            battleRewards.Add(reward);
            battleBasicRewards.Add(reward);
            CombatRewardPanel.instance?.AddRewards(reward);
        }
    }
}
