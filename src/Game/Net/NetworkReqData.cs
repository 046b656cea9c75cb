namespace Orvantis.Game;

/// <summary>One request on its way: the full address, the stamped body, and who waits for the answer.</summary>
public sealed class NetworkReqData(string path, JSONObject data, Promise<JSONObject> promise)
{
    /// <summary>Changes when an answer sends the request to another server.</summary>
    public string path = path;
    public readonly JSONObject data = data;
    public readonly Promise<JSONObject> promise = promise;

    static long lastNumber;

    /// <summary>The server knows a resent request by its number, so the first transfer sets it for good.</summary>
    public void Number()
    {
        if (!data.HasField("requestNo"))
            data["requestNo"] = NextNumber();
    }

    /// <summary>Rises by one a request, also across starts of the game.</summary>
    public static long NextNumber() => lastNumber = lastNumber == 0 ? Clock.Device.ToUnixTimeMilliseconds() * 1000 : lastNumber + 1;
}
