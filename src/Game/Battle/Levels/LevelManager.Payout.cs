/*
 * Turns a won battle or a number of sweeps into currency, spent tickets, log notes and the result
 * popup. GetBattleRewards leads: it refuses lost battles and satellite sweeps, empties the shared
 * reward lists, then lets PayMain fill them and SpendTicket take the price, or calls
 * RaiseSatellite for a mode without BattleMode rules. Extras and the popup follow. The returned
 * reward is what CalcBattleResult records; null means there is nothing to record.
 */
using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

// Pays a battle that was won, or the best run of a mode as often as the player sweeps it.
public partial class LevelManager
{
    /// <param name="completeNowCount">0 for a battle that was played, else the number of swept runs.</param>
    public QELReward? GetBattleRewards(int completeNowCount)
    {
        var mode = currentChapterData!.uniqueId;
        var isSweep = completeNowCount != 0;
        if (!isSweep && !IsClearBattle())
        {
            PopupBattleResult.instance?.SetResult(mode, 0, (int)elapsedChapterTime, Beaten(), 0, 0, null, null, "", 0);
            return null;
        }
        if (isSweep && mode == "Satellite")
            return null;

        // Emptied after the early exits, so a lost battle leaves the lists of the previous one in
        // place; it has to happen before PayMain adds to them.
        foreach (var list in new[] { battleRewards, battleBasicRewards, battleBonusRewards })
            list.Clear();
        var runs = isSweep ? completeNowCount : 1;
        QELReward? main = null;
        if (BattleMode.Find(mode) is { } rules)
        {
            main = PayMain(mode, rules, completeNowCount);
            SpendTicket(mode, rules, runs, isSweep);
        }
        else
            RaiseSatellite();
        if (isSweep)
            DrawSweepExtras(mode, completeNowCount);
        GrantExtras(mode, isSweep, runs);
        // Comes after the payments because the popup is handed the lists they filled.
        ShowResult(mode, completeNowCount);
        return main;
    }

    QELReward PayMain(string mode, BattleMode rules, int sweeps)
    {
        var (user, currency) = (User.instance, rules.Pays);
        var best = user.GetBattleBestInfo(mode);
        // The guild's best is cut to a whole number before it is multiplied, so no fraction grows
        // with the sweeps.
        var ofSweep = mode == "Guild" ? (int)user.GetBattleBestReward(mode) : user.GetBattleBestReward(mode);
        var total = sweeps == 0 ? GetBattleRewardAmount(currentBattleNum) : sweeps * ofSweep;
        var balance = user.Gain(currency.ToString(), total);
        // Guild coins go into the whole-number amount, other currencies into doubleAmount.
        // KeepGuildRecord and KeepBossRecord each read the matching one, so change them together.
        var reward = currency == Type.guildCoin ? new QELReward(currency, (int)total) : new QELReward(currency, total);
        battleRewards.Add(reward);

        if (rules.Minimum == 0)
            battleBasicRewards.Add(reward);
        else
        {
            var done = sweeps > 0 ? best?.killNum ?? 0 : mode == "Defense" ? defenseInfo.waveIdx : killedBattleMonsterCount;
            // One kill or wave, over all sweeps together. With a best of 60 kills for 600, 3
            // sweeps and a Minimum of 50, each is 3 * 10 = 30: 1500 goes to the basic list and 10
            // * 30 = 300 to the bonus list, together the 1800 paid. These entries only split the
            // total for display; Gain has already paid it.
            var each = sweeps > 0 ? sweeps * (best is { killNum: > 0 } ? best.bestReward / best.killNum : 0) : GetBattleOneReward(currentBattleNum);
            battleBasicRewards.Add(new(currency, each * rules.Minimum));
            if (done > rules.Minimum)
                battleBonusRewards.Add(new(currency, each * (done - rules.Minimum)));
        }
        Note(mode == "GuildDefense" ? "길드방어전" : rules.Name, rules.Log.Currency, balance, total, sweeps, ResultText(mode, sweeps));
        return reward;
    }

    string? ResultText(string mode, int sweeps)
    {
        var record = User.instance.userInfo;
        return mode switch
        {
            "Boss" => NumberHelper.GetNumString(sweeps > 0 ? record.bossBestDamage * sweeps : bossTotalDamage),
            "Guild" => NumberHelper.GetNumString(sweeps > 0 ? record.guildBestDamage * sweeps : bossTotalDamage),
            _ => sweeps > 0 ? null : killedBattleMonsterCount.ToString(),
        };
    }

    void Note(string mode, string? resource, double balance, double change, int sweeps, string? result, string? detail = null, int? level = null) =>
        User.Note("전투", mode, sweeps > 0 ? "소탕" : "클리어", detail, resource, balance, change,
            level ?? (sweeps > 0 ? 0 : currentBattleNum), Math.Max(1, sweeps), result: result);

    void SpendTicket(string mode, BattleMode rules, int runs, bool isSweep)
    {
        var left = rules.Tickets - runs;
        User.instance.SetUserInfoInt(rules.Ticket, left);
        // Passes 0 for a played battle although runs is 1, because Note and ResultText tell a
        // sweep by a count above 0.
        Note(rules.Name, rules.Log.Ticket, left, -runs, isSweep ? runs : 0, ResultText(mode, isSweep ? runs : 0));
        if (mode == "GuildDefense")
            BattleClearReward(false);
    }

    void RaiseSatellite()
    {
        var (user, number) = (User.instance, currentBattleNum);
        // Read before AddSatellite, so the keys taken below are the price of the challenge just
        // won and not of the next one.
        var price = user.GetSatelliteChallengePrice(number);
        user.AddSatellite(number - 1, 1);
        Note("공격위성", null, 0, 0, 0, null, SatelliteCsvData.list[number - 1].name, user.userInfo.satellites[number - 1]);
        var keys = user.GetEquipmentInfo(EquipmentCsvData.Type.material, GameConst.SatelliteKeyIdx)?.count ?? 0;
        user.PickEquipment(EquipmentCsvData.Type.material, GameConst.SatelliteKeyIdx, -price, "장비", "위성 보안카드", keys, -price);
    }

    void ShowResult(string mode, int sweeps)
    {
        var record = User.instance.userInfo;
        // A sweep has no time or kills of its own: it shows 0 seconds, the number of runs in place
        // of kills, and the best damage times the runs.
        var (seconds, kills, damage) = sweeps > 0
            ? (0, sweeps, sweeps * (mode == "Guild" ? record.guildBestDamage : record.bossBestDamage))
            : ((int)elapsedChapterTime, Beaten(), bossTotalDamage);
        PopupBattleResult.instance?.SetResult(mode, 1, seconds, kills,
            battleBasicGoldReward, battleBonusGoldReward, battleBasicRewards, battleBonusRewards, "", damage);
    }

    /// <summary>Monsters or waves; of a satellite its number.</summary>
    int Beaten() => currentChapterData!.chapter switch
    {
        Modes.Defense or Modes.GuildDefense => defenseInfo.waveIdx,
        Modes.Satellite => currentBattleNum,
        _ => killedBattleMonsterCount,
    };
}
