namespace Orvantis.Game;

/// <summary>One request on its way: the full address, the stamped body, and who waits for the answer.</summary>
public sealed record NetworkReqData(string path, JSONObject data, Promise<JSONObject> promise)
{
    /// <summary>Changes when the answer sends the request to another server.</summary>
    public string path { get; set; } = path;
}
