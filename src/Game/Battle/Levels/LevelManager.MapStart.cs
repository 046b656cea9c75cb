/*
 * Sets up a map once its chapter is chosen: counters, background, spawn points, then the clock,
 * music and target reward of a field or a battle mode. SetBackgoundAndInitMap fixes the order,
 * since later steps read what earlier ones left in currentBackground, MonsterSpawns and
 * targetReward. SpawnMonsters is called before eventStartChapterOrBattle is raised, so listeners
 * hear of the map after its setup. Quest count and analytics come last and need a chapter.
 */
namespace Orvantis.Game;

// Each map begins with all counters at zero.
public partial class LevelManager
{
    const float MusicDelay = 0.5f;

    /// <summary>What the map is played for.</summary>
    public QELReward targetReward = new(QELReward.Type.skill, 1);

    /// <summary>The map is set up and its monsters stand on it.</summary>
    public event Action? eventStartChapterOrBattle;

    public void RaiseStartChapterOrBattle()
    {
        // The button does this where there is one.
        if (hud.buttonAuto == null)
            curPlayer?.SetAuto(Preferences.GetInt("_auto_", 0));
        Raise(ref eventStartChapterOrBattle);
    }

    public void SetBackgoundAndInitMap()
    {
        ResetCounters();
        SetBackgoundOnly();
        // Looks for the spawns inside the background that the line above has just fetched.
        NumberSpawns();
        if (hud.textMapTitle != null)
            hud.textMapTitle.Text = GetBackgroundName();
        // A null chapter is no battle mode, so it goes to BeginField, which copes with null;
        // BeginBattleMode needs a chapter.
        if (IsBattleMode)
            BeginBattleMode(currentChapterData!);
        else
            BeginField();

        // Only now does targetReward hold this map's reward, amount included.
        hud.itemTargetReward.Alive()?.SetReward(targetReward, "");
        if (RefreshClearState())
            StartShineMapInfo();
        if (hud.mapInfo.Alive()?.SceneObject.Parent is { } plate)
            plate.DOSparkleColorAdd(0, 1, ignoreTimeScale: true)?.Ease(Ease.InCubic);

        ShowPortals();
        SpawnMonsters();
        RaiseStartChapterOrBattle();
        if (currentChapterData is not { } chapter)
            return;

        User.instance.AddQuestCount(QuestCsvData.Mission.moveChapter, chapter.chapterNum, 1);
        TellArrival(chapter);
    }

    void ResetCounters()
    {
        defensePlayerPos.Clear();
        (remainDefensePosSaveTime, playerDeadCount, killMob, elapsedChapterTime, rewardedGold) = (0, 0, 0, 0, 0);
        patience.lifeOfBoss = 1;
        ResetBattleRewards();
        CombatRewardPanel.instance?.ResetRewards();
    }

    void NumberSpawns()
    {
        // Without a background or an Enemies node the array is empty, not null, so the loop simply
        // does not run.
        MonsterSpawns = currentBackground.Alive()?.Find("Enemies") is { } enemies ? [.. enemies.GetAllBelow<MonsterSpawn>()] : [];
        for (var i = 0; i < MonsterSpawns.Length; i++)
            MonsterSpawns[i].MonsterSpawnIdx = i;
    }

    void BeginField()
    {
        var template = currentChapterData?.template ?? "";
        // The first match wins; Chapter6 plays musicChapter3, and other templates, an empty one
        // included, get the village music.
        if (AudioManager.instance is { } audio)
            audio.PlayMusic(template.Contains("Chapter1") ? audio.musicChapter1 : template.Contains("Chapter2") ? audio.musicChapter2
                : template.Contains("Chapter6") ? audio.musicChapter3 : audio.musicVillage, MusicDelay);
        remainBattleTime = 0;
        ShowBattleClock(false);
        // Takes the first reward as the one to show; a chapter without rewards shows type none
        // with amount 0.
        targetReward = currentChapterData?.rewards is [{ } first, ..] ? new(first) : new(QELReward.Type.none, 0);
    }

    void BeginBattleMode(ChapterCsvData mode)
    {
        var audio = AudioManager.instance;
        // Null for a mode without an entry; the time then falls back on BattleGuildTime and the
        // reward on guildCoin.
        var rules = BattleMode.Find(mode.uniqueId);
        (remainBattleTime, targetReward) = (rules?.Seconds ?? GameConst.BattleGuildTime, new(rules?.Pays ?? QELReward.Type.guildCoin, 0));
        audio?.PlayMusic(mode.chapter switch
        {
            Modes.Arcade => audio.musicArcade,
            Modes.Vr => audio.musicVr,
            Modes.Dungeon => audio.musicDungeon,
            Modes.Defense or Modes.GuildDefense => audio.musicDefense,
            _ => audio.musicBoss,
        }, MusicDelay);
        // Adding 0.5 before the cut rounds to the nearest second: 59.6 becomes 60, 59.4 becomes
        // 59.
        remainBattleTimeInt = (int)(remainBattleTime + 0.5f);
        killedBattleMonsterCount = 0;
        ShowBattleClock(true);
        // The reward was built with amount 0; the step of the mode decides the real one.
        targetReward.amount = GetBattleRewardAmount(currentBattleNum);
    }

    /// <summary>Places without a neighbour have no portal, and the village opens with the first stage.</summary>
    void ShowPortals()
    {
        if (currentBackground.Alive() is not { } map || currentChapterData is not { } chapter)
            return;

        // Entry i belongs to the portal numbered i + 1: teleportDatas[0] switches PointOfEntry1. A
        // portal the map lacks is skipped.
        for (var i = 0; i < chapter.teleportDatas.Length; i++)
            if (map.Find($"Checkpoints/PointOfEntry{i + 1}") is { } portal)
                portal.Active = !IsBattleMode && chapter.teleportDatas[i].teleportId switch
                {
                    null or "" or "none" => false,
                    "Village" => User.instance.userInfo.clearedChapterNum != 0,
                    _ => true,
                };
    }

    void TellArrival(ChapterCsvData chapter)
    {
        switch (chapter.uniqueId)
        {
            case "Arcade" or "Vr" or "Dungeon" or "Defense" or "GuildDefense":
                Analytics.Log(chapter.uniqueId + "Enter", chapter.uniqueId + "Num", currentBattleNum);
                break;
            case "Guild":
                Analytics.Log("GuildBattleEnter", "");
                break;
            case "Boss":
                Analytics.Log("WorldBossEnter", "");
                break;
            default:
                // The village is no field, so arriving there is not logged.
                if (IsField)
                    Analytics.Log("ChapterEnter", "ChapterNum", chapter.chapterNum);
                break;
        }
    }

    /// <summary>Icon of what a battle mode pays.</summary>
    public Sprite? GetBattleSprite() => BattleMode.Find(currentChapterData?.uniqueId) is { } mode ? TextReward.IconOf(mode.Pays) : null;
}
