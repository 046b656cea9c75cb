namespace Orvantis.Game;

/// <summary>The game's only way to its server: one request at a time, in order, and again until it is answered.</summary>
public sealed partial class HttpNetworkManager : Component
{
    const float BetweenTries = 4;

    [Manager]
    public static HttpNetworkManager instance;

    /// <summary>Seconds until the wait overlay, before and during play.</summary>
    public static float remainReqCheckTimeFirst = 10;
    public static float remainReqCheckTimeNormal = 4;

    /// <summary>The game has been stopped: no request is accepted any more.</summary>
    public bool isFinishedNetwork;
    public bool isTestServer;

    readonly List<NetworkReqData> reqQueue = [];

    /// <summary>An answer is awaited.</summary>
    public bool IsWaiting => reqQueue.Count > 0;

    /// <summary>Sends the first of the queue; kept while that one waits for its next try.</summary>
    Routine? reqRoutine;

    /// <summary>A request has ended and no other waits.</summary>
    public event Action? eventReqQueueEmpty;

    [AtLoad]
    static void StaticInit() => (remainReqCheckTimeFirst, remainReqCheckTimeNormal) = (10, 4);

    public override void OnCreate()
    {
        ChooseServer();
        if (popupServerInfo != null)
            popupServerInfo.eventOnConfirm.Add(OnConfirmServerInfo);
    }

    public override void OnDestroy()
    {
        if (popupServerInfo != null)
            popupServerInfo.eventOnConfirm.Remove(OnConfirmServerInfo);
    }

    public override void OnFrame()
    {
        CountDownToOverlay();
        KeepServerTime();
        WatchMaintenance();
    }

    /// <summary>Queues an action. Null once the game has been stopped; otherwise the promise resolves with every answer, refusals too.</summary>
    /// <param name="saveToSaver">Sends what waits to be saved first.</param>
    public Promise<JSONObject>? ReqInfo(string actionPath, JSONObject? data = null, bool saveToSaver = true)
    {
        if (isFinishedNetwork)
            return null;
        if (saveToSaver && User.instance is { started: true })
            GameSaveDataManager.instance?.SaveToServerNow(false);

        data ??= [];
        var player = User.instance?.userInfo.userIdx ?? 0;
        Stamp(data, player != 0 ? player : Preferences.GetInt("__userIdx__"));
        var request = new NetworkReqData(AddressOf(actionPath), data, new());
        reqQueue.Add(request);
        if (reqRoutine is null)
            reqRoutine = Run(_webRequest(request));
        return request.promise;
    }

    /// <summary>The server answers the same login twice with the same account, so no two devices may send an equal one.</summary>
    public Promise<JSONObject>? ReqInfoNewLogIn(JSONObject data)
    {
        data["once"] = Guid.NewGuid().ToString("N");
        return ReqInfo("/newLogin", data);
    }

    public Promise<JSONObject>? ReqInfoGetEmergencyLuaScript(JSONObject data) => ReqInfo("/getEmergencyLuaScript", data);
    public Promise<JSONObject>? ReqInfoGetAuthKey(JSONObject data) => ReqInfo("/getAuthKey", data);
    public Promise<JSONObject>? ReqInfoChangeNick(JSONObject data) => ReqInfo("/changeNick", data);

    /// <summary>A plain question outside of the queue.</summary>
    /// <param name="timeout">Unheeded: every transfer has the same patience.</param>
    public Promise<JSONObject> ReqGetJson(string url, float timeout = 0)
    {
        var promise = new Promise<JSONObject>();
        Ask().Detach();
        return promise;

        async Task Ask()
        {
            try
            {
                promise.Resolve(await Transfer.GetJson(url));
            }
            catch (Exception error)
            {
                promise.Reject(error);
            }
        }
    }

    static void Stamp(JSONObject data, int userIdx)
    {
        data["userIdx"] = userIdx;
        Add("httpToken", User.instance?.userInfo.httpToken ?? "");
        Add("buildNum", Initializer.clientBuildNum);
        Add("subBuildStr", Initializer.subBuildStr);
        Add("platform", OperatingSystem.IsWindows() ? "Windows" : OperatingSystem.IsMacOS() ? "MacOS" : "Linux");

        void Add(string field, System.Text.Json.Nodes.JsonNode value)
        {
            if (!data.HasField(field))
                data[field] = value;
        }
    }

    string AddressOf(string actionPath) => BaseAddress + (actionPath.StartsWith('/') ? "" : "/") + actionPath;
}
