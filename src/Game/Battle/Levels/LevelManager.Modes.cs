namespace Orvantis.Game;

// Alone or in a room: some maps are only played together, others as the player wants.
public partial class LevelManager
{
    /// <summary>A change asked for by the player is under way; its buttons wait.</summary>
    public bool IsForceChangingMode;

    void ListenToModeIndicators()
    {
        foreach (var button in ModeButtons())
            button.Clicked.Add(OnClickModeIndicator);
    }

    IEnumerable<Button> ModeButtons()
    {
        foreach (var label in new[] { hud.modeIndicator, hud.modeIndicatorInTeleportPanel })
            if (label.Alive()?.SceneObject.GetAbove<Button>() is { } button)
                yield return button;
    }

    /// <summary>A battle would begin anew, or end: that is asked first.</summary>
    public void OnClickModeIndicator()
    {
        if (!IsForceChangingMode)
            ButtonVillage.AskToLeaveBattle(ChangeGameMode);
    }

    void ChangeGameMode()
    {
        User.instance.ForceToggleGameMode();
        IsForceChangingMode = true;
        foreach (var button in ModeButtons())
            button.Interactable = false;
        GotoUtil.Instance?.CloseAllframes();
    }

    public void UpdateModeIndicatorText()
    {
        var isMulti = User.IsMulti;
        if (hud.modeIndicator != null)
            hud.modeIndicator.Text = isMulti
                ? $"{LocalizeString.Format("멀티 {0}명".LC(), RoomService.PlayerList.Count)} {(RoomService.IsMasterClient ? "(마스터)".LC() : "")}"
                : "싱글".LC();
        if (hud.modeIndicatorInTeleportPanel != null)
            hud.modeIndicatorInTeleportPanel.Text = (isMulti ? "싱글로 전환" : "멀티로 전환").LC();
    }

    public string GetPhotonJoinChapterKey() => PhotonNetworkManager.GetPhotonJoinChapterKey(currentChapterData, currentBattleNum, battleStartType);

    /// <summary>True when the change of mode was begun here; it then brings the hero to the next map itself.</summary>
    public bool CheckAndChangeGameMode(ChapterCsvData? cur, ChapterCsvData? next, int targetBattleNum, float fadeOutDur, PopupBattleStart.Type battleStartType)
    {
        zv.cancelCall(_mapTitleUI_CallId);
        var needsRoom = next?.IsChapterForMulti() == true;
        if (needsRoom)
            _mapTitleUI_CallId = zv.delayCallIgnoreTimeScale(MapFade, () => travelScreen?.ShowWait(LocalizeString.Format("{0} 입장중..".LC(), next!.name)));

        if (User.IsMulti)
        {
            if (cur?.IsChapterForMulti() != true || needsRoom)
                return false;

            zv.delayCallIgnoreTimeScale(fadeOutDur, OnThisJourney(() => User.instance.ForceChangeToSingleGame(next, targetBattleNum, battleStartType)));
            return true;
        }

        if (!needsRoom)
            return false;

        User.instance.singleGameByDisconnect = false;
        User.instance.ForceChangeToMultiGame(next, targetBattleNum, battleStartType);
        return true;
    }
}
