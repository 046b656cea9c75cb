namespace Orvantis.Game;

/// <summary>The game's only way to its server: one request at a time, in order, and again until it is answered.</summary>
public sealed partial class HttpNetworkManager : Component
{
    public static HttpNetworkManager instance;

    /// <summary>The game has been stopped: no request is accepted any more.</summary>
    public bool isFinishedNetwork;
    public bool isTestServer;

    /// <summary>Shown over the game while an answer is late; game time stands still.</summary>
    public SceneObject networkLoadingUI;
    public SceneObject textDelay;
    public SceneObject textServerUpdate;

    /// <summary>Shown on the way back to the start screen.</summary>
    public SceneObject darkPanelForGameClose;

    /// <summary>A request has ended and no other waits.</summary>
    public event Action? eventReqQueueEmpty { add { } remove { } }

    /// <summary>Queues an action. Null once the game has been stopped; otherwise the promise resolves with every answer, refusals too.</summary>
    /// <param name="saveToSaver">Sends what waits to be saved first.</param>
    public Promise<JSONObject>? ReqInfo(string actionPath, JSONObject? data = null, bool saveToSaver = true) => throw null!;

    public Promise<JSONObject>? ReqInfoNewLogIn(JSONObject data) => ReqInfo("/newLogin", data);
    public Promise<JSONObject>? ReqInfoGetEmergencyLuaScript(JSONObject data) => ReqInfo("/getEmergencyLuaScript", data);
    public Promise<JSONObject>? ReqInfoGetAuthKey(JSONObject data) => ReqInfo("/getAuthKey", data);
    public Promise<JSONObject>? ReqInfoChangeNick(JSONObject data) => ReqInfo("/changeNick", data);

    /// <summary>Sends at once, past the queue, and waits for it: only while the game ends.</summary>
    public Promise<JSONObject>? ReqInfoSync(string actionPath, JSONObject? data = null) => throw null!;
}
