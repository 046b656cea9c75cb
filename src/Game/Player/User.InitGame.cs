/*
 * Takes the login reply and leads from it into play, alone or in a room. InitGame is a coroutine:
 * TakeOver fills userInfo through ReadLogin, RememberAccount notes the account on the device, and
 * only then do listeners hear of the success and play begins. It ends early for a first login on a
 * test server when the device already knows a user, for a login that cannot be read, and for an
 * account with a removal state; the last two raise an event of their own.
 */
namespace Orvantis.Game;

// From the login reply to the start of play.
public sealed partial class User
{
    const int FirstChapterNum = 10100;

    /// <summary>Period of the player-versus-player league.</summary>
    public int pvpNum;
    public string serverId = "";

    /// <summary>The server wants the community's page to open at the start.</summary>
    public bool showNaverLounge;

    public IEnumerator<Wait> InitGame(JSONObject loginResponse)
    {
        yield return Wait.RealSeconds(0.5f);

        var first = loginResponse.GetFieldBool("first");
        pvpNum = loginResponse.GetFieldInt("pvpNum");
        if (first && HttpNetworkManager.instance.isTestServer && Preferences.GetText("__userId__").Length > 0)
        {
            // The account lives on a server that is being updated: a new one here would take its place.
            HttpNetworkManager.instance.SetServerInfo("서버가 업데이트 중입니다.\n잠시후 다시 시도해주세요.".LC(), null);
            yield break;
        }

        if (!TakeOver(loginResponse))
        {
            Raise(ref eventStartGameFailed);
            yield break;
        }
        RememberAccount(first);
        if (userInfo.removeAccountState > 0)
        {
            Raise(ref eventRemovedAccountAtLogin);
            yield break;
        }

        Raise(ref eventLoadSuccess);
        // Comes before ConnectToRooms, so that what the rooms report is not missed.
        ListenToRooms();
        // The village needs a room, so a hero saved there starts in one whatever was chosen.
        if (userInfo.currentChapterNum.IsChapterVillage())
        {
            startMultiGame = true;
            Initializer.Instance?.ShowLoginText("마을로 입장중..".LC());
        }
        showNaverLounge = loginResponse.GetFieldBool("showNaverLounge");

        if (startMultiGame)
            ConnectToRooms();
        else
            StartGame();
        FirebaseManager.instance?.InitChat();
    }

    /// <summary>A login that makes no sense is refused whole, and the old record stays.</summary>
    bool TakeOver(JSONObject login)
    {
        // Kept to undo a ReadLogin that returns false or throws halfway; userInfo is what gets put
        // back.
        var before = userInfo;
        try
        {
            if (ReadLogin(login))
                return true;
        }
        catch (Exception error)
        {
            Log.Error(error);
        }
        userInfo = before;
        return false;
    }

    bool ReadLogin(JSONObject login)
    {
        serverId = login.GetFieldString("serverId");
        if (serverId != Preferences.GetText("__serverId__"))
        {
            Preferences.Set("__serverId__", serverId);
            Preferences.Save();
        }

        SetServerTime(login);
        if (!DeserializeUserInfo(login))
            return false;

        if (userInfo.currentChapterNum == 0)
            userInfo.currentChapterNum = FirstChapterNum;
        // The saved page may lie outside the pages there are; it is pulled to the nearest one.
        equippedSkillSlotIdx = Math.Clamp(userInfo.currentSkillSlotIdx, 0, SkillPages - 1);

        // The table may have grown since the record was made.
        if (userInfo.satellites.Length < SatelliteCsvData.list.Count)
            Array.Resize(ref userInfo.satellites, SatelliteCsvData.list.Count);

        SetLastRewardAdTime(userInfo.lastRewardAdTime);
        SetLastGoldAdTime(userInfo.lastGoldAdTime);
        // Values already in the record go through their setters because these do more than store:
        // this one turns null into an empty schedule and converts the dates.
        SetHotTimes(userInfo.hotTimes);
        SetServerEvents(userInfo.serverEvents);
        SetSavedTimes();
        if (login.GetFieldObject("remoteConfig") is { } remoteConfig)
            SetRemoteConfig(remoteConfig);
        // Started as the last step, when nothing can refuse the login any more.
        if (userInfo.notices.Count > 0)
            Run(ShowNoticesLater());
        return true;
    }

    IEnumerator<Wait> ShowNoticesLater()
    {
        yield return Wait.RealSeconds(4);
        // Reads the list after the wait, so it shows what the record holds by then.
        SetNewNotices(userInfo.notices);
    }

    void RememberAccount(bool first)
    {
        // A new account clears the saved data of the former one before its own ids are written. A
        // known account without a firebaseId signs out if the device still remembers one.
        if (first)
        {
            GameSaveDataManager.instance.DeleteAll(false);
            Preferences.Set("__userId__", userInfo.userId);
            Secrets.Set("__loginKey__", userInfo.loginKey);
            if (!string.IsNullOrEmpty(userInfo.firebaseId))
                Preferences.Set("__firebaseId__", userInfo.firebaseId);
            FirebaseManager.RestoreGlobalPrefs();
            LocalNoti.CancelAllNotis();
        }
        else if (string.IsNullOrEmpty(userInfo.firebaseId) && Preferences.GetText("__firebaseId__").Length > 0)
            FirebaseManager.instance?.FBSignOut();

        Preferences.Set("__userIdx__", userInfo.userIdx);
        Preferences.Save();
    }
}
