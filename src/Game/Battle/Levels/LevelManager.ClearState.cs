/*
 * Decides whether a map is cleared, writes that state on the battle screen and draws what clearing
 * brings. RefreshClearState picks the battle or the field view, and each sets the labels and
 * returns the answer. BattleClearReward fills the shared battle reward records and the list of box
 * ids, which GrantExtras pays out later. The drawing helpers for boxes, gems and coins also serve
 * swept runs.
 */
namespace Orvantis.Game;

// When a map is cleared, and what the moment of clearing brings.
public partial class LevelManager
{
    /// <summary>
    /// Each mode has its own measure: kills, waves, or for a boss any damage at all. With no
    /// chapter loaded the last case applies and kills are counted.
    /// </summary>
    public bool IsClearBattle() => currentChapterData?.chapter switch
    {
        Modes.Satellite => killedBattleMonsterCount >= GameConst.SatelliteClearBossKillCount,
        Modes.Defense => defenseInfo.waveIdx >= GameConst.BattleDefenseMinClearWave,
        Modes.GuildDefense => defenseInfo.waveIdx >= GameConst.GuildDefenseMinClearWave,
        Modes.Boss or Modes.Guild => bossTotalDamage > 0,
        _ => killedBattleMonsterCount >= GameConst.BattleMinClearKillCount,
    };

    /// <summary>What is earned now is a bonus.</summary>
    public bool IsClearBattleNext() => currentChapterData is { chapter: >= Modes.Defense }
        ? IsClearBattle()
        : killedBattleMonsterCount > GameConst.BattleMinClearKillCount;

    /// <summary>Answers whether the map is cleared.</summary>
    public bool RefreshClearState() => currentChapterData is { } chapter && (IsBattleMode ? ShowBattleState(chapter) : ShowFieldState(chapter));

    bool ShowBattleState(ChapterCsvData mode)
    {
        // Modes from Defense upward return false here even when IsClearBattle is true, so callers
        // that need their result must ask that method.
        var isDone = mode.chapter < Modes.Defense && IsClearBattle();
        // In the kill texts {0} is the goal and {1} the count so far, which is why the arguments
        // stand in the reverse order of what is read.
        Show(hud.textTarget, mode.chapter switch
        {
            Modes.Boss or Modes.Guild => string.Format("누적 피해량: {0}".LC(), NumberHelper.GetNumString(bossTotalDamage)),
            Modes.Defense or Modes.GuildDefense => string.Format(
                "{0}웨이브 동안 몬스터의 침입 저지\n남은 방어막 수: {1}".LC(), GameConst.BattleDefenseMaxWave, defenseInfo.remainLife),
            Modes.Satellite => string.Format("클리어 조건: 군단 기계 처치 ({1}/{0})".LC(), GameConst.SatelliteClearBossKillCount, killedBattleMonsterCount),
            _ when isDone => string.Format("클리어! 총 {0}마리 처치".LC(), killedBattleMonsterCount),
            _ => string.Format("클리어 조건: {0}마리 처치 ({1}/{0})".LC(), GameConst.BattleMinClearKillCount, killedBattleMonsterCount),
        });
        // A defence uses the clock's label for its wave, so it is written again with each refresh.
        if (IsDefense)
            Show(hud.textRemainBattleTime, WaveSign);
        Show(hud.textClear, null);
        // The shared record is changed before it is handed to the item, which would otherwise show
        // the amount of the former level.
        targetReward.amount = GetBattleRewardAmount(currentBattleNum);
        hud.itemTargetReward.Alive()?.SetReward(mode.chapter == Modes.Satellite ? null : targetReward, ""); // a satellite is no currency
        return isDone;
    }

    /// <summary>After the last wave it still names that one.</summary>
    string WaveSign => string.Format("<size=80%>웨이브 {0}/{1}</size>".LC(),
        Math.Min(defenseInfo.waveIdx + 1, GameConst.BattleDefenseMaxWave), GameConst.BattleDefenseMaxWave);

    bool ShowFieldState(ChapterCsvData chapter)
    {
        // No target means that no chapter is left to clear, so the map counts as done.
        var target = User.instance.GetTargetChapterDataWithoutPower();
        var isDone = target is null || User.instance.IsClearedChapter(chapter);
        // Kills are counted for the target chapter. On any other uncleared map the player is told
        // to clear the earlier one.
        var aim = ReferenceEquals(target, chapter)
            ? string.Format("클리어 조건: {0}마리 처치 ({1}/{0})".LC(), chapter.needClearCount, User.instance.userInfo.chapterKilledCount)
            : "이전 챕터 클리어 필요".LC();
        Show(hud.textTarget, IsVillage || isDone ? null : aim);
        if (hud.textClear.Alive() is { } label)
            label.SceneObject.Active = isDone && !IsVillage;
        // A village is never reported as cleared, also when no target is left.
        return isDone && !IsVillage;
    }

    /// <summary>Without a text it is hidden.</summary>
    static void Show(Label? label, string? text)
    {
        if (label == null)
            return;

        label.SceneObject.Active = text is not null;
        if (text is not null)
            label.Text = text;
    }

    public void BattleClearReward(bool isBossSecondReward)
    {
        // A chapter must be loaded; without one the level lookup fails.
        var mode = currentChapterData!;
        var box = DrawTreasureBox(GetBattleMonsterLevel(mode, currentBattleNum));
        if (BattleFx.IsTextShown)
            ShowGain(1, Color.White, CharacterIconSystem.GetEquipmentIcon(box.icon));
        // The box joins the list, whereas the gem and coin amounts below replace those of an
        // earlier call.
        battleTreasureBoxIds.Add(box.uniqueId);

        (battleDiaReward.amount, battleEventCoinReward.amount) = DrawGemsAndCoins(GameConst.BattleMinClearKillCount);
        if (battleEventCoinReward.amount > 0)
            ShowGain(battleEventCoinReward.amount, Color.White, TextReward.IconOf(QELReward.Type.moonTicket));
        if (battleDiaReward.amount > 0)
            ShowGain(battleDiaReward.amount, new(1, 103 / 255f, 92 / 255f), TextReward.IconOf(QELReward.Type.dia));

        if (!isBossSecondReward)
        {
            // A boss's second reward leaves out the drone kit and the pattern coins.
            AddBoxItem(BattleMode.Find(mode.uniqueId)?.DayCounter, "DroneKit");
            // At 99 counts one more hundred is still given, at 100 none. GrantExtras turns each
            // hundred into one count.
            if (User.instance.GetQuestCount("patternCoin") <= 99)
                battlePatternCoinReward.amount = 100;
        }
    }

    void ShowGain(double value, Color color, Sprite? icon)
    {
        if (curPlayer is { } hero)
            TextMeshValue.Spawn(TextMeshValue.Type.Gold, hero.SceneObject).SetAddValueForResource(value, color, icon);
    }

    static EquipmentCsvData DrawTreasureBox(int level)
    {
        // Four levels open one further box, up to 19, and the draw spans the last eight. Level 40
        // gives end 11 and bounds 3 and 11; level 0 gives 0 and 1; level 100 gives 11 and 19.
        var end = Math.Min(level / 4 + 1, 19);
        var boxes = EquipmentCsvData.typeListDict[EquipmentCsvData.Type.treasureBox];
        // The index is also held to the last box, in case the table is shorter than the bounds.
        return boxes[Math.Min(boxes.Count - 1, Chance.Range(Math.Max(0, end - 8), Math.Max(1, end)))];
    }

    (int Gems, int Coins) DrawGemsAndCoins(int rolls)
    {
        var (gems, coins) = (0, 0);
        // One roll brings gems or coins, never both: a tenth of the rolls go to gems, and the rest
        // bring coins while the server event runs, otherwise nothing.
        for (var i = 0; i < rolls; i++)
            if (Chance.Range(0f, 100) < 10)
                gems += 10 * Loot.GetRewardEventCoinOrDia(currentChapterData!, 1, false);
            else if (User.instance.IsServerEvent(ServerEvent.Type.changeEvent2))
                coins += 10 * Loot.GetRewardEventCoinOrDia(currentChapterData!, 1, false);
        return (gems, coins);
    }

    public void ShowBattleClearEffectAni()
    {
        StartShineMapInfo();
        AudioClips.PlayForUI(AudioClips.Instance?.stageClearSound);
        ShowClearEffectAni(false);
        travelScreen?.ShowTitle("클리어!".LC(), 0.2f, 1.2f, 0.4f);
    }

    /// <summary>
    /// Satellite is named here directly. An id that BattleMode does not know gives null.
    /// </summary>
    public static string? GetKoStr(string? uniqueId) => uniqueId == "Satellite" ? "공격위성 도전" : BattleMode.Find(uniqueId)?.Name;
}
