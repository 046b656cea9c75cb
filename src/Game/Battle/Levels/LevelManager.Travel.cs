namespace Orvantis.Game;

// Every journey of the hero but those through portals.
public partial class LevelManager
{
    const float MapFade = 0.4f;

    /// <summary>The next arrival leaves the hero's manner of fighting alone.</summary>
    public bool triggerRemainSemiAutoByTeleport;

    /// <summary>A defence has begun on this map.</summary>
    public bool startedDefense;

    int journey;

    /// <summary>The hero sets off: whatever journey has not arrived yet never will.</summary>
    internal void BeginJourney()
    {
        journey++;
        (teleporting, banTeleport) = (true, true);
        CloseQuestionOfThisMap();
    }

    /// <summary>A later step of the present journey, which does nothing once another one has begun.</summary>
    internal Action OnThisJourney(Action step)
    {
        var number = journey;
        return () =>
        {
            if (number == journey)
                step();
        };
    }

    public void TeleportByUI(ChapterCsvData? targetChapterData, int targetBattleNum = -1, bool checkChangeMode = true, bool startFade = true,
        Vector2? playerSpawnPos = null, PopupBattleStart.Type battleStartType = PopupBattleStart.Type.Challenge)
    {
        if (PhotonNetworkManager.instance is { _leaveAndJoin: true })
            return;

        BeginJourney();
        (startedDefense, isBattleOver) = (false, false);
        if (checkChangeMode && CheckAndChangeGameMode(currentChapterData, targetChapterData, targetBattleNum, MapFade, battleStartType))
        {
            curPlayer?._characterMovement?.FreezeForTelport();
            if (startFade)
                ShowTeleportEffectAni(true, MapFade);
            return;
        }

        (remainReviveTime, this.battleStartType) = (0, battleStartType);
        RemoveAllObject(false);
        SetChapterDataAndBackground(targetChapterData);
        if (currentBackground != prevBackground && currentBackground.Alive() is { } next)
            next.Active = false;
        currentBattleNum = targetBattleNum;
        curPlayer?._characterMovement?.FreezeForTelport();
        if (checkChangeMode && startFade)
            ShowTeleportEffectAni(true, MapFade);
        this.ZvDelayCallIgnoreTimescale(MapFade, OnThisJourney(() =>
        {
            if (User.IsMulti)
                ArriveInRoom(playerSpawnPos);
            else
                ArriveAlone(playerSpawnPos);
        }));
    }

    /// <summary>The same map from the beginning, with the hero where he stands.</summary>
    public void ReTeleportCurrentChapter()
    {
        if (IsBattleMode)
            return;

        if (User.IsMulti)
            foreach (var monster in Monsters())
                RoomService.Destroy(monster); // only the master's word counts
        TeleportByUI(currentChapterData, playerSpawnPos: HeroPlace.XY());
        triggerRemainSemiAutoByTeleport = true;
    }

    static void CloseQuestionOfThisMap()
    {
        if (PopupConfirm.instance is { reserveCloseByTeleport: true, SceneObject.Active: true } question)
            question.SetOff(false);
    }

    void ArriveAlone(Vector2? spawnPlace)
    {
        BringHeroBack();
        RefreshHeroStats();

        ShowCurrentMap();
        if (currentChapterData is { chapter: Modes.GuildDefense })
            defense.BeginGuildDefense();
        SetBackgoundAndInitMap();
        PlaceHero(spawnPlace);
        RaiseBuildNavMesh();
        TeleportSequenceEnd(false, MapFade);
        WakeHero(revive: true);
    }

    /// <summary>He left together with his room.</summary>
    void BringHeroBack()
    {
        if (curPlayer is not null)
            return;

        InstantiatePlayableCharacters();
        curPlayer?._characterMovement?.FreezeForTelport();
        Put(curPlayer, lastCurPlayerPosition.AtZ());
        FollowHero();
    }

    /// <summary>Into a battle, out of it and in the village; from field to field the hero stays as he is.</summary>
    bool BeginsAfresh => IsVillage || IsBattleMode || prevChapterData is { chapter: >= Modes.First };

    void RefreshHeroStats()
    {
        if (curPlayer?.attributeContainer is not { } stats)
            return;

        if (BeginsAfresh)
            stats.ResetApplyedDurationEffectInfosAndSkillCoolsHPEP();
        stats.RecalcStatWithUpgradeEvent();
    }

    void WakeHero(bool revive)
    {
        if (curPlayer is not { } hero)
            return;

        hero._characterMovement?.UnFreezeForTeleport(_resultTeleportDestPos);
        if (revive && hero._health is { } health && health.IsDead())
            health.Revive();
    }

    /// <summary>At the first portal of a map, or in the middle of the village; the drone beside him.</summary>
    internal void PlaceHero(Vector2? spawnPlace)
    {
        // What he cast while the screen closed stays behind.
        PoolObject<Effect>.DisableAll();
        if (curPlayer is not { } hero || currentBackground.Alive() is not { } map)
            return;

        if (IsVillage)
        {
            var middle = spawnPlace?.AtZ() ?? map.Find("Checkpoints/InitialSpawn")?.Position ?? default;
            _resultTeleportDestPos = PlaceObjectInBox(hero.SceneObject, middle, spawnPlace is null ? GameConst.HumanOffSetBoxVillage : default);
        }
        else
        {
            var portal = map.Find("Checkpoints/PointOfEntry1");
            var place = spawnPlace?.AtZ() ?? portal?.Position ?? default;
            _resultTeleportDestPos = PlaceObjectInRadius(hero.SceneObject, place, spawnPlace is null ? GameConst.HumanOffSetRadius : 0);
            portal?.Get<Teleporter>()?.AddToIgnoreList(hero.SceneObject);
        }
        Put(curDrone.Alive(), _resultTeleportDestPos + GameConst.DroneOffSet);
    }

    static void Put(Character? character, Vector3 place)
    {
        if (character is not null)
            character.Position = place;
    }
}
