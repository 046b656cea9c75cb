/*
 * Counts kills and deaths and decides when a stage or battle ends. MonsterDead sends a kill to
 * CountInField, which may clear the chapter and start a delayed teleport through GoOnTo, or to
 * CountInBattle, which applies the goal of the mode. LoseBattle and EndBattleSoon pass through
 * TryEndBattle, whose flags isBattleOver and banTeleport keep out a second end and automatic
 * journeys. EndBattleSoon then leads through EndBattleNow to the result and back to
 * prevChapterData.
 */
namespace Orvantis.Game;

// Each fallen monster counts, pays, and may clear the stage.
public partial class LevelManager
{
    const float NextStageDelay = 1, BattleEndDelay = 0.2f, ReviewDelay = 3;

    /// <summary>Kills on this map.</summary>
    public int killMob;

    /// <summary>Kills that count in a battle mode.</summary>
    public int killedBattleMonsterCount;

    public int playerDeadCount;

    /// <summary>
    /// True from the moment GoOnTo schedules a teleport until its timer fires.
    /// </summary>
    bool isGoingOn;

    /// <summary>Its end is under way, until the next journey begins.</summary>
    bool isBattleOver;

    /// <summary>The player's wish, also where no battle screen stands.</summary>
    bool GoesOnAfterClear => hud.buttonAutoNext.Alive()?.IsAutoNextOn() ?? Preferences.GetInt("_autoNext_", 0) > 0;

    public virtual void MonsterDead(Character monster)
    {
        if (curPlayer is null || currentChapterData is not { } chapter)
            return;

        CountKill();
        if (IsBattleMode)
            CountInBattle(chapter, monster.attributeContainer?.csvData is { rank: Rank.epic });
        else
            CountInField(chapter);
        RefreshClearState();
        // Comes after the counting, because the battle payout multiplies by
        // killedBattleMonsterCount and this kill has to be in it.
        GetMonsterRewardGold(monster);
    }

    void CountKill()
    {
        killMob++;
        User.instance.AddQuestCount(QuestCsvData.Mission.killMonster, 1, null);
    }

    void CountInField(ChapterCsvData chapter)
    {
        var target = User.instance.GetTargetChapterDataWithoutPower();
        // Kills on a map that is not the current target leave chapterKilledCount alone; they only
        // offer the trip to the target.
        if (!ReferenceEquals(chapter, target))
        {
            GoOnTo(target);
            return;
        }

        if (User.instance.Gain(nameof(UserInfo.chapterKilledCount), 1) >= chapter.needClearCount)
            ClearChapter(chapter);
    }

    void ClearChapter(ChapterCsvData chapter)
    {
        foreach (var reward in chapter.rewards)
            User.instance.GetReward(reward, "챕터", "챕터", "클리어", chapter.name);
        User.instance.ClearChapter(chapter);
        // The next chapter counts from zero; kills left over would clear it too early.
        User.instance.SetUserInfoInt(nameof(UserInfo.chapterKilledCount), 0);
        ShowChapterClearEffectAni(chapter);
        if (chapter is { chapter: 1, num: 5 } && HttpNetworkManager.HasPage(QELConst.marketAppUrlForReview))
            this.ZvDelayCallIgnoreTimescale(ReviewDelay, AskForReview);
        GoOnTo(chapter.nextData);
        // Logs, for example, Chapter1_11 or Chapter3_41.
        if (chapter is { chapter: 1, num: 11 } or { chapter: 2 or 3, num: 41 })
            Analytics.Log("Milestone", $"Chapter{chapter.chapter}_{chapter.num}");
    }

    static void AskForReview() => PopupSimpleConfirm.instance?.SetTitleAndDesc(
        "알림".LC(), "재미있게 즐기셨나요?\n재미있었다면 평가 부탁드려요.".LC(), false, static () => FirebaseManager.instance?.RequestReviewOnce());

    /// <summary>The next stage waits for him, but no whole night.</summary>
    static bool IsReadingOfHisNap => PopupOffLineReward.instance is { InPlay: true }
        && InputSystem.instance is { elaspsedTimeFromTouch: <= Watchdog.IdleBeforeReload };

    /// <summary>One journey at a time: kills on the way start no second one.</summary>
    void GoOnTo(ChapterCsvData? next)
    {
        if (isGoingOn || banTeleport || IsReadingOfHisNap || next is null || !GoesOnAfterClear || User.instance.Power < next.needPower)
            return;

        isGoingOn = true;
        var here = currentChapterData;
        zv.delayCall(NextStageDelay, () =>
        {
            // Reset before the check, so a trip that is called off does not block later ones.
            isGoingOn = false;
            if (!banTeleport && ReferenceEquals(here, currentChapterData)) // the player may have gone elsewhere meanwhile
                TeleportByUI(next);
        });
    }

    void CountInBattle(ChapterCsvData chapter, bool isEpic)
    {
        // In Satellite only epic monsters move the clear count, while defenseInfo counts each
        // kill.
        if (chapter.chapter != Modes.Satellite || isEpic)
            killedBattleMonsterCount++;
        defenseInfo.killedOrGoalMonsterCount++;
        switch (chapter.chapter)
        {
            case Modes.Arcade or Modes.Vr or Modes.Dungeon:
                ClearAtLastNeededKill();
                break;
            case Modes.Defense or Modes.GuildDefense:
                CheckMonsterAndNextWaveForDefense();
                break;
            case Modes.Satellite when killedBattleMonsterCount >= GameConst.SatelliteClearBossKillCount:
                EndBattleSoon();
                break;
        }
    }

    void ClearAtLastNeededKill()
    {
        // Equality, not "at least": the count grows by one per kill and starts at zero with each
        // battle mode, so the reward is paid at one kill and not again by later ones.
        if (killedBattleMonsterCount != GameConst.BattleMinClearKillCount)
            return;

        ShowBattleClearEffectAni();
        BattleClearReward(false);
    }

    public virtual void PlayerDead(Character playerCharacter)
    {
        if (playerCharacter == curPlayer)
        {
            playerDeadCount++;
            if (IsBattleMode)
                LoseBattle();
            else
            {
                remainReviveTime = DelayBeforeDeathScreen;
                StopGoingOn();
            }
        }
        if (playerCharacter.isAi)
            DestroyAIPlayer(playerCharacter, RemovalOfFallen);
    }

    /// <summary>
    /// When the end is already under way, a running countdown is left as it is.
    /// </summary>
    void LoseBattle()
    {
        if (TryEndBattle())
            remainReviveTime = DelayBattleResult;
    }

    /// <summary>He stays where he can win.</summary>
    void StopGoingOn()
    {
        if (hud.buttonAutoNext.Alive() is not { } button)
            Preferences.Set("_autoNext_", 0);
        else if (button.IsAutoNextOn())
            button.ToggleAutoNext();
    }

    /// <summary>Once, also while the screen still opens on it: whatever else would end the battle comes too late.</summary>
    bool TryEndBattle()
    {
        CloseQuestionOfThisMap();
        if (isBattleOver || teleporting)
            return false;

        // Sets both flags and returns true; EndJourney keeps the ban when this happens during the
        // opening fade.
        return isBattleOver = banTeleport = true;
    }

    internal void EndBattleSoon()
    {
        // From here to the teleport two delays pass, 0.2 + 0.2 seconds, with the result calculated
        // between them.
        if (TryEndBattle())
            this.ZvDelayCallIgnoreTimescale(BattleEndDelay, EndBattleNow);
    }

    /// <summary>Unless a lost connection has taken the hero away meanwhile.</summary>
    internal void EndBattleNow()
    {
        if (!isBattleOver)
            return;

        CalcBattleResult();
        this.ZvDelayCallIgnoreTimescale(BattleEndDelay, () =>
        {
            // Asked again because the flag may have fallen during the delay; then nobody is sent
            // back.
            if (isBattleOver)
                TeleportByUI(prevChapterData);
        });
    }
}
