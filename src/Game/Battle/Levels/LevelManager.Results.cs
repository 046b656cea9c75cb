/*
 * Closes a battle: CalcBattleResult has it paid by GetBattleRewards, then writes the records of
 * its mode and saves to the server. Boss and guild keep damage sums and bests in the user info;
 * the other modes keep a list of runs, one for each battle number, and the highest number reached.
 * All of it reads the counters of the battle just fought, so it must run before they are reset.
 */
namespace Orvantis.Game;

// The end of a battle mode: pay, then keep what was a record.
public partial class LevelManager
{
    public void CalcBattleResult()
    {
        StopShineMapInfo();
        // A lost battle and a raised satellite both give null here, so they leave no record and
        // skip the save below.
        if (currentChapterData is not { } mode || GetBattleRewards(0) is not { } reward)
            return;

        switch (mode.chapter)
        {
            case Modes.Boss:
                KeepBossRecord(reward);
                break;
            case Modes.Guild:
                KeepGuildRecord(reward);
                break;
            default:
                KeepModeRecord(mode.uniqueId, reward);
                break;
        }
        GameSaveDataManager.instance?.SaveToServerNow();
    }

    void KeepBossRecord(QELReward reward)
    {
        var (user, record) = (User.instance, User.instance.userInfo);
        user.SetUserInfoDouble("bossTodayDamage", record.bossTodayDamage + bossTotalDamage);
        if (bossTotalDamage > record.bossBestDamage)
            user.SetUserInfoDouble("bossBestDamage", bossTotalDamage);
        // Compared apart from the damage, because hot time and the bossDropUp stat can make the
        // same damage pay more.
        if (reward.doubleAmount > record.bossBestReward)
            user.SetUserInfoInt("bossBestReward", (int)reward.doubleAmount);
        Count(QuestCsvData.Mission.enterBoss);
    }

    void KeepGuildRecord(QELReward reward)
    {
        var (user, record) = (User.instance, User.instance.userInfo);
        user.SetUserInfoDouble("guildWeekDamage", record.guildWeekDamage + bossTotalDamage);
        if (bossTotalDamage > record.guildBestDamage)
            user.SetUserInfoDouble("guildBestDamage", bossTotalDamage);
        // Reads amount and not doubleAmount, because PayMain builds guild coins with a whole
        // number.
        if (reward.amount > record.guildBestReward)
            user.SetUserInfoInt("guildBestReward", reward.amount);
        Count(QuestCsvData.Mission.clearGuildBattle);
        // A failed request is only traced: the records above stay, and nothing here sends it
        // again.
        if (user.guildInfo is not null)
            HttpNetworkManager.instance.ReqInfo("/addGuildDamage", new() { ["guildIdx"] = record.guildIdx, ["damage"] = bossTotalDamage })?
                .Catch(error => zv.traceError($"{"길드 피해 정산 실패.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: {error}"));
    }

    void Count(QuestCsvData.Mission mission)
    {
        User.instance.AddQuestCount(mission, currentBattleNum, 1);
        User.instance.AddQuestCount(QuestCsvData.Mission.clearBattle, currentBattleNum, 1);
    }

    void KeepModeRecord(string mode, QELReward reward)
    {
        if (BattleMode.Find(mode) is not { } rules)
            return;

        // Counts for a mode without a run list, which moves on only when the last wave is reached.
        // A mode with a list moves on with each paid battle.
        var isDone = defenseInfo.waveIdx >= GameConst.BattleDefenseMaxWave;
        var runs = User.instance.BattleInfosOf(mode);
        if (runs is not null && KeepRun(runs, new(IsDefense ? defenseInfo.waveIdx : killedBattleMonsterCount, reward.doubleAmount)))
            GameSaveDataManager.instance?.SetString($"my{mode}s", FJson.Serialize(runs));
        if (runs is not null || isDone)
            ReachNumber(mode, rules.Num);
        Count(rules.Mission);
        if (mode == "Defense" && battleStartType == PopupBattleStart.Type.Challenge && isDone)
            SendDefenseRecord();
    }

    /// <summary>The better half of each run stays; answers whether anything changed.</summary>
    bool KeepRun(List<BattleInfo> runs, BattleInfo run)
    {
        // Battle 1 sits at index 0. A number beyond the list is appended at its end, so index and
        // number agree as long as battles are first won in order.
        var place = currentBattleNum - 1;
        if (place >= runs.Count)
        {
            runs.Add(run);
            return true;
        }

        var old = runs[place];
        if (old.killNum >= run.killNum && old.bestReward >= run.bestReward)
            return false;
        // Kills and reward may come from different runs: 40 kills for 300 and then 35 for 320 are
        // kept as 40 and 320.
        runs[place] = new(Math.Max(old.killNum, run.killNum), Math.Max(old.bestReward, run.bestReward));
        return true;
    }

    /// <summary>The lobby offers the next one.</summary>
    void ReachNumber(string mode, string field)
    {
        // The number only rises, so replaying battle 3 after reaching 7 changes neither the record
        // nor the preselected battle.
        if (RecordFields.Ints[field](User.instance.userInfo) >= currentBattleNum)
            return;

        User.instance.SetUserInfoInt(field, currentBattleNum);
        Preferences.Set($"current{mode}Num", currentBattleNum + 1);
    }

    /// <summary>Others will meet this hero as he fought today.</summary>
    void SendDefenseRecord()
    {
        // Twelve bytes for a position, three floats of four bytes: the second part of position 2
        // starts at 2 * 12 + 4 = 28. Whoever reads moveInfo depends on this layout.
        var track = new byte[defensePlayerPos.Count * 12];
        for (var i = 0; i < defensePlayerPos.Count; i++)
            for (var part = 0; part < 3; part++)
                BitConverter.TryWriteBytes(track.AsSpan(i * 12 + part * 4), defensePlayerPos[i][part]);
        HttpNetworkManager.instance.ReqInfo("/saveDefenseInfo", new()
        {
            ["defenseNum"] = currentBattleNum,
            ["recordTime"] = elapsedChapterTime,
            ["userInfo"] = FJson.Serialize(BattleUserInfo.OfPlayer()),
            ["power"] = User.instance.Power,
            ["moveInfo"] = CompressionUtil.CompressBytesToBase64(track),
        })?.Catch(error => zv.traceError(error));
    }
}
