/*
 * Takes the hero through a portal to the map it is linked with. Teleport checks the target, clears
 * the old map behind a fade and, once the fade is over, lets PassAlone or PassInRoom build the new
 * one. Both end in ComeOut, which looks for the exit portal in the new background. The steps share
 * currentChapterData and currentBackground, so what concerns the old map has to run before
 * SetChapterDataAndBackground replaces them.
 */
namespace Orvantis.Game;

// Portals join neighbouring maps: out at one, in at the other.
public partial class LevelManager
{
    public void Teleport(Teleporter teleporter, SceneObject collider)
    {
        if (PhotonNetworkManager.instance is { _leaveAndJoin: true } || currentChapterData is not { } chapter)
            return;

        if (TargetOf(teleporter) is not { } target || !MayEnter(target))
            return;

        BeginJourney();
        // When this answers true the change of mode carries the journey on, so only the freeze and
        // the fade are left to do here.
        if (CheckAndChangeGameMode(chapter, target, -1, MapFade, PopupBattleStart.Type.Challenge))
        {
            curPlayer?._characterMovement?.FreezeForTelport();
            ShowTeleportEffectAni(true, MapFade);
            return;
        }

        // Portal numbers start at 1, the table at 0: PointOfEntry2 reads entry 1.
        var link = chapter.teleportDatas[GetTeleportNum(teleporter.Name) - 1];
        remainReviveTime = 0;
        RemoveAllObject(false);
        // Still needs the old chapter and background. The portal in use stays active because
        // ComeOut calls it later.
        HidePortals(exceptFor: teleporter);
        SetChapterDataAndBackground(target);
        // The new map stays hidden until ShowCurrentMap. If both chapters share a background it is
        // left alone, or the ground would vanish under the hero during the fade.
        if (currentBackground != prevBackground && currentBackground.Alive() is { } next)
            next.Active = false;
        curPlayer?._characterMovement?.FreezeForTelport();
        ShowTeleportEffectAni(true, MapFade);
        this.ZvDelayCallIgnoreTimescale(MapFade, OnThisJourney(() =>
        {
            if (User.IsMulti)
                PassInRoom(teleporter, link.teleportNum);
            else
                PassAlone(teleporter, link.teleportNum);
        }));
    }

    /// <summary>
    /// Null for a name without digits (number 0), a number beyond the table, an unknown target id
    /// or no current chapter; Teleport then does nothing.
    /// </summary>
    ChapterCsvData? TargetOf(Teleporter teleporter) =>
        GetTeleportNum(teleporter.Name) is > 0 and var number && number <= currentChapterData?.teleportDatas.Length
            ? ChapterCsvData.dict.GetValueOrDefault(currentChapterData.teleportDatas[number - 1].teleportId)
            : null;

    /// <summary>To the next stage, while the hero goes on by himself and is strong enough for it.</summary>
    public bool LeadsOn(Teleporter teleporter) =>
        GoesOnAfterClear && TargetOf(teleporter) is { } target && ReferenceEquals(target, User.instance.GetTargetChapterDataWithoutPower())
        && target.needPower <= User.instance.Power;

    /// <summary>The next start of this map shows them again.</summary>
    void HidePortals(Teleporter exceptFor)
    {
        for (var i = 1; i <= currentChapterData!.teleportDatas.Length; i++)
            if (currentBackground.Alive()?.Find($"Checkpoints/PointOfEntry{i}") is { } portal && portal != exceptFor.SceneObject)
                portal.Active = false;
    }

    static bool MayEnter(ChapterCsvData target)
    {
        if (InputSystem.instance is { ignoreTabNeedChapterNum: true })
            return true;
        // Open are cleared chapters and the next one in line. A cleared chapter must still pass
        // the power check below.
        if (!User.instance.IsClearedChapter(target) && !ReferenceEquals(target, User.instance.GetTargetChapterDataWithoutPower()))
        {
            AlertUI.instance?.ShowAlert("먼저 챕터를 클리어 해야합니다.".LC());
            return false;
        }
        if (target.needPower > User.instance.Power)
        {
            AlertUI.instance?.ShowAlert(string.Format("전투력이 부족합니다.\n필요 전투력 : {0}".LC(), NumberHelper.GetNumString(target.needPower)));
            return false;
        }
        return true;
    }

    void PassAlone(Teleporter teleporter, int exit)
    {
        BringHeroBack();
        RefreshHeroStats();
        ShowCurrentMap();
        SetBackgoundAndInitMap();
        // Has to follow the map setup, since the exit is searched for in the background now shown.
        ComeOut(teleporter, exit);
        RaiseBuildNavMesh();
        WakeHero(revive: true);
    }

    void PassInRoom(Teleporter teleporter, int exit)
    {
        TakeAlong();
        GoToRoom(() =>
        {
            // No hero after the room change means he has to be made anew and followed; one who is
            // still there is only woken.
            var isNewcomer = curPlayer is null && User.IsMulti;
            if (isNewcomer)
            {
                BringHeroIntoRoom();
                CheckAndGenerateBall();
            }
            // Only after BringHeroIntoRoom, which reads the saved effects to put them on the new
            // hero.
            ForgetTaken();
            ShowCurrentMap();
            SetBackgoundAndInitMap();
            ComeOut(teleporter, exit);
            RaiseBuildNavMesh();
            if (isNewcomer)
                FollowHero();
            else
                WakeHero(revive: true);
        });
    }

    void ComeOut(Teleporter teleporter, int exit)
    {
        if (curPlayer is not { } hero)
            return;

        if (currentBackground.Alive()?.Find($"Checkpoints/PointOfEntry{exit}")?.Get<Teleporter>() is { } portal)
            _resultTeleportDestPos = teleporter.Teleport(portal, hero.SceneObject);
        else
        {
            // Without an exit portal no teleporter runs, so the hero is placed and the sequence
            // ended here.
            PlaceHero(null);
            TeleportSequenceEnd(false, MapFade);
        }
    }

    /// <summary>The digits of the portal's name.</summary>
    public static int GetTeleportNum(string teleportName) => int.TryParse(string.Concat(teleportName.Where(char.IsAsciiDigit)), out var number) ? number : 0;
}
