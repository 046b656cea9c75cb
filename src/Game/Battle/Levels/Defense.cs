/*
 * Runs a defence battle wave by wave. OnFrame counts down to each spawn, and monsters that reach a
 * goal come in through OnEnterDefenseGoal. Both the fallen and those who got through belong in
 * killedOrGoalMonsterCount; when it equals the wave's size, CheckMonsterAndNextWaveForDefense
 * moves to the next wave and FinishWave clears the field. In a shared Defense chapter the master
 * sends defenseInfo, and the others take it over in ReceiveDefenseInfo. Begin must come before
 * BeginGuildDefense, as it collects the goals.
 */
namespace Orvantis.Game;

/// <summary>Goals that are defended in waves: who comes next, and who got through.</summary>
public sealed class Defense : Component
{
    const float defensePosSaveTick = 0.1f, SpawnPeriod = 0.5f, NextWaveDelay = 1.4f, DeadFxTime = 0.5f;

    /// <summary>Two points, and the goals across from them, for each wave.</summary>
    static readonly (int First, int Second)[] pairsOfWaves = [(0, 2), (1, 3), (0, 3), (1, 2)];

    public DefenseInfo defenseInfo = new();

    /// <summary>Seconds to the next monster; 0 when no more come.</summary>
    public float remainDefenseSpawnTime;

    /// <summary>The hero's way: seconds, x, y.</summary>
    public readonly List<Vector3> defensePlayerPos = [];
    public float remainDefensePosSaveTime;
    /// <summary>
    /// The tenth last written, so the label's text is made anew only when the shown figure changes.
    /// </summary>
    int shownTenths;
    public DefenseGoal? defenseGoal;
    public DefenseGoal[] guildDefenseGoals = [];
    public SceneObject? defenseMonsterDeadFxTemplate;
    ZvObjectPool? defenseMonsterDeadFxPool;

    /// <summary>
    /// Waves count from 0: the first has 30 monsters, the second 35, the third 40.
    /// </summary>
    public static int GetDefenseWaveMonsterCount(int waveIdx) => 5 * waveIdx + 30;

    static LevelManager Level => LevelManager.Instance;

    public override void OnFrame()
    {
        if (Level is not { IsFighting: true, IsDefense: true })
            return;

        var tenths = (int)MathF.Round(Level.elapsedChapterTime * 10);
        if (tenths != shownTenths && Level.hud.textDefenseElapsedTime.Alive() is { } label)
        {
            shownTenths = tenths;
            label.Text = Level.elapsedChapterTime.ToStringLC("F1");
        }

        var size = GetDefenseWaveMonsterCount(defenseInfo.waveIdx);
        if (remainDefenseSpawnTime > 0)
        {
            remainDefenseSpawnTime -= Clock.Delta;
            if (remainDefenseSpawnTime <= 0)
            {
                SpawnOfWave();
                // Set anew after each spawn until the count reaches the wave's size; 0 then ends
                // the spawning.
                remainDefenseSpawnTime = Level.GetCurrentMonsterCount() < size ? SpawnPeriod : 0;
            }
        }
        else if (User.IsMulti && RoomService.IsMasterClient && Level.CountLivingMonsters() + defenseInfo.killedOrGoalMonsterCount < size)
            remainDefenseSpawnTime = SpawnPeriod; // who was master has left in the middle of a wave
        RecordWay();
    }

    void SpawnOfWave()
    {
        if (Level.MonsterSpawns.Length == 0)
            return;
        // A Defense chapter uses one spawn point. Elsewhere wave index 5 gives 5 % 4 = 1, so
        // points 1 and 3 each send a monster, and the map needs four points.
        if (Level.currentChapterData is { chapter: Modes.Defense })
        {
            Level.SpawnMonster(Level.MonsterSpawns[0]);
            return;
        }
        var (first, second) = pairsOfWaves[defenseInfo.waveIdx % 4];
        Level.SpawnMonster(Level.MonsterSpawns[first]);
        Level.SpawnMonster(Level.MonsterSpawns[second]);
    }

    void RecordWay()
    {
        if ((remainDefensePosSaveTime -= Clock.Delta) > 0 || Level.curPlayer is not { } hero)
            return;

        // Added rather than set: a frame that overshoots by 0.02 leaves 0.08 seconds to the next
        // entry, and the pace holds.
        remainDefensePosSaveTime += defensePosSaveTick;
        var place = hero.Position;
        // Entries are (seconds, x, y), so last.Y is compared with the hero's x and last.Z with his
        // y. Standing still adds nothing.
        if (defensePlayerPos is not [.., var last] || last.Y != place.X || last.Z != place.Y)
            defensePlayerPos.Add(new(Level.elapsedChapterTime, place.X, place.Y));
    }

    internal void BeginGuildDefense()
    {
        Level.startedDefense = true;
        foreach (var goal in guildDefenseGoals)
            goal.SetRemainLifeText("");
        RefreshAndCheckDefenseInfo();
        zv.delayCallIgnoreTimeScale(LevelManager.AnnounceDelay, () =>
        {
            // Asked again after the delay, because the battle may have ended or the chapter
            // changed meanwhile.
            if (Level.startedDefense && LevelManager.useSystemMessageDefenseRank && Level.currentChapterData is { chapter: Modes.GuildDefense })
                Level.CheckAIUserForGuildDefense();
        });
    }

    /// <summary>A new battle on this map.</summary>
    internal void Begin()
    {
        defenseInfo = new() { remainLife = GameConst.DefenseLife };
        // Without a background or its "Goals" the list is empty and defenseGoal stays null. The
        // order found here is what pairsOfWaves counts by.
        guildDefenseGoals = Level.currentBackground.Alive()?.Find("Goals") is { } goals ? [.. goals.GetAllBelow<DefenseGoal>()] : [];
        defenseGoal = guildDefenseGoals.FirstOrDefault();
        SetGuildDefenseGoals();
    }

    public void SetGuildDefenseGoals()
    {
        if (Level.currentChapterData is not { chapter: Modes.GuildDefense })
            return;

        // Wave index 0 leaves goals 0 and 2 active and switches off the others. It must run again
        // whenever waveIdx changes.
        var (first, second) = pairsOfWaves[defenseInfo.waveIdx % 4];
        for (var i = 0; i < guildDefenseGoals.Length; i++)
            if (guildDefenseGoals[i] != null)
                guildDefenseGoals[i].SceneObject.Active = i == first || i == second;
    }

    public void OnEnterDefenseGoal(Character monster)
    {
        // Read before the monster is destroyed, since sound and effect need the place afterwards.
        var place = monster.Position;
        if (!LevelManager.MayNotSpawn)
        {
            monster._health?.SetCurrentHealth(0, false);
            ZvPunPool.DestroyObject(monster.SceneObject);
        }
        // Once no life is left a monster is still removed but no longer counted, which keeps
        // remainLife from going below 0.
        if (defenseInfo.remainLife <= 0)
            return;

        defenseInfo.remainLife--;
        // One who got through counts towards the wave like one killed; otherwise the wave could
        // never fill up.
        defenseInfo.killedOrGoalMonsterCount++;
        AudioClips.PlayForGame(AudioClips.Instance?.defenseLifeDownSound, position: place);
        if (!LevelManager.MayNotSpawn)
        {
            ShowDefenseMonsterDeadFx(place.X, place.Y, true, true);
            // Sent before the check below, so the others hear of this loss first and of a new wave
            // in a second message.
            SendDefenseInfoMasterToOthers(true, place.X, place.Y);
        }
        RefreshAndCheckDefenseInfo();
    }

    public void RefreshAndCheckDefenseInfo()
    {
        if (Level.currentChapterData is { chapter: Modes.Defense })
            defenseGoal.Alive()?.SetRemainLife(defenseInfo.remainLife);
        else
            foreach (var goal in guildDefenseGoals)
                goal.Alive()?.SetRemainLife(defenseInfo.remainLife);
        if (defenseInfo.remainLife == 0)
            Level.EndBattleSoon();
        // Asked after every change of the count, as nothing in OnFrame ends a wave.
        CheckMonsterAndNextWaveForDefense();
        Level.RefreshClearState();
    }

    public void CheckMonsterAndNextWaveForDefense()
    {
        // Equality makes the step happen once: the count falls back to 0 at the same moment as the
        // index rises.
        if (defenseInfo.killedOrGoalMonsterCount != GetDefenseWaveMonsterCount(defenseInfo.waveIdx))
            return;

        (defenseInfo.killedOrGoalMonsterCount, defenseInfo.waveIdx) = (0, defenseInfo.waveIdx + 1);
        SetGuildDefenseGoals();
        if (User.IsMulti && RoomService.IsMasterClient)
        {
            PhotonNetworkManager.instance.SetMyRoomProperty(RoomProp.WaveIdx, defenseInfo.waveIdx);
            SendDefenseInfoMasterToOthers(false, 0, 0);
        }
        FinishWave();
    }

    /// <summary>Also for those who learn of it from the master.</summary>
    void FinishWave()
    {
        // waveIdx has already moved on, so it equals the number of waves finished. Equality pays
        // the reward on that wave and not again on later ones.
        if (Level.currentChapterData is { chapter: Modes.Defense } && defenseInfo.waveIdx == GameConst.BattleDefenseMinClearWave)
        {
            Level.ShowBattleClearEffectAni();
            Level.BattleClearReward(false);
        }
        // After the last wave no title, clearing or new countdown follows.
        if (defenseInfo.waveIdx >= GameConst.BattleDefenseMaxWave)
        {
            Level.EndBattleSoon();
            return;
        }

        // The index starts at 0, so the title adds 1: index 1 is announced as wave 2.
        Level._mapTitleUI_CallId = zv.delayCallIgnoreTimeScale(NextWaveDelay, () => Level.travelScreen?.ShowTitle(
            Level.WaveTitle(defenseInfo.waveIdx + 1), LevelManager.TitleIn, LevelManager.TitleStays, LevelManager.TitleIn));
        foreach (var monster in Level.Monsters())
        {
            if (monster.Layer != Layers.Of(BattleLayers.Dead)) // who fell before this one has faded
                ShowDefenseMonsterDeadFx(monster.Position.X, monster.Position.Y, false, false);
            // Only a side that may spawn removes monsters; the effect above is shown on all sides.
            if (!LevelManager.MayNotSpawn)
                ZvPunPool.DestroyObject(monster);
        }
        // A side that may not spawn keeps 0 and so starts no wave; if it becomes master, OnFrame
        // takes up the countdown.
        remainDefenseSpawnTime = LevelManager.MayNotSpawn ? 0 : NextWaveDelay;
    }

    public void ShowDefenseMonsterDeadFx(float posX, float posY, bool teleportEffectAni, bool playAudio)
    {
        var place = new Vector3(posX, posY, 0);
        if (defenseMonsterDeadFxTemplate is { } template)
        {
            // The pool is made at the first use. When it has no object to give, the effect is left
            // out, but the sound still plays.
            if (defenseMonsterDeadFxPool == null)
                defenseMonsterDeadFxPool = ZvObjectPool.CreateObjectPool(template, "defenseMonsterDeadFxPool", 3);
            if (defenseMonsterDeadFxPool.TryGetNextObject(place, Quaternion.Identity, out var effect))
                effect.DODelayCall(DeadFxTime, () => effect.Active = false);
        }
        if (teleportEffectAni && Level.currentChapterData is { chapter: Modes.Defense })
            defenseGoal.Alive()?.ShowTeleportEffectAni();
        if (playAudio)
            AudioClips.PlayForGame(AudioClips.Instance?.defenseMonsterDeadSound, position: place);
    }

    public void SendDefenseInfoMasterToOthers(bool monsterDead, float posX, float posY)
    {
        // The message travels through the view of the master's own hero, so without a hero nothing
        // is sent.
        if (Level.currentChapterData is { chapter: Modes.Defense } && User.IsMulti && RoomService.IsMasterClient
            && Level.curPlayer?.Get<RoomView>() is { } view)
            PhotonNetworkManager.instance.RPCForRoom(view, nameof(AttributeContainer.OnReceiveDefenseInfo), RoomTarget.Others,
                FJson.Serialize(defenseInfo), monsterDead, posX, posY);
    }

    /// <summary>The master tells how the defence stands.</summary>
    public void ReceiveDefenseInfo(string defenseInfoStr, bool monsterDead, Vector2 deathPlace)
    {
        if (Level.currentChapterData is not { chapter: Modes.Defense } || !User.IsMulti || FJson.Deserialize<DefenseInfo>(defenseInfoStr) is not { } told)
            return;

        if (monsterDead)
            ShowDefenseMonsterDeadFx(deathPlace.X, deathPlace.Y, true, true);
        // Kept before defenseInfo is replaced. A side that already reached the told wave by its
        // own count does not finish it twice.
        var before = defenseInfo.waveIdx;
        defenseInfo = told;
        if (told.waveIdx > before)
            FinishWave();
        RefreshAndCheckDefenseInfo();
    }
}
