namespace Orvantis.Game;

// The first map after sign-in.
public partial class LevelManager
{
    const float IntroFadeDuration = 1;

    public void StartGame()
    {
        SetChapterDataAndBackground(FirstChapter());

        // A scene without a field has records, but no fights.
        if (levelItemsParent == null)
            return;

        teleporting = true;
        ShowCurrentMap();
        UpdateModeIndicatorText();
        InstantiatePlayableCharacters();
        if (User.IsMulti)
            PhotonNetworkManager.instance.SetupFromAllCustomProps_Me();
        if (curPlayer is null)
            return;

        RaiseBuildNavMesh();
        TeleportSequenceEnd(false, MapFade);
        travelScreen?.Clear(IntroFadeDuration, HeroPlace);
        TopDownEngineEvent.Trigger(TopDownEngineEventTypes.LevelStart, null);
        PlaceHero(null);
        FollowHero();
        SetBackgoundAndInitMap();

        hud._mainQuestItemInGame?.eventChangeNotice.Add(OnMainQuestAchieved);
        _OnChangeHotTimeBuff(User.instance.lastHotTimeBuff, User.instance.hotTimeBuffs);
        CheckAndGenerateBall();
        CheckAndRescheduleLocalNotiAll();
        PhotonNetworkManager.instance?.CheckBestRegionForInit();
        App.ReturnMemory();
    }

    /// <summary>The saved one; a map that needs a room gives way when there is no connection, and one that is gone to the first stage.</summary>
    static ChapterCsvData? FirstChapter()
    {
        var saved = ChapterCsvData.chapterNumDict.GetValueOrDefault(User.instance.userInfo.currentChapterNum);
        if (User.startedSingleByDisconnect)
            saved = User.instance.GetTeleportTargetChapterByDisconnect(saved, -1, PopupBattleStart.Type.Challenge).Chapter;
        return saved ?? ChapterCsvData.dictList.GetValueOrDefault(1)?.FirstOrDefault();
    }
}
