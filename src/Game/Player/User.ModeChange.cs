/*
 * Moves play between a room and playing alone, and carries the hero's destination across the
 * change. ForceChangeToSingleGame and ForceChangeToMultiGame store a target and raise a flag, then
 * leave or join the rooms. ChangeToSingleGameByDisconnect or MoveToForcedTarget completes the
 * change: it teleports the hero and clears the flag. While a flag is up, a second change of the
 * same kind is ignored. Without a stored target, the current place of the level is used.
 */
namespace Orvantis.Game;

// Between playing alone and playing in a room: by the player's wish, or because a map needs it.
public sealed partial class User
{
    const float TeleportFade = 0.4f;

    public bool forceChangeToSingle;
    public bool forceChangeToMulti;

    // Where the hero goes after the change.
    public ChapterCsvData? forceChangeTargetChapterData;
    public int forceChangeTargetBattleNum = -1;
    public PopupBattleStart.Type forceChangeBattleStartType = PopupBattleStart.Type.Challenge;

    static bool IsRoomBattle(ChapterCsvData? chapter) => chapter?.chapter is >= Modes.Dungeon and <= Modes.Guild;
    /// <summary>
    /// A missing chapter counts as one that needs a room, so that the search for a place to play
    /// alone passes over it.
    /// </summary>
    static bool NeedsRoom(ChapterCsvData? chapter) => chapter is null or { chapter: 0 } || IsRoomBattle(chapter);

    public bool IsForceChangingMode() => forceChangeToSingle || forceChangeToMulti;

    /// <summary>Where play goes on alone: never in the village or a battle of many.</summary>
    public (ChapterCsvData? Chapter, int BattleNum, PopupBattleStart.Type StartType) GetTeleportTargetChapterByDisconnect(
        ChapterCsvData? targetChapterData, int targetBattleNum, PopupBattleStart.Type targetBattleStartType)
    {
        if (!NeedsRoom(targetChapterData))
            return (targetChapterData, targetBattleNum, targetBattleStartType);

        // Falls back to the chapter in the record and, if that is unknown or needs a room as well,
        // to the one that GetTargetChapterDataWithPower picks. Battle number and start type
        // belonged to the rejected target, so they return to -1 and Challenge.
        var saved = ChapterCsvData.chapterNumDict.GetValueOrDefault(userInfo.currentChapterNum);
        return (NeedsRoom(saved) ? GetTargetChapterDataWithPower(false) : saved, -1, PopupBattleStart.Type.Challenge);
    }

    public void ChangeToSingleGameByDisconnect()
    {
        if (HttpNetworkManager.instance.isFinishedNetwork)
            return;

        singleGameByDisconnect = true;
        var level = LevelManager.Instance;
        var (wanted, wantedNum, wantedStart) = ForcedTarget(level);
        // The wanted place may be a room battle or the village, which cannot go on alone, so it is
        // exchanged here before the teleport.
        var (chapter, battleNum, _) = GetTeleportTargetChapterByDisconnect(wanted, wantedNum, wantedStart);
        level.TeleportByUI(chapter, battleNum, false, true, null, PopupBattleStart.Type.Challenge);
        ShowMap(level);

        // Only for a disconnect that was not asked for: ForceToggleGameMode shows the effect
        // itself before it leaves the room.
        if (!forceChangeToSingle)
            level.ShowTeleportEffectAni(true, TeleportFade);
        forceChangeToSingle = false;
        forceChangeToMulti = false;
        // Cleared at the end, since ForcedTarget had to read it above; a leftover would send the
        // next change to an old place.
        SetForcedTarget(null, -1, PopupBattleStart.Type.Challenge);
    }

    public void ForceChangeToSingleGame(ChapterCsvData? targetChapterData, int targetBattleNum, PopupBattleStart.Type battleStartType)
    {
        if (!IsConnectedToRooms || forceChangeToSingle)
            return;

        // Target and flag are set before Disconnect, because ChangeToSingleGameByDisconnect reads
        // both.
        SetForcedTarget(targetChapterData, targetBattleNum, battleStartType);
        forceChangeToSingle = true;
        RoomService.Disconnect();
    }

    public void ForceChangeToMultiGame(ChapterCsvData? targetChapterData, int targetBattleNum, PopupBattleStart.Type battleStartType) =>
        PhotonNetworkManager.CheckPingWrapFunc(() =>
        {
            // Tested inside the callback, so that the state at the time it runs decides, not the
            // state at the time of the call.
            if (IsConnectedToRooms || forceChangeToMulti)
                return;

            forceChangeToMulti = true;
            singleGameByDisconnect = false;
            LevelManager.Instance.DestroyObjectsInSingleGame(true);
            // Stored before connecting, since MoveToForcedTarget takes it up once the room is
            // joined.
            SetForcedTarget(targetChapterData, targetBattleNum, battleStartType);
            ConnectToRooms();
        });

    /// <summary>The player's own switch.</summary>
    public void ForceToggleGameMode()
    {
        if (IsForceChangingMode())
            return;

        var level = LevelManager.Instance;
        level.BeginJourney();
        level.ShowTeleportEffectAni(true, TeleportFade);
        if (IsMulti)
            Run(LeaveRoomAfterFade(level));
        else
            ForceChangeToMultiGame(level.currentChapterData, level.currentBattleNum, level.battleStartType);
    }

    IEnumerator<Wait> LeaveRoomAfterFade(LevelManager level)
    {
        // Gives the effect time to cover the screen. The level's place is read after the wait, so
        // it is where the hero stands then.
        yield return Wait.RealSeconds(TeleportFade);
        ForceChangeToSingleGame(level.currentChapterData, level.currentBattleNum, level.battleStartType);
    }

    /// <summary>The first room after the switch is joined: the hero follows.</summary>
    void MoveToForcedTarget()
    {
        var level = LevelManager.Instance;
        var (chapter, battleNum, startType) = ForcedTarget(level);
        level.TeleportByUI(chapter, battleNum, false, true, null, startType);
        level.UpdateModeIndicatorText();
        // Null here is enough to switch the stored target off: ForcedTarget then ignores the
        // battle number and start type that remain.
        forceChangeTargetChapterData = null;
        forceChangeToMulti = false;
    }

    (ChapterCsvData?, int, PopupBattleStart.Type) ForcedTarget(LevelManager level) => forceChangeTargetChapterData is null
        ? (level.currentChapterData, level.currentBattleNum, level.battleStartType)
        : (forceChangeTargetChapterData, forceChangeTargetBattleNum, forceChangeBattleStartType);

    void SetForcedTarget(ChapterCsvData? chapter, int battleNum, PopupBattleStart.Type startType) =>
        (forceChangeTargetChapterData, forceChangeTargetBattleNum, forceChangeBattleStartType) = (chapter, battleNum, startType);

    static void ShowMap(LevelManager level)
    {
        if (level.prevBackground is { } background)
            background.Active = true;
        level.UpdateModeIndicatorText();
    }
}
