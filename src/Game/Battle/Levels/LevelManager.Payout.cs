using Type = Orvantis.Game.QELReward.Type;

namespace Orvantis.Game;

// Pays a battle that was won, or the best run of a mode as often as the player sweeps it.
public partial class LevelManager
{
    /// <param name="Log">How the server's log calls the mode, its currency and its key.</param>
    sealed record ModePay(int Minimum, (string Mode, string Currency, string Ticket) Log);

    static readonly Dictionary<string, ModePay> payOfModes = new()
    {
        ["Arcade"] = new(GameConst.BattleMinClearKillCount, ("지하 상가", "컴퓨터 부품", "지하 상가 열쇠")),
        ["Vr"] = new(GameConst.BattleMinClearKillCount, ("가상 공간", "해탈석", "가상 공간 열쇠")),
        ["Dungeon"] = new(GameConst.BattleMinClearKillCount, ("던전", "양자 에너지", "던전 열쇠")),
        ["Defense"] = new(GameConst.BattleDefenseMinClearWave, ("방어전", "어빌리티 티켓", "방어전 열쇠")),
        ["Boss"] = new(0, ("월드 보스", "암흑물질", "월드 보스 열쇠")),
        ["Guild"] = new(0, ("길드 전투", "길드코인", "길드 전투 입장권")),
        ["GuildDefense"] = new(0, ("길드방어전", "길드 코인", "길드 방어전 입장권")),
    };

    /// <param name="completeNowCount">0 for a battle that was played, else the number of swept runs.</param>
    public QELReward? GetBattleRewards(int completeNowCount)
    {
        var mode = currentChapterData!.uniqueId;
        var isSweep = completeNowCount != 0;
        if (!isSweep && !IsClearBattle())
        {
            PopupBattleResult.instance?.SetResult(mode, 0, (int)elapsedChapterTime, 0, 0, 0, null, null, "", 0);
            return null;
        }
        if (isSweep && mode == "Satellite")
            return null;

        foreach (var list in new[] { battleRewards, battleBasicRewards, battleBonusRewards })
            list.Clear();
        var runs = isSweep ? completeNowCount : 1;
        var main = mode == "Satellite" ? null : PayMain(mode, payOfModes[mode], completeNowCount);
        if (mode == "Satellite")
            RaiseSatellite();
        else
            SpendTicket(mode, payOfModes[mode], runs, isSweep);
        if (isSweep)
            DrawSweepExtras(mode, completeNowCount);
        GrantExtras(mode, isSweep, runs);
        ShowResult(mode, completeNowCount);
        return main;
    }

    QELReward PayMain(string mode, ModePay pay, int sweeps)
    {
        var (user, currency) = (User.instance, BattleMode.Find(mode)!.Pays);
        var best = user.GetBattleBestInfo(mode);
        double total = sweeps == 0 ? GetBattleRewardAmount(currentBattleNum) : sweeps * (mode == "Guild" ? (int)user.GetBattleBestReward(mode) : user.GetBattleBestReward(mode));
        var balance = user.Gain(currency.ToString(), total);
        var reward = currency == Type.guildCoin ? new QELReward(currency, (int)total) : new QELReward(currency, total);
        battleRewards.Add(reward);

        if (pay.Minimum == 0)
            battleBasicRewards.Add(reward);
        else
        {
            var done = sweeps > 0 ? best?.killNum ?? 0 : mode == "Defense" ? defenseInfo.waveIdx : killedBattleMonsterCount;
            var each = sweeps > 0 ? sweeps * (best is { killNum: > 0 } ? best.bestReward / best.killNum : 0) : GetBattleOneReward(currentBattleNum);
            battleBasicRewards.Add(new(currency, each * pay.Minimum));
            if (done > pay.Minimum)
                battleBonusRewards.Add(new(currency, each * (done - pay.Minimum)));
        }
        Note(pay.Log.Mode, pay.Log.Currency, balance, total, sweeps, ResultText(mode, sweeps));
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

    void SpendTicket(string mode, ModePay pay, int runs, bool isSweep)
    {
        var rules = BattleMode.Find(mode)!;
        var left = rules.Tickets - runs;
        User.instance.SetUserInfoInt(rules.Ticket, left);
        Note(mode == "GuildDefense" ? "길드 방어전" : pay.Log.Mode, pay.Log.Ticket, left, -runs, isSweep ? runs : 0, ResultText(mode, isSweep ? runs : 0));
        if (mode == "GuildDefense")
            BattleClearReward(false);
    }

    void RaiseSatellite()
    {
        var (user, number) = (User.instance, currentBattleNum);
        var price = user.GetSatelliteChallengePrice(number);
        user.AddSatellite(number - 1, 1);
        Note("공격위성", null, 0, 0, 0, null, SatelliteCsvData.list[number - 1].name, user.userInfo.satellites[number - 1]);
        var keys = user.GetEquipmentInfo(EquipmentCsvData.Type.material, GameConst.SatelliteKeyIdx)?.count ?? 0;
        user.PickEquipment(EquipmentCsvData.Type.material, GameConst.SatelliteKeyIdx, -price, "장비", "위성 보안카드", keys, -price);
    }

    void ShowResult(string mode, int sweeps)
    {
        var record = User.instance.userInfo;
        var (seconds, kills, damage) = sweeps > 0
            ? (0, sweeps, sweeps * (mode == "Guild" ? record.guildBestDamage : record.bossBestDamage))
            : ((int)elapsedChapterTime, currentChapterData!.chapter switch { Modes.Defense or Modes.GuildDefense => defenseInfo.waveIdx, Modes.Satellite => currentBattleNum, _ => killedBattleMonsterCount }, bossTotalDamage);
        PopupBattleResult.instance?.SetResult(mode, 1, seconds, kills, battleBasicGoldReward, battleBonusGoldReward, battleBasicRewards, battleBonusRewards, "", damage);
    }
}
