/*
 * Leads from stored ids to a running game. LoadGame picks one of three ways: look up a cloud
 * account linked to the user id, look up the user of a cloud id, or log in directly; the lookups
 * go through AskWho and end in _LoadGameInternal as well. LoggedIn then fetches the emergency
 * script, and only Admitted starts InitGame. Refusals and failed requests raise
 * eventStartGameFailed, by which the caller learns that the attempt is over.
 */
namespace Orvantis.Game;

// From the tap on start to the login: who is it, and does the server take him?
public sealed partial class User
{
    /// <summary>
    /// Stored as numbers, the times below as texts, which is why _LoadGameInternal reads them in
    /// two loops.
    /// </summary>
    static readonly string[] Consents = ["__adPushAgree__", "__nightPushAgree__", "__gdprAgree__"];
    static readonly string[] ConsentTimes = ["__adPushAgreeTime__", "__nightPushAgreeTime__", "__gdprAgreeTime__"];

    /// <summary>The server says that what this device remembers of the account doesn't fit.</summary>
    public bool isLoginWrong;

    /// <summary>Play starts in a room, with others.</summary>
    public bool startMultiGame;

    static string Language => LocalizeManager.instance?.type.ToString() ?? "KO";

    public void LoadGame(bool startMultiGame)
    {
        // Each attempt begins with an empty player and cleared flags, so nothing of a failed one
        // is carried over.
        userInfo = new UserInfo();
        this.startMultiGame = startMultiGame;
        startedSingleByDisconnect = false;
        isLoginWrong = false;

        var userId = Preferences.GetText("__userId__");
        var loginKey = Secrets.Get("__loginKey__") ?? "";
        var firebaseId = Preferences.GetText("__firebaseId__");

        // A complete guest login without a cloud id is first checked for a link. A cloud id is
        // looked up only while a token is at hand; otherwise the stored values go to the login as
        // they are.
        if (userId.Length > 0 && loginKey.Length > 0 && firebaseId.Length == 0)
            FindLinkedAccount(userId, loginKey);
        else if (firebaseId.Length > 0 && FirebaseManager.instance?.IdToken is not null)
            FindAccountOfCloudUser(firebaseId, loginKey);
        else
            _LoadGameInternal(userId, loginKey, firebaseId);
    }

    void FindLinkedAccount(string userId, string loginKey) =>
        AskWho("/getFirebaseUser", new JSONObject { ["userId"] = userId, ["language"] = Language, ["loginKey"] = loginKey }, reply =>
        {
            var firebaseId = "";
            // With no account or an empty id the login goes on as a guest, with firebaseId left
            // empty.
            if (reply.GetFieldBool("accountExist") && reply.GetFieldString("firebaseId") is { Length: > 0 } linked)
            {
                firebaseId = linked;
                FirebaseManager.instance?._FBSignInCallback(reply.GetFieldString("_FBUser_DisplayName"), reply.GetFieldString("_FBUser_Email"),
                    reply.GetFieldString("_FBUser_ProviderId"), reply.GetFieldString("_FBUser_UserId"));
                Preferences.Set("__userNickName__", reply.GetFieldString("userNickName"));
            }
            _LoadGameInternal(userId, loginKey, firebaseId);
        });

    void FindAccountOfCloudUser(string firebaseId, string loginKey)
    {
        var body = new JSONObject { ["language"] = Language, ["firebaseId"] = firebaseId, ["loginKey"] = loginKey };
        AddProof(body);
        AskWho("/checkFirebaseId", body, reply =>
        {
            // The account found replaces the one this device remembers; if none is found, the
            // stored values stay.
            if (reply.GetFieldBool("accountExist"))
            {
                Preferences.Set("__userId__", reply.GetFieldString("userId"));
                Preferences.Set("__userIdx__", reply.GetFieldInt("userIdx"));
                Preferences.Set("__userNickName__", reply.GetFieldString("userNickName"));
                Preferences.Save();
                Secrets.Set("__loginKey__", reply.GetFieldString("loginKey"));
            }
            // Read from storage again, since the block above may just have changed it; the
            // loginKey passed in could be outdated.
            _LoadGameInternal(Preferences.GetText("__userId__"), Secrets.Get("__loginKey__") ?? "", Preferences.GetText("__firebaseId__"));
        });
    }

    /// <summary>
    /// Runs found only if the server reports success; a refusal or a failed request ends the
    /// sign-in instead.
    /// </summary>
    void AskWho(string path, JSONObject body, Action<JSONObject> found) =>
        HttpNetworkManager.instance.ReqInfo(path, body, false)?.Then(reply =>
        {
            if (reply.GetFieldBool("success"))
                found(reply);
            else
                Refuse(reply);
        }).Catch(FailSignIn);

    void FailSignIn(Exception error)
    {
        Log.Error($"{"로그인 에러입니다.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: <color=#ff0000>{error}</color>");
        Raise(ref eventStartGameFailed);
    }

    /// <summary>A cloud id alone proves nothing: the cloud's own token goes with it.</summary>
    static void AddProof(JSONObject body)
    {
        if (FirebaseManager.instance?.IdToken is { Length: > 0 } token)
            body["idToken"] = token;
    }

    public void _LoadGameInternal(string userId, string loginKey, string firebaseId)
    {
        var body = new JSONObject { ["userId"] = userId, ["firebaseId"] = firebaseId };
        AddProof(body);
        // Only answers that exist are sent, under names without underscores: __adPushAgree__ goes
        // as adPushAgree.
        foreach (var key in Consents.Where(Preferences.Has))
            body[key.Trim('_')] = Preferences.GetInt(key);
        foreach (var key in ConsentTimes.Where(Preferences.Has))
            body[key.Trim('_')] = Preferences.GetText(key);
        purchasedWeeklyProducts.Clear();

        // A new key is made only if both user id and key are empty. A user id without a key sends
        // the empty key, so the server can judge it.
        body["loginKey"] = userId.Length + loginKey.Length > 0 ? loginKey : NewLoginKey();
        body["heard"] = GameSaveDataManager.instance.LastHeard();
        body["version"] = Initializer.getClientVersionStr();
        body["localIp"] = HttpNetworkManager.GetLocalIPAddress();
        body["deviceModel"] = App.DeviceModel;
        body["osVersion"] = App.DeviceSystem;
        body["loginType"] = (FirebaseManager.instance?.GetLoginAccountType() ?? LoginAccountType.GuestId).ToString();
        body["language"] = Language;
        if (Preferences.Has("__fcm_token__"))
            body["fcm_token"] = Preferences.GetText("__fcm_token__");
        body["timeOffsetHours"] = Clock.Device.Offset.Hours;
        // The value 1 turns into 2 here, so migration is sent with one login only.
        if (Preferences.GetInt("__appLaunched__") == 1)
        {
            body["migration"] = true;
            Preferences.Set("__appLaunched__", 2);
        }

        HttpNetworkManager.instance.ReqInfoNewLogIn(body)?.Then(LoggedIn).Catch(FailSignIn);
    }

    /// <summary>Of this device's first account, kept before the server hears of it: so it finds the same one again if the game ends meanwhile.</summary>
    static string NewLoginKey()
    {
        // 32 random bytes give a key of 64 hex digits.
        var key = Convert.ToHexStringLower(System.Security.Cryptography.RandomNumberGenerator.GetBytes(32));
        Secrets.Set("__loginKey__", key);
        return key;
    }

    void LoggedIn(JSONObject login)
    {
        if (login.GetFieldBool("success"))
        {
            // A login that succeeded isn't enough: this second request must succeed too, and the
            // login's reply is held until then because InitGame needs it.
            HttpNetworkManager.instance.ReqInfoGetEmergencyLuaScript([])?.Then(reply => Admitted(login, reply)).Catch(error =>
            {
                Log.Error($"{"긴급 스크립트 실행 에러.".LC()}{"(연결이 원활하지 않습니다.)".LC()}: <color=#ff0000>{error}</color>");
                Raise(ref eventStartGameFailed);
            });
            return;
        }

        Refuse(login);
    }

    void Refuse(JSONObject reply)
    {
        isLoginWrong = reply.GetFieldBool("wrongLogin");
        // Maintenance shows no alert from here; its listeners still get the failure event, as with
        // other reasons.
        if (reply.GetFieldString("failReason") is not "maintenance" and var reason)
            AlertUI.instance?.ShowAlert(reason, 10);
        Raise(ref eventStartGameFailed);
    }

    void Admitted(JSONObject login, JSONObject reply)
    {
        if (!reply.GetFieldBool("success"))
        {
            AlertUI.instance?.ShowAlert(reply.GetFieldString("failReason"), 3);
            Raise(ref eventStartGameFailed);
            return;
        }

        // The consents are dropped only now, after both requests succeeded. Until then a failed
        // attempt keeps them, and the next login sends them again.
        foreach (var key in Consents.Concat(ConsentTimes))
            Preferences.Remove(key);
        Preferences.Save();
        Run(InitGame(login));
    }
}
